/*
 * Draws the rewards recap of a city from one `CityEarningPromo`: the city's amount counting up,
 * two figures for the whole app, the top earners, and a row for this month's pool. The card checks
 * once whether the data is worth showing, and the parts below it rely on that. The moving parts
 * are components of their own, so their hooks run only while they are drawn.
 */
import { useRef } from 'react';
import { Animated, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/homeWidgets';
import { RECAP } from '@/design/theme/recap';
import { RADIUS, SPACE } from '@/design/theme/theme';
import { type CityEarningPromo, formatINRCompact, formatINRFull, isWorthShowing } from '@/lib/api/home/cityRewards';
import { formatDate } from '@/lib/values/dates';
import { useIsInView } from '@/platform/useIsInView';
import { usePulse } from '@/shared/speech/usePulse';
import { useCountUp, useSheen } from './motion';
import { TopEarners } from './TopEarners';

/**
 * `data` may be missing or null; the card then draws nothing.
 */
type Props = { data?: CityEarningPromo | null; onPressEarn?(): void };

/** What the city's residents earned from last month's pool, and what this month's holds. */
export function OrvRewardsRecapCard({ data, onPressEarn }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  // Has to stay below the hooks, which must run in the same order at each render. Past this line
  // TypeScript knows that `data` is there.
  if (!isWorthShowing(data)) return null;
  // An empty name falls through as a missing one does: Hindi name for Hindi readers, then the
  // general name, then a phrase for "your city".
  const cityName = (lang === 'hi' && data.city_name_hi) || data.city_name || t('x2_orv_composer_your_city');
  // The key holds no day, so one is added to make a full date. The 15th lies far from both ends of
  // the month; with the 1st, a shift of a few hours back would name the month before.
  const month = lang === 'hi' ? formatDate(`${data.month_key}-15`, lang, 'monthYear') : data.month_label.toUpperCase();
  const cities =
    data.app_cities_count > 1 ? t('x2_rewards_all_cities', { n: data.app_cities_count }) : t('x2_rewards_every_city');

  // The earners need at least one entry and the gold row a pool above zero, so neither leaves an
  // empty block behind.
  return (
    <Stack gap="lg" pad="lg" radius={RADIUS.card} background={RECAP.card} style={styles.card}>
      <Row wrap gap="sm" justify="space-between">
        <Pill
          icon="trophy"
          label={t('x_orv_rewards_recap__nuvato_rewards')}
          color={RECAP.onGold}
          background={RECAP.gold}
        />
        <Pill label={month} color={RECAP.muted} background={RECAP.raised} />
      </Row>
      <Hero promo={data} cityName={cityName} />
      <Row gap="md" align="flex-start" style={styles.figures}>
        <Figure
          amount={data.app_last_month_inr}
          color={RECAP.ink}
          label={`${t('x_orv_rewards_recap__earned_across')} ${cities} ${t('x_orv_rewards_recap__last_month')}`}
        />
        <Figure
          amount={data.app_alltime_inr}
          color={RECAP.green}
          label={t('x_orv_rewards_recap__total_distribution')}
        />
      </Row>
      {data.top_earners.length > 0 && <TopEarners earners={data.top_earners} me={data.me} cityName={cityName} />}
      {data.city_live_pool_inr > 0 && (
        <Tap row gap="md" pad="md" radius={RADIUS.md} background={RECAP.gold} onPress={onPressEarn}>
          <LiveDot />
          <Stack grow>
            <Text weight={900} color={RECAP.onGold}>
              {t('x_orv_rewards_recap__live_in_this_month', { v: formatINRFull(data.city_live_pool_inr), cityName })}
            </Text>
            <Text size="label" color={RECAP.onGold}>
              {t('x_orv_rewards_recap__post_review_and_vote_to')}
            </Text>
          </Stack>
          <Icon name="arrow-forward" color={RECAP.onGold} />
        </Tap>
      )}
    </Stack>
  );
}

/** By the length of the amount, so that it stays on one line. */
const heroSize = ({ length }: string) => (length <= 8 ? 40 : length <= 10 ? 34 : length <= 12 ? 29 : 25);

/**
 * Chooses the letter size from the final amount, not from the one being counted, so the letters
 * keep their size while the number grows. A final text of 9 characters gets size 34 from the first
 * frame on.
 */
function Hero({ promo, cityName }: { promo: CityEarningPromo; cityName: string }) {
  const t = useText();
  const target = Math.round(promo.city_last_month_inr);
  const counted = useCountUp(target);
  // Carries the light band from 220 left of the block's edge to 420 right of it; halfway it stands
  // at 100. The block's hidden overflow cuts off what lies outside.
  const translateX = useSheen().interpolate({ inputRange: [0, 1], outputRange: [-220, 420] });
  // A count of zero falls back to the number of listed earners: 0 with three listed reads as 3.
  // Only when both are zero does the text below say that the money is set aside.
  const n = promo.city_earners_count || promo.top_earners.length;
  return (
    <Stack align="center" style={{ overflow: 'hidden' }}>
      <Animated.View style={[styles.sheen, { transform: [{ translateX }, { rotate: '18deg' }] }]} />
      <Text size="meta" weight={700} align="center" color={RECAP.muted}>
        {t('x_orv_rewards_recap__residents_of_earned', { cityName })}
      </Text>
      <Text fixed size={heroSize(formatINRFull(target))} weight={900} color={RECAP.gold} numberOfLines={1}>
        {formatINRFull(Math.round(counted))}
      </Text>
      <Text size="meta" align="center" color={RECAP.muted}>
        {n === 0
          ? t('x2_orv_rewards_recap__set_aside_for_residents_who')
          : t(byCount('x2_rewards_shared_among_many', n), { n })}
      </Text>
    </Stack>
  );
}

/**
 * The short form of the amount lets two figures share one row.
 */
function Figure({ amount, color, label }: { amount: number; color: string; label: string }) {
  return (
    <Stack grow align="center">
      <Text size="h3" weight={900} color={color}>
        {formatINRCompact(amount)}
      </Text>
      <Text size="label" align="center" color={RECAP.muted}>
        {label}
      </Text>
    </Stack>
  );
}

/** A browser moves it by itself: a script for every frame would keep a cheap phone busy for as long as Home is open. */
const LiveDot = Platform.OS === 'web' ? BrowserDot : NativeDot;

/**
 * A function declaration, since `LiveDot` above refers to it before this line is reached; the same
 * goes for `NativeDot`.
 */
function BrowserDot() {
  const dot = useRef<View>(null);
  // The hook stands left of `&&`, so it runs at each render. The animation is attached only while
  // the dot is in view, and off screen it rests.
  return <View ref={dot} style={[styles.dot, useIsInView(dot) && browser.pulsing]} />;
}

/**
 * Has the same end values and the same 900 ms as the browser's keyframes, so a change to one
 * belongs in the other too.
 */
function NativeDot() {
  const pulse = usePulse(true, 900);
  // Maps the pulse from 0..1 onto a range: at 0.5 the opacity is 0.675 and the scale 1.025.
  const between = (from: number, to: number) => pulse.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <Animated.View style={[styles.dot, { opacity: between(0.35, 1), transform: [{ scale: between(0.8, 1.25) }] }]} />
  );
}

// Keyframes have to come from a style sheet: among a view's own styles they do nothing.
const browser = StyleSheet.create({
  pulsing: {
    animationKeyframes: {
      from: { opacity: 0.35, transform: 'scale(0.8)' },
      to: { opacity: 1, transform: 'scale(1.25)' },
    },
    animationDuration: '900ms',
    animationTimingFunction: 'ease-out',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    willChange: 'transform, opacity', // a layer of its own, which moves without a new drawing of the page
  } as ViewStyle,
});

/**
 * The band of light starts 60 above the block and is 220 high, so that its slanted ends stay out
 * of sight, and it lets touches through. The dot's radius is half its width, which makes it round.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: FEED_GUTTER, marginBottom: SPACE.md },
  figures: { paddingTop: SPACE.lg, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: RECAP.line },
  sheen: {
    position: 'absolute',
    left: 0,
    top: -60,
    width: 70,
    height: 220,
    backgroundColor: RECAP.sheen,
    pointerEvents: 'none',
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: RECAP.onGold },
});
