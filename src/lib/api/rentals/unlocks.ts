import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { answerOf, type Id, orOlder, required, rowsOf, signedInId } from './replies';

export type RentalContactUnlock = Record<'id' | 'item_id' | 'user_id' | 'expires_at' | 'created_at', string>;

/** `maxFeeNc` is the price that was shown: a higher one is refused. */
export async function unlockRentalContact({ rentalItemId, maxFeeNc }: { rentalItemId: Id; maxFeeNc?: number | null }) {
  const asked = { p_item_id: required(rentalItemId, 'rentalItemId'), p_max_fee_nc: maxFeeNc ?? null };
  return answerOf<{ ok: true; fee_paid: number; already_unlocked: boolean; expires_at: string }>(
    orOlder(rpc('rentals_unlock_listing', asked), () => rpc('rentals_unlock_contact', asked)),
    'Failed to unlock contact',
  );
}

export const unlockRentalOwner = async ({ ownerId }: { ownerId: Id }) =>
  answerOf(rpc('rentals_unlock_owner', { p_owner_id: required(ownerId, 'ownerId') }), 'Failed to unlock owner contact');

export async function checkRentalUnlock({ itemId }: { itemId: Id }) {
  if (!itemId) return null;
  const { data } = await rpc('rentals_check_unlock', { p_item_id: itemId });
  return data as { unlocked: boolean; expires_at: string | null } | null;
}

export async function listMyRentalContactUnlocks({ limit = 200 } = {}) {
  await signedInId();
  return rowsOf<RentalContactUnlock>(
    supabase.from('rental_contact_unlocks').select('*').order('created_at', { ascending: false }).limit(limit),
    'Failed to load unlocks',
  );
}
