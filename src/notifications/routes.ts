/*
 * Ties three route names to exports of `./screens`, with one import function shared by all of
 * them.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const notificationsRoutes = {
  NotificationsInbox: entry('NotificationsInboxScreen'),
  NotificationPreferences: entry('NotificationPreferencesScreen'),
  NotificationDiagnostics: entry('NotificationDiagnosticsScreen'),
} satisfies AreaRoutes;
