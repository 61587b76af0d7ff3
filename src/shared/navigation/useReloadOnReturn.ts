import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';

/** Reads lists and items again when somebody comes back to their screen. */
export function useReloadOnReturn(...loaded: { reload(): unknown }[]) {
  const hasLeft = useRef(false);
  const reloadAll = useEffectEvent(() => {
    for (const { reload } of loaded) reload();
  });
  useFocusEffect(
    useCallback(() => {
      if (hasLeft.current) reloadAll();
      return () => {
        hasLeft.current = true;
      };
    }, []),
  );
}
