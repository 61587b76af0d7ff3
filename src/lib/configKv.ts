import { dataOf } from './api/result';
import { rpc } from './rpc';
import { supabase } from './supabase';

const FRESH_MS = 30_000;

/** Also what is on its way: screens that ask in the same moment share one request. */
const cache = new Map<string, { value: Promise<number | null>; at: number }>();

/** A number that the operators tune. It never fails: without an answer it gives the default, and asks again next time. */
export async function configGetNum(key: string, preset: number): Promise<number> {
  if (!key) return preset;
  let kept = cache.get(key);
  if (!kept || kept.at + FRESH_MS <= Date.now()) {
    kept = { value: read(key, preset), at: Date.now() };
    cache.set(key, kept);
  }
  const value = await kept.value;
  if (value === null && cache.get(key) === kept) cache.delete(key);
  return value ?? preset;
}

async function read(key: string, preset: number): Promise<number | null> {
  const { data, error } = await rpc('config_get_num', { p_key: key, p_default: preset });
  return error ? null : Number(data ?? preset);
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
