import { deedError } from '@/design/language/deedFailure';
import { isOffline } from '@/design/language/friendlyError';
import { friendlyError } from '@/lib/api/chat/chatActions';
import type { ChatKind, MessageRow } from '@/lib/chat/chatModel';
import { showAlert } from '@/platform/alert';

export type ChatOptions = {
  module: ChatKind;
  threadId: string | null | undefined;
  myId: string | null | undefined;
  partnerId?: string | null;
  lang?: string;
  /** Merges the fields into the screen's row with that id. */
  updateMessage?(id: string, patch: Partial<MessageRow>): void;
  enabled?: boolean;
};

export const tellFailure = (error: unknown, lang = 'en') =>
  showAlert('', isOffline(error) ? deedError(error, lang) : friendlyError(error, lang));
