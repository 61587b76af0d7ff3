import { type RouteProp, StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { PostedSheet } from '@/design/forms/PostedSheet';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { MapLocationStep } from '@/design/maps/MapLocationStep';
import { at, type TextKey } from '@/design/texts/discover';
import { COLOR, type FontTable, MODULE, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { type DiscoverFeeConfig, fetchDiscoverFeeConfig, resolveOwnerFee } from '@/lib/api/discover';
import { showAlert } from '@/platform/alert';
import { RewardProgramGate, useRewardGate } from '@/shared/gates/RewardProgramGate';
import { useBlockSwipeBack } from '@/shared/navigation/useBlockSwipeBack';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { useSubmission } from '@/shared/posting/useSubmission';
import { useCity } from '@/state/CityProvider';
import { CategoryStep } from './CategoryStep';
import { DetailsStep } from './DetailsStep';
import { FormHeading } from './FormHeading';
import { MediaStep } from './MediaStep';
import { ModeStep } from './ModeStep';
import { PreviewStep } from './PreviewStep';
import { blockerOf, detailsProblems, errorsOf, isDirty, type PlacePostForm, STEP } from './placeForm';
import { submitPlace } from './submitPlace';
import { usePlaceForm } from './usePlaceForm';

const LABELS: TextKey[] = [
  'pd_step_mode',
  'pd_step_category',
  'pd_step_details',
  'pd_step_location',
  'pd_step_media',
  'pd_step_preview',
];

/** Lists a place of the selected city, step by step. */
export function PostDiscoverScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<ReactNavigation.RootParamList, 'PostDiscover'>>>();
  const { lang } = useLanguage();
  const { selectedCity } = useCity();
  const givenMode = params?.mode === 'general' || params?.mode === 'owner' ? params.mode : null;
  const state = usePlaceForm(givenMode);
  const { form, change } = state;
  const { step } = form;
  const [onMap, setOnMap] = useState(false);
  const fee = useOwnerFee(selectedCity?.id, form.categoryId);
  const gate = useRewardGate('post_discover');
  useScreenTrack('discover_post', 'discover');

  const [cityId, setCityId] = useState(selectedCity?.id);
  if (selectedCity && selectedCity.id !== cityId) {
    setCityId(selectedCity.id);
    if (cityId) change({ neighborhoodId: null, area: '' });
  }

  const { submitting, posted, start } = useSubmission(
    async (submission) => {
      if (!(await gate.ensure()) || !checkDetails()) return undefined;
      const city = selectedCity && { id: selectedCity.id, name: cityName(selectedCity, lang) };
      const place = await submitPlace({ form, city, lang, submission, leave: guard.leave });
      if (place) guard.allow();
      return place;
    },
    at('pd_something_wrong', lang),
  );
  const guard = useUnsavedGuard(isDirty(form), { lang });

  /** Marks what is missing, and leads to it. */
  function checkDetails(): boolean {
    const problems = detailsProblems(form, lang);
    change({ fieldErrors: errorsOf(problems), ...(problems.length > 0 && { step: STEP.details }) });
    if (problems.length > 0 && step === STEP.preview)
      showAlert(at('pd_validation_error', lang), at('pd_fix_fields', lang));
    return problems.length === 0;
  }

  const lowest = givenMode ? STEP.category : STEP.mode;
  function back(): boolean {
    if (submitting) return true;
    if (step <= lowest) return false;
    change({ step: step - 1 });
    return true;
  }
  useHardwareBack(back);
  useBlockSwipeBack(step > lowest);

  const blocker = blockerOf(form, lang);
  function next() {
    if (step === STEP.preview) return void start();
    if (step === STEP.details && !checkDetails()) return;
    if (!blocker) change({ step: step + 1 });
  }

  const replaceWith = (...screen: Parameters<typeof StackActions.replace>) =>
    navigation.dispatch(StackActions.replace(...screen));

  return (
    <>
      <PostingFrame
        moduleKey="discover"
        title={at('pd_post_place', lang)}
        steps={LABELS.map((key) => at(key, lang))}
        step={step}
        banner={
          step >= STEP.details && form.categoryId ? (
            <Chosen form={form} onChange={() => !submitting && change({ step: STEP.category })} />
          ) : null
        }
        blocker={blocker}
        back={
          step > STEP.mode
            ? { label: at('pd_back', lang), disabled: submitting, onPress: () => back() || navigation.goBack() }
            : undefined
        }
        next={{
          label: at(step === STEP.preview ? 'pd_submit' : 'pd_next', lang),
          icon: step === STEP.preview ? undefined : 'chevron-forward',
          busy: submitting,
          disabled: Boolean(blocker),
          onPress: next,
        }}
        scrolls={!onMap}
      >
        {step === STEP.mode && (
          <ModeStep mode={form.mode} fee={fee} onPick={(mode) => change({ mode, step: STEP.category })} />
        )}
        {step === STEP.category && (
          <CategoryStep categoryId={form.categoryId} onPick={(categoryId) => change({ categoryId })} />
        )}
        {step === STEP.details && <DetailsStep cityId={selectedCity?.id} {...state} />}
        {step === STEP.location && (
          <>
            <FormHeading text={at('pd_pinpoint', lang)} />
            <MapLocationStep
              initialLat={form.pinLat}
              initialLng={form.pinLng}
              initialAddress={form.address}
              onChange={({ lat, lng, address }) => change({ pinLat: lat, pinLng: lng, ...(address && { address }) })}
              onMapTouchStart={() => setOnMap(true)}
              onMapTouchEnd={() => setOnMap(false)}
              lang={lang}
            />
          </>
        )}
        {step === STEP.media && <MediaStep {...state} />}
        {step === STEP.preview && <PreviewStep form={form} fee={fee} />}
      </PostingFrame>
      <RewardProgramGate gate={gate} onDecline={() => navigation.canGoBack() && navigation.goBack()} />
      <PostedSheet
        visible={Boolean(posted)}
        moduleKey="discover"
        live={posted?.live}
        title={at(posted?.owner ? 'pd_listed' : 'pd_submitted', lang)}
        onView={posted?.live && posted.id ? () => replaceWith('DiscoverDetail', { placeId: posted.id }) : undefined}
        onMine={posted?.owner ? () => replaceWith('OwnerDashboard') : undefined}
        mineLabel={at('ps_owner_dash', lang)}
        onDone={guard.leave}
        lang={lang}
      />
    </>
  );
}

/** What an owner pays a month, read anew whenever the screen comes into view; null until it is known. */
function useOwnerFee(cityId: string | undefined, categoryId: string | null): number | null {
  const [config, setConfig] = useState<DiscoverFeeConfig | null>(null);
  useFocusEffect(
    useCallback(() => {
      let here = true;
      fetchDiscoverFeeConfig({ cityId }).then((found) => here && setConfig(found));
      return () => {
        here = false;
      };
    }, [cityId]),
  );
  return config && resolveOwnerFee(config, categoryId);
}

/** What is being posted, above the steps that ask about it. */
function Chosen({ form, onChange }: { form: PlacePostForm; onChange: () => void }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const category = getDiscoverCategoryLabel(form.categoryId, lang);
  return (
    <View style={styles.banner}>
      <View style={styles.words}>
        <Text style={styles.small}>{at('pd_youre_posting', lang)}</Text>
        <Text style={styles.category}>
          {form.mode === 'owner' ? `${category} ${at('pd_as_owner', lang)}` : category}
        </Text>
      </View>
      <Pressable accessibilityRole="button" onPress={onChange} style={styles.change}>
        <Text style={styles.changeText}>{at('pd_change', lang)}</Text>
      </Pressable>
    </View>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      paddingLeft: SPACE.lg,
      backgroundColor: MODULE.discover.tint,
    },
    words: { flex: 1, paddingVertical: SPACE.sm },
    small: { fontSize: font.label, color: COLOR.body },
    category: { fontSize: font.body, fontWeight: '800', color: COLOR.ink },
    change: { minHeight: font.minTap, justifyContent: 'center', paddingHorizontal: SPACE.lg },
    changeText: { fontSize: font.body, fontWeight: '800', color: MODULE.discover.dark },
  });
