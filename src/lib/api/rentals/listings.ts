import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { chunk } from '../../values/chunk';
import { indiaDay } from '../../values/dates';
import { dataOf } from '../result';
import { type Id, orOlder, required } from './calls';
import type { RentalCardRow } from './records';

/** Servers refuse longer ones. */
const IDS_IN_ADDRESS = 100;

const cards = () => supabase.from('v_rental_items_card').select<'*', RentalCardRow>('*');

export async function listRentalsForCity({
  cityId,
  limit = 200,
  offset = 0,
  status = 'available',
  isActive = true,
}: {
  cityId: Id;
  limit?: number;
  offset?: number;
  status?: string;
  isActive?: boolean;
}) {
  const first = Math.max(0, offset);
  return dataOf(
    cards()
      .eq('city_id', required(cityId, 'cityId'))
      .eq('is_active', isActive)
      .eq('status', status)
      .or(`active_until.is.null,active_until.gte.${indiaDay()}`)
      .order('created_at', { ascending: false })
      .order('id')
      .range(first, first + limit - 1),
    'Failed to load rentals',
  );
}

export type RentalSearch = {
  cityId: string;
  category?: Id;
  neighborhoodId?: Id;
  maxPricePaise?: number | null;
  availableNow?: boolean;
  search?: Id;
  offset?: number;
  limit?: number;
};

/** A page of the browse screen. A procedure, because the search also looks into descriptions, which no card holds. */
export const browseRentals = (asked: RentalSearch) =>
  dataOf(
    rpc('rentals_browse', {
      p_city_id: asked.cityId,
      p_category: asked.category || null,
      p_neighborhood_id: asked.neighborhoodId || null,
      p_max_price_paise: asked.maxPricePaise ?? null,
      p_available_now: asked.availableNow ?? false,
      p_search: asked.search || null,
      p_offset: asked.offset ?? 0,
      p_limit: asked.limit ?? 20,
    }),
    'Failed to load rentals',
  );

/** In the order of the ids, without those that are not live. */
export async function getRentalCards(ids: string[], fallback = 'Failed to load rentals') {
  const parts = chunk(ids, IDS_IN_ADDRESS).map((part) => dataOf(cards().in('id', part), fallback));
  const rows = (await Promise.all(parts)).flat();
  return ids.flatMap((id) => rows.find((row) => row.id === id) ?? []);
}

export const getRentalDetail = async (itemId: Id) =>
  itemId ? dataOf(rpc('rentals_item_detail', { p_item_id: itemId }), 'Failed to load rental') : null;

/** Throws an error with `locked` where the caller has not unlocked the listing. */
export async function getRentalFullItem({ id }: { id: Id }) {
  const call = rpc('rentals_get_full_item', { p_item_id: required(id, 'id') });
  return dataOf(call, 'Failed to load rental').catch((error) => {
    const isLocked = error.code === '42501' || /insufficient_privilege|item is locked/i.test(error.message);
    throw isLocked ? Object.assign(new Error('locked'), { locked: true }) : error;
  });
}

export async function getRentalTeaser({ id }: { id: Id }) {
  const itemId = required(id, 'id');
  return dataOf(
    orOlder(supabase.from('v_rental_items_teaser').select<'*', RentalCardRow>('*').eq('id', itemId).maybeSingle(), () =>
      cards().eq('id', itemId).maybeSingle(),
    ),
    'Failed to load rental teaser',
  );
}

export const getMyRentalItems = () => dataOf(rpc('rentals_my_items'), 'Failed to load your listings');
