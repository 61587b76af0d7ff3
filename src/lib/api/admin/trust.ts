/*
 * Fetches four moderation reports side by side and returns their rows as one object. If one
 * request fails the whole read fails, so a caller never has to handle a partial set.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';

type Person = { user_id: string; handle: string };
export type ReportRateRow = { module: string; per_1000: number };
/** In hours. */
export type LatencyRow = { module: string; p50: number; p95: number; count: number };
export type RepeatOffenderRow = Person & { city_name: string | null; is_banned: boolean; strikes: number };
export type ModeratorLoadRow = Person & { decisions: number };

/**
 * Shared by three of the requests; repeat offenders are counted over 90 days instead.
 */
const MONTH = { p_window: 'month' };

export async function readTrust() {
  const [rates, latencies, offenders, moderators] = await Promise.all([
    dataOf(rpc('admin_report_rate', MONTH)),
    dataOf(rpc('admin_moderation_latency', MONTH)),
    dataOf(rpc('admin_repeat_offenders', { p_days: 90, p_min_strikes: 3, p_limit: 15 })),
    dataOf(rpc('admin_moderator_load', MONTH)),
  ]);
  return { rates: rates.rows, latencies: latencies.rows, offenders: offenders.rows, moderators: moderators.rows };
}
