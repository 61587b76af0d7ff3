import { useEffect, useRef } from 'react';
import { generateUuid } from '@/lib/analytics';
import { loadRentalMessages, sendRentalMessage } from '@/lib/api/rentals/messages';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { getRentalRequestById, onRentalRequestChange } from '@/lib/api/rentals/requestLists';
import { useItem } from '@/lib/loading/useItem';
import { useOpenThread } from '@/shared/chat/useOpenThread';
import { usePoll } from '@/shared/chat/usePoll';
import { useSteadyActions } from '@/shared/chat/useSteadyActions';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { trackRequest } from '../manage/trackRequest';

const NEWEST = 100;

type Options = { request: RentalRequest; uid: string; jumpTo?: string; stepsTaken: number };

/** An open chat and its request. Each step changes both, also what older cards offer, so they are read together. */
export function useRentalThread({ request: opened, uid, jumpTo, stepsTaken }: Options) {
  const requestId = opened.id;
  const live = useItem(requestId, () => getRentalRequestById({ requestId }));
  const request = { ...opened, ...live.item };
  const thread = useOpenThread({
    module: 'rental',
    myId: uid,
    threadId: requestId,
    partnerId: opened.owner_id === uid ? opened.renter_id : opened.owner_id,
    jumpToMessageId: jumpTo,
    read: () => loadRentalMessages({ requestId, limit: NEWEST }),
    async send({ messageId, content }) {
      const sent = await sendRentalMessage({ requestId, messageId, message: content });
      trackRequest('chat_message_sent', request);
      return sent;
    },
    voiceModule: 'rentals',
  });
  const { messages } = thread;

  const { refresh } = useSteadyActions({ refresh: () => Promise.all([messages.reload(), live.reload()]) });
  useEffect(
    () => onRentalRequestChange(`chat-${requestId}-${generateUuid()}`, () => void refresh(), requestId),
    [requestId, refresh],
  );
  usePoll(refresh, useIsSeen() && messages.status === 'ready');

  const stepsAtOpening = useRef(stepsTaken);
  useEffect(() => {
    if (stepsTaken !== stepsAtOpening.current) void refresh();
  }, [stepsTaken, refresh]);

  return { thread, request, refresh };
}
