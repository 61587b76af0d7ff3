import { SLA_WORDS } from '@/design/theme/admin';
import type { ModQueueRow } from '@/lib/api/admin/modQueue';
import { Card } from '../kit/Card';
import { EmptyState } from '../kit/EmptyState';
import { ageLabel, count, dotted } from '../kit/formats';
import { type ListRow, RuledList } from '../kit/RuledList';
import { metaFor } from '../review/queueKinds';
import type { Go } from '../shell/routeTarget';
import { KIND_LABELS, KIND_REVIEW_SUB, lateness, oldestHours } from './todayFigures';

/** The review queue by kind, the longest first. */
export function NeedsYouNow({ queue, go }: { queue: ModQueueRow; go: Go }) {
  const { label, tone } = lateness(queue.rows);
  const rows = Object.entries(queue.counts_by_kind)
    .sort(([, one], [, other]) => other - one)
    .map(([kind, waiting]): ListRow => {
      const items = queue.rows.filter((item) => item.kind === kind);
      const words = SLA_WORDS[lateness(items).state];
      const oldest = oldestHours(items);
      return {
        key: kind,
        title: KIND_LABELS[kind] ?? metaFor(kind).label,
        meta: oldest > 0 ? dotted(`Oldest ${ageLabel(oldest)}`, words.label) : 'Waiting',
        tone: words.tone,
        right: count(waiting),
        onPress: () => go({ section: 'REVIEW', sub: KIND_REVIEW_SUB[kind] ?? 'ALL', tool: kind }),
      };
    });
  const waiting = `${count(queue.total)} ${queue.total === 1 ? 'item' : 'items'} waiting · oldest first`;

  return (
    <Card
      raised
      padded={false}
      title="Needs you now"
      sub={queue.total > 0 ? waiting : 'Nothing is waiting'}
      note={label}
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
