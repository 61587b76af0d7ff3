import { useMemo } from 'react';
import {
  type DateSeparatorItem,
  insertDateSeparators,
  insertUnreadDivider,
  type MessageRow,
  type UnreadDivider,
} from '@/lib/chat/chatModel';

export type ThreadItem = MessageRow | DateSeparatorItem | UnreadDivider;

/** What a `ThreadList` draws, and the rows by id. Both from and to newest first. */
export function useThreadItems(newestFirst: MessageRow[], firstUnreadId: string | null | undefined, lang: string) {
  const items = useMemo<ThreadItem[]>(() => {
    const rows = [...newestFirst].reverse();
    return insertDateSeparators(insertUnreadDivider(rows, firstUnreadId), lang).reverse();
  }, [newestFirst, firstUnreadId, lang]);
  const byId = useMemo(() => new Map(newestFirst.map((row) => [row.id, row])), [newestFirst]);
  return { items, byId };
}
