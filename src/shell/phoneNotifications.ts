// A browser takes the form beside this one, and loads none of it.
export { initializeNotifications } from '@/lib/notifications/push';
export { NotificationPermissionGate } from './NotificationPermissionGate';
