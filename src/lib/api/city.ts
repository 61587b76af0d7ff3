import { getNeighborhoodsForCity, type NeighborhoodOption } from '@/constants/neighborhoods';
import type { Lang } from '@/design/language/language';
import { supabase } from '../supabase';
import { logged } from './result';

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
const { compare } = new Intl.Collator('hi');
/** In the order of the names that the reader sees: the backend goes by the English ones. */
export const byShownName = <Place extends Named>(places: readonly Place[], lang: Lang): readonly Place[] =>
  lang === 'hi' ? [...places].sort((one, other) => compare(placeName(one, lang), placeName(other, lang))) : places;
export const cityName = (city: CityRecord, lang: Lang): string => placeName(city, lang);
export const stateName = ({ state_name, state_name_hi }: CityRecord, lang: Lang): string =>
  (lang === 'hi' && state_name_hi) || state_name || '';

const NAMES_AT_ONCE = 200;

// What fails here decorates or can be asked again: callers get an empty value, and the console the reason.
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
  const { data } = await logged('[city] fetchAllCities', readCities().limit(limit));
  return (data ?? []).map(toCity);
}

export async function fetchCityById(id: string | null | undefined): Promise<CityRecord | null> {
  if (!id) return null;
  const { data } = await logged('[city] fetchCityById', readCities().eq('id', id).maybeSingle());
  return data && toCity(data);
}

export async function fetchFirstCity() {
  const cities = supabase.from('cities').select('id, name, country_id, state_id').order('name');
  return (await logged('[city] fetchFirstCity', cities.limit(1).maybeSingle())).data;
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
    const cities = supabase.from('cities').select('id, name, name_hi').in('id', unknown);
    const { data } = await logged('[city] fetchCityNames', cities);
    for (const { id, name, name_hi } of data ?? []) names.set(id, { en: name, hi: name_hi || name });
  }
  return new Map([...names].flatMap(([id, name]) => (wanted.has(id) ? [[id, name[lang]]] : [])));
}

export async function fetchNeighborhoodById(id: string | null | undefined): Promise<NeighborhoodRecord | null> {
  if (!id) return null;
  const neighborhood = supabase.from('neighborhoods').select('id, name, name_hi, city_id').eq('id', id).maybeSingle();
  return (await logged('[city] fetchNeighborhoodById', neighborhood)).data;
}

/** A city's neighbourhoods to pick from; without an answer those that the app knows by itself. */
export async function listNeighborhoodsForCity(cityId: string | null | undefined): Promise<NeighborhoodOption[]> {
  if (!cityId) return [];
  const neighborhoods = supabase
    .from('neighborhoods')
    .select('id, label:name')
    .match({ city_id: cityId, is_active: true });
  const { data } = await logged('[city] listNeighborhoodsForCity', neighborhoods.order('name'));
  return data?.length ? data : getNeighborhoodsForCity(cityId);
}
