import { RENTAL_CATEGORIES, type RentalCategory } from '@/constants/rentals/rentalCategories';
import type { MagicFormField } from '../../items/formFields';
import type { UnitTemplate } from '../../rentals/unitTypes';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { safeArr } from '../rowValues';
import { answerOf, type Id, rowsOf, warnAndGive } from './replies';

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
  flow: Record<string, unknown>;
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
  const rows = await rowsOf<CategoryRow>(activeRows().is('parent_id', null), 'Failed to load the categories');
  return rows.length > 0 ? rows.map(toCategory) : null;
}

export async function readRentalCategoryTree(): Promise<RentalCategoryTree | null> {
  const rows = await rowsOf<CategoryRow>(activeRows(), 'Failed to load the categories');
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

type Worded = Record<string, unknown>;
const asObject = (value: unknown) =>
  (value && typeof value === 'object' && !Array.isArray(value) ? value : {}) as Worded;

/** The catalogue holds the Hindi of a text beside it, as `label_hi`. Options stay, as they are the stored answers. */
function inLanguage(value: unknown, lang: string): Worded {
  const worded = { ...asObject(value) };
  if (lang === 'hi')
    for (const key of ['label', 'group', 'noun', 'prompt', 'hint', 'price_label'])
      if (worded[`${key}_hi`]) worded[key] = worded[`${key}_hi`];
  return worded;
}

const fieldsIn = (fields: unknown, lang: string) =>
  safeArr(fields).map((field) => inLanguage(field, lang)) as MagicFormField[];

type SchemaOf = { category: Id; subcategory?: Id; lang?: string };

/** For a screen that must tell a failed read from a category without questions. */
export async function getCategorySchemaOrThrow({
  category,
  subcategory,
  lang = 'en',
}: SchemaOf): Promise<RentalCategorySchema | null> {
  if (!category?.trim()) return null;
  const reply = await answerOf<Worded | null>(
    rpc('rentals_category_schema', { p_category: category.trim(), p_subcategory: subcategory?.trim() || null }),
    'Failed to load the category',
  );
  if (!reply?.id) return null;
  const template = inLanguage(reply.unit_template, lang);
  if (template.fields) template.fields = fieldsIn(template.fields, lang);
  return {
    id: String(reply.id),
    label: String(reply.label || reply.id),
    icon: String(reply.icon || 'cube'),
    parentId: reply.parent_id ? String(reply.parent_id) : null,
    rentType: String(reply.rent_type || 'daily'),
    pricingUnit: String(reply.pricing_unit || 'day'),
    inventoryMode: (reply.inventory_mode || 'count') as RentalCategorySchema['inventoryMode'],
    fields: fieldsIn(reply.fields, lang),
    unitTemplate: template as UnitTemplate,
    seekerFilters: safeArr(reply.seeker_filters),
    cardSpecs: safeArr(reply.card_specs),
    flow: asObject(reply.flow),
  };
}

export const getCategorySchema = (asked: SchemaOf) =>
  getCategorySchemaOrThrow(asked).catch(warnAndGive('[getCategorySchema]', null));
