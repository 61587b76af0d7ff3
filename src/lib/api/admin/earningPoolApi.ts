// A city's monthly reward pool. Nothing here throws for what the backend refuses: `ok` says whether it went through.
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, resultOf } from '../result';

export type EarningPoolStatus = {
  pool_inr: number;
  recurring_inr: number | null;
  eligible_contributors: number;
  eligible_cp: number;
  distributed: boolean;
  total_paid_inr: number;
  users_paid: number;
  funded: boolean;
};
export type EarningDistributionResult = { total_paid_paise: number; users_paid: number };

export const getEarningPoolStatus = (cityId: string, monthKey: string) =>
  resultOf(rpc('admin_earning_pool_status', { p_city_id: cityId, p_month_key: monthKey }));

/** Months that are over, and whose shares wait for rupees, in any city. */
export const listUnpaidPools = () =>
  dataOf(
    supabase
      .from('city_pools')
      .select('id, city_id, month_key, recurring_paise, pool_paise, cities (name)')
      .not('closed_at', 'is', null)
      .is('distributed_at', null)
      .gt('pool_paise', 0)
      .order('month_key'),
  );

/** From the running month on, or in one month that is over and not paid. */
export const setCityPoolInr = (cityId: string, rupees: number, monthKey?: string) =>
  resultOf(rpc('admin_set_city_pool_inr', { p_city_id: cityId, p_rupees: rupees, p_month_key: monthKey }));

export const distributeEarningsInr = (cityId: string, monthKey: string) =>
  resultOf(rpc('admin_earning_distribute_inr', { p_city_id: cityId, p_month_key: monthKey }));
