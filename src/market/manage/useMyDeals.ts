import { useEffect } from 'react';
import { listMyDisputes } from '@/lib/api/market/disputes';
import { listListingThreads } from '@/lib/api/market/enquiries';
import { listSavedListings } from '@/lib/api/market/listings';
import {
  countMyDeals,
  listActiveDeals,
  listCompletedDeals,
  listMyIncomingOffers,
  listMySentOffers,
  watchOffers,
} from '@/lib/api/market/offerLists';
import type { Page } from '@/lib/api/market/types';
import { useItem } from '@/lib/loading/useItem';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useOpenedTabs, useTabList } from '@/shared/deals/useTabLists';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import type { Tab } from './tabs';

const readSaved = async (page: Page) =>
  (await listSavedListings(page)).map((listing) => ({ id: listing.listing_id, listing }));

/** What the tabs list and how much, kept current. */
export function useMyDeals(uid: string, tab: Tab) {
  const opened = useOpenedTabs(tab);
  const at = (of: Tab) => [[uid, of], opened.includes(of)] as const;
  const lists = {
    sent: useTabList(...at('sent'), (page) => listMySentOffers({ ...page, withCompleted: false })),
    incoming: useTabList(...at('incoming'), (page) => listMyIncomingOffers({ ...page, withCompleted: false })),
    active: useTabList(...at('active'), listActiveDeals),
    completed: useTabList(...at('completed'), listCompletedDeals),
    disputes: useTabList(...at('disputes'), listMyDisputes),
    saved: useTabList(...at('saved'), readSaved),
    enquiries: useTabList(...at('enquiries'), listListingThreads),
  };
  const counts = useItem([uid], countMyDeals);
  const reload = () => Promise.all([counts.reload(), ...opened.map((of) => lists[of].reload())]);
  useReloadOnReturn({ reload });
  const onOfferChanged = useEffectEvent(reload);
  useEffect(() => watchOffers(`mktpl-mgmt-${uid}`, () => onOfferChanged()), [uid]);
  /** The person has pulled the shown list down. */
  const refresh = () => void Promise.all([counts.reload(), lists[tab].refresh()]);
  return { lists, counts: counts.item, reload, refresh };
}
