/*
 * Holds the fixed choices and the row shapes for campaigns, submissions, reports, penalties and
 * scores. One table of modules feeds both the list of choices and the lookup from a stored key to
 * its database table, and the keys of the reward modes give the type that the campaign terms use.
 * Those terms are the common base of the campaign rows and of an enrollment's row, so a field
 * added there appears in all of them. Apart from the lookup there is no logic here.
 */
import type { ItemModule } from '@/constants/modules';

/**
 * The outer names are those of `ItemModule`, while `key` is a second spelling, the one
 * `moduleTable` compares with: `jobs` goes with 'job', `news` with 'citynews'. `satisfies` makes
 * the compiler demand an entry for each `ItemModule`, and `as const` keeps the strings literal in
 * the derived types.
 */
const MODULES = {
  rentals: { key: 'rental', label: 'Rental', table: 'rental_items' },
  market: { key: 'marketplace', label: 'Marketplace', table: 'marketplace_listings' },
  jobs: { key: 'job', label: 'Jobs', table: 'job_cards_v2' },
  discover: { key: 'discover', label: 'Discover', table: 'discover_places' },
  events: { key: 'event', label: 'Events', table: 'events' },
  news: { key: 'citynews', label: 'City News', table: 'city_news_posts' },
} as const satisfies Record<ItemModule, object>;

/** What a campaign or a report can be about. */
export const TASK_MODULES = Object.values(MODULES);

/**
 * Searches by `key`, not by the outer name: 'job' gives 'job_cards_v2', but 'jobs' gives null, as
 * do null, undefined and unknown keys.
 */
export const moduleTable = (moduleKey?: string | null) =>
  TASK_MODULES.find(({ key }) => key === moduleKey)?.table ?? null;

/**
 * `as const` keeps each `key` a literal, and `RewardMode` is built from them, so a mode added here
 * widens that type by itself.
 */
export const REWARD_MODES = [
  { key: 'PROPORTIONAL', label: 'Proportional', hint: 'Reward × verified/target (e.g. 3/5 done → 60%)' },
  { key: 'PER_UNIT', label: 'Per unit', hint: 'Reward × each verified entry (capped at target)' },
  { key: 'ALL_OR_NOTHING', label: 'All or nothing', hint: 'Full reward only if target reached' },
  { key: 'NONE', label: 'No reward', hint: 'Unpaid task (recognition only)' },
] as const;

export type RewardMode = (typeof REWARD_MODES)[number]['key'];
export type TaskAudience = 'MODERATOR' | 'USER';
export type TaskType = 'CREATE_ENTRIES' | 'REPORT_BAD_POSTS' | 'CUSTOM';
export type SubmissionStatus = 'PENDING' | 'VERIFIED' | 'REJECTED' | 'CANCELLED';

/** Amounts are whole credits, or paise where the currency is MONEY. */
export type CampaignTerms = {
  title: string;
  task_type: TaskType;
  module_key: string | null;
  status: 'DRAFT' | 'ACTIVE' | 'SETTLED' | 'CANCELLED';
  target_count: number;
  reward_mode: RewardMode;
  reward_currency: 'NC' | 'MONEY';
  reward_amount: number;
  ends_at: string;
  /** Whether posts in the module count by themselves. */
  auto_track: boolean;
};
/**
 * Stays private to this module: callers get it either with `am_enrolled` or, for admins, with the
 * unit counts and the budget.
 */
type Campaign = CampaignTerms & {
  id: string;
  audience: TaskAudience;
  description: string | null;
  instructions: string | null;
  city_id: string | null;
  max_assignees: number;
  enrolled_count: number;
  published_at: string | null;
  starts_at: string;
};
export type TaskCampaignRow = Campaign & { am_enrolled: boolean };
export type AdminCampaignRow = Campaign & { pending_units: number; verified_units: number; budget_amount: number };

/**
 * Carries the campaign's terms beside the enrollment, so `status` is the campaign's and
 * `enrollment_status` the person's own. The two unions differ: only an enrollment can be 'LEFT',
 * only a campaign 'DRAFT'.
 */
export type TaskEnrollmentRow = CampaignTerms & {
  enrollment_id: string;
  campaign_id: string;
  enrollment_status: 'ACTIVE' | 'LEFT' | 'SETTLED' | 'CANCELLED';
  enrolled_at: string;
  verified_count: number;
  submitted_count: number;
  rejected_count: number;
  /** Before penalties. */
  projected_payout: number;
  payout_amount: number;
  penalty_amount: number;
};

export type TaskSubmissionRow = {
  id: string;
  status: SubmissionStatus;
  source: 'AUTO' | 'MANUAL' | 'REPORT';
  entry_title: string;
  note: string | null;
  city_id: string;
  created_at: string;
  review_note: string | null;
};
export type AdminSubmissionRow = TaskSubmissionRow & {
  campaign_title: string;
  campaign_status: AdminCampaignRow['status'];
  user_handle: string;
  module_key: string | null;
};

export type PostReportRow = {
  id: string;
  status: 'OPEN' | 'UPHELD' | 'DISMISSED';
  /**
   * Limited to the outer names such as 'jobs', whereas `module_key` and `entry_table` are plain
   * strings that the compiler does not check.
   */
  module: ItemModule;
  module_key: string;
  entry_table: string;
  entry_id: string;
  entry_title: string;
  city_id: string;
  reason: string;
  details: string | null;
  reporter_handle: string | null;
  created_at: string;
  uphold_votes: number;
  dismiss_votes: number;
  my_vote: 'UPHOLD' | 'DISMISS' | null;
  /** Filed by the caller, who has no vote on it. */
  is_mine?: boolean;
};

type Penalty = { kind: 'NC' | 'SALARY'; amount: number; reason: string; status: 'APPLIED' | 'REVERSED' };
export type ModPenaltyRow = Penalty & { id: string; shortfall: number; created_at: string };

export type TaskScorecard = {
  contribution_score: number;
  total_earned_nc: number;
  /** In paise. */
  total_earned_inr: number;
  reports_upheld: number;
  reports_open: number;
  recent_contribution: { points: number; reason: string; at: string }[];
  penalties: (Penalty & { at: string })[];
};

/**
 * Turns a union of names into an object type with a number under each: `Counts<'open' | 'upheld'>`
 * is `{ open: number; upheld: number }`.
 */
type Counts<Name extends string> = Record<Name, number>;
type InCity = { city_id: string | null };

export type TaskCampaignDetail = {
  city_rollup: (InCity & Counts<'verified' | 'pending' | 'participants' | 'projected_payout'>)[];
  /** `projected` is after penalties. */
  participants: (InCity & { enrollment_id: string; user_id: string; handle: string } & Counts<
      'verified' | 'submitted' | 'rejected' | 'penalty' | 'payout' | 'projected'
    >)[];
};
export type Settlement = Counts<'participants' | 'total_paid' | 'refunded'>;
export type TaskDashboard = {
  totals: Counts<'active_campaigns' | 'escrow_held'>;
  units: Counts<'pending' | 'verified' | 'rejected'>;
  reports: Counts<'open' | 'upheld'>;
  paid_out: number;
  by_city: (InCity & { city_name: string | null } & Counts<'participants' | 'pending' | 'verified' | 'paid'>)[];
};
export type ModScoreRow = InCity & {
  user_id: string;
  handle: string;
  name: string | null;
  is_moderator: boolean;
} & Counts<
    | 'contribution_score'
    | 'verified_units'
    | 'pending_units'
    | 'active_enrollments'
    | 'total_paid'
    | 'total_penalties'
    | 'reports_upheld'
    | 'reports_dismissed'
  >;
