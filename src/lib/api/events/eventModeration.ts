import type { Tables } from '@/lib/database';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { rightNow } from '../../clock';
import { chunk } from '../../values/chunk';
import { dataOf } from '../result';
import { friendlyFailure, type Id } from './calls';
import type { EventRow } from './eventRecords';
import type { EventEnrichment } from './eventReviews';

type WithEvent = { events: Partial<EventRow> };
type Queue = { cityId?: Id; limit?: number; offset?: number };

const CORRECTED_EVENT =
  'id, title, description, venue_name, city_id, pioneer_id, status, photos, event_occurrences, called_off_at, neighborhood_name, category_id';
const REPORTED_EVENT = `${CORRECTED_EVENT}, poster_type, video_url, address, neighborhood_id, report_count, total_votes, rsvp_count, comment_count, created_at`;

const distinct = (ids: Id[]) => [...new Set(ids.flatMap((id) => id || []))];
const ofCity = (cityId: Id) => (cityId ? { city_id: cityId } : {});

// The lookups below take one request for a whole page; one that fails leaves its fields empty.

/** Ids stand in the request's address, which has a longest length. */
const lookUp = async <Row>(ids: string[], read: (ids: string[]) => PromiseLike<{ data: Row[] | null }>) =>
  (await Promise.all(chunk(ids, 100).map(read))).flatMap(({ data }) => data ?? []);

const profilesOf = async (ids: string[]) => (await rpc('admin_get_profiles_by_ids', { p_ids: ids })).data ?? [];

async function detailedProfilesOf(ids: string[], includeWallet: boolean) {
  const profiles = await profilesOf(ids);
  const balances = includeWallet ? (await rpc('admin_get_wallet_balances', { p_user_ids: ids })).data : null;
  const neighborhoods = await lookUp(distinct(profiles.map((profile) => profile.home_neighborhood_id)), (ids) =>
    supabase.from('neighborhoods').select('id, name').in('id', ids),
  );
  return profiles.map((profile) => ({
    ...profile,
    neighborhoodName: neighborhoods.find(({ id }) => id === profile.home_neighborhood_id)?.name ?? null,
    walletNc: balances?.find(({ user_id }) => user_id === profile.id)?.balance_nc ?? null,
    accountAgeDays: profile.created_at ? Math.floor((rightNow() - Date.parse(profile.created_at)) / 86_400_000) : null,
  }));
}

/** Reports, each with its event, the people behind it and the moderators' votes so far. What waits comes oldest first. */
export async function adminListEventReports({
  cityId,
  status = 'pending',
  limit = 100,
  offset = 0,
  includeWallet = false,
  eventIds,
}: Queue & { status?: string; includeWallet?: boolean; eventIds?: string[] } = {}) {
  const all = supabase
    .from('event_reports')
    .select<string, Tables<'event_reports'> & WithEvent>(`*, events!inner(${REPORTED_EVENT})`);
  const reports = await dataOf(
    (eventIds ? all.in('event_id', eventIds) : all)
      .match({ status, ...ofCity(cityId) })
      .order('created_at', { ascending: status === 'pending' })
      .order('id')
      .range(offset, offset + limit - 1),
  );
  if (reports.length === 0) return [];
  const people = await detailedProfilesOf(
    distinct(reports.flatMap((report) => [report.reporter_id, report.events.pioneer_id])),
    includeWallet,
  );
  const votes = await lookUp(distinct(reports.map((report) => report.event_id)), (ids) =>
    supabase.from('event_report_votes').select().in('event_id', ids),
  );
  return reports.map((report) => ({
    ...report,
    reporterProfile: people.find(({ id }) => id === report.reporter_id) ?? null,
    posterProfile: people.find(({ id }) => id === report.events.pioneer_id) ?? null,
    modVotes: votes.filter((vote) => vote.event_id === report.event_id),
  }));
}

const votesOn = (enrichmentIds: string[]) =>
  lookUp(enrichmentIds, (ids) => supabase.from('event_enrichment_votes').select().in('enrichment_id', ids));

export const getEnrichmentVotes = async (enrichmentId: Id) => (enrichmentId ? votesOn([enrichmentId]) : []);

/** Who waits longest comes first. */
export async function adminListPendingEnrichments({
  cityId,
  limit = 50,
  offset = 0,
  id,
  ids = id ? [id] : undefined,
}: Queue & { id?: string; ids?: string[] } = {}) {
  const all = supabase
    .from('event_enrichments')
    .select<string, EventEnrichment & WithEvent>(`*, events!inner(${CORRECTED_EVENT})`);
  const rows = await dataOf(
    (ids ? all.in('id', ids) : all)
      .match({ status: 'pending', ...ofCity(cityId) })
      .order('created_at')
      .order('id')
      .range(offset, offset + limit - 1),
  );
  if (rows.length === 0) return [];
  const people = await profilesOf(distinct(rows.map((row) => row.enricher_id)));
  const votes = await votesOn(rows.map(({ id }) => id));
  return rows.map((row) => ({
    ...row,
    enricherProfile: people.find(({ id }) => id === row.enricher_id) ?? null,
    modVotes: votes.filter((vote) => vote.enrichment_id === row.id),
  }));
}

export async function modVoteEventReport({
  eventId,
  vote,
  reason,
}: {
  eventId: Id;
  vote?: 'keep' | 'remove';
  reason?: Id;
}) {
  if (!eventId || !vote) throw new Error('eventId and vote required');
  return dataOf(
    rpc('event_mod_vote_report', { p_event_id: eventId, p_vote: vote, p_reason: reason || null }),
    friendlyFailure,
  );
}

type EnrichmentVote = { enrichmentId: Id; vote?: 'approve' | 'reject'; reason?: Id };

export async function modVoteEnrichment({ enrichmentId, vote, reason }: EnrichmentVote) {
  if (!enrichmentId || !vote) throw new Error('enrichmentId and vote required');
  return dataOf(
    rpc('event_mod_vote_enrichment', { p_enrichment_id: enrichmentId, p_vote: vote, p_reason: reason || null }),
    friendlyFailure,
  );
}

type ReportDecision = { reportId: Id; action?: 'remove_event' | 'dismiss'; adminNote?: Id };

/** Decides all waiting reports of the report's event. */
export async function adminResolveReport({ reportId, action, adminNote }: ReportDecision) {
  if (!reportId || !action) throw new Error('reportId and action required');
  return dataOf(
    rpc('admin_event_resolve_report', {
      p_report_id: reportId,
      p_action: action,
      p_admin_note: adminNote || null,
    }),
    friendlyFailure,
  );
}

type EnrichmentDecision = { enrichmentId: Id; action?: 'approve' | 'reject'; adminNote?: Id };

export async function adminResolveEnrichment({ enrichmentId, action, adminNote }: EnrichmentDecision) {
  if (!enrichmentId || !action) throw new Error('enrichmentId and action required');
  return dataOf(
    rpc('admin_event_resolve_enrichment', {
      p_enrichment_id: enrichmentId,
      p_action: action,
      p_admin_note: adminNote || null,
    }),
    friendlyFailure,
  );
}
