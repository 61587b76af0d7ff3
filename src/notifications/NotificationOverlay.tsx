import { type ComponentType, useEffect, useState } from 'react';
import { tl } from '@/design/language/text';
import type { NavigationRef } from '@/lib/notifications/routing';
import { showAlert } from '@/platform/alert';
import { useNotifications } from '@/state/NotificationProvider';

type Props = { navRef: NavigationRef };

/** What notifications show over every screen. Nothing of it is loaded before there is something to show. */
export function NotificationOverlay({ navRef }: Props) {
  const { toastQueue, dropdownOpen, setDropdownOpen } = useNotifications();
  const [Panels, setPanels] = useState<ComponentType<Props> | null>(null);
  const needed = dropdownOpen || toastQueue.length > 0;

  useEffect(() => {
    if (!needed || Panels) return;
    import('./bell/NotificationPanels').then(
      ({ NotificationPanels }) => setPanels(() => NotificationPanels),
      () => {
        if (!dropdownOpen) return;
        setDropdownOpen(false);
        showAlert(tl('no_connection_title'), tl('no_connection_body'));
      },
    );
  }, [needed, Panels, dropdownOpen, setDropdownOpen]);

  return Panels && <Panels navRef={navRef} />;
}
