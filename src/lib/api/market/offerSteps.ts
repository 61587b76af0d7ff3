import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { fail, marketError, textOrNull } from './errors';
import type { Id } from './types';

type Of = { offerId?: Id };
type Amount = number | null | undefined;
type NewOffer = {
  listingId?: Id;
  offeredPrice?: Amount;
  /** Nobody else offers 0. */
  isFree?: boolean;
  buyerNote?: Id;
  paymentMethod?: Id;
};

const rupees = (price: Amount, refusal: string) => (price && price > 0 ? Math.round(price) : fail(refusal));
const units = (quantity: Amount) => (quantity ? Math.max(1, Math.round(quantity)) : null);
const required = (offerId: Id) => offerId || fail('Offer ID is required');

const termsOf = (offer: NewOffer, noPrice: string) => ({
  p_listing_id: offer.listingId || fail('Listing ID is required'),
  p_offered_price: offer.isFree ? 0 : rupees(offer.offeredPrice, noPrice),
  p_buyer_note: textOrNull(offer.buyerNote),
  p_payment_method: offer.paymentMethod || 'cash',
});

/** The price is for all the units. Returns the offer's id. */
export const makeOfferFromChat = async (offer: NewOffer & { quantity?: Amount } = {}) =>
  dataOf(
    rpc('marketplace_offer_from_chat', {
      ...termsOf(offer, 'Enter a valid offer price'),
      p_quantity: units(offer.quantity) ?? 1,
    }),
    marketError(),
  );

export const createOffer = async (offer: NewOffer = {}) =>
  dataOf(
    rpc('marketplace_offer_create', termsOf(offer, 'Offer price is required')),
    marketError('Failed to send offer'),
  );

type Decision = Of & { accept?: boolean; finalPrice?: Amount; seenQuantity?: Amount; declineReason?: Id };

/** Accepting names in `finalPrice` and `seenQuantity` the terms that were on the screen, and fails if they have changed. */
export const decideOffer = async (decision: Decision = {}) =>
  dataOf(
    rpc('marketplace_offer_decide', {
      p_offer_id: required(decision.offerId),
      p_accept: Boolean(decision.accept),
      p_final_price: decision.finalPrice == null ? null : Math.round(decision.finalPrice),
      p_seen_quantity: units(decision.seenQuantity),
      p_decline_reason: textOrNull(decision.declineReason),
    }),
    marketError('Failed to process offer'),
  );

export const acceptOffer = async ({ offerId, ...seen }: Of & { seenPrice?: Amount; seenQuantity?: Amount } = {}) =>
  dataOf(
    rpc('marketplace_accept_offer', {
      p_offer_id: offerId || fail('Offer ID required'),
      p_seen_price: seen.seenPrice ?? null,
      p_seen_quantity: units(seen.seenQuantity),
    }),
    marketError(),
  );

export const declineOffer = async ({ offerId, reason }: Of & { reason?: Id } = {}) =>
  dataOf(
    rpc('marketplace_decline_offer', {
      p_offer_id: offerId || fail('Offer ID required'),
      p_reason: textOrNull(reason),
    }),
    marketError(),
  );

export const sendCounterOffer = async (counter: Of & { newPrice?: Amount; newQuantity?: Amount; note?: Id } = {}) =>
  dataOf(
    rpc('marketplace_counter_offer', {
      p_offer_id: counter.offerId || fail('Offer ID required'),
      p_new_price: rupees(counter.newPrice, 'Enter a valid price'),
      p_new_quantity: units(counter.newQuantity),
      p_note: textOrNull(counter.note),
    }),
    marketError(),
  );

export const setOfferMeetup = async (meetup: Of & { location?: Id; time?: Id; note?: Id } = {}) =>
  dataOf(
    rpc('marketplace_offer_set_meetup', {
      p_offer_id: required(meetup.offerId),
      p_location: textOrNull(meetup.location) ?? fail('Meetup location is required'),
      p_time: meetup.time || null,
      p_note: textOrNull(meetup.note),
    }),
    marketError('Failed to set meetup'),
  );
export const setMeetup = setOfferMeetup;

/** The second confirmation, which answers `both_done`, books the sale. */
export const completeOffer = async ({ offerId }: Of = {}) =>
  dataOf(
    rpc('marketplace_offer_complete', { p_offer_id: required(offerId) }),
    marketError('Failed to confirm completion'),
  );

/** The other side says that the deal is done, and it isn't. */
export const denyCompletion = ({ offerId }: Of = {}) =>
  dataOf(rpc('marketplace_offer_deny', { p_offer_id: required(offerId) }), marketError());

/** The reputation that the caller loses by cancelling. */
export const getCancelCost = (offerId: string) =>
  dataOf(rpc('marketplace_offer_cancel_cost', { p_offer_id: offerId }), marketError());

export const cancelOffer = async ({ offerId, reason }: Of & { reason?: Id } = {}) =>
  dataOf(
    rpc('marketplace_offer_cancel', { p_offer_id: required(offerId), p_reason: textOrNull(reason) }),
    marketError('Failed to cancel offer'),
  );

/** Changes nothing: `completeOffer` has booked the sale. */
export const recordSale = async ({ listingId, quantitySold = 1 }: { listingId?: Id; quantitySold?: number } = {}) =>
  dataOf(
    rpc('marketplace_record_sale', {
      p_listing_id: listingId || fail('Listing ID required'),
      p_quantity_sold: quantitySold,
    }),
    marketError('Failed to record sale'),
  );

/** Each call gives a new secret, and the codes of the former one stop working. */
export const marketplaceHandoverIssueSecret = ({ offerId }: { offerId: string }) =>
  dataOf(rpc('marketplace_handover_issue_secret', { p_offer_id: offerId }), marketError("Couldn't issue handoff code"));

type TypedCode = { offerId: string; code: string; wasOffline?: boolean; clientTs?: Id };

export const marketplaceHandoverVerifyCode = ({ offerId, code, wasOffline = false, clientTs }: TypedCode) =>
  dataOf(
    rpc('marketplace_handover_verify_code', {
      p_offer_id: offerId,
      p_code: code.trim(),
      p_was_offline: wasOffline,
      p_client_ts: clientTs || null,
    }),
    marketError('Code did not match'),
  );
