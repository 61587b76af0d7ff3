import { rightDate } from '../clock';
import { formatDate, type Moment, toDate } from '../values/dates';

export const CHAT_MODULES = {
  HIRE: 'hire',
  MARKETPLACE: 'marketplace',
  ENQUIRY: 'enquiry',
  RENTAL: 'rental',
  FRIEND: 'friend',
} as const;
export type ChatKind = (typeof CHAT_MODULES)[keyof typeof CHAT_MODULES];
export type ThreadRef = { module: ChatKind; threadId: string };

/** By emoji, the ids of who reacted with it. */
export type Reactions = Record<string, string[]>;
export type Metadata = Record<string, unknown>;

/** A row of any of the four message tables, or the placeholder of a message that is being sent. */
export type MessageRow = {
  id: string;
  sender_id: string | null;
  created_at: string;
  conversation_id?: string | null;
  offer_id?: string | null;
  enquiry_id?: string | null;
  request_id?: string | null;
  message_type?: string | null;
  kind?: string | null;
  content?: string | null;
  message_text?: string | null;
  media_url?: string | null;
  attachment_url?: string | null;
  metadata?: Metadata | null;
  meta?: Metadata | null;
  payload?: Metadata | null;
  reply_to_id?: string | null;
  reactions?: Reactions | null;
  is_read?: boolean | null;
  read_at?: string | null;
  delivered_at?: string | null;
  edited_at?: string | null;
  deleted_at?: string | null;
  is_hidden?: boolean | null;
  hidden_reason?: string | null;
  requires_action_from?: string | null;
  action_taken_at?: string | null;
  _optimistic?: boolean;
  _failed?: boolean;
  _decrypted?: boolean;
};

export type MessageStatus = 'sending' | 'failed' | 'received' | 'sent' | 'delivered' | 'read';

/** A message as every chat screen and component reads it, whichever table it came from. */
export type ChatMessage = {
  id: string;
  module: ChatKind;
  threadId: string | null;
  senderId: string | null;
  isMine: boolean;
  type: string;
  /** Null once it is deleted. */
  text: string | null;
  mediaUrl: string | null;
  metadata: Metadata;
  replyToId: string | null;
  reactions: Reactions;
  status: MessageStatus;
  editedAt: string | null;
  deletedAt: string | null;
  isHidden: boolean;
  hiddenReason: string | null;
  requiresActionFrom: string | null;
  createdAt: string;
  _optimistic: boolean;
  _failed: boolean;
  _raw: MessageRow;
};

const CONVERSATION = { threadCol: 'conversation_id', body: 'content', media: 'media_url', meta: 'metadata' } as const;
const DEAL = { body: 'message_text', media: 'attachment_url' } as const;
const COLUMNS = {
  hire: { table: 'hire_messages', ...CONVERSATION },
  friend: { table: 'friend_messages', ...CONVERSATION },
  marketplace: { table: 'marketplace_messages', threadCol: 'offer_id', ...DEAL, meta: 'meta' },
  enquiry: { table: 'marketplace_messages', threadCol: 'enquiry_id', ...DEAL, meta: 'meta' },
  rental: { table: 'rental_messages', threadCol: 'request_id', ...DEAL, meta: 'payload' },
} as const;

/** Where a kind keeps its messages. */
export const moduleMeta = (kind: string) => (Object.hasOwn(COLUMNS, kind) ? COLUMNS[kind as ChatKind] : null);

function statusOf(row: MessageRow, isMine: boolean): MessageStatus {
  if (row._optimistic) return row._failed ? 'failed' : 'sending';
  if (!isMine) return 'received';
  if (row.is_read || row.read_at) return 'read';
  return row.delivered_at ? 'delivered' : 'sent';
}

type Viewer = string | null | undefined;

export function toCanonical(row: MessageRow, kind: ChatKind, viewerId: Viewer): ChatMessage;
export function toCanonical(row: MessageRow | null | undefined, kind: ChatKind, viewerId: Viewer): ChatMessage | null;
export function toCanonical(row: MessageRow | null | undefined, kind: ChatKind, viewerId: Viewer): ChatMessage | null {
  if (!row) return null;
  const { threadCol, body, media, meta } = moduleMeta(kind) ?? COLUMNS.hire;
  const isMine = Boolean(viewerId) && row.sender_id === viewerId;
  const metadata = row[meta] || row.metadata || row.meta || row.payload || {};
  return {
    id: row.id,
    module: kind,
    threadId: row[threadCol] ?? row.conversation_id ?? row.offer_id ?? row.request_id ?? null,
    senderId: row.sender_id,
    isMine,
    type: row.kind || row.message_type || 'text',
    text: row.deleted_at ? null : (row[body] ?? row.content ?? row.message_text ?? ''),
    mediaUrl: row[media] ?? row.media_url ?? row.attachment_url ?? null,
    metadata,
    replyToId: row.reply_to_id ?? (metadata.reply_to_id as string | undefined) ?? null,
    reactions: row.reactions || {},
    status: statusOf(row, isMine),
    editedAt: row.edited_at ?? null,
    deletedAt: row.deleted_at ?? null,
    isHidden: Boolean(row.is_hidden),
    hiddenReason: row.hidden_reason ?? null,
    requiresActionFrom: row.requires_action_from ?? null,
    createdAt: row.created_at,
    _optimistic: Boolean(row._optimistic),
    _failed: Boolean(row._failed),
    _raw: row,
  };
}

type List<Row> = readonly (Row | null | undefined)[] | null | undefined;

export const toCanonicalList = (rows: List<MessageRow>, kind: ChatKind, viewerId: Viewer): ChatMessage[] =>
  (rows ?? []).flatMap((row) => toCanonical(row, kind, viewerId) ?? []);

export const isCanonical = (message: MessageRow | ChatMessage): message is ChatMessage =>
  'isMine' in message && Boolean(message.module);

export type ReactionSummary = { emoji: string; count: number; mine: boolean };

export function summarizeReactions(reactions: unknown, viewerId?: Viewer): ReactionSummary[] {
  if (!reactions || typeof reactions !== 'object' || Array.isArray(reactions)) return [];
  return Object.entries(reactions)
    .flatMap(([emoji, people]) =>
      Array.isArray(people) && people.length > 0
        ? { emoji, count: people.length, mine: Boolean(viewerId) && people.includes(viewerId) }
        : [],
    )
    .sort((one, other) => other.count - one.count);
}

export const UNREAD_DIVIDER_ID = '__unread_divider__';
export type UnreadDivider = { __unread: true; id: typeof UNREAD_DIVIDER_ID };
export type DateSeparatorItem = { __sep: true; id: string; label: string };

/** Whatever a thread's list holds: a row, a message, or one of the two markers. */
type ListItem = {
  id: string;
  sender_id?: string | null;
  senderId?: string | null;
  created_at?: string;
  createdAt?: string;
  __sep?: true;
  __unread?: true;
};

const GROUP_WITHIN_MS = 5 * 60_000;

const isMarker = (item: ListItem) => Boolean(item.__sep || item.__unread);
const senderOf = (item: ListItem) => item.sender_id ?? item.senderId;
const timeOf = (item: ListItem) => item.created_at ?? item.createdAt;
const millis = (moment: Moment) => toDate(moment)?.getTime() ?? Number.NaN;

function followsClosely(previous: ListItem, item: ListItem): boolean {
  const gap = millis(timeOf(item)) - millis(timeOf(previous));
  return gap >= 0 && gap < GROUP_WITHIN_MS;
}

/** Whether a row is drawn in one group with the one above it. */
export function rowsGrouped(previous: ListItem | null | undefined, row: ListItem | null | undefined): boolean {
  if (!previous || !row || isMarker(previous) || isMarker(row)) return false;
  return Boolean(senderOf(row)) && senderOf(previous) === senderOf(row) && followsClosely(previous, row);
}

export function shouldGroup(
  previous: ChatMessage | null | undefined,
  message: ChatMessage | null | undefined,
): boolean {
  if (!previous || !message) return false;
  return previous.senderId === message.senderId && followsClosely(previous, message);
}

export function dayLabel(time: Moment, lang = 'en'): string {
  const day = toDate(time)?.toDateString();
  const now = rightDate();
  if (day === now.toDateString()) return lang === 'hi' ? 'आज' : 'Today';
  now.setDate(now.getDate() - 1);
  if (day === now.toDateString()) return lang === 'hi' ? 'कल' : 'Yesterday';
  return formatDate(time, lang, { day: 'numeric', month: 'short', year: 'numeric' });
}

export function findFirstUnreadId(rows: List<ListItem>, lastReadAt: Moment, viewerId: Viewer): string | null {
  const readUpTo = millis(lastReadAt) || 0;
  const first = rows?.find(
    (row) => row && !isMarker(row) && senderOf(row) !== viewerId && millis(timeOf(row)) > readUpTo,
  );
  return first?.id ?? null;
}

export function insertUnreadDivider<Row extends ListItem>(
  rows: Row[] | null | undefined,
  firstUnreadId: string | null | undefined,
): (Row | UnreadDivider)[] {
  const place = rows?.findIndex((row) => row.id === firstUnreadId) ?? -1;
  if (!rows || place < 0) return rows ?? [];
  return [...rows.slice(0, place), { __unread: true, id: UNREAD_DIVIDER_ID }, ...rows.slice(place)];
}

export function insertDateSeparators<Row extends ListItem>(
  rows: Row[] | null | undefined,
  lang = 'en',
  readTime: (row: Row) => Moment = timeOf,
): (Row | DateSeparatorItem)[] {
  const items: (Row | DateSeparatorItem)[] = [];
  let lastDay: string | undefined;
  for (const row of rows ?? []) {
    const day = toDate(readTime(row))?.toDateString();
    if (day && day !== lastDay) {
      items.push({ __sep: true, id: `sep_${day}`, label: dayLabel(readTime(row), lang) });
      lastDay = day;
    }
    items.push(row);
  }
  return items;
}
