import { useTakesTaps } from './useTakesTaps';

/** A press beside an overlay closes it, but not the second one of an impatient finger that has just opened it. */
export function useBackdropPress(visible: boolean, close?: () => void) {
  const isSettled = useTakesTaps(visible, false);
  return () => {
    if (isSettled) close?.();
  };
}
