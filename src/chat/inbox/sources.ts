import type { ChatKind } from '@/lib/chat/chatModel';
import { friendSource } from './friendSource';
import { hireSource } from './hireSource';
import type { InboxSource } from './inboxThread';
import { enquirySource, marketplaceSource } from './marketplaceSource';
import { rentalSource } from './rentalSource';

/** Threads of equal time keep this order: hire, friend, marketplace, rental. */
export const INBOX_SOURCES: Partial<Record<ChatKind, InboxSource>> = {
  hire: hireSource,
  friend: friendSource,
  marketplace: marketplaceSource,
  enquiry: enquirySource,
  rental: rentalSource,
};
