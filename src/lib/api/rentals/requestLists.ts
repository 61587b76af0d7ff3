import { openChannel } from '../../liveChannel';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type Id, signedInId } from './calls';
import type { PartyProfile, RentalRequest, RentalRequestStatus } from './records';

const ITEM =
  'id, title, photos, price_per_day_paise, security_deposit_paise, category, subcategory, listing_kind, city_id, owner_id';
const WITH_ITEM = `*, rental_items!inner(${ITEM})`;
const PARTY =
  'id, full_name, avatar_url, verification_level, reputation, trust_rank, home_city_id, home_city:cities!profiles_home_city_id_fkey (name_hi)';
/** Both people, what the caller can do now, and what staff have decided. */
export const WITH_STEPS = `*, owner_profile:profiles!owner_id(${PARTY}), renter_profile:profiles!renter_id(${PARTY}), rental_steps, rental_disputes(*)`;
const WITH_TERMS = `${WITH_STEPS}, rental_wait, rental_items!inner(${ITEM}, deposit_mode, payment_mode, terms_text)`;
const WITH_RENTER = `${WITH_ITEM}, profiles!rental_requests_renter_id_fkey(id, full_name, avatar_url, verification_level, reputation)`;

const UNDER_WAY: RentalRequestStatus[] = ['deposit_paid', 'handoff_unverified', 'active', 'return_initiated'];
const NEWEST_FIRST = { ascending: false };

const requests = <Row = RentalRequest>(columns: string) =>
  supabase.from('rental_requests').select<string, Row>(columns);
const eitherSide = (me: string) => `renter_id.eq.${me},owner_id.eq.${me}`;

/** Null also for staff, who may read a disputed request but have no seat in its chat. */
export async function getRentalRequestById({ requestId }: { requestId: Id }) {
  if (!requestId) return null;
  const me = await signedInId();
  const request = await dataOf(
    requests(`${WITH_STEPS}, rental_still_out, rental_items!inner(${ITEM})`).eq('id', requestId).maybeSingle(),
    'Failed to load this request',
  );
  return request && [request.renter_id, request.owner_id ?? request.rental_items?.owner_id].includes(me)
    ? request
    : null;
}

export const listMyRentalRequestsAsRenter = async ({ limit = 50, offset = 0 } = {}) =>
  dataOf(
    requests(WITH_ITEM)
      .eq('renter_id', await signedInId())
      .order('created_at', NEWEST_FIRST)
      .range(offset, offset + limit - 1),
    'Failed to load your requests',
  );

export const listMyIncomingRequests = async ({ limit = 50, offset = 0 } = {}) =>
  dataOf(
    requests<RentalRequest & { profiles: Omit<PartyProfile, 'trust_rank' | 'home_city_id'> | null }>(WITH_RENTER)
      .eq('owner_id', await signedInId())
      .order('created_at', NEWEST_FIRST)
      .range(offset, offset + limit - 1),
    'Failed to load incoming requests',
  );

export const listMyActiveRentals = async ({ limit = 50 } = {}) =>
  dataOf(
    requests(WITH_ITEM)
      .or(eitherSide(await signedInId()))
      .in('status', ['approved', ...UNDER_WAY])
      .order('updated_at', NEWEST_FIRST)
      .limit(limit),
    'Failed to load active rentals',
  );

export async function listMyRentalRequests({ limit = 50 } = {}) {
  await signedInId();
  return dataOf(requests('*').order('created_at', NEWEST_FIRST).limit(limit), 'Failed to load requests');
}

type Requests = ReturnType<typeof requests<RentalRequest>>;

type Page = { limit?: number; offset?: number };

/**
 * Those that wait for the reader, then those that wait for the other side, then what has ended; of each the newest first. An
 * owner is asked for an answer, and a renter for all that comes after it.
 */
async function listEnriched(
  { limit = 50, offset = 0 }: Page,
  filter: (all: Requests, me: string) => Requests,
  bookedFirst = false,
) {
  const me = await getCachedUserId();
  if (!me) return [];
  return dataOf(
    filter(requests(WITH_TERMS), me)
      .order('is_closed')
      .order('is_booked', { ascending: !bookedFirst })
      .order('created_at', NEWEST_FIRST)
      .order('id')
      .range(offset, offset + limit - 1),
    'Failed to load requests',
  );
}

export const listMyRequestsEnriched = (page: Page = {}) =>
  listEnriched(page, (all, me) => all.eq('renter_id', me), true);

export const listMyIncomingEnriched = (page: Page = {}) => listEnriched(page, (all, me) => all.eq('owner_id', me));

export const listActiveEnriched = (page: Page = {}) =>
  listEnriched(page, (all, me) => all.or(eitherSide(me)).in('status', UNDER_WAY).is('cancel_requested_at', null));

/** How much each of the person's lists holds, as only a page of each is read. */
export const countMyRentals = () => dataOf(rpc('rentals_my_counts'), 'Failed to load requests');

/**
 * Calls the listener for every change of the caller's requests, or of one of them. Returns a function that stops it.
 */
export function onRentalRequestChange(channelName: string, onChange: (row: RentalRequest) => void, requestId?: string) {
  const rows = { schema: 'public', table: 'rental_requests', ...(requestId && { filter: `id=eq.${requestId}` }) };
  return openChannel(channelName, (channel) =>
    channel
      .on<RentalRequest>('postgres_changes', { event: 'INSERT', ...rows }, (change) => onChange(change.new))
      .on<RentalRequest>('postgres_changes', { event: 'UPDATE', ...rows }, (change) => onChange(change.new)),
  );
}
