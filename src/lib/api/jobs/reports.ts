/*
 * Files reports about jobs, workers or employers, takes votes and decisions on them, and reads
 * them back. The writes check their arguments first, so that a bad one throws before anything is
 * sent, and then leave the work to backend functions, whose refusals jobsError puts into words.
 * The reads go straight to the report and vote tables.
 */
import type { Database } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { jobsError, sentencesOf } from './JobsError';
import { type Maybe, requireAuth, required, safeStr } from './values';

export type JobReportRow = Database['public']['Tables']['job_reports_v2']['Row'];
export type JobVote = { voter_id: string | null; vote: string; vote_weight: number; created_at: string };
export type JobVoteResult = {
  auto_resolved: boolean;
  auto_decision: 'valid' | 'invalid' | null;
  total_valid_weight: number;
  total_invalid_weight: number;
};
type NewReport = Partial<
  Record<'targetType' | 'targetId' | 'targetOwnerId' | 'reason' | 'description', Maybe<string>>
> & {
  evidenceUrls?: Maybe<string[]>;
  /** The fee that was shown: a higher one is refused. */
  maxFeeNc?: number;
};

/**
 * Keyed by the backend's refusal code. The short balance gets a sentence of its own here, beside
 * the shared ones.
 */
const REPORT_REFUSALS = {
  ...sentencesOf(
    'daily_report_limit',
    'monthly_report_limit',
    'duplicate_report',
    'cannot_report_self',
    'description_too_short',
  ),
  insufficient_balance: 'Insufficient NC.',
};
const reports = () => supabase.from('job_reports_v2');

export async function v2FileReport({
  targetType,
  targetId,
  targetOwnerId,
  reason,
  description,
  evidenceUrls,
  maxFeeNc,
}: NewReport) {
  if (!targetType || !targetId) throw new Error('Report target required.');
  required(reason, 'Report reason required.');
  // Counted after trimming, so 19 letters followed by spaces are still too short.
  if (safeStr(description).length < 20) throw new Error('Description must be at least 20 characters.');
  // Without a separate owner, the target's own id goes in as the owner's. A missing fee limit is
  // sent as null, but a shown fee of 0 stays 0 and so remains a limit.
  const report = {
    p_target_type: targetType,
    p_target_id: targetId,
    p_target_owner_id: targetOwnerId || targetId,
    p_reason: safeStr(reason),
    p_description: safeStr(description),
    p_evidence_urls: evidenceUrls ?? [],
    p_max_fee_nc: maxFeeNc ?? null,
  };
  return dataOf(rpc('job_v2_file_report', report), jobsError('Failed to file report', REPORT_REFUSALS));
}

export async function v2ModVoteReport(reportId: Maybe<string>, vote: string, note?: Maybe<string>) {
  const id = required(reportId, 'Report ID required.');
  if (vote !== 'valid' && vote !== 'invalid') throw new Error("Vote must be 'valid' or 'invalid'.");
  const given = { p_report_id: id, p_vote: vote, p_note: textOrNull(note) };
  return dataOf(rpc('job_v2_mod_vote_report', given), jobsError('Vote failed'));
}

export async function v2AdminResolveReport(reportId: Maybe<string>, decision: string, note?: Maybe<string>) {
  const id = required(reportId, 'Report ID required.');
  // An admin has a third choice, 'inconclusive', which a moderator's vote above doesn't accept.
  if (!['valid', 'invalid', 'inconclusive'].includes(decision)) throw new Error('Invalid decision.');
  const verdict = { p_report_id: id, p_decision: decision, p_note: textOrNull(note) };
  return dataOf(rpc('job_v2_admin_resolve_report', verdict), jobsError('Resolution failed'));
}

export async function v2GetMyReports(limit = 50): Promise<JobReportRow[]> {
  const user = await requireAuth();
  // Only the data is read here, so a query that fails gives an empty list, just as having filed no
  // reports does.
  return (
    (await reports().select('*').eq('reporter_id', user.id).order('created_at', { ascending: false }).limit(limit))
      .data ?? []
  );
}

/** The oldest first, each with its votes. */
export const v2GetPendingReports = ({
  limit = 50,
  offset = 0,
  id,
}: {
  limit?: number;
  /**
   * Counted from 0, and range() includes both ends: offset 50 with limit 50 asks for rows 50 to
   * 99. The second ordering by id fixes the place of reports with the same created_at, so that a
   * row doesn't move between pages.
   */
  offset?: number;
  /**
   * Narrows the same queue: a report with any other status than the two listed isn't found by its
   * id either.
   */
  id?: string;
} = {}) =>
  dataOf(
    reports()
      .select('*, votes:job_report_votes(voter_id, vote, vote_weight, created_at)')
      .in('status', ['pending', 'mod_review'])
      .match(id ? { id } : {})
      .order('created_at')
      .order('id')
      .range(offset, offset + limit - 1),
    jobsError('Failed to load reports'),
  );

export async function v2GetReportsForTarget(
  targetType: Maybe<string>,
  targetId: Maybe<string>,
): Promise<JobReportRow[]> {
  if (!targetType || !targetId) return [];
  // 'employer' is looked up as 'employer_profile', while every other type passes unchanged. The
  // newest report comes first.
  const { data } = await reports()
    .select('*')
    .eq('target_type', targetType === 'employer' ? 'employer_profile' : targetType)
    .eq('target_id', targetId)
    .order('created_at', { ascending: false });
  return data ?? [];
}

export async function v2GetReportVotes(reportId: Maybe<string>): Promise<JobVote[]> {
  if (!reportId) return [];
  const votes = supabase.from('job_report_votes').select('voter_id, vote, vote_weight, created_at');
  return dataOf(votes.eq('report_id', reportId).order('created_at'), jobsError('Failed to load votes'));
}
