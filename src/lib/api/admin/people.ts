import { rpc } from '../../rpc';
import { adminSearchUsers } from '../onboarding';
import { dataOf, orThrow } from '../result';

type Text = string | null;

export type DirectoryUserRow = Record<
  'full_name' | 'first_name' | 'handle' | 'user_code' | 'avatar_url' | 'home_city_id' | 'city_name' | 'phone_e164',
  Text
> &
  Record<'gender' | 'dob' | 'signup_method', Text> &
  Record<'verification_level' | 'nc_balance' | 'money_balance_paise' | 'reputation' | 'trust_rank', number> &
  Record<'is_banned' | 'is_admin' | 'is_moderator' | 'email_verified' | 'phone_verified', boolean> &
  Record<`welcome_bonus_l${0 | 1 | 2}_claimed`, boolean> & { id: string; created_at: string };

export type DirectorySearch = NonNullable<Parameters<typeof adminSearchUsers>[0]>;

export async function searchDirectory(search: DirectorySearch) {
  return orThrow(await adminSearchUsers(search));
}

/** A flag that is left out stays as it is. */
export const adminSetUserFlags = (change: { userId: string; isBanned?: boolean; isDeleted?: boolean }) =>
  dataOf(
    rpc('admin_set_user_flags', {
      p_user_id: change.userId,
      p_is_banned: change.isBanned ?? null,
      p_is_deleted: change.isDeleted ?? null,
    }),
  );

export const adminFreezeUserWallets = (change: { userId: string; isFrozen?: boolean; reason?: Text }) =>
  dataOf(
    rpc('admin_freeze_user_wallets', {
      p_user_id: change.userId,
      p_is_frozen: change.isFrozen === true,
      p_reason: change.reason || null,
    }),
  );

/** It also pays that level's bonus, unless it has been paid. */
export const adminSetVerificationLevel = (userId: string, level: number) =>
  dataOf(rpc('admin_set_verification_level', { p_user_id: userId, p_level: level }));
