import { adminCall } from './adminCall';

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

export const adminPulseToday = (cityId: string | null) =>
  adminCall<AdminPulse>('admin_pulse_today', { p_city_id: cityId });

export const adminSystemWalletSummary = () => adminCall<SystemWalletSummary>('admin_system_wallet_summary');
