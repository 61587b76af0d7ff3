import type { Lang } from '@/design/language/language';
import { supabase } from '../supabase';
import { placeName } from './city';
import { logged } from './result';

export const GEO_COUNTRIES = [
  'India',
  'United States',
  'United Kingdom',
  'Canada',
  'Australia',
  'United Arab Emirates',
];

export const GEO_STATES_BY_COUNTRY: Record<string, string[]> = {
  India: [
    ...['Andhra Pradesh', 'Arunachal Pradesh', 'Assam', 'Bihar', 'Chhattisgarh', 'Delhi', 'Goa', 'Gujarat', 'Haryana'],
    ...['Himachal Pradesh', 'Jammu & Kashmir', 'Jharkhand', 'Karnataka', 'Kerala', 'Madhya Pradesh', 'Maharashtra'],
    ...['Odisha', 'Punjab', 'Rajasthan', 'Tamil Nadu', 'Telangana', 'Uttar Pradesh', 'Uttarakhand', 'West Bengal'],
  ],
  'United States': ['California', 'New York', 'Texas', 'Florida', 'Illinois'],
  'United Kingdom': ['England', 'Scotland', 'Wales', 'Northern Ireland'],
  Canada: ['Ontario', 'Quebec', 'British Columbia', 'Alberta'],
  Australia: ['New South Wales', 'Victoria', 'Queensland', 'Western Australia'],
  'United Arab Emirates': ['Dubai', 'Abu Dhabi', 'Sharjah'],
};

type Id = string | null | undefined;
const trimmed = (value: Id) => value?.trim() ?? '';

export const getStatesForCountry = (country: Id): string[] => GEO_STATES_BY_COUNTRY[trimmed(country)] ?? [];

const item = <Row extends { id: string; name: string }>(raw: Row) => ({
  id: trimmed(raw.id),
  name: trimmed(raw.name) || trimmed(raw.id),
  raw,
});
const hasId = ({ id }: { id: string }) => id !== '';

export async function listCountries() {
  const read = supabase.from('countries').select('id, name, iso2, created_at').order('name');
  const { data } = await logged('[geo] listCountries DB failed', read);
  const countries = (data ?? []).map((raw) => ({ ...item(raw), iso2: trimmed(raw.iso2) })).filter(hasId);
  return countries.length ? countries : GEO_COUNTRIES.map((name) => ({ id: name, name, iso2: '', raw: null }));
}

export async function listStates(country: Id) {
  const country_id = trimmed(country);
  const read = supabase.from('states').select('id, country_id, name, code, created_at').eq('country_id', country_id);
  const { data } = await logged('[geo] listStates DB failed', read.order('name'));
  const states = (data ?? []).map((raw) => ({ ...item(raw), country_id, code: trimmed(raw.code) })).filter(hasId);
  if (states.length) return states;
  return getStatesForCountry(country_id).map((name) => ({ id: name, name, country_id, code: '', raw: null }));
}

export async function listCitiesByState(state: Id) {
  const state_id = trimmed(state);
  if (!state_id) return [];
  const read = supabase.from('cities').select('id, name, state_id, country_id, created_at').eq('state_id', state_id);
  const { data } = await logged('[geo] listCitiesByState DB failed', read.order('name'));
  return (data ?? []).map((raw) => ({ ...item(raw), state_id, country_id: trimmed(raw.country_id) })).filter(hasId);
}

export async function listNeighborhoodsByCity(city: Id) {
  const city_id = trimmed(city);
  if (!city_id) return [];
  const read = supabase.from('neighborhoods').select('id, city_id, name, name_hi, created_at').eq('city_id', city_id);
  const { data } = await logged('[geo] listNeighborhoodsByCity DB failed', read.order('name'));
  // An id is no name that anybody knows their neighbourhood by.
  return (data ?? [])
    .filter(({ name }) => trimmed(name))
    .map((raw) => ({ ...item(raw), name_hi: raw.name_hi, city_id }))
    .filter(hasId);
}

async function nameOf(table: 'cities' | 'neighborhoods', operation: string, id: Id, lang: Lang): Promise<string> {
  if (!trimmed(id)) return '';
  const read = supabase.from(table).select('name, name_hi').eq('id', trimmed(id)).maybeSingle();
  const { data } = await logged(`[geo] ${operation} failed`, read);
  return data ? placeName(data, lang).trim() : '';
}
export const getCityNameById = (id: Id, lang: Lang = 'en') => nameOf('cities', 'getCityNameById', id, lang);
export const getNeighborhoodNameById = (id: Id, lang: Lang = 'en') =>
  nameOf('neighborhoods', 'getNeighborhoodNameById', id, lang);
