import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { dataOf, logged, requireAuth, unlessRefused } from '../result';
import { friendlyFailure, type Id } from './calls';
import { listCityEvents } from './eventLists';
import { type CityEvent, normalizeEvents, toCityEvent } from './eventRecords';

type Feed = { cityId: Id; limit?: number; offset?: number };
export type FeedEvent = CityEvent & { isTargeted?: boolean; personalScore?: number };

const page = (limit: number, offset: number) => ({ p_limit: Math.min(limit, 50), p_offset: Math.max(offset, 0) });

/** Where the personal order can't be had, the city's plain list. */
export async function getPersonalizedFeed({
  cityId,
  limit = 20,
  offset = 0,
  categoryId = null,
}: Feed & { categoryId?: Id }): Promise<FeedEvent[]> {
  if (!cityId) return [];
  const { data, error } = await rpc('event_get_personalized_feed', {
    p_city_id: cityId,
    p_category_id: categoryId || null,
    ...page(limit, offset),
  });
  if (error) {
    console.warn('[getPersonalizedFeed]', error.message);
    return listCityEvents({ cityId, limit, offset, categoryId });
  }
  return data.map(({ event_row, is_targeted, personal_score }) => ({
    ...toCityEvent(event_row),
    isTargeted: is_targeted,
    personalScore: personal_score,
  }));
}

export async function getFeedEventsByPreferences({ cityId, limit = 10, offset = 0 }: Feed): Promise<CityEvent[]> {
  if (!cityId) return [];
  const events = dataOf(rpc('event_get_feed_by_preferences', { p_city_id: cityId, ...page(limit, offset) }));
  return normalizeEvents(await unlessRefused(events, []));
}

export async function getMyInterestScores() {
  const me = await requireAuth().catch(() => null);
  if (!me) return [];
  const { data } = await supabase
    .from('event_interest_scores')
    .select('category_id, score, last_interaction')
    .eq('user_id', me)
    .order('score', { ascending: false });
  return data ?? [];
}

export const getEventCityStats = async (cityId: Id) =>
  cityId ? (await rpc('event_get_city_stats', { p_city_id: cityId })).data : null;

export async function getCombinedCityStats(cityId: Id) {
  if (!cityId) return null;
  return (await logged('[CombinedCityStats]', rpc('module_get_combined_city_stats', { p_city_id: cityId }))).data;
}

export const getOwnerAnalytics = async (eventId: Id) =>
  eventId ? dataOf(rpc('event_get_owner_analytics', { p_event_id: eventId }), friendlyFailure) : null;

export async function changeHomeCity(cityId: Id) {
  if (!cityId) throw new Error('City ID required');
  return dataOf(rpc('change_home_city', { p_new_city_id: cityId }), friendlyFailure);
}
