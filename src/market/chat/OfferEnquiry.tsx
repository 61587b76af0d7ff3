import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type ComponentProps, useEffect, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { LoadState } from '@/design/basics/LoadState';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { getListingThread } from '@/lib/api/market/enquiries';
import { watchOffers } from '@/lib/api/market/offerLists';
import { useItem } from '@/lib/loading/useItem';
import { hasEnded } from '@/lib/market/offerEnds';
import { Strip } from '@/shared/chat/Strip';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { MARKET } from '../deals/dealFacts';
import { EnquiryThread } from '../EnquiryThread';
import { OfferStatusStrip } from './OfferStatusStrip';
import { OfferThread } from './OfferThread';
import { useOfferPartner } from './useOfferPartner';

type Props = ComponentProps<typeof OfferThread> & { hasSteps: boolean };

/**
 * Where the two talk on after an offer or a sale; and a seller of a low level, who takes the steps of a deal under "My deals",
 * also about an open one.
 */
export function OfferEnquiry({ hasSteps, ...about }: Props) {
  const { offer, uid, jumpToMessageId } = about;
  const t = useText();
  const navigation = useNavigation<NavigationProp<RootRoutes>>();
  const { listing_id: listingId, buyer_id: buyerId } = offer;
  const { partnerId, partnerName, header, closing, dispute } = useOfferPartner(offer, uid);
  const talk = useItem([offer.id, offer.status], () => getListingThread({ listingId, buyerId, limit: 1 }));
  const { reload } = talk;
  // They may have unlocked the listing again.
  useReloadOnReturn(talk);
  // Reading it marks it as read.
  const isSeen = useIsSeen();
  useEffect(() => (isSeen ? watchOffers('mkt-talk', reload) : undefined), [isSeen, reload]);
  const isHere = talk.item?.offer_id === offer.id;
  // A message that was searched for stands among all that they have said. An offer that is made meanwhile still leads on.
  const [opened, setOpened] = useState(talk.item);
  if (!opened && talk.item) setOpened(talk.item);
  const isSearched = jumpToMessageId && talk.item?.offer_id === opened?.offer_id;
  const newerOffer = isHere || isSearched ? null : talk.item?.offer_id;
  useEffect(() => {
    if (newerOffer) navigation.setParams({ offerId: newerOffer, jumpToMessageId: undefined });
  }, [navigation, newerOffer]);

  const fileDispute = {
    icon: 'alert-circle-outline',
    color: COLOR.escalated,
    label: t('mm_file_dispute'),
    onPress: dispute,
  } as const;

  // They still settle a deal that has just ended. Or one of the two is gone.
  if (talk.item && ((isHere && hasSteps) || !talk.item.id)) return <OfferThread {...about} />;
  return (
    <LoadState status={talk.status} error={talk.error} onRetry={talk.reload} skeleton={<ChatSkeleton />}>
      {talk.item?.id && buyerId && !newerOffer && (
        <EnquiryThread
          id={talk.item.id}
          {...{ listingId, buyerId, partnerId, partnerName, jumpToMessageId }}
          myId={uid}
          isLocked={talk.item.is_locked && !talk.item.offer_id}
          header={header}
          strips={
            <>
              <OfferStatusStrip offer={offer} />
              {!hasSteps && !hasEnded(offer) && (
                <Strip icon="pricetag" text={t('mcx_steps_in_deals')}>
                  <Button
                    look="text"
                    color={MARKET.dark}
                    label={t('mm_my_deals')}
                    onPress={() => navigation.navigate('MarketplaceManagement', { initialTab: 'incoming' })}
                  />
                </Strip>
              )}
            </>
          }
          listedAs={{ module: 'marketplace', threadId: talk.item.last_offer_id ?? offer.id }}
          // The listing was taken down, or the other one has been banned.
          closed={talk.item.is_closed === true && !talk.item.offer_id && closing}
          menuItems={offer.final_price_inr === null ? [] : [fileDispute]}
          onDeleted={navigation.goBack}
        />
      )}
    </LoadState>
  );
}
