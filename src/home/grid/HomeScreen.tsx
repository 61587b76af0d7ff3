/*
 * Draws a scrolling start page: a greeting with the city's name, a row of tab shortcuts, two
 * groups of module tiles and a tip that links to the feed. The tables TABS and TILES decide what
 * appears and in what order; they hold text keys, which are translated where they are drawn. Taps
 * take one of two paths. A tile goes straight to its module's start screen, while a shortcut or
 * the link in the tip goes through useOpenTab, which may ask for an account first.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { type ItemModule, MODULES } from '@/constants/modules';
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/language/text';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR, type ModuleKey, moduleTheme, RADIUS, SPACE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { greetingAt } from './greeting';

/**
 * The literal types kept by "as const" give Shortcut its props and useOpenTab its argument, so a
 * misspelt tab or label fails to compile. The order here is the order on screen, and each tab name
 * also serves as a React key, so it must stay unique.
 */
const TABS = [
  { tab: 'Feed', label: 'tab_feed', icon: 'chatbubbles-outline' },
  { tab: 'Chats', label: 'tab_chat', icon: 'mail-outline' },
  { tab: 'Wallet', label: 'w_wallet', icon: 'wallet-outline' },
  { tab: 'Profile', label: 'tab_profile', icon: 'person-outline' },
] as const;
/**
 * The Record type demands an entry for every ItemModule, so a new module can't be forgotten; null
 * is allowed for one that should have no tile. The field "for" picks the section, and within a
 * section the tiles follow the order written here.
 */
const TILES = {
  rentals: {
    for: 'everyDay',
    icon: 'home-outline',
    title: 'home_rentals',
    about: 'home_rentals_desc',
  },
  market: {
    for: 'everyDay',
    icon: 'basket-outline',
    title: 'home_marketplace',
    about: 'home_marketplace_desc',
  },
  jobs: {
    for: 'everyDay',
    icon: 'briefcase-outline',
    title: 'home_jobs',
    about: 'home_jobs_desc',
  },
  news: {
    for: 'everyDay',
    icon: 'newspaper-outline',
    title: 'home_citynews',
    about: 'home_citynews_desc',
  },
  discover: {
    for: 'exploring',
    icon: 'map-outline',
    title: 'home_discover',
    about: 'home_discover_desc',
  },
  events: {
    for: 'exploring',
    icon: 'calendar-outline',
    title: 'home_events',
    about: 'home_events_desc',
  },
} as const satisfies Record<ItemModule, object | null>;
/**
 * Object.entries types its keys as plain strings, hence the cast back to ItemModule. Returning an
 * empty array inside flatMap drops a tile, and a null entry is dropped the same way. With
 * 'exploring' this gives discover and then events, each carrying its key as look.
 */
const tilesFor = (use: 'everyDay' | 'exploring') =>
  Object.entries(TILES).flatMap(([look, tile]) => (tile?.for === use ? [{ look: look as ItemModule, ...tile }] : []));

/** The feed needs no account, and stands on this very tab. */
const useOpenTab = () => {
  const navigation = useNavigation();
  const { requireAuth } = useAuth();
  return (tab: (typeof TABS)[number]['tab']) => {
    // For the feed the left side is already true, so requireAuth isn't called. For another tab,
    // navigation happens only if requireAuth agrees, and it is handed the same destination that
    // the next line would open. With pop, a Main screen already in the stack is returned to
    // instead of a second one being put on top.
    if (tab === 'Feed' || requireAuth({ screen: 'Main', params: { screen: tab } }))
      navigation.navigate('Main', { screen: tab }, { pop: true });
  };
};

/** Greets people in their city and leads them into its modules. */
export function HomeScreen() {
  useScreenTrack('home', 'home');
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { selectedCity } = useCity();
  const t = useText();
  // Until a city is selected a translated phrase takes the place of its name, so the hero and the
  // first section's title still read as whole sentences.
  const city = selectedCity ? cityName(selectedCity, lang) : t('home_your_city');
  // The cast only satisfies the types, because navigate can't check a union of screen names. The
  // screen that opens is whatever MODULES gives as the module's start, and it gets no parameters.
  const open = (module: ItemModule) => navigation.navigate(MODULES[module].start as 'Discover');

  return (
    <Scroll style={styles.screen} contentContainerStyle={styles.content}>
      <Hero city={city} state={selectedCity?.state_code} />
      <Row wrap gap="sm" align="stretch">
        {TABS.map((tab) => (
          <Shortcut key={tab.tab} {...tab} />
        ))}
      </Row>
      <Section title={t('home_sec_live', { city })} about={t('home_sec_live_sub')} look="rentals">
        {tilesFor('everyDay').map((module) => (
          <Tile key={module.look} {...module} onPress={() => open(module.look)} />
        ))}
      </Section>
      <Section title={t('home_sec_explore')} about={t('home_sec_explore_sub')} look="discover">
        {tilesFor('exploring').map((module) => (
          <Tile key={module.look} {...module} onPress={() => open(module.look)} />
        ))}
      </Section>
      <FeedTip />
    </Scroll>
  );
}

function Hero({ city, state }: { city: string; state?: string | null }) {
  const t = useText();
  // Uses the device's local hour, read on mounting and again when t changes, not on every draw. At
  // 16:30 the hour is 16, which gives home_greet_afternoon.
  const greeting = useMemo(() => t(greetingAt(new Date().getHours())), [t]);
  // Relies on t leaving {city} in the text when no value is passed. Cutting there lets the name
  // have its own colour wherever a language puts it: "Hi {city}!" becomes "Hi " and "!". If a
  // translation lacked the placeholder, after would be undefined and draw nothing, and the city
  // would follow the text.
  const [before, after] = t('home_hero_welcome').split('{city}');
  return (
    <Stack gap="xs" pad="xl" radius={RADIUS.cardLg} background={COLOR.brandTint}>
      <Text size="micro" weight={800} tone="brandDeep">
        {greeting.toUpperCase()}
      </Text>
      <Text heading size="h2" weight={800}>
        {before}
        <Text tone="brandDeep">{city}</Text>
        {after}
        {/* No-break spaces: the state's code wraps together with the word before it, never alone. */}
        {state && (
          <Text size="meta" weight={600} tone="muted">
            {`  ·  ${state}`.replaceAll(' ', '\u00A0')}
          </Text>
        )}
      </Text>
      <Text size="meta" tone="muted">
        {t('home_hero_sub')}
      </Text>
    </Stack>
  );
}

function Shortcut({ tab, label, icon }: (typeof TABS)[number]) {
  const t = useText();
  const { font } = useAccessibility();
  const openTab = useOpenTab();
  // Used as the basis in a row that wraps: shortcuts that don't fit side by side move to another
  // line, and flexGrow shares out the room left on each line.
  const flexBasis = useWordWidth('micro', 1.6);
  return (
    <Card
      raised
      center
      gap="xs"
      padX={0}
      padY="md"
      radius={RADIUS.md}
      style={{ flexGrow: 1, flexBasis }}
      onPress={() => openTab(tab)}
    >
      <IconTile name={icon} size={Math.round(font.title * 2.7)} radius={RADIUS.sm} background={COLOR.brandTint} />
      <Text size="micro" weight={700} tone="body">
        {t(label)}
      </Text>
    </Card>
  );
}

/** Leads to the feed of thoughts, which has no tile here. */
function FeedTip() {
  // The tip is one sentence made of three translated texts. The link is a Text nested in the
  // sentence, so it wraps along with the words around it. The explicit {' '} are needed because
  // JSX drops white space at line breaks.
  const t = useText();
  const { font } = useAccessibility();
  const openTab = useOpenTab();
  return (
    <Card row gap="md" radius={RADIUS.md}>
      <IconTile
        name="sparkles-outline"
        size={font.title * 2}
        iconSize={font.title * 1.2}
        background={COLOR.brandTint}
      />
      <Stack grow gap="xs">
        <Text weight={800}>{t('home_protip')}</Text>
        <Text size="meta" leading={1.5} tone="muted">
          {t('home_feed_tip')}{' '}
          <Text
            accessibilityRole="link"
            weight={700}
            tone="brandDeep"
            style={styles.link}
            onPress={() => openTab('Feed')}
          >
            {t('home_feed')}
          </Text>{' '}
          {t('home_feed_tip_end')}
        </Text>
      </Stack>
    </Card>
  );
}

type SectionProps = { title: string; about: string; look: ModuleKey; children: ReactNode };

/**
 * The coloured bar beside the heading has no content: padding alone gives it a width, and the
 * row's align="stretch" makes it as tall as the title and description together. The value of look
 * affects only that colour, not which tiles are shown.
 */
function Section({ title, about, look, children }: SectionProps) {
  return (
    <Stack gap="lg" style={styles.section}>
      <Row gap="md" align="stretch">
        <Stack padX={2} radius={2} background={moduleTheme(look).accent} />
        <Stack grow>
          <Text heading size="action" weight={800}>
            {title}
          </Text>
          <Text size="meta" tone="muted">
            {about}
          </Text>
        </Stack>
      </Row>
      <Row wrap gap={12} align="stretch">
        {children}
      </Row>
    </Stack>
  );
}

/**
 * Here title and about are text keys that Tile translates itself, unlike in SectionProps, where
 * they are finished strings.
 */
type TileProps = { title: TextKey; about: TextKey; icon: Glyph; look: ModuleKey; onPress(): void };

/**
 * Two tiles at 45% take 90% of a row and leave the rest for the gap; a third would need 135%, so
 * it wraps. A tile left alone in its row grows to the full width. A title size of 22 still allows
 * pairs, while 23 puts each tile on its own row. The label joins title and description, so a
 * screen reader can announce the card as one phrase.
 */
function Tile({ title, about, icon, look, onPress }: TileProps) {
  const t = useText();
  const { font } = useAccessibility();
  const { accent, dark, tint, shape } = moduleTheme(look);
  // Two in a row, as long as their words have room.
  const flexBasis = font.title > 22 ? '100%' : '45%';
  return (
    <Card
      raised
      gap="xs"
      radius={shape}
      label={`${t(title)}. ${t(about)}`}
      style={{ flexGrow: 1, flexBasis }}
      onPress={onPress}
    >
      <Row justify="space-between" align="flex-start">
        <IconTile
          name={icon}
          size={Math.round(font.title * 2.95)}
          radius={RADIUS.sm}
          color={dark}
          background={tint}
          style={[styles.picture, { borderColor: accent }]}
        />
        <IconTile name="arrow-forward" size={Math.round(font.label * 2.2)} color={dark} background={tint} />
      </Row>
      <Text size="title" weight={800}>
        {t(title)}
      </Text>
      <Text size="meta" tone="muted">
        {t(about)}
      </Text>
    </Card>
  );
}

/**
 * The gap in content separates the blocks of the page, and section adds its own top margin to
 * that, so the groups of tiles stand further apart than the other blocks.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.bg },
  content: { padding: SPACE.xl, paddingBottom: 48, gap: SPACE.lg },
  link: { textDecorationLine: 'underline' },
  section: { marginTop: SPACE.sm },
  picture: { marginBottom: SPACE.xs, borderWidth: 1 },
});
