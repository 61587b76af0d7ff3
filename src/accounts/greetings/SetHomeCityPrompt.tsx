import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Banner, C, GhostButton, PrimaryButton } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { at } from '@/design/texts/accounts';
import { type FontTable, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import type { MyProfile } from '@/lib/api/admin';
import type { CityRecord, NeighborhoodRecord } from '@/lib/api/city';
import { storage } from '@/platform/storage';
import { useCity } from '@/state/CityProvider';
import { profileStore } from '@/state/profileStore';
import { useMyProfile } from '@/state/useMyProfile';
import { HomePlacePicker } from '../fields/HomePlacePicker';

const TEXTS = {
  hoodHint: { en: 'Optional — makes your feed more local.', hi: 'वैकल्पिक — इससे फ़ीड ज़्यादा लोकल होता है।' },
  save: { en: 'Save my city', hi: 'मेरा शहर सहेजें' },
  later: { en: 'Not now', hi: 'अभी नहीं' },
  failed: {
    en: "Couldn't save that. Please check your connection and try again.",
    hi: 'सहेजा नहीं जा सका। कनेक्शन जाँचकर दोबारा कोशिश करें।',
  },
  hoodFailed: {
    en: "Your city is saved. We couldn't save the neighbourhood — try again, or skip it for now.",
    hi: 'आपका शहर सहेज लिया गया। इलाका सहेजा नहीं जा सका — दोबारा कोशिश करें, या अभी छोड़ दें।',
  },
  hoodMismatch: {
    en: "That neighbourhood isn't in the city you picked. Choose one from the list.",
    hi: 'यह इलाका आपके चुने शहर में नहीं है। सूची से कोई चुनें।',
  },
};

/** The question is settled on this phone, for one person. */
const SETTLED_KEY = 'pelmora:homeCitySettled:v1:';
const settle = (userId: string) => storage.set(SETTLED_KEY + userId, '1').catch(() => {});

/** Once a start is enough. */
let homeCityPromptClosed = false;

async function mustAsk(profile: MyProfile | null): Promise<boolean> {
  if (homeCityPromptClosed || !profile) return false;
  if ((await storage.get(SETTLED_KEY + profile.id).catch(() => null)) === '1') return false;
  if (profile.home_city_id) await settle(profile.id);
  return !profile.home_city_id;
}

/** Asks people where they live whose profile doesn't say it. `onDone` comes at once when there is nothing to ask. */
export function SetHomeCityPrompt({ onDone }: { onDone(): void }) {
  const profile = useMyProfile();
  const [isAsking, setAsking] = useState(false);

  const begin = useEffectEvent(async (isHere: () => boolean) => {
    const must = await mustAsk(profile);
    if (!isHere()) return;
    if (must) setAsking(true);
    else onDone();
  });
  useEffect(() => {
    let here = true;
    void begin(() => here);
    return () => {
      here = false;
    };
  }, []);

  function close() {
    homeCityPromptClosed = true;
    onDone();
  }
  const { lang } = useLanguage();
  return (
    <SafeBottomSheet
      visible={isAsking}
      onClose={close}
      label={at('x2_set_home_city_prom_which_city_is_home', lang)}
      showCloseButton={false}
      closeOnBackdrop={false}
      noScroll
    >
      <HomeForm onClose={close} />
    </SafeBottomSheet>
  );
}

function HomeForm({ onClose }: { onClose(): void }) {
  const { lang } = useLanguage();
  const { setHomeCity, setHomeNeighborhood } = useCity();
  const styles = useFontStyles(formStyles);
  const [city, setCity] = useState<CityRecord | null>(null);
  const [neighborhood, setNeighborhood] = useState<NeighborhoodRecord | null>(null);
  const [problem, setProblem] = useState<keyof typeof TEXTS | null>(null);
  const [busy, setBusy] = useState(false);

  /** Gives what there is to say if not everything could be saved. */
  async function save(home: CityRecord): Promise<keyof typeof TEXTS | null> {
    const saved = await setHomeCity({ ...home, country_id: home.country_id || 'IN' });
    if (!saved.ok) return 'failed';
    const savedToo = neighborhood && (await setHomeNeighborhood(neighborhood));
    if (savedToo?.ok === false)
      return savedToo.reason === 'neighborhood_not_in_home_city' ? 'hoodMismatch' : 'hoodFailed';
    return null;
  }

  async function onSave() {
    if (!city) return;
    setProblem(null);
    setBusy(true);
    const found = await save(city).catch(() => 'failed' as const);
    setProblem(found);
    setBusy(false);
    if (found) return;
    const userId = profileStore.get()?.id;
    if (userId) {
      await settle(userId);
      void profileStore.refresh(userId).catch(() => {});
    }
    onClose();
  }

  const actions = (
    <>
      <Banner type="err" text={problem ? TEXTS[problem][lang] : ''} />
      <PrimaryButton label={TEXTS.save[lang]} busy={busy} disabled={!city} onPress={onSave} style={styles.action} />
      <GhostButton label={TEXTS.later[lang]} onPress={onClose} />
    </>
  );
  return (
    <>
      <ScrollView style={styles.body} keyboardShouldPersistTaps="handled">
        {/* Once there is a city, a small phone needs the room for its neighbourhoods. */}
        {!city && (
          <View style={styles.bubble}>
            <Ionicons name="location" size={28} color={C.accent} />
          </View>
        )}
        <Text accessibilityRole="header" style={styles.title}>
          {at('x2_set_home_city_prom_which_city_is_home', lang)}
        </Text>
        {!city && <Text style={styles.subtitle}>{at('x2_set_home_city_prom_we_never_saved_your_home', lang)}</Text>}
        <HomePlacePicker
          city={city}
          neighborhood={neighborhood}
          hoodHint={TEXTS.hoodHint[lang]}
          onPick={(newCity, newNeighborhood) => {
            setProblem(null);
            setCity(newCity);
            setNeighborhood(newNeighborhood);
          }}
        />
        {!city && actions}
      </ScrollView>
      {/* In view, however many neighbourhoods there are to scroll through. */}
      {city && actions}
    </>
  );
}

const formStyles = (font: FontTable) =>
  StyleSheet.create({
    body: { flexGrow: 0, flexShrink: 1 },
    bubble: {
      alignSelf: 'center',
      marginTop: SPACE.lg,
      padding: SPACE.lg,
      borderRadius: 999,
      backgroundColor: C.accentSoft,
    },
    title: {
      marginTop: SPACE.md,
      fontSize: font.h2,
      lineHeight: font.h2 * 1.35,
      fontWeight: '800',
      textAlign: 'center',
      color: C.text,
    },
    subtitle: {
      marginTop: SPACE.xs,
      fontSize: font.body,
      lineHeight: font.body * 1.5,
      textAlign: 'center',
      color: C.textMuted,
    },
    action: { marginTop: SPACE.lg },
  });
