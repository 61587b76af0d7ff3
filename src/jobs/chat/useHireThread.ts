import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import {
  type HireConversationView,
  hireGetConversation,
  hireMarkRead,
  hirePollMessages,
} from '@/lib/api/jobs/hireChat';
import { useOpenThread } from '@/shared/chat/useOpenThread';
import { useSteadyActions } from '@/shared/chat/useSteadyActions';

export type OpenHireThread = ReturnType<typeof useHireThread> & { view: HireConversationView };

const POLL_EVERY_MS = 3000;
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

  const partnerId = view?.conversation[view.my_role === 'employer' ? 'worker_id' : 'employer_id'] ?? null;
  const thread = useOpenThread({
    module: 'hire',
    ...{ threadId, myId, partnerId, jumpToMessageId, read },
    markRead: () => void hireMarkRead(threadId).catch(() => {}),
    onArrived(row): void {
      if (RELOAD_TYPES.test(row.message_type ?? '')) void thread.messages.reload();
    },
  });

  // Beside realtime, which a weak network drops without a word.
  const { poll } = useSteadyActions({
    async poll() {
      const newest = thread.messages.rows.filter((row) => !row._optimistic).at(-1) ?? view?.conversation;
      const arrived = await hirePollMessages(threadId, newest?.created_at).catch(() => []);
      for (const row of arrived) thread.messages.add(row);
    },
  });
  useFocusEffect(
    useCallback(() => {
      const polls = setInterval(poll, POLL_EVERY_MS);
      return () => clearInterval(polls);
    }, [poll]),
  );

  return { ...thread, threadId, partnerId, view };
}
