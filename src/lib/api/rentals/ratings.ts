import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { averageByRater } from '../../values/averageByRater';
import { answered, dataOf } from '../result';
import { type Id, required } from './calls';

/** The score is out of 10. */
export type RatingSummary = { count: number; avgScore: number };

type Rating = { requestId: Id; comment?: Id };

/** Each aspect takes 1 to 5 stars, or 0 where it was left out. */
export const rateProduct = async (
  rating: Rating & Record<'condition' | 'accuracy' | 'value' | 'cleanliness', number>,
) =>
  dataOf(
    rpc('rentals_rate_product', {
      p_request_id: required(rating.requestId, 'requestId'),
      p_condition: rating.condition,
      p_accuracy: rating.accuracy,
      p_value: rating.value,
      p_cleanliness: rating.cleanliness,
      p_comment: rating.comment || null,
    }),
    'Failed to submit product rating',
  );

export const ratePerson = async ({ requestId, score, comment }: Rating & { score: number }) =>
  dataOf(
    rpc('rentals_rate_person', {
      p_request_id: required(requestId, 'requestId'),
      p_score: score,
      p_comment: comment || null,
    }),
    'Failed to submit person rating',
  );

export async function getMyRatingsForRequest({ requestId }: { requestId: Id }) {
  const me = await getCachedUserId();
  if (!requestId || !me) return { productRating: null, personRating: null };
  const mine = { request_id: requestId, rater_id: me };
  const [product, person] = await Promise.all([
    supabase
      .from('rental_product_ratings')
      .select('request_id, rater_id, item_id, avg_score')
      .match(mine)
      .maybeSingle(),
    supabase
      .from('rental_person_ratings')
      .select('request_id, rater_id, rated_id, score, is_default')
      .match(mine)
      .maybeSingle(),
  ]);
  return { productRating: product.data, personRating: person.data };
}

function summaryOf(ratings: Parameters<typeof averageByRater>[0]): RatingSummary | null {
  const average = averageByRater(ratings);
  return average === null ? null : { count: ratings.length, avgScore: Math.round(average * 10) / 10 };
}

export async function getItemRatingSummary({ itemId }: { itemId: Id }) {
  if (!itemId) return null;
  const { data } = await answered(
    supabase.from('rental_product_ratings').select('rater_id, score:avg_score').eq('item_id', itemId),
  );
  return summaryOf(data ?? []);
}

export async function getUserRatingSummary({ userId }: { userId: Id }) {
  if (!userId) return null;
  const { data } = await answered(
    supabase.from('rental_person_ratings').select('rater_id, score').eq('rated_id', userId),
  );
  return summaryOf(data ?? []);
}
