import { expect, test } from 'vitest';
import { unitWords } from '@/lib/rentals/unitTypes';
import { liveRequest } from './liveRequest';
import { formatValue, groupSpecs, keyFacts, specLine } from './specs';

test.each([
  [{ type: 'money' }, '125000', '₹1,25,000'],
  [{ type: 'number', unit: 'sq ft' }, 1500, '1,500 sq ft'],
  [{ type: 'number', key: 'year' }, '2022', '2022'],
  [{ type: 'counter', unit: '₹' }, 2, '2'],
  [{ type: 'date' }, '2026-03-31', '31 Mar 2026'],
  [{ type: 'date' }, 'soon', 'soon'],
  [{ type: 'multiselect' }, 'Wi-Fi', ['Wi-Fi']],
  [{ type: 'boolean' }, 'true', false],
])('formatValue of %j and %j is %j', (field, answer, value) => {
  expect(formatValue({ key: 'k', ...field }, answer, 'en').value).toEqual(value);
});

test('a choice stored in English is read in Hindi', () => {
  const field = { key: 'food', type: 'select', options: ['Veg', 'Both'], options_hi: ['शाकाहारी', 'दोनों'] };
  expect(['Both', 'Jain'].map((answer) => formatValue(field, answer, 'hi').value)).toEqual(['दोनों', 'Jain']);
});

test('so is the answer to a question of the posting form that no schema holds', () => {
  const [fact] = keyFacts({ cardSpecs: ['fuel_type'] }, { fuel_type: 'Petrol' }, 'hi');
  expect(fact).toMatchObject({ label: expect.not.stringMatching(/fuel/i), text: 'पेट्रोल' });
  const [rate] = keyFacts({ cardSpecs: ['daily_rate'] }, { daily_rate: '1400' }, 'hi');
  expect(rate).toMatchObject({ label: 'एक दिन का किराया', text: '₹1,400' });
});

const schema = {
  fields: [
    { key: 'ac', label: 'AC', group: 'Room' },
    { key: 'meals', group: 'Food' },
    { key: 'house_rules', group: 'Rules' },
    { key: 'geyser', group: 'Room' },
    { key: 'floor', group: 'Room' },
  ],
  cardSpecs: ['geyser', 'floor', 'ac', 'meals'],
};
const answers = {
  ac: true,
  geyser: false,
  meals: ['a', 'b', 'c'],
  floor: ' ',
  house_rules: 'x',
  daily_rate: 5,
  area_sqft: 90,
};

test('groupSpecs gathers a group from all over the schema and keeps the form’s own keys out', () => {
  const { groups, others } = groupSpecs(schema, answers, 'en');
  expect(groups.map(({ name, rows }) => [name, ...rows.map(({ key }) => key)])).toEqual([
    ['Room', 'ac', 'geyser'],
    ['Food', 'meals'],
  ]);
  expect(others.map(({ label }) => label)).toEqual(['Area sq ft']);
});

test('keyFacts leaves out a no and a blank', () => {
  expect(keyFacts(schema, answers, 'en').map(({ text }) => text)).toEqual(['AC', 'a, b']);
});

test.each([
  [{ air_con: true, beds: 2, tags: ['a', 'b', 'c'], pets: false, note: '' }, 'air con · 2 · a, b'],
  [{ a: 1, b: 2, c: 3, d: 4, e: 5 }, '1 · 2 · 3 · 4'],
  ['text', ''],
])('specLine of %j', (specs, line) => expect(specLine(specs)).toBe(line));

test("a room's stored English reads in Hindi, and what its owner wrote stays", () => {
  const questions = [
    { key: 'sharing', options: ['Single', 'Double sharing'], options_hi: ['अकेले', 'दो लोग'] },
    { key: 'attached_bathroom', label_hi: 'अटैच बाथरूम' },
  ];
  const line = specLine({ sharing: 'Double sharing', attached_bathroom: true });
  expect(['hi', 'en'].map((lang) => unitWords(questions, lang)(line))).toEqual(['दो लोग · अटैच बाथरूम', line]);
  expect(unitWords(questions, 'hi')('Top floor')).toBe('Top floor');
});

test.each([
  ['pending', '2026-05-01', null, 'wait'],
  ['pending', null, null, undefined],
  ['handoff_unverified', '2026-05-01', null, 'warn'],
  ['return_initiated', '2026-05-01', null, 'warn'],
  ['return_initiated', '2026-05-01', '2026-05-03', undefined],
  ['declined', '2026-05-01', null, undefined],
] as const)('liveRequest: %s with the date %s, free again %s, has the tone %s', (status, day, freed_at, tone) => {
  expect(liveRequest({ status, start_date: day, end_date: day, freed_at })?.tone).toBe(tone);
});
