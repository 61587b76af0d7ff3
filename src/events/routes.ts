import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const eventsRoutes = {
  Events: entry('EventsScreen'),
  EventDetail: entry('EventDetailScreen'),
  PostEvent: entry('PostEventScreen'),
} satisfies AreaRoutes;
