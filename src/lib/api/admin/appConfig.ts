import type { Json } from '../../database';
import { supabase } from '../../supabase';
import { dataOf } from '../result';

export type RedemptionRate = { payable_percent?: number; by_city?: Record<string, number> };
export type StoredSettings = { payout_redemption_rate?: RedemptionRate; inr_withdraw_rules?: Record<string, Json> };

/** The operators' settings by key; a key that nobody has set is missing. */
export async function getAppConfig(keys: string[] = []): Promise<StoredSettings & Record<string, Json>> {
  const wanted = keys.filter(Boolean);
  if (!wanted.length) return {};
  const settings = await dataOf(supabase.from('app_config').select('key, value').in('key', wanted));
  return Object.fromEntries(settings.map(({ key, value }) => [key, value]));
}
