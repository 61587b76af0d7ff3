import { trackEvent } from '@/lib/analytics';
import { onReturn } from '@/platform/foreground';
import type * as phone from './phoneNotifications';

// A page has none of its own, so nothing of what they need is loaded.
export const initializeNotifications: typeof phone.initializeNotifications = () =>
  onReturn(() => trackEvent('app_foreground'));
export const NotificationPermissionGate: typeof phone.NotificationPermissionGate = () => null;
