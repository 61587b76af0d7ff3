import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { handoverPhotosOf } from '../rentals/handoverPhotos';
import { dataOf, requireAuth } from '../result';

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

export type OpenDispute = Awaited<ReturnType<typeof listOpenDisputes>>[number];

/** Rental disputes that the reader may judge, the newest first. Names, own votes and the handover's photos are missing where their read fails. */
export async function listOpenDisputes() {
  const me = await requireAuth();
  const open = await dataOf(
    supabase
      .from('rental_disputes')
      .select(
        'id, request_id, status, reason, description, evidence_urls, response_text, response_evidence_urls, filed_by, filed_against, created_at, response_at, rental_item:rental_items (title)',
      )
      .in('status', ['open', 'responded', 'under_review'])
      .order('created_at', { ascending: false })
      .limit(50),
  );
  // The parties read their own disputes too, but have no vote on them.
  const disputes = open.filter(({ filed_by, filed_against }) => filed_by !== me && filed_against !== me);
  if (disputes.length === 0) return [];
  const parties = new Set(
    disputes.flatMap(({ filed_by, filed_against }) => [filed_by ?? [], filed_against ?? []].flat()),
  );
  const [people, votes, photos] = await Promise.all([
    supabase
      .from('profiles')
      .select('id, full_name, verification_level, reputation')
      .in('id', [...parties]),
    supabase
      .from('rental_dispute_votes')
      .select('dispute_id, vote')
      .eq('voter_id', me)
      .in(
        'dispute_id',
        disputes.map(({ id }) => id),
      ),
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
