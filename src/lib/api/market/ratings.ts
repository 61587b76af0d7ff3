import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { fail, marketError, textOrNull } from './errors';
import type { Id } from './types';

type Score = number | null | undefined;
type PersonRating = { offerId?: Id; comment?: Id } & Partial<
  Record<'overallScore' | 'communicationScore' | 'accuracyScore' | 'punctualityScore', Score>
>;
export type ProductScores = Partial<
  Record<'condition_score' | 'accuracy_score' | 'value_score' | 'cleanliness_score', number>
>;

const rounded = (score: Score) => (score ? Math.round(score) : null);

export const rateUser = async ({ offerId, overallScore: overall, ...rating }: PersonRating = {}) =>
  dataOf(
    rpc('marketplace_rate_user', {
      p_offer_id: offerId || fail('Offer ID is required'),
      p_overall_score:
        overall && overall >= 1 && overall <= 10 ? Math.round(overall) : fail('Overall score must be 1–10'),
      p_communication_score: rounded(rating.communicationScore),
      p_accuracy_score: rounded(rating.accuracyScore),
      p_punctuality_score: rounded(rating.punctualityScore),
      p_comment: textOrNull(rating.comment),
    }),
    marketError('Failed to submit rating'),
  );

async function ratingsWhere(columns: Record<string, Id>, limit: number) {
  if (!Object.values(columns).every(Boolean)) return [];
  const newest = supabase
    .from('marketplace_ratings')
    .select('*')
    .match(columns)
    .order('created_at', { ascending: false });
  return (await newest.limit(limit)).data ?? [];
}

export async function getMyRatingForOffer({ offerId }: { offerId?: Id } = {}) {
  const me = await getCachedUserId().catch(() => null);
  return (await ratingsWhere({ offer_id: offerId, rater_id: me }, 1))[0] ?? null;
}

export const getRatingsForListing = ({ listingId, limit = 50 }: { listingId?: Id; limit?: number } = {}) =>
  ratingsWhere({ listing_id: listingId }, limit);

export const getRatingsForUser = ({ userId, limit = 50 }: { userId?: Id; limit?: number } = {}) =>
  ratingsWhere({ rated_user_id: userId }, limit);

/** Only the buyer of a completed deal, once. */
export async function rateMarketplaceProduct(rating: {
  offerId: string;
  listingId: string;
  scores: ProductScores;
  comment?: Id;
}) {
  if (!(await getCachedUserId())) fail('Not signed in');
  const row = {
    offer_id: rating.offerId,
    listing_id: rating.listingId,
    ...rating.scores,
    comment: textOrNull(rating.comment),
  };
  return dataOf(
    supabase.from('marketplace_product_ratings').insert(row).select().single(),
    marketError("Couldn't submit rating"),
  );
}

export const getProductRatingsForListing = ({ listingId, limit = 50 }: { listingId: string; limit?: number }) =>
  dataOf(
    supabase
      .from('marketplace_product_ratings')
      .select('*')
      .eq('listing_id', listingId)
      .order('created_at', { ascending: false })
      .limit(limit),
    marketError("Couldn't load ratings"),
  );
