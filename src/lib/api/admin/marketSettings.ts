import { type MarketplaceFieldDef, validateSchemaFields } from '../../market/fieldDefs';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { fail, marketError } from '../market/errors';
import { dataOf } from '../result';
import { safeNum } from '../rowValues';

export const listAllMarketplaceCategoryPricing = () =>
  dataOf(
    supabase.from('marketplace_category_pricing').select('*').order('category_id'),
    marketError('Failed to load category pricing'),
  );

type Amount = 'listingFeeNc' | 'relistFeeNc' | 'chatUnlockNc' | 'unlockContactNc' | 'featuredFeeNc' | 'minPhotos';
export type PricingChange = { categoryId: string; categoryLabel?: string } & Partial<
  Record<Amount | 'minVerificationLevel', number | null> &
    Record<'isActive' | 'requiresReview' | 'clearRelistFee' | 'onlyIfMissing', boolean>
>;

/** What is not given stays as it is. With `onlyIfMissing` a row that exists is left alone. */
export async function adminSaveMarketplaceCategoryPricing(change: PricingChange) {
  const chatFee = change.chatUnlockNc ?? change.unlockContactNc ?? null;
  return dataOf(
    rpc('marketplace_admin_save_category_pricing', {
      p_category_id: change.categoryId || fail('Category ID is required'),
      p_category_label: change.categoryLabel || null,
      p_listing_fee_nc: change.listingFeeNc ?? null,
      p_unlock_contact_nc: chatFee,
      p_chat_unlock_nc: chatFee,
      p_featured_fee_nc: change.featuredFeeNc ?? null,
      p_is_active: change.isActive ?? null,
      p_requires_review: change.requiresReview ?? null,
      p_min_photos: change.minPhotos ?? null,
      p_min_verification_level: change.minVerificationLevel ?? null,
      p_relist_fee_nc: change.relistFeeNc ?? null,
      p_clear_relist_fee: change.clearRelistFee ?? false,
      p_only_if_missing: change.onlyIfMissing ?? false,
    }),
  );
}

export async function adminSetModuleVerification({ configKey, level }: { configKey: string; level: number }) {
  if (!configKey) fail('Config key is required');
  if (![0, 1, 2].includes(level)) fail('Level must be 0, 1, or 2');
  return dataOf(rpc('admin_set_module_verification', { p_config_key: configKey, p_level: level }));
}

const readSettings = (filter: string) =>
  dataOf(supabase.from('app_config').select('key, value').or(filter).order('key'), marketError());
const levelKeys = (...prefixes: string[]) => prefixes.map((prefix) => `key.like.${prefix}_min_level_*`).join(',');

/** The level of each rule of the marketplace and of rentals, by its key. A failed read throws. */
export async function readVerificationLevels(): Promise<Record<string, number>> {
  const rows = await readSettings(levelKeys('marketplace', 'rentals', 'rental'));
  return Object.fromEntries(rows.map(({ key, value }) => [key, safeNum(value, 1)]));
}

export async function getModuleVerificationLevels() {
  const rows = await readSettings(levelKeys('marketplace', 'rentals')).catch(() => []);
  return rows.map(({ key, value }) => ({ key, level: safeNum(value) }));
}

export const LISTING_QUOTA_KEY = 'marketplace_max_active_listings_per_city';

/** Unlike `getAppConfigInt` it throws on a failed read, which would else pass for the default. */
export async function readListingQuota(): Promise<number> {
  const [row] = await readSettings(`key.eq.${LISTING_QUOTA_KEY}`);
  const quota = Number.parseInt(String(row?.value).replace(/[^\d.-]/g, ''), 10);
  return Number.isNaN(quota) ? 20 : quota;
}

export async function adminSetAppConfigInt(key: string, value: number | string): Promise<number> {
  if (!key) fail('Config key is required');
  const whole = Math.round(Number(value));
  if (!Number.isFinite(whole)) fail('Please enter a whole number.');
  await dataOf(
    supabase.from('app_config').upsert({ key, value: whole }, { onConflict: 'key' }),
    marketError("Couldn't save that setting"),
  );
  return whole;
}

type Form = { id: string; label: string; sort_order: number; is_active: boolean; fields: MarketplaceFieldDef[] };
export type AdminSubcategory = Form & { category_id: string };
export type AdminCategory = Form & { icon: string | null; subcategories: AdminSubcategory[] };

export async function adminListCategories(): Promise<AdminCategory[]> {
  const [categories, subcategories] = await Promise.all([
    dataOf(
      supabase
        .from('marketplace_categories')
        .select<string, Omit<AdminCategory, 'subcategories'>>('id, label, icon, sort_order, is_active, fields')
        .order('sort_order'),
      marketError("Couldn't load categories"),
    ),
    dataOf(
      supabase.from('marketplace_subcategories').select<'*', AdminSubcategory>('*').order('sort_order'),
      marketError("Couldn't load subcategories"),
    ),
  ]);
  return categories.map((category) => ({
    ...category,
    subcategories: subcategories.filter(({ category_id }) => category_id === category.id),
  }));
}

// Row security answers a write that it forbids with no row, not with an error.

export async function adminSaveCategoryFields({ categoryId, fields }: { categoryId: string; fields: unknown }) {
  if (!categoryId) fail('Category ID is required');
  const failed = "Couldn't save the form fields";
  const saved = await dataOf(
    supabase
      .from('marketplace_categories')
      .update({ fields: validateSchemaFields(fields) })
      .eq('id', categoryId)
      .select<string, Pick<Form, 'fields'>>('fields')
      .maybeSingle(),
    marketError(failed),
  );
  return { categoryId, fields: saved?.fields ?? fail(failed) };
}

export async function adminSaveSubcategoryFields(form: {
  subcategoryId: string;
  categoryId?: string;
  fields: unknown;
}) {
  const { subcategoryId, categoryId } = form;
  if (!subcategoryId) fail('Subcategory ID is required');
  const failed = "Couldn't save the subcategory fields";
  const saved = await dataOf(
    supabase
      .from('marketplace_subcategories')
      .update({ fields: validateSchemaFields(form.fields) })
      .match({ id: subcategoryId, ...(categoryId && { category_id: categoryId }) })
      .select<string, Pick<AdminSubcategory, 'category_id' | 'fields'>>('category_id, fields')
      .maybeSingle(),
    marketError(failed),
  );
  if (!saved) fail(failed);
  return { subcategoryId, categoryId: saved.category_id, fields: saved.fields };
}
