import { expect, test } from 'vitest';
import { findItems, orderItems } from './pickerItems';

const AREAS = [
  { id: 2, label: 'Résidence Alma', sublabel: '4 places' },
  { id: '', label: 'Nowhere' },
  { id: 3, label: '' },
  { id: 'c', label: 'चौक', sublabel: 'पढ़ाई' },
  { id: 'b', label: 'अशोक नगर' },
];
const shown = orderItems(AREAS, 'default', 'hi');

test.each([
  ['  ', [2, 'c', 'b']],
  ['RESIDENCE', [2]],
  ['résidence', [2]],
  ['4 pl', [2]],
  ['पढ़ाई'.normalize('NFC'), ['c']],
  ['पढाई', []],
  ['नगर', ['b']],
])('searching for %j finds %j', (query, ids) => {
  expect(findItems(shown, query).map(({ id }) => id)).toEqual(ids);
});

test('names can be put in order, and the given order stays what it was', () => {
  expect(orderItems(AREAS, 'az', 'hi').map(({ id }) => id)).toEqual(['b', 'c', 2]);
  expect(AREAS[0]?.id).toBe(2);
  expect(orderItems(undefined, 'az', 'en')).toEqual([]);
});
