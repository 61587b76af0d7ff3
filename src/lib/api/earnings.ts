// A person's side of the city's monthly reward pool. Amounts are rupees, and a read that fails gives its default.
import { rpc } from '../rpc';
import { type Amount, formatRupees } from '../values/numbers';
import type { PanStatus } from './inrWithdraw';
import { answered, logged } from './result';

/** Empty when the person has no city. */
export type MyEarnings = Partial<{
  city_id: string;
  city_name: string;
  pool_inr: number;
  my_projected_inr: number;
  /** The share is no estimate any more: it has been paid. */
  is_paid: boolean;
  my_cp: number;
  eligible: boolean;
  is_home_city: boolean;
  level2: boolean;
  /** A document for level 2 was sent, and nobody has decided it yet. */
  id_waits: boolean;
  work: { posts: number; reviews: number; votes: number };
}>;

/** Until five people who may share in it have points this month, nobody is told a share: it would be most of the pool. */
export const isShareOpen = ({ pool_inr = 0, my_cp = 0, is_home_city = false, my_projected_inr = 0 }: MyEarnings) =>
  pool_inr > 0 && my_cp > 0 && is_home_city && my_projected_inr === 0;

export type EarningsLedger = { lifetime_inr: number; months: { month: string; earned_inr: number }[] };

export type EarningsMonth = {
  month: string;
  status: 'available' | 'locked' | 'processing' | 'checking' | 'refused' | 'ineligible' | 'no_pool';
  cp: number;
  earned_inr: number;
  potential_inr: number;
  unlock_at: string | null;
  /** The last day on which a refused ID can be sent again for it. */
  claim_until: string | null;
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

export async function getMyEarnings(cityId?: string | null) {
  const read = rpc('get_my_earnings_inr', { p_city_id: cityId || null });
  return (await logged('[earnings] getMyEarnings', read)).data;
}

export async function getMyEarningsLedger(): Promise<EarningsLedger> {
  const { data } = await answered(logged('[earnings] getMyEarningsLedger', rpc('get_my_earnings_ledger')));
  return data?.ok ? data : NO_LEDGER;
}

export async function getMyEarningsHistory(months = 6) {
  const read = rpc('get_my_earnings_history', { p_months: months });
  return (await logged('[earnings] getMyEarningsHistory', read)).data;
}

export async function getMyCpBreakdown(): Promise<CpBreakdown> {
  const read = rpc('get_my_cp_breakdown', { p_max_months: 120, p_log_limit: 40 });
  return (await answered(logged('[earnings] getMyCpBreakdown', read))).data ?? NO_POINTS;
}
