import type { SearchHit } from '@/lib/api/chat/chatActions';
import type { ChatKind } from '@/lib/chat/chatModel';
import type { RootRoutes } from '@/shared/navigation/routes';

export type InboxRole = 'hiring' | 'working' | 'selling' | 'buying' | 'owner' | 'renter';

/** One conversation of the inbox, whatever its kind. */
export type InboxThread<Raw = object> = {
  _module: ChatKind;
  _id: string;
  _name: string;
  _role?: InboxRole | null;
  _avatar?: string | null;
  /** What it is about, such as the listing's title. */
  _context?: string | null;
  _preview: string;
  _time: string | null;
  _unread: number;
  _status?: string | null;
  /** The reader has to verify before it opens. */
  _recipientLocked?: boolean;
  /** The level at which it opens. */
  _levelToOpen?: number;
  _muted?: boolean;
  _archived?: boolean;
  /** The source's own row; its `id` is the thread's. */
  _raw: Raw & { id: string };
};

type ChatScreen = 'FriendChat' | 'HireChat' | 'MarketplaceChat' | 'MarketplaceManagement' | 'RentalManagement';
export type ChatRoute = { [Name in ChatScreen]: { name: Name; params: RootRoutes[Name] } }[ChatScreen];

/** What a kind of chat brings to the inbox. */
export type InboxSource<Raw = object> = {
  /** `level` is read at the same time, for whoever locks threads by it. */
  load(reader: { userId: string; level: Promise<number> }): Promise<InboxThread<Raw>[]>;
  /** Its rows need a second read, so the other kinds are shown without waiting for it. */
  isSlow?: boolean;
  statusLabel(status: string, lang: string): string;
  routeOf(thread: InboxThread<Raw>): ChatRoute;
  /** For a found message whose thread isn't listed. */
  routeOfHit(hit: SearchHit): ChatRoute | Promise<ChatRoute | null>;
};
