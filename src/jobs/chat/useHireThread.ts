import { useRef, useState } from 'react';
import {
  type HireConversationView,
  hireGetConversation,
  hirePollMessages,
  hireSendMessage,
} from '@/lib/api/jobs/hireChat';
import { type OpenThread, useOpenThread } from '@/shared/chat/useOpenThread';

export type OpenHireThread = OpenThread & { threadId: string; view: HireConversationView };

/** These come with a change of the deal, the hire or the rating, which only a new read brings. */
const RELOAD_TYPES = /^(deal_.+|completion_request|rating_prompt|system)$/;

/** An open hire conversation: its messages, and in `view` all that stands around them. */
export function useHireThread(threadId: string, myId: string, jumpToMessageId?: string) {
  const [view, setView] = useState<HireConversationView | null>(null);
  const reads = useRef({ begun: 0, shown: 0 });
  async function read() {
    const nth = ++reads.current.begun;
    const loaded = await hireGetConversation(threadId);
    if (nth > reads.current.shown) {
      reads.current.shown = nth;
      setView(loaded);
    }
    return [...loaded.messages].reverse();
  }

  const thread = useOpenThread({
    module: 'hire',
    ...{ threadId, myId, jumpToMessageId, read },
    partnerId: view?.conversation[view.my_role === 'employer' ? 'worker_id' : 'employer_id'] ?? null,
    readSince: (time) => hirePollMessages(threadId, time),
    send: async (draft) => (await hireSendMessage({ ...draft, conversationId: threadId })).message,
    onArrived(row): void {
      if (RELOAD_TYPES.test(row.message_type ?? '')) void thread.messages.reload();
    },
  });
  return { ...thread, threadId, view };
}
