import { tl } from '@/design/texts/chat';
import type { MessageRow } from '@/lib/chat/chatModel';
import { snippetOf } from '@/lib/chat/messageContent';

export type ThreadMeta = { lastMessage: string; lastMessageAt: string; unread: number };

/** Empty for a step of the deal, which each kind words itself. */
function wordsOf(row: MessageRow): string {
  if (row.kind === 'voice') return `🎤 ${tl('x2_chat_message_list_voice_note')}`;
  return (row.kind || 'text') === 'text' ? snippetOf(row, tl('mbx_attachment')) : '';
}

/** By thread, its last words and how many messages are unread. The rows come newest first. */
export function summariseMessages(rows: MessageRow[], threadColumn: 'offer_id' | 'request_id', userId: string) {
  const summaries = new Map<string, ThreadMeta>();
  for (const row of rows) {
    const threadId = row[threadColumn] ?? '';
    const summary = summaries.get(threadId) ?? {
      lastMessage: wordsOf(row),
      lastMessageAt: row.created_at,
      unread: 0,
    };
    if (row.sender_id !== userId && !row.is_read) summary.unread++;
    summaries.set(threadId, summary);
  }
  return summaries;
}
