/*
 * Offers the admin area's one screen as a route, its module being imported dynamically.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const adminRoutes = { Admin2: entry('AdminScreen2') } satisfies AreaRoutes;
