import { rightDate } from '../../clock';
import type { TablesInsert } from '../../database';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf, refusal, resultOf, unlessRefused } from '../result';

const normStrArr = (items: string[] | undefined, most: number) =>
  (items ?? [])
    .map((item) => item.trim())
    .filter(Boolean)
    .slice(0, most);

/** Null without a row, and where the backend refuses to read it: both mean the presets. */
async function readSettings(userId: string | null | undefined) {
  if (!userId) return null;
  return unlessRefused(dataOf(supabase.from('user_settings').select().eq('user_id', userId).maybeSingle()), null);
}

/** Changes only the columns that it is given. */
const saveSettings = (columns: TablesInsert<'user_settings'>, otherwise: string) =>
  resultOf(supabase.from('user_settings').upsert({ ...columns, updated_at: rightDate().toISOString() }), otherwise);

export async function getMyNewsInterests() {
  const settings = await readSettings(await getCachedUserId().catch(() => null));
  return { categoryKeys: normStrArr(settings?.news_category_keys, 50), tags: normStrArr(settings?.news_tags, 80) };
}

/** A list that isn't given stays as it is: what a screen holds of it may come from a failed read. */
export async function saveMyNewsInterests({ categoryKeys, tags }: { categoryKeys?: string[]; tags?: string[] } = {}) {
  const user_id = await getCachedUserId().catch(() => null);
  if (!user_id) return refusal('Not logged in.');
  const lists = {
    news_category_keys: categoryKeys && normStrArr(categoryKeys, 50),
    news_tags: tags && normStrArr(tags, 80),
  };
  return saveSettings({ user_id, ...lists }, 'Failed to save interests.');
}

export const getCityNewsShowBadge = async (userId?: string | null) =>
  (await readSettings(userId))?.show_badge !== false;

export async function setCityNewsShowBadge(userId: string | null | undefined, show: boolean) {
  if (!userId) return refusal('Missing userId.');
  return saveSettings({ user_id: userId, show_badge: show }, 'Failed to save badge preference.');
}
