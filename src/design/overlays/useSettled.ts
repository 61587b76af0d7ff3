import { useEffect, useState } from 'react';

const DOUBLE_PRESS_MS = 400;

/**
 * False for a moment after `shown` has changed: the second tap of a double one was meant for what stood there before, and
 * must not press what has taken its place. Use it for `pointerEvents`. `before` is what was shown at first.
 */
export function useSettled<Shown>(shown: Shown, before = shown) {
  const [settled, setSettled] = useState(before);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => shown), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  return settled === shown;
}
