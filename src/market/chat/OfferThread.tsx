import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { repliesOfOwner } from '@/constants/chat/quickReplies';
import { useText } from '@/design/texts/market';
import { useHasLargeLetters } from '@/design/theme/textScale';
import type { OfferListRow } from '@/lib/api/market/types';
import { priceLabel } from '@/lib/market/listingLabels';
import { ThreadFrame } from '@/shared/chat/ThreadFrame';
import { DisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { isActiveDeal, MARKET, talkEndsOn, talkName } from '../deals/dealFacts';
import { useDealSteps } from '../deals/useDealSteps';
import { CounterOfferForm } from './CounterOfferForm';
import { drawCard } from './DealEventCard';
import { EarlierTalk } from './EarlierTalk';
import { OfferCard } from './OfferCard';
import { OfferStatusStrip } from './OfferStatusStrip';
import { StageActionBar } from './StageActionBar';
import { useOfferPartner } from './useOfferPartner';
import { useOfferThread } from './useOfferThread';

/** On a narrower screen the price would leave two letters of the name, and the strip below it names the price too. */
const ROOM_FOR_PRICE = 440;

type Props = { offer: OfferListRow; uid: string; reloadOffer(): Promise<unknown>; jumpToMessageId?: string };

export function OfferThread({ offer, uid, reloadOffer, jumpToMessageId }: Props) {
  const t = useText();
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const { role, isAlone, partnerId, partnerName, header, closing } = useOfferPartner(offer, uid);
  const thread = useOfferThread({ offerId: offer.id, myId: uid, partnerId, jumpToMessageId });
  const steps = useDealSteps(uid, () => Promise.all([reloadOffer(), thread.messages.reload()]));

  const [isCountering, setCountering] = useState(false);
  const isPending = offer.status === 'pending';
  const card = <OfferCard {...{ offer, role, steps }} onCounter={() => setCountering(true)} />;
  // Above the composer, a card in large letters would push that off a small screen.
  const isLarge = useHasLargeLetters();

  return (
    <>
      <ThreadFrame
        thread={thread}
        partnerName={partnerName}
        header={{
          ...header,
          buttons: (usual) => [
            width >= ROOM_FOR_PRICE && {
              icon: 'pricetag',
              label: priceLabel(offer.offered_price_inr),
              color: MARKET.dark,
            },
            ...usual,
          ],
        }}
        strips={<OfferStatusStrip offer={offer} />}
        drawCard={drawCard}
        oldest={
          <>
            <EarlierTalk offer={offer} myId={uid} />
            {!isPending && card}
          </>
        }
        newest={isPending && isLarge && card}
        actions={
          <>
            {isPending && !isLarge && card}
            <StageActionBar {...{ offer, uid, steps }} />
          </>
        }
        form={
          isPending && isCountering && <CounterOfferForm {...{ offer, steps }} onClose={() => setCountering(false)} />
        }
        closed={(isAlone || !talkEndsOn(offer)) && closing}
        composer={{
          talk: talkName(offer.listing_id, offer.buyer_id),
          safety: t('mcx_nuvato_never_holds_money_pay'),
          quickReplies: {
            visible: isPending || isActiveDeal(offer),
            stage: isActiveDeal(offer) ? 'locked' : undefined,
            suggestions:
              role === 'seller' ? repliesOfOwner('marketplace', isActiveDeal(offer), thread.lang) : undefined,
          },
        }}
        onDeleted={navigation.goBack}
      />
      <DisclaimerGate ref={steps.gateRef} />
    </>
  );
}
