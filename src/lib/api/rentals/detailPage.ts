import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { signedInId } from './calls';
import type { RentalRequest } from './records';

// What a rental's page reads beside the listing itself. A failure is thrown.

export const getOwnerProfile = (ownerId: string) =>
  dataOf(
    supabase
      .from('profiles')
      .select('id, full_name, avatar_url, verification_level, reputation, trust_rank, home_city_id')
      .eq('id', ownerId)
      .maybeSingle(),
    'Failed to load the owner',
  );

export const getMyLatestRentalRequest = async (itemId: string) =>
  dataOf(
    supabase
      .from('rental_requests')
      .select<'*', RentalRequest>('*')
      .match({ item_id: itemId, renter_id: await signedInId() })
      .order('created_at', { ascending: false })
      .limit(1)
      .maybeSingle(),
    'Failed to load your request',
  );

type Days = { itemId: string; unitId?: string; from: string; to: string };

/** The days on which nothing is left of the whole listing, or of the unit that is asked for. */
export async function getRentalBlockedDays({ itemId, unitId, from, to }: Days): Promise<string[]> {
  const rows = await dataOf(
    supabase
      .from('rental_availability')
      .select('blocked_date, unit_id')
      .eq('rental_item_id', itemId)
      .gte('blocked_date', from)
      .lte('blocked_date', to),
    'Failed to load the booked days',
  );
  return rows.flatMap((row) => (row.unit_id === null || row.unit_id === unitId ? (row.blocked_date ?? []) : []));
}

/** The newest first. */
export const listRentalComments = (rentalId: string, { limit = 50, offset = 0 } = {}) =>
  dataOf(
    supabase
      .from('rental_comments')
      .select('id, user_id, text, created_at')
      .eq('rental_id', rentalId)
      .order('created_at', { ascending: false })
      .order('id')
      .range(offset, offset + limit - 1),
    'Failed to load the comments',
  );

export const postRentalComment = async (rentalId: string, text: string) =>
  dataOf(
    supabase.from('rental_comments').insert({ rental_id: rentalId, user_id: await signedInId(), text }),
    'Failed to post the comment',
  );
