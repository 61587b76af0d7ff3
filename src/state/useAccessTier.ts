import { useCallback, useMemo, useSyncExternalStore } from 'react';
import type { MyProfile } from '@/lib/api/myProfile';
import { useAuth } from './AuthProvider';
import { profileStore } from './profileStore';
import { useMyProfile } from './useMyProfile';

/** How far somebody has come, lowest first. */
export const ACCESS_TIERS = ['guest', 'l1', 'l2', 'moderator', 'admin'] as const;
export type AccessTier = (typeof ACCESS_TIERS)[number];

/** Everybody with an account starts at `l1`, verified or not. */
function tierOf(profile: Pick<MyProfile, 'is_admin' | 'is_moderator' | 'verification_level'> | null): AccessTier {
  if (profile?.is_admin) return 'admin';
  if (profile?.is_moderator) return 'moderator';
  return profile && profile.verification_level >= 2 ? 'l2' : 'l1';
}

/** What the person may be shown. The backend decides for itself what they may do. */
export function useAccessTier() {
  const { user, isGuest, loading: starting } = useAuth();
  const profile = useMyProfile();
  const answeredFor = useSyncExternalStore(profileStore.subscribe, profileStore.answeredFor);
  const userId = user?.id;
  const tier = isGuest ? 'guest' : tierOf(profile);
  const loading = starting || (userId !== undefined && userId !== answeredFor);

  const isAtLeast = useCallback((min: AccessTier) => ACCESS_TIERS.indexOf(tier) >= ACCESS_TIERS.indexOf(min), [tier]);
  const refresh = useCallback(async () => {
    if (userId) await profileStore.refresh(userId).catch(() => {});
  }, [userId]);
  return useMemo(() => ({ tier, loading, isAtLeast, refresh }), [tier, loading, isAtLeast, refresh]);
}
