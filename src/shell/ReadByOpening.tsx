import { useEffect } from 'react';
import { linksTo } from '@/lib/notifications/routing';
import { useNotifications } from '@/state/NotificationProvider';
import type { navigationRef } from './navigationRef';

/** Whatever way leads to a page, what somebody was told of it is read then. */
export function ReadByOpening({ navRef }: { navRef: typeof navigationRef }) {
  const { markOpened } = useNotifications();
  useEffect(() => {
    let shown = '';
    return navRef.addListener('state', () => {
      const links = linksTo(navRef.getCurrentRoute() ?? { name: '' });
      if (links.join() === shown) return;
      shown = links.join();
      void markOpened(links);
    });
  }, [navRef, markOpened]);
  return null;
}
