import { useEffect, useSyncExternalStore } from 'react';
import type { MyProfile } from '@/lib/api/myProfile';
import { useAuth } from './AuthProvider';
import { profileStore } from './profileStore';

/** The signed-in user's own profile; null for guests and while it isn't known. */
export function useMyProfile(): MyProfile | null {
  const { user } = useAuth();
  const userId = user?.id;
  const profile = useSyncExternalStore(profileStore.subscribe, profileStore.get);
  useEffect(() => {
    if (userId && !profileStore.isFresh(userId)) profileStore.refresh(userId).catch(() => {});
  }, [userId]);
  return profile?.id === userId ? profile : null;
}
