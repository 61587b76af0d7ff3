import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { LAYOUT } from '@/design/theme/admin';

/** The console ends above the keyboard, so the keyboard's height is part of neither distance. */
export function useKeyboard() {
  const [{ open, height }, setKeyboard] = useState({ open: false, height: 0 });
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', (event) =>
      setKeyboard({ open: true, height: event?.endCoordinates?.height ?? 0 }),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => setKeyboard({ open: false, height: 0 }));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return {
    open,
    height,
    /** The room that a scrolling body leaves at its end for an `ActionRow`. */
    bottomPad: open ? Math.max(LAYOUT.scrollPad, LAYOUT.actionRow + LAYOUT.gestureBar) : LAYOUT.scrollPad,
    /** How far that row stands above the bottom edge. */
    actionBottom: open ? 8 : LAYOUT.actionBottom,
  };
}
