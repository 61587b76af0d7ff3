import { type ComponentType, useEffect, useState } from 'react';
import type { NavigationRef } from '@/lib/notifications/routing';
import { InlineNotificationBell } from '@/shared/header/InlineNotificationBell';
import { tellMissingCode } from '@/shared/navigation/missingCode';
import { useNotifications } from '@/state/NotificationProvider';

type Props = {
  navRef: NavigationRef;
  /** A floating bell, for an app whose header has none. */
  renderBell?: boolean;
};

/** What notifications show over every screen. Nothing of it is loaded before there is something to show. */
export function NotificationOverlay({ navRef, renderBell = true }: Props) {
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
        void tellMissingCode();
      },
    );
  }, [needed, Panels, dropdownOpen, setDropdownOpen]);

  return (
    <>
      {renderBell && <InlineNotificationBell style={{ position: 'absolute', top: 46, right: 68 }} />}
      {Panels && <Panels navRef={navRef} />}
    </>
  );
}
