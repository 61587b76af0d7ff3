import type { PostgrestError } from '@supabase/supabase-js';
import { getNeighborhoodsForCity, type NeighborhoodOption } from '@/constants/neighborhoods';
import type { Lang } from '@/design/language/language';
import { supabase } from '../supabase';

export type CityRecord = {
  id: string;
  name: string;
  name_hi?: string | null;
  /** Old names and nicknames, for searching. */
  other_names?: string | null;
  country_id?: string | null;
  state_id?: string | null;
  state_name?: string | null;
  state_name_hi?: string | null;
  state_code?: string | null;
};
export type NeighborhoodRecord = { id: string; name?: string | null; name_hi?: string | null; city_id?: string | null };

type Named = { name?: string | null; name_hi?: string | null };
/** What a country, state, city or neighbourhood is called in a language. */
export const placeName = ({ name, name_hi }: Named, lang: Lang): string => (lang === 'hi' && name_hi) || name || '';
export const cityName = (city: CityRecord, lang: Lang): string => placeName(city, lang);
export const stateName = ({ state_name, state_name_hi }: CityRecord, lang: Lang): string =>
  (lang === 'hi' && state_name_hi) || state_name || '';

const NAMES_AT_ONCE = 200;

// What fails here decorates or can be asked again: callers get an empty value, and the console the reason.
function warn(operation: string, { message, details, hint, code }: PostgrestError) {
  console.warn(`[city] ${operation} -> Supabase error:`, { message, details, hint, code });
}

const readCities = () =>
  supabase
    .from('cities')
    .select('id, name, name_hi, other_names, country_id, state_id, states (name, name_hi, code)')
    .order('name');

type Row = NonNullable<Awaited<ReturnType<typeof readCities>>['data']>[number];

const toCity = ({ states: { name, name_hi, code }, ...city }: Row): CityRecord => ({
  ...city,
  state_name: name,
  state_name_hi: name_hi,
  state_code: code,
});

export async function fetchAllCities({ limit = 500 } = {}): Promise<CityRecord[]> {
  const { data, error } = await readCities().limit(limit);
  if (error) warn('fetchAllCities', error);
  return (data ?? []).map(toCity);
}

export async function fetchCityById(id: string | null | undefined): Promise<CityRecord | null> {
  if (!id) return null;
  const { data, error } = await readCities().eq('id', id).maybeSingle();
  if (error) warn('fetchCityById', error);
  return data && toCity(data);
}

export async function fetchFirstCity() {
  const { data, error } = await supabase
    .from('cities')
    .select('id, name, country_id, state_id')
    .order('name')
    .limit(1)
    .maybeSingle();
  if (error) warn('fetchFirstCity', error);
  return data;
}

const names = new Map<string, { [lang in Lang]: string }>();

/** Names by city id. Each is read once; of very many new ids the rest comes with the next call. */
export async function fetchCityNames(
  ids: (string | null | undefined)[] = [],
  lang: Lang = 'en',
): Promise<Map<string, string>> {
  const wanted = new Set(ids.filter((id): id is string => Boolean(id)));
  const unknown = [...wanted].filter((id) => !names.has(id)).slice(0, NAMES_AT_ONCE);
  if (unknown.length) {
    const { data, error } = await supabase.from('cities').select('id, name, name_hi').in('id', unknown);
    if (error) warn('fetchCityNames', error);
    for (const { id, name, name_hi } of data ?? []) names.set(id, { en: name, hi: name_hi || name });
  }
  return new Map([...names].flatMap(([id, name]) => (wanted.has(id) ? [[id, name[lang]]] : [])));
}

export async function fetchNeighborhoodById(id: string | null | undefined): Promise<NeighborhoodRecord | null> {
  if (!id) return null;
  const { data, error } = await supabase
    .from('neighborhoods')
    .select('id, name, name_hi, city_id')
    .eq('id', id)
    .maybeSingle();
  if (error) warn('fetchNeighborhoodById', error);
  return data;
}

/** A city's neighbourhoods to pick from; without an answer those that the app knows by itself. */
export async function listNeighborhoodsForCity(cityId: string | null | undefined): Promise<NeighborhoodOption[]> {
  if (!cityId) return [];
  const { data, error } = await supabase
    .from('neighborhoods')
    .select('id, label:name')
    .eq('city_id', cityId)
    .eq('is_active', true)
    .order('name');
  if (error) warn('listNeighborhoodsForCity', error);
  return data?.length ? data : getNeighborhoodsForCity(cityId);
}
