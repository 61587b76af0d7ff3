import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { chunk } from '@/lib/values/chunk';
import { normalizePlaces, type PlaceRow } from '../discover/placeRecords';
import { adminListEventReports, adminListPendingEnrichments } from '../events/eventModeration';
import { handoverPhotosOf } from '../rentals/handoverPhotos';
import { dataOf, requireAuth } from '../result';

/** `offset` counts the rows before the page. */
export type DeskPage = { cityId?: string | null; offset?: number; limit: number };
type Reading<Row> = (ids: string[]) => Promise<Row[]>;

/**
 * A page of what a city's moderators vote on: first what waits for the reader's vote, the longest waiting on top, then the
 * rest. `read` counts what lies in the page, also where it has been decided before its row could be read.
 */
async function toVoteOn<Row extends { id: string }>(
  queue: 'places' | 'corrections' | 'events' | 'disputes',
  { cityId, offset = 0, limit }: DeskPage,
  rowsOf: Reading<Row>,
) {
  const cases = await dataOf(
    supabase
      .from('votes_to_cast')
      .select('id')
      .match({ queue, ...(cityId && { city_id: cityId }) })
      .order('answered_at', { nullsFirst: true })
      .order('since')
      .order('id')
      .range(offset, offset + limit - 1),
  );
  const ids = cases.map(({ id }) => String(id));
  // They stand in an address, which has a longest length.
  const rows = (await Promise.all(chunk(ids, 100).map(rowsOf))).flat();
  return { rows: ids.flatMap((id) => rows.filter((row) => row.id === id)), read: ids.length };
}

/** New places, each with the reader's vote. */
export const placesToVoteOn = ({ userId, ...page }: DeskPage & { userId?: string }) =>
  toVoteOn('places', page, async (ids) => {
    const [places, votes] = await Promise.all([
      dataOf(supabase.from('discover_places').select<'*', PlaceRow>('*').in('id', ids)),
      readOwnPlaceVotes(userId, ids),
    ]);
    return normalizePlaces(places).map((place) => ({ ...place, myVote: votes.get(place.id) }));
  });

export const correctionsToVoteOn = (page: DeskPage) =>
  toVoteOn('corrections', page, (ids) => adminListPendingEnrichments({ ids, limit: ids.length }));

/** Events that people have reported, each with all its reports. */
export const reportedEvents = (page: DeskPage) =>
  toVoteOn('events', page, async (eventIds) => {
    const reports = await adminListEventReports({ eventIds, limit: 1000 });
    return eventIds.flatMap((id) => {
      const ofEvent = reports.filter(({ event_id }) => event_id === id);
      const [first] = ofEvent;
      return first
        ? [{ id, event: first.events, posterProfile: first.posterProfile, modVotes: first.modVotes, reports: ofEvent }]
        : [];
    });
  });

/** The reader's votes on some places, by place. A failed read gives none: a second vote is refused anyway. */
export async function readOwnPlaceVotes(userId: string | undefined, placeIds: string[]) {
  const { data, error } =
    userId && placeIds.length > 0
      ? await supabase
          .from('discover_reviews')
          .select('place_id, vote, vote_weight')
          .eq('reviewer_id', userId)
          .in('place_id', placeIds)
      : { data: [], error: null };
  if (error) console.warn('[moderator/places] preload votes failed:', error.message);
  return new Map(data?.map((row) => [row.place_id, { vote: String(row.vote), weight: Number(row.vote_weight) }]));
}

export type OpenDispute = Awaited<ReturnType<typeof listOpenDisputes>>['rows'][number];

/** Rental disputes that the reader may judge. Names, own votes and the handover's photos are missing where their read fails. */
export const listOpenDisputes = (page: DeskPage) => toVoteOn('disputes', page, disputesWithIds);

async function disputesWithIds(ids: string[]) {
  const me = await requireAuth();
  const disputes = await dataOf(
    supabase
      .from('rental_disputes')
      .select(
        'id, request_id, status, reason, description, evidence_urls, response_text, response_evidence_urls, filed_by, filed_against, created_at, response_at, rental_item:rental_items (title)',
      )
      .in('id', ids),
  );
  const parties = new Set(
    disputes.flatMap(({ filed_by, filed_against }) => [filed_by ?? [], filed_against ?? []].flat()),
  );
  const [people, votes, photos] = await Promise.all([
    supabase
      .from('profiles')
      .select('id, full_name, verification_level, reputation')
      .in('id', [...parties]),
    supabase.from('rental_dispute_votes').select('dispute_id, vote').eq('voter_id', me).in('dispute_id', ids),
    handoverPhotosOf(disputes.map(({ request_id }) => request_id)),
  ]);
  return disputes.map((dispute) => ({
    ...dispute,
    filer_profile: people.data?.find(({ id }) => id === dispute.filed_by),
    accused_profile: people.data?.find(({ id }) => id === dispute.filed_against),
    handover_photos: photos.filter(({ request_id }) => request_id === dispute.request_id),
    my_vote: votes.data?.find(({ dispute_id }) => dispute_id === dispute.id)?.vote,
  }));
}

export const voteOnDispute = (disputeId: string, vote: string, notes: string | null) =>
  dataOf(rpc('rentals_moderator_vote_dispute', { p_dispute_id: disputeId, p_vote: vote, p_notes: notes }));
