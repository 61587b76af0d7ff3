import type { Tables } from '../../database';
import { supabase } from '../../supabase';
import type { Maybe } from './values';

export type ChatTemplate = Omit<Tables<'app_chat_templates'>, 'active'>;

const FRESH_MS = 300_000;
const cache = new Map<string, { at: number; templates: ChatTemplate[] }>();

export const clearTemplateCache = () => cache.clear();

/** One template of each kind: the group's own, else the general one. Empty when they can't be read. */
export async function getChatTemplates(categoryGroup?: Maybe<string>, locale = 'en'): Promise<ChatTemplate[]> {
  const key = `${categoryGroup ?? ''}::${locale}`;
  const cached = cache.get(key);
  if (cached && Date.now() - cached.at < FRESH_MS) return cached.templates;

  // The few rows are filtered here: group names hold commas and brackets, which an "or" filter would take as its own.
  const { data: rows } = await supabase
    .from('app_chat_templates')
    .select('id, category_group, kind, locale, label, body, sort_order')
    .match({ locale, active: true })
    .order('sort_order');
  if (!rows) return [];
  const ofGroup = (group: Maybe<string>, kind: string) =>
    rows.find((row) => row.category_group === group && row.kind === kind);
  const templates = rows.filter((row) => row === (ofGroup(categoryGroup, row.kind) ?? ofGroup(null, row.kind)));
  cache.set(key, { at: Date.now(), templates });
  return templates;
}

export const fillTemplate = (body: Maybe<string>, values: Record<string, unknown> = {}): string =>
  Object.entries(values).reduce((text, [key, value]) => text.split(`{${key}}`).join(String(value ?? '')), body ?? '');
