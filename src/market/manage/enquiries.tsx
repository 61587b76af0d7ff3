import { useNavigation } from '@react-navigation/native';
import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import type { ListingEnquiryThread } from '@/lib/api/market/enquiries';
import { priceLabel } from '@/lib/market/listingLabels';
import { formatAge } from '@/lib/values/ages';
import { ChatAvatar } from '@/shared/chat/header/ChatAvatar';
import { MARKET } from '../deals/dealFacts';
import { EnquiryThread, THREAD_SHEET } from '../EnquiryThread';
import { Thumbnail } from './cardParts';

const AGE = { now: 'now', upTo: { m: 60, h: 24, d: 7 } };

export function EnquiryRow({
  item,
  onOpen,
}: {
  item: ListingEnquiryThread;
  onOpen(thread: ListingEnquiryThread): void;
}) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Card row pad="md" onPress={() => onOpen(item)}>
      <ChatAvatar avatarUrl={item.other_avatar} iconColor={MARKET.accent} />
      <Stack grow gap={2}>
        <Row gap="sm">
          <Text grow weight={800} numberOfLines={1}>
            {item.other_name || t('mm_nuvato_user')}
          </Text>
          <Text size="label" tone="muted">
            {formatAge(item.last_at, lang, AGE)}
          </Text>
        </Row>
        <ListingLine thread={item} />
        <Row gap="sm">
          <Text grow size="meta" tone="body" numberOfLines={1}>
            {`${t(item.i_am_seller ? 'mm_buyer_enquiry' : 'mm_you_asked')} · ${item.last_message || t('mm_no_messages')}`}
          </Text>
          {item.unread > 0 && (
            <Pill label={item.unread > 99 ? '99+' : item.unread} color={COLOR.onDark} background={MARKET.dark} />
          )}
        </Row>
      </Stack>
    </Card>
  );
}

type ModalProps = { thread: ListingEnquiryThread | null; uid: string; jumpToMessageId?: string; onClose(): void };

export function EnquiryChatModal({ thread, uid, jumpToMessageId, onClose }: ModalProps) {
  const t = useText();
  const { navigate } = useNavigation();
  if (!thread) return null;
  const { id, listing_id: listingId, buyer_id: buyerId, listing_title: title, price_inr: price } = thread;
  const partnerName = thread.other_name || t('mm_nuvato_user');
  return (
    <SafeBottomSheet {...THREAD_SHEET} visible label={partnerName} onClose={onClose}>
      <EnquiryThread
        key={id}
        {...{ id, listingId, buyerId, partnerName, jumpToMessageId }}
        myId={uid}
        isLocked={thread.is_locked}
        partnerId={thread.other_id}
        header={{
          onBack: null,
          avatarUrl: thread.listing_image,
          icon: 'cube',
          about: [title, price !== null && priceLabel(price)].filter(Boolean).join(' · '),
          onPress() {
            onClose();
            navigate('MarketplaceDetail', { id: listingId });
          },
          buttons: (usual) => [
            ...usual,
            { icon: 'close', color: COLOR.ink800, a11y: a11yLabel('a11y_close'), onPress: onClose },
          ],
        }}
        onDeleted={onClose}
      />
    </SafeBottomSheet>
  );
}

function ListingLine({ thread }: { thread: ListingEnquiryThread }) {
  const t = useText();
  return (
    <Row gap={6}>
      <Thumbnail uri={thread.listing_image} size={22} />
      <Text grow size="meta" weight={600} numberOfLines={1}>
        {thread.listing_title || t('mm_listing')}
      </Text>
      {thread.price_inr !== null && (
        <Text size="meta" weight={800} color={MARKET.dark}>
          {priceLabel(thread.price_inr)}
        </Text>
      )}
    </Row>
  );
}
