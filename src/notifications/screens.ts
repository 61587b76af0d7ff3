export { NotificationDiagnosticsScreen } from './diagnostics/NotificationDiagnosticsScreen';
export { NotificationsInboxScreen } from './inbox/NotificationsInboxScreen';
export { NotificationPreferencesScreen } from './preferences/NotificationPreferencesScreen';
