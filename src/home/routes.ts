import type { AreaRoutes } from '@/shared/navigation/areaScreens';
import { HomeScreen } from './HomeScreen';

/** The first screen that people see comes with the start. */
export const homeRoutes = { HomeScreen: { screen: HomeScreen } } satisfies AreaRoutes;
