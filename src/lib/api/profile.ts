import type { Database, Tables } from '../database';
import { base64ToUint8Array, compressImage, uriToBase64 } from '../imageUtils';
import { uploadImageToR2, uploadToR2 } from '../r2Storage';
import { rpc } from '../rpc';
import { supabase } from '../supabase';
import type { FriendshipStatus } from './chat/friendships';
import { dataOf, logged, replyOf, resultOf, safeErr, unlessRefused } from './result';
import { sendThumbnail } from './uploads';

// The app's start needs these, and none of the rest.
export { setOffline, updateLastSeen } from './presence';

const BUCKET = 'profile-photos';

export async function getUid(): Promise<string> {
  const { data } = await supabase.auth.getUser();
  if (!data.user) throw new Error('not_authenticated');
  return data.user.id;
}

export type ActivityCounts = Record<
  | 'jobs_posted'
  | 'jobs_completed'
  | 'rentals_listed'
  | 'rentals_completed'
  | 'marketplace_listed'
  | 'marketplace_sold'
  | 'events_posted'
  | 'news_posted'
  | 'news_helpful'
  | 'deals_finished',
  number
> & { last_active_at: string | null };

export type FoundPerson = Pick<
  Tables<'profiles'>,
  'id' | 'full_name' | 'handle' | 'avatar_url' | 'home_city_id' | 'verification_level' | 'trust_rank'
>;

/** Whether somebody is there, as far as they let it be seen. */
export type Presence = { is_online: boolean; last_seen_at: string | null };

/** Somebody's profile as the caller may see it. */
export type PublicProfile = FoundPerson &
  Pick<Tables<'profiles'>, 'reputation' | 'created_at'> &
  Presence &
  Record<'bio' | 'gender' | 'work_city_id', string | null> & {
    is_friend: boolean;
    is_self: boolean;
    friendship_status: FriendshipStatus | 'none';
    /** The counts are missing where they can't be read. */
    stats: { friends_count: number } & Partial<ActivityCounts>;
  };

export type FullProfile = {
  profile: Tables<'my_profile'>;
  stats: Record<'friends_count' | 'profile_views' | 'total_transactions' | 'nc_added' | 'nc_spent', number> &
    Partial<ActivityCounts>;
};

export const getPublicProfile = async (userId: string) =>
  withActivityCounts(
    await replyOf(logged('[profile] public profile', rpc('profile_get_public', { p_user_id: userId }))),
    userId,
  );

export const getFullProfile = async (userId: string) =>
  withActivityCounts(
    await replyOf(logged('[profile] full profile', rpc('profile_get_full', { p_user_id: userId }))),
    userId,
  );

/** Adds how much somebody has done in the app. Without an answer the record stays as it is. */
export async function withActivityCounts<Result extends { ok: boolean; stats?: object }>(
  result: Result,
  userId: string,
): Promise<Result> {
  if (!result.ok) return result;
  const { data } = await logged('[profile] activity counts', rpc('user_activity_counts', { p_user_id: userId }));
  return data ? { ...result, stats: { ...result.stats, ...data } } : result;
}

/** By user id; who can't be shown is missing. */
export async function batchProfiles(ids: (string | null | undefined)[]): Promise<Map<string, PublicProfile>> {
  const p_user_ids = [...new Set(ids)].filter((id): id is string => Boolean(id));
  if (p_user_ids.length === 0) return new Map();
  const profiles = await dataOf(rpc('profiles_get_public', { p_user_ids }));
  return new Map(profiles.map((profile) => [profile.id, profile]));
}

type Earnings = { userId?: string | null; maxMonths?: number };

export const getLifetimeEarnings = ({ userId = null, maxMonths = 12 }: Earnings = {}) =>
  resultOf(
    logged(
      '[profile] earnings',
      rpc('user_get_lifetime_earnings_ledger', { p_user_id: userId, p_max_months: maxMonths }),
    ),
  );

const EDITABLE = [
  'bio',
  'gender',
  'date_of_birth',
  'profile_visibility',
  'friend_request_setting',
  'show_online_status',
  'show_last_seen',
  'avatar_url',
  'full_name',
  'first_name',
  'last_name',
] as const;

export type EditableProfile = Pick<Tables<'my_profile'>, 'full_name' | 'bio' | 'avatar_url' | 'gender'>;

export const getEditableProfile = (): Promise<EditableProfile | null> =>
  dataOf(supabase.from('my_profile').select('full_name, bio, avatar_url, gender').maybeSingle());

/** Null for anybody but oneself. */
export const getCompleteness = (userId: string) =>
  dataOf(supabase.from('my_profile').select('profile_completeness, completeness_tier').eq('id', userId).maybeSingle());

type ProfileChanges = Database['public']['Views']['my_profile']['Update'];

/** Changes the person's own profile. Null clears a field; what isn't for editing is dropped. */
export async function updateMyProfile(fields: ProfileChanges) {
  const id = await getUid();
  const given = EDITABLE.filter((name) => fields[name] !== undefined);
  if (!given.length) return { ok: true, noop: true } as const;
  const changes: ProfileChanges = Object.fromEntries(given.map((name) => [name, fields[name]]));
  const update = supabase.from('my_profile').update(changes).eq('id', id).select().single();
  return { ok: true, profile: await dataOf(logged('[profile] update', update)) } as const;
}

type Avatar = { uri?: string; base64?: string; ext?: string };

/** Stores a photo, through the upload worker or else in the backend's own bucket, and puts it on the profile. */
export async function uploadAvatar({ uri = '', base64 = '', ext = 'jpg' }: Avatar) {
  const id = await getUid();
  const place = (ending: string) => ({ bucket: BUCKET, path: `${id}/avatar_${Date.now()}.${ending}` });
  const typeOf = (ending: string) => (ending === 'jpg' ? 'image/jpeg' : `image/${ending}`);
  const small = uri ? await compressImage(uri).catch(() => null) : null;
  const put = async (avatar_url: string) => {
    // Others ask for the small copy as soon as they know the address.
    if (uri) await sendThumbnail(avatar_url, { bucket: BUCKET, uri });
    await dataOf(supabase.from('my_profile').update({ avatar_url }).eq('id', id), 'Profile update failed');
    return { ok: true, avatar_url } as const;
  };

  if (uri || base64)
    try {
      const ending = /^(jpe?g|png|webp)$/i.test(ext) ? ext.toLowerCase() : 'jpg';
      const upload = uri
        ? uploadImageToR2({ ...place('jpg'), uri: small?.uri ?? uri, compress: false })
        : uploadToR2({ ...place(ending), base64, contentType: typeOf(ending) });
      return await put((await upload).url);
    } catch (error) {
      console.warn('[profile] avatar through the worker:', safeErr(error));
    }

  const bytes = base64ToUint8Array(small ? await uriToBase64(small.uri) : base64 || (await uriToBase64(uri)));
  const ending = small ? 'jpg' : ext;
  const { bucket, path } = place(ending);
  const files = supabase.storage.from(bucket);
  const upload = files.upload(path, bytes, { contentType: typeOf(ending), upsert: false });
  await dataOf(logged('[profile] avatar', upload), 'Upload failed');
  const { publicUrl } = files.getPublicUrl(path).data;
  if (!publicUrl) throw new Error('Could not get public URL');
  return put(publicUrl);
}

export const recordProfileView = (viewedId: string, context?: string) =>
  resultOf(
    logged('[profile] view', rpc('profile_record_view', { p_viewed_id: viewedId, p_context: context || 'profile' })),
  );

type Search = { query?: string; cityId?: string | null; limit?: number; offset?: number };

export const searchUsers = ({ query, cityId, limit = 20, offset = 0 }: Search = {}) =>
  replyOf(
    logged(
      '[profile] search',
      rpc('profile_search_users', {
        p_query: query || '',
        p_city_id: cityId || null,
        p_limit: Math.min(limit, 50),
        p_offset: Math.max(offset, 0),
      }),
    ),
  );

export type InterestSource = 'browse' | 'engage' | 'search' | 'explicit' | 'implicit';
export type LearnedInterest = {
  module: string;
  category: string;
  subcategory: string | null;
  city_id: string | null;
  weight: number;
  source: InterestSource;
};

export async function getMyInterests(): Promise<LearnedInterest[]> {
  return (await unlessRefused(dataOf(rpc('interest_get_my')), null))?.interests ?? [];
}

type Interest = { module: string; category: string; subcategory?: string | null; cityId?: string | null };
const parameters = ({ module, category, subcategory = null, cityId = null }: Interest) => ({
  p_module: module,
  p_category: category,
  p_subcategory: subcategory,
  p_city_id: cityId,
});

export const upsertInterest = ({ source, ...interest }: Interest & { source?: InterestSource }) =>
  replyOf(
    logged('[profile] interest', rpc('interest_upsert', { ...parameters(interest), p_source: source || 'explicit' })),
  );

export const removeInterest = (interest: Interest) =>
  replyOf(logged('[profile] interest removal', rpc('interest_remove', parameters(interest))));

const REMOVED_AT_ONCE = 8;

/** Returns how many were removed. */
export async function removeInterests(rows: LearnedInterest[]): Promise<number> {
  if (!Array.isArray(rows)) return 0;
  let removed = 0;
  for (let first = 0; first < rows.length; first += REMOVED_AT_ONCE) {
    const slice = rows.slice(first, first + REMOVED_AT_ONCE);
    const answers = await Promise.allSettled(slice.map((row) => removeInterest({ ...row, cityId: row.city_id })));
    removed += answers.filter(({ status }) => status === 'fulfilled').length;
  }
  return removed;
}
