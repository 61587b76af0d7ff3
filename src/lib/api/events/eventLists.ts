import type { EventStatus } from '@/constants/events/eventConstants';
import type { Tables } from '@/lib/database';
import { setCategoryRegistry } from '@/lib/events/labels';
import { supabase } from '@/lib/supabase';
import { listNeighborhoodsByCity } from '../geo';
import { dataOf, requireAuth } from '../result';
import type { Id } from './calls';
import { type CityEvent, type EventRow, normalizeEvent, normalizeEvents } from './eventRecords';

export type EventCategory = Tables<'event_categories'>;
export type EventNeighborhood = { id: string; name: string; count: number };
type Page = { limit?: number; offset?: number };

const WITH_DATES = '*, event_occurrences(starts_at, ends_at)';
const events = (columns = '*') => supabase.from('events').select<string, EventRow>(columns);
/** An event stays listed for two hours after its last date has ended. */
const listedSince = () => new Date(Date.now() - 2 * 3_600_000).toISOString();

export async function listCityEvents({
  cityId,
  limit = 20,
  offset = 0,
  categoryId = null,
  neighborhoodId = null,
  status = 'live',
}: Page & { cityId: Id; categoryId?: Id; neighborhoodId?: Id; status?: EventStatus }): Promise<CityEvent[]> {
  if (!cityId) return [];
  let query = events(WITH_DATES).match({ city_id: cityId, status, is_pulled: false });
  if (categoryId) query = query.eq('category_id', categoryId);
  if (neighborhoodId) query = query.eq('neighborhood_id', neighborhoodId);
  if (status === 'live') query = query.gt('last_occurrence_end', listedSince());
  const page = query
    .order('feed_score', { ascending: false })
    .order('event_date')
    .order('id')
    .range(offset, offset + limit - 1);
  return normalizeEvents(await dataOf(page, 'Failed to load events'));
}

export async function getEventById(eventId: Id): Promise<CityEvent | null> {
  if (!eventId) return null;
  return dataOf(events(WITH_DATES).eq('id', eventId).maybeSingle()).then(normalizeEvent, (error) => {
    // A link with a broken id leads to no event; trying again would not help.
    if (error.code === '22P02') return null;
    throw error;
  });
}

export async function listMyEvents({ limit = 50, offset = 0 }: Page = {}): Promise<CityEvent[]> {
  const mine = events()
    .eq('pioneer_id', await requireAuth())
    .order('created_at', { ascending: false })
    .order('id')
    .range(offset, offset + limit - 1);
  return normalizeEvents(await dataOf(mine));
}

/** The reader's saved events, the latest save first. */
export async function getMyEventSaves({ limit = 50, offset = 0 }: Page = {}): Promise<CityEvent[]> {
  const saves = await dataOf(
    supabase
      .from('event_saves')
      .select('event_id')
      .eq('user_id', await requireAuth())
      .order('created_at', { ascending: false })
      .range(offset, offset + limit - 1),
  );
  const ids = saves.flatMap((save) => save.event_id ?? []);
  if (ids.length === 0) return [];
  return normalizeEvents(await dataOf(events().in('id', ids))).sort((a, b) => ids.indexOf(a.id) - ids.indexOf(b.id));
}

/** Every neighbourhood of a city, with how many events are on there. It never fails. */
export async function listEventNeighborhoods({
  cityId,
  categoryId = null,
}: {
  cityId: Id;
  categoryId?: Id;
}): Promise<EventNeighborhood[]> {
  if (!cityId) return [];
  const neighborhoods = await listNeighborhoodsByCity(cityId).catch(() => []);
  if (neighborhoods.length === 0) return [];
  const { data } = await supabase
    .from('events')
    .select('neighborhood_id')
    .match({ city_id: cityId, status: 'live', is_pulled: false, ...(categoryId && { category_id: categoryId }) })
    .gt('last_occurrence_end', listedSince());
  return neighborhoods
    .map(({ id, name }) => ({ id, name, count: (data ?? []).filter((row) => row.neighborhood_id === id).length }))
    .sort((a, b) => a.name.localeCompare(b.name));
}

/** Also teaches `categoryLabel` their names. It never fails. */
export async function listEventCategories({ activeOnly = true } = {}): Promise<EventCategory[]> {
  const query = supabase.from('event_categories').select().order('sort_order').order('id');
  const { data } = await (activeOnly ? query.eq('is_active', true) : query);
  setCategoryRegistry(data);
  return data ?? [];
}
