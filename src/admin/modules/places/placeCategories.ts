/*
 * Tells the shared categories card how to read, add, switch and edit the categories of places.
 * readPlaceCategories fills in the fees that apply, and the pills show these values and carry the
 * function that changes them. Those changes go through update, which sends one field and returns
 * the sentence to show afterwards.
 */
import {
  adminCrudDiscoverCategory,
  adminListDiscoverCategories,
  type PlaceCategoryChange,
} from '@/lib/api/admin/places';
import { plural } from '@/lib/values/numbers';
import { dotted } from '../../kit/formats';
import type { Categories, CategoryPill } from '../frame/categories/categories';
import { readPlaceConfig } from './placeConfigKeys';

/** A category without a fee of its own gets the one that applies. */
export async function readPlaceCategories() {
  // The two fees fall back differently. An unlock fee of 0 is kept as free and only null takes the
  // default, while an owner fee of 0 gives way to the global one just as null does. With a global
  // owner fee of 100, a stored 0 is read as 100.
  const [categories, config] = await Promise.all([adminListDiscoverCategories(), readPlaceConfig()]);
  return categories.map((row) => ({
    ...row,
    unlockFee: row.unlock_fee_nc ?? Number(config.discover_default_unlock_fee),
    ownerFee: row.posting_fee_nc || Number(config.discover_owner_subscription_fee),
  }));
}
type Category = Awaited<ReturnType<typeof readPlaceCategories>>[number];

/**
 * Sends the id and the changed field alone, so the category's other values aren't written back
 * from a list that may have aged.
 */
async function update({ id, label }: Category, change: Omit<PlaceCategoryChange, 'id'>, told: string) {
  await adminCrudDiscoverCategory({ action: 'update', categoryData: { id, ...change } });
  return `${label}: ${told}`;
}

/**
 * column is the name under which a row is read, field the one under which a change is sent. most
 * is the highest number before the cycle starts again.
 */
const PHOTO_MINIMUMS = [
  { name: 'General', column: 'min_photos_general', field: 'minPhotosGeneral', most: 3, who: 'general posters' },
  { name: 'Owner', column: 'min_photos_owner', field: 'minPhotosOwner', most: 5, who: 'owners' },
] as const;

const photoPills = (row: Category) =>
  PHOTO_MINIMUMS.map(({ name, column, field, most, who }): CategoryPill => {
    // Steps up by one and wraps after the highest: with most at 3, 1 gives 2, 2 gives 3 and 3
    // gives 1. The result is never 0, so a press can't lift the minimum altogether.
    const next = (row[column] % most) + 1;
    return {
      label: `${name}: ${plural(row[column], 'photo')}`,
      confirm: {
        title: `Min photos (${name.toLowerCase()})`,
        message: `Current: ${row[column]}. Cycle to next value?`,
        yes: `Set to ${next}`,
      },
      // Uses the number worked out for the question, so what is saved is what was confirmed.
      run: () => update(row, { [field]: next }, `${who} now need ${next} photo(s)`),
    };
  });

/**
 * The amounts are those that apply, so a category without its own unlock fee shows the default
 * here.
 */
const feePills = (row: Category): CategoryPill[] => [
  {
    label: `Unlock: NC ${row.unlockFee}`,
    fee: {
      categoryId: row.id,
      side: 'unlock',
      title: 'Unlock fee',
      sub: `${row.label} · current: NC ${row.unlockFee}`,
      note: 'Charged to non-owner users to view contact details (one-time, 30-day unlock).',
      current: row.unlockFee,
      // Stores a fee on the category itself, which from then on no longer follows the default.
      save: (unlockFeeNc) => update(row, { unlockFeeNc }, `unlock fee = NC ${unlockFeeNc}`),
    },
  },
  {
    label: `Owner sub: NC ${row.ownerFee}/mo`,
    fee: {
      categoryId: row.id,
      side: 'list',
      title: 'Owner subscription fee',
      sub: `${row.label} · current: NC ${row.ownerFee}`,
      note: 'Charged monthly to owner-listed places to keep their listing active.',
      current: row.ownerFee,
      save: (postingFeeNc) => update(row, { postingFeeNc }, `owner subscription = NC ${postingFeeNc}/mo`),
    },
  },
];

export const PLACE_CATEGORIES: Categories<Category, 'icon' | 'sortOrder'> = {
  module: 'discover',
  title: 'Discover Categories',
  intro: 'Add, edit, or deactivate Discover categories. Changes take effect immediately.',
  read: readPlaceCategories,
  fields: [
    { name: 'icon', label: 'Icon', initial: 'compass' },
    { name: 'sortOrder', label: 'Sort Order', initial: '10', isNumber: true },
  ],
  // A sort order that is no number, or is 0, becomes 10. No fees are sent for a new category, and
  // its photo minimums of 1 and 3 lie within the cycles above.
  add: ({ sortOrder, ...texts }) =>
    adminCrudDiscoverCategory({
      action: 'create',
      categoryData: { ...texts, sortOrder: Number(sortOrder) || 10, minPhotosGeneral: 1, minPhotosOwner: 3 },
    }),
  // Sends the state that is wanted along with the id, despite the name of the action.
  setActive: ({ id }, isActive) =>
    adminCrudDiscoverCategory({ action: 'toggle_active', categoryData: { id, isActive } }),
  meta: (row) => dotted(row.id, `Sort: ${row.sort_order}`, row.is_highlight && 'Highlight'),
  pills: (row) => [...photoPills(row), ...feePills(row)],
};
