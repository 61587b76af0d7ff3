import { useEffect, useRef } from 'react';

const DOUBLE_PRESS_MS = 400;

/** A press beside an overlay closes it, but not the second one of an impatient finger that has just opened it. */
export function useBackdropPress(visible: boolean, close?: () => void) {
  const openedAt = useRef(0);
  useEffect(() => {
    if (visible) openedAt.current = Date.now();
  }, [visible]);
  return () => {
    if (Date.now() - openedAt.current > DOUBLE_PRESS_MS) close?.();
  };
}
