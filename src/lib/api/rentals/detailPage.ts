import { supabase } from '../../supabase';
import type { PartyProfile, RentalRequest } from './records';
import { answerOf, rowsOf, signedInId } from './replies';

// What a rental's page reads beside the listing itself. A failure is thrown.

export type RentalComment = { id: string; user_id: string | null; text: string; created_at: string };

export const getOwnerProfile = (ownerId: string) =>
  answerOf<PartyProfile | null>(
    supabase
      .from('profiles')
      .select('id, full_name, avatar_url, verification_level, reputation, trust_rank, home_city_id')
      .eq('id', ownerId)
      .maybeSingle(),
    'Failed to load the owner',
  );

export const getMyLatestRentalRequest = async (itemId: string) =>
  answerOf<RentalRequest | null>(
    supabase
      .from('rental_requests')
      .select('*')
      .match({ item_id: itemId, renter_id: await signedInId() })
      .order('created_at', { ascending: false })
      .limit(1)
      .maybeSingle(),
    'Failed to load your request',
  );

type Days = { itemId: string; unitId?: string; from: string; to: string };

/** The days on which nothing is left of the whole listing, or of the unit that is asked for. */
export async function getRentalBlockedDays({ itemId, unitId, from, to }: Days): Promise<string[]> {
  const rows = await rowsOf<{ blocked_date: string; unit_id: string | null }>(
    supabase
      .from('rental_availability')
      .select('blocked_date, unit_id')
      .eq('rental_item_id', itemId)
      .gte('blocked_date', from)
      .lte('blocked_date', to),
    'Failed to load the booked days',
  );
  return rows.filter(({ unit_id }) => unit_id === null || unit_id === unitId).map((row) => row.blocked_date);
}

export const listRentalComments = (rentalId: string) =>
  rowsOf<RentalComment>(
    supabase
      .from('rental_comments')
      .select('id, user_id, text, created_at')
      .eq('rental_id', rentalId)
      .order('created_at', { ascending: false })
      .limit(50),
    'Failed to load the comments',
  );

export const postRentalComment = async (rentalId: string, text: string) =>
  answerOf(
    supabase.from('rental_comments').insert({ rental_id: rentalId, user_id: await signedInId(), text }),
    'Failed to post the comment',
  );
