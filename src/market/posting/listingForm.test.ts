import { expect, test } from 'vitest';
import {
  conditionOf,
  firstUnmet,
  type ListingForm,
  startForm,
  typedPhone,
  typedPrice,
  typedQuantity,
} from './listingForm';
import { priceVerdict } from './priceVerdict';

test('what is typed into price, quantity and phone is cleaned', () => {
  expect(['007', '₹1,500', '0', 'x', '100000000'].map((text) => typedPrice(text, '5'))).toEqual([
    '7',
    '1500',
    '0',
    '',
    '5',
  ]);
  expect(['0', '5000', ''].map(typedQuantity)).toEqual(['1', '1000', '']);
  expect(typedPhone('+91 98+76-5')).toBe('+9198765');
});

test('a prefill keeps ten photos, and leaves a category open that wasn’t understood', () => {
  const form = startForm({ title: 'Cooler', categoryId: 'spaceships', photos: Array(12).fill('a.jpg') });
  expect([form.categoryId, form.photos.length]).toEqual(['', 10]);
  expect(firstUnmet(form, { hasCity: true, minPhotos: 1, fields: [] }, 'en')?.text).toBe('Choose a category');
  expect(startForm().categoryId).not.toBe('');
});

test('a tiffin is new, unless the seller says otherwise', () => {
  const conditionWith = (change: Partial<ListingForm>) => conditionOf({ ...startForm(), ...change });
  expect(conditionWith({ categoryId: 'fresh_homemade' })).toBe('new');
  expect(conditionWith({ categoryId: 'vehicles' })).toBe('used');
  expect(conditionWith({ categoryId: 'vehicles', condition: 'like_new' })).toBe('like_new');
});

const complete: ListingForm = {
  ...startForm({ title: 'Chair', categoryId: 'furniture_decor', photos: ['a', 'b'], fields: { age: '2' } }),
  subcategoryId: 'dining',
  neighborhoodId: 'katra',
};

test.each<[Partial<ListingForm>, RegExp]>([
  [{}, /^none$/],
  [{ title: ' ', photos: [] }, /title/],
  [{ subcategoryId: null }, /subcategory/],
  [{ photos: ['a'] }, /2 photos/],
  [{ phone: '1234567' }, /8–15 digits/],
  [{ phone: '987654321' }, /10 digits/],
  [{ phone: '9876501234', price: '98765012' }, /price/i],
  [{ answers: { age: '101' } }, /required details/],
])('firstUnmet with %j', (change, expected) => {
  const fields = [{ id: 'age', label: 'Age', type: 'number' as const, required: true, max: 100 }];
  expect(firstUnmet({ ...complete, ...change }, { hasCity: true, minPhotos: 2, fields }, 'en')?.text ?? 'none').toMatch(
    expected,
  );
});

test.each([
  [499, /very_low/],
  [500, /below/],
  [1000, /competitive/],
  [2000, /competitive/],
  [4000, /above/],
  [4001, /very_high/],
])('priceVerdict of %i against 1,000 to 2,000', (price, verdict) => {
  expect(priceVerdict(price, 1000, 2000)).toMatch(verdict);
});
