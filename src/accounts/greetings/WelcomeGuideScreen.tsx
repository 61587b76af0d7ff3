/*
 * Shows four cards side by side in a pager, with dots and one button beneath. The scroll position
 * is the source of truth: the button only scrolls, and `onScroll` turns the offset into `index`,
 * which drives the dots, the button's label and what assistive technology can reach. Swiping and
 * pressing therefore end in the same state. Skipping and the button on the last card both call
 * `finish`.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Dots } from '@/design/basics/Dots';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { PrimaryButton } from '@/design/forms/onboardingUi';
import { useText } from '@/design/texts/accounts';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, MODULE, moduleTheme, RADIUS } from '@/design/theme/theme';

/**
 * `number` builds the text keys, as in `welcome_card2_title`, so a new card needs its title, body
 * and keyline texts too. `as const` keeps the numbers literal, which lets those keys be checked by
 * type. The order here is the order of the pages.
 */
const CARDS = [
  { number: 1, icon: 'gift', look: moduleTheme() },
  { number: 2, icon: 'compass', look: MODULE.feed },
  { number: 3, icon: 'shield-checkmark', look: MODULE.jobs },
  { number: 4, icon: 'lock-closed', look: { accent: COLOR.success, dark: COLOR.successDark, tint: COLOR.successTint } },
] as const;

/** Four cards about the app, for somebody who has just signed up. */
export function WelcomeGuideScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<ReactNavigation.RootParamList, 'WelcomeGuide'>>>();
  const t = useText();
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const pager = useRef<ScrollView>(null);
  // Set from the rounded offset: on a screen 390 wide, an offset of 180 gives 0.46 and stays at 0,
  // while 200 gives 0.51 and becomes 1. The dots so change halfway through a swipe.
  const [index, setIndex] = useState(0);
  const isLast = index === CARDS.length - 1;

  // Replaces this screen rather than pushing on top of it, so going back from the consent screen
  // doesn't return to the guide. A caller's `onDone` takes precedence.
  const finish = params?.onDone ?? (() => navigation.dispatch(StackActions.replace('PrivacyConsent')));
  // Doesn't set `index` itself; the scroll events do. From card 1 at a width of 390 it scrolls to
  // 390 * 2 = 780, which `onScroll` reads as 2.
  const goNext = () => pager.current?.scrollTo({ x: width * (index + 1), animated: true });

  // Each page is a scroll view of its own, exactly as wide as the window, so that paging and the
  // offset arithmetic agree and long text can still scroll vertically. Pages other than the
  // current one are hidden from screen readers and taken out of the tab order.
  return (
    <Stack grow background={COLOR.surface} style={{ paddingTop: top, paddingBottom: bottom }}>
      <Button
        look="text"
        color={COLOR.muted}
        label={t('welcome_skip')}
        text={{ size: 'title', weight: 700 }}
        padX="xl"
        style={styles.skip}
        onPress={finish}
      />
      <ScrollView
        ref={pager}
        horizontal
        tabIndex={0}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.pager}
      >
        {CARDS.map((card, place) => (
          <ScrollView
            key={card.number}
            aria-hidden={place !== index}
            tabIndex={place === index ? 0 : -1}
            style={{ width }}
            contentContainerStyle={styles.card}
          >
            <GuideCard {...card} />
          </ScrollView>
        ))}
      </ScrollView>
      <Stack gap="xl" padX="xxl" padY="xl">
        <Dots page={index} count={CARDS.length} />
        <PrimaryButton
          label={t(isLast ? 'welcome_ready' : 'welcome_next')}
          iconRight="arrow-forward"
          onPress={isLast ? finish : goNext}
        />
      </Stack>
    </Stack>
  );
}

/**
 * Draws one card in the colours of its `look`. Icon sizes follow the reader's font size: an h1 of
 * 30 gives a tile of 30 * 3.4 = 102.
 */
function GuideCard({ number, icon, look: { accent, dark, tint } }: (typeof CARDS)[number]) {
  const t = useText();
  const { font } = useAccessibility();
  return (
    <Stack center gap="lg" padX="xxl" padY="lg" style={styles.column}>
      <IconTile name={icon} size={Math.round(font.h1 * 3.4)} color={accent} background={tint} />
      <Text heading size="h1" leading={1.3} weight={900} align="center">
        {t(`welcome_card${number}_title`)}
      </Text>
      <Text size="title" leading={1.5} tone="body" align="center">
        {t(`welcome_card${number}_body`)}
      </Text>
      <Card row gap="sm" radius={RADIUS.md} background={tint} border={accent}>
        <Icon name="bulb-outline" size={Math.round(font.label + 2)} color={dark} />
        <Text shrink leading={1.5} weight={700} color={dark}>
          {t(`welcome_card${number}_keyline`)}
        </Text>
      </Card>
    </Stack>
  );
}

/**
 * `card` grows to at least the height of the page, which centres short content, and beyond it when
 * the text is long. `column` keeps lines readable on wide screens.
 */
const styles = StyleSheet.create({
  skip: { alignSelf: 'flex-end' },
  pager: { flex: 1 },
  card: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  column: { width: '100%', maxWidth: 520 },
});
