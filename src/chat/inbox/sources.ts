import type { ChatKind } from '@/lib/chat/chatModel';
import { friendSource } from './friendSource';
import type { InboxSource } from './inboxThread';

/** Threads of equal time keep this order: hire, friend, marketplace, rental. */
export const INBOX_SOURCES: Partial<Record<ChatKind, InboxSource>> = {
  friend: friendSource,
};
