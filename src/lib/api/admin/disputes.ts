import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { chunk } from '../../values/chunk';
import { handoverPhotosOf } from '../rentals/handoverPhotos';
import { dataOf } from '../result';

export const SHORTEST_NOTE = 10;

export type AdminDispute = Awaited<ReturnType<typeof adminFetchDisputes>>[number];

/**
 * Of rentals and the marketplace. What waits comes first, the oldest on top; then what was decided last. Names, votes and
 * photos are missing where their read fails.
 */
export async function adminFetchDisputes({ statusFilter = 'all', limit = 20, offset = 0 } = {}) {
  const all = supabase.from('all_disputes').select('id');
  const statuses = statusFilter === 'open' ? ['open', 'under_review'] : [statusFilter];
  const found = await dataOf(
    (statusFilter === 'all' ? all : all.in('status', statuses))
      .order('resolved_at', { ascending: false, nullsFirst: true })
      .order('created_at')
      .order('id')
      .range(offset, offset + limit - 1),
  );
  // Their ids stand in the address of each read below, which has a longest length.
  const parts = chunk(
    found.flatMap(({ id }) => id ?? []),
    100,
  );
  return (await Promise.all(parts.map(disputesOf))).flat();
}

export const adminFetchDispute = async (id: string) => (await disputesOf([id]))[0];

/** In the order of their ids. */
async function disputesOf(ids: string[]) {
  if (ids.length === 0) return [];
  const found = (await Promise.all([rentalDisputes(ids), marketDisputes(ids)])).flat();
  const parties = new Set(found.flatMap(({ filed_by, filed_against }) => [filed_by ?? [], filed_against ?? []].flat()));
  const [people, votes, photos] = await Promise.all([
    supabase
      .from('profiles')
      .select('id, full_name, verification_level, reputation')
      .in('id', [...parties]),
    supabase.from('rental_dispute_votes').select('dispute_id, vote').in('dispute_id', ids).order('created_at'),
    handoverPhotosOf(found.flatMap(({ request_id }) => request_id ?? [])),
  ]);
  return found
    .map((dispute) => ({
      ...dispute,
      filer_profile: people.data?.find(({ id }) => id === dispute.filed_by) ?? null,
      accused_profile: people.data?.find(({ id }) => id === dispute.filed_against) ?? null,
      votes: (votes.data ?? []).filter(({ dispute_id }) => dispute_id === dispute.id).map(({ vote }) => vote),
      handover_photos: photos.filter(({ request_id }) => request_id === dispute.request_id),
    }))
    .sort((one, other) => ids.indexOf(one.id) - ids.indexOf(other.id));
}

const rentalDisputes = async (ids: string[]) =>
  (
    await dataOf(
      supabase
        .from('rental_disputes')
        .select(
          'id, status, reason, description, evidence_urls, response_text, response_evidence_urls, created_at, response_at, auto_close_at, resolved_at, filed_by, filed_against, request_id, resolution, resolution_note, rental_request:rental_requests (id, status, start_date, end_date, deposit_amount_paise, deposit_promised_at, deposit_received_at, deposit_returned_at, is_closed, renter_completed, picked_up_at, ended_by, rental_item:rental_items (id, title))',
        )
        .in('id', ids),
    )
  ).map((dispute) => ({ ...dispute, module: 'rentals' as const, offer: null }));

type Offer = { final_price_inr: number | null; meetup_time: string | null; listing: { title: string } | null };

const marketDisputes = async (ids: string[]) =>
  (
    await dataOf(
      supabase
        .from('marketplace_disputes')
        .select(
          'id, status, reason, description, evidence_urls, response_text, response_evidence_urls, created_at, response_at:responded_at, auto_close_at, resolved_at, filed_by, filed_against, resolution, resolution_note, offer:marketplace_offers (final_price_inr, meetup_time, listing:marketplace_listings (title))',
        )
        .in('id', ids)
        .overrideTypes<{ offer: Offer }[]>(),
    )
  ).map((dispute) => ({ ...dispute, module: 'market' as const, request_id: null, rental_request: null }));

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
