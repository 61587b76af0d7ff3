/*
 * Reads how far residents are trusted, as a ranked list for a city or as the profile of one
 * person. The leaderboard comes from a procedure and throws when that fails, while the profile is
 * put together from two reads and has defaults for what is absent. The ban check is built on that
 * profile, so it costs the same two requests.
 */
import { tl } from '@/design/language/text';
import { computeVoteWeight } from '../../news/trustTiers';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';

export type TrustLeaderRow = Awaited<ReturnType<typeof getTrustLeaderboard>>[number];

/** The residents of a city who have posted news, the most trusted first. Without a city, those of all. */
export async function getTrustLeaderboard({ cityId, topN }: { cityId?: string | null; topN?: number }) {
  // A blank city becomes null, which asks for all cities. Because of ||, a topN of 0 counts as not
  // given and asks for 20.
  const rows = await dataOf(rpc('city_trust_leaderboard', { p_city_id: cityId?.trim() || null, p_top_n: topN || 20 }));
  return rows.map((row) => ({
    userId: row.user_id,
    name: row.full_name?.trim() || tl('user'),
    homeCityId: row.home_city_id,
    vedavOvod: row.trust_rank,
    reputation: row.reputation,
    voteWeight: computeVoteWeight(row.trust_rank),
    postCount: row.post_count,
    helpfulPostCount: row.helpful_post_count,
    avatarUrl: row.avatar_url,
    verificationLevel: row.verification_level,
  }));
}

export const getTrustLeaderboardTop50 = ({ cityId }: { cityId: string }) => getTrustLeaderboard({ cityId, topN: 50 });

/** Bans and counts are the signed-in person's own to read; what can't be read has the presets. */
export async function getMyTrustProfile(userId: string) {
  // The two reads don't depend on each other and run side by side. With maybeSingle an id without
  // a row gives null data and no error, so it ends in the defaults below without a warning.
  const [{ data, error }, { data: own }] = await Promise.all([
    supabase
      .from('profiles')
      .select('full_name, home_city_id, trust_rank, reputation, verification_level, avatar_url')
      .eq('id', userId)
      .maybeSingle(),
    supabase
      .from('my_profile')
      .select('forced_deletion_count, is_news_banned, post_count, helpful_post_count')
      .eq('id', userId)
      .maybeSingle(),
  ]);
  if (error) console.warn('[vedavOvod] getMyTrustProfile error:', error.message);
  return {
    userId,
    homeCityId: data?.home_city_id ?? null,
    vedavOvod: data?.trust_rank ?? 0,
    reputation: data?.reputation ?? 0,
    forcedDeletionCount: own?.forced_deletion_count ?? 0,
    isNewsBanned: Boolean(own?.is_news_banned),
    name: data?.full_name ?? null,
    postCount: own?.post_count ?? 0,
    helpfulPostCount: own?.helpful_post_count ?? 0,
    verificationLevel: data?.verification_level ?? 0,
    avatarUrl: data?.avatar_url ?? null,
  };
}

export const isUserNewsBanned = async (userId: string) => (await getMyTrustProfile(userId)).isNewsBanned;

export const getMyLeaderboardPosition = async (userId: string) =>
  (await rpc('get_leaderboard_position', { p_user_id: userId })).data;
