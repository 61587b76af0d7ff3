import type { ModQueueCard } from '../queues/cardModel';
import { QUEUE_ORDER, QUEUES, type QueueId } from '../queues/moderatorQueues';
import type { QueueState, QueueStates } from './consoleStore';

export const HIGH_RISK = 8;
const MOST_URGENT = 4;

export type SortMode = 'age' | 'reports' | 'risk';

/**
 * The highest first; among equals the oldest. By age they stay as the backend gives them: who waits longest on top, and last
 * what the reader has voted on.
 */
export const sortCards = <Card extends ModQueueCard>(cards: Card[], mode: SortMode) =>
  mode === 'age'
    ? cards
    : [...cards].sort((a, b) => (b[mode] ?? 0) - (a[mode] ?? 0) || (b.ageMs ?? 0) - (a.ageMs ?? 0));

/** With a "+" where there are cards that haven't been read. */
const counted = (count: number, hasMore: boolean) => `${count}${hasMore ? '+' : ''}`;

function hubRow(id: QueueId, { rows, loading, loaded, error, hasMore }: QueueState) {
  const { mark, label, labelHi, sub } = QUEUES[id];
  const [oldest] = rows;
  const whenEmpty = error ? "Couldn't load — pull to refresh" : 'Nothing waiting';
  return {
    id,
    mark,
    label,
    labelHi,
    count: counted(rows.length, hasMore),
    hot: rows.some(({ risk = 0 }) => risk >= HIGH_RISK),
    loading: loading && !loaded,
    meta: oldest ? `Oldest ${oldest.ageMs ? oldest.age : '—'} · ${sub}` : whenEmpty,
  };
}

export type HubSummary = ReturnType<typeof hubSummary>;

/** What the desk says of all queues together. */
export function hubSummary(state: QueueStates) {
  const cards = QUEUE_ORDER.flatMap((queueId) => state[queueId].rows.map((card) => ({ ...card, queueId })));
  return {
    hubRows: QUEUE_ORDER.map((id) => hubRow(id, state[id])),
    totalOpen: counted(
      cards.length,
      QUEUE_ORDER.some((id) => state[id].hasMore),
    ),
    anyLoading: QUEUE_ORDER.some((id) => state[id].loading),
    anyFailed: QUEUE_ORDER.some((id) => state[id].error),
    urgent: sortCards(
      cards.filter(({ status }) => !status),
      'risk',
    )
      .slice(0, MOST_URGENT)
      .map(({ queueId, id, title, age, risk = 0, riskLabel }) => ({
        queueId,
        queueTitle: QUEUES[queueId].title,
        id,
        title,
        age,
        risk,
        why: riskLabel || 'Waiting on your vote',
      })),
  };
}
