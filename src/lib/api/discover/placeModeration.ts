import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { dataOf, refusal, resultOf } from '../result';
import { type DiscoverPlace, friendlyFailure, normalizePlaces, type PlaceRow, safeNum } from './placeRecords';

type Id = string | null | undefined;
/** A page by its number, or by how many rows lie before it. */
type Queue = { cityId?: Id; page?: number; pageSize?: number; offset?: number; status?: string };

const queuePage = ({ cityId, page = 1, pageSize = 20, offset, status = 'pending' }: Queue) => ({
  p_city_id: cityId || null,
  p_status: status || null,
  p_limit: pageSize,
  p_offset: offset ?? (page - 1) * pageSize,
});

// The three lists throw where the read fails: a queue that could not be read must not look clear.

/** The places that wait for votes, the oldest first. */
/** What the city can vote on. An admin also decides what has run out of votes. */
export async function adminListPendingPlaces({
  cityId,
  page = 1,
  pageSize = 20,
  offset = (page - 1) * pageSize,
  forAdmin = false,
}: Omit<Queue, 'status'> & { forAdmin?: boolean } = {}): Promise<DiscoverPlace[]> {
  const all = supabase.from('discover_places').select<'*', PlaceRow>('*');
  let places = forAdmin
    ? all.in('status', ['pending', 'in_review', 'expired_review']).eq('is_pulled', false)
    : all.eq('is_waiting', true);
  if (cityId) places = places.eq('city_id', cityId);
  const waiting = places
    .order('created_at')
    .order('id')
    .range(offset, offset + pageSize - 1);
  return normalizePlaces(await dataOf(waiting));
}

export async function adminListDiscoverReports(queue: Queue = {}) {
  const reports = await dataOf(rpc('admin_discover_list_reports', queuePage(queue)));
  return reports.map((row) => ({ ...row, id: row.report_id }));
}
export type PlaceReportRow = Awaited<ReturnType<typeof adminListDiscoverReports>>[number];

export async function adminListPendingCorrections({ id, ...queue }: Queue & { id?: string } = {}) {
  const corrections = await dataOf(rpc('admin_discover_list_corrections', { ...queuePage(queue), p_id: id }));
  return corrections.map((row) => ({ ...row, id: row.correction_id, explanation: row.correction_note }));
}
export type PlaceCorrectionRow = Awaited<ReturnType<typeof adminListPendingCorrections>>[number];

type ReportDecision = { reportId: Id; action?: string; adminNote?: string | null };

/** 'remove_place' confirms the report and takes the place down in one step, or does neither. */
export async function adminResolveDiscoverReport({ reportId, action = 'dismiss', adminNote }: ReportDecision) {
  if (!reportId) return refusal('Missing report ID');
  const removes = action === 'remove_place' || action === 'remove';
  return resultOf(
    rpc('admin_discover_resolve_report', {
      p_report_id: reportId,
      p_resolution: removes ? 'remove' : action === 'confirm' ? 'confirm' : 'dismiss',
      p_note: adminNote || (removes ? 'Removed via moderator report resolution' : null),
    }),
    friendlyFailure,
  );
}

type CorrectionDecision = { correctionId: Id; action?: string; cpAward?: number; adminNote?: string | null };

export async function adminResolveCorrection({
  correctionId,
  action = 'approve',
  cpAward = 5,
  adminNote,
}: CorrectionDecision) {
  if (!correctionId) return refusal('Missing correction ID');
  return resultOf(
    rpc('admin_discover_resolve_correction', {
      p_correction_id: correctionId,
      p_resolution: action,
      p_cp_award: safeNum(cpAward),
      p_note: adminNote || null,
    }),
    friendlyFailure,
  );
}
