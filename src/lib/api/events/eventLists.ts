import type { Tables } from '@/lib/database';
import { setCategoryRegistry } from '@/lib/events/labels';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { listNeighborhoodsByCity } from '../geo';
import { dataOf, requireAuth } from '../result';
import type { Id } from './calls';
import { type CityEvent, type EventRow, normalizeEvent, normalizeEvents } from './eventRecords';

export type EventCategory = Tables<'event_categories'>;
export type EventNeighborhood = { id: string; name: string; name_hi: string | null; count: number };
type Page = { limit?: number; offset?: number };

const events = () => supabase.from('events').select<'*', EventRow>('*');

/** What is on, day by day, and of each day the most popular first. */
export async function listCityEvents({
  cityId,
  limit = 20,
  offset = 0,
  categoryId = null,
  neighborhoodId = null,
}: Page & { cityId: Id; categoryId?: Id; neighborhoodId?: Id }): Promise<CityEvent[]> {
  if (!cityId) return [];
  const page = rpc('event_list_live', {
    p_city_id: cityId,
    p_category_id: categoryId || null,
    p_neighborhood_id: neighborhoodId || null,
    p_limit: limit,
    p_offset: offset,
  });
  return normalizeEvents(await dataOf(page, 'Failed to load events'));
}

export async function getEventById(eventId: Id): Promise<CityEvent | null> {
  if (!eventId) return null;
  const event = events().eq('id', eventId).maybeSingle();
  return dataOf(event).then(normalizeEvent, (error) => {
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
  await requireAuth();
  return normalizeEvents(await dataOf(rpc('event_my_saved', { p_limit: limit, p_offset: offset })));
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
  const { data } = await rpc('event_neighborhood_counts', { p_city_id: cityId, p_category_id: categoryId });
  const counts = new Map(data?.map(({ neighborhood_id, events }) => [neighborhood_id, events]));
  return neighborhoods
    .map(({ id, name, name_hi }) => ({ id, name, name_hi, count: counts.get(id) ?? 0 }))
    .sort((a, b) => a.name.localeCompare(b.name));
}

/** Also teaches `categoryLabel` their names. */
export async function listEventCategories({ activeOnly = true } = {}): Promise<EventCategory[]> {
  const query = supabase.from('event_categories').select().order('sort_order').order('id');
  const categories = await dataOf(activeOnly ? query.eq('is_active', true) : query);
  setCategoryRegistry(categories);
  return categories;
}
