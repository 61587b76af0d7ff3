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

test('a listing whose price is locked shows its band, not ₹0', () => {
  const headline = (price_inr: number | null) =>
    toTile(normMarketplace({ price_inr, price_band: '₹1k–2k' } as Listing), 'en', () => {}).headline;
  expect([headline(null), headline(1457)]).toEqual(['₹1k–2k', '₹1,457']);
});
