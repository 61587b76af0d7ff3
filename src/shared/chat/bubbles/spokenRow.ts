import { byCount } from '@/design/language/text';
import { tl } from '@/design/texts/chat';
import type { MessageRow } from '@/lib/chat/chatModel';
import { snippetOf } from '@/lib/chat/messageContent';
import { isListRow } from './ListBubble';
import { lengthOf } from './VoiceMessageBubble';

const isVoiceNote = ({ kind, deleted_at, is_hidden }: MessageRow) => kind === 'voice' && !deleted_at && !is_hidden;

function spokenLength(seconds: number): string {
  const [minutes, rest] = [Math.floor(seconds / 60), seconds % 60];
  return [
    minutes > 0 && tl(byCount('vmbx_minutes', minutes), { n: minutes }),
    rest > 0 && tl(byCount('vmbx_seconds', rest), { n: rest }),
  ]
    .filter(Boolean)
    .join(' ');
}

const spokenVoiceNote = (row: MessageRow) =>
  [tl('x2_chat_message_list_voice_note'), spokenLength(lengthOf(row))].filter(Boolean).join(', ');

/** Who wrote a row, as a screen reader says it before the row's own words; of a voice note also its length. */
export function spokenNameOf(row: MessageRow, isMine: boolean, partnerName?: string): string | undefined {
  // What happened to both of them is nobody's message.
  if (!row.sender_id || row.message_type === 'system' || row.kind === 'system') return undefined;
  const name = isMine ? tl('tlx_you') : partnerName;
  return [name, isVoiceNote(row) && spokenVoiceNote(row)].filter(Boolean).join(', ') || undefined;
}

/** What is announced of a new message. A step of a deal has its words on its card, where they are read. */
export function spokenArrival(row: MessageRow): string {
  const words = isVoiceNote(row) ? spokenVoiceNote(row) : isListRow(row) ? '' : snippetOf(row, tl('mbx_attachment'));
  return [tl('tlx_new_message'), words].filter(Boolean).join(': ');
}
