import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { CloseButton } from '@/design/basics/CloseButton';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { normalizeImages } from '@/lib/market/listingLabels';
import { EnquiryThread } from '../EnquiryThread';
import { offerLine } from './offerLine';
import type { ListingPage } from './useListingContact';

type Props = { visible: boolean; page: ListingPage; onOffer(): void; onOfferMoved(): unknown; onClose(): void };

const THUMB = { width: 40, height: 40, borderRadius: 10 };

/** The buyer's private chat with the seller, from where an offer is made. */
export function ChatPanel({ visible, page: { id, listing, viewer }, onOffer, onOfferMoved, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const draft = useState('');
  const offer = viewer.my_offer;
  const { primary } = MARKETPLACE_COLORS;
  return (
    <SafeBottomSheet visible={visible} onClose={onClose} label={t('md_private_chat')} showCloseButton={false} noScroll>
      <Row gap="sm">
        <CachedImage
          small
          source={{ uri: normalizeImages(listing.images)[0] }}
          style={THUMB}
          fallback={<IconTile name="cube" radius={THUMB.borderRadius} color={primary} />}
        />
        <Stack grow>
          <Text heading weight={800} lines={2}>
            {listing.title}
          </Text>
          {offer && (
            <Text size="meta" weight={700} tone={offer.status === 'accepted' ? 'successDark' : 'muted'}>
              {offerLine(offer, lang)}
            </Text>
          )}
        </Stack>
        {!offer && listing.is_active && <Button padX="md" color={primary} label={t('md_offer')} onPress={onOffer} />}
        <CloseButton onPress={onClose} />
      </Row>
      <EnquiryThread
        listingId={id}
        offerId={offer?.id}
        partner={t('md_seller')}
        draft={draft}
        onNews={offer ? onOfferMoved : undefined}
      />
    </SafeBottomSheet>
  );
}
