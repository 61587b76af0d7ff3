import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

export const loadSearch = () => import('./screens');

export const searchRoutes = { EasyPost: areaScreens(loadSearch)('EasyPostScreen') } satisfies AreaRoutes;
