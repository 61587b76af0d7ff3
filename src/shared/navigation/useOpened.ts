import { useEffect } from 'react';
import { useNotifications } from '@/state/NotificationProvider';
import { useIsSeen } from './useIsSeen';

/** For what opens without a page of its own, as a tab or a sheet: what leads to this link counts as read. */
export function useOpened(link: string | false | null | undefined) {
  const { markOpened } = useNotifications();
  const isSeen = useIsSeen();
  useEffect(() => {
    if (link && isSeen) void markOpened([link]);
  }, [link, isSeen, markOpened]);
}
