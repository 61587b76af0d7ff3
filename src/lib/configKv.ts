import { dataOf } from './api/result';
import { rpc } from './rpc';
import { supabase } from './supabase';

const FRESH_MS = 30_000;

const cache = new Map<string, { value: number; at: number }>();

/** A number that the operators tune. It never fails: without an answer it gives the default, and asks again next time. */
export async function configGetNum(key: string, preset: number): Promise<number> {
  if (!key) return preset;
  const kept = cache.get(key);
  if (kept && kept.at + FRESH_MS > Date.now()) return kept.value;
  const { data, error } = await rpc('config_get_num', { p_key: key, p_default: preset });
  if (error) return preset;
  const value = Number(data ?? preset);
  cache.set(key, { value, at: Date.now() });
  return value;
}

export async function configSetNum(key: string, value: number | string, description?: string) {
  const setting = { p_key: key, p_value: Number(value), p_description: description };
  const kept = await dataOf(rpc('config_set_num', setting), 'Config error');
  cache.delete(key);
  return kept;
}

export const listAllConfig = () => dataOf(supabase.from('config_kv').select().order('key'), 'Config error');

/** Forgets one number, or all of them. */
export function invalidateConfigCache(key?: string) {
  if (key) cache.delete(key);
  else cache.clear();
}
