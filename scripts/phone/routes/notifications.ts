import type { Visits } from '../visit';

export const visits: Visits = {
  NotificationsInbox: { shows: 'हलचल' },
  NotificationPreferences: { shows: 'शांत समय' },
  NotificationDiagnostics: { shows: 'सूचना सेवा' },
};
