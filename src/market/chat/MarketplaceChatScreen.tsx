import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { StatePanel } from '@/design/basics/StatePanel';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { getOffer, watchOffers } from '@/lib/api/market/offerLists';
import { useItem } from '@/lib/loading/useItem';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { ChatLevelSheet } from '../deals/ChatLevelSheet';
import { useChatLevel } from '../deals/useChatLevel';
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
  return (
    <Screen header={<AppHeader />} scroll={false} background={COLOR.surface}>
      <LoadState
        status={awaited.status}
        error={awaited.error}
        onRetry={awaited.reload}
        onBack={navigation.goBack}
        skeleton={<ChatSkeleton />}
      >
        {isSeller && level.item?.isMet === false ? (
          <LockedChat {...level.item} />
        ) : (
          offer.item &&
          uid && <OfferThread key={offerId} offer={offer.item} reloadOffer={reload} {...{ uid, jumpToMessageId }} />
        )}
      </LoadState>
    </Screen>
  );
}

function LockedChat({ myLevel, requiredLevel }: { myLevel: number; requiredLevel: number }) {
  const t = useText();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  return (
    <>
      <StatePanel
        icon="lock-closed"
        title={t('mcx_verify_to_read_this_message')}
        body={t('mcx_an_interested_customer_messaged_you')}
      />
      <ChatLevelSheet visible={isFocused} {...{ myLevel, requiredLevel }} onClose={navigation.goBack} />
    </>
  );
}
