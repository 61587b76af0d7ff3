import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** Who looks at another app for a moment finds everything as it was. */
export const A_WHILE_MS = 60_000;

/** Runs something whenever the app comes back to the front, after so long at least. Returns a function that stops it. */
export function onReturn(run: () => void, awayMs = 0): () => void {
  let last = AppState.currentState;
  let leftAt = 0;
  const subscription = AppState.addEventListener('change', (next) => {
    if (last === 'active') leftAt = Date.now();
    else if (next === 'active' && Date.now() - leftAt >= awayMs) run();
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
