/*
 * Checks the typed city fields and converts them into the record to send, building the city's id
 * from its state and name.
 */
import type { NewCity } from '@/lib/api/admin/cities';

export const EMPTY_CITY_FORM = { name: '', stateId: '', lat: '', lng: '' };
export type CityForm = typeof EMPTY_CITY_FORM;

/** IN-UP and Varanasi give IN-UP-VAR. */
export const generateCityId = (name: string, stateId: string) =>
  name && stateId ? `${stateId}-${name.replace(/\s/g, '').slice(0, 3).toUpperCase()}` : '';

/** The city that the form describes, or what is wrong with it. */
export function readCityForm(form: CityForm): NewCity | string {
  const [name, stateId] = [form.name.trim(), form.stateId.trim()];
  // An empty field gives NaN, which the finite check below refuses.
  const [lat, lng] = [Number.parseFloat(form.lat), Number.parseFloat(form.lng)];
  if (!name) return 'City name required';
  if (!stateId) return 'State ID required (e.g. IN-UP)';
  if (!Number.isFinite(lat) || !Number.isFinite(lng)) return 'Valid latitude and longitude required';
  // The limits themselves pass: 90 and -180 are accepted, 90.1 is not. NaN would slip through
  // these comparisons, so the finite check has to come first.
  if (Math.abs(lat) > 90 || Math.abs(lng) > 180) return 'Coordinates out of range';
  return { id: generateCityId(name, stateId), name, stateId, lat, lng };
}
