import { useEffect, useMemo, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { follow, START } from './quickReturn';

type Options = {
  /** Keeps the band in view, as while its search field is typed into. */
  locked?: boolean;
  revealOnScrollUp?: boolean;
};
export type QuickReturnBar = ReturnType<typeof useQuickReturnBar>;

/** What changes while a list is scrolled. Only the band hears of it: the list must not be drawn again just then. */
function createLook() {
  let look = { hidden: false, elevated: false, pastBar: false };
  const listeners = new Set<() => void>();
  return {
    get: () => look,
    set(change: Partial<typeof look>) {
      const next = { ...look, ...change };
      if (Object.entries(look).every(([name, value]) => next[name as keyof typeof look] === value)) return;
      look = next;
      for (const listener of listeners) listener();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

const UNSEEN = { opacity: 0 };

/**
 * For a band that gives way while the list below it is read. Give what this returns to a `CollapsingBand`, every scroll
 * event of the list to `onScroll`, and to the list `listStyle` and `barH` of free space at its top. Band and list share
 * an area that clips.
 */
export function useQuickReturnBar({ locked = false, revealOnScrollUp = false }: Options = {}) {
  const [barH, setBarH] = useState(0);
  const [look] = useState(createLook);
  const scroll = useRef(START);
  useEffect(() => {
    if (locked) look.set({ hidden: false });
  }, [look, locked]);

  return useMemo(
    () => ({
      barH,
      /** Until the band is measured, the list would be drawn behind it, and then jump. */
      listStyle: barH > 0 ? undefined : UNSEEN,
      look,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const { offset, run, hide } = follow(scroll.current, nativeEvent.contentOffset.y, { barH, revealOnScrollUp });
        scroll.current = { offset, run: locked ? scroll.current.run : run };
        look.set({
          hidden: locked ? false : (hide ?? look.get().hidden),
          elevated: offset > 4,
          pastBar: offset > Math.max(120, barH),
        });
      },
      reveal() {
        scroll.current = { ...scroll.current, run: 0 };
        look.set({ hidden: false });
      },
      /** For a list that got other content and stands at its top again. */
      reset() {
        scroll.current = START;
        look.set({ hidden: false, elevated: false, pastBar: false });
      },
      setHidden: (hidden: boolean) => look.set({ hidden }),
      onBarLayout({ nativeEvent }: LayoutChangeEvent) {
        const height = Math.round(nativeEvent.layout.height);
        if (height > 0) setBarH(height);
      },
    }),
    [barH, look, locked, revealOnScrollUp],
  );
}
