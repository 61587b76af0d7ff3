import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Runs something whenever the app comes back to the front. Gives back how to stop. */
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

/** Whether people have the app before them. */
export const useIsInFront = () => useSyncExternalStore(onChange, () => AppState.currentState === 'active');
