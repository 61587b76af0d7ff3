import type { notificationService as service } from './notifications';

/** A page has no notification channels, and nothing wakes it for a push: in a browser people see them in the app only. */
export const notificationService: typeof service = null;
