import { rpc } from '../rpc';

/** What tags are given to. */
export type TagModule = 'discover' | 'event';

type Id = string | null | undefined;
type Context = { module: TagModule; cityId?: Id; categoryId?: Id };

const MOST_RECORDED = 12;

const isTagModule = (module: unknown): module is TagModule => module === 'discover' || module === 'event';

/** Two tags that are equal in this form are the same tag. */
export const normalizeTag = (value: unknown): string =>
  String(value ?? '')
    .toLowerCase()
    .trim()
    .replace(/\s+/g, ' ');

type Suggest = Context & { query?: string; exclude?: string[]; limit?: number };

/** Tags that others gave to such things. It never fails. */
export async function suggestTags({
  module,
  query = '',
  cityId = null,
  categoryId = null,
  exclude = [],
  limit = 8,
}: Suggest): Promise<string[]> {
  if (!isTagModule(module)) return [];
  try {
    const { data, error } = await rpc('suggest_content_tags', {
      p_module: module,
      p_query: query ?? '',
      p_city_id: cityId,
      p_category_id: categoryId,
      p_limit: limit,
      p_exclude: Array.isArray(exclude) ? exclude : [],
    });
    if (error) console.warn('[tags] suggest error:', error.message);
    const rows: ({ tag?: unknown } | null)[] = Array.isArray(data) ? data : [];
    return rows.map((row) => row?.tag).filter((tag): tag is string => typeof tag === 'string' && tag !== '');
  } catch (error) {
    console.warn('[tags] suggest threw:', (error as Error).message);
    return [];
  }
}

/** Lets others find the tags of a new post among their suggestions. It never fails. */
export async function recordTags({
  module,
  tags,
  cityId = null,
  categoryId = null,
}: Context & { tags?: unknown[] }): Promise<void> {
  if (!isTagModule(module)) return;
  const given = (Array.isArray(tags) ? tags : []).map((tag) => String(tag || '').trim()).filter(Boolean);
  if (given.length === 0) return;
  try {
    const { error } = await rpc('record_content_tags', {
      p_module: module,
      p_tags: given.slice(0, MOST_RECORDED),
      p_city_id: cityId,
      p_category_id: categoryId,
    });
    if (error) console.warn('[tags] record error:', error.message);
  } catch (error) {
    console.warn('[tags] record threw:', (error as Error).message);
  }
}
