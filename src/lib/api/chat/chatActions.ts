import { deedError } from '@/design/language/deedFailure';
import '@/design/texts/chat/refusals';
import { CHAT_ERRORS, CHAT_GENERIC_ERROR, CHAT_REFUSALS } from '@/constants/chat/chatErrors';
import { friendlyError as appFriendlyError, isOffline } from '@/design/language/friendlyError';
import { CHAT_MODULES, type ChatKind, type ThreadRef } from '../../chat/chatModel';
import { rpc } from '../../rpc';
import { dataOf, safeErr } from '../result';

export { CHAT_MODULES };

export const QUICK_REACTIONS = ['👍', '❤️', '😂', '😮', '🙏', '🔥'] as const;

type MessageRef = { module: ChatKind; messageId: string };
const named = ({ module, messageId }: MessageRef) => ({ p_module: module, p_message_id: messageId });

export const editMessage = (edit: MessageRef & { newText: string }) =>
  dataOf(rpc('chat_edit_message', { ...named(edit), p_new_text: edit.newText }), 'edit_failed');

export const deleteMessage = (message: MessageRef) =>
  dataOf(rpc('chat_delete_message', named(message)), 'delete_failed');

/** Adds the caller's reaction, or takes it back. */
export const reactToMessage = ({ emoji, isOn, ...message }: MessageRef & { emoji: string; isOn?: boolean }) =>
  dataOf(rpc('chat_react_message', { ...named(message), p_emoji: emoji, p_is_on: isOn ?? null }), 'react_failed');

export const setReply = (reply: MessageRef & { replyToId: string }) =>
  dataOf(rpc('chat_set_reply', { ...named(reply), p_reply_to: reply.replyToId }), 'reply_failed');

export async function markDelivered(message: MessageRef): Promise<void> {
  await rpc('chat_mark_delivered', named(message)).catch(() => {});
}

export async function markDeliveredAll({ module, threadId }: ThreadRef): Promise<void> {
  await rpc('chat_mark_delivered_all', { p_module: module, p_thread_id: threadId }).catch(() => {});
}

export type SearchHit = {
  module: ChatKind;
  thread_id: string;
  message_id: string;
  snippet: string;
  created_at: string;
};
type Search = { query: string; module?: ChatKind | null; threadId?: string | null; limit?: number };

export const MIN_SEARCH_LENGTH = 2;

export async function searchChats({ query, module = null, threadId = null, limit = 50 }: Search) {
  const sought = query.trim();
  if (sought.length < MIN_SEARCH_LENGTH) return [];
  return dataOf(rpc('chat_search', { p_query: sought, p_module: module, p_thread_id: threadId, p_limit: limit }));
}

const WORDINGS = new Map(Object.entries({ ...CHAT_ERRORS, ...CHAT_REFUSALS }));

/** A banned person is told so as everywhere in the app. */
const isAboutAccount = (code: string) => code.startsWith('account_');

/** The sentence for the code with which a chat procedure has refused. */
export function friendlyError(error: unknown, lang = 'en'): string {
  const code = safeErr(error, '');
  const spoken = lang === 'hi' ? 'hi' : 'en';
  return isAboutAccount(code) ? appFriendlyError(code, spoken) : (WORDINGS.get(code) ?? CHAT_GENERIC_ERROR)[spoken];
}

const SEND_CODES = ['not_participant', 'auth_required', ...Object.keys(CHAT_REFUSALS)];
const TECHNICAL = [/[(){}[\]]|::|\b[a-z]+_[a-z_]+\b/, /\b(bytea|jsonb|rpc|constraint|relation|schema|pg_|uuid)\b/i];

/** The storage takes no such file, or none of its size: another try would fail alike. */
export const isFileRefused = (error: unknown): boolean => /mime type|allowed size/i.test(safeErr(error, ''));

/** The same for a message that could not be sent. A sentence that was written for people passes as it is. */
export function friendlySendError(error: unknown, lang = 'en'): string {
  const message = safeErr(error, '');
  if (SEND_CODES.includes(message) || isAboutAccount(message)) return friendlyError(message, lang);
  if (isOffline(error)) return deedError(error, lang);
  if (isFileRefused(error)) return appFriendlyError(message, lang);
  const sentence = message.replace(/^[a-z]\w*\s*:\s*/i, '').trim();
  const isPlain = sentence && sentence.length <= 150 && !TECHNICAL.some((sign) => sign.test(sentence));
  if (isPlain) return sentence;
  // What is only refused in a kind's own way, such as a listing that has to be unlocked.
  return /^\w+$/.test(message) ? appFriendlyError(message, lang) : friendlyError(null, lang);
}
