import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { A_WHILE_MS, onReturn } from '@/platform/foreground';
import { useEffectEvent } from '@/platform/useEffectEvent';

/**
 * Reads lists and items again when somebody comes back to their screen, from another one or from some time outside the
 * app, or opens it again while it is in front: as by a notification about what it shows.
 */
export function useReloadOnReturn(...loaded: { reload(): unknown }[]) {
  const hasLeft = useRef(false);
  const reloadAll = useEffectEvent(() => {
    for (const { reload } of loaded) reload();
  });
  useFocusEffect(
    useCallback(() => {
      if (hasLeft.current) reloadAll();
      const stop = onReturn(reloadAll, A_WHILE_MS);
      return () => {
        hasLeft.current = true;
        stop();
      };
    }, []),
  );

  // Each opening brings parameters of its own, even with the same values.
  const { params } = useRoute();
  const openedWith = useRef(params);
  useEffect(() => {
    if (openedWith.current !== params) reloadAll();
    openedWith.current = params;
  }, [params]);
}
