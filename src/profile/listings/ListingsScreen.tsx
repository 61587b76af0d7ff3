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
  const { lists, tab, now } = mine;
  const cards = {
    RENTALS: lists.RENTALS.items.map(rentals.renderRental),
    MARKETPLACE: lists.MARKETPLACE.items.map(market.renderMarket),
    EVENTS: lists.EVENTS.items.map((event) => <EventRow key={event.id} event={event} tab={tab.id} now={now} />),
    NEWS: lists.NEWS.items.map((post) => <NewsRow key={post.id} post={post} tab={tab.id} now={now} />),
  }[mine.module];
  return (
    <Screen header={<AppHeader />} scroll={false}>
      <ListingsFrame mine={mine} cards={cards} />
      {rentals.sheets}
      {market.sheets}
    </Screen>
  );
}
