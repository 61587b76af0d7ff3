/*
 * Types the answers for chat threads, messages, notes, blocks and friendships. Most of the shapes
 * come from the chat API modules, so that screens and procedures share one definition. Some
 * answers are wrapped in `Reply` and others are read directly, which decides whether a caller has
 * to check the outcome first.
 */
import type { SearchHit } from '../api/chat/chatActions';
import type { BlockStatus, ChatNote, ChatThreadState, DeletionGate } from '../api/chat/chatThreads';
import type { FriendConversationSummary } from '../api/chat/friendChat';
import type { BlockedEntry, FriendshipRow, FriendshipStatus } from '../api/chat/friendships';
import type { ListedThreads } from '../api/chat/inbox';
import type { ChatPartnerTrust } from '../api/chat/partnerTrust';
import type { Presence } from '../api/profile';
import type { MessageRow, Reactions } from '../chat/chatModel';
import type { Reply } from './reply';

export interface ChatReplies {
  chat_block_status: BlockStatus;
  chat_block_user: Reply;
  chat_blocked_people: BlockedEntry[];
  chat_delete_message: Reply;
  chat_edit_message: Reply;
  chat_inbox: ListedThreads;
  chat_mark_delivered: Reply;
  chat_mark_delivered_all: Reply;
  chat_note_add: Reply<{ id: string }>;
  /**
   * `ok` is a plain boolean with nothing beside it, so a false answer brings no reason to show.
   */
  chat_note_delete: { ok: boolean };
  chat_notes_list: ChatNote[];
  chat_partner_trust: Reply<ChatPartnerTrust>;
  /**
   * Null has to be handled apart from a `Presence` value.
   */
  chat_presence: Presence | null;
  chat_react_message: Reply<{ reactions: Reactions }>;
  chat_report: Reply;
  chat_search: SearchHit[];
  chat_set_reply: Reply;
  chat_state_get: ChatThreadState;
  chat_state_set: Reply;
  chat_thread_deletable: DeletionGate;
  friend_get_conversations: { ok: true; conversations: FriendConversationSummary[] };
  friend_mark_read: Reply<{ marked: number }>;
  friend_send_message: Reply<{ message: MessageRow }>;
  friendship_cancel: Reply;
  friendship_get_status: {
    ok: true;
    /**
     * `'none'` is added beside the friendship statuses. The type does not tie it to `friendship`,
     * so test that field itself before reading `is_requester`.
     */
    status: FriendshipStatus | 'none';
    friendship?: FriendshipRow & { is_requester: boolean };
  };
  friendship_remove: Reply;
  friendship_respond: Reply;
  /** "accepted" at once where the other had asked too. */
  friendship_send_request: Reply<{ friendship_id: string; status: FriendshipStatus }>;
  friendship_unblock: Reply;
}
