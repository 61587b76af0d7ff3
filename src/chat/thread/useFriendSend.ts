import { sendFriendMessage } from '@/lib/api/chat/friendChat';
import { useThreadSend } from '@/shared/chat/composer/useThreadSend';
import type { OpenThread } from './useFriendThread';

export const useFriendSend = (thread: OpenThread) =>
  useThreadSend(thread, async (draft, conversationId) => {
    const { ok, message, error } = await sendFriendMessage({ ...draft, conversationId });
    if (!ok || !message) throw new Error(error);
    return message;
  });
