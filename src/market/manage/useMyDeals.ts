import { useEffect } from 'react';
import { listMyDisputes } from '@/lib/api/market/disputes';
import { listListingThreads } from '@/lib/api/market/enquiries';
import { listSavedListings } from '@/lib/api/market/listings';
import { listMyActiveDeals, listMyIncomingOffers, listMySentOffers, watchOffers } from '@/lib/api/market/offerLists';
import { listMyRatedItems } from '@/lib/api/market/ratings';
import { useItem } from '@/lib/loading/useItem';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';

export type MyDeals = ReturnType<typeof useMyDeals>;

/** Cards need their disputes and ratings to show the right buttons, so these come or fail together. */
async function readOffers(uid: string) {
  const [sent, incoming, active, disputes, ratedItems] = await Promise.all([
    listMySentOffers(),
    listMyIncomingOffers(),
    listMyActiveDeals(),
    listMyDisputes(),
    listMyRatedItems(uid),
  ]);
  const open = (offers: typeof sent) => offers.filter((offer) => offer.status !== 'completed');
  const completed = [...sent, ...incoming].filter((offer) => offer.status === 'completed');
  return { sent: open(sent), incoming: open(incoming), active, completed, disputes, ratedItems };
}

/** All that the tabs list, kept current. A list that can't be read again keeps its rows. */
export function useMyDeals(uid: string) {
  const offers = useItem([uid], () => readOffers(uid));
  const saved = useItem([uid], () => listSavedListings());
  const enquiries = useItem([uid], () => listListingThreads());
  useReloadOnReturn(offers, saved, enquiries);
  const reload = () => Promise.all([offers.reload(), saved.reload(), enquiries.reload()]);
  const onOfferChanged = useEffectEvent(reload);
  useEffect(() => watchOffers(`mktpl-mgmt-${uid}`, () => onOfferChanged()), [uid]);
  return { offers, saved, enquiries, reload };
}
