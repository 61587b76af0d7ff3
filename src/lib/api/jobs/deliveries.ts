/*
 * Carries a delivery from its creation by the sender through a rider's acceptance, the codes at
 * pickup and drop, and photo proof, or to a cancellation or no-show. Creation inserts a row
 * directly; the later steps send the delivery ID to a database procedure, which holds the rules
 * for the change. One-time codes between two parties, a search for riders and a location log stand
 * beside this flow. Lists and details are read leniently: a failed read looks like an empty
 * result.
 */
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, logged, resultOf } from '../result';
import { textOrNull } from '../rowValues';
import { jobsError, sentencesOf } from './JobsError';
import { type Maybe, requireAuth, required, safeInt, safeStr } from './values';

export type JobDeliveryRequestRow = Tables<'job_delivery_requests'>;
type Texts<Name extends string> = Partial<Record<Name, string | null>>;

const deliveries = () => supabase.from('job_delivery_requests');
/**
 * Shared by the procedures that take a delivery ID; a missing one throws before any request is
 * sent.
 */
const named = (deliveryId: Maybe<string>) => ({ p_delivery_id: required(deliveryId, 'Delivery ID required.') });

/** The caller is one of the two parties and gets the code, to say it to the other. */
export async function v2GenerateOTP(asked: Texts<'purpose' | 'partyAId' | 'partyBId' | 'relatedId'>) {
  const parameters = {
    p_purpose: asked.purpose ?? null,
    p_party_a_id: asked.partyAId ?? null,
    p_party_b_id: asked.partyBId ?? null,
    p_related_id: asked.relatedId ?? null,
  };
  return resultOf(rpc('job_v2_generate_otp', parameters), jobsError('Failed to generate OTP'));
}

export const v2VerifyOTP = ({ otpId, code }: Texts<'otpId' | 'code'>) =>
  resultOf(
    rpc('job_v2_verify_otp', { p_otp_id: otpId ?? null, p_code: safeStr(code) }),
    jobsError('OTP verification failed'),
  );

/**
 * The template type yields four names: pickupAddress, pickupNeighborhoodId, dropAddress and
 * dropNeighborhoodId.
 */
type Draft = Texts<'receiverId' | 'sourceModule' | 'sourceId' | 'feePaidBy'> &
  Texts<`${'pickup' | 'drop'}${'Address' | 'NeighborhoodId'}` | 'itemDescription' | 'itemPhoto'> & {
    estimatedWeight?: string | number | null;
    /**
     * In paise, so a fee of 45 rupees is 4500.
     */
    deliveryFeePaise?: number | null;
  };

export async function v2CreateDeliveryRequest(draft: Draft) {
  // The fields are evaluated from top to bottom, so sign-in is checked first and the first missing
  // field decides which message the caller gets. The sender is the signed-in user and can't be
  // chosen by the draft.
  const row = {
    sender_id: (await requireAuth()).id,
    receiver_id: required(draft.receiverId, 'Receiver required.'),
    source_module: draft.sourceModule || 'direct',
    source_id: textOrNull(draft.sourceId),
    pickup_address: required(draft.pickupAddress, 'Addresses required.'),
    pickup_neighborhood_id: textOrNull(draft.pickupNeighborhoodId),
    drop_address: required(draft.dropAddress, 'Addresses required.'),
    drop_neighborhood_id: textOrNull(draft.dropNeighborhoodId),
    item_description: required(draft.itemDescription, 'Item description required.'),
    item_photo: textOrNull(draft.itemPhoto),
    estimated_weight: textOrNull(draft.estimatedWeight),
    delivery_fee_paise: safeInt(draft.deliveryFeePaise),
    fee_paid_by: draft.feePaidBy || 'sender',
  };
  // Zero and negative fees are refused here, after the required texts have been checked.
  if (row.delivery_fee_paise <= 0) throw new Error('Delivery fee required.');
  // The row sets no status, so the database gives the first one, and it is read back with the ID.
  return dataOf(deliveries().insert(row).select('id, status').single(), jobsError('Failed to create delivery request'));
}

export async function v2GetMyDeliveries(status?: Maybe<string>): Promise<JobDeliveryRequestRow[]> {
  const { id } = await requireAuth();
  // One list covers all three parts that a user can play: sender, rider or receiver.
  const mine = deliveries().select().or(`sender_id.eq.${id},rider_id.eq.${id},receiver_id.eq.${id}`);
  return (await (status ? mine.eq('status', status) : mine).order('created_at', { ascending: false })).data ?? [];
}

export const v2GetDeliveryDetail = async (deliveryId: Maybe<string>) =>
  deliveryId ? (await deliveries().select().eq('id', deliveryId).maybeSingle()).data : null;

export async function v2RiderAcceptDelivery(deliveryId: Maybe<string>) {
  const refusals = sentencesOf('not_rider', 'previously_cancelled');
  return dataOf(rpc('job_v2_rider_accept_delivery', named(deliveryId)), jobsError('Accept failed', refusals));
}

/**
 * Builds the two code checks, which differ only in their procedure. The inner function is async,
 * so a missing ID or code rejects the promise and doesn't throw at the call.
 */
const handOver =
  (procedure: 'job_v2_verify_pickup_otp' | 'job_v2_verify_delivery_otp') =>
  async (deliveryId: Maybe<string>, code: Maybe<string>) => {
    const MISSING = 'Delivery ID and OTP required.';
    const given = { p_delivery_id: required(deliveryId, MISSING), p_otp: required(code, MISSING) };
    return dataOf(rpc(procedure, given), jobsError('Verification failed', sentencesOf('wrong_otp')));
  };
export const v2VerifyPickupOTP = handOver('job_v2_verify_pickup_otp');
export const v2VerifyDeliveryOTP = handOver('job_v2_verify_delivery_otp');

export async function v2DeliveryPhotoProof(
  deliveryId: Maybe<string>,
  photoType: Maybe<string>,
  photoUrl: Maybe<string>,
) {
  const MISSING = 'All fields required.';
  // Only the photo's URL is sent, so the picture must have been stored beforehand.
  const proof = {
    p_delivery_id: required(deliveryId, MISSING),
    p_photo_type: required(photoType, MISSING),
    p_photo_url: required(photoUrl, MISSING),
  };
  return dataOf(rpc('job_v2_delivery_photo_proof', proof), jobsError('Photo upload failed'));
}

/**
 * Being async, it turns the throw for a missing ID into a rejected promise.
 */
export const v2CancelDelivery = async (deliveryId: Maybe<string>, reason?: Maybe<string>) =>
  dataOf(
    rpc('job_v2_cancel_delivery', { ...named(deliveryId), p_reason: textOrNull(reason) }),
    jobsError('Cancel failed'),
  );

export const v2RiderNoshow = async (deliveryId: Maybe<string>) =>
  dataOf(rpc('job_v2_rider_noshow', named(deliveryId)), jobsError('No-show report failed'));

type Position = { latitude?: number | null; longitude?: number | null };

/**
 * A city is needed, and without one the answer is empty with no request. Neighbourhood and
 * position are optional and go as null.
 */
export async function v2ListAvailableRiders(near: Texts<'cityId' | 'neighborhoodId'> & Position & { limit?: unknown }) {
  if (!near.cityId) return [];
  const { data } = await rpc('job_v2_list_available_riders', {
    p_city_id: near.cityId,
    p_neighborhood_id: near.neighborhoodId ?? null,
    p_lat: near.latitude ?? null,
    p_lng: near.longitude ?? null,
    p_limit: safeInt(near.limit, 20),
  });
  return data ?? [];
}

export async function v2LogLocation({
  latitude,
  longitude,
  accuracy,
  source,
}: Position & { accuracy?: number; source?: string }) {
  const { id } = await requireAuth();
  // Compared with null and not by truthiness, since 0 is a real coordinate on the equator or the
  // prime meridian. A missing position ends quietly, but only after the sign-in check.
  if (latitude == null || longitude == null) return;
  const row = { user_id: id, latitude, longitude, accuracy: accuracy ?? null, source: source || 'manual' };
  // The outcome isn't returned, so callers can't tell whether the position was stored.
  await logged('[jobs] location', supabase.from('job_location_logs').insert(row));
}
