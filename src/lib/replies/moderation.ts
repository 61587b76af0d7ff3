import type {
  AdminCampaignRow,
  AdminSubmissionRow,
  ModPenaltyRow,
  ModScoreRow,
  PostReportRow,
  Settlement,
  TaskCampaignDetail,
  TaskCampaignRow,
  TaskDashboard,
  TaskEnrollmentRow,
  TaskScorecard,
  TaskSubmissionRow,
} from '../api/moderation/campaignRecords';
import type {
  FraudCaseRecord,
  FraudCaseRow,
  FraudCaseStatus,
  FraudFormula,
  FraudScoreRow,
} from '../api/moderation/fraudApi';
import type { ModeratorTask, ModeratorTaskAssignment, ModeratorTaskRow } from '../api/moderation/moderatorTasksApi';
import type { Reply } from './reply';

type Ended = Reply<Record<'total_paid' | 'refunded', number>>;
type FraudVote = Reply<{ action_id: string; executed: boolean; net: number; need: number }>;

/** The moderators' desk, and what the console does with moderators, tasks and fraud cases. */
export interface ModerationReplies {
  admin_apply_mod_penalty: Reply<{ penalty_id: string; shortfall: number }>;
  /** How many of them were still waiting. */
  admin_bulk_review_submissions: number;
  admin_cancel_moderator_task: Ended;
  admin_cancel_task_campaign: Ended;
  /** The new draft's id. */
  admin_create_moderator_task: string;
  admin_create_task_campaign: string;
  admin_distinct_cities: Reply<{ cities: { city_id: string; n: number }[] }>;
  admin_fraud_case_resolve: Reply<{ status: FraudCaseStatus }>;
  admin_fraud_formula: Reply<FraudFormula>;
  admin_fraud_list: Reply<{ items: FraudScoreRow[] }>;
  admin_fraud_user: Reply<FraudScoreRow>;
  admin_list_mod_penalties: ModPenaltyRow[];
  admin_list_moderator_tasks: ModeratorTask[];
  admin_list_post_reports: PostReportRow[];
  admin_list_task_assignments: ModeratorTaskAssignment[];
  admin_list_task_campaigns: AdminCampaignRow[];
  admin_list_task_submissions: AdminSubmissionRow[];
  admin_mod_scoreboard: ModScoreRow[];
  admin_open_fraud_investigation: Reply<{ case_id: string; frozen: number; listings_pulled: number }>;
  admin_publish_moderator_task: Reply;
  admin_publish_task_campaign: Reply;
  admin_resolve_report: Reply<{ status: string }>;
  admin_reverse_mod_penalty: Reply<{ refunded: number }>;
  admin_review_submission: Reply;
  admin_revoke_moderator: Reply;
  admin_settle_task_campaign: Reply<Settlement>;
  admin_task_campaign_detail: TaskCampaignDetail;
  admin_task_dashboard: TaskDashboard;
  admin_verify_moderator_task: Ended;
  admin_warn_users: Reply<{ warned: number }>;
  fraud_case_propose_action: FraudVote;
  fraud_case_vote_action: FraudVote;
  mod_list_open_reports: PostReportRow[];
  mod_report_bad_post: Reply<{ report_id: string }>;
  mod_uphold_report: Reply<{ upholds: number; consensus: boolean }>;
  mod_vote_report: Reply<{ status: string; net: number }>;
  moderator_accept_task: Reply;
  moderator_leave_task: Reply;
  moderator_list_my_tasks: ModeratorTaskRow[];
  moderator_submit_task: Reply;
  staff_fraud_case_detail: Reply<FraudCaseRecord>;
  staff_fraud_case_list: Reply<{ is_admin: boolean; items: FraudCaseRow[] }>;
  task_enroll: Reply;
  task_leave: Reply;
  task_list_open_campaigns: TaskCampaignRow[];
  task_missed_campaigns: TaskCampaignRow[];
  task_my_enrollments: TaskEnrollmentRow[];
  /** Null without a profile. */
  task_my_scorecard: TaskScorecard | null;
  task_my_submissions: TaskSubmissionRow[];
  task_submit_unit: Reply;
}
