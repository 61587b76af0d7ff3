import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Gives effects and listeners a function that never changes and always calls the newest handler. React's own calls the
 * first one for ever in a component wrapped in `memo` or `forwardRef`.
 */
export function useEffectEvent<Args extends unknown[], Answer>(handler: (...args: Args) => Answer) {
  const newest = useRef(handler);
  // These run before all other effects, which may call it.
  useInsertionEffect(() => {
    newest.current = handler;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
}
