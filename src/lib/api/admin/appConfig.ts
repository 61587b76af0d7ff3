import type { Json } from '../../database';
import { supabase } from '../../supabase';

/** The operators' settings by key; a key that nobody has set is missing. */
export async function getAppConfig(keys: string[] = []): Promise<Record<string, Json>> {
  const wanted = keys.filter(Boolean);
  if (!wanted.length) return {};
  const { data, error } = await supabase.from('app_config').select('key, value').in('key', wanted);
  if (error) throw error;
  return Object.fromEntries(data.map(({ key, value }) => [key, value]));
}
