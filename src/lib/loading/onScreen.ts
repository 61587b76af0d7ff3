import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

type Reload = () => unknown;

/** By screen: what reads again the lists and records that it shows. */
const onScreen = new Map<string | undefined, Set<Reload>>();

export function useOnScreen(reload: Reload) {
  const screen = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    const all = onScreen.get(screen) ?? new Set();
    onScreen.set(screen, all.add(reload));
    return () => {
      all.delete(reload);
      if (all.size === 0) onScreen.delete(screen);
    };
  }, [screen, reload]);
}

/** Reads again all that the screen shows. It stays in view until the answers come, and what was typed stays anyway. */
export function useReadAgain() {
  const screen = useContext(NavigationRouteContext)?.key;
  return () => {
    for (const reload of onScreen.get(screen) ?? []) void reload();
  };
}
