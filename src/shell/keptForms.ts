import type { NavigationState, PartialState, Route } from '@react-navigation/native';
import { getCachedUserId } from '@/lib/session/authCache';
import { tellPlace } from '@/platform/formsAside';
import { navigationRef } from './navigationRef';

type OpenRoute = Route<string> & { state?: NavigationState | PartialState<NavigationState> };

/**
 * Tells what opens the forms again that were on screen when Android ended the app under the camera: each with what lies
 * in the tabs, but without the pages between them, which a slow phone would have to load all at once.
 */
export function keepPlaces(): void {
  tellPlace(async (holdsForm) => {
    const [route, all] = [navigationRef.getCurrentRoute(), navigationRef.getRootState()];
    const person = await getCachedUserId();
    if (!route || !all || !person) return undefined;
    const routes = all.routes.filter(({ key }, place) => place === 0 || holdsForm(key));
    return { person, route: route.key, screens: { routes: routes.map(openAgain) } };
  });
}

function openAgain({ key, name, params, state }: OpenRoute): object {
  if (!state) return { key, name, params };
  // Its parameters may name the screen that it was opened on, which would win.
  return {
    key,
    name,
    state: { index: state.index, routes: state.routes.map((route) => openAgain(route as OpenRoute)) },
  };
}
