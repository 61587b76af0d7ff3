import type { ChatKind } from '../../chat/chatModel';
import type { RentalFacts } from '../../rentals/shownStatus';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** A thread as its reader's inbox lists it. What there is nothing of is left out. */
export type ListedThread = {
  kind: Exclude<ChatKind, 'enquiry'>;
  /** All questions that have led to no offer share a row, which has none. */
  id?: string;
  /** Whether the reader is the first or the second of its two people, such as the buyer or the seller. */
  side: 'a' | 'b';
  /** Who has to verify first learns neither words nor name. */
  may_read: boolean;
  muted: boolean;
  archived: boolean;
  partner_id?: string;
  name?: string;
  avatar_url?: string;
  topic?: string;
  words?: string;
  words_hi?: string;
  /** What the words came as: "text", "voice", or the name of a step. */
  said_as?: string;
  has_file?: boolean;
  at: string;
  unread: number;
  /** What its kind says of itself. */
  facts: Partial<RentalFacts> & { status?: string; role?: string; price_inr?: number; level_to_read?: number };
};

export type ListedThreads = {
  threads: ListedThread[];
  /** By kind, over all that aren't archived. */
  unread: Partial<Record<ChatKind, number>>;
};

export type InboxPart = { module?: ChatKind; isArchived?: boolean; limit: number };

/** The newest threads of all kinds, or of one. */
export const listThreads = ({ module, isArchived = false, limit }: InboxPart): Promise<ListedThreads> =>
  dataOf(rpc('chat_inbox', { p_module: module ?? null, p_archived: isArchived, p_limit: limit }));
