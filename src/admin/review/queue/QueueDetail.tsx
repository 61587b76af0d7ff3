/*
 * Lays out one waiting item in an overlay: its record, what it is, how long it has waited, what a
 * decision would do, and its raw identifiers. The wording and tones come from two lookups, one by
 * kind and one by SLA state, and the buttons come from `itemActions`. It keeps no state and
 * decides nothing itself, so the caller opens it, closes it and supplies the handlers.
 */
import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import { DetailOverlay } from '../../kit/DetailOverlay';
import { ageLabel, safeDateLabel } from '../../kit/formats';
import { metaFor, slaFor } from '../queueKinds';
import { ItemRecord } from './ItemRecord';
import { type ItemHandlers, itemActions } from './itemActions';

export function QueueDetail({ item, onClose, ...handlers }: ItemHandlers & { item: ModQueueItem; onClose(): void }) {
  // `place` falls back to `label`: a marketplace item reads "made in Marketplace", while a
  // withdrawal, which has its own place, reads "made in Payouts". Whether `decide` exists picks
  // the text under "What happens next", the same test by which `itemActions` picks the buttons, so
  // the two agree.
  const { label, place = label, what, decide } = metaFor(item.kind);
  const sla = slaFor(item.sla_state);
  // A null city name reads "All cities", both in the kicker and in the Timing rows.
  const city = item.city_name ?? 'All cities';
  return (
    <DetailOverlay
      visible
      kicker={`${label} · ${city}`}
      title={item.title}
      badge={sla.label}
      badgeTone={sla.tone}
      onClose={onClose}
      actions={itemActions(item, { label: 'Back to queue', onPress: onClose }, handlers)}
      blocks={[
        { kind: 'custom', render: () => <ItemRecord item={item} /> },
        {
          title: 'The item',
          rows: [
            ['What it is', what],
            ['Title', item.title],
            ['Detail', item.subtitle],
            ['Module', label],
          ],
        },
        {
          title: 'Timing',
          note: sla.label,
          noteTone: sla.tone,
          rows: [
            ['Waiting', ageLabel(item.age_hours)],
            ['Created', safeDateLabel(item.created_at)],
            ['SLA', sla.label, sla.tone],
            ['City', city],
          ],
        },
        {
          kind: 'note',
          title: 'What happens next',
          text: decide
            ? `Approving publishes this ${label.toLowerCase()} and notifies the person who posted it. Rejecting takes it down and notifies them with your reason. Either way the reason is written to the audit log and to their record, and the item leaves this queue.`
            : `This decision is made in ${place}, where the history it depends on lives. Opening it there keeps one canonical place for this kind of work — the queue only tells you it is waiting.`,
        },
        {
          title: 'Reference',
          rows: [
            ['Record id', item.id],
            ['Queue kind', item.kind],
            ['Queue action', `${item.primary_action ?? 'review'} / ${item.secondary_action ?? '—'}`],
          ],
        },
      ]}
    />
  );
}
