/*
 * Puts together the console's reports on people. Each report starts several analytics calls at
 * once and hands them to together, which returns the results under the same names. If one call
 * fails, the whole report fails. The summary takes its period from the caller, while the other
 * reports have theirs fixed here or send none.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { adminUsersByCity } from './peopleLists';

/**
 * Spread straight into the procedures' parameters, so the two fields must keep these names.
 */
type Span = { p_from: string | null; p_to: string | null };

export type Bucket = 'day' | 'week' | 'month';
export type TopUser = Record<'user_id' | 'handle', string> &
  Record<'full_name' | 'city', string | null> & { amount: number };
export type CohortMatrix = {
  weeks: number;
  rows: { cohort_week: string; cohort_size: number; retention: Record<string, number> }[];
};

/**
 * Both objects are spread or passed as they are. TOP_TEN comes to a window of a month and a limit
 * of 10.
 */
const LAST_MONTH = { p_window: 'month' };
const TOP_TEN = { ...LAST_MONTH, p_limit: 10 };

/** Waits for all of the reads, which keep their names. */
async function together<Reads extends Record<string, Promise<unknown>>>(reads: Reads) {
  // The calls are already running when they arrive here, so this waits as long as the slowest, not
  // for their sum. The first failure rejects at once.
  const entries = await Promise.all(Object.entries(reads).map(async ([name, read]) => [name, await read]));
  // Object.fromEntries forgets which name had which type, and the cast gives each name the type of
  // its own awaited read.
  return Object.fromEntries(entries) as { [Name in keyof Reads]: Awaited<Reads[Name]> };
}

export const topEarners = (span: Span, cityId: string | null = null) =>
  dataOf(rpc('admin_analytics_top_earners', { ...span, p_city_id: cityId, p_limit: 25 }));

export const topSpenders = (span: Span, cityId: string | null = null) =>
  dataOf(rpc('admin_analytics_top_spenders', { ...span, p_city_id: cityId, p_limit: 25 }));

/**
 * Derived from the function, so a read added there appears here by itself.
 */
export type PeopleSummary = Awaited<ReturnType<typeof peopleSummary>>;

/**
 * The period comes in twice: span bounds growth, earners and spenders, while window goes to the
 * cities only. The caller has to keep the two in step. Completeness and verification receive
 * neither.
 */
export const peopleSummary = (window: string, span: Span, bucket: Bucket) =>
  together({
    growth: dataOf(rpc('admin_analytics_user_growth', { ...span, p_bucket: bucket })),
    completeness: dataOf(rpc('admin_analytics_completeness', {})),
    verification: dataOf(rpc('admin_analytics_verification', {})),
    cities: adminUsersByCity(null, window),
    earners: topEarners(span),
    spenders: topSpenders(span),
  });

/**
 * The reads look back differently: 8 weeks for the matrix, one week for activation, and 14 idle
 * days for the lapsed, of whom at most 50 are asked for.
 */
export const retentionReport = () =>
  together({
    matrix: dataOf(rpc('admin_cohort_retention_matrix', { p_weeks_back: 8 })),
    stickiness: dataOf(rpc('admin_stickiness_ratio')),
    activation: dataOf(rpc('admin_activation_rate', { p_window: 'week' })),
    lapsed: dataOf(rpc('admin_lapsed_users', { p_days_idle: 14, p_limit: 50 })),
  });

/**
 * Power users are taken over a week and the other three reads over a month, so their figures do
 * not cover the same period.
 */
export const engagementReport = () =>
  together({
    heatmap: dataOf(rpc('admin_activity_heatmap', LAST_MONTH)),
    adoption: dataOf(rpc('admin_feature_adoption', LAST_MONTH)),
    powerUsers: dataOf(rpc('admin_power_users', { p_window: 'week', p_limit: 10 })),
    mix: dataOf(rpc('admin_mode_lang_mix', LAST_MONTH)),
  });

/**
 * Paging and onboarding are sent no limit, hence LAST_MONTH for them instead of TOP_TEN.
 */
export const telemetryReport = () =>
  together({
    searches: dataOf(rpc('admin_top_searches', TOP_TEN)),
    fruitless: dataOf(rpc('admin_zero_result_searches', TOP_TEN)),
    filters: dataOf(rpc('admin_top_filters', TOP_TEN)),
    paging: dataOf(rpc('admin_pagination_depth', LAST_MONTH)),
    onboarding: dataOf(rpc('admin_onboarding_funnel', LAST_MONTH)),
  });

/**
 * The name cities holds another procedure's result here than it does in peopleSummary.
 */
export const acquisitionReport = () =>
  together({
    attribution: dataOf(rpc('admin_attribution_summary', LAST_MONTH)),
    cities: dataOf(rpc('admin_city_pnl', LAST_MONTH)),
  });

/**
 * No window is sent with these, so the period they cover is decided in the database.
 */
export const predictiveReport = () =>
  together({
    segments: dataOf(rpc('admin_auto_segments')),
    churn: dataOf(rpc('admin_churn_risk', { p_limit: 15 })),
    value: dataOf(rpc('admin_ltv_top', { p_limit: 10 })),
  });
