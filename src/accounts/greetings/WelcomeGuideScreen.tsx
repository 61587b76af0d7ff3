import Ionicons from '@expo/vector-icons/Ionicons';
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Dots } from '@/design/basics/Dots';
import { PrimaryButton } from '@/design/forms/onboardingUi';
import { type Lang, useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/accounts';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';

type Card = {
  accent: string;
  dark: string;
  tint: string;
  icon: Glyph;
  title: string;
  body: string;
  /** One line to remember. */
  keyline: string;
};

const buildCards = (lang: Lang): Card[] => [
  {
    accent: COLOR.brand,
    dark: COLOR.brandDeep,
    tint: COLOR.brandTint,
    icon: 'gift',
    title: at('welcome_card1_title', lang),
    body: at('welcome_card1_body', lang),
    keyline: at('welcome_card1_keyline', lang),
  },
  {
    ...MODULE.feed,
    icon: 'compass',
    title: at('welcome_card2_title', lang),
    body: at('welcome_card2_body', lang),
    keyline: at('welcome_card2_keyline', lang),
  },
  {
    ...MODULE.jobs,
    icon: 'shield-checkmark',
    title: at('welcome_card3_title', lang),
    body: at('welcome_card3_body', lang),
    keyline: at('welcome_card3_keyline', lang),
  },
  {
    accent: COLOR.success,
    dark: COLOR.successDark,
    tint: COLOR.successTint,
    icon: 'lock-closed',
    title: at('welcome_card4_title', lang),
    body: at('welcome_card4_body', lang),
    keyline: at('welcome_card4_keyline', lang),
  },
];

/** Four cards about the app, for somebody who has just signed up. */
export function WelcomeGuideScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<ReactNavigation.RootParamList, 'WelcomeGuide'>>>();
  const { lang } = useLanguage();
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const styles = useFontStyles(guideStyles);
  const pager = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  const cards = buildCards(lang);
  const isLast = index === cards.length - 1;

  const finish = params?.onDone ?? (() => navigation.dispatch(StackActions.replace('PrivacyConsent')));
  const goNext = () => pager.current?.scrollTo({ x: width * (index + 1), animated: true });

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <Pressable accessibilityRole="button" hitSlop={8} onPress={finish} style={styles.skip}>
        <Text style={styles.skipLabel}>{at('welcome_skip', lang)}</Text>
      </Pressable>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.pager}
      >
        {cards.map((card, place) => (
          <ScrollView
            key={card.icon}
            aria-hidden={place !== index}
            style={{ width }}
            contentContainerStyle={styles.card}
          >
            <View style={[styles.circle, { backgroundColor: card.tint }]}>
              <Ionicons name={card.icon} size={styles.icon.fontSize} color={card.accent} />
            </View>
            <Text accessibilityRole="header" style={styles.title}>
              {card.title}
            </Text>
            <Text style={styles.body}>{card.body}</Text>
            <View style={[styles.keyline, { borderColor: card.accent, backgroundColor: card.tint }]}>
              <Ionicons name="bulb-outline" size={styles.bulb.fontSize} color={card.dark} />
              <Text style={[styles.keylineText, { color: card.dark }]}>{card.keyline}</Text>
            </View>
          </ScrollView>
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Dots page={index} count={cards.length} />
        <PrimaryButton
          label={at(isLast ? 'welcome_ready' : 'welcome_next', lang)}
          iconRight="arrow-forward"
          onPress={isLast ? finish : goNext}
        />
      </View>
    </View>
  );
}

const guideStyles = (font: FontTable) => {
  const circle = Math.round(font.h1 * 3.4);
  return StyleSheet.create({
    page: { flex: 1, backgroundColor: COLOR.surface },
    skip: {
      alignSelf: 'flex-end',
      minWidth: font.minTap,
      minHeight: font.minTap,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: SPACE.xl,
    },
    skipLabel: { fontSize: font.title, fontWeight: '700', color: COLOR.muted },
    pager: { flex: 1 },
    card: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.lg,
      paddingHorizontal: SPACE.xxl,
      paddingVertical: SPACE.lg,
    },
    circle: { width: circle, height: circle, borderRadius: circle / 2, alignItems: 'center', justifyContent: 'center' },
    icon: { fontSize: Math.round(font.h1 * 1.55) },
    title: { fontSize: font.h1, lineHeight: font.h1 * 1.3, fontWeight: '900', textAlign: 'center', color: COLOR.ink },
    body: { maxWidth: 480, fontSize: font.title, lineHeight: font.title * 1.5, textAlign: 'center', color: COLOR.body },
    keyline: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.sm,
      maxWidth: 480,
      padding: SPACE.lg,
      borderWidth: 1,
      borderRadius: RADIUS.md,
    },
    bulb: { fontSize: Math.round(font.label + 2) },
    keylineText: { flexShrink: 1, fontSize: font.body, lineHeight: font.body * 1.5, fontWeight: '700' },
    footer: { gap: SPACE.xl, paddingHorizontal: SPACE.xxl, paddingVertical: SPACE.xl },
  });
};
