/*
 * Fetches the offers for the signed-in user and city, shows them as a sideways row of cards and
 * reports what is done with them. A tap on a card sets opened, which brings up the detail sheet;
 * redeeming there closes it and follows the offer's link. Dismissed offers are remembered only
 * while the strip is mounted, and the tracking calls are sent without waiting for their replies.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useText } from '@/design/texts/homeWidgets';
import { useWordWidth } from '@/design/theme/textScale';
import { MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import {
  getOffersForMe,
  type OfferForMe,
  trackOfferClicked,
  trackOfferDismissed,
  trackOfferOpened,
  trackOfferRedeemed,
  trackOfferViewed,
} from '@/lib/api/home/offers';
import { useItem } from '@/lib/loading/useItem';
import { resolveDeepLink } from '@/lib/notifications/routing';
import { openLink } from '@/platform/openLink';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { OfferCard } from './OfferCard';
import { OfferDetailModal } from './OfferDetailModal';
import { offerTarget } from './offerRules';

type Props = { cityId?: string | null; onDismiss?(offerId: string): void };

const { accent, dark, tint } = MODULE.offers;

/** The local offers that are meant for whoever is signed in. Without any it takes no room. */
export function OrvHyperlocalOffersStrip(props: Props) {
  const userId = useAuth().user?.id;
  // The key makes React build a new Strip when another user signs in, so dismissed, opened and
  // viewed offers don't carry over between accounts.
  return userId ? <Strip key={userId} {...props} /> : null;
}

function Strip({ cityId = null, onDismiss }: Props) {
  const t = useText();
  const countWidth = useWordWidth('label', 2);
  const navigation = useNavigation<{ navigate(route: string, params: object): void }>();
  const [dismissed, setDismissed] = useState<string[]>([]);
  const [opened, setOpened] = useState<OfferForMe | null>(null);
  // A ref, since noting a view changes nothing on screen and needn't cause another draw.
  const viewed = useRef(new Set<string>());
  const fetched = useItem(cityId, async () => (await getOffersForMe({ cityId, limit: 8 })).offers);
  useReloadOnReturn(fetched);

  // Dismissed offers are filtered out on each draw, not removed from the fetched list, so a reload
  // that returns one again doesn't bring it back. An error counts as having no offers.
  const offers = fetched.error ? [] : (fetched.item ?? []).filter(({ id }) => !dismissed.includes(id));
  // An empty list is kept only during loading, when the frame shows a spinner. This return must
  // come after all the hooks above.
  if (offers.length === 0 && fetched.status !== 'loading') return null;

  // Called from a card's onLayout, which can fire more than once; the set limits the report to one
  // per offer for as long as the strip is mounted.
  function view({ id }: OfferForMe) {
    if (!viewed.current.has(id)) void trackOfferViewed(id, 'strip');
    viewed.current.add(id);
  }
  // One tap counts as both a click and an opening, because the card leads directly to the details.
  function open(offer: OfferForMe) {
    void trackOfferClicked(offer.id, 'strip');
    void trackOfferOpened(offer.id, 'strip');
    setOpened(offer);
  }
  // The card disappears at once, whatever becomes of the report. The updater form keeps both ids
  // when two dismissals come before the next draw.
  function dismiss({ id }: OfferForMe) {
    setDismissed((ids) => [...ids, id]);
    void trackOfferDismissed(id, 'strip');
    onDismiss?.(id);
  }
  // The sheet is closed before any navigation, so it doesn't stay over the destination. Without a
  // target that is all that happens. A web address goes to openLink; a path is first looked up
  // among the app's screens. If none matches, the path is put behind the app's own scheme:
  // "/events/42" already starts with a slash, so the single slash in the template makes two.
  function redeem(offer: OfferForMe) {
    void trackOfferRedeemed(offer.id, 'detail');
    setOpened(null);
    const target = offerTarget(offer.deep_link);
    if (!target) return;
    if ('url' in target) return void openLink(target.url);
    const screen = resolveDeepLink({ path: target.path });
    if (screen) navigation.navigate(screen.route, screen.params);
    else void openLink(`nuvato:/${target.path}`);
  }

  return (
    <Stack gap="sm" padY="md" radius={RADIUS.card} background={tint} border={`${accent}33`} style={styles.block}>
      <Row wrap gap="sm" padX="lg" style={{ rowGap: 0 }}>
        <Icon name="sparkles" size={18} color={accent} />
        <Text heading weight={900} color={dark}>
          {t('x_orv_hyperlocal_off_for_you')}
        </Text>
        <Text grow size="label" tone="body" lines={1} style={{ flexBasis: countWidth }}>
          {offers.length === 1
            ? t('x2_orv_hyperlocal_off_local_offer_just_for_you')
            : offers.length > 0 && t('ofx_n_offers', { n: offers.length })}
        </Text>
      </Row>
      {offers.length === 0 ? (
        <Spinner color={accent} />
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {offers.map((offer) => (
            <OfferCard
              key={offer.id}
              offer={offer}
              onLayout={() => view(offer)}
              onPress={() => open(offer)}
              onDismiss={() => dismiss(offer)}
            />
          ))}
        </ScrollView>
      )}
      <OfferDetailModal offer={opened} onClose={() => setOpened(null)} onRedeem={redeem} />
    </Stack>
  );
}

const styles = StyleSheet.create({
  block: { marginHorizontal: FEED_GUTTER, marginBottom: SPACE.md },
  row: { gap: 10, paddingHorizontal: SPACE.lg },
});
