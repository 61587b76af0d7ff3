import { type RouteProp, useRoute } from '@react-navigation/native';
import { Screen } from '@/design/basics/Screen';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { EventRow } from './EventRow';
import { ListingsFrame } from './ListingsFrame';
import { useMarketRows } from './market/useMarketRows';
import { NewsRow } from './NewsRow';
import { useRentalRows } from './rentals/useRentalRows';
import { useMyListings } from './useMyListings';

/** Everything that somebody has posted in rentals, marketplace, events and city news. */
export function ListingsScreen() {
  const mine = useMyListings(useRoute<RouteProp<RootRoutes, 'Listings'>>().params);
  const rentals = useRentalRows(mine);
  const market = useMarketRows(mine);
  const { lists, inTab, now } = mine;
  const cards = {
    RENTALS: inTab(lists.RENTALS.item).map(rentals.renderRental),
    MARKETPLACE: inTab(lists.MARKETPLACE.item).map(market.renderMarket),
    EVENTS: inTab(lists.EVENTS.item).map((event) => <EventRow key={event.id} event={event} now={now} />),
    NEWS: inTab(lists.NEWS.item).map((post) => <NewsRow key={post.id} post={post} now={now} />),
  }[mine.module];
  return (
    <Screen header={<AppHeader />} scroll={false}>
      <ListingsFrame mine={mine} cards={cards} />
      {rentals.sheets}
      {market.sheets}
    </Screen>
  );
}
