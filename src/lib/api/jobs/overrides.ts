import { storage } from '@/platform/storage';
import { rpc } from '../../rpc';
import { listOrEmpty } from './service';
import type { Maybe } from './values';

/** A role or group ("*") that the operators have added to the app's own. */
export type JobCategoryOverride = {
  category_group: string;
  role: string;
  label_hi: string | null;
  group_label_hi: string | null;
  icon: string | null;
  color: string | null;
  work_types: string[];
  needs_licence: boolean;
  is_hot: boolean;
  source: string;
};
type Fetched = { cityId: string | null; rows: JobCategoryOverride[] };

const STORE_KEY = 'nuvato_job_cat_overrides_v1';
const FRESH_MS = 6 * 60 * 60 * 1000;
let inMemory: Fetched | null = null;

async function readStored(cityId: string | null): Promise<Fetched | null> {
  try {
    const stored = JSON.parse((await storage.get(STORE_KEY)) ?? '{}');
    return Date.now() - stored.at < FRESH_MS && stored.cityId === cityId
      ? { cityId, rows: listOrEmpty(stored.rows) }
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
  const { data, error } = await rpc('job_v3_category_overrides', { p_city_id: cityId });
  if (error) return held?.rows ?? [];
  inMemory = { cityId, rows: listOrEmpty(data) };
  storage.set(STORE_KEY, JSON.stringify({ at: Date.now(), ...inMemory })).catch(() => {});
  return inMemory.rows;
}

export async function forgetCategoryOverrides() {
  inMemory = null;
  await storage.remove(STORE_KEY).catch(() => {});
}
