/*
 * Wraps the backend procedures for fraud scores and fraud cases, from listing scores to proposing,
 * voting on and resolving. Each function turns its named arguments into the procedure's `p_`
 * parameters and passes the reply through `resultOf`. No state is kept here: the ids of a case and
 * of an action are what link one call to the next.
 */
import '@/design/texts/moderation/refusals';
import { rpc } from '@/lib/rpc';
import { resultOf } from '../result';

export type FraudActionType = 'deduct_cp' | 'warn' | 'unfreeze' | 'ban';
export type FraudCaseStatus = 'open' | 'resolved_penalized' | 'resolved_banned' | 'resolved_no_action';
export type FraudBand = 'low' | 'medium' | 'high' | 'critical';

export type FraudScoreRow = {
  user_id: string;
  full_name: string | null;
  fraud_score: number;
  band: FraudBand;
  home_city_id: string | null;
  verification_level: number;
  is_banned: boolean;
};
export type FraudFormula = { range: string; bands: Record<FraudBand, string>; factors: string[]; note: string };
export type FraudCaseRow = {
  id: string;
  status: FraudCaseStatus;
  trigger_module: string;
  trigger_reason: string | null;
  city_id: string;
  created_at: string;
  members: number;
  frozen: number;
  /**
   * Each figure may be absent, so it needs a fallback before it is added up or shown.
   */
  summary: { frozen?: number; listings_pulled?: number; cp_involved?: number; money_involved_paise?: number };
};
/**
 * A score row plus the person's part in this case, so `is_banned` can be true while
 * `is_banned_here` is false.
 */
export type FraudCaseMember = FraudScoreRow & {
  /** By this case, whose end then brings nothing of theirs back. */
  is_banned_here: boolean;
  role: 'poster' | 'reviewer' | 'both';
  frozen: boolean;
  link_score: number;
  cp_recent: number;
  money_inr: number;
  pending_withdraw_paise: number;
  outstanding_penalty_cp: number;
};
export type FraudAction = {
  id: string;
  action_type: FraudActionType;
  cp_amount: number;
  target_name: string | null;
  executed: boolean;
  net_votes: number;
  is_admin: boolean;
};
export type FraudCaseRecord = {
  status: FraudCaseStatus;
  /** Whom and what resolving the case sets free. */
  to_release: { people: number; listings: number };
  members: FraudCaseMember[];
  listings: { module: string; category: string | null; n: number }[];
  actions: FraudAction[];
};

// Nothing here throws for what the backend refuses: `ok` says whether the other fields came.

export async function getFraudCities() {
  // A refusal gives an empty list with `ok` false, so a caller can tell it from a successful reply
  // that holds no cities.
  const reply = await resultOf(rpc('admin_distinct_cities'));
  return { ok: reply.ok, cities: reply.ok ? reply.cities : [] };
}

export const getFraudFormula = () => resultOf(rpc('admin_fraud_formula'));

type Page = { cityId?: string | null; limit?: number; offset?: number };

/**
 * The defaults replace undefined but not null. With the usual limit of 50, the second page needs
 * an `offset` of 50, since it counts rows and not pages.
 */
export const getFraudList = ({
  cityId = null,
  minScore = 0,
  limit = 50,
  offset = 0,
}: Page & { minScore?: number } = {}) =>
  resultOf(rpc('admin_fraud_list', { p_city_id: cityId, p_min_score: minScore, p_limit: limit, p_offset: offset }));

export const getFraudUser = (userId: string) => resultOf(rpc('admin_fraud_user', { p_user_id: userId }));

export const warnUsers = ({ userIds, title, message }: { userIds: string[]; title: string; message: string }) =>
  resultOf(rpc('admin_warn_users', { p_user_ids: userIds, p_title: title, p_message: message }));

type Suspicion = { module: string; contentId: string; reason?: string | null };

export const openInvestigation = ({ module, contentId, reason = null }: Suspicion) =>
  resultOf(rpc('admin_open_fraud_investigation', { p_module: module, p_content_id: contentId, p_reason: reason }));

export const modUpholdReport = ({ module, contentId, reason = null }: Suspicion) =>
  resultOf(rpc('mod_uphold_report', { p_module: module, p_content_id: contentId, p_reason: reason }));

/**
 * The usual limit is 100 here, twice that of `getFraudList`, so the step from page to page differs
 * too: the second page starts at `offset` 100.
 */
export const fraudCaseList = ({
  status = null,
  cityId = null,
  limit = 100,
  offset = 0,
}: Page & { status?: FraudCaseStatus | null } = {}) =>
  resultOf(rpc('staff_fraud_case_list', { p_status: status, p_city_id: cityId, p_limit: limit, p_offset: offset }));

export const fraudCaseDetail = (caseId: string) => resultOf(rpc('staff_fraud_case_detail', { p_case_id: caseId }));

type Proposal = {
  caseId: string;
  targetUserId: string;
  actionType: FraudActionType;
  cpAmount?: number;
  note?: string | null;
};

/**
 * An action without an amount, such as 'warn', sends 0 rather than leaving the parameter out.
 */
export const proposeAction = ({ caseId, targetUserId, actionType, cpAmount = 0, note = null }: Proposal) =>
  resultOf(
    rpc('fraud_case_propose_action', {
      p_case_id: caseId,
      p_target: targetUserId,
      p_action_type: actionType,
      p_cp_amount: cpAmount,
      p_note: note,
    }),
  );

/**
 * Leaving `approve` out casts a vote in favour; a vote against must pass false. The id is the
 * action's, not the case's.
 */
export const voteAction = ({ actionId, approve = true }: { actionId: string; approve?: boolean }) =>
  resultOf(rpc('fraud_case_vote_action', { p_action_id: actionId, p_approve: approve }));

/**
 * The compiler accepts any string as `resolution`, unlike the closed union in `FraudCaseStatus`;
 * left out, it is sent as null.
 */
export const resolveCase = ({ caseId, resolution = null }: { caseId: string; resolution?: string | null }) =>
  resultOf(rpc('admin_fraud_case_resolve', { p_case_id: caseId, p_resolution: resolution }));
