/*
 * Joins the toasts, the list and the detail sheet, and decides where a pressed notification leads.
 * Toasts and list share one open function, which tidies up first and then either navigates or
 * fills `selected`, which opens the sheet. The list's other links skip that and go straight to a
 * screen.
 */
import { useEffect, useRef, useState } from 'react';
import type { NotificationRecord } from '@/lib/api/notifications';
import { hasSpecificTarget, type NavigationRef, navigateForNotification } from '@/lib/notifications/routing';
import { useNotifications } from '@/state/NotificationProvider';
import { NotificationDetailSheet } from './NotificationDetailSheet';
import { NotificationDropdown } from './NotificationDropdown';
import { NotificationToasts } from './NotificationToasts';

/**
 * How long to wait for the list to go before something else is shown.
 */
const CLOSED_AFTER_MS = 260;

/** The announcements, the list under the bell, and one notification in full. */
export function NotificationPanels({ navRef }: { navRef: NavigationRef }) {
  const { markRead, dismissToast, dropdownOpen, setDropdownOpen } = useNotifications();
  const [selected, setSelected] = useState<NotificationRecord | null>(null);
  // Holds the timer so that unmounting can cancel it; otherwise it could still navigate or set
  // state afterwards.
  const later = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(later.current), []);

  // Closing the list doesn't change dropdownOpen within this call: it keeps the value of the
  // render. So the wait at the end is 260 ms from the open list and 0 from a toast with the list
  // closed.
  function open(notification: NotificationRecord) {
    if (!notification.is_read) void markRead(notification.id);
    dismissToast(notification.id);
    setDropdownOpen(false);
    // The category comes last so that the record's own wins over one inside action_data.
    const payload = { ...notification.action_data, category: notification.category };
    const show = () =>
      hasSpecificTarget(payload)
        ? navigateForNotification(navRef, { ...payload, notificationId: notification.id, source: 'dropdown_tap' })
        : setSelected(notification);
    // One modal must be gone before the next comes.
    later.current = setTimeout(show, dropdownOpen ? CLOSED_AFTER_MS : 0);
  }

  /** Opens a screen that the list leads to besides its notifications. */
  function leaveTo(screen: 'TaskCenter' | 'NotificationsInbox', params?: object) {
    setDropdownOpen(false);
    // navRef may be a ref or the navigator itself. A ref that is still empty makes the press do
    // nothing but close the list.
    const navigator = 'current' in navRef ? navRef.current : navRef;
    navigator?.navigate(screen, params);
  }

  return (
    <>
      <NotificationToasts onOpen={open} />
      <NotificationDropdown
        onOpen={open}
        onTasks={() => leaveTo('TaskCenter', { audience: 'USER' })}
        onSeeAll={() => leaveTo('NotificationsInbox')}
      />
      <NotificationDetailSheet notification={selected} onClose={() => setSelected(null)} />
    </>
  );
}
