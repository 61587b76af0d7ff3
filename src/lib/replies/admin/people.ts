/*
 * Types what the console reads and changes about people, from growth and retention figures to full
 * profiles and quiz answers. Small helpers carry the repetition, and procedures combine them by
 * intersection. `Rows<Person & Counts<'event_count' | 'modules_touched'>>`, for example, is an
 * object whose `rows` each hold three person fields and two numbers. Changing a helper therefore
 * changes the answer of each procedure built on it.
 */
import type { DirectoryUserRow, PostsLeftUp } from '../../api/admin/people';
import type { CohortMatrix, TopUser } from '../../api/admin/peopleInsights';
import type { UserList, UsersByCity } from '../../api/admin/peopleLists';
import type {
  AdminFullProfile,
  AdminUserRecord,
  OfferPreferenceSummary,
  QuizAnswer,
  RewardAckRecord,
  UserNeighborhoodRow,
} from '../../api/admin/personRecord';
import type {
  FinancialBehavior,
  QuizOverview,
  QuizQuestionStat,
  QuizSegmentCell,
  UserInteractionStats,
} from '../../api/admin/quizInsights';
import type { QuizOption, QuizQuestion } from '../../api/admin/quizQuestions';
import type { QuizAudienceCategory, QuizUser } from '../../api/admin/quizResponses';
import type { Reply } from '../reply';

/**
 * A union of names gives that many required numbers. Plain `string`, as in `admin_mode_lang_mix`,
 * gives an open dictionary instead, where any key is accepted.
 */
type Counts<Name extends string> = Record<Name, number>;
/**
 * Keeping the array under a field leaves room for totals beside it, as `admin_lapsed_users` does
 * with `total`.
 */
type Rows<Row> = { rows: Row[] };
/**
 * A person may have no city name, but the id and handle are required.
 */
type Person = { user_id: string; handle: string; city_name: string | null };
type Search = { query: string; module: string; count: number };

/** What the console's pages about people read and change. */
export interface PeopleReplies {
  admin_activation_rate: Counts<'rate_pct' | 'activated' | 'cohort'>;
  admin_active_users: UserList;
  /**
   * Two levels deep: each `dow` holds its own list of hours. Match on `dow` and `hour` and not on
   * array positions, since the type fixes neither length nor order.
   */
  admin_activity_heatmap: { matrix: { dow: number; hours: Counts<'hour' | 'active'>[] }[] };
  admin_analytics_completeness: { total_profiles: number; tiers: ({ tier: string } & Counts<'count' | 'pct'>)[] };
  admin_analytics_top_earners: Rows<TopUser>;
  admin_analytics_top_spenders: Rows<TopUser>;
  admin_analytics_user_growth: {
    totals: Counts<'new_users' | 'dau_avg' | 'wau' | 'mau'>;
    /** Null where everybody joined too lately to know. */
    retention: Counts<'cohort_size'> & Record<'d1' | 'd7' | 'd30', number | null>;
  };
  admin_analytics_verification: { levels: Counts<'level' | 'count' | 'pct'>[] };
  admin_attribution_summary: {
    total_signups: number;
    by_source: { source: string; count: number }[];
    by_campaign: { campaign: string; count: number }[];
  };
  admin_auto_segments: Rows<{ segment: string; count: number }>;
  /**
   * `last_event` is required here, while `admin_lapsed_users` allows null for the same field.
   */
  admin_churn_risk: Rows<Person & Counts<'risk_score' | 'events_30d'> & { last_event: string }>;
  /** The revenue is in whole credits. */
  admin_change_home_city: Reply;
  admin_city_pnl: Rows<{ city_id: string; city_name: string } & Counts<'revenue_paise' | 'signups' | 'active_users'>>;
  admin_cohort_retention_matrix: CohortMatrix;
  admin_feature_adoption: Counts<'total_users'> & Rows<{ module: string; users: number }>;
  admin_financial_behavior: FinancialBehavior;
  admin_freeze_user_wallets: Reply<{ is_frozen: boolean }>;
  admin_get_user_full_profile: Reply<AdminFullProfile>;
  admin_get_user_neighborhoods: UserNeighborhoodRow[];
  admin_get_user_reward_ack: Reply<RewardAckRecord>;
  /**
   * `total` stands beside the rows and need not equal their number as far as the type goes, so do
   * not replace it with `rows.length`.
   */
  admin_lapsed_users: Counts<'total'> & Rows<Person & { last_event: string | null }>;
  /** The projected value is in whole credits. */
  admin_ltv_top: Rows<Person & Counts<'tenure_days' | 'projected_ltv_paise'>>;
  /**
   * Both mixes are open dictionaries, so walk through their entries instead of relying on fixed
   * keys.
   */
  admin_mode_lang_mix: { active_users: number; mode: Counts<string>; lang: Counts<string> };
  admin_onboarding_funnel: Rows<{ step: string; users: number }>;
  /**
   * The template expands to `p2_pct`, `p3_pct` and `p5_pct`; another depth is added by extending
   * the number union.
   */
  admin_pagination_depth: Rows<{ module: string } & Counts<`p${2 | 3 | 5}_pct`>>;
  admin_power_users: Rows<Person & Counts<'event_count' | 'modules_touched'>>;
  admin_quiz_audience_options: { categories: QuizAudienceCategory[] };
  /**
   * A bare string, not wrapped in `Reply` as `admin_quiz_update_config` is.
   */
  admin_quiz_create_question: string;
  admin_quiz_get_user_answers: QuizAnswer[];
  admin_quiz_list_options: QuizOption[];
  admin_quiz_list_questions: QuizQuestion[];
  admin_quiz_list_users: QuizUser[];
  admin_quiz_overview: QuizOverview;
  admin_quiz_question_stats: QuizQuestionStat[];
  admin_quiz_segment_matrix: QuizSegmentCell[];
  admin_posts_left_up: PostsLeftUp;
  admin_quiz_update_config: Reply;
  admin_search_users: Reply<{ total: number; users: DirectoryUserRow[] }>;
  admin_set_user_flags: Reply;
  /**
   * `bonus` is a `Reply` of its own inside the outer one, so its outcome has to be checked
   * separately from that of the level change.
   */
  admin_set_verification_level: Reply<{ bonus: Reply<{ amount_nc: number }> }>;
  admin_signup_cohort: UserList;
  admin_stickiness_ratio: Counts<'dau_over_mau_pct' | 'dau' | 'mau'>;
  admin_top_filters: Rows<{ filter_key: string; module: string; count: number }>;
  /**
   * The same rows as `admin_zero_result_searches` with a percentage added, so code written for
   * `Search` accepts both.
   */
  admin_top_searches: Rows<Search & Counts<'zero_result_pct'>>;
  admin_user_interactions: UserInteractionStats;
  admin_user_offer_preferences: OfferPreferenceSummary;
  admin_user_profile: AdminUserRecord | null;
  admin_users_by_city: UsersByCity;
  admin_users_by_filter: UserList;
  admin_zero_result_searches: Rows<Search>;
}
