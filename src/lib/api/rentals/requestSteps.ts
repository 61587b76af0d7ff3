/*
 * Sends the steps of a rental request, from asking through deposit and return to completion or
 * cancelling, to backend functions. Both ways of creating one build their arguments with
 * `requestParameters`; the later steps start from `of` and add what else they need. Each reply
 * goes through `dataOf`, which gives the data or throws. The sentence passed along serves an error
 * without a message of its own, while a reply of `{ ok: false }` is worded from its own fields. No
 * state is kept and no order of steps is checked here.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { type Id, orOlder, required } from './calls';

type OfRequest = { requestId: Id };
type NewRequest = { itemId: Id; startDate?: Id; endDate?: Id; note?: Id };

/**
 * Picks the id alone out of whatever a step was asked with, so that spreading the result can't
 * hand a note or a flag to the backend under its own name. It runs inside async functions: should
 * it throw, the caller gets a rejected promise.
 */
const of = ({ requestId }: OfRequest) => ({ p_request_id: required(requestId, 'requestId') });

/**
 * Empty text counts as not given, so a cleared date field sends null just as a missing one does.
 * The four fields are taken by name, so a `unitId` in the same object isn't passed on.
 */
const requestParameters = ({ itemId, startDate, endDate, note }: NewRequest) => ({
  p_item_id: required(itemId, 'itemId'),
  p_start_date: startDate || null,
  p_end_date: endDate || null,
  p_note: note || null,
});

export async function createRentalRequest(request: NewRequest) {
  const parameters = requestParameters(request);
  // The dates are tested as they were given, so '' fails like undefined. The item id has gone
  // through `required` before this.
  if (!request.startDate || !request.endDate) throw new Error('Start and end dates are required');
  return dataOf(rpc('rentals_request_create', parameters), 'Failed to create rental request');
}

/** What the renter has read and agreed to: nobody is bound to what the owner has written since. */
export type SeenTerms = { rentPaise: number; depositPaise: number; terms: string | null };

/** Without dates it is an enquiry. */
export async function createRentalRequestV2({ seen, ...request }: NewRequest & { unitId?: Id; seen?: SeenTerms }) {
  // Kept apart from `agreed` because the older function is called with these four alone: on that
  // path neither the unit nor the seen terms are sent.
  const parameters = requestParameters(request);
  // `??` keeps a seen deposit of 0 paise as 0, where `||` would turn it into null, the value for a
  // sum that wasn't passed.
  const agreed = {
    p_unit_id: request.unitId || null,
    p_seen_rent_paise: seen?.rentPaise ?? null,
    p_seen_deposit_paise: seen?.depositPaise ?? null,
    p_seen_terms: seen?.terms ?? null,
  };
  return dataOf(
    orOlder(rpc('rentals_request_create_v2', { ...parameters, ...agreed }), () =>
      rpc('rentals_request_create', parameters),
    ),
    'Failed to create rental request',
  );
}

/**
 * The unit goes as trimmed text, " B2 " as "B2". A missing one is sent as empty text, not as null
 * like the notes of other steps.
 */
export const assignRequestUnit = async (asked: OfRequest & { unitRef?: Id }) =>
  dataOf(
    rpc('rentals_request_assign_unit', { ...of(asked), p_unit_ref: asked.unitRef?.trim() ?? '' }),
    "Couldn't save that",
  );

/**
 * A reason is sent along with an approval too, not just with a refusal.
 */
export const ownerDecideRentalRequest = async (asked: OfRequest & { approve: boolean; reason?: Id }) =>
  dataOf(
    rpc('rentals_request_owner_decide', { ...of(asked), p_approve: asked.approve, p_reason: asked.reason || null }),
    'Failed to update request',
  );

export const acceptRentalAgreement = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_accept_agreement', of(asked)), 'Failed to update request');

/** `seenTotalPaise` is the sum that was read: a newer offer is refused. */
export const acceptRentalOffer = async (asked: OfRequest & { seenTotalPaise?: number | null }) =>
  dataOf(
    rpc('rentals_request_accept_offer', { ...of(asked), p_seen_total_paise: asked.seenTotalPaise ?? null }),
    'Failed to update request',
  );

export const confirmRentalVisit = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_confirm_visit', of(asked)), 'Failed to update request');

export const promiseCashDeposit = async (asked: OfRequest & { note?: Id }) =>
  dataOf(
    rpc('rentals_request_promise_cash_deposit', { ...of(asked), p_note: asked.note || null }),
    'Failed to pay deposit',
  );

export const payDeposit = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_pay_deposit', of(asked)), 'Failed to pay deposit');

export const sendDepositReminder = async (asked: OfRequest & { note?: Id }) =>
  dataOf(
    rpc('rentals_request_deposit_reminder', { ...of(asked), p_note: asked.note || null }),
    'Failed to update request',
  );

/**
 * Shares its sentence with `confirmCashDeposit` but calls another backend function, so that
 * sentence alone doesn't tell which of them failed.
 */
export const confirmCashReceived = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_confirm_cash_received', of(asked)), 'Failed to confirm cash deposit');

export const confirmCashDeposit = async (asked: OfRequest) =>
  dataOf(rpc('rentals_confirm_cash_deposit', of(asked)), 'Failed to confirm cash deposit');

export const activateRental = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_activate', of(asked)), 'Failed to activate rental');

export const confirmCashRent = async (asked: OfRequest) =>
  dataOf(rpc('rentals_confirm_cash_rent', of(asked)), 'Failed to confirm cash rent payment');

export const ackRentRelease = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_ack_rent_release', of(asked)), "Couldn't release rent");

export const initiateReturn = async (asked: OfRequest & { returnNote?: Id }) =>
  dataOf(
    rpc('rentals_request_initiate_return', { ...of(asked), p_return_note: asked.returnNote || null }),
    'Failed to initiate return',
  );

export const confirmReturn = async (asked: OfRequest & { conditionNote?: Id }) =>
  dataOf(
    rpc('rentals_request_confirm_return', { ...of(asked), p_condition_note: asked.conditionNote || null }),
    'Failed to confirm return',
  );

export const completeRentalRequest = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_complete', of(asked)), 'Failed to complete request');

/** The deposit isn't back. */
export const sayNotYet = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_not_yet', of(asked)), 'Failed to update request');

/** The thing isn't back, or the stay goes on. */
export const sayNotOver = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_not_over', of(asked)), 'Failed to update request');

/** The status stays as it was while a deposit has still to be returned. */
export const cancelRentalRequest = async (asked: OfRequest & { reason?: Id }) =>
  dataOf(rpc('rentals_request_cancel', { ...of(asked), p_reason: asked.reason || null }), 'Failed to cancel request');

export const ownerReturnedCash = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_owner_returned_cash', of(asked)), 'Failed to update request');

export const renterConfirmedCashReturn = async (asked: OfRequest) =>
  dataOf(rpc('rentals_request_renter_confirmed_cash_return', of(asked)), 'Failed to update request');
