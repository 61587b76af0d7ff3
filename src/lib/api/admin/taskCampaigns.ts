/*
 * Turns loosely typed form values into arguments for the database functions behind task campaigns,
 * submissions, moderator penalties and post reports. Blank text mostly becomes null or a default,
 * while cityOf and pageOf add the city and page arguments that the lists share. Creating a
 * campaign and applying a penalty check their required fields before anything is sent. Nothing is
 * kept between calls, so the ids and statuses that listing returns have to be handed back by the
 * caller.
 */
import { rightDate } from '../../clock';
import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { type Page, pageOf, required } from '../moderation/calls';
import type { AdminSubmissionRow, RewardMode, TaskAudience, TaskType } from '../moderation/campaignRecords';
import { dataOf } from '../result';

type Text = string | null | undefined;
/**
 * Form fields deliver numbers as text, so a Figure goes through Number or String before it is
 * sent.
 */
type Figure = number | string | null | undefined;
type InCity = { cityId?: Figure };
type Verdict = 'VERIFIED' | 'REJECTED';

/**
 * Both 12 and ' 12 ' become '12'. A missing or blank city becomes null, so an empty choice in a
 * form is not sent as an empty id. Spread the result into the arguments.
 */
const cityOf = ({ cityId }: InCity) => ({ p_city_id: String(cityId ?? '').trim() || null });

type NewCampaign = InCity & {
  title: Text;
  audience?: TaskAudience;
  taskType?: TaskType;
  moduleKey?: Text;
  description?: Text;
  instructions?: Text;
  targetCount?: Figure;
  startsAt?: Text;
  endsAt: Text;
  rewardMode?: RewardMode;
  rewardCurrency?: 'NC' | 'MONEY';
  rewardAmount?: Figure;
  maxAssignees?: Figure;
  userFilters?: { min_verification_level?: number };
  autoTrack?: boolean;
  allowManual?: boolean;
  requireVerification?: boolean;
  meta?: Json;
};

/** Saves a draft, and returns its id. */
export async function adminCreateTaskCampaign(campaign: NewCampaign) {
  // The checks come before the request, so a refused campaign leaves no draft behind. As the
  // function is async, a failed check reaches the caller as a rejected promise.
  const title = required(campaign.title, 'Title required');
  const endsAt = required(campaign.endsAt, 'End date required');
  // The default is settled before the module check, so a campaign that names no type needs a
  // module as well.
  const taskType = campaign.taskType || 'CREATE_ENTRIES';
  const rewardMode = campaign.rewardMode || 'PROPORTIONAL';
  // '250' becomes 250; text that is no number gives NaN, and that becomes 0, which the reward
  // check below refuses unless the mode is NONE.
  const rewardAmount = Number(campaign.rewardAmount) || 0;
  if (taskType === 'CREATE_ENTRIES') required(campaign.moduleKey, 'Pick a module');
  // An omitted mode counts as PROPORTIONAL here, so leaving out both mode and amount is refused.
  // No reward has to be chosen outright.
  if (rewardMode !== 'NONE' && rewardAmount <= 0) throw new Error('Reward must be positive (or choose No reward)');
  // A count of 0 or '' falls back like a missing one: the target becomes 1 and the assignees 10.
  // The three switches are compared with false, so leaving one out turns it on. Without a start,
  // the present time from rightDate is used.
  return dataOf(
    rpc('admin_create_task_campaign', {
      p_title: title,
      p_audience: campaign.audience || 'MODERATOR',
      p_task_type: taskType,
      p_module_key: campaign.moduleKey || null,
      p_description: campaign.description || null,
      p_instructions: campaign.instructions || null,
      ...cityOf(campaign),
      p_target_count: Number(campaign.targetCount) || 1,
      p_starts_at: campaign.startsAt || rightDate().toISOString(),
      p_ends_at: endsAt,
      p_reward_mode: rewardMode,
      p_reward_currency: campaign.rewardCurrency || 'NC',
      p_reward_amount: rewardAmount,
      p_max_assignees: Number(campaign.maxAssignees) || 10,
      p_user_filters: campaign.userFilters ?? {},
      p_auto_track: campaign.autoTrack !== false,
      p_allow_manual: campaign.allowManual !== false,
      p_require_verification: campaign.requireVerification !== false,
      p_meta: campaign.meta ?? {},
    }),
  );
}

export const adminPublishTaskCampaign = (id: string) => dataOf(rpc('admin_publish_task_campaign', { p_id: id }));

export const adminCancelTaskCampaign = (id: string, note?: Text) =>
  dataOf(rpc('admin_cancel_task_campaign', { p_id: id, p_note: note || null }));

export const adminSettleTaskCampaign = (id: string, note?: Text) =>
  dataOf(rpc('admin_settle_task_campaign', { p_id: id, p_note: note || null }));

/**
 * Blank filters are sent as null, but a missing id stays undefined, which JSON leaves out.
 */
export const adminListTaskCampaigns = (
  query: Page & InCity & { audience?: Text; status?: Text; moduleKey?: Text; id?: string } = {},
) =>
  dataOf(
    rpc('admin_list_task_campaigns', {
      p_audience: query.audience || null,
      p_status: query.status || null,
      p_module_key: query.moduleKey || null,
      p_id: query.id,
      ...cityOf(query),
      ...pageOf(query),
    }),
  );

export const adminTaskCampaignDetail = (id: string) => dataOf(rpc('admin_task_campaign_detail', { p_id: id }));

/**
 * Keep each row's status as it was listed: adminReviewSubmission sends it back as the status that
 * was seen.
 */
export const adminListTaskSubmissions = (
  query: Page & InCity & { campaignId?: Text; status?: Text; userId?: Text; id?: string } = {},
) =>
  dataOf(
    rpc('admin_list_task_submissions', {
      p_campaign_id: query.campaignId || null,
      p_status: query.status || null,
      p_user_id: query.userId || null,
      p_id: query.id,
      ...cityOf(query),
      ...pageOf(query),
    }),
  );

/** Refused where the entry has been decided since it was seen. */
export const adminReviewSubmission = (
  { id, status }: Pick<AdminSubmissionRow, 'id' | 'status'>,
  verdict: Verdict,
  note?: Text,
) =>
  dataOf(
    rpc('admin_review_submission', {
      p_submission_id: id,
      p_verdict: verdict,
      p_note: note || null,
      p_seen_status: status,
    }),
  );

/** Returns how many of them were still waiting. */
export const adminBulkReviewSubmissions = (ids: string[], verdict: Verdict, note?: Text) =>
  dataOf(rpc('admin_bulk_review_submissions', { p_ids: ids, p_verdict: verdict, p_note: note || null }));

type NewPenalty = {
  userId: Text;
  kind?: 'NC' | 'SALARY';
  amount?: Figure;
  reason: Text;
  campaignId?: Text;
  /** The form's own, kept until it succeeds or changes: a retry after a lost answer then fines once. */
  key?: string;
};

/**
 * Being async, it turns a missing user or reason into a rejection, though both are checked while
 * the arguments are being built. The user is checked first, so with both missing only that message
 * appears.
 */
export const adminApplyModPenalty = async (penalty: NewPenalty) =>
  dataOf(
    rpc('admin_apply_mod_penalty', {
      p_user_id: required(penalty.userId, 'User required'),
      p_kind: penalty.kind || 'NC',
      p_amount: Number(penalty.amount) || 0,
      p_reason: required(penalty.reason, 'Reason required'),
      p_campaign_id: penalty.campaignId || null,
      p_key: penalty.key,
    }),
  );

export const adminReverseModPenalty = (id: string, note?: Text) =>
  dataOf(rpc('admin_reverse_mod_penalty', { p_penalty_id: id, p_note: note || null }));

export const adminListModPenalties = (query: Page & { userId?: Text } = {}) =>
  dataOf(rpc('admin_list_mod_penalties', { p_user_id: query.userId || null, ...pageOf(query) }));

export const adminTaskDashboard = (query: InCity & { from?: Text; to?: Text } = {}) =>
  dataOf(rpc('admin_task_dashboard', { ...cityOf(query), p_from: query.from || null, p_to: query.to || null }));

/**
 * Passes 100 to pageOf, where the other lists here rely on its default.
 */
export const adminModScoreboard = (query: Page & InCity = {}) =>
  dataOf(rpc('admin_mod_scoreboard', { ...cityOf(query), ...pageOf(query, 100) }));

/**
 * 'ALL' is sent as null, a missing or empty status as 'OPEN', and anything else unchanged. Leaving
 * the status out therefore narrows the list, unlike in the campaign and submission lists.
 */
export const adminListPostReports = (query: Page & InCity & { status?: Text; id?: string } = {}) =>
  dataOf(
    rpc('admin_list_post_reports', {
      p_status: query.status === 'ALL' ? null : query.status || 'OPEN',
      p_id: query.id,
      ...cityOf(query),
      ...pageOf(query),
    }),
  );

export const adminResolveReport = (id: string, verdict: 'UPHELD' | 'DISMISSED', note?: Text) =>
  dataOf(rpc('admin_resolve_report', { p_report_id: id, p_verdict: verdict, p_note: note || null }));
