/*
 * Holds one notification store per provider and passes its state to the tree, but leaves the
 * moment of starting it to afterStart.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { afterStart } from '@/lib/afterStart';
import { createNotificationStore } from './notificationStore';

const Notifications = createContext(createNotificationStore().get());

export function NotificationProvider({ children }: PropsWithChildren) {
  const [store] = useState(createNotificationStore);
  useEffect(() => {
    let stop: (() => void) | undefined;
    let here = true;
    afterStart(() => {
      // If the provider unmounts before this callback runs, its clean-up finds nothing to stop.
      // The flag then keeps the store from starting with nobody left to stop it.
      if (here) stop = store.start();
    });
    return () => {
      here = false;
      stop?.();
    };
  }, [store]);
  return <Notifications value={useSyncExternalStore(store.subscribe, store.get)}>{children}</Notifications>;
}

export const useNotifications = () => useContext(Notifications);
