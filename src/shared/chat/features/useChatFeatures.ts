import { useEffect, useMemo, useRef } from 'react';
import { isOffline } from '@/design/language/friendlyError';
import { markDelivered } from '@/lib/api/chat/chatActions';
import { markThreadRead } from '@/lib/api/chat/chatThreads';
import type { MessageRow } from '@/lib/chat/chatModel';
import { holdInView, tellThreadRead } from '@/lib/chat/threadInView';
import { announce } from '@/platform/screenReader';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { spokenArrival } from '../bubbles/spokenRow';
import { usePoll } from '../usePoll';
import { useSteadyActions } from '../useSteadyActions';
import type { ChatOptions } from './chatOptions';
import { usePresencePings } from './presence';
import { useBlockAndReport } from './useBlockAndReport';
import { useMessageActions } from './useMessageActions';
import { useThreadState } from './useThreadState';
import { useTyping } from './useTyping';

/** All that a chat screen needs beyond its rows. Actions keep their identity, so effects may depend on them. */
export function useChatFeatures(options: ChatOptions) {
  const { module, myId, enabled = true } = options;
  const threadId = enabled ? options.threadId : null;

  const messages = useMessageActions(options);
  const safety = useBlockAndReport(options);
  const state = useThreadState({ ...options, threadId });
  // The backend checks a typing channel only when it is joined, which may have been before the block.
  const isBlocked = safety.block.iBlocked || safety.block.blockedMe;
  const typing = useTyping({ ...options, threadId: isBlocked ? null : threadId });
  usePresencePings(Boolean(threadId));

  const isSeen = useIsSeen();
  // Not before the last visit's time is known, or it would be this one's and there would be no unread divider.
  const isRead = isSeen && threadId !== null && state.threadState !== null;
  // What arrives while another screen or app is in front, or whose mark got no answer, is marked as read afterwards.
  const hasUnseen = useRef(true);
  const { onIncoming, markSeen, catchUp } = useSteadyActions({
    async markSeen() {
      hasUnseen.current = !isRead;
      if (!threadId || !isRead) return;
      await markThreadRead(module, threadId).then(tellThreadRead, (error) => {
        hasUnseen.current ||= isOffline(error);
      });
    },
    catchUp: async () => (hasUnseen.current ? markSeen() : undefined),
    onIncoming(row: MessageRow) {
      if (row.sender_id === myId) return;
      typing.clearOtherTyping();
      void markDelivered({ module, messageId: row.id });
      void markSeen();
      // Nothing else tells somebody who can't see the list: the open thread's own messages raise no toast.
      if (isSeen) announce(spokenArrival(row));
    },
  });
  useEffect(() => {
    if (isSeen && threadId) return holdInView({ module, threadId });
  }, [isSeen, module, threadId]);
  useEffect(() => {
    if (isRead) void catchUp();
  }, [isRead, catchUp]);
  usePoll(catchUp, isRead);

  return useMemo(
    () => ({ ...messages, ...typing, ...state, onIncoming, ...safety }),
    [messages, typing, state, onIncoming, safety],
  );
}
