/*
 * Ties three route names to screen export names, all behind one shared dynamic import of
 * './screens'.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const newsRoutes = {
  CityNews: entry('CityNewsScreen'),
  CreateNews: entry('CreateNewsScreen'),
  NewsDetail: entry('NewsDetailScreen'),
} satisfies AreaRoutes;
