/*
 * Maps the area's routes to screens behind one dynamic import; two of them open `ReviewScreen`
 * with a filter already set.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const moderationRoutes = {
  TaskCenter: entry('TaskCenterScreen'),
  ReviewScreen: entry('ReviewScreen'),
  EventReview: { ...entry('ReviewScreen'), initialParams: { filter: 'event' } },
  DiscoverReview: { ...entry('ReviewScreen'), initialParams: { filter: 'discover' } },
} satisfies AreaRoutes;
