/*
 * Unlocks the contact of a rental or of an owner, and reads what is unlocked. The unlocking calls
 * carry the highest fee accepted, where a missing one goes as null and 0 stays 0.
 */
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type Id, orOlder, required, signedInId } from './calls';

/** `maxFeeNc` is the price that was shown: a higher one is refused. */
export async function unlockRentalContact({ rentalItemId, maxFeeNc }: { rentalItemId: Id; maxFeeNc?: number | null }) {
  const asked = { p_item_id: required(rentalItemId, 'rentalItemId'), p_max_fee_nc: maxFeeNc ?? null };
  return dataOf(
    orOlder(rpc('rentals_unlock_listing', asked), () => rpc('rentals_unlock_contact', asked)),
    'Failed to unlock contact',
  );
}

export const unlockRentalOwner = async ({ ownerId, maxFeeNc }: { ownerId: Id; maxFeeNc?: number | null }) =>
  dataOf(
    rpc('rentals_unlock_owner', { p_owner_id: required(ownerId, 'ownerId'), p_max_fee_nc: maxFeeNc ?? null }),
    'Failed to unlock owner contact',
  );

/**
 * Without an item nothing is asked. The reply doesn't pass through `dataOf`, so an error inside it
 * isn't thrown.
 */
export async function checkRentalUnlock({ itemId }: { itemId: Id }) {
  if (!itemId) return null;
  const { data } = await rpc('rentals_check_unlock', { p_item_id: itemId });
  return data;
}

export async function listMyRentalContactUnlocks({ limit = 200 } = {}) {
  // Awaited for its failure, not its value: if it rejects, the query isn't started.
  await signedInId();
  return dataOf(
    supabase.from('rental_contact_unlocks').select('*').order('created_at', { ascending: false }).limit(limit),
    'Failed to load unlocks',
  );
}
