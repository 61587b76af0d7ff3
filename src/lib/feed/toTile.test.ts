import { expect, test } from 'vitest';
import type { Listing } from '../api/market/types';
import type { RentalCardRow } from '../api/rentals/records';
import { normMarketplace, normRental } from './feedItems';
import { toTile } from './toTile';

const labels = { hoods: { katra: 'Katra' }, rentalCats: { vehicles: 'Vehicles' } };
const rentalTile = (row: Partial<RentalCardRow>) => toTile(normRental(row as RentalCardRow, labels), 'en', () => {});

test.each<[Partial<RentalCardRow>, string | null]>([
  [{ price_min_paise: 150_000, price_max_paise: 250_000, pricing_unit: 'month' }, '₹1,500–2,500/mo'],
  [{ price_min_paise: 150_000, price_max_paise: 150_040 }, '₹1,500/day'],
  [{ effective_price_paise: 30_000, effective_pricing_unit: 'oneoff' }, '₹300'],
  [{ price_per_day_paise: 0 }, null],
])('the tile of a rental with %j is headed %j', (row, headline) => expect(rentalTile(row).headline).toBe(headline));

test('an item type without a label is named after its category', () => {
  const tile = rentalTile({ category: 'vehicles', subcategory: 'tandem', neighborhood_id: 'katra', photos: ['', 'a'] });
  expect(tile).toMatchObject({ category: 'Vehicles', meta: 'Katra', image: 'a', count: 1 });
});

test('a listing whose price is locked shows its band, not ₹0, and a gift is not for sale', () => {
  const words = (price_inr: number | null) => {
    const row = { price_inr, price_band: price_inr === 0 ? null : '₹1k–2k' } as Listing;
    const { tag, headline } = toTile(normMarketplace(row), 'hi', () => {});
    return [tag?.text, headline];
  };
  expect([null, 1457, 0].map(words)).toEqual([
    ['बिक्री के लिए', '₹1k–2k'],
    ['बिक्री के लिए', '₹1,457'],
    ['देने के लिए', 'मुफ़्त'],
  ]);
});
