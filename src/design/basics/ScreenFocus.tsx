import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { useIsCovered } from '@/platform/openModals';
import { ScreenHeadings } from '@/platform/screenHeadings';
import { lastPressed, moveFocusTo, type Place, titlePage } from '@/platform/screenReader';
import { useEffectEvent } from '@/platform/useEffectEvent';

/**
 * Around every screen: takes people who come in to its first heading, also when that is drawn late, names the page after
 * it, and takes who comes back to what they had pressed.
 */
export function ScreenFocus({ children }: PropsWithChildren) {
  const isFocused = useIsFocused();
  const isCovered = useIsCovered();
  const headings = useRef(new Map<Place, string | undefined>()).current;
  const state = useRef<{ isArriving: boolean; pressed?: Place; heard?: Place }>({ isArriving: true }).current;

  const settle = useEffectEvent(() => {
    const [[first, name] = []] = headings;
    if (!isFocused || !first) return;
    titlePage(name ?? first);
    if (isCovered || !state.isArriving) return;
    state.isArriving = false;
    state.heard = first;
    moveFocusTo(state.pressed ? [state.pressed, first] : [first]);
  });

  const drop = useEffectEvent((heading: Place) => {
    headings.delete(heading);
    if (!isFocused || state.heard !== heading) return;
    // It stood there while the page was loading, and another one takes its place.
    state.isArriving = true;
    state.pressed = undefined;
    void Promise.resolve().then(settle);
  });

  const addHeading = useCallback(
    (heading: Place, name?: string) => {
      headings.set(heading, name);
      settle();
      return () => drop(heading);
    },
    [headings],
  );

  // Before the browser notices that what was pressed is hidden.
  useLayoutEffect(() => {
    // Until its heading is there.
    if (isFocused) return titlePage('');
    state.pressed = lastPressed();
    state.isArriving = true;
  }, [isFocused, state]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: both decide whether people can be taken there
  useEffect(settle, [isFocused, isCovered]);

  return <ScreenHeadings value={addHeading}>{children}</ScreenHeadings>;
}
