/*
 * Shows the brand while the app starts, and changes the navigation state beneath itself. It
 * preloads the main screen, reads the session and looks for screens to bring back for that user.
 * Once the entrance time has passed it either restores those screens or puts Main below itself,
 * and later it takes itself off the stack. Each change goes through one check that the splash is
 * still mounted, so another screen that has replaced it isn't overridden.
 */
import { CommonActions, type NavigationState, type PartialState, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ActivityIndicator, Animated, Easing, Image, StyleSheet, View } from 'react-native';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/language/text';
import { COIN, COLOR } from '@/design/theme/theme';
import { endStart } from '@/lib/afterStart';
import { supabase } from '@/lib/supabase';
import { brandMark } from '@/platform/brandMark';
import { bringBack } from '@/platform/formsAside';
import { MainScreenWithGuide } from './MainScreenWithGuide';

/**
 * Counted from the end of the session read, not from the first drawing: a read of 300 ms keeps the
 * splash for at least 1900 ms.
 */
const SHOWN_MS = 1600;
const ENTRANCE_MS = 600;

export function SplashScreen() {
  const navigation = useNavigation();
  const t = useText();
  const { opacity, scale, rise } = useEntrance();

  useEffect(() => {
    let here = true;
    void MainScreenWithGuide.preload();
    // A link or a sign-in that has opened another screen meanwhile keeps it, and so does a tapped notification.
    const change = (next: (state: NavigationState) => CommonActions.Action) => () => {
      // Dispatching a function hands it the state of that moment, so a change is built on what is
      // open now and not on what was open when the wait began.
      if (here) navigation.dispatch(next);
    };
    // A failed read counts as having no session, so the start goes on.
    const read = supabase.auth.getSession().catch(() => {});
    // Skipped once the splash is gone, since the screens brought back could no longer be opened.
    const forms = read.then((session) => (here ? bringBack(session?.data.session?.user.id) : undefined));
    // Main goes in front of the others and the index moves along: [Splash] at 0 becomes [Main,
    // Splash] at 1, which leaves the splash on top while Main draws.
    const drawn = Promise.all([forms, wait(ENTRANCE_MS)]).then(([screens]) =>
      change(screens ? openForms(screens) : drawMainBelow)(),
    );
    // Waits for the drawing step as well, so the splash isn't removed before there is something
    // below it, however long that takes.
    Promise.all([drawn, read.then(() => wait(SHOWN_MS))]).then(change(removeSplash));
    // Runs when the splash removes itself and also when another screen replaces it, so endStart is
    // called either way.
    return () => {
      here = false;
      endStart();
    };
  }, [navigation]);

  return (
    <View style={styles.page}>
      <View style={[styles.circle, styles.topCircle]} />
      <View style={[styles.circle, styles.bottomCircle]} />
      <Animated.View style={[styles.tile, { opacity, transform: [{ scale }, { translateY: rise }] }]}>
        <Image source={brandMark} style={styles.icon} resizeMode="contain" accessible={false} />
      </Animated.View>
      <Animated.View style={{ alignItems: 'center', opacity, transform: [{ translateY: rise }] }}>
        <Text size={44} weight={900} tone="brand" style={styles.name}>
          Nuvato
        </Text>
        <View style={styles.tagline}>
          <View style={styles.dot} />
          <Text size={12} tone="muted" style={styles.spaced}>
            YOUR CITY APP
          </Text>
          <View style={styles.dot} />
        </View>
      </Animated.View>
      <View style={styles.connecting}>
        <ActivityIndicator aria-hidden size="small" color={COLOR.brand} />
        <Text size={12} tone="muted">
          {t('x_splash_connecting')}
        </Text>
      </View>
    </View>
  );
}

const wait = (ms: number) => new Promise((end) => setTimeout(end, ms));

// The main screen's first drawing holds up a slow phone for a second: behind the splash, once nothing moves there.
const drawMainBelow = (state: NavigationState) =>
  CommonActions.reset({ ...state, index: state.index + 1, routes: [{ name: 'Main' }, ...state.routes] });
/**
 * Replaces the whole state, whatever it is by then. If the restored screens don't include the
 * splash, it unmounts and the later removal does nothing.
 */
const openForms = (screens: object) => () => CommonActions.reset(screens as PartialState<NavigationState>);
/**
 * The index drops by one with the route taken out: [Main, Splash] at 1 becomes [Main] at 0.
 */
const removeSplash = (state: NavigationState) =>
  CommonActions.reset({
    ...state,
    index: state.index - 1,
    routes: state.routes.filter(({ name }) => name !== 'Splash'),
  });

/**
 * Fades the brand in while it rises 14 points and grows from 0.88 to full size. The rise lasts
 * ENTRANCE_MS, the same time that the drawing of Main waits for, so a longer entrance puts that
 * off too.
 */
function useEntrance() {
  const opacity = useRef(new Animated.Value(0)).current;
  const scale = useRef(new Animated.Value(0.88)).current;
  const rise = useRef(new Animated.Value(14)).current;
  useEffect(() => {
    const easing = Easing.out(Easing.cubic);
    Animated.parallel([
      Animated.timing(opacity, { toValue: 1, duration: 550, easing, useNativeDriver: true }),
      Animated.spring(scale, { toValue: 1, friction: 6, tension: 60, useNativeDriver: true }),
      Animated.timing(rise, { toValue: 0, duration: ENTRANCE_MS, easing, useNativeDriver: true }),
    ]).start();
  }, [opacity, scale, rise]);
  return { opacity, scale, rise };
}

/**
 * The page clips the two background circles, which reach past its corners: of the top one's 360
 * points, 140 lie outside on either side, leaving 220 in view.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COIN.tint, overflow: 'hidden' },
  circle: { position: 'absolute', borderRadius: 999, backgroundColor: COLOR.brandTint },
  topCircle: { width: 360, height: 360, top: -140, right: -140, opacity: 0.7 },
  bottomCircle: { width: 280, height: 280, bottom: -110, left: -110, opacity: 0.55 },
  tile: {
    width: 148,
    height: 148,
    borderRadius: 34,
    backgroundColor: COLOR.surface,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 22,
  },
  icon: { width: 116, height: 116 },
  tagline: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: COLOR.brand },
  connecting: { position: 'absolute', bottom: 48, alignItems: 'center', gap: 8 },
  name: { letterSpacing: -1 },
  spaced: { letterSpacing: 3 },
});
