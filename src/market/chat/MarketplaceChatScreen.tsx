import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { COLOR } from '@/design/theme/theme';
import { getOffer, watchOffers } from '@/lib/api/market/offerLists';
import { useItem } from '@/lib/loading/useItem';
import { hasEnded } from '@/lib/market/offerEnds';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { useChatLevel } from '../deals/useChatLevel';
import { OfferEnquiry } from './OfferEnquiry';
import { OfferThread } from './OfferThread';

/** Role, partner, price and status all come from the offer's row, and follow it. */
export function MarketplaceChatScreen() {
  const navigation = useNavigation();
  const { offerId, jumpToMessageId } = useRoute<RouteProp<RootRoutes, 'MarketplaceChat'>>().params ?? {};
  const uid = useAuth().user?.id;
  const offer = useItem([offerId, uid], uid ? async () => (offerId ? getOffer(offerId) : null) : null);
  const level = useChatLevel(uid);
  const { reload } = offer;
  useEffect(() => (offerId ? watchOffers('mkt-offer', reload, offerId) : undefined), [offerId, reload]);

  const isSeller = offer.item !== null && offer.item.seller_id === uid;
  const awaited = isSeller ? level : offer;
  const hasSteps = !isSeller || level.item?.isMet !== false;
  const Talk = offer.item && (hasEnded(offer.item) || !hasSteps) ? OfferEnquiry : OfferThread;
  return (
    <Screen header={<AppHeader />} scroll={false} background={COLOR.surface}>
      <LoadState
        status={awaited.status}
        error={awaited.error}
        onRetry={awaited.reload}
        onBack={navigation.goBack}
        skeleton={<ChatSkeleton />}
      >
        {offer.item && uid && (
          <Talk key={offerId} offer={offer.item} reloadOffer={reload} {...{ uid, hasSteps, jumpToMessageId }} />
        )}
      </LoadState>
    </Screen>
  );
}
