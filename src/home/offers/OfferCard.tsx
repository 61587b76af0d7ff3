/*
 * Draws one offer as a card of fixed width for a sideways row: picture, title, shortened text and
 * a label that invites a tap. It keeps no state and passes taps, dismissal and layout on to its
 * parent. The close button is a sibling of the card, not its child, so pressing it dismisses the
 * offer without opening it.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/homeWidgets';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { OfferForMe } from '@/lib/api/home/offers';
import { OfferPicture } from './OfferPicture';
import { teaser } from './offerRules';

/**
 * React Native can call onLayout again whenever the card's size or position changes, so whoever
 * passes it must cope with repeated calls.
 */
type Props = { offer: OfferForMe; onPress(): void; onDismiss(): void; onLayout(): void };

export function OfferCard({ offer, onPress, onDismiss, onLayout }: Props) {
  const t = useText();
  return (
    <View onLayout={onLayout}>
      <Card gap="xs" pad="sm" style={styles.card} onPress={onPress}>
        <OfferPicture uri={offer.thumbnail_url} height={80} />
        <Stack gap={2} padX="xs" style={{ flexGrow: 1 }}>
          <Text weight={800} numberOfLines={2}>
            {offer.title || t('ofx_local_offer')}
          </Text>
          <Text size="label" tone="muted" numberOfLines={2}>
            {teaser(offer.body)}
          </Text>
        </Stack>
        <Row gap={2} padX="lg" padY="xs" radius={RADIUS.chip} background={MODULE.offers.dark} style={styles.view}>
          <Text size="label" weight={800} tone="onDark">
            {t('ls_view')}
          </Text>
          <Icon name="chevron-forward" size={13} tone="onDark" />
        </Row>
      </Card>
      <Tap
        center
        least={28}
        hitSlop={8}
        radius={RADIUS.chip}
        background={COLOR.surface}
        label={a11yLabel('a11y_close')}
        style={styles.close}
        onPress={onDismiss}
      >
        <Icon name="close" size={16} />
      </Tap>
    </View>
  );
}

/**
 * The close button is taken out of the flow and placed from the corner of the outer View, over the
 * picture. The card's minHeight keeps cards with little text from shrinking.
 */
const styles = StyleSheet.create({
  card: { width: 220, minHeight: 200, flexGrow: 1 },
  view: { alignSelf: 'flex-start', margin: 4 },
  close: { position: 'absolute', top: 10, right: 10 },
});
