/*
 * Asks the database for the day's admin figures and for the system wallet's summary, in two calls
 * that do not depend on each other.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** `spark` holds the last days, the oldest first. */
export type DailyFigure = { today: number; yesterday: number; spark: number[] };

export type AdminPulse = {
  kpis: Record<'signups' | 'dau' | 'nc_minted' | 'nc_spent' | 'mod_pending', DailyFigure>;
  modules: { module: string; score: number; volume: number; backlog: number }[];
  activity: { kind: string; title: string; when_at: string }[];
  as_of: string;
};

export type SystemWalletSummary = Record<
  'nc_balance' | 'nc_minted_today' | 'nc_spent_today' | 'tx_count_today',
  number
>;

/**
 * The city must be passed, so a caller without one writes null outright. It goes on unchanged,
 * without trimming.
 */
export const adminPulseToday = (cityId: string | null) => dataOf(rpc('admin_pulse_today', { p_city_id: cityId }));

export const adminSystemWalletSummary = () => dataOf(rpc('admin_system_wallet_summary'));
