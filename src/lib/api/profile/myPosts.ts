import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { getMyRentalItems } from '../rentals/listings';
import type { RentalItem } from '../rentals/records';
import { dataOf } from '../result';

/** The person's own rental listings with their stock. Where the stock can't be read they come without it. */
export async function getMyRentalsWithStock(): Promise<RentalItem[]> {
  if (!(await getCachedUserId())) return [];
  const items = await getMyRentalItems();
  if (items.length === 0) return items;
  const ids = items.map(({ id }) => id);
  const { data: stock } = await supabase.from('v_rental_item_inventory').select().in('item_id', ids);
  return items.map((item) =>
    Object.assign(
      item,
      stock?.find((row) => row.item_id === item.id),
    ),
  );
}

/** How many job cards and places somebody has posted; those are managed on screens of their own. */
export async function countMyOtherPosts(userId: string) {
  const [jobs, places] = await Promise.all([
    supabase.from('job_cards_v2').select('id', { count: 'exact', head: true }).eq('employer_id', userId),
    dataOf(rpc('discover_count_my_places')),
  ]);
  if (jobs.error) throw jobs.error;
  return { jobs: jobs.count ?? 0, places: places ?? 0 };
}
