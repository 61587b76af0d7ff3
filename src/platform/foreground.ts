import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Runs something whenever the app comes back to the front. Returns a function that stops it. */
export function onReturn(run: () => void): () => void {
  let last = AppState.currentState;
  const subscription = AppState.addEventListener('change', (next) => {
    if (next === 'active' && last !== 'active') run();
    last = next;
  });
  return () => subscription.remove();
}

function onChange(run: () => void) {
  const subscription = AppState.addEventListener('change', run);
  return () => subscription.remove();
}

/** Whether the app is in the foreground. */
export const useIsInFront = () => useSyncExternalStore(onChange, () => AppState.currentState === 'active');
