import type { SupabaseClient } from '@supabase/supabase-js';
import { rightNow } from '../../clock';
import { supabase } from '../../supabase';
import { answered, dataOf } from '../result';
import { fail, marketError } from './errors';
import type { Id, MarketDispute } from './types';

export const PROPERTY_CATEGORY_IDS = new Set(['real_estate_rentals', 'residential', 'commercial_rentals']);
export const isPropertyCategory = (categoryId: Id) => PROPERTY_CATEGORY_IDS.has(categoryId ?? '');

export type ReplySpeedBucket = 'within_5_min' | 'within_1_hour' | 'within_6_hours' | 'within_24_hours' | 'slow_replier';
export type ResponseTimeStats = Record<'median_latency_s' | 'avg_latency_s' | 'reply_sample_count', number> & {
  bucket: ReplySpeedBucket;
};

export async function getResponseTime({ userId }: { userId?: Id } = {}) {
  if (!userId) return null;
  const { data } = await answered(
    supabase
      .from('v_user_response_time')
      .select<string, ResponseTimeStats>('median_latency_s, avg_latency_s, reply_sample_count, bucket')
      .eq('user_id', userId)
      .maybeSingle(),
  );
  return data;
}

export type PremierStatus = {
  is_premier: boolean;
  active_property_count: number;
  verified_seller_until?: string | null;
};

export async function getPremierStatus({ userId }: { userId?: Id } = {}): Promise<PremierStatus | null> {
  if (!userId) return null;
  const { data, error } = await supabase
    .from('v_premier_sellers')
    .select<string, PremierStatus>('is_premier, active_property_count, verified_seller_until')
    .eq('user_id', userId)
    .maybeSingle();
  return error ? null : (data ?? { is_premier: false, active_property_count: 0 });
}

const FAILED = 'Admin query failed';
type OpenDispute = Pick<
  MarketDispute,
  'id' | 'status' | 'reason' | 'created_at' | 'auto_close_at' | 'filed_by' | 'filed_against'
>;

export const listOpenDisputes = ({ limit = 50, module = 'rentals' } = {}) =>
  dataOf(
    // The table is chosen at run time, which the generated types can't follow.
    (supabase as SupabaseClient)
      .from(module === 'marketplace' ? 'marketplace_disputes' : 'rental_disputes')
      .select<string, OpenDispute>('id, status, reason, created_at, auto_close_at, filed_by, filed_against')
      .in('status', ['open', 'pending'])
      .order('auto_close_at', { nullsFirst: false })
      .limit(limit),
    marketError(FAILED),
  );

export const loadDisputeConsole = async ({ disputeId }: { disputeId?: Id } = {}) =>
  dataOf(
    supabase
      .from('v_admin_dispute_console')
      .select('*')
      .eq('dispute_id', disputeId || fail('disputeId required'))
      .maybeSingle(),
    marketError(FAILED),
  );

export function listCohortRetention({ cityId, sinceWeeks = 12 }: { cityId?: Id; sinceWeeks?: number } = {}) {
  const since = new Date(rightNow() - sinceWeeks * 7 * 86_400_000).toISOString().slice(0, 10);
  const weeks = supabase.from('v_cohort_retention').select('*').gte('signup_week', since);
  return dataOf(
    (cityId ? weeks.eq('city_id', cityId) : weeks).order('signup_week', { ascending: false }),
    marketError(FAILED),
  );
}
