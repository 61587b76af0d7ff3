/*
 * Shows a single offer in a bottom sheet, with its picture, remaining time, full text and one
 * button. The parent owns the state: passing an offer opens the sheet and passing null removes it.
 * Neither button closes anything here; both only call back.
 */
import { View } from 'react-native';
import { Button } from '@/design/basics/Button';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/homeWidgets';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { OfferForMe } from '@/lib/api/home/offers';
import { OfferPicture } from './OfferPicture';
import { fmtRemaining, offerTarget } from './offerRules';

type Props = { offer: OfferForMe | null; onClose(): void; onRedeem(offer: OfferForMe): void };

export function OfferDetailModal({ offer, onClose, onRedeem }: Props) {
  const t = useText();
  // Must stay below the hook, since React needs the same hooks on every draw, with or without an
  // offer.
  if (!offer) return null;
  const title = offer.title || t('ofx_local_offer');
  // An end date that can't be parsed gives an empty string, and then no pill is drawn. An offer
  // that has ended still gets a pill, saying so.
  const remaining = fmtRemaining(offer.valid_until);
  // The sheet's own close button is turned off because one is drawn over the picture. The main
  // button calls onRedeem in either case, but its label depends on the link: "/wallet" leads
  // somewhere and promises redeeming, while "tel:100" has no target and gets the plain
  // confirmation.
  return (
    <SafeBottomSheet visible label={title} showCloseButton={false} showHandle={false} onClose={onClose}>
      <Stack gap="md" padY="xs">
        <View>
          <OfferPicture uri={offer.thumbnail_url} height={180} />
          <CloseButton
            color={COLOR.onDark}
            style={{ position: 'absolute', top: 6, right: 6, borderRadius: RADIUS.chip, backgroundColor: COLOR.scrim }}
            onPress={onClose}
          />
        </View>
        {remaining ? <Pill tone="warn" icon="time-outline" label={remaining} /> : null}
        <Text heading size="h3" weight={900}>
          {title}
        </Text>
        <Text leading={1.5} tone="body">
          {offer.body}
        </Text>
        <Button
          size="large"
          icon="checkmark-circle"
          color={MODULE.offers.dark}
          label={t(offerTarget(offer.deep_link) ? 'x2_orv_hyperlocal_off_redeem_now' : 'rentals_got_it')}
          onPress={() => onRedeem(offer)}
        />
        <Row center gap="xs">
          <Icon name="shield-checkmark-outline" size={13} tone="muted" />
          <Text shrink size="label" tone="muted">
            {t('x_orv_hyperlocal_off_tracked_for_personalisation_only_nev')}
          </Text>
        </Row>
      </Stack>
    </SafeBottomSheet>
  );
}
