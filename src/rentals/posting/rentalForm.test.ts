import { expect, it } from 'vitest';
import type { RentalCategorySchema } from '@/lib/api/rentals/categories';
import { type Draft, EMPTY_FORM, lastDayOf, listingOf, monthlyValueOf, problemAt, STEP } from './rentalForm';

const draftOf = (changes: Partial<Draft>): Draft => ({
  ...EMPTY_FORM,
  category: 'vehicles',
  itemTypes: [],
  schema: null,
  isSchemaLoading: false,
  feePerMonth: 20,
  ...changes,
});
const schema = (pricingUnit: string) => ({ pricingUnit, inventoryMode: 'count' }) as RentalCategorySchema;
const byTheHour = { id: 'car', label: 'Car', icon: 'car', rent_type: 'daily', fields: [], pricing_unit: 'hour' };

it.each<[Partial<Draft>, string, number, number | null, number]>([
  [{ pricePerUnit: '250' }, 'day', 25_000, null, 7500],
  [{ pricePerUnit: '8000', schema: schema('month') }, 'month', 800_000, 800_000, 8000],
  [
    { pricePerUnit: '100', schema: schema('day'), subcategory: 'car', itemTypes: [byTheHour] },
    'hour',
    10_000,
    10_000,
    24_000,
  ],
  [{ category: 'other', dynamicSpecs: { monthly_rate: '0', daily_rate: '400' } }, 'day', 40_000, null, 12_000],
  [{ category: 'other', dynamicSpecs: { monthly_rate: '3000', daily_rate: '400' } }, 'month', 300_000, 300_000, 3000],
])(
  'the listing and the estimate share one pricing unit: %#',
  (changes, pricingUnit, pricePaise, pricePerPeriodPaise, aMonth) => {
    expect(listingOf(draftOf(changes), 'prayagraj', [])).toMatchObject({
      pricingUnit,
      pricePaise,
      pricePerPeriodPaise,
    });
    expect(monthlyValueOf(draftOf(changes))).toBe(aMonth);
  },
);

it.each([
  ['2026-01-31', 1, '2026-02-28'],
  ['2028-01-31', 1, '2028-02-29'],
  ['2026-11-15', 3, '2027-02-15'],
])('a listing from %s for %s months ends on %s', (first, months, last) => {
  expect(lastDayOf(first, months)).toBe(last);
});

it.each<[number, Partial<Draft>, string | undefined]>([
  [STEP.category, { itemTypes: [byTheHour] }, 'Pick the exact item type.'],
  [STEP.photos, { photos: ['a', 'b'] }, 'Add at least 3 photos.'],
  [STEP.details, { title: '  ' }, 'Give your listing a title.'],
  [STEP.pricing, { feePerMonth: null }, 'The listing fee has not loaded yet.'],
  [STEP.pricing, { pricePerUnit: '0', securityDeposit: '0' }, 'Enter the rent.'],
  [STEP.pricing, { pricePerUnit: '5', securityDeposit: '0', feePerMonth: 0 }, undefined],
])('step %s with %j is held up by: %s', (step, changes, problem) => {
  expect(problemAt(step, draftOf(changes), 'en')?.text).toBe(problem);
});

it.each([
  [{ monthly_rate: '3000', daily_rate: '400', custom_name: 'Tent' }, '400'],
  [{ monthly_rate: '', daily_rate: '400', custom_name: 'Tent' }, undefined],
])('of the rates %j the listing keeps as an answer only what is not its price', (dynamicSpecs, byDay) => {
  const { specifications } = listingOf(draftOf({ category: 'other', dynamicSpecs }), 'prayagraj', []);
  expect(specifications).toMatchObject({ custom_name: 'Tent', monthly_rate: undefined, daily_rate: byDay });
});
