import { computeVoteWeight } from '../../news/trustTiers';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from './reply';

export type TrustLeaderRow = Awaited<ReturnType<typeof getTrustLeaderboard>>[number];

/** The residents of a city who have posted news, the most trusted first. */
export async function getTrustLeaderboard({ cityId, topN }: { cityId: string; topN?: number }) {
  const rows = await dataOf(rpc('city_trust_leaderboard', { p_city_id: cityId, p_top_n: topN || 20 }));
  return (rows ?? []).map((row) => ({
    userId: row.user_id,
    name: row.full_name?.trim() || 'User',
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

/** The signed-in person's own; anybody else's, or one that can't be read, has the presets. */
export async function getMyTrustProfile(userId: string) {
  const { data, error } = await supabase.from('my_profile').select().eq('id', userId).maybeSingle();
  if (error) console.warn('[vedavOvod] getMyTrustProfile error:', error.message);
  return {
    userId,
    homeCityId: data?.home_city_id ?? null,
    vedavOvod: data?.trust_rank ?? 0,
    reputation: data?.reputation ?? 0,
    forcedDeletionCount: data?.forced_deletion_count ?? 0,
    isNewsBanned: Boolean(data?.is_news_banned),
    name: data?.full_name ?? null,
    postCount: data?.post_count ?? 0,
    helpfulPostCount: data?.helpful_post_count ?? 0,
    verificationLevel: data?.verification_level ?? 0,
    avatarUrl: data?.avatar_url ?? null,
  };
}

export const isUserNewsBanned = async (userId: string) => (await getMyTrustProfile(userId)).isNewsBanned;

export const getMyLeaderboardPosition = async (userId: string) =>
  (await rpc('get_leaderboard_position', { p_user_id: userId })).data;
