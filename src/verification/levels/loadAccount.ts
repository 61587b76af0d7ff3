/*
 * Loads the profile together with the names of its city and neighbourhood. On the way it brings
 * the email flag into line with the sign-in account, claims the level 2 bonus and refreshes the
 * shared profile store when that differs.
 */
import { friendlyError } from '@/design/language/friendlyError';
import type { Lang } from '@/design/language/language';
import { getCityNameById, getNeighborhoodNameById } from '@/lib/api/geo';
import { claimWelcomeBonus } from '@/lib/api/onboarding';
import { getMyVerificationBundle, markEmailVerifiedServerSide } from '@/lib/api/verification/level1';
import { profileStore } from '@/state/profileStore';

export type Account = Awaited<ReturnType<typeof loadAccount>>;

/** Each level pays once, however often it is claimed. */
export async function claimBonus(level: 1 | 2) {
  const bonus = await claimWelcomeBonus(level);
  // A refused claim is logged and not thrown, so the caller carries on.
  if (!bonus.ok) console.warn(`[verify] claimWelcomeBonus L${level}:`, friendlyError(bonus.message ?? bonus.error));
}

export async function loadAccount(lang: Lang) {
  let { profile, authUser, email } = await getMyVerificationBundle();
  if (!profile) throw new Error('Not logged in.');
  // The sign-in account can already be confirmed while the profile is not. A failed sync is logged
  // and the load goes on with the profile it has.
  if ((authUser?.email_confirmed_at || authUser?.confirmed_at) && !profile.email_verified) {
    try {
      await markEmailVerifiedServerSide();
      profile = (await getMyVerificationBundle()).profile ?? profile;
    } catch (error) {
      console.warn('[verify] email_verified auto-sync failed:', friendlyError(error));
    }
  }
  // Not awaited, so the bonus does not hold up the load.
  if (profile.verification_level >= 2) void claimBonus(2);
  // The gate that sent the person here must see the new level when they return.
  if (JSON.stringify(profileStore.get()) !== JSON.stringify(profile)) profileStore.refresh(profile.id).catch(() => {});

  const [cityName, neighborhoodName] = await Promise.all([
    getCityNameById(profile.home_city_id, lang),
    getNeighborhoodNameById(profile.home_neighborhood_id, lang),
  ]);
  return { profile, email, cityName, neighborhoodName };
}
