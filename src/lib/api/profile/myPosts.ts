import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { type EventRow, normalizeEvents } from '../events/eventRecords';
import type { Listing } from '../market/types';
import { normalizePostRow, type PostRow } from '../news/newsRecords';
import type { RentalItem } from '../rentals/records';
import { dataOf } from '../result';

/** One's own posts as the backend gives them. A rental comes with its stock. */
export type MyPosts = { rentals: RentalItem; market: Listing; events: EventRow; news: PostRow };
/** `tab` is one of those of "My listings". */
export type PostPage = { tab: string; limit: number; offset: number };

/** The newest first. */
const readTab = async <Module extends keyof MyPosts>(module: Module, { tab, limit, offset }: PostPage) =>
  (await dataOf(
    rpc('my_posts', { p_module: module, p_tab: tab, p_limit: limit, p_offset: offset }),
  )) as MyPosts[Module][];

export const listMyRentals = (page: PostPage) => readTab('rentals', page);
export const listMyGoods = (page: PostPage) => readTab('market', page);
export const listMyEventPosts = async (page: PostPage) => normalizeEvents(await readTab('events', page));
export const listMyNewsPosts = async (page: PostPage) => (await readTab('news', page)).map(normalizePostRow);

/** How many there are in each tab. Those without one wait for review or were removed. */
export const countMyPosts = () => dataOf(rpc('my_post_counts'));

/** How many job cards and places somebody has posted; those are managed on screens of their own. */
export async function countMyOtherPosts(userId: string) {
  const [jobs, places] = await Promise.all([
    supabase.from('job_cards_v2').select('id', { count: 'exact', head: true }).eq('employer_id', userId),
    dataOf(rpc('discover_count_my_places')),
  ]);
  if (jobs.error) throw jobs.error;
  return { jobs: jobs.count ?? 0, places: places ?? 0 };
}
