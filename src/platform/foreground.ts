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
