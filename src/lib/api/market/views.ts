/*
 * Records views of listings in `user_views` and reads them back newest first; a separate read
 * takes a city's most viewed listings from `v_trending_per_neighborhood`. Errors that the database
 * client returns in its replies are dropped, so a failed read looks to the caller like an empty
 * list.
 */
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import type { Id } from './types';

type Where = { kind?: Id; cityId?: Id; neighborhoodId?: Id };

/** It never fails. */
export async function recordView({ kind, listingId, cityId, neighborhoodId }: Where & { listingId?: Id } = {}) {
  if (!kind || !listingId || !(await getCachedUserId().catch(() => null))) return;
  await supabase
    .from('user_views')
    .insert({ listing_id: listingId, kind, city_id: cityId ?? null, neighborhood_id: neighborhoodId ?? null });
}

/** Each listing once, with its latest view. */
export async function listMyRecentViews({ kind, limit = 20 }: { kind?: Id; limit?: number } = {}) {
  const mine = supabase.from('user_views').select('listing_id, kind, viewed_at, city_id, neighborhood_id');
  // Three times the limit is read because repeats are dropped afterwards: with a limit of 20, 60
  // views are fetched, and if they cover just 15 listings, 15 rows come back.
  const { data } = await (kind ? mine.eq('kind', kind) : mine)
    .order('viewed_at', { ascending: false })
    .limit(limit * 3);
  return (data ?? [])
    .filter((view, index, all) => all.findIndex((each) => each.listing_id === view.listing_id) === index)
    .slice(0, limit);
}

export async function listTrendingInCity({
  kind,
  cityId,
  neighborhoodId,
  limit = 10,
}: Where & { limit?: number } = {}) {
  if (!kind || !cityId) return [];
  const { data } = await supabase
    .from('v_trending_per_neighborhood')
    .select('listing_id, views_24h, unique_viewers_24h, neighborhood_id')
    .match({ kind, city_id: cityId, ...(neighborhoodId && { neighborhood_id: neighborhoodId }) })
    .order('views_24h', { ascending: false })
    .limit(limit);
  return data ?? [];
}
