import type { ComponentProps } from 'react';
import { Button } from '@/design/basics/Button';
import { LoadState } from '@/design/basics/LoadState';
import { Row } from '@/design/basics/Stack';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { getListingThread } from '@/lib/api/market/enquiries';
import { useItem } from '@/lib/loading/useItem';
import { normalizeImages } from '@/lib/market/listingLabels';
import { ThreadFrame } from '@/shared/chat/ThreadFrame';
import { drawCard } from '../chat/DealEventCard';
import { EarlierTalk } from '../chat/EarlierTalk';
import { useOfferThread } from '../chat/useOfferThread';
import { talkName } from '../deals/dealFacts';
import { EnquiryThread, THREAD_SHEET } from '../EnquiryThread';
import { offerLine } from './offerLine';
import type { ListingPage } from './useListingContact';

type Props = { visible: boolean; page: ListingPage; onOffer(): void; onOfferMoved(): unknown; onClose(): void };

/** The buyer's private chat with the seller, from where an offer is made. */
export function ChatPanel({ visible, page: { id, listing, seller, viewer }, onOffer, onOfferMoved, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { my_offer: offer, my_enquiry: known, my_talk: offerId, user_id: myId } = viewer;
  // Whoever didn't unlock it just now, such as an admin, may have none yet: reading opens it.
  const isNew = visible && !offerId && !known;
  const opened = useItem(id, isNew ? async () => (await getListingThread({ listingId: id, limit: 1 })).id : null);
  const enquiryId = known ?? opened.item;
  // Beside the button, large letters would leave the listing's name no room for a word.
  const isLarge = useHasLargeLetters();
  if (!myId) return null;
  const mayOffer = !offer && listing.is_active;
  const talk = {
    actions: mayOffer && isLarge && (
      <Row padY="sm">
        <Button grow icon="pricetag" color={MARKETPLACE_COLORS.primary} label={t('md_offer')} onPress={onOffer} />
      </Row>
    ),
    ...{ myId, partnerId: listing.seller_id, partnerName: seller?.full_name || t('md_seller'), onDeleted: onClose },
    header: {
      onBack: null,
      title: listing.title,
      about: offer && offerLine(offer, lang),
      avatarUrl: normalizeImages(listing.images)[0],
      icon: 'cube',
      buttons: ([, menu]) => [
        mayOffer &&
          !isLarge && {
            icon: 'pricetag',
            label: t('md_offer'),
            color: MARKETPLACE_COLORS.primary,
            onPress: onOffer,
          },
        menu,
        { icon: 'close', color: COLOR.ink800, a11y: a11yLabel('a11y_close'), onPress: onClose },
      ],
    } satisfies ComponentProps<typeof ThreadFrame>['header'],
  };
  return (
    <SafeBottomSheet
      {...THREAD_SHEET}
      showCloseButton={!offerId && !enquiryId}
      visible={visible}
      onClose={onClose}
      label={t('md_private_chat')}
    >
      {offerId ? (
        <OfferTalk key={offerId} listingId={id} offerId={offerId} onArrived={onOfferMoved} {...talk} />
      ) : enquiryId ? (
        <EnquiryThread key={enquiryId} id={enquiryId} listingId={id} buyerId={myId} {...talk} />
      ) : (
        <LoadState status={opened.status} error={opened.error} onRetry={opened.reload} />
      )}
    </SafeBottomSheet>
  );
}

type TalkProps = Parameters<typeof useOfferThread>[0] &
  Omit<ComponentProps<typeof ThreadFrame>, 'thread'> & { listingId: string };

/** Once there is an offer, the conversation goes on in its thread, which has what came before. */
function OfferTalk({ listingId, offerId, myId, partnerId, onArrived, ...frame }: TalkProps) {
  const thread = useOfferThread({ offerId, myId, partnerId, onArrived });
  const composer = { talk: talkName(listingId, myId), safety: useText()('mcx_nuvato_never_holds_money_pay') };
  const oldest = <EarlierTalk offer={{ id: offerId, listing_id: listingId, buyer_id: myId }} myId={myId} />;
  return <ThreadFrame {...{ thread, drawCard, composer, oldest }} {...frame} />;
}
