import type { AreaRoutes } from '@/shared/navigation/areaScreens';
import { onDemand } from '@/shared/navigation/onDemand';

// The feed's top and its thoughts come while the splash shows: see metro.config.cjs.
const HomeTab = onDemand(() => import('./HomeTab').then((module) => module.HomeTab));

export const preloadHome = HomeTab.preload;
export const homeRoutes = { HomeScreen: { screen: HomeTab } } satisfies AreaRoutes;
