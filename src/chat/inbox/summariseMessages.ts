import type { MessageRow } from '@/lib/chat/chatModel';

export type ThreadMeta = { lastMessage: string; lastMessageAt: string; unread: number };

/** By thread, its last words and how many messages are unread. The rows come newest first. */
export function summariseMessages(rows: MessageRow[], threadColumn: 'offer_id' | 'request_id', userId: string) {
  const summaries = new Map<string, ThreadMeta>();
  for (const row of rows) {
    const threadId = row[threadColumn] ?? '';
    const summary = summaries.get(threadId) ?? {
      lastMessage: (row.kind || 'text') === 'text' ? (row.message_text ?? '') : '',
      lastMessageAt: row.created_at,
      unread: 0,
    };
    if (row.sender_id !== userId && !row.is_read) summary.unread++;
    summaries.set(threadId, summary);
  }
  return summaries;
}
