import { marketCatLabel } from '@/constants/categoryLabelsHi';
import { Button, type ButtonProps } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text, type TextProps } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/market';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import type { DealPartyProfile, MarketDispute, Offer, OfferListRow } from '@/lib/api/market/types';
import { priceLabel } from '@/lib/market/listingLabels';
import { formatDate } from '@/lib/values/dates';
import { ChatAvatar } from '@/shared/chat/header/ChatAvatar';
import {
  ASKED,
  hasConfirmed,
  hoursLeft,
  isActiveDeal,
  isAsked,
  MARKET,
  MARKET_PAY_METHODS,
  roleIn,
} from '../deals/dealFacts';
import { StatusBadge } from '../deals/StatusBadge';
import { type CardAction, cardActions } from './cardActions';
import { Box, Quote, Thumbnail } from './cardParts';
import { DisputeBanner } from './DisputeCard';

const BUTTONS: Record<CardAction, Omit<ButtonProps, 'label'> & { label: TextKey }> = {
  chat: { label: 'mm_chat', icon: 'chatbubble-outline', look: 'tinted', color: MARKET.dark },
  accept: { label: 'mm_accept', icon: 'checkmark', color: COLOR.successDark },
  decline: { label: 'mm_decline', icon: 'close', look: 'outlined', color: COLOR.dangerDark },
  set_meetup: { label: 'mm_set_meetup', icon: 'location-outline', color: MARKET.dark },
  handover: { label: 'mm_handover_code', icon: 'key-outline', look: 'outlined', color: MARKET.dark },
  complete: { label: 'mm_confirm_done', icon: 'checkmark-done', color: COLOR.successDark },
  deny: { label: 'mc_not_yet', icon: 'close', look: 'outlined', color: COLOR.dangerDark },
  rate: { label: 'mm_rate', icon: 'star-outline', color: MARKET.dark },
  rate_product: { label: 'mm_rate_item', icon: 'cube-outline', look: 'outlined', color: MARKET.dark },
  cancel: { label: 'cancel', look: 'outlined', color: COLOR.body },
  file_dispute: { label: 'mm_dispute', icon: 'flag-outline', look: 'outlined', color: COLOR.escalated },
};
const URGENT_HOURS = 6;

type Props = {
  item: OfferListRow;
  uid: string;
  busy: boolean;
  onAction(action: CardAction, offer: OfferListRow): void;
  onRespond(dispute: MarketDispute): void;
};

/** One deal in the list, with the buttons that move it on. */
export function OfferCard({ item: offer, uid, busy, onAction, onRespond }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const role = roleIn(offer, uid);
  const { marketplace_listings: listing, marketplace_disputes: disputes } = offer;
  const partner = role === 'seller' ? offer.buyer_profile : offer.seller_profile;
  const hours = offer.status === 'pending' ? hoursLeft(offer.expires_at) : null;
  const actions = cardActions(offer, { uid, disputes, productRated: offer.marketplace_product_ratings !== null });
  const asked = isAsked(offer, role) ? ASKED[role] : null;
  const labels: Partial<Record<CardAction, TextKey>> = {
    complete: hasConfirmed(offer, role) ? 'mm_confirmed' : undefined,
    deny: asked?.no,
  };
  const [dispute] = disputes;
  const meetup = [
    offer.meetup_location,
    offer.meetup_time && formatDate(offer.meetup_time, lang, 'dayTime'),
    offer.meetup_note,
  ];

  return (
    <Card pad="md" gap="sm">
      {dispute && <DisputeBanner {...{ dispute, uid, onRespond }} />}
      <Row gap="md" align="flex-start">
        <Thumbnail uri={listing?.images[0]} />
        <Stack grow gap={2}>
          <Text heading weight={800} lines={2}>
            {listing?.title || t('mm_listing')}
          </Text>
          {listing && (
            <Text size="meta" tone="muted">
              {marketCatLabel(listing.category_id, listing.category_label, lang)}
            </Text>
          )}
          <Row wrap gap={6}>
            <StatusBadge status={offer.status} />
            {offer.quantity > 1 && <Pill label={`×${offer.quantity}`} />}
            {hours !== null && (
              <Pill
                icon="timer-outline"
                tone={hours <= URGENT_HOURS ? 'danger' : 'neutral'}
                label={hours > 0 ? t('mm_hours_left', { n: hours }) : t('mm_expiring_soon')}
              />
            )}
          </Row>
        </Stack>
      </Row>
      {partner && <ProfileRow profile={partner} label={t(role === 'seller' ? 'mm_buyer' : 'mm_seller')} />}
      <Terms offer={offer} />
      {Boolean(offer.buyer_note) && <Text tone="body" lines={2}>{`“${offer.buyer_note}”`}</Text>}
      {Boolean(offer.meetup_location) && (
        <Quote title={t('mm_meetup_details')} text={meetup.filter(Boolean).join('\n')} />
      )}
      {isActiveDeal(offer) && (offer.buyer_confirmed || offer.seller_confirmed) && (
        <Box>
          <Confirmation label={t('mm_buyer_confirmed')} isGiven={offer.buyer_confirmed} />
          <Confirmation label={t('mm_seller_confirmed')} isGiven={offer.seller_confirmed} />
        </Box>
      )}
      {asked && <Text weight={700}>{t(asked.question)}</Text>}
      {actions.length > 0 && (
        <Row wrap gap="sm">
          {actions.map((action) => (
            <Button
              key={action}
              {...BUTTONS[action]}
              label={t(labels[action] ?? BUTTONS[action].label)}
              padX="md"
              style={{ flexGrow: 1 }}
              disabled={busy}
              onPress={() => onAction(action, offer)}
            />
          ))}
        </Row>
      )}
    </Card>
  );
}

function ProfileRow({ profile, label }: { profile: DealPartyProfile; label: string }) {
  const t = useText();
  const wordWidth = useWordWidth('body', 1.3);
  return (
    <Row wrap gap="sm">
      <ChatAvatar avatarUrl={profile.avatar_url} iconColor={MARKET.accent} />
      <Stack grow style={{ flexBasis: wordWidth }}>
        <Text size="label" tone="muted">
          {label}
        </Text>
        <Text weight={700} numberOfLines={1}>
          {profile.full_name || t('mm_user')}
        </Text>
      </Stack>
      <Stack align="flex-end" gap={2}>
        {profile.verification_level > 0 && (
          <Pill tone="success" icon="shield-checkmark" label={`L${profile.verification_level}`} />
        )}
        <Pill icon="star" label={t('x_marketplace_manage_rep', { v: profile.reputation })} />
      </Stack>
    </Row>
  );
}

function Terms({ offer }: { offer: Offer }) {
  const t = useText();
  const method = MARKET_PAY_METHODS[offer.payment_method];
  const final = offer.final_price_inr;
  return (
    <Box>
      <Term label={t('mm_listed_price')}>
        {priceLabel(offer.listing_price_inr) +
          (offer.quantity > 1 && offer.listing_price_inr ? ` × ${offer.quantity}` : '')}
      </Term>
      <Term label={t('mm_offered')} size="title" weight={800} color={MARKET.dark}>
        {priceLabel(offer.offered_price_inr)}
      </Term>
      {final !== null && final !== offer.offered_price_inr && (
        <Term label={t('mm_final_price')} tone="successDark">
          {priceLabel(final)}
        </Term>
      )}
      <Term label={t('mm_payment')}>{method ? t(method) : offer.payment_method}</Term>
    </Box>
  );
}

const Term = ({ label, ...value }: TextProps & { label: string }) => (
  <Row gap="sm">
    <Text grow size="meta" tone="body">
      {label}
    </Text>
    <Text weight={700} {...value} />
  </Row>
);

function Confirmation({ label, isGiven }: { label: string; isGiven: boolean }) {
  const t = useText();
  return (
    <Row gap="sm">
      <Icon name={isGiven ? 'checkmark-circle' : 'ellipse-outline'} size={18} tone={isGiven ? 'success' : 'muted'} />
      <Text shrink size="meta">{`${label}: ${t(isGiven ? 'mm_given' : 'mm_not_given')}`}</Text>
    </Row>
  );
}
