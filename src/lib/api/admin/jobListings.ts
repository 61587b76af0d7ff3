import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { jobsError } from '../jobs/JobsError';
import { type Maybe, nowIso, requireAuth, required, safeStr } from '../jobs/values';
import { dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { normalizeAdminJobRow } from './jobRow';

type Filters = 'cityId' | 'q' | 'employer' | 'listingId' | 'category' | 'status' | 'dateFrom' | 'dateTo' | 'sort';
type Search = Partial<Record<Filters, Maybe<string>> & Record<'limit' | 'offset', number | null>>;
type Moderation = {
  cardId: string;
  action: 'flag' | 'unflag' | 'add_note' | 'remove' | 'relist';
  reason?: Maybe<string>;
  note?: Maybe<string>;
  /** "flagged" where the list that this is decided from shows a flag. */
  seenStage?: Maybe<string>;
};

/** It never fails, and adds nothing where the backend has recorded the action itself. */
export async function logAdminAudit(action: string, targetType: string, targetId: string, details: Json = {}) {
  await rpc('job_v2_admin_audit', {
    p_action: action,
    p_target_type: targetType,
    p_target_id: targetId,
    p_details: details,
  });
}

export async function adminSearchJobs({ limit = 20, offset = 0, ...search }: Search = {}) {
  const asked = {
    p_city_id: search.cityId || null,
    p_q: search.q || null,
    p_employer: search.employer || null,
    p_listing_id: search.listingId || null,
    p_category: search.category || null,
    p_date_from: search.dateFrom || null,
    p_date_to: search.dateTo || null,
    p_status: search.status || 'active',
    p_sort: search.sort || 'recent',
    p_limit: limit,
    p_offset: offset,
  };
  const found = await dataOf(rpc('admin_jobs_search', asked), jobsError('Failed to search jobs'));
  const rows = found.flatMap((row) => normalizeAdminJobRow(row) ?? []);
  return { rows, total: rows[0]?.totalCount ?? 0 };
}

export const adminJobModerate = ({ cardId, action, reason, note, seenStage }: Moderation) =>
  dataOf(
    rpc('admin_jobs_moderate', {
      p_card_id: cardId,
      p_action: action,
      p_reason: reason || null,
      p_note: note || null,
      p_seen_stage: seenStage ?? null,
    }),
    jobsError('Action failed'),
  );

export async function v2AdminRemoveCard(cardId: Maybe<string>, reason: Maybe<string>) {
  await requireAuth();
  const id = required(cardId, 'Card ID required.');
  const removal = { status: 'removed', removal_reason: safeStr(reason), updated_at: nowIso() };
  const card = supabase.from('job_cards_v2').update(removal).eq('id', id);
  await dataOf(card.select('id').single(), jobsError('Failed to remove card'));
  await logAdminAudit('card_removed', 'job_card', id, { reason: safeStr(reason) });
  return { ok: true };
}

export async function v2AdminBanWorker(profileId: Maybe<string>, reason: Maybe<string>) {
  await requireAuth();
  const id = required(profileId, 'Profile ID required.');
  await dataOf(
    rpc('job_v2_admin_ban_worker', { p_profile_id: id, p_reason: safeStr(reason) }),
    jobsError('Failed to ban worker'),
  );
  return { ok: true };
}

/** The id is the person's, or their worker card's. */
export async function v2AdminLiftBan(userOrProfileId: Maybe<string>, reason: Maybe<string>) {
  await requireAuth();
  const id = required(userOrProfileId, 'User ID required.');
  await dataOf(
    rpc('job_v2_admin_lift_ban', { p_id: id, p_reason: safeStr(reason) }),
    jobsError('Failed to lift the ban'),
  );
  return { ok: true };
}

export async function v2AdminVerifyDocument(documentId: Maybe<string>, approve: boolean, note?: Maybe<string>) {
  await requireAuth();
  const id = required(documentId, 'Document ID required.');
  const decision = { p_document_id: id, p_approve: approve, p_note: textOrNull(note) };
  await dataOf(rpc('job_v2_admin_verify_document', decision), jobsError('Failed to verify document'));
  return { ok: true };
}

export const v2AdminUnlockTotals = () => dataOf(rpc('job_v2_admin_unlock_totals'), jobsError('Failed to load unlocks'));

export const v2AdminGetAuditLog = (limit = 100) =>
  dataOf(
    supabase.from('job_audit_log').select('*').order('created_at', { ascending: false }).limit(limit),
    jobsError('Failed to load the audit log'),
  );
