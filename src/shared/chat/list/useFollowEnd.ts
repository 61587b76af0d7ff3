import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { ThreadListRef } from './useJump';

/** How far from the newest message a reader has left the end, and how near they are back at it. */
type Distances = { leaveAt: number; backAt: number };

export const NEAR_END = 80;

/** Keeps a `ThreadList` at its newest message unless the reader has scrolled up, and counts what comes meanwhile. */
export function useFollowEnd(
  list: ThreadListRef,
  newestId: string | undefined,
  { leaveAt, backAt }: Distances = { leaveAt: NEAR_END, backAt: NEAR_END },
) {
  const [isAway, setAway] = useState(false);
  const [newCount, setNewCount] = useState(0);
  const distance = useRef(0);

  useEffect(() => {
    if (newestId && distance.current <= NEAR_END) list.current?.scrollToOffset({ offset: 0 });
  }, [newestId, list]);

  function arrive() {
    setAway(false);
    setNewCount(0);
  }
  return {
    isAway,
    newCount,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const from = distance.current;
      const to = nativeEvent.contentOffset.y;
      distance.current = to;
      // Only on the way up, so that the button doesn't return while the list glides to its end.
      if (to > leaveAt && to > from) setAway(true);
      if (to < backAt) arrive();
    },
    countNew() {
      if (isAway) setNewCount((count) => count + 1);
    },
    toEnd() {
      arrive();
      list.current?.scrollToOffset({ offset: 0 });
    },
  };
}
