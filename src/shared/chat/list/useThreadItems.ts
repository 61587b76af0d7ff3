import { useMemo } from 'react';
import {
  type DateSeparatorItem,
  insertDateSeparators,
  insertUnreadDivider,
  type MessageRow,
  type UnreadDivider,
} from '@/lib/chat/chatModel';

export type ThreadItem = MessageRow | DateSeparatorItem | UnreadDivider;

/** From rows, oldest first: what a `ThreadList` draws, newest first, and the rows by id. */
export function useThreadItems(rows: MessageRow[], firstUnreadId: string | null | undefined, lang: string) {
  const items = useMemo<ThreadItem[]>(
    () => insertDateSeparators(insertUnreadDivider(rows, firstUnreadId), lang).reverse(),
    [rows, firstUnreadId, lang],
  );
  const byId = useMemo(() => new Map(rows.map((row) => [row.id, row])), [rows]);
  return { items, byId };
}
