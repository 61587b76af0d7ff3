/*
 * Reads five admin reports, each from its own database function, and gives back what dataOf makes
 * of the answer. Windows, limits and thresholds are written here, so callers pass nothing, and
 * changing a period means changing this code. The calls share no state and need no order.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type SystemHealthSnapshot = {
  overall_status: string;
  as_of: string;
  /** A job without an error is overdue. */
  troubled_jobs: { name: string; error: string | null }[];
  edge_function: { status: string; due_in_queue: number; recent_failures_24h: number };
  push_queue: Record<'pending' | 'retry' | 'failed' | 'dlq' | 'oldest_pending_age_h', number>;
  database: {
    active_connections: number;
    longest_running_query_seconds: number;
    table_sizes: { name: string; est_rows: number; size_pretty: string }[];
  };
};
export const adminSystemHealth = () => dataOf(rpc('admin_system_health'));

export type PerfPulseRow = { event_key: string; samples: number; p50_ms: number; p90_ms: number; fail_share: number };
/**
 * Seven days are asked for on each call.
 */
export const appPerfPulse = () => dataOf(rpc('app_perf_pulse', { p_days: 7 }));

export type EdgeFnErrorSummary = {
  failure_rate_pct: number;
  failed: number;
  total_attempts: number;
  top_errors: { error: string; count: number }[];
};
/**
 * The week and the limit of 10 are sent as arguments; the counting and sorting are left to the
 * database.
 */
export const adminEdgeFnErrors = () => dataOf(rpc('admin_edge_fn_errors', { p_window: 'week', p_limit: 10 }));

export type SignupIpRow = { ip: string; attempts: number; distinct_users: number };
/**
 * Sends 3 as the least number for an address, so the cut is made in the database and the rows are
 * not filtered again here.
 */
export const adminBotSignups = () => dataOf(rpc('admin_bot_signups', { p_window: 'week', p_min_per_ip: 3 }));

export type MediaGcStatus = {
  grace_days: number;
  /** Null until the sweeper has run once. */
  r2_secret_present: boolean | null;
  pending_r2: number;
  pending_supabase: number;
  deleted: number;
  vetoed: number;
  failed: number;
  next_eligible: string | null;
  oldest_pending: string | null;
  cron: { name: string; active: boolean }[];
  errors: { n: number; error: string }[];
};
export const mediaGcStatus = () => dataOf(rpc('media_gc_status'));
