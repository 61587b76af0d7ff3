import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { AppState } from 'react-native';

const EVERY_MS = 15_000;

/** Calls `retry` now and then while somebody can see the screen: on a weak line no event tells that it carries again. */
export function useRetryWhileShown(retry: (() => Promise<unknown>) | false) {
  const screen = useContext(NavigationContext);
  useEffect(() => {
    if (!retry) return;
    let next: ReturnType<typeof setTimeout>;
    let here = true;
    const wait = () => {
      next = setTimeout(async () => {
        if (AppState.currentState === 'active' && screen?.isFocused() !== false) await retry();
        if (here) wait();
      }, EVERY_MS);
    };
    wait();
    return () => {
      here = false;
      clearTimeout(next);
    };
  }, [retry, screen]);
}
