/*
 * Keeps the rental categories and their prices for the admin. Categories are read and written
 * directly in their table, while the pricing grid of a city goes through `rpc`. New ids are
 * normalised and checked before anything is sent. Prices are typed in credits and stored in
 * hundredths of one.
 */
import '@/design/texts/rentals/refusals';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { safeNum } from '../rowValues';

export type CategoryDraft = { id: string; label: string } & Partial<{
  icon: string;
  rent_type: string;
  fields: string[];
  is_active: boolean;
  sort_order: number;
}>;
export type AdminRentalCategory = Required<CategoryDraft> & { parent_id: string | null };

export type PricingGridRow = Record<
  'category_id' | 'subcategory_id' | 'subcategory_label' | 'fee_kind' | 'pricing_unit' | 'effective_source',
  string
> & { effective_price_paise: number | null };

const categories = () => supabase.from('rental_categories');

/**
 * Trims first, so that outer spaces don't turn into underscores; then each other character outside
 * a-z, 0-9 and _ becomes one: " Power Tools! " gives "power_tools_". Blank input gives an empty
 * string, which `addRentalCategory` refuses.
 */
export const categoryIdOf = (typed: string) =>
  typed
    .trim()
    .toLowerCase()
    .replace(/[^a-z0-9_]/g, '_');

/**
 * The two queries don't depend on each other and run together. The fees skip `dataOf`, so if they
 * fail to load `fees.data` is null and the categories still come back, with `safeNum(undefined)`
 * for both prices.
 */
export async function listAllCategoriesWithPricing() {
  const [rows, fees] = await Promise.all([
    dataOf(
      categories().select<'*', AdminRentalCategory>('*').order('sort_order').order('id'),
      'Failed to load categories',
    ),
    supabase.from('v_rentals_category_pricing').select('category, publish_per_month_nc, unlock_contact_nc'),
  ]);
  return rows.map((row) => {
    const fee = fees.data?.find(({ category }) => category === row.id);
    return {
      ...row,
      publish_per_month: safeNum(fee?.publish_per_month_nc),
      unlock_contact: safeNum(fee?.unlock_contact_nc),
    };
  });
}

/** It never overwrites one that has its id. */
export async function addRentalCategory(draft: CategoryDraft) {
  const id = categoryIdOf(draft.id);
  if (!id) throw new Error('Category ID is required.');
  if (!draft.label.trim()) throw new Error('Category label is required.');
  // Blank texts fall back to their defaults. A sort order that rounds to 0 counts as not given: 0
  // and 0.4 both become 100, while 2.6 becomes 3.
  const row = {
    id,
    label: draft.label.trim(),
    icon: draft.icon?.trim() || 'cube',
    rent_type: draft.rent_type?.trim() || 'daily',
    fields: draft.fields ?? [],
    sort_order: Math.round(safeNum(draft.sort_order)) || 100,
  };
  // A plain insert, not an upsert, is what protects an existing row: PostgreSQL answers a taken id
  // with 23505, its code for a unique violation. Other errors are thrown on unchanged.
  await dataOf(categories().insert(row).select('id').single(), 'Failed to save category').catch((error) => {
    throw error.code === '23505' ? new Error(`Category "${id}" exists already.`) : error;
  });
  return id;
}

/** What is left out stays as it is. */
export const changeRentalCategory = (id: string, change: Partial<Omit<CategoryDraft, 'id'>>) =>
  dataOf(categories().update(change).eq('id', id).select('id').single(), 'Failed to save category');

export const listPricingGrid = (cityId: string) => dataOf(rpc('admin_list_pricing_grid', { p_city_id: cityId }));

/**
 * Rounding is needed because 19.99 * 100 is 1998.9999999999998 in floating point and must be sent
 * as 1999. A row with an empty subcategory is saved under "*".
 */
export const setRentalPrice = (cityId: string, row: PricingGridRow, credits: number) =>
  dataOf(
    rpc('admin_set_rental_pricing', {
      p_city_id: cityId,
      p_category: row.category_id,
      p_subcategory: row.subcategory_id || '*',
      p_fee_kind: row.fee_kind,
      p_pricing_unit: row.pricing_unit,
      p_price_paise: Math.round(credits * 100),
      p_is_active: true,
    }),
  );
