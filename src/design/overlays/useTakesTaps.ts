import { useSettled } from '../basics/useSettled';

const DOUBLE_PRESS_MS = 400;

/**
 * False for a moment after `shown` has changed: the second tap of a double one was meant for what stood there before, and
 * must not press what has taken its place. Use it for `pointerEvents`. `before` is what was shown at first.
 */
export const useTakesTaps = <Shown>(shown: Shown, before = shown) =>
  useSettled(shown, DOUBLE_PRESS_MS, before) === shown;
