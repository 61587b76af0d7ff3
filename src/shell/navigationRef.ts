import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { pathOfItemOn } from '@/lib/items/itemLinks';
import { type NotificationPayload, navigateForNotification, resolveDeepLink } from '@/lib/notifications/routing';
import type { RootRoutes } from '@/shared/navigation/routes';

export const navigationRef = createNavigationContainerRef<RootRoutes>();

/** What the browser's address says. */
export function pathShown(): string {
  const screen = navigationRef.getCurrentRoute();
  return screen?.name === 'Admin2' ? '/admin' : (pathOfItemOn(screen) ?? '/');
}

type Route = { name: keyof RootRoutes; params?: object; state?: PartialState<NavigationState> };
let parked: Route[] | null = null;

/**
 * Replaces the whole stack with these screens, from bottom to top. Called too early, it waits until the app is ready.
 */
export function navReset(...routes: Route[]) {
  if (!navigationRef.isReady()) {
    parked = routes;
    return;
  }
  const state = { index: routes.length - 1, routes } as PartialState<NavigationState<RootRoutes>>;
  navigationRef.dispatch(CommonActions.reset(state));
}

export function applyParkedReset() {
  if (!parked) return;
  const routes = parked;
  parked = null;
  navReset(...routes);
}

// The browser tests open every route and notification by these. No release has them: the bundler drops the lines.
if (process.env.EXPO_PUBLIC_GALLERY)
  Object.assign(globalThis, {
    nuvatoOpen: navReset,
    nuvatoNavigation: navigationRef,
    /** Answers the screen that the tap should open. */
    nuvatoTap(payload: NotificationPayload) {
      navigateForNotification(navigationRef, payload);
      return resolveDeepLink(payload)?.route;
    },
  });
