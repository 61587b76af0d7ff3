import type { AreaRoutes } from '@/shared/navigation/areaScreens';
import { onDemand } from '@/shared/navigation/onDemand';

// The feed's top and its thoughts are downloaded with the start, but run only while the splash shows. Behind an
// `import()` they would bring along all that any two areas share.
const HomeTab = onDemand(async () => (require('./HomeTab') as typeof import('./HomeTab')).HomeTab);

export const preloadHome = HomeTab.preload;
export const homeRoutes = { HomeScreen: { screen: HomeTab } } satisfies AreaRoutes;
