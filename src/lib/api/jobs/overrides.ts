import { storage } from '@/platform/storage';
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { safeArr } from '../rowValues';
import type { Maybe } from './values';

/** A role or group ("*") that the operators have added to the app's own, or, where it isn't active, switched off. */
export type JobCategoryOverride = Tables<'job_categories_v2'>;
type Fetched = { cityId: string | null; rows: JobCategoryOverride[] };

const STORE_KEY = 'nuvato_job_cat_overrides_v1';
const FRESH_MS = 6 * 60 * 60 * 1000;
let inMemory: Fetched | null = null;

async function readStored(cityId: string | null): Promise<Fetched | null> {
  try {
    const stored = JSON.parse((await storage.get(STORE_KEY)) ?? '{}');
    return Date.now() - stored.at < FRESH_MS && stored.cityId === cityId
      ? { cityId, rows: safeArr(stored.rows) }
      : null;
  } catch {
    return null;
  }
}

/** Cached in memory and for six hours on the phone. It never fails. */
export async function v3GetCategoryOverrides(
  city?: Maybe<string>,
  { force = false } = {},
): Promise<JobCategoryOverride[]> {
  const cityId = city || null;
  const held = inMemory?.cityId === cityId ? inMemory : null;
  const cached = force ? null : (held ?? (await readStored(cityId)));
  if (cached) {
    inMemory = cached;
    return cached.rows;
  }
  const { data } = await rpc('job_v3_category_overrides', { p_city_id: cityId });
  if (!data) return held?.rows ?? [];
  inMemory = { cityId, rows: data };
  storage.set(STORE_KEY, JSON.stringify({ at: Date.now(), ...inMemory })).catch(() => {});
  return inMemory.rows;
}

export async function forgetCategoryOverrides() {
  inMemory = null;
  await storage.remove(STORE_KEY).catch(() => {});
}
