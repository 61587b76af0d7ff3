import { adminCall } from './adminCall';
import { adminUsersByCity } from './peopleLists';

type Span = { p_from: string | null; p_to: string | null };
type Counts<Key extends string> = Record<Key, number>;
type Rows<Row> = { rows: Row[] };
type Person = { user_id: string; handle: string | null; city_name: string | null };

export type Bucket = 'day' | 'week' | 'month';
export type TopUser = Omit<Person, 'city_name'> & { full_name: string | null; city: string | null; amount: number };
export type CohortMatrix = { weeks: number } & Rows<{
  cohort_week: string;
  cohort_size: number;
  retention: Record<string, number>;
}>;

const LAST_MONTH = { p_window: 'month' };
const TOP_TEN = { ...LAST_MONTH, p_limit: 10 };

/** Waits for all of the reads, which keep their names. */
async function together<Reads extends Record<string, Promise<unknown>>>(reads: Reads) {
  const entries = await Promise.all(Object.entries(reads).map(async ([name, read]) => [name, await read]));
  return Object.fromEntries(entries) as { [Name in keyof Reads]: Awaited<Reads[Name]> };
}

export const topEarners = (span: Span, cityId: string | null = null) =>
  adminCall<Rows<TopUser>>('admin_analytics_top_earners', { ...span, p_city_id: cityId, p_limit: 25 });

export const topSpenders = (span: Span, cityId: string | null = null) =>
  adminCall<Rows<TopUser>>('admin_analytics_top_spenders', { ...span, p_city_id: cityId, p_limit: 25 });

export type PeopleSummary = Awaited<ReturnType<typeof peopleSummary>>;

export const peopleSummary = (window: string, span: Span, bucket: Bucket) =>
  together({
    growth: adminCall<{
      totals: Counts<'new_users' | 'dau_avg' | 'wau' | 'mau'>;
      /** Null where everybody joined too lately to know. */
      retention: Counts<'cohort_size'> & Record<'d1' | 'd7' | 'd30', number | null>;
    }>('admin_analytics_user_growth', { ...span, p_bucket: bucket }),
    completeness: adminCall<{ total_profiles: number; tiers: ({ tier: string } & Counts<'count' | 'pct'>)[] }>(
      'admin_analytics_completeness',
      {},
    ),
    verification: adminCall<{ levels: Counts<'level' | 'count' | 'pct'>[] }>('admin_analytics_verification', {}),
    cities: adminUsersByCity(null, window),
    earners: topEarners(span),
    spenders: topSpenders(span),
  });

export const retentionReport = () =>
  together({
    matrix: adminCall<CohortMatrix>('admin_cohort_retention_matrix', { p_weeks_back: 8 }),
    stickiness: adminCall<Counts<'dau_over_mau_pct' | 'dau' | 'mau'>>('admin_stickiness_ratio'),
    activation: adminCall<Counts<'rate_pct' | 'activated' | 'cohort'>>('admin_activation_rate', { p_window: 'week' }),
    lapsed: adminCall<Counts<'total'>>('admin_lapsed_users', { p_days_idle: 14, p_limit: 50 }),
  });

export const engagementReport = () =>
  together({
    heatmap: adminCall<{ matrix: { hours: Counts<'active'>[] }[] }>('admin_activity_heatmap', LAST_MONTH),
    adoption: adminCall<Counts<'total_users'> & Rows<{ module: string; users: number }>>(
      'admin_feature_adoption',
      LAST_MONTH,
    ),
    powerUsers: adminCall<Rows<Person & Counts<'event_count' | 'modules_touched'>>>('admin_power_users', {
      p_window: 'week',
      p_limit: 10,
    }),
    mix: adminCall<{ active_users: number; mode: Counts<string>; lang: Counts<string> }>(
      'admin_mode_lang_mix',
      LAST_MONTH,
    ),
  });

type Search = { query: string; module: string; count: number };

export const telemetryReport = () =>
  together({
    searches: adminCall<Rows<Search & Counts<'zero_result_pct'>>>('admin_top_searches', TOP_TEN),
    fruitless: adminCall<Rows<Search>>('admin_zero_result_searches', TOP_TEN),
    filters: adminCall<Rows<{ filter_key: string; module: string; count: number }>>('admin_top_filters', TOP_TEN),
    paging: adminCall<Rows<{ module: string } & Counts<`p${2 | 3 | 5}_pct`>>>('admin_pagination_depth', LAST_MONTH),
    onboarding: adminCall<Rows<{ step: string; users: number }>>('admin_onboarding_funnel', LAST_MONTH),
  });

export const acquisitionReport = () =>
  together({
    attribution: adminCall<{
      total_signups: number;
      by_source: { source: string; count: number }[];
      by_campaign: { campaign: string; count: number }[];
    }>('admin_attribution_summary', LAST_MONTH),
    /** The revenue is in whole credits. */
    cities: adminCall<
      Rows<{ city_id: string; city_name: string } & Counts<'revenue_paise' | 'signups' | 'active_users'>>
    >('admin_city_pnl', LAST_MONTH),
  });

export const predictiveReport = () =>
  together({
    segments: adminCall<Rows<{ segment: string; count: number }>>('admin_auto_segments'),
    churn: adminCall<Rows<Person & Counts<'risk_score' | 'events_30d'> & { last_event: string }>>('admin_churn_risk', {
      p_limit: 15,
    }),
    /** The projected value is in whole credits. */
    value: adminCall<Rows<Person & Counts<'tenure_days' | 'projected_ltv_paise'>>>('admin_ltv_top', { p_limit: 10 }),
  });
