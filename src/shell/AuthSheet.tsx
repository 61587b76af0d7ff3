import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type Lang, useLanguage } from '@/design/language/language';
import { at } from '@/design/language/text';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { useAuth } from '@/state/AuthProvider';
import type { container } from './container';

const TEXTS = {
  launchTitle: { en: 'Welcome to Nuvato', hi: 'Nuvato में आपका स्वागत है' },
  tagline: { en: 'YOUR CITY APP', hi: 'आपके शहर का ऐप' },
  launchSub: {
    en: 'Everything happening in your city, in one app — rentals, jobs, marketplace, events and news. Your wallet and reputation move with you city to city.',
    hi: 'आपके शहर की हर चीज़ एक ऐप में — किराये, नौकरियाँ, बाज़ार, इवेंट और ख़बरें। आपका वॉलेट और प्रतिष्ठा हर शहर में आपके साथ चलते हैं।',
  },
  gateTitle: { en: 'Sign in to continue', hi: 'जारी रखने के लिए साइन इन करें' },
  gateSub: {
    en: 'Free account in 30 seconds — needed to view details, chat with people, and post in your city.',
    hi: '30 सेकंड में मुफ़्त खाता — विवरण देखने, चैट करने और शहर में पोस्ट करने के लिए ज़रूरी है।',
  },
  primary: { en: 'Log in', hi: 'लॉग इन' },
  secondary: { en: 'Create account', hi: 'खाता बनाएँ' },
  skip: { en: 'Skip for now', hi: 'अभी छोड़ें' },
  later: { en: 'Maybe later', hi: 'बाद में' },
  moduleNews: { en: 'City News', hi: 'सिटी न्यूज़' },
  moduleRentals: { en: 'Rentals', hi: 'किराये' },
  moduleJobs: { en: 'Jobs', hi: 'नौकरियाँ' },
  moduleMkt: { en: 'Marketplace', hi: 'बाज़ार' },
  moduleEvents: { en: 'Events', hi: 'इवेंट' },
  safeFooter: { en: 'Free • No spam • Verified community', hi: 'मुफ़्त • स्पैम नहीं • वेरीफ़ाइड कम्युनिटी' },
  langHint: { en: 'Language', hi: 'भाषा' },
};
const t = (lang: Lang, key: keyof typeof TEXTS) => TEXTS[key][lang];

const MODULES = [
  { label: 'moduleNews', ...MODULE.news },
  { label: 'moduleRentals', ...MODULE.rentals },
  { label: 'moduleJobs', ...MODULE.jobs },
  { label: 'moduleMkt', ...MODULE.market },
  { label: 'moduleEvents', ...MODULE.events },
] as const;

/** Invites guests to sign in: once when the app starts, and in front of whatever needs an account. */
export function AuthSheet({ navRef }: { navRef: typeof container }) {
  const { sheetState, closeSheet, markSheetSkipped, consumeIntent } = useAuth();
  const { visible } = sheetState;
  const isLaunch = sheetState.mode === 'launch';
  const { lang, setLang } = useLanguage();
  const { font } = useAccessibility();
  const styles = useFontStyles(sheetStyles);

  const leaving = useRef(false);
  useEffect(() => {
    if (visible) leaving.current = false;
  }, [visible]);
  const leaveFor = (screen: 'Auth' | 'Onboarding') => {
    if (leaving.current) return;
    leaving.current = true;
    closeSheet();
    setTimeout(() => navRef.navigate(screen, undefined, { pop: true }), 0);
  };
  const turnAway = () => {
    if (isLaunch) return markSheetSkipped();
    closeSheet();
    consumeIntent();
  };

  return (
    <SafeBottomSheet
      visible={visible}
      onClose={turnAway}
      label={t(lang, isLaunch ? 'launchTitle' : 'gateTitle')}
      showCloseButton={false}
    >
      <View style={styles.brand}>
        <View style={styles.tile}>
          <Ionicons name="location" size={Math.round(font.h3)} color={COLOR.brandDeep} />
        </View>
        <View style={styles.names}>
          <Text style={styles.name}>Nuvato</Text>
          <Text style={styles.tagline}>{t(lang, 'tagline')}</Text>
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t(lang, 'langHint')}
          onPress={() => setLang(lang === 'hi' ? 'en' : 'hi')}
          style={styles.language}
        >
          <Ionicons name="globe-outline" size={Math.round(font.label + 2)} color={COLOR.body} />
          <Text style={styles.languageName}>{at('astx_switch_to', lang)}</Text>
        </Pressable>
      </View>

      <Text accessibilityRole="header" style={styles.title}>
        {t(lang, isLaunch ? 'launchTitle' : 'gateTitle')}
      </Text>
      <Text style={styles.subtitle}>{t(lang, isLaunch ? 'launchSub' : 'gateSub')}</Text>
      {isLaunch && (
        <View style={styles.modules}>
          {MODULES.map(({ label, icon, tint, accent, dark }) => (
            <View key={label} style={[styles.module, { backgroundColor: tint }]}>
              <Ionicons name={icon} size={Math.round(font.body + 2.5)} color={accent} />
              <Text style={[styles.moduleName, { color: dark }]}>{t(lang, label)}</Text>
            </View>
          ))}
        </View>
      )}

      <Button icon="log-in-outline" label={t(lang, 'primary')} filled onPress={() => leaveFor('Auth')} />
      <Button icon="person-add-outline" label={t(lang, 'secondary')} onPress={() => leaveFor('Onboarding')} />
      {isLaunch && (
        <View style={styles.promise}>
          <Ionicons name="shield-checkmark-outline" size={Math.round(font.label)} color={COLOR.successDark} />
          <Text style={styles.promiseText}>{t(lang, 'safeFooter')}</Text>
        </View>
      )}
      <Pressable accessibilityRole="button" onPress={turnAway} style={styles.later}>
        <Text style={styles.laterLabel}>{t(lang, isLaunch ? 'skip' : 'later')}</Text>
      </Pressable>
    </SafeBottomSheet>
  );
}

type ButtonProps = { icon: Glyph; label: string; filled?: boolean; onPress: () => void };

function Button({ icon, label, filled = false, onPress }: ButtonProps) {
  const { font } = useAccessibility();
  const styles = useFontStyles(sheetStyles);
  const color = filled ? COLOR.onDark : COLOR.ink;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.button, filled && styles.filled]}
    >
      <Ionicons name={icon} size={Math.round(font.title + 3)} color={color} />
      <Text style={[styles.buttonLabel, { color }]}>{label}</Text>
    </Pressable>
  );
}

const sheetStyles = (font: FontTable) =>
  StyleSheet.create({
    brand: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
    tile: { padding: SPACE.sm, borderRadius: RADIUS.sm, backgroundColor: COLOR.brandTint },
    names: { flex: 1 },
    name: { fontSize: font.title, fontWeight: '900', color: COLOR.ink },
    tagline: { fontSize: font.label, fontWeight: '700', color: COLOR.brandDeep },
    language: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.xs,
      minHeight: font.minTap * 0.72,
      paddingHorizontal: SPACE.md,
      borderRadius: RADIUS.chip,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
    },
    languageName: { fontSize: font.label, fontWeight: '700', color: COLOR.body },
    title: { marginTop: SPACE.xl, fontSize: font.h2, fontWeight: '900', color: COLOR.ink },
    subtitle: { marginTop: SPACE.sm, fontSize: font.body, lineHeight: font.body * 1.5, color: COLOR.body },
    modules: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm, marginTop: SPACE.lg },
    module: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.xs,
      paddingHorizontal: SPACE.md,
      paddingVertical: SPACE.sm,
      borderRadius: RADIUS.chip,
    },
    moduleName: { fontSize: font.label, fontWeight: '700' },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.sm,
      minHeight: font.minTap,
      marginTop: SPACE.md,
      paddingHorizontal: SPACE.lg,
      paddingVertical: SPACE.md,
      borderRadius: RADIUS.md,
      borderWidth: 1.5,
      borderColor: COLOR.lineStrong,
    },
    filled: { marginTop: SPACE.xl, backgroundColor: COLOR.brandDeep, borderColor: COLOR.brandDeep },
    buttonLabel: { flexShrink: 1, fontSize: font.title, fontWeight: '800', textAlign: 'center' },
    promise: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.xs,
      marginTop: SPACE.lg,
    },
    promiseText: { flexShrink: 1, fontSize: font.label, color: COLOR.muted },
    later: { alignItems: 'center', justifyContent: 'center', minHeight: font.minTap, marginTop: SPACE.xs },
    laterLabel: { fontSize: font.title, fontWeight: '700', color: COLOR.muted },
  });
