import { notificationService } from '@/platform/notifications';

/** The number on the app's icon. Not every launcher has one, so a failure is ignored. */
export const setBadgeCount = async (count: number) =>
  notificationService?.setBadge(Math.max(0, count || 0)).catch(() => {});
