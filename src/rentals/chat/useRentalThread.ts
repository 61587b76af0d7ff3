import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { generateUuid } from '@/lib/analytics';
import { loadRentalMessages, markMessagesRead } from '@/lib/api/rentals/messages';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { getRentalRequestById, onRentalRequestChange } from '@/lib/api/rentals/requestLists';
import { useItem } from '@/lib/loading/useItem';
import { useOpenThread } from '@/shared/chat/useOpenThread';
import { useSteadyActions } from '@/shared/chat/useSteadyActions';

export type RentalThread = ReturnType<typeof useRentalThread>;

const NEWEST = 100;
const POLL_MS = 3000;

type Options = { request: RentalRequest; uid: string; jumpTo?: string; stepsTaken: number };

/** An open chat: its request and rows, kept current, the chat's features, and where its list stands. */
export function useRentalThread({ request: opened, uid, jumpTo, stepsTaken }: Options) {
  const requestId = opened.id;
  const partnerId = opened.owner_id === uid ? opened.renter_id : opened.owner_id;
  const live = useItem(requestId, () => getRentalRequestById({ requestId }));
  const thread = useOpenThread({
    module: 'rental',
    myId: uid,
    threadId: requestId,
    partnerId,
    jumpToMessageId: jumpTo,
    read: () => loadRentalMessages({ requestId, limit: NEWEST }),
    markRead: () => void markMessagesRead({ requestId }),
  });
  const { messages } = thread;

  const { refresh } = useSteadyActions({ refresh: () => Promise.all([messages.reload(), live.reload()]) });
  useEffect(
    () => onRentalRequestChange(`chat-${requestId}-${generateUuid()}`, () => void refresh(), requestId),
    [requestId, refresh],
  );
  usePoll(refresh, messages.status === 'ready');

  const stepsAtOpening = useRef(stepsTaken);
  useEffect(() => {
    if (stepsTaken !== stepsAtOpening.current) void refresh();
  }, [stepsTaken, refresh]);

  return { ...thread, request: { ...opened, ...live.item }, uid, partnerId, refresh };
}

/** Two people at a handover can't wait for a dropped channel. The pause starts after the answer, so slow reads don't pile up. */
function usePoll(read: () => Promise<unknown>, isOn: boolean) {
  useEffect(() => {
    if (!isOn) return;
    let isStopped = false;
    let timer = setTimeout(async function tick() {
      if (AppState.currentState !== 'background') await read();
      if (!isStopped) timer = setTimeout(tick, POLL_MS);
    }, POLL_MS);
    return () => {
      isStopped = true;
      clearTimeout(timer);
    };
  }, [read, isOn]);
}
