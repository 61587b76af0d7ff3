import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { MessageRow } from '@/lib/chat/chatModel';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ThreadListRef } from './useJump';

/** So near the newest message, the list follows it. */
export const NEAR_END = 80;
/** So far up, there is a way back to the newest message, until the reader is nearly there. */
const FAR_FROM_END = 350;
const NEARLY_BACK = 120;

/**
 * Keeps a `ThreadList` at its newest message unless the reader has scrolled up, and counts what comes meanwhile. Whoever
 * writes sees what they have written.
 */
export function useFollowEnd(list: ThreadListRef, newestFirst: MessageRow[], myId: string | null | undefined) {
  const newest = newestFirst[0];
  const received = newestFirst.filter((row) => row.sender_id !== myId).length;
  const [isFar, setFar] = useState(false);
  /** How many had been received when the reader left the end. Null while they are there. */
  const [seen, setSeen] = useState<number | null>(null);
  const distance = useRef(0);

  function toEnd() {
    setFar(false);
    setSeen(null);
    list.current?.scrollToOffset({ offset: 0 });
  }
  const follow = useEffectEvent(() => {
    if (distance.current <= NEAR_END || newest?.sender_id === myId) toEnd();
  });
  useEffect(() => {
    if (newest?.id) follow();
  }, [newest?.id]);

  const newCount = seen === null ? 0 : Math.max(0, received - seen);
  return {
    isAway: isFar || newCount > 0,
    newCount,
    toEnd,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const from = distance.current;
      const to = nativeEvent.contentOffset.y;
      distance.current = to;
      setSeen((before) => (to <= NEAR_END ? null : (before ?? received)));
      // Only on the way up, so that the button doesn't return while the list glides to its end.
      if (to > FAR_FROM_END && to > from) setFar(true);
      if (to < NEARLY_BACK) setFar(false);
    },
  };
}
