/*
 * Loads two events awaiting review and one from the feed for the chosen city, and draws them with
 * the home feed's cards.
 */
import { OrvEventCard } from '@/events/public/OrvEventCard';
import { OrvEventReviewCard } from '@/events/public/OrvEventReviewCard';
import { getFeedEventsByPreferences } from '@/lib/api/events/eventFeeds';
import { listEventCategories } from '@/lib/api/events/eventLists';
import { getFeedReviewCards } from '@/lib/api/events/eventReviews';
import { useItem } from '@/lib/loading/useItem';
import { useCity } from '@/state/CityProvider';
import { Sample } from '../Sample';

/** The home feed's cards, with events of the chosen city. A vote here is a real one. */
export default function EventCards() {
  const cityId = useCity().selectedCity?.id;
  // The requests start together and `Promise.all` keeps their order, which the destructuring below
  // relies on. One failed request rejects the whole load.
  const { item } = useItem([cityId], () =>
    Promise.all([
      getFeedReviewCards({ cityId, limit: 2 }),
      getFeedEventsByPreferences({ cityId, limit: 1 }),
      listEventCategories(),
    ]),
  );
  // Until the load is done there is no item, so both lists default to empty and the samples show
  // just their names.
  const [waiting = [], live = []] = item ?? [];
  return (
    <>
      <Sample name="OrvEventReviewCard">
        {waiting.map((event) => (
          <OrvEventReviewCard key={event.id} event={event} />
        ))}
      </Sample>
      <Sample name="OrvEventCard">
        {live.map((event) => (
          <OrvEventCard key={event.id} event={event} />
        ))}
      </Sample>
    </>
  );
}
