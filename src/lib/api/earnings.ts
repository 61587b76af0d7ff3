// A person's side of the city's monthly reward pool. Amounts are rupees, and a read that fails gives its default.
import { rpc } from '../rpc';
import { type Amount, formatRupees } from '../values/numbers';
import type { PanStatus } from './inrWithdraw';

/** Empty when the person has no city. */
export type MyEarnings = Partial<{
  city_id: string;
  city_name: string;
  pool_inr: number;
  my_projected_inr: number;
  my_cp: number;
  eligible: boolean;
  is_home_city: boolean;
  level2: boolean;
  work: { posts: number; reviews: number; votes: number };
}>;

export type EarningsLedger = { lifetime_inr: number; months: { month: string; earned_inr: number }[] };

export type EarningsMonth = {
  month: string;
  status: 'available' | 'locked' | 'processing' | 'ineligible' | 'no_pool';
  cp: number;
  earned_inr: number;
  potential_inr: number;
  unlock_at: string | null;
  is_current: boolean;
};

export type EarningsGate = {
  level2: boolean;
  pan_required: boolean;
  pan_status: PanStatus;
  meets_min: boolean;
  min_inr: number;
  can_withdraw: boolean;
  redemption_percent: number;
  hold_days: number;
};

export type EarningsHistory = {
  months: EarningsMonth[];
  gate: EarningsGate;
  withdrawable_inr: number;
  locked_inr: number;
  potential_inr: number;
  pending_inr: number;
  next_unlock_at: string | null;
};

export type CpLogEntry = {
  id: string;
  action_type: string;
  points: number;
  module: string;
  trust_multiplier: number;
  outcome_factor: number;
};

export type CpBreakdown = {
  lifetime_cp: number;
  by_month: { month: string; cp: number }[];
  log: CpLogEntry[];
  formula: string;
};

/** What stands for a ledger and for points that didn't load. */
export const NO_LEDGER: EarningsLedger = { lifetime_inr: 0, months: [] };
export const NO_POINTS: CpBreakdown = { lifetime_cp: 0, by_month: [], log: [], formula: '' };

export const formatINR = (amount: Amount) => formatRupees(amount);

async function read<Answer>(name: string, call: Promise<{ data: unknown; error: { message: string } | null }>) {
  try {
    const { data, error } = await call;
    if (!error) return data as Answer | null;
    console.warn(`[earnings] ${name}:`, error.message);
  } catch (error) {
    console.warn(`[earnings] ${name} exception:`, (error as Error).message);
  }
  return null;
}

export const getMyEarnings = (cityId?: string | null) =>
  read<MyEarnings>('getMyEarnings', rpc('get_my_earnings_inr', { p_city_id: cityId || null }));

export const getMyEarningsLedger = async (): Promise<EarningsLedger> =>
  (await read<EarningsLedger>('getMyEarningsLedger', rpc('get_my_earnings_ledger'))) ?? NO_LEDGER;

export const getMyEarningsHistory = (months = 6) =>
  read<EarningsHistory>('getMyEarningsHistory', rpc('get_my_earnings_history', { p_months: months }));

export async function getMyCpBreakdown(): Promise<CpBreakdown> {
  const call = rpc('get_my_cp_breakdown', { p_max_months: 12, p_log_limit: 40 });
  return (await read<CpBreakdown>('getMyCpBreakdown', call)) ?? NO_POINTS;
}
