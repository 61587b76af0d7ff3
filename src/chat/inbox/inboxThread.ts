import { tl } from '@/design/texts/chat';
import { tl as dealText } from '@/design/texts/deals';
import type { SearchHit } from '@/lib/api/chat/chatActions';
import type { ListedThread } from '@/lib/api/chat/inbox';
import type { RootRoutes } from '@/shared/navigation/routes';

export type InboxRole = 'hiring' | 'working' | 'selling' | 'buying' | 'owner' | 'renter';

/** One conversation of the inbox, whatever its kind. */
export type InboxThread = {
  _module: ListedThread['kind'];
  _id: string;
  _name: string;
  _role?: InboxRole;
  _avatar?: string;
  /** What it is about, such as the listing's title. */
  _context?: string;
  _preview: string;
  _time: string;
  _unread: number;
  _status?: string;
  /** The reader has to verify before it opens. */
  _recipientLocked: boolean;
  _muted: boolean;
  _archived: boolean;
  _raw: ListedThread;
};

type ChatScreen = 'FriendChat' | 'HireChat' | 'MarketplaceChat' | 'MarketplaceManagement' | 'RentalManagement';
export type ChatRoute = { [Name in ChatScreen]: { name: Name; params: RootRoutes[Name] } }[ChatScreen];

/** How the inbox shows a kind of chat, and where it leads. */
export type InboxSource = {
  /** What the reader is there, as the first or the second of its two people. */
  roles?: Record<ListedThread['side'], InboxRole>;
  /** In place of a name that nobody has, or no more. */
  nameless(thread: ListedThread): string;
  contextOf?(thread: ListedThread): string | undefined;
  /** The words of a step that has none in the reader's language. */
  stepOf?(thread: ListedThread): string;
  statusOf?(thread: ListedThread): string | undefined;
  statusLabel(status: string, lang: string): string;
  routeOf(thread: InboxThread): ChatRoute;
  /** For a found message whose thread isn't listed. */
  routeOfHit(hit: SearchHit): ChatRoute | Promise<ChatRoute | null>;
};

function previewOf(thread: ListedThread, source: InboxSource, lang: string): string {
  const { may_read, facts, said_as, has_file } = thread;
  if (!may_read) return tl('cix_verify_to_level_2_to', { n: facts.level_to_read ?? 2 });
  if (said_as?.startsWith('voice')) return `🎤 ${tl('x2_chat_message_list_voice_note')}`;
  const words = ((lang === 'hi' && thread.words_hi) || thread.words || '').trim();
  if (has_file) return words || tl('mbx_attachment');
  return source.stepOf && said_as !== 'text' ? source.stepOf(thread) : words;
}

/** What the row of a thread says to its reader. */
export function inboxThread(thread: ListedThread, source: InboxSource, lang: string): InboxThread {
  const { kind, id, may_read } = thread;
  const isOne = id !== undefined;
  const name = may_read ? thread.name?.trim() || source.nameless(thread) : dealText('mm_new_enquiry');
  return {
    _module: kind,
    _id: `${kind}_${id}`,
    _name: isOne ? name : tl('cix_questions'),
    _role: isOne ? source.roles?.[thread.side] : undefined,
    _avatar: isOne ? thread.avatar_url : undefined,
    _context: source.contextOf ? source.contextOf(thread) : thread.topic,
    _preview: previewOf(thread, source, lang),
    _time: thread.at,
    _unread: thread.unread,
    _status: source.statusOf ? source.statusOf(thread) : thread.facts.status,
    _recipientLocked: !may_read,
    _muted: thread.muted,
    _archived: thread.archived,
    _raw: thread,
  };
}
