/*
 * Types the answers for the jobs area: cards, applications, hiring chats, deliveries, ratings,
 * fees and their admin side. Names starting with `job_v2_`, `job_v3_`, `hire_` and `jobs_` stand
 * side by side, and some of them share one answer type, so code may move between them without
 * changing how it reads the result. Local aliases hold the shapes used more than once, and `Pick`
 * or `Omit` cut partial answers from the full types. Edit an alias only after looking at each
 * procedure that uses it, as they all change with it.
 */
import type { JobReviewRow } from '../api/admin/jobCatalogue';
import type { PenaltyConfigRow } from '../api/admin/jobPenalties';
import type { FeeGridRow } from '../api/admin/jobPrices';
import type { PenaltyResult } from '../api/admin/penalty';
import type { HireUrgentAlert } from '../api/hireAlerts';
import type { BridgeRule, BridgeWorker } from '../api/jobs/bridges';
import type {
  ApplicationStatus,
  JobCardDetailV3,
  JobCardRow,
  JobPay,
  JobSearchCard,
  JobUnlockQuote,
  ListedWorker,
  WorkerSearchCard,
} from '../api/jobs/cardTypes';
import type { JobCategoryRequestRow, JobCategoryRow } from '../api/jobs/categoryRequests';
import type { InboxApplication, InboxFolder } from '../api/jobs/employerInbox';
import type { HireConversationRow, HireConversationView, HireDoor, HireMessage } from '../api/jobs/hireChat';
import type { JobPromoStats, JobsHub } from '../api/jobs/hub';
import type { JobInvite } from '../api/jobs/invitations';
import type { MyWorkRow } from '../api/jobs/myWork';
import type { CreatedJobCard, TextRiskScan } from '../api/jobs/posting';
import type { PublicJobProfile } from '../api/jobs/publicProfile';
import type { RatingDirection, RatingParameter, RatingStatus } from '../api/jobs/ratings';
import type { JobVoteResult } from '../api/jobs/reports';
import type { ApplicantCardView, EmployerCardV3, WorkerCardV3 } from '../api/jobs/workerCards';
import type { Reply } from './reply';

/**
 * Four required fees and a `source`. The source is an open string, so a `switch` over it needs a
 * default.
 */
type ResolvedFees = Record<
  'gig_post_fee_nc' | 'regular_post_fee_nc' | 'worker_unlock_fee_nc' | 'employer_unlock_fee_nc',
  number
> & { source: string };
/**
 * Both keys may be null, so the parameters can come without a scope or a role to name.
 */
type Questions = { scope_key: string | null; role_key: string | null; parameters: RatingParameter[] };
/**
 * Answers both `job_v2_submit_rating` and `job_v3_submit_rating`, so the two have to keep the same
 * fields.
 */
type SubmittedRating = Reply<{ overall: number; both_rated: boolean }>;
/**
 * Two separate flags: the type does not tie `completed` to `both_confirmed`, so read the one that
 * is meant.
 */
type Completion = Reply<{ completed: boolean; both_confirmed: boolean }>;
/**
 * Shared by the five delivery steps that report a new status; `job_v2_delivery_photo_proof`
 * answers with a bare `Reply`. The status is an open string, so the compiler does not check
 * comparisons with it.
 */
type Delivery = Reply<{ status: string }>;
/**
 * Cuts partial answers from one card: `Hidden` names the fields left out and `More` the fields
 * added. By default `never` hides nothing and `unknown` adds nothing, since intersecting with
 * `unknown` changes no type. `Omit` alone would accept a misspelt name, but the `keyof` bound
 * makes it fail to compile.
 */
type MyWorkerCard<Hidden extends keyof WorkerCardV3 = never, More = unknown> = Reply<
  Omit<WorkerCardV3, Hidden> & More,
  { is_me: boolean }
>;

export interface JobsReplies {
  admin_jobs_moderate: Reply<{ action: string }>;
  admin_jobs_penalize: Reply<PenaltyResult>;
  /**
   * A job card with its employer's fields on the same level. Wallet, rating and hires may be null,
   * while `employer_reputation`, `employer_trust` and `employer_vl` are plain numbers here, unlike
   * their counterparts in the `Poster` type of the other modules' searches.
   */
  admin_jobs_search: (JobCardRow &
    Record<'employer_name' | 'employer_avatar' | 'employer_home_city' | 'admin_note', string | null> &
    Record<'employer_wallet_nc' | 'employer_rating' | 'employer_hires', number | null> &
    Record<'employer_reputation' | 'employer_trust' | 'employer_vl' | 'report_count' | 'total_count', number> & {
      employer_banned: boolean;
      is_pulled: boolean;
    })[];
  /** A rule that nobody fits has a row of its own, without a worker. */
  app_v3_suggest_bridges: (BridgeRule & (BridgeWorker | Record<keyof BridgeWorker, null>))[];

  hire_confirm_completion: Completion;
  /**
   * The null sits inside the reply, so a good answer may still hold no alert.
   */
  hire_get_alert_receipt: Reply<{ alert: HireUrgentAlert | null }>;
  hire_get_conversation: Reply<HireConversationView>;
  hire_get_my_conversations: Reply<{ conversations: HireConversationRow[] }>;
  hire_get_pending_urgent_alerts: { ok: true; alerts: HireUrgentAlert[] };
  hire_mark_read: Reply<{ marked: number }>;
  hire_propose_deal: Reply<{ deal_id: string; status: string }>;
  /**
   * `engagement_id` may be null whatever the status, so check it before opening an engagement.
   */
  hire_respond_deal: Reply<{ status: string; engagement_id: string | null }>;
  hire_respond_urgent_alert: Reply;
  hire_send_message: Reply<{ message: HireMessage }>;
  /**
   * `already_ringing` tells an alert that was under way from a new one, and `remaining` comes in
   * both cases.
   */
  hire_send_urgent_alert: Reply<{ already_ringing: boolean; remaining: number }>;
  hire_start_conversation: Reply<{ conversation_id: string; resumed: boolean }>;

  job_v2_add_card_comment: Reply<{ comment_id: string }>;
  job_v2_add_profile_comment: Reply<{ id: string }>;
  job_v2_admin_decide_category_request: Reply<{ status: string }>;
  job_v2_admin_penalty: Reply<{ deducted: number }>;
  job_v2_admin_resolve_report: Reply<{ decision: string }>;
  job_v2_admin_unlock_totals: { unlocks: number; revenue_nc: number };
  job_v2_advanced_search_workers: ListedWorker[];
  /**
   * Picked from the configuration row, so the types of these five fields, including whether they
   * may be null, follow it.
   */
  job_v2_apply_config_penalty: Reply<
    Pick<PenaltyConfigRow, 'config_key' | 'reputation_change' | 'nc_change' | 'rating_change' | 'extra_action'>
  >;
  job_v2_apply_to_card: Reply<{ application_id: string; status: ApplicationStatus }>;
  job_v2_bulk_set_application_status: Reply<{ count: number }>;
  job_v2_cancel_delivery: Delivery;
  job_v2_complete_engagement: Completion;
  job_v2_cross_module_suggest: ListedWorker[];
  job_v2_delivery_photo_proof: Reply;
  /**
   * Three parts of the card that `job_v3_employer_card` gives whole.
   */
  job_v2_employer_analytics: Reply<Pick<EmployerCardV3, 'is_me' | 'employer' | 'activity'>>;
  job_v2_employer_inbox: InboxApplication[];
  job_v2_file_report: Reply<{ report_id: string; fee_nc: number }>;
  job_v2_generate_otp: Reply<{ otp_id: string; code: string; expires_at: string }>;
  job_v2_get_category_requests: JobCategoryRequestRow[];
  job_v2_get_engagement_rating_status: RatingStatus | null;
  /**
   * A search card with one more field, so components made for `JobSearchCard` can draw it
   * unchanged.
   */
  job_v2_get_feed_activities: (JobSearchCard & { activity_type: string })[];
  job_v2_get_my_worker_card: MyWorkerCard;
  job_v2_get_public_profile: Reply<PublicJobProfile>;
  job_v2_like_comment: Reply;
  job_v2_list_cards: JobSearchCard[];
  job_v2_list_workers: ListedWorker[];
  job_v2_mod_vote_report: Reply<JobVoteResult>;
  job_v2_multi_city_cards: JobCardRow[];
  /**
   * Leaves out six parts, so reading `reviews` or `contact` from this answer fails to compile.
   */
  job_v2_my_skill_stats: MyWorkerCard<'worker' | 'reviews' | 'contact' | 'has_contact' | 'can_see_contact' | 'mine'>;
  job_v2_promo_stats: JobPromoStats;
  job_v2_reply_card_comment: Reply;
  job_v2_reply_to_comment: Reply;
  job_v2_rider_accept_delivery: Delivery;
  job_v2_rider_noshow: Delivery;
  /**
   * `unknown` fills the first place so that the second can be given; the `count` belongs to that
   * second shape.
   */
  job_v2_safe_disable_skill: Reply<unknown, { count: number }>;
  /**
   * Brings the card's places along with the new status: with `hired_count` 2 and `openings` 3, one
   * is left.
   */
  job_v2_set_application_status: Reply<{
    status: ApplicationStatus;
    card_full: boolean;
    hired_count: number;
    openings: number;
  }>;
  job_v2_submit_category_request: Reply<{ request_id: string }>;
  job_v2_submit_rating: SubmittedRating;
  job_v2_suggest_riders_for_marketplace: ListedWorker[];
  job_v2_suggest_workers_for_event: ListedWorker[];
  job_v2_toggle_role_availability: Reply;
  /**
   * Both shapes carry `fee`, and the second adds `balance`: with a fee of 50 and a balance of 20
   * the caller can show that 30 is lacking.
   */
  job_v2_unlock_card: Reply<
    { already_unlocked: boolean; fee: number; tx_id?: string | null },
    { fee: number; balance: number }
  >;
  job_v2_verify_delivery_otp: Delivery;
  job_v2_verify_otp: Reply;
  job_v2_verify_pickup_otp: Delivery;
  job_v2_vote_category_request: Reply;
  job_v2_withdraw_application: Reply;
  job_v2_worker_category_jobs: Reply<{
    /**
     * Five named columns and the pay fields, not a whole `JobCardRow`; do not pass these where a
     * full row is expected.
     */
    jobs: (JobPay & Pick<JobCardRow, 'id' | 'title' | 'role' | 'neighborhood_id' | 'created_at'>)[];
  }>;
  /**
   * Passes `never` to keep the whole card and adds two numbers to it.
   */
  job_v2_worker_dashboard: MyWorkerCard<never, { applications: number; active_engagements: number }>;
  /**
   * Leaves out four parts but keeps `worker` and `reviews`, which `job_v2_my_skill_stats` drops.
   */
  job_v2_worker_portfolio: MyWorkerCard<'contact' | 'has_contact' | 'can_see_contact' | 'mine'>;

  job_v3_admin_clear_city_override: Reply<ResolvedFees>;
  job_v3_admin_fee_grid: FeeGridRow[];
  /**
   * Gives the fees in the shape of `job_v3_resolve_fees`, so one reader serves both.
   */
  job_v3_admin_set_fees: Reply<ResolvedFees>;
  job_v3_call_off_work: Reply;
  job_v3_dispute_work: Reply;
  job_v3_give_in: Reply;
  job_v3_work_goes_on: Reply;
  job_v3_applicant_card: Reply<ApplicantCardView>;
  /**
   * `Partial` lets a status be missing, so read each count with a fallback such as `?? 0`.
   */
  job_v3_applicants_by_status: Partial<Record<ApplicationStatus, number>>;
  job_v3_card_detail: Reply<JobCardDetailV3>;
  job_v3_chat_for_engagement: Reply<HireDoor>;
  job_v3_create_card: Reply<CreatedJobCard>;
  job_v3_employer_card: Reply<EmployerCardV3>;
  /**
   * Contains all that `job_v3_rating_schema` gives, so a form that draws `Questions` works with
   * either. The rest belongs to one engagement, and `closes_at` is required.
   */
  job_v3_engagement_rating_schema: Reply<
    Questions &
      Record<'category_group' | 'role' | 'closes_at', string> & {
        direction: RatingDirection;
        already_rated: boolean;
        /** Whether silence counts as a rating. */
        has_default: boolean;
      }
  >;
  job_v3_hub: JobsHub;
  job_v3_inbox_folders: InboxFolder[];
  job_v3_invite_worker: Reply<{ invite_id: string; already_invited: boolean }>;
  job_v3_my_invites: JobInvite[];
  job_v3_my_work: MyWorkRow[];
  /**
   * Seven required numbers, so each badge can be drawn without a fallback.
   */
  job_v3_my_work_counts: Record<
    'applications' | 'invites' | 'awaiting_me' | 'posts' | 'live_posts' | 'board' | 'alerts',
    number
  >;
  job_v3_open_application_chat: Reply<HireDoor>;
  job_v3_promote_category_request: Reply<{ status: string }>;
  job_v3_rating_schema: Reply<Questions>;
  job_v3_reclassify_card: Reply;
  /**
   * A part of what `job_v3_create_card` gives; the other fields of a new card cannot be read after
   * a repost.
   */
  job_v3_repost_card: Reply<Pick<CreatedJobCard, 'id' | 'status' | 'expires_at'>>;
  job_v3_resolve_fees: ResolvedFees;
  /**
   * `status` and `job_card_id` keep the types they have in `JobInvite`, so a listed invitation can
   * be updated from them.
   */
  job_v3_respond_invite: Reply<Pick<JobInvite, 'status' | 'job_card_id'>>;
  job_v3_review_queue: JobReviewRow[];
  job_v3_save_search: Reply<{ id: string }>;
  job_v3_save_skill: Reply<{ id: string }>;
  job_v3_scan_text: TextRiskScan;
  job_v3_search_cards: JobSearchCard[];
  job_v3_search_workers: WorkerSearchCard[];
  job_v3_submit_rating: SubmittedRating;
  /**
   * Adds the flag on the same level as the card, so a list can mark who has been invited without
   * asking again.
   */
  job_v3_suggest_workers: (WorkerSearchCard & { already_invited: boolean })[];
  job_v3_sync_taxonomy: Reply<Record<'inserted' | 'updated' | 'deactivated', number>>;
  /**
   * `db_version` is a number like the row counts beside it, so compare it as a number and not as
   * text.
   */
  job_v3_taxonomy_status: Record<'db_version' | 'active_rows' | 'group_rows' | 'role_rows' | 'admin_rows', number>;
  job_v3_unlock_quote: Reply<JobUnlockQuote>;
  job_v3_upsert_category: Reply<JobCategoryRow>;
  job_v3_worker_card: MyWorkerCard;

  /**
   * The same answer as `jobs_create_paid` and `job_v3_create_card`, so what follows a posting can
   * be shared by all three.
   */
  jobs_create: Reply<CreatedJobCard>;
  jobs_create_paid: Reply<CreatedJobCard>;
  jobs_list: JobSearchCard[];
}
