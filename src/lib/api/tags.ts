import { rpc } from '../rpc';
import { logged } from './result';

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
  const { data } = await logged(
    '[tags] suggest error',
    rpc('suggest_content_tags', {
      p_module: module,
      p_query: query,
      p_city_id: cityId,
      p_category_id: categoryId,
      p_limit: limit,
      p_exclude: exclude,
    }),
  );
  return (data ?? []).map(({ tag }) => tag);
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
  await logged(
    '[tags] record error',
    rpc('record_content_tags', {
      p_module: module,
      p_tags: given.slice(0, MOST_RECORDED),
      p_city_id: cityId,
      p_category_id: categoryId,
    }),
  );
}
