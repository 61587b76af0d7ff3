/*
 * Finds people for the console, reads their profiles and changes their standing: flags, wallets,
 * home city and verification level. Each function turns its arguments into the parameters of one
 * database procedure, with null for what was not given. The search and the full profile answer
 * with a reply to check, while the changes go through dataOf and return its data.
 */
import { rpc } from '../../rpc';
import { dataOf, logged, orThrow, replyOf, resultOf } from '../result';

type Text = string | null;

/**
 * The template in the last lines stands for three fields, welcome_bonus_l0_claimed to
 * welcome_bonus_l2_claimed. The money balance is in paise.
 */
export type DirectoryUserRow = Record<
  'full_name' | 'first_name' | 'handle' | 'user_code' | 'avatar_url' | 'home_city_id' | 'city_name' | 'phone_e164',
  Text
> &
  Record<'gender' | 'dob' | 'signup_method', Text> &
  Record<'verification_level' | 'nc_balance' | 'money_balance_paise' | 'reputation' | 'trust_rank', number> &
  Record<
    'is_banned' | 'is_deleted' | 'is_frozen' | 'is_admin' | 'is_moderator' | 'email_verified' | 'phone_verified',
    boolean
  > &
  Record<`welcome_bonus_l${0 | 1 | 2}_claimed`, boolean> & { id: string; created_at: string };

/**
 * For the filters, null and left out mean the same: no filter.
 */
export type DirectorySearch = {
  query?: string | null;
  cityId?: string | null;
  verificationLevel?: number | null;
  isBanned?: boolean | null;
  sortBy?: string;
  sortDir?: string;
  limit?: number;
  offset?: number;
};

/** Finds people for the console. */
export function adminSearchUsers(given: DirectorySearch = {}) {
  const { query, cityId, verificationLevel, isBanned, sortBy, sortDir, limit, offset } = given;
  // Level 0 and isBanned false are real filters, so they are tested against null and undefined
  // instead of for truth. The page size is kept within 1 and 200: 500 becomes 200, -5 becomes 1,
  // and 0 or text that is no number becomes 50. A negative offset becomes 0.
  return resultOf(
    rpc('admin_search_users', {
      p_query: query || null,
      p_city_id: cityId || null,
      p_verification_level:
        verificationLevel === null || verificationLevel === undefined ? null : Number(verificationLevel),
      p_is_banned: isBanned ?? null,
      p_sort_by: sortBy?.trim() || 'created_at',
      p_sort_dir: sortDir?.trim() || 'desc',
      p_limit: Math.min(Math.max(Number(limit) || 50, 1), 200),
      p_offset: Math.max(Number(offset) || 0, 0),
    }),
  );
}

/**
 * The same search for callers that want no reply to check: it is handed to orThrow first.
 */
export async function searchDirectory(search: DirectorySearch) {
  return orThrow(await adminSearchUsers(search));
}

export const adminGetUserFullProfile = (userId: string) =>
  replyOf(logged('[admin] full profile', rpc('admin_get_user_full_profile', { p_user_id: userId })));

/** A flag that is left out stays as it is. */
export const adminSetUserFlags = (change: { userId: string; isBanned?: boolean; isDeleted?: boolean }) =>
  dataOf(
    rpc('admin_set_user_flags', {
      p_user_id: change.userId,
      p_is_banned: change.isBanned ?? null,
      p_is_deleted: change.isDeleted ?? null,
    }),
  );

/** Places and events that somebody has added for the city, and one of them. */
export type PostsLeftUp = { count: number } & Record<'module' | 'item_id', Text>;

/** A ban leaves them where they are. */
export const adminPostsLeftUp = (userId: string) => dataOf(rpc('admin_posts_left_up', { p_user_id: userId }));

/**
 * Anything but true is sent as false. Leaving isFrozen out therefore does not mean "no change", as
 * it does for the flags above.
 */
export const adminFreezeUserWallets = (change: { userId: string; isFrozen?: boolean; reason?: Text }) =>
  dataOf(
    rpc('admin_freeze_user_wallets', {
      p_user_id: change.userId,
      p_is_frozen: change.isFrozen === true,
      p_reason: change.reason || null,
    }),
  );

/**
 * The reason is required and sent as given, whereas the freeze turns an empty one into null.
 */
export const adminChangeHomeCity = (userId: string, cityId: string, reason: string) =>
  dataOf(rpc('admin_change_home_city', { p_user_id: userId, p_city_id: cityId, p_reason: reason }));

/** It also pays that level's bonus, unless it has been paid. */
export const adminSetVerificationLevel = (userId: string, level: number) =>
  dataOf(rpc('admin_set_verification_level', { p_user_id: userId, p_level: level }));
