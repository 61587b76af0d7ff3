import type { Database, Json, Tables } from '../database';
import { base64ToUint8Array, uriToBase64 } from '../imageUtils';
import { uploadImageToR2, uploadToR2 } from '../r2Storage';
import { rpc } from '../rpc';
import { getCachedUserId } from '../session/authCache';
import { supabase } from '../supabase';

const BUCKET = 'profile-photos';

type Answer = { data: unknown; error: { message: string } | null };

const log = (step: string, error: { message: string }) => console.warn(`[profile] ${step}:`, error.message);

export async function getUid(): Promise<string> {
  const { data } = await supabase.auth.getUser();
  if (!data.user) throw new Error('not_authenticated');
  return data.user.id;
}

/** A procedure may answer with a record or with a list of one. */
function extractResult<Result>(data: unknown): Result {
  return ((Array.isArray(data) ? data[0] : data) ?? {}) as Result;
}

async function resultOf<Result>(step: string, call: PromiseLike<Answer>): Promise<Result> {
  const { data, error } = await call;
  if (error) {
    log(step, error);
    throw error;
  }
  return extractResult<Result>(data);
}

export type ActivityCounts = Partial<
  Record<
    | 'jobs_posted'
    | 'jobs_completed'
    | 'rentals_listed'
    | 'rentals_completed'
    | 'marketplace_listed'
    | 'marketplace_sold'
    | 'events_posted'
    | 'news_posted'
    | 'news_helpful',
    number
  >
> & { last_active_at?: string | null };

type Envelope = { ok?: boolean; error?: string };

/** Somebody's profile as the caller may see it. */
export type PublicProfileRecord = Envelope & {
  id?: string;
  full_name?: string | null;
  handle?: string;
  avatar_url?: string | null;
  bio?: string | null;
  gender?: string | null;
  home_city_id?: string | null;
  work_city_id?: string | null;
  verification_level?: number;
  reputation?: number;
  trust_rank?: number;
  is_online?: boolean;
  last_seen_at?: string | null;
  created_at?: string;
  is_friend?: boolean;
  is_self?: boolean;
  friendship_status?: 'none' | 'pending' | 'accepted' | 'declined' | 'blocked';
  stats?: ActivityCounts & { friends_count?: number };
};

export type FullProfileRecord = Envelope & {
  profile?: Tables<'my_profile'>;
  stats?: ActivityCounts & {
    friends_count?: number;
    profile_views?: number;
    total_transactions?: number;
    nc_added?: number;
    nc_spent?: number;
  };
};

export const getPublicProfile = async (userId: string): Promise<PublicProfileRecord> =>
  withActivityCounts(await resultOf('public profile', rpc('profile_get_public', { p_user_id: userId })), userId);

export const getFullProfile = async (userId: string): Promise<FullProfileRecord> =>
  withActivityCounts(await resultOf('full profile', rpc('profile_get_full', { p_user_id: userId })), userId);

export const adminGetUserFullProfile = (userId: string) =>
  resultOf<Envelope & Record<string, Json>>(
    'profile for the console',
    rpc('admin_get_user_full_profile', { p_user_id: userId }),
  );

/** Adds how much somebody has done in the app. Without an answer the record stays as it is. */
export async function withActivityCounts<Result extends Envelope & { stats?: object }>(
  result: Result,
  userId: string,
): Promise<Result> {
  if (!result || result.ok === false || !userId) return result;
  try {
    const { data, error } = await rpc('user_activity_counts', { p_user_id: userId });
    if (error) throw error;
    return data ? { ...result, stats: { ...result.stats, ...(data as object) } } : result;
  } catch (error) {
    log('activity counts', error as Error);
    return result;
  }
}

/** By user id; who can't be shown is missing. */
export async function batchProfiles(ids: (string | null | undefined)[]): Promise<Map<string, PublicProfileRecord>> {
  const wanted = [...new Set(ids ?? [])].filter((id): id is string => Boolean(id));
  const answers = await Promise.allSettled(wanted.map((id) => rpc('profile_get_public', { p_user_id: id })));
  const found = new Map<string, PublicProfileRecord>();
  for (const [place, answer] of answers.entries()) {
    const error = answer.status === 'rejected' ? answer.reason : answer.value.error;
    if (error) log('one of several profiles', error);
    const profile = answer.status === 'fulfilled' ? extractResult<PublicProfileRecord>(answer.value.data) : {};
    if (!error && profile.ok) found.set(wanted[place] as string, profile);
  }
  return found;
}

type Earnings = { userId?: string | null; maxMonths?: number };

export async function getLifetimeEarnings({ userId = null, maxMonths = 12 }: Earnings = {}) {
  const { data, error } = await rpc('user_get_lifetime_earnings_ledger', {
    p_user_id: userId,
    p_max_months: maxMonths,
  });
  if (error) log('earnings', error);
  return error ? { ok: false, error: error.message } : ((data as Envelope | null) ?? { ok: false, error: 'no_data' });
}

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

export async function getEditableProfile(): Promise<EditableProfile | null> {
  const { data, error } = await supabase.from('my_profile').select('full_name, bio, avatar_url, gender').maybeSingle();
  if (error) throw error;
  return data;
}

/** Null for anybody but oneself. */
export async function getCompleteness(userId: string) {
  const own = supabase.from('my_profile').select('profile_completeness, completeness_tier');
  const { data, error } = await own.eq('id', userId).maybeSingle();
  if (error) throw error;
  return data;
}

type ProfileChanges = Database['public']['Views']['my_profile']['Update'];

/** Changes the own profile. Null clears a field; what isn't for editing is dropped. */
export async function updateMyProfile(fields: ProfileChanges) {
  const id = await getUid();
  const given = EDITABLE.filter((name) => fields[name] !== undefined);
  if (!given.length) return { ok: true, noop: true } as const;
  const changes: ProfileChanges = Object.fromEntries(given.map((name) => [name, fields[name]]));
  const { data, error } = await supabase.from('my_profile').update(changes).eq('id', id).select().single();
  if (error) {
    log('update', error);
    throw error;
  }
  return { ok: true, profile: data } as const;
}

type Avatar = { uri?: string; base64?: string; ext?: string };

/** Stores a photo, through the upload worker or else in the backend's own bucket, and puts it on the profile. */
export async function uploadAvatar({ uri = '', base64 = '', ext = 'jpg' }: Avatar) {
  const id = await getUid();
  const place = (ending: string) => ({ bucket: BUCKET, path: `${id}/avatar_${Date.now()}.${ending}` });
  const typeOf = (ending: string) => (ending === 'jpg' ? 'image/jpeg' : `image/${ending}`);
  const put = async (avatar_url: string) => {
    const { error } = await supabase.from('my_profile').update({ avatar_url }).eq('id', id);
    if (error) throw new Error(error.message || 'Profile update failed');
    return { ok: true, avatar_url } as const;
  };

  if (uri || base64)
    try {
      const ending = /^(jpe?g|png|webp)$/i.test(ext) ? ext.toLowerCase() : 'jpg';
      const upload = uri
        ? uploadImageToR2({ ...place('jpg'), uri })
        : uploadToR2({ ...place(ending), base64, contentType: typeOf(ending) });
      return await put((await upload).url);
    } catch (error) {
      log('avatar through the worker', error as Error);
    }

  const bytes = base64ToUint8Array(base64 || (await uriToBase64(uri)));
  const { bucket, path } = place(ext);
  const files = supabase.storage.from(bucket);
  const { error } = await files.upload(path, bytes, { contentType: typeOf(ext), upsert: false });
  if (error) {
    log('avatar', error);
    throw new Error(error.message || 'Upload failed');
  }
  const { publicUrl } = files.getPublicUrl(path).data;
  if (!publicUrl) throw new Error('Could not get public URL');
  return put(publicUrl);
}

async function setPresence(is_online: boolean) {
  try {
    const presence = { is_online, last_seen_at: new Date().toISOString() };
    await supabase
      .from('my_profile')
      .update(presence)
      .eq('id', await getUid());
  } catch {
    // The next sign of life will do.
  }
}
export const updateLastSeen = () => setPresence(true);
export const setOffline = () => setPresence(false);

export async function recordProfileView(viewedId: string, context?: string): Promise<Envelope> {
  const view = { p_viewed_id: viewedId, p_context: context || 'profile' };
  return resultOf<Envelope>('view', rpc('profile_record_view', view)).catch(() => ({}));
}

type Search = { query?: string; cityId?: string | null; limit?: number; offset?: number };

export const searchUsers = ({ query, cityId, limit = 20, offset = 0 }: Search = {}) =>
  resultOf<Envelope & { users?: PublicProfileRecord[] }>(
    'search',
    rpc('profile_search_users', {
      p_query: query || '',
      p_city_id: cityId || null,
      p_limit: Math.min(limit, 50),
      p_offset: Math.max(offset, 0),
    }),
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
  const answer = resultOf<{ interests?: LearnedInterest[] }>('interests', rpc('interest_get_my'));
  return (await answer.catch(() => null))?.interests ?? [];
}

type Interest = { module: string; category: string; subcategory?: string | null; cityId?: string | null };
const parameters = ({ module, category, subcategory = null, cityId = null }: Interest) => ({
  p_module: module,
  p_category: category,
  p_subcategory: subcategory,
  p_city_id: cityId,
});

export const upsertInterest = ({ source, ...interest }: Interest & { source?: InterestSource }) =>
  resultOf<Envelope>('interest', rpc('interest_upsert', { ...parameters(interest), p_source: source || 'explicit' }));

export const removeInterest = (interest: Interest) =>
  resultOf<Envelope>('interest removal', rpc('interest_remove', parameters(interest)));

const REMOVED_AT_ONCE = 8;

/** Says how many were removed. */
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

/** The account goes in thirty days, unless the person cancels. */
export const requestAccountDeletion = (reason?: string) =>
  resultOf<Envelope>('deletion request', rpc('account_request_deletion', { p_reason: reason || null }));

export const cancelAccountDeletion = () => resultOf<Envelope>('deletion cancelled', rpc('account_cancel_deletion'));

export type DeletionRequest = Tables<'account_deletion_requests'>;

export async function getDeletionStatus(): Promise<DeletionRequest | null> {
  const id = await getCachedUserId();
  if (!id) return null;
  const { data, error } = await supabase.from('account_deletion_requests').select().eq('user_id', id).maybeSingle();
  // Answering none would hide a pending deletion.
  if (error) throw error;
  return data;
}
