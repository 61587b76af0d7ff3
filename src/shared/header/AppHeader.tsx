import Ionicons from '@expo/vector-icons/Ionicons';
import { HeaderShownContext } from '@react-navigation/elements';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { memo, useContext, useRef, useState } from 'react';
import { ActivityIndicator, Animated, Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/design/language/language';
import { at, atf } from '@/design/language/text';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { cityName, stateName } from '@/lib/api/city';
import { showAlert } from '@/platform/alert';
import { useCity } from '@/state/CityProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { useGatedNavigation } from '../navigation/useGatedNavigation';
import { InlineNotificationBell } from './InlineNotificationBell';

export const HEADER_BG = COLOR.headerBg;
export const HEADER_BORDER = COLOR.headerBorder;
export const HEADER_ORANGE = COLOR.brand;
/** Without the safe area above. */
export const HEADER_BAR_HEIGHT = 70;

const TAPS_TO_CONSOLE = 7;
const TAP_PAUSE_MS = 2000;

/** `enableAdminTap`: on the home screen, seven quick taps on the brand mark take an admin to the console. */
type Props = { enableAdminTap?: boolean };
type Navigation = NavigationProp<ReactNavigation.RootParamList>;

/** The bar at the top of a screen. It draws nothing below a navigator's own header. */
export default memo(function AppHeader(props: Props) {
  const { top } = useSafeAreaInsets();
  if (useContext(HeaderShownContext)) return null;
  return (
    <View style={[styles.frame, { paddingTop: top }]}>
      <View style={styles.bar}>
        <HeaderBrandBar {...props} />
      </View>
    </View>
  );
});

export function HeaderBrandBar({ enableAdminTap = false }: Props) {
  return (
    <>
      <BrandMark enableAdminTap={enableAdminTap} />
      <CityButton />
      <LanguagePill />
      <InlineNotificationBell />
      <ProfileButton />
    </>
  );
}

function BrandMark({ enableAdminTap }: Required<Props>) {
  const { lang } = useLanguage();
  const navigation = useNavigation<Navigation>();
  const isAdmin = useMyProfile()?.is_admin;
  const scale = useRef(new Animated.Value(1)).current;
  const taps = useRef({ count: 0, last: 0 });

  function onBrandPress() {
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: 90, useNativeDriver: true });
    Animated.sequence([to(0.95), to(1)]).start();
    if (!enableAdminTap || !isAdmin || !isOnHomeScreen(navigation)) return goHome(navigation);
    const { count, last } = taps.current;
    const now = Date.now();
    taps.current = { count: now - last < TAP_PAUSE_MS ? count + 1 : 1, last: now };
    if (taps.current.count < TAPS_TO_CONSOLE) return;
    taps.current.count = 0;
    navigation.navigate('Main', { screen: 'Home', params: { screen: 'Admin2' } });
  }

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={at('hdr_home_a11y', lang)}
      onPress={onBrandPress}
      style={[styles.button, styles.first]}
    >
      <Animated.View style={{ transform: [{ scale }] }}>
        <Image source={require('../../../assets/icon.png')} style={styles.mark} accessible={false} />
      </Animated.View>
    </Pressable>
  );
}

function isOnHomeScreen(navigation: Navigation): boolean {
  const focused = (navigator?: Pick<Navigation, 'getState'>) => {
    const state = navigator?.getState();
    return state?.routes[state.index]?.name as string | undefined;
  };
  return focused(navigation.getParent()) === 'Home' && focused(navigation) === 'HomeScreen';
}

/** Back to the one main screen, however many screens lie on it. */
const goHome = (navigation: Navigation) =>
  navigation.navigate('Main', { screen: 'Home', params: { screen: 'HomeScreen', pop: true } }, { pop: true });

function CityButton() {
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const { selectedCity, setSelectedCity, isExploring } = useCity();
  const [Picker, setPicker] = useState<typeof import('../city/CitySwitchModal').default | null>(null);
  const [open, setOpen] = useState(false);
  const [loading, setLoading] = useState(false);

  const name = selectedCity ? cityName(selectedCity, lang) : at('hdr_pick_city', lang);
  const region = selectedCity && (stateName(selectedCity, lang) || selectedCity.state_code);

  async function openPicker() {
    setLoading(true);
    try {
      const { default: modal } = await import('../city/CitySwitchModal');
      setPicker(() => modal);
      setOpen(true);
    } catch {
      showAlert(at('no_connection_title', lang), at('no_connection_body', lang));
    } finally {
      setLoading(false);
    }
  }

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={selectedCity ? atf('hdr_city_a11y', lang, { city: name }) : name}
        accessibilityState={{ busy: loading }}
        onPress={openPicker}
        style={styles.city}
      >
        <View style={styles.cityLine}>
          <Text style={[styles.cityName, sized(between(16, font.title + 2, 19))]}>{name}</Text>
          {loading ? (
            <ActivityIndicator size={14} color={COLOR.brandDeep} />
          ) : (
            <Ionicons name="chevron-down" size={14} color={COLOR.brandDeep} />
          )}
        </View>
        <Text style={[styles.region, isExploring && styles.exploring, sized(between(11, font.label, 13))]}>
          {isExploring ? at('hdr_exploring', lang) : region || at('hdr_your_city', lang)}
        </Text>
      </Pressable>
      {Picker && (
        <Picker
          visible={open}
          selectedCityId={selectedCity?.id}
          onClose={() => setOpen(false)}
          onPick={(city) => {
            setOpen(false);
            void setSelectedCity(city);
          }}
        />
      )}
    </>
  );
}

/** Hindi needs room above and below its letters. */
const sized = (fontSize: number) => ({ fontSize, lineHeight: Math.round(fontSize * 1.4) });
const between = (least: number, size: number, most: number) => Math.min(Math.max(size, least), most);

function LanguagePill() {
  const { lang, toggleLang } = useLanguage();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={at('ahx_change_language_currently_english', lang)}
      onPress={toggleLang}
      style={styles.button}
    >
      <View style={styles.pill}>
        {(['hi', 'en'] as const).map((one) => (
          <Text key={one} style={[styles.language, one === lang && styles.spoken]}>
            {one === 'hi' ? 'हिं' : 'EN'}
          </Text>
        ))}
      </View>
    </Pressable>
  );
}

function ProfileButton() {
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const profile = useMyProfile();
  const name = profile?.full_name?.trim();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name ? atf('hdr_profile_named', lang, { name }) : at('hdr_profile', lang)}
      onPress={() => navigate('Profile')}
      style={[styles.button, styles.last]}
    >
      <View style={styles.avatar}>
        {name ? (
          <Text style={styles.initial}>{[...name][0]?.toUpperCase()}</Text>
        ) : (
          <Ionicons name="person" size={18} color={COLOR.brandDeep} />
        )}
        {profile?.avatar_url && <Image source={{ uri: profile.avatar_url }} style={styles.photo} accessible={false} />}
      </View>
    </Pressable>
  );
}

const TOUCH = 48;
const MARK = 38;

export const styles = StyleSheet.create({
  frame: { backgroundColor: HEADER_BG, borderBottomWidth: 1, borderBottomColor: HEADER_BORDER },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: HEADER_BAR_HEIGHT,
    paddingHorizontal: 14,
    paddingVertical: 4,
  },
  button: { minWidth: TOUCH, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
  // What is seen begins and ends with the bar's space; what can be touched reaches into it.
  first: { marginLeft: (MARK - TOUCH) / 2 },
  last: { marginRight: (MARK - TOUCH) / 2 },
  mark: { width: MARK, height: MARK, borderRadius: 10 },
  city: { flex: 1, minWidth: 0, minHeight: TOUCH, justifyContent: 'center', paddingLeft: 5 },
  cityLine: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  cityName: { flexShrink: 1, minWidth: 0, fontWeight: '800', color: COLOR.ink },
  region: { color: COLOR.muted, fontWeight: '600' },
  exploring: { color: COLOR.brandDeep },
  pill: {
    flexDirection: 'row',
    padding: 2,
    borderRadius: RADIUS.chip,
    borderWidth: 1,
    borderColor: HEADER_BORDER,
    backgroundColor: COLOR.surface,
  },
  language: {
    minWidth: 26,
    paddingVertical: 4,
    borderRadius: RADIUS.chip,
    textAlign: 'center',
    fontSize: 12.5,
    lineHeight: 20,
    fontWeight: '800',
    color: COLOR.muted,
  },
  spoken: { backgroundColor: HEADER_ORANGE, color: COLOR.ink },
  avatar: {
    width: MARK,
    height: MARK,
    borderRadius: MARK / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLOR.brandTint,
  },
  initial: { fontSize: 16, fontWeight: '800', color: COLOR.brandDeep },
  photo: { position: 'absolute', inset: 0 },
});
