import { HeaderShownContext } from '@react-navigation/elements';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { memo, useContext, useRef, useState } from 'react';
import { ActivityIndicator, Animated, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/language/text';
import { CachedImage } from '@/design/media/CachedImage';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { cityName, stateName } from '@/lib/api/city';
import { brandMark } from '@/platform/brandMark';
import { useCity } from '@/state/CityProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { tellMissingCode } from '../navigation/missingCode';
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
      <Row padX={14} padY={4} style={styles.bar}>
        <HeaderBrandBar {...props} />
      </Row>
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
  const t = useText();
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
    <Tap center least={TOUCH} label={t('hdr_home_a11y')} onPress={onBrandPress} style={styles.first}>
      <Animated.View style={{ transform: [{ scale }] }}>
        <Image source={brandMark} style={styles.mark} accessible={false} />
      </Animated.View>
    </Tap>
  );
}

function isOnHomeScreen(navigation: Navigation): boolean {
  const focused = (navigator?: Pick<Navigation, 'getState'>) => {
    const state = navigator?.getState();
    return state?.routes[state.index]?.name as string | undefined;
  };
  return focused(navigation.getParent()) === 'Home' && focused(navigation) === 'HomeScreen';
}

/** Back to the one main screen, however many screens lie on it, and to the feed where a search covers it. */
const goHome = (navigation: Navigation) =>
  navigation.navigate(
    'Main',
    { screen: 'Home', params: { screen: 'HomeScreen', params: { isAsked: true }, pop: true } },
    { pop: true },
  );

function CityButton() {
  const t = useText();
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const { selectedCity, setSelectedCity, isExploring } = useCity();
  const [Picker, setPicker] = useState<typeof import('../city/CitySwitchModal').default | null>(null);
  const [open, setOpen] = useState(false);
  const [loading, setLoading] = useState(false);

  const name = selectedCity ? cityName(selectedCity, lang) : t('hdr_pick_city');
  const region = selectedCity && (stateName(selectedCity, lang) || selectedCity.state_code);
  const below = isExploring ? t('hdr_exploring') : region || t('hdr_your_city');
  const shown = `${name}, ${below}`;

  async function openPicker() {
    setLoading(true);
    try {
      const { default: modal } = await import('../city/CitySwitchModal');
      setPicker(() => modal);
      setOpen(true);
    } catch {
      await tellMissingCode();
    } finally {
      setLoading(false);
    }
  }

  return (
    <>
      <Tap
        grow
        justify="center"
        least={TOUCH}
        label={selectedCity ? t('hdr_city_a11y', { city: shown }) : shown}
        aria-busy={loading}
        onPress={openPicker}
        style={styles.city}
      >
        <Row gap={2}>
          <Text fixed shrink size={between(16, font.title + 2, 19)} leading={1.4} weight={800} style={styles.cityName}>
            {name}
          </Text>
          {loading ? (
            <ActivityIndicator aria-hidden size={14} color={COLOR.brandDeep} />
          ) : (
            <Icon name="chevron-down" size={14} tone="brandDeep" />
          )}
        </Row>
        <Text
          fixed
          size={between(11, font.label, 13)}
          leading={1.4}
          weight={600}
          tone={isExploring ? 'brandDeep' : 'muted'}
        >
          {below}
        </Text>
      </Tap>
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

const between = (least: number, size: number, most: number) => Math.min(Math.max(size, least), most);

const LANGUAGES = { hi: 'हिं', en: 'EN' };

function LanguagePill() {
  const t = useText();
  const { lang, toggleLang } = useLanguage();
  return (
    <Tap center least={TOUCH} label={t('ahx_change_language_currently_english')} onPress={toggleLang}>
      <Row pad={2} radius={RADIUS.chip} background={COLOR.surface} border={HEADER_BORDER}>
        {Object.entries(LANGUAGES).map(([code, letters]) => (
          <Text
            key={code}
            fixed
            size={12.5}
            lineHeight={20}
            weight={800}
            align="center"
            tone={code === lang ? 'ink' : 'muted'}
            style={[styles.language, code === lang && styles.spoken]}
          >
            {letters}
          </Text>
        ))}
      </Row>
    </Tap>
  );
}

function ProfileButton() {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const profile = useMyProfile();
  const name = profile?.full_name?.trim();
  return (
    <Tap
      center
      least={TOUCH}
      label={name ? t('hdr_profile_named', { name }) : t('hdr_profile')}
      onPress={() => navigate('Profile')}
      style={styles.last}
    >
      <Stack aria-hidden center radius={MARK / 2} background={COLOR.brandTint} style={styles.avatar}>
        {name ? (
          <Text fixed size={16} weight={800} tone="brandDeep">
            {[...name][0]?.toUpperCase()}
          </Text>
        ) : (
          <Icon name="person" size={18} tone="brandDeep" />
        )}
        <CachedImage small source={{ uri: profile?.avatar_url }} style={styles.photo} fallback={false} />
      </Stack>
    </Tap>
  );
}

const TOUCH = 48;
const MARK = 38;

export const styles = StyleSheet.create({
  frame: { backgroundColor: HEADER_BG, borderBottomWidth: 1, borderBottomColor: HEADER_BORDER },
  bar: { minHeight: HEADER_BAR_HEIGHT },
  // What is seen begins and ends with the bar's space; what can be touched reaches into it.
  first: { marginLeft: (MARK - TOUCH) / 2 },
  last: { marginRight: (MARK - TOUCH) / 2 },
  mark: { width: MARK, height: MARK, borderRadius: 10 },
  city: { minWidth: 0, paddingLeft: 5 },
  cityName: { minWidth: 0 },
  language: { minWidth: 26, paddingVertical: 4, borderRadius: RADIUS.chip },
  spoken: { backgroundColor: HEADER_ORANGE },
  avatar: { width: MARK, height: MARK, overflow: 'hidden' },
  photo: { position: 'absolute', inset: 0 },
});
