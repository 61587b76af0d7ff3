import { rpc } from '../../rpc';
import { type Amount, formatRupees } from '../../values/numbers';
import { logged } from '../result';

/** Without name and picture where the profile isn't public. */
export type TopEarner = { rank: number; name: string | null; avatar_url: string | null; inr: number; cp: number };

export type CityEarningPromo = {
  ok: true;
  has_data: boolean;
  city_name: string | null;
  city_name_hi: string | null;
  /** "2025-03" */
  month_key: string;
  month_label: string;
  city_last_month_inr: number;
  city_earners_count: number;
  city_live_pool_inr: number;
  app_last_month_inr: number;
  app_cities_count: number;
  app_alltime_inr: number;
  top_earners: TopEarner[];
  me: { rank: number; inr: number } | null;
};

/** What a city's pool paid last month; null where that can't be read. */
export async function getCityEarningPromo(cityId: string | null = null): Promise<CityEarningPromo | null> {
  const read = rpc('get_city_earning_promo', { p_city_id: cityId });
  return (await logged('[cityRewards] getCityEarningPromo', read)).data;
}

export const isWorthShowing = (promo?: CityEarningPromo | null): promo is CityEarningPromo =>
  Boolean(promo?.ok && promo.has_data && promo.city_last_month_inr > 0);

export const formatINRFull = (amount: Amount) => formatRupees(amount);

const LARGE_UNITS = [
  [10_000_000, 'Cr'],
  [100_000, 'L'],
] as const;

/** "₹99,999", "₹1.50L", "₹1Cr" */
export function formatINRCompact(amount: Amount): string {
  const rupees = Number(amount) || 0;
  for (const [size, unit] of LARGE_UNITS) {
    if (rupees >= size) return `₹${(rupees / size).toFixed(rupees % size === 0 ? 0 : 2)}${unit}`;
  }
  return formatRupees(Math.round(rupees));
}
