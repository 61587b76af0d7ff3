import { expect, test } from 'vitest';
import { findItems } from '@/design/overlays/pickerItems';
import { byShownName } from '@/lib/api/city';
import { areaChoice } from './areaChoice';
import { citySections, isNamed, searchable } from './citySearch';

const city = (name: string, name_hi: string, state_name?: string, state_name_hi?: string, state_code?: string) =>
  searchable({
    id: name,
    name,
    name_hi,
    state_name,
    state_name_hi,
    state_code,
    other_names: `Old ${name}, पुराना ${name_hi}`,
  });
const CITIES = [
  city('Muzaffarnagar', 'मुज़फ़्फ़रनगर', 'Uttar Pradesh', 'उत्तर प्रदेश', 'UP'),
  city('Nagpur', 'नागपुर', 'Maharashtra', 'महाराष्ट्र', 'MH'),
  city('Nowhere', 'कहीं नहीं'),
  city('Pune', 'पुणे', 'Maharashtra', 'महाराष्ट्र', 'MH'),
];

test.each([
  ['', ['Maharashtra: Nagpur, Pune', 'Other: Nowhere', 'Uttar Pradesh: Muzaffarnagar']],
  ['  pUNE ', ['Maharashtra: Pune']],
  ['maha', ['Maharashtra: Nagpur, Pune']],
  ['up', ['Uttar Pradesh: Muzaffarnagar']],
  ['old nag', ['Maharashtra: Nagpur']],
  ['मुजफ्फर', ['Uttar Pradesh: Muzaffarnagar']],
  ['कहीँ', ['Other: Nowhere']],
  ['नागपूर', ['Maharashtra: Nagpur']],
  ['पूराना नागपुर', ['Maharashtra: Nagpur']],
  ['Naag pur', ['Maharashtra: Nagpur']],
  ['mujafarnagar', ['Uttar Pradesh: Muzaffarnagar']],
  ['Atlantis', []],
  ['ee', []],
])('"%s" finds %j', (search, found) => {
  const sections = citySections(CITIES, search, 'en');
  expect(sections.map(({ title, data }) => `${title}: ${data.map(({ name }) => name).join(', ')}`)).toEqual(found);
});

test('places stand in the order of the names that the reader sees', () => {
  const areas = [
    { name: 'Allapur', name_hi: 'अल्लापुर' },
    { name: 'Jhunsi', name_hi: 'झूँसी' },
    { name: 'Katra', name_hi: 'कटरा' },
  ];
  const order = (['en', 'hi'] as const).map((lang) => byShownName(areas, lang).map(({ name }) => name));
  expect(order.map((names) => names.join(' '))).toEqual(['Allapur Jhunsi Katra', 'Allapur Katra Jhunsi']);
});

test('a neighbourhood is found in either script, and by its one name where it has no other', () => {
  const katra = { name: 'Katra', name_hi: 'कटरा' };
  expect([' कटरा ', 'KAT', '', 'चौक'].map((search) => isNamed(katra, search))).toEqual([true, true, true, false]);
  expect(isNamed({ name: 'Chowk' }, 'null')).toBe(false);
});

test.each(['हज़रतगंज', 'हजरतगंज', 'hazrat'])('“%s” finds the neighbourhood in a picker of either language', (query) => {
  const area = { id: 'hazratganj', name: 'Hazratganj', name_hi: 'हज़रतगंज' };
  const found = (['en', 'hi'] as const).flatMap((lang) => findItems([areaChoice(area, lang)], query));
  expect(found.map(({ label, name }) => `${label} ${name}`)).toEqual(['Hazratganj Hazratganj', 'हज़रतगंज Hazratganj']);
});
