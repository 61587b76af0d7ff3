import type { QueuePart } from '@/lib/api/queuePart';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useAfterWrites } from './useWrite';

export type Next = { hasMore: boolean; loading: unknown; error: unknown; nextFailed: boolean; loadMore(): unknown };
export type Queue<Row> = Next & { item: readonly Row[] | null };

/**
 * A list that somebody works through, read on to its end. It is read again after every write on the page, as a decision
 * often settles more than its own case: a listing that is approved closes its reports. `item` is null until it has come.
 */
export function useQueue<Row extends { id: string }>(
  key: unknown,
  read: ((part: QueuePart) => Promise<Row[]>) | null,
  pageSize = 20,
) {
  const list = usePagedList(key, read && { pageSize, loadRows: (offset, limit) => read({ offset, limit }) });
  useAfterWrites(list.reload);
  return { ...list, item: list.status === 'ready' || list.status === 'empty' ? list.items : null };
}

export type Counted = { item: readonly unknown[] | null; hasMore?: boolean };

/** A title names a number only once the list has come: a failed read is no 0. */
export const withCount = (title: string, list: Counted, unit = '') =>
  list.item ? `${title} (${countOf(list)}${unit})` : title;

/**
 * How many there are, with a "+" where only a part was read; where that part has none, nobody knows yet. `shown` are those
 * that are counted: rows may have been grouped or left out since.
 */
export function countOf({ item, hasMore }: Counted, shown = item) {
  const count = shown?.length ?? 0;
  return hasMore ? (count ? `${count}+` : '—') : String(count);
}
