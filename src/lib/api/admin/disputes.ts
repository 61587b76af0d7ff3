import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';

export const DISPUTE_PAGE_SIZE = 20;
export const SHORTEST_NOTE = 10;

export type AdminRentalDispute = Awaited<ReturnType<typeof adminFetchDisputes>>[number];

/** The newest first, in pages from 0. Names, votes and photos are missing where their read fails. */
export async function adminFetchDisputes({ statusFilter = 'all', pageNum = 0 } = {}) {
  const all = supabase
    .from('rental_disputes')
    .select(
      'id, status, reason, description, response_text, created_at, response_at, resolved_at, filed_by, filed_against, request_id, resolution, resolution_note, rental_request:rental_requests (id, status, start_date, end_date, rental_item:rental_items (id, title))',
    );
  const statuses = statusFilter === 'open' ? ['open', 'under_review'] : [statusFilter];
  const first = pageNum * DISPUTE_PAGE_SIZE;
  const disputes = await dataOf(
    (statusFilter === 'all' ? all : all.in('status', statuses))
      .order('created_at', { ascending: false })
      .order('id')
      .range(first, first + DISPUTE_PAGE_SIZE - 1),
  );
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
      .in(
        'dispute_id',
        disputes.map(({ id }) => id),
      )
      .order('created_at'),
    supabase
      .from('rental_handover_photos')
      .select('id, request_id, photo_url, photo_type, handover_stage')
      .in(
        'request_id',
        disputes.map(({ request_id }) => request_id),
      )
      .order('created_at'),
  ]);
  return disputes.map((dispute) => ({
    ...dispute,
    filer_profile: people.data?.find(({ id }) => id === dispute.filed_by) ?? null,
    accused_profile: people.data?.find(({ id }) => id === dispute.filed_against) ?? null,
    votes: (votes.data ?? []).filter(({ dispute_id }) => dispute_id === dispute.id).map(({ vote }) => vote),
    handover_photos: (photos.data ?? []).filter(({ request_id }) => request_id === dispute.request_id),
  }));
}

export async function adminResolveDispute({
  disputeId,
  outcome,
  adminNotes,
}: Record<'disputeId' | 'outcome' | 'adminNotes', string>) {
  const note = adminNotes.trim();
  if (note.length < SHORTEST_NOTE) throw new Error(`Admin notes must be at least ${SHORTEST_NOTE} characters`);
  return dataOf(
    rpc('rentals_admin_resolve_dispute', { p_dispute_id: disputeId, p_outcome: outcome, p_resolution_note: note }),
  );
}
