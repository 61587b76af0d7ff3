/*
 * Asks the backend for figures on notifications: how delivery goes, the funnel, the best time to
 * send, and fatigue. Each function makes one `rpc` call and hands it to `dataOf`. The health
 * report takes its period from the caller, while the other three send a fixed window of a week or
 * a month.
 */
import { rightNow } from '../../clock';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type PushStep = { bucket: string } & Record<'sent' | 'failed' | 'skipped', number>;
export type OptIn = { category: string } & Record<'pct_in' | 'opted_in' | 'opted_out' | 'total', number>;

export type NotifHealth = {
  bucket: 'hour' | 'day';
  totals: Record<'sent' | 'failed' | 'retrying' | 'skipped', number>;
  /** Null while no push has either gone out or failed. */
  success_rate_pct: number | null;
  series: PushStep[];
  retry_distribution: { attempts: number; count: number }[];
  active_tokens: number;
  inactive_tokens: number;
  opt_in: OptIn[];
};

export type NotifFatigue = {
  distribution: Record<'p50' | 'p95' | 'max', number>;
  over_threshold: { user_id: string; handle: string; peak: number }[];
  threshold: number;
};

/** Of the hours that end now, or of all time. */
export function getNotifHealth(hours?: number) {
  // The clock is read once, so both ends come from the same instant: for 24 hours `p_from` is
  // exactly 86,400,000 ms before `p_to`. Zero counts as no period, like undefined, and sends null
  // for both.
  const now = rightNow();
  return dataOf(
    rpc('admin_notif_health', {
      p_from: hours ? new Date(now - hours * 3_600_000).toISOString() : null,
      p_to: hours ? new Date(now).toISOString() : null,
      p_city_id: null,
    }),
  );
}

export const getNotifFunnel = () => dataOf(rpc('admin_notif_funnel', { p_window: 'week' }));

export const getBestSendTime = () => dataOf(rpc('admin_notif_best_time', { p_window: 'month' }));

export const getNotifFatigue = () => dataOf(rpc('admin_notif_fatigue', { p_window: 'week', p_threshold: 5 }));
