/*
 * Draws the home page: a greeting with the city's name, shortcuts to three tabs, and two groups of
 * tiles that lead into the modules. The constant lists decide what appears and where it goes, so a
 * module is added by adding an entry. Tiles navigate directly, while the shortcuts first ask
 * requireAuth. Language, font sizes and city come from hooks, and HomeScreen, Section and Tile
 * each build their styles from the same makeStyles.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useMemo } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { at, atf, type TextKey } from '@/design/language/text';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, type FontTable, type ModuleKey, moduleTheme, RADIUS, SHADOW, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { greetingAt } from './greeting';

/**
 * Taken from the props of Ionicons, so a misspelt icon name fails to compile.
 */
type Icon = ComponentProps<typeof Ionicons>['name'];

/**
 * The tab is the name of a screen inside 'Main' and must match it exactly. Thanks to as const, tab
 * and label keep their literal types instead of widening to string, which lets the compiler check
 * them against the routes and text keys.
 */
const TABS = [
  { tab: 'Chats', label: 'tab_chat', icon: 'mail-outline' },
  { tab: 'Wallet', label: 'w_wallet', icon: 'wallet-outline' },
  { tab: 'Profile', label: 'tab_profile', icon: 'person-outline' },
] as const;
/**
 * route says where a tile leads and look which theme it wears, and they can differ: 'Marketplace'
 * is drawn as 'market'. title and about are text keys, not finished words. The route is also the
 * React key, so it may appear once in a list.
 */
const EVERY_DAY = [
  { route: 'Rentals', look: 'rentals', icon: 'home-outline', title: 'home_rentals', about: 'home_rentals_desc' },
  {
    route: 'Marketplace',
    look: 'market',
    icon: 'basket-outline',
    title: 'home_marketplace',
    about: 'home_marketplace_desc',
  },
  { route: 'JobsIntent', look: 'jobs', icon: 'briefcase-outline', title: 'home_jobs', about: 'home_jobs_desc' },
  { route: 'CityNews', look: 'news', icon: 'newspaper-outline', title: 'home_citynews', about: 'home_citynews_desc' },
] as const;
/**
 * Has the same shape as the list above, because both are spread into Tile and passed to open.
 */
const EXPLORE = [
  { route: 'Discover', look: 'discover', icon: 'map-outline', title: 'home_discover', about: 'home_discover_desc' },
  { route: 'Events', look: 'events', icon: 'calendar-outline', title: 'home_events', about: 'home_events_desc' },
] as const;

/** Greets people in their city and leads them into its modules. */
export function HomeScreen() {
  useScreenTrack('home', 'home');
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const { selectedCity } = useCity();
  const { requireAuth } = useAuth();
  const styles = useFontStyles(makeStyles);
  // With no city selected, a translated phrase takes the place of the name, so the welcome and the
  // first section title still read as whole sentences.
  const city = selectedCity ? cityName(selectedCity, lang) : at('home_your_city', lang);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new language is a new greeting, a new minute isn't
  const greeting = useMemo(() => greetingAt(new Date().getHours()), [lang]);
  // The sentence is cut at the placeholder instead of being filled in, so that the name can be a
  // nested Text with its own colour. 'Welcome to {city}!' gives 'Welcome to ' and '!', and a
  // translation may put the city anywhere. Without a placeholder, after is undefined and the name
  // simply comes last. Text behind a second placeholder would be dropped.
  const [before, after] = at('home_hero_welcome', lang).split('{city}');
  // The cast only satisfies the compiler, which can't match a union of routes to navigate; at run
  // time 'Rentals' still opens Rentals. It also hides missing parameters, so the lists should hold
  // only routes that can open without them.
  const open = ({ route }: { route: keyof ReactNavigation.RootParamList }) => navigation.navigate(route as 'Discover');

  // In front of the state code, an ordinary space allows a line break, while the no-break spaces
  // keep the dot and the code together on one line.
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.hero}>
        <Text style={styles.greeting}>{at(greeting, lang).toUpperCase()}</Text>
        <Text style={styles.welcome} role="heading">
          {before}
          <Text style={styles.city}>{city}</Text>
          {after}
          {selectedCity?.state_code && (
            <Text style={styles.state}>{` \u00A0·\u00A0\u00A0${selectedCity.state_code}`}</Text>
          )}
        </Text>
        <Text style={styles.about}>{at('home_hero_sub', lang)}</Text>
      </View>
      <View style={styles.tabs}>
        {TABS.map(({ tab, label, icon }) => (
          <Pressable
            key={tab}
            role="button"
            style={styles.tab}
            onPress={() => {
              // requireAuth is told the destination as well, so it must name the same tab as the
              // navigate call below, which runs only on a truthy answer. With pop, an existing
              // 'Main' in the stack is returned to instead of a second one being pushed on top.
              if (requireAuth({ screen: 'Main', params: { screen: tab } }))
                navigation.navigate('Main', { screen: tab }, { pop: true });
            }}
          >
            <View style={styles.tabIcon}>
              <Ionicons name={icon} size={Math.round(font.title * 1.3)} color={COLOR.brandDeep} />
            </View>
            <Text style={styles.tabLabel}>{at(label, lang)}</Text>
          </Pressable>
        ))}
      </View>
      <Section title={atf('home_sec_live', lang, { city })} about="home_sec_live_sub" look="rentals" />
      <View style={styles.tiles}>
        {EVERY_DAY.map((module) => (
          <Tile key={module.route} {...module} onPress={() => open(module)} />
        ))}
      </View>
      <Section title={at('home_sec_explore', lang)} about="home_sec_explore_sub" look="discover" />
      <View style={styles.tiles}>
        {EXPLORE.map((module) => (
          <Tile key={module.route} {...module} onPress={() => open(module)} />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The title arrives already translated, because one of them has the city's name filled in, while
 * about is a key that is looked up here. The module's accent colours the bar at the side, which
 * stretches to the height of the words.
 */
function Section({ title, about, look }: { title: string; about: TextKey; look: ModuleKey }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  return (
    <View style={styles.section}>
      <View style={[styles.bar, { backgroundColor: moduleTheme(look).accent }]} />
      <View style={styles.words}>
        <Text style={styles.sectionTitle} role="heading">
          {title}
        </Text>
        <Text style={styles.about}>{at(about, lang)}</Text>
      </View>
    </View>
  );
}

/**
 * Title and about are keys because Tile needs each text twice, once to show and once for the
 * spoken label.
 */
type TileProps = { title: TextKey; about: TextKey; icon: Icon; look: ModuleKey; onPress(): void };

/**
 * The label joins title and description, so a screen reader announces the tile as one button with
 * one phrase. Icons and their boxes grow from the same font size: a title of 20 gives an icon of
 * 29 in a box of 59.
 */
function Tile({ title, about, icon, look, onPress }: TileProps) {
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const styles = useFontStyles(makeStyles);
  // The theme's shape is used as the corner radius, so tiles of different modules can differ in
  // outline as well as in colour.
  const { accent, dark, tint, shape } = moduleTheme(look);
  return (
    <Pressable
      role="button"
      aria-label={`${at(title, lang)}. ${at(about, lang)}`}
      style={[styles.tile, { borderRadius: shape }]}
      onPress={onPress}
    >
      <View style={[styles.tileIcon, { backgroundColor: tint, borderColor: accent }]}>
        <Ionicons name={icon} size={Math.round(font.title * 1.45)} color={dark} />
      </View>
      <View style={[styles.arrow, { backgroundColor: tint }]}>
        <Ionicons name="arrow-forward" size={Math.round(font.label * 1.2)} color={dark} />
      </View>
      <Text style={styles.tileTitle}>{at(title, lang)}</Text>
      <Text style={styles.about}>{at(about, lang)}</Text>
    </Pressable>
  );
}

/** For a picture that grows with the letters. */
const square = (side: number): ViewStyle => ({
  width: Math.round(side),
  height: Math.round(side),
  alignItems: 'center',
  justifyContent: 'center',
});

/**
 * Takes the font table as input so that boxes grow along with the letters. Where the table has no
 * micro or action size, label or title is used. Tabs are at least 48 high: a minTap of 44 gives
 * 48, one of 56 gives 56. Two tiles at 45% leave a tenth of the row for the gap of 12, and
 * flexGrow fills the rest. A title size of 22 still allows pairs; anything larger gives each tile
 * a full row. The arrow is positioned absolutely, so it takes no space from the words.
 */
const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: COLOR.bg },
    content: { padding: SPACE.xl, paddingBottom: 48, gap: SPACE.lg },
    hero: { padding: SPACE.xl, gap: SPACE.xs, borderRadius: RADIUS.cardLg, backgroundColor: COLOR.brandTint },
    greeting: { fontSize: font.micro ?? font.label, fontWeight: '800', color: COLOR.brandDeep },
    welcome: { fontSize: font.h2, fontWeight: '800', color: COLOR.ink },
    city: { color: COLOR.brandDeep },
    state: { fontSize: font.meta, fontWeight: '600', color: COLOR.muted },
    about: { fontSize: font.meta, color: COLOR.muted },
    tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md },
    tab: {
      flexGrow: 1,
      minWidth: 90,
      minHeight: Math.max(font.minTap, 48),
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.xs,
      paddingVertical: SPACE.md,
      borderRadius: RADIUS.md,
      backgroundColor: COLOR.surface,
      ...SHADOW.card,
    },
    tabIcon: { ...square(font.title * 2.7), borderRadius: RADIUS.sm, backgroundColor: COLOR.brandTint },
    tabLabel: { fontSize: font.micro ?? font.label, fontWeight: '700', color: COLOR.body },
    section: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, marginTop: SPACE.sm },
    bar: { width: 4, alignSelf: 'stretch', borderRadius: 2 },
    words: { flex: 1 },
    sectionTitle: { fontSize: font.action ?? font.title, fontWeight: '800', color: COLOR.ink },
    tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    tile: {
      flexGrow: 1,
      // Two in a row, as long as their words have room.
      flexBasis: font.title > 22 ? '100%' : '45%',
      padding: SPACE.lg,
      gap: SPACE.xs,
      backgroundColor: COLOR.surface,
      ...SHADOW.card,
    },
    tileIcon: { ...square(font.title * 2.95), marginBottom: SPACE.xs, borderRadius: RADIUS.sm, borderWidth: 1 },
    arrow: {
      ...square(font.label * 2.2),
      position: 'absolute',
      top: SPACE.lg,
      right: SPACE.lg,
      borderRadius: RADIUS.chip,
    },
    tileTitle: { fontSize: font.title, fontWeight: '800', color: COLOR.ink },
  });
