/*
 * Gathers the full profile, the wallets and the deletion status of the signed-in user into one
 * object for display. The three reads are keyed by the user's id and have nothing to load without
 * one; the profile from useMyProfile stands in until the full one is there. Score changes and
 * local patches are merged into the held full profile.
 */
import { useEffect } from 'react';
import { type FullProfile, getFullProfile } from '@/lib/api/profile';
import { getDeletionStatus } from '@/lib/api/profile/accountDeletion';
import { watchScores } from '@/lib/api/profile/watchScores';
import { orThrow } from '@/lib/api/result';
import { getMyWallets } from '@/lib/api/wallet';
import type { Tables } from '@/lib/database';
import { useItem } from '@/lib/loading/useItem';
import { formatNumber } from '@/lib/values/numbers';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';

type Profile = Partial<Tables<'my_profile'>>;
export type OwnProfile = ReturnType<typeof useOwnProfile>;

/**
 * Merges the fields over the held profile and leaves the rest of the full answer, such as the
 * stats, as it was.
 */
const patched = (fields: Profile) => (full: FullProfile) => ({ ...full, profile: { ...full.profile, ...fields } });

/** All that the profile screen shows. Each read keeps its last answer when it fails. */
export function useOwnProfile() {
  const { user } = useAuth();
  const id = user?.id;
  const full = useItem<FullProfile>(id, id ? async () => orThrow(await getFullProfile(id)) : null);
  const wallets = useItem(id, id ? getMyWallets : null);
  const deletion = useItem(id, id ? getDeletionStatus : null);
  const basics = useMyProfile();
  useReloadOnReturn(full, wallets, deletion);

  const { change, reload } = full;
  const showScores = useEffectEvent((scores: Profile) => {
    const shown = full.item?.profile;
    // An equal pair needs neither a change nor another read.
    if (shown && shown.reputation === scores.reputation && shown.trust_rank === scores.trust_rank) return;
    change(patched(scores));
    // A read that is still running would bring the old scores back.
    reload();
  });
  // Reloading on join picks up scores that changed before the watch began. What watchScores
  // returns is the effect's cleanup.
  useEffect(() => (id ? watchScores(id, { onChange: showScores, onJoin: reload }) : undefined), [id, reload]);

  const profile: Profile | null = full.item?.profile ?? basics;
  // The balance is a dash until the wallets are read, and zero when they hold no CREDITS entry.
  return {
    user,
    profile,
    stats: full.item?.stats,
    balance: wallets.item ? formatNumber(wallets.item.CREDITS?.balance_paise ?? 0) : '—',
    deletion: deletion.item?.status === 'pending' ? deletion.item : null,
    patch: (fields: Profile) => change(patched(fields)),
    loadAll: () => Promise.all([reload(), wallets.reload(), deletion.reload()]),
  };
}
