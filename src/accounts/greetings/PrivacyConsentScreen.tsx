import Ionicons from '@expo/vector-icons/Ionicons';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { PrimaryButton } from '@/design/forms/onboardingUi';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { at, atf } from '@/design/texts/accounts';
import { COLOR, type FontTable, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import {
  CONSENT_CATEGORIES,
  type ConsentKey,
  consentCategoryDescription,
  consentCategoryLabel,
  setConsent,
} from '@/lib/api/consent';
import { type ConsentRecord, getMyConsents, NOTICE_VERSION } from '@/lib/api/notice';
import { showAlert } from '@/platform/alert';

type Choices = Record<ConsentKey, boolean>;

/** What is required is on, whatever else is said. */
const choicesFrom = (given: Partial<Choices>) =>
  Object.fromEntries(CONSENT_CATEGORIES.map(({ key, required }) => [key, required ?? Boolean(given[key])])) as Choices;

/** Asks what the app may use: at the end of a sign-up, and again when the privacy notice has changed. */
export function PrivacyConsentScreen() {
  const { lang } = useLanguage();
  const { top, left, right, bottom } = useSafeAreaInsets();
  const styles = useFontStyles(consentStyles);
  const { choices, toggle, loading, loadFailed, saving, save } = useConsents();
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[
        styles.content,
        { marginLeft: left, marginRight: right, paddingTop: SPACE.xxl + top, paddingBottom: SPACE.xxl + bottom },
      ]}
    >
      <View style={styles.header}>
        <Ionicons name="shield-checkmark-outline" size={styles.shield.fontSize} color={COLOR.brand} />
        <Text accessibilityRole="header" style={styles.title}>
          {at('pc_title', lang)}
        </Text>
        <Text style={styles.subtitle}>{at('pc_sub', lang)}</Text>
      </View>
      {loadFailed && (
        <View accessibilityRole="alert" style={styles.warning}>
          <Ionicons name="alert-circle-outline" size={20} color={COLOR.warn} />
          <Text style={styles.warningText}>{at('pc_load_failed', lang)}</Text>
        </View>
      )}
      {loading ? (
        <ActivityIndicator color={COLOR.brand} />
      ) : (
        <>
          {CONSENT_CATEGORIES.map((category) => (
            <View key={category.key} style={[styles.row, category.required && styles.locked]}>
              <SwitchRow
                title={consentCategoryLabel(category, lang)}
                tag={category.required && at('pc_required', lang)}
                body={consentCategoryDescription(category, lang)}
                value={choices[category.key]}
                disabled={category.required}
                onChange={() => toggle(category.key)}
              />
            </View>
          ))}
          <PrimaryButton label={at('pc_save_continue', lang)} busy={saving} onPress={save} style={styles.action} />
          <Text style={styles.fineprint}>{at('pc_fineprint', lang)}</Text>
        </>
      )}
    </ScrollView>
  );
}

function useConsents() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<ReactNavigation.RootParamList, 'PrivacyConsent'>>>();
  const { lang } = useLanguage();
  const [choices, setChoices] = useState(() => choicesFrom({}));
  const [loading, setLoading] = useState(true);
  const [loadFailed, setLoadFailed] = useState(false);
  const [saving, setSaving] = useState(false);

  useEffect(() => {
    let here = true;
    getMyConsents()
      .catch((error): ConsentRecord => {
        console.warn('[PrivacyConsent] load:', error.message);
        return { ok: false };
      })
      .then((stored) => {
        if (!here) return;
        if (stored.ok) setChoices(choicesFrom(stored));
        setLoadFailed(!stored.ok);
        setLoading(false);
      });
    return () => {
      here = false;
    };
  }, []);

  /** Sends every answer, changed or not: each belongs to the notice that was shown. */
  async function send() {
    let failed = 0;
    for (const { key } of CONSENT_CATEGORIES) {
      const answer = await setConsent({ category: key, value: choices[key], noticeVersion: NOTICE_VERSION });
      if (answer.error === 'not_authenticated')
        return showAlert(at('pc_signed_out_title', lang), at('pc_signed_out_body', lang));
      if (!answer.ok) failed++;
    }
    const total = CONSENT_CATEGORIES.length;
    if (failed) showAlert(at('pc_partial_title', lang), atf('pc_partial_body', lang, { n: failed, total }));
    else leave();
  }

  function leave() {
    if (params?.onDone) return params.onDone();
    const { index, routes } = navigation.getState() ?? { index: 0, routes: [] };
    if (index === 1 && routes[0]?.name === 'Main') navigation.goBack();
    else navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
  }

  async function save() {
    setSaving(true);
    try {
      await send();
    } catch (error) {
      showAlert(at('pc_save_failed', lang), friendlyError(error, lang, at('pc_try_again', lang)));
    } finally {
      setSaving(false);
    }
  }

  const toggle = (key: ConsentKey) => setChoices((now) => choicesFrom({ ...now, [key]: !now[key] }));
  return { choices, toggle, loading, loadFailed, saving, save };
}

const consentStyles = (font: FontTable) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: COLOR.surface },
    content: { gap: SPACE.md, paddingHorizontal: SPACE.xl },
    header: { alignItems: 'center', gap: SPACE.sm, marginBottom: SPACE.md },
    shield: { fontSize: Math.round(font.h1 * 1.2) },
    title: { fontSize: font.h2, lineHeight: font.h2 * 1.35, fontWeight: '900', textAlign: 'center', color: COLOR.ink },
    subtitle: { fontSize: font.title, lineHeight: font.title * 1.45, textAlign: 'center', color: COLOR.body },
    warning: {
      flexDirection: 'row',
      gap: SPACE.sm,
      padding: SPACE.lg,
      borderRadius: RADIUS.sm,
      backgroundColor: COLOR.warnTint,
    },
    warningText: { flex: 1, fontSize: font.body, lineHeight: font.body * 1.45, color: COLOR.warn },
    row: { padding: SPACE.lg, borderWidth: 1, borderColor: COLOR.lineStrong, borderRadius: RADIUS.md },
    locked: { borderColor: COLOR.brandBorder, backgroundColor: COLOR.brandTint },
    action: { marginTop: SPACE.md },
    fineprint: { fontSize: font.body, lineHeight: font.body * 1.45, textAlign: 'center', color: COLOR.muted },
  });
