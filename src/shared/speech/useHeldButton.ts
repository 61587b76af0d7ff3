import { useRef } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';

type Recorder = { start(): unknown; stop(): unknown; isOpen(): boolean };

// A browser tells of a held key as of a held finger, and of its release with the bare event.
const isKey = (event: GestureResponderEvent) => 'key' in (event.nativeEvent ?? event);

/** Whether neither a finger nor a mouse pressed, but a key or a screen reader's double tap. */
function isPlain({ nativeEvent }: GestureResponderEvent): boolean {
  const { changedTouches, detail } = nativeEvent as Partial<typeof nativeEvent> & { detail?: number };
  return !changedTouches && !detail;
}

/**
 * The handlers of a button that records while it is held. Who can't hold it, as with a keyboard or a screen reader,
 * presses once to start and once more to stop.
 */
export function useHeldButton({ start, stop, isOpen }: Recorder) {
  /** Enter that stays down presses again and again. */
  const key = useRef<'up' | 'down' | 'used'>('up');
  return {
    onPressIn(event) {
      if (isKey(event)) key.current = 'down';
      else if (!isOpen()) start();
    },
    onPressOut(event) {
      if (isKey(event)) key.current = 'up';
      else stop();
    },
    onPress(event) {
      if (!isPlain(event) || key.current === 'used') return;
      if (key.current === 'down') key.current = 'used';
      if (isOpen()) stop();
      else start();
    },
    // With a handler, a browser keeps its context menu away from the held button.
    onLongPress() {},
  } satisfies PressableProps;
}
