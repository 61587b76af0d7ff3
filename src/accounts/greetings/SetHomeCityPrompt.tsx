/*
 * Asks for a home city in a bottom sheet when the profile has none, and otherwise calls `onDone`
 * without showing anything. `mustAsk` decides this once per mount from the profile, a mark in the
 * phone's storage and a flag kept in memory. `HomeForm` saves the city first and then the
 * neighbourhood, writes the mark only after both went well, and closes. Postponing sets just the
 * flag, so the question can return after the next start of the app.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { IconTile } from '@/design/basics/IconTile';
import { Scroll } from '@/design/basics/Scroll';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Banner, GhostButton, PrimaryButton } from '@/design/forms/onboardingUi';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { type TextKey, useText } from '@/design/texts/accounts';
import { COLOR, SPACE } from '@/design/theme/theme';
import type { CityRecord, NeighborhoodRecord } from '@/lib/api/city';
import type { MyProfile } from '@/lib/api/myProfile';
import { useAction } from '@/lib/loading/useAction';
import { storage } from '@/platform/storage';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useCity } from '@/state/CityProvider';
import { profileStore } from '@/state/profileStore';
import { useMyProfile } from '@/state/useMyProfile';
import { HomePlacePicker } from '../fields/HomePlacePicker';

/** The question is settled on this phone, for one person. */
const SETTLED_KEY = 'pelmora:homeCitySettled:v1:';
/**
 * The user's id is part of the key, so one person's mark doesn't silence the question for another
 * on the same phone. A failed write is swallowed and never stops the caller.
 */
const settle = (userId: string) => storage.set(SETTLED_KEY + userId, '1').catch(() => {});

/** Once a start is enough. */
let homeCityPromptClosed = false;

/**
 * The checks run from cheap to slow: memory, then storage, then the profile. A missing profile
 * counts as nothing to ask.
 */
async function mustAsk(profile: MyProfile | null): Promise<boolean> {
  if (homeCityPromptClosed || !profile) return false;
  // Storage that can't be read counts as not settled, so the profile decides.
  if ((await storage.get(SETTLED_KEY + profile.id).catch(() => null)) === '1') return false;
  // A city that is already there settles the question for good: later starts stop at the stored
  // mark, even if the city is removed from the profile.
  if (profile.home_city_id) await settle(profile.id);
  return !profile.home_city_id;
}

/** Asks people where they live whose profile doesn't say it. `onDone` comes at once when there is nothing to ask. */
export function SetHomeCityPrompt({ onDone }: { onDone(): void }) {
  const profile = useMyProfile();
  const [isAsking, setAsking] = useState(false);

  // Takes a function rather than a boolean, because the value has to be read after the wait. If
  // the prompt has gone by then, neither the sheet nor `onDone` follows.
  const begin = useEffectEvent(async (isHere: () => boolean) => {
    const must = await mustAsk(profile);
    if (!isHere()) return;
    if (must) setAsking(true);
    else onDone();
  });
  // Runs once per mount. The event wrapper lets it use the profile without listing it as a
  // dependency, so a later change of profile doesn't ask again.
  useEffect(() => {
    let here = true;
    void begin(() => here);
    return () => {
      here = false;
    };
  }, []);

  // Used both for postponing and after a successful save. The flag is set before `onDone`, so a
  // prompt mounted again as a result already finds it.
  function close() {
    homeCityPromptClosed = true;
    onDone();
  }
  const t = useText();
  return (
    <SafeBottomSheet
      visible={isAsking}
      onClose={close}
      label={t('x2_set_home_city_prom_which_city_is_home')}
      showCloseButton={false}
      closeOnBackdrop={false}
      noScroll
    >
      <HomeForm onClose={close} />
    </SafeBottomSheet>
  );
}

function HomeForm({ onClose }: { onClose(): void }) {
  const t = useText();
  const { setHomeCity, setHomeNeighborhood } = useCity();
  const [city, setCity] = useState<CityRecord | null>(null);
  const [neighborhood, setNeighborhood] = useState<NeighborhoodRecord | null>(null);
  const [problem, setProblem] = useState<TextKey | null>(null);

  /** Returns the message if not everything could be saved. */
  async function save(home: CityRecord): Promise<TextKey | null> {
    // A city whose `country_id` is missing or empty is sent with 'IN'; all its other fields go out
    // unchanged.
    const saved = await setHomeCity({ ...home, country_id: home.country_id || 'IN' });
    // The neighbourhood is only tried once the city is stored, since it can be refused for not
    // lying in the home city.
    if (!saved.ok) return 'hc_failed';
    // With no neighbourhood picked this is null, the test below is false, and the city alone
    // counts as a full success.
    const savedToo = neighborhood && (await setHomeNeighborhood(neighborhood));
    if (savedToo?.ok === false)
      return savedToo.reason === 'neighborhood_not_in_home_city' ? 'hc_hood_mismatch' : 'hc_hood_failed';
    return null;
  }

  const submit = useAction(async () => {
    if (!city) return;
    setProblem(null);
    // A thrown error becomes the same message as a refused city, so it shows in the form's own
    // banner.
    const found = await save(city).catch(() => 'hc_failed' as const);
    setProblem(found);
    // The form stays open with its choices. The city may already be stored when only the
    // neighbourhood failed; another press sends both again.
    if (found) return;
    const userId = profileStore.get()?.id;
    if (userId) {
      // Awaited so that the mark has been tried before the sheet closes. The refresh after it runs
      // on its own, and its failure doesn't hold up closing.
      await settle(userId);
      void profileStore.refresh(userId).catch(() => {});
    }
    onClose();
  });

  // One set of buttons with two places: inside the scroll area until a city is picked, below it
  // afterwards.
  const actions = (
    <>
      <Banner type="err" text={problem ? t(problem) : ''} />
      <PrimaryButton
        label={t('hc_save')}
        busy={submit.busy}
        disabled={!city}
        onPress={() => submit.run()}
        style={styles.action}
      />
      <GhostButton label={t('hc_later')} onPress={onClose} />
    </>
  );
  return (
    <>
      <Scroll style={styles.body}>
        <Stack center gap="sm" style={styles.head}>
          {/* Once there is a city, a small phone needs the room for its neighbourhoods. */}
          {!city && <IconTile name="location" size={56} color={COLOR.brand} background={COLOR.brandTint} />}
          <Text heading size="h2" leading={1.35} weight={800} align="center">
            {t('x2_set_home_city_prom_which_city_is_home')}
          </Text>
          {!city && (
            <Text leading={1.5} tone="body" align="center">
              {t('x2_set_home_city_prom_we_never_saved_your_home')}
            </Text>
          )}
        </Stack>
        <HomePlacePicker
          city={city}
          neighborhood={neighborhood}
          hoodHint={t('hc_hood_hint')}
          onPick={(newCity, newNeighborhood) => {
            // A message about the previous choice would be misleading next to a new one.
            setProblem(null);
            setCity(newCity);
            setNeighborhood(newNeighborhood);
          }}
        />
        {!city && actions}
      </Scroll>
      {/* In view, however many neighbourhoods there are to scroll through. */}
      {city && actions}
    </>
  );
}

/**
 * `body` takes only the height of its content and may shrink, which leaves room in the sheet for
 * the buttons below it.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  head: { marginTop: SPACE.md },
  action: { marginTop: SPACE.lg },
});
