import { getFeedEventsByPreferences } from '@/lib/api/events/eventFeeds';
import { listEventCategories } from '@/lib/api/events/eventLists';
import { getFeedReviewCards } from '@/lib/api/events/eventReviews';

export async function readEventFeed(cityId: string) {
  const [reviewCards, events] = await Promise.all([
    getFeedReviewCards({ cityId, limit: 3 }),
    getFeedEventsByPreferences({ cityId, limit: 10 }),
    // It registers the names of the categories that the cards show.
    listEventCategories().catch(() => []),
  ]);
  return { reviewCards, events };
}
