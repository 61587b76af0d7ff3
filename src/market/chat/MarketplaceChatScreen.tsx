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

/**
 * Role, partner, price and status all come from the offer's row, and follow it.
 *
 * A buyer and a seller have one conversation about a listing. Its messages lie in the enquiry, which an unlock opens, and those
 * from an offer on in that offer's chat too; `market_talk` says where the next one goes.
 * - `OfferThread`: the chat of an offer that runs or has just ended, with its steps.
 * - `OfferEnquiry`: an offer of which nothing is left to do. It leads on to a newer one, or shows the enquiry.
 * - `EarlierTalk`: what was said before, above the messages of an `OfferThread`.
 * - `../EnquiryThread`: the enquiry itself, also in "My deals".
 * - `../detail/ChatPanel`: the same conversation over the listing's page, for the buyer.
 */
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
  // Whoever has got the thing may have made another offer since.
  const mayGoOnElsewhere = offer.item && (hasEnded(offer.item) || offer.item.buyer_confirmed || !hasSteps);
  const Talk = mayGoOnElsewhere ? OfferEnquiry : OfferThread;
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
