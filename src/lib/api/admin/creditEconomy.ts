import { adminCall } from './adminCall';
import type { TopUser } from './peopleInsights';

type Economy = {
  totals: Record<'minted' | 'spent' | 'circulated' | 'system_balance', number>;
  by_source: { source: string; amount: number }[];
};

/** The last days, in all cities. The end stays open: the phone's clock may be behind. */
export async function financeReport(days: number) {
  const span = { p_from: new Date(Date.now() - days * 86_400_000).toISOString(), p_to: null, p_city_id: null };
  const [economy, earners, spenders] = await Promise.all([
    adminCall<Economy>('admin_analytics_nc_economy', { ...span, p_bucket: 'day' }),
    adminCall<{ rows: TopUser[] }>('admin_analytics_top_earners', { ...span, p_limit: 10 }),
    adminCall<{ rows: TopUser[] }>('admin_analytics_top_spenders', { ...span, p_limit: 10 }),
  ]);
  return { ...economy, days, earners: earners.rows, spenders: spenders.rows };
}

type Edge = Record<'from_user_id' | 'to_user_id', string> &
  Record<'from_handle' | 'to_handle', string | null> &
  Record<'amount_paise' | 'tx_count', number>;

/** The last month. Fields that end in `_paise` count whole credits here. */
export async function circulationReport() {
  const month = { p_window: 'month' };
  const [velocity, runway, edges] = await Promise.all([
    adminCall<{ velocity_ratio: number }>('admin_nc_velocity', month),
    adminCall<{ runway_days: number | null; avg_daily_mint_paise: number }>('admin_nc_runway', month),
    adminCall<{ rows: Edge[] }>('admin_nc_top_edges', { ...month, p_limit: 10 }),
  ]);
  return { ...velocity, ...runway, edges: edges.rows };
}
