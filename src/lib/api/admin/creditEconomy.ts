import { rightNow } from '../../clock';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** The last days, in all cities. The end stays open: the phone's clock may be behind. */
export async function financeReport(days: number) {
  const span = { p_from: new Date(rightNow() - days * 86_400_000).toISOString(), p_to: null, p_city_id: null };
  const [economy, earners, spenders] = await Promise.all([
    dataOf(rpc('admin_analytics_nc_economy', { ...span, p_bucket: 'day' })),
    dataOf(rpc('admin_analytics_top_earners', { ...span, p_limit: 10 })),
    dataOf(rpc('admin_analytics_top_spenders', { ...span, p_limit: 10 })),
  ]);
  return { ...economy, days, earners: earners.rows, spenders: spenders.rows };
}

/** The last month. Fields that end in `_paise` count whole credits here. */
export async function circulationReport() {
  const month = { p_window: 'month' };
  const [velocity, runway, edges] = await Promise.all([
    dataOf(rpc('admin_nc_velocity', month)),
    dataOf(rpc('admin_nc_runway', month)),
    dataOf(rpc('admin_nc_top_edges', { ...month, p_limit: 10 })),
  ]);
  return { ...velocity, ...runway, edges: edges.rows };
}
