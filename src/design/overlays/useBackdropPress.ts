import { useSettled } from './useSettled';

/** A press beside an overlay closes it, but not the second one of an impatient finger that has just opened it. */
export function useBackdropPress(visible: boolean, close?: () => void) {
  const isSettled = useSettled(visible, false);
  return () => {
    if (isSettled) close?.();
  };
}
