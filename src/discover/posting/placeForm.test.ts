import { describe, expect, test } from 'vitest';
import {
  categoryData,
  detailsProblems,
  emptyForm,
  isDirty,
  missingIn,
  type PlacePostForm,
  shownFields,
} from './placeForm';

const restaurant = (given: Partial<PlacePostForm> = {}): PlacePostForm => ({
  ...emptyForm('general'),
  step: 2,
  categoryId: 'restaurant',
  placeName: 'Tulsi',
  address: '12 MG Road',
  area: 'Katra',
  fieldValues: { cuisine_types: ['chinese'] },
  ...given,
});

test.each<[keyof PlacePostForm | 'nothing', Partial<PlacePostForm>, string | undefined]>([
  ['nothing', {}, undefined],
  ['placeName', { placeName: ' Tu ' }, 'Write the name of the place.'],
  ['address', { address: '  ' }, 'Write the address.'],
  ['area', { area: ' ' }, 'Say which neighbourhood it is in.'],
  ['fieldValues', { fieldValues: { cuisine_types: [] } }, 'Cuisine Types is required'],
  ['nothing', { step: 3, address: '12 MG' }, undefined],
  ['pinLat', { step: 3, address: ' 12 M ' }, 'Set the pin, or write the address.'],
  ['nothing', { step: 3, address: '', pinLat: 25.4, pinLng: 81.8 }, undefined],
  ['photos', { step: 4 }, 'Photos needed: 2'],
])('%s is missing from %j', (_, given, blocker) => {
  expect(missingIn(restaurant(given), 2, 'en')?.text).toBe(blocker);
});

test('every problem of the details is marked at once', () => {
  const problems = detailsProblems(restaurant({ placeName: '', area: '', fieldValues: {} }), 'en');
  expect(problems.map(({ key }) => key)).toEqual(['placeName', 'neighborhood', 'cuisine_types']);
});

test('only owners are spared what they tell elsewhere', () => {
  const keys = (mode: 'general' | 'owner') => shownFields(restaurant({ mode }), 'en').map(({ key }) => key);
  expect(keys('general')).toContain('phone');
  expect(keys('owner')).not.toContain('phone');
  for (const mode of ['general', 'owner'] as const) expect(keys(mode)).not.toContain('address');
});

test('a touched question is worth asking for before leaving, an address alone is not', () => {
  const empty = emptyForm(null);
  expect(isDirty({ ...empty, address: '12 MG Road', shortDescription: 'Good tea' })).toBe(false);
  expect(isDirty({ ...empty, fieldValues: { parking: false } })).toBe(true);
});

describe('what is kept with the place', () => {
  const fieldValues = {
    cuisine_types: ['chinese'],
    price_range: 'budget',
    phone: '555 123 4567',
    hours: '9 to 5',
    ADDRESS: 'Lane 3',
    parking: false,
    notes: '',
    menu_photos: ['blob:1', 'blob:2'],
  };
  const menu_photos = ['https://files.test/1.jpg'];

  test.each([
    ['general', { price_range: 'budget', phone: '555 123 4567' }],
    ['owner', {}],
  ] as const)('of %s', (mode, more) => {
    const kept = categoryData(restaurant({ mode, fieldValues }), { menu_photos });
    expect(kept).toEqual({ cuisine_types: ['chinese'], parking: false, menu_photos, ...more });
  });

  test('nothing that another category had asked', () => {
    const before = { bed_count: '40', ward_photos: ['blob:https://nuvato.test/1'] };
    expect(categoryData(restaurant({ fieldValues: { ...fieldValues, ...before } }), {})).not.toMatchObject(before);
    expect(Object.keys(categoryData(restaurant({ fieldValues: before }), {}))).toEqual([]);
  });

  test('no photo that has not arrived', () => {
    expect(categoryData(restaurant({ fieldValues }), {})).not.toHaveProperty('menu_photos');
  });
});
