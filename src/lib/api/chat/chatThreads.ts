import { WordedError, type Wording } from '@/design/language/friendlyError';
import { rightNow } from '../../clock';
import '@/design/texts/chat/refusals';
import type { ChatKind, ThreadRef } from '../../chat/chatModel';
import type { Tables } from '../../database';
import { readPatiently } from '../../loading/readPatiently';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { formatAge } from '../../values/ages';
import { formatDate, toDate } from '../../values/dates';
import { answered, dataOf, resultOf, safeErr } from '../result';

const named = ({ module, threadId }: ThreadRef) => ({ p_module: module, p_thread_id: threadId });

export type ChatThreadState = {
  muted: boolean;
  archived: boolean;
  pinned_message_id: string | null;
  last_read_at: string | null;
  /** False for a seller or owner who must verify first. */
  partner_may_read: boolean;
};

const UNTOUCHED: ChatThreadState = {
  muted: false,
  archived: false,
  pinned_message_id: null,
  last_read_at: null,
  partner_may_read: true,
};
/** It never fails, but tries for some seconds: an open chat asks only once. */
export async function getThreadState(thread: ThreadRef): Promise<ChatThreadState> {
  const state = readPatiently(() => answered(rpc('chat_state_get', named(thread))));
  return (await state.catch(() => null))?.data ?? UNTOUCHED;
}

type StateChange = {
  muted?: boolean;
  archived?: boolean;
  pinnedMessageId?: string;
  clearPin?: boolean;
  markRead?: boolean;
};

/** What isn't given stays as it is. */
export const setThreadState = (change: ThreadRef & StateChange) =>
  dataOf(
    rpc('chat_state_set', {
      ...named(change),
      p_muted: change.muted ?? null,
      p_archived: change.archived ?? null,
      p_pinned_message_id: change.pinnedMessageId ?? null,
      p_clear_pin: change.clearPin ?? false,
      p_mark_read: change.markRead ?? false,
    }),
    'state_failed',
  );

export const muteThread = (module: ChatKind, threadId: string, muted: boolean) =>
  setThreadState({ module, threadId, muted });
export const archiveThread = (module: ChatKind, threadId: string, archived: boolean) =>
  setThreadState({ module, threadId, archived });
export const pinMessage = (module: ChatKind, threadId: string, pinnedMessageId: string) =>
  setThreadState({ module, threadId, pinnedMessageId });
export const unpinMessage = (module: ChatKind, threadId: string) =>
  setThreadState({ module, threadId, clearPin: true });
export const markThreadRead = (module: ChatKind, threadId: string) =>
  setThreadState({ module, threadId, markRead: true });

export type ChatNote = Pick<Tables<'chat_notes'>, 'id' | 'title' | 'snapshot' | 'message_id' | 'created_at'>;

export const addNote = (note: ThreadRef & { title: string; messageId?: string | null; snapshot?: string | null }) =>
  dataOf(
    rpc('chat_note_add', {
      ...named(note),
      p_title: note.title,
      p_message_id: note.messageId ?? null,
      p_snapshot: note.snapshot ?? null,
    }),
    'note_failed',
  );

export const listNotes = (thread: ThreadRef) => dataOf(rpc('chat_notes_list', named(thread)));

export const countNotes = async (thread: ThreadRef) => (await rpc('chat_notes_count', named(thread))).data ?? 0;

export const deleteNote = (noteId: string) => resultOf(rpc('chat_note_delete', { p_note_id: noteId }));

export const DELETABLE_KINDS: Partial<Record<string, ChatKind>> = {
  hire: 'hire',
  rental: 'rental',
  marketplace: 'marketplace',
  friend: 'friend',
};

export type DeletionGate = { ok: boolean; deletable: boolean; reason: string };

const forDeletion = ({ module, threadId }: ThreadRef) => ({ p_thread_kind: module, p_thread_id: threadId });

export async function canDeleteThread(thread: ThreadRef): Promise<DeletionGate> {
  const no = (reason: string) => ({ ok: false, deletable: false, reason });
  if (!DELETABLE_KINDS[thread.module] || !thread.threadId) return no('unsupported');
  const { data, error } = await rpc('chat_thread_deletable', forDeletion(thread));
  return error ? no(error.message) : data;
}

const NOT_DELETED: [sign: string, Wording][] = [
  [
    'chat_not_finished',
    {
      en: 'You can delete this chat once the deal is complete or cancelled.',
      hi: 'सौदा पूरा या रद्द होने के बाद यह चैट मिटाई जा सकती है।',
    },
  ],
  ['forbidden', { en: 'This chat is not yours to delete.', hi: 'यह चैट आपकी नहीं है, इसलिए आप इसे मिटा नहीं सकते।' }],
  ['auth', { en: 'Please sign in again.', hi: 'कृपया फिर से साइन इन करें।' }],
  ['', { en: 'Could not delete this chat. Please try again.', hi: 'यह चैट नहीं मिट पाई। फिर कोशिश करें।' }],
];
const whyNotDeleted = (message: string) => NOT_DELETED.find(([sign]) => message.includes(sign))?.[1] as Wording;

export const friendlyDeleteError = (message = ''): string => whyNotDeleted(message).en;

/** Takes a thread out of the caller's inbox, until the next message. */
export async function deleteThreadForMe(thread: ThreadRef): Promise<boolean> {
  if (!DELETABLE_KINDS[thread.module])
    throw new WordedError({ en: 'This chat cannot be deleted.', hi: 'यह चैट मिटाई नहीं जा सकती।' });
  const failed = (error: unknown) => new WordedError(whyNotDeleted(safeErr(error)));
  return Boolean(await dataOf(rpc('chat_delete_for_me', forDeletion(thread)), failed));
}

export async function undeleteThreadForMe(thread: ThreadRef): Promise<boolean> {
  if (!DELETABLE_KINDS[thread.module]) return false;
  return Boolean(await dataOf(rpc('chat_undelete_for_me', forDeletion(thread))));
}

export type BlockStatus = { i_blocked: boolean; blocked_me: boolean };

export const blockUser = (otherId: string, block = true) =>
  dataOf(rpc('chat_block_user', { p_other: otherId, p_block: block }), 'block_failed');

/** Who was blocked and doesn't know it is refused when they write. */
export const blockStatus = async (otherId: string): Promise<BlockStatus | null> =>
  (await readPatiently(() => answered(rpc('chat_block_status', { p_other: otherId })))).data;

export const REPORT_REASONS = [
  { code: 'spam', en: 'Spam / scam', hi: 'स्पैम / धोखाधड़ी' },
  { code: 'abuse', en: 'Abusive / harassment', hi: 'अभद्रता / उत्पीड़न' },
  { code: 'fraud', en: 'Payment fraud', hi: 'भुगतान धोखाधड़ी' },
  { code: 'fake', en: 'Fake listing / profile', hi: 'नकली लिस्टिंग / प्रोफ़ाइल' },
  { code: 'other', en: 'Something else', hi: 'कुछ और' },
] as const;

type Report = { module: ChatKind; reasonCode: string } & Partial<
  Record<'reportedId' | 'threadId' | 'messageId' | 'reasonText', string | null>
>;

export const reportChat = (report: Report) =>
  dataOf(
    rpc('chat_report', {
      p_module: report.module,
      p_reason_code: report.reasonCode,
      p_reported_id: report.reportedId ?? null,
      p_thread_id: report.threadId ?? null,
      p_message_id: report.messageId ?? null,
      p_reason_text: report.reasonText ?? null,
    }),
    'report_failed',
  );

export async function presencePing(online = true): Promise<void> {
  await rpc('chat_presence_ping', { p_online: online }).catch(() => {});
}

/** Name and picture, and whether they are there, as far as that may be known. */
export async function fetchPresenceProfile(userId: string | null | undefined) {
  if (!userId) return null;
  const [{ data: person }, { data: presence }] = await Promise.all([
    supabase
      .from('profiles')
      .select('id, full_name, first_name, avatar_url, verification_level')
      .eq('id', userId)
      .maybeSingle(),
    rpc('chat_presence', { p_user: userId }),
  ]);
  return person && { ...person, is_online: false, last_seen_at: null, ...presence };
}
export type PresenceProfile = NonNullable<Awaited<ReturnType<typeof fetchPresenceProfile>>>;

export function presenceLabel(
  profile: { is_online?: boolean | null; last_seen_at?: string | null } | null | undefined,
  lang = 'en',
): string {
  const hindi = lang === 'hi';
  if (profile?.is_online) return hindi ? 'ऑनलाइन' : 'Online';
  const seen = toDate(profile?.last_seen_at);
  if (!seen) return '';
  const minutes = Math.floor((rightNow() - seen.getTime()) / 60_000);
  if (minutes < 1) return hindi ? 'अभी ऑनलाइन था' : 'last seen just now';
  const prefix = hindi ? 'पिछली बार देखा' : 'last seen';
  if (minutes < 24 * 60) return `${prefix} ${formatAge(seen, lang)}`;
  return `${prefix} ${formatDate(seen, lang, 'dayMonth')}`;
}
