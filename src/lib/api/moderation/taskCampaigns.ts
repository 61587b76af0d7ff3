/*
 * Wraps the `task_*` and `mod_*` database procedures through which a user finds and joins
 * campaigns, hands in work, and reports bad posts or votes on such reports. Each function maps its
 * arguments to the procedure's `p_` parameters and gives the call to `dataOf`. Optional text that
 * is empty goes out as null, and nothing is kept between calls.
 */
import type { Json } from '@/lib/database';
import { rpc } from '@/lib/rpc';
import { dataOf } from '../result';
import { type Page, pageOf, required } from './calls';
import { moduleTable, type TaskAudience } from './campaignRecords';

type Text = string | null | undefined;
type Query = Page & { audience?: TaskAudience | null };

export const listOpenCampaigns = (query: Query = {}) =>
  dataOf(rpc('task_list_open_campaigns', { p_audience: query.audience || null, ...pageOf(query) }));

/**
 * Without an audience this asks for 'USER', whereas `listOpenCampaigns` sends null.
 */
export const missedCampaigns = (query: Query = {}) =>
  dataOf(rpc('task_missed_campaigns', { p_audience: query.audience || 'USER', ...pageOf(query) }));

export const enrollInCampaign = (id: string) => dataOf(rpc('task_enroll', { p_campaign_id: id }));

export const leaveCampaign = (id: string) => dataOf(rpc('task_leave', { p_campaign_id: id }));

/**
 * Asks for one page of 1000 from the start and takes no paging arguments, so a caller can't reach
 * a later page.
 */
export const myEnrollments = (filter?: 'ALL' | 'ACTIVE' | 'DONE', audience?: TaskAudience | null) =>
  dataOf(
    rpc('task_my_enrollments', { p_filter: filter || 'ALL', p_audience: audience || null, p_limit: 1000, p_offset: 0 }),
  );

/**
 * The optional texts go through `||`, so '' becomes null. `proof` goes through `??`, so only null
 * or undefined becomes `{}` and a value such as 0 or false is sent as it is.
 */
type Claim = { campaignId: string; entryTable?: Text; entryId?: Text; note?: Text; proof?: Json };

/** `entryId` may be the entry's share link. */
export const submitTaskUnit = (claim: Claim) =>
  dataOf(
    rpc('task_submit_unit', {
      p_campaign_id: claim.campaignId,
      p_entry_table: claim.entryTable || null,
      p_entry_id: claim.entryId || null,
      p_note: claim.note || null,
      p_proof: claim.proof ?? {},
    }),
  );

export const mySubmissions = (id: string) => dataOf(rpc('task_my_submissions', { p_campaign_id: id }));

export const myScorecard = () => dataOf(rpc('task_my_scorecard'));

export type BadPostReport = {
  moduleKey: string;
  entryId: Text;
  reason: Text;
  details?: Text;
  campaignId?: Text;
  evidence?: Json;
};

/**
 * The table is derived from the module key, so a caller names only the module. As the function is
 * async, anything thrown while the arguments are built becomes a rejected promise.
 */
export const reportBadPost = async (report: BadPostReport) =>
  dataOf(
    rpc('mod_report_bad_post', {
      p_module_key: report.moduleKey,
      p_entry_table: required(moduleTable(report.moduleKey), 'Pick a module'),
      p_entry_id: required(report.entryId, 'Entry ID required'),
      p_reason: required(report.reason, 'Reason required'),
      p_details: report.details || null,
      p_campaign_id: report.campaignId || null,
      p_evidence: report.evidence ?? {},
    }),
  );

export const listOpenReports = (page: Page = {}) => dataOf(rpc('mod_list_open_reports', pageOf(page)));

export const voteOnReport = (id: string, vote: string, comment?: Text) =>
  dataOf(rpc('mod_vote_report', { p_report_id: id, p_vote: vote, p_comment: comment || null }));
