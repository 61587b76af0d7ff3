import { getCityNewsById, getCityNewsCounts } from '@/lib/api/news/newsReading';
import type { CityNewsPost, NewsCounts } from '@/lib/api/news/newsRecords';
import { profileStore } from '@/state/profileStore';

/** A post with its counters and with what the reader has done about it. */
export type News = { post: CityNewsPost; counts: NewsCounts; myVote: string | null; liked: boolean; reported: boolean };

export async function readNews(id: string, userId: string | undefined): Promise<News | null> {
  const [post, counts] = await Promise.all([
    getCityNewsById(id, userId),
    getCityNewsCounts(id),
    // Without waiting for it a resident would be greeted as a visitor for a moment.
    userId && profileStore.read(userId).catch(() => null),
  ]);
  return (
    post && { post, counts, myVote: post.myVote || null, liked: Boolean(post.myLike), reported: Boolean(post.myReport) }
  );
}
