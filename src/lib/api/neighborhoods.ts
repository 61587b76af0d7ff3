import { createListeners } from '../listeners';
import { supabase } from '../supabase';
import { dataOf } from './result';

export type Neighborhood = { id: string; name: string; name_hi: string | null; is_active: boolean };

const known = new Map<string, Neighborhood[]>();
const reading = new Map<string, Promise<Neighborhood[]>>();
const { subscribe, tell } = createListeners();

async function read(cityId: string) {
  const columns = supabase.from('neighborhoods').select('id, name, name_hi, is_active');
  const rows = await dataOf(columns.eq('city_id', cityId).order('name'));
  known.set(cityId, rows);
  tell();
  return rows;
}

/**
 * A city's neighbourhoods, also those that can't be chosen any more. They are read once while the app runs, as every card
 * in a list names one.
 */
export function neighborhoodsOf(cityId: string): Promise<Neighborhood[]> {
  const started = reading.get(cityId);
  if (started) return started;
  const rows = read(cityId);
  reading.set(cityId, rows);
  rows.catch(() => reading.delete(cityId));
  return rows;
}

/** The next call reads them again: one city's, or all. */
export function forgetNeighborhoods(cityId: string | null = null) {
  if (cityId) reading.delete(cityId);
  else reading.clear();
}

export const neighborhoodStore = {
  subscribe,
  get: (cityId: string | null | undefined): Neighborhood[] | null => known.get(cityId ?? '') ?? null,
};
