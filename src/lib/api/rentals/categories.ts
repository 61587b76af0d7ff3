import { RENTAL_CATEGORIES, type RentalCategory } from '@/constants/rentals/rentalCategories';
import type { MagicFormField } from '../../items/formFields';
import type { UnitTemplate } from '../../rentals/unitTypes';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { safeArr } from '../rowValues';
import { type Id, warnAndGive } from './calls';
import type { RentalFlowBucket } from './records';

export type RentalCategoryTree = { parents: RentalCategory[]; byParent: Record<string, RentalCategory[]> };

export type RentalCategorySchema = {
  id: string;
  label: string;
  icon: string;
  parentId: string | null;
  rentType: string;
  pricingUnit: string;
  inventoryMode: 'count' | 'units' | 'none';
  fields: MagicFormField[];
  unitTemplate: UnitTemplate;
  seekerFilters: unknown[];
  cardSpecs: string[];
  flow: { bucket?: RentalFlowBucket };
};

const activeRows = () =>
  supabase
    .from('rental_categories')
    .select('id, label, icon, rent_type, fields, parent_id, depth, pricing_unit')
    .eq('is_active', true)
    .order('sort_order');
type CategoryRow = NonNullable<Awaited<ReturnType<typeof activeRows>>['data']>[number];

const toCategory = (row: CategoryRow): RentalCategory => ({
  id: row.id,
  label: row.label || row.id,
  icon: row.icon || 'cube',
  rent_type: row.rent_type || 'daily',
  fields: safeArr(row.fields),
});

// These two throw where there is no connection, so that a screen reads them again once there is one.

export async function readRentalCategories(): Promise<RentalCategory[] | null> {
  const rows = await dataOf(activeRows().is('parent_id', null), 'Failed to load the categories');
  return rows.length > 0 ? rows.map(toCategory) : null;
}

export async function readRentalCategoryTree(): Promise<RentalCategoryTree | null> {
  const rows = await dataOf(activeRows(), 'Failed to load the categories');
  if (rows.length === 0) return null;
  const tree: RentalCategoryTree = { parents: [], byParent: {} };
  for (const row of rows) {
    const category = { ...toCategory(row), pricing_unit: row.pricing_unit || 'day' };
    if (!row.parent_id && !row.depth) tree.parents.push(category);
    if (row.parent_id && row.depth === 1)
      tree.byParent[row.parent_id] = [...(tree.byParent[row.parent_id] ?? []), category];
  }
  return tree;
}

/** The top level. Never fails: the built-in list stands in. */
export const fetchRentalCategories = async () => (await readRentalCategories().catch(() => null)) ?? RENTAL_CATEGORIES;

/** Never fails either. */
export const fetchRentalCategoryTree = async (): Promise<RentalCategoryTree> =>
  (await readRentalCategoryTree().catch(() => null)) ?? { parents: RENTAL_CATEGORIES, byParent: {} };

const HINDI = new Set(['label_hi', 'group_hi', 'noun_hi', 'prompt_hi', 'hint_hi', 'price_label_hi']);

/** The catalogue holds the Hindi of a text beside it, as `label_hi`. Options stay, as they are the stored answers. */
function inLanguage<Value extends object>(value: Value, lang: string): Value {
  const texts = Object.entries(lang === 'hi' ? value : {}).filter(([key, text]) => HINDI.has(key) && text);
  return { ...value, ...Object.fromEntries(texts.map(([key, text]) => [key.replace('_hi', ''), text])) };
}

const fieldsIn = (fields: MagicFormField[], lang: string) => fields.map((field) => inLanguage(field, lang));

type SchemaOf = { category: Id; subcategory?: Id; lang?: string };

/** For a screen that must tell a failed read from a category without questions. */
export async function getCategorySchemaOrThrow({
  category,
  subcategory,
  lang = 'en',
}: SchemaOf): Promise<RentalCategorySchema | null> {
  if (!category?.trim()) return null;
  const reply = await dataOf(
    rpc('rentals_category_schema', { p_category: category.trim(), p_subcategory: subcategory?.trim() || null }),
    'Failed to load the category',
  );
  if (!reply) return null;
  const template = inLanguage(reply.unit_template, lang);
  return {
    id: reply.id,
    label: reply.label || reply.id,
    icon: reply.icon || 'cube',
    parentId: reply.parent_id,
    rentType: reply.rent_type || 'daily',
    pricingUnit: reply.pricing_unit,
    inventoryMode: reply.inventory_mode,
    fields: fieldsIn(reply.fields, lang),
    unitTemplate: { ...template, ...(template.fields && { fields: fieldsIn(template.fields, lang) }) },
    seekerFilters: reply.seeker_filters,
    cardSpecs: reply.card_specs,
    flow: reply.flow,
  };
}

export const getCategorySchema = (asked: SchemaOf) =>
  getCategorySchemaOrThrow(asked).catch(warnAndGive('[getCategorySchema]', null));
