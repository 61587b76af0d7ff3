/*
 * Visits to the notification screens, all as the resident who is signed in by default.
 */
import type { Visits } from '../visit';

export const visits: Visits = {
  NotificationsInbox: { shows: 'हलचल' },
  NotificationPreferences: { shows: 'शांत समय', taps: [{ on: /^शुरू/, shows: 'मिनट' }] },
  NotificationDiagnostics: { shows: 'सूचना सेवा' },
};
