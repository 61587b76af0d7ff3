/*
 * Lists what waits for a decision, with one row per kind of review item and a row for timed jobs
 * when some are in trouble. Counts and lateness come ready from the queue, while the age of the
 * oldest item is worked out from its rows. Pressing a row leads through `go` to the page where
 * that work is done.
 */
import { SLA_WORDS } from '@/design/theme/admin';
import type { ModQueueRow } from '@/lib/api/admin/modQueue';
import { Card } from '../kit/Card';
import { EmptyState } from '../kit/EmptyState';
import { ageLabel, count, dotted } from '../kit/formats';
import { type ListRow, RuledList } from '../kit/RuledList';
import { metaFor } from '../review/queueKinds';
import type { Go } from '../shell/routeTarget';
import { KIND_LABELS, KIND_REVIEW_SUB, lateness, oldestHours } from './todayFigures';

type Props = { queue: ModQueueRow; troubledJobs: number; go: Go };

/** The review queue by kind, the longest first. Above it what no queue would show: that the clock stands or a job fails. */
export function NeedsYouNow({ queue, troubledJobs, go }: Props) {
  // Taken over all kinds together, so the card's note tells the worst state in the whole queue.
  const { state, label, tone } = lateness(Object.values(queue.late_by_kind));
  const isTroubled = troubledJobs > 0;
  const rows = Object.entries(queue.counts_by_kind)
    .sort(([, one], [, other]) => other - one)
    .map(([kind, waiting]): ListRow => {
      const late = queue.late_by_kind[kind];
      // A kind with no late entry is judged on an empty list, which reads as on time.
      const words = SLA_WORDS[lateness(late ? [late] : []).state];
      // Stays 0 when no listed row is of this kind, and the row then says only "Waiting".
      const oldest = oldestHours(queue.rows.filter((item) => item.kind === kind));
      return {
        key: kind,
        title: KIND_LABELS[kind] ?? metaFor(kind).label,
        meta: oldest > 0 ? dotted(`Oldest ${ageLabel(oldest)}`, words.label) : 'Waiting',
        tone: words.tone,
        right: count(waiting),
        // Kinds without a tab of their own open "ALL"; the kind goes along as `tool`.
        onPress: () => go({ section: 'REVIEW', sub: KIND_REVIEW_SUB[kind] ?? 'ALL', tool: kind }),
      };
    });
  // Added after the sort, so it stays on top however small its count is.
  if (isTroubled)
    rows.unshift({
      key: 'timed_jobs',
      title: 'Timed jobs',
      tag: 'Failed or overdue',
      tagTone: 'bad',
      meta: 'Pushes, deadlines or payouts may be standing still',
      tone: 'bad',
      right: count(troubledJobs),
      onPress: () => go({ section: 'SYSTEM', sub: 'HEALTH' }),
    });
  const waiting = `${count(queue.total)} ${queue.total === 1 ? 'item' : 'items'} waiting · oldest first`;

  // An on-time note is held back while jobs are in trouble, so the card doesn't reassure above a
  // failing row.
  return (
    <Card
      raised
      padded={false}
      title="Needs you now"
      sub={queue.total > 0 ? waiting : isTroubled ? undefined : 'Nothing is waiting'}
      note={isTroubled && state === 'ok' ? undefined : label}
      noteTone={tone}
      helpKey="moderation_overview"
    >
      {rows.length > 0 ? (
        <RuledList rows={rows} />
      ) : (
        <EmptyState title="Inbox zero" body="Every queue is clear. Numbers below are today's." />
      )}
    </Card>
  );
}
