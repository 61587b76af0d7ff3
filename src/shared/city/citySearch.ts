import type { Lang } from '@/design/language/language';
import { byShownName, type CityRecord, stateName } from '@/lib/api/city';

/** Without what people leave out when they type: accents, the dots under ज़ and ड़, the moon of चाँद. */
export const plain = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u093c]/g, '')
    .replaceAll('ँ', 'ं');

/** Whether a place is meant by what somebody types, in either script. */
export const isNamed = ({ name, name_hi }: { name: string; name_hi?: string | null }, search: string): boolean =>
  plain(`${name}\n${name_hi ?? ''}`).includes(plain(search.trim()));

/**
 * What is sure of a name that somebody writes as it sounds: its consonants. कानपूर is Kanpur, "pryag raj" Prayagraj, and
 * "Dehli" Delhi. A line for each name.
 */
const consonants = (text: string) =>
  text
    .replace(/[aeiouhwy]|[अ-औ]|[^\p{L}\n]/gu, '')
    .replace(/[cq]/g, 'k')
    .replaceAll('z', 'j')
    .replace(/(\p{L})\1+/gu, '$1');

/** A city with everything that it can be found by. */
export function searchable(city: CityRecord) {
  const { name, name_hi, other_names, state_name, state_name_hi, state_code } = city;
  const names = [name, name_hi, ...(other_names?.split(', ') ?? []), state_name, state_name_hi, state_code];
  return { city, text: plain(names.filter(Boolean).join('\n')) };
}
export type SearchableCity = ReturnType<typeof searchable>;

function citiesNamed(cities: SearchableCity[], search: string) {
  const key = plain(search.trim());
  const found = cities.filter(({ text }) => text.includes(key));
  const sound = consonants(key);
  if (found.length > 0 || sound.length < 2) return found;
  const soundsLike = (name: string) => cities.filter(({ text }) => `\n${consonants(text)}\n`.includes(`\n${name}`));
  const whole = soundsLike(`${sound}\n`);
  return whole.length > 0 ? whole : soundsLike(sound);
}

/** The cities that a search finds, by state. */
export function citySections(cities: SearchableCity[], search: string, lang: Lang) {
  const byState = new Map<string, CityRecord[]>();
  for (const { city } of citiesNamed(cities, search)) {
    const title = stateName(city, lang) || city.state_code || 'Other';
    const section = byState.get(title);
    if (section) section.push(city);
    else byState.set(title, [city]);
  }
  return [...byState]
    .map(([title, data]) => ({ title, data: byShownName(data, lang) }))
    .sort((one, other) => one.title.localeCompare(other.title, lang));
}
