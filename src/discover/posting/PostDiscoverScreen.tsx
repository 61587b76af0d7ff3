import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { PostedSheet } from '@/design/forms/PostedSheet';
import { useFormState } from '@/design/forms/useFormState';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { MapLocationStep } from '@/design/maps/MapLocationStep';
import { type TextKey, useText } from '@/design/texts/discover';
import { MODULE, SPACE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { showAlert } from '@/platform/alert';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { RewardProgramGate, useRewardGate } from '@/shared/gates/RewardProgramGate';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useBlockSwipeBack } from '@/shared/navigation/useBlockSwipeBack';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { useSubmission } from '@/shared/posting/useSubmission';
import { useCity } from '@/state/CityProvider';
import { useCategories } from '../fields/useCategories';
import { useOwnerFee } from '../fields/useOwnerFee';
import { CategoryStep } from './CategoryStep';
import { DetailsStep } from './DetailsStep';
import { MediaStep } from './MediaStep';
import { ModeStep } from './ModeStep';
import { PreviewStep } from './PreviewStep';
import { detailsProblems, errorsOf, isDirty, leastPhotos, missingIn, type PlacePostForm, STEP } from './placeForm';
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
  const { params } = useRoute<RouteProp<RootRoutes, 'PostDiscover'>>();
  const t = useText();
  const { lang } = useLanguage();
  const { selectedCity } = useCity();
  const givenMode = params?.mode === 'general' || params?.mode === 'owner' ? params.mode : null;
  const state = usePlaceForm(givenMode);
  const { form, change } = state;
  const { step } = form;
  const [onMap, setOnMap] = useState(false);
  const price = useOwnerFee(selectedCity?.id, form.categoryId);
  const { rows, categories } = useCategories();
  const minPhotos = leastPhotos(
    form,
    rows.find(({ id }) => id === form.categoryId),
  );
  const category = categories.find(({ id }) => id === form.categoryId)?.label ?? '';
  const { isNone } = useNeighborhoods(selectedCity?.id);
  const gate = useRewardGate('post_discover');
  useScreenTrack('discover_post', 'discover');

  const [cityId, setCityId] = useFormState('city', selectedCity?.id);
  if (selectedCity && selectedCity.id !== cityId) {
    setCityId(selectedCity.id);
    if (cityId) change({ neighborhoodId: null, area: '' });
  }

  const guard = useUnsavedGuard(isDirty(form), { lang });
  const show = (placeId: string) => navigation.navigate('DiscoverDetail', { placeId });
  const { submitting, posted, start } = useSubmission(
    async (submission) => {
      if (!(await gate.ensure()) || !checkDetails()) return undefined;
      const city = selectedCity && { id: selectedCity.id, name: cityName(selectedCity, lang) };
      const place = await submitPlace({ form, minPhotos, city, lang, price, submission, show });
      if (place) guard.allow();
      return place;
    },
    t('pd_something_wrong'),
    { module: 'discover', typed: form, allowLeaving: guard.allow },
  );

  /** Marks what is missing, and leads to it. */
  function checkDetails(): boolean {
    const problems = detailsProblems(form, lang, isNone);
    change({ fieldErrors: errorsOf(problems), ...(problems.length > 0 && { step: STEP.details }) });
    if (problems.length > 0 && step === STEP.preview) showAlert(t('pd_validation_error'), t('pd_fix_fields'));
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

  const missing = missingIn(form, minPhotos, lang, isNone);
  function next() {
    if (step === STEP.preview) return void start();
    if (step === STEP.details && !checkDetails()) return;
    if (!missing) change({ step: step + 1 });
  }

  const replaceWith = (...screen: Parameters<typeof StackActions.replace>) =>
    navigation.dispatch(StackActions.replace(...screen));

  return (
    <>
      <PostingFrame
        moduleKey="discover"
        title={t('pd_post_place')}
        steps={LABELS.map((key) => ({ label: t(key) }))}
        step={step}
        post={{
          module: 'discover',
          cost: form.mode === 'owner' ? price.fee : 0,
          onPostFree: submitting ? undefined : () => change({ mode: 'general' }),
        }}
        banner={
          step >= STEP.details && form.categoryId ? (
            <Chosen form={form} category={category} onChange={() => !submitting && change({ step: STEP.category })} />
          ) : null
        }
        missing={missing}
        back={
          step > STEP.mode
            ? { label: t('pd_back'), disabled: submitting, onPress: () => back() || navigation.goBack() }
            : undefined
        }
        next={{
          label: t(step === STEP.preview ? 'pd_submit' : 'pd_next'),
          icon: step === STEP.preview ? undefined : 'chevron-forward',
          busy: submitting,
          disabled: Boolean(missing) || (step === STEP.preview && form.mode === 'owner' && !price.isKnown),
          onPress: next,
        }}
        scrolls={!onMap}
      >
        {step === STEP.mode && (
          <ModeStep mode={form.mode} fee={price.fee} onPick={(mode) => change({ mode, step: STEP.category })} />
        )}
        {step === STEP.category && (
          <CategoryStep
            categoryId={form.categoryId}
            categories={categories}
            onPick={(categoryId) => change({ categoryId })}
          />
        )}
        {step === STEP.details && <DetailsStep cityId={selectedCity?.id} {...state} />}
        {step === STEP.location && (
          <>
            <FormHeading text={t('pd_pinpoint')} />
            <MapLocationStep
              initialLat={form.pinLat}
              initialLng={form.pinLng}
              initialAddress={form.address}
              onChange={({ lat, lng, address }) => change({ pinLat: lat, pinLng: lng, ...(address && { address }) })}
              onTypeAddress={(address) => change({ address })}
              onMapTouchStart={() => setOnMap(true)}
              onMapTouchEnd={() => setOnMap(false)}
              lang={lang}
            />
          </>
        )}
        {step === STEP.media && <MediaStep minPhotos={minPhotos} {...state} />}
        {step === STEP.preview && <PreviewStep form={form} category={category} fee={price.fee} />}
      </PostingFrame>
      <RewardProgramGate gate={gate} onDecline={() => navigation.canGoBack() && navigation.goBack()} />
      <PostedSheet
        visible={Boolean(posted)}
        moduleKey="discover"
        live={posted?.live}
        title={t(posted?.owner ? 'pd_listed' : 'pd_submitted')}
        onView={posted?.live && posted.id ? () => replaceWith('DiscoverDetail', { placeId: posted.id }) : undefined}
        onMine={posted?.owner ? () => replaceWith('OwnerDashboard') : undefined}
        mineLabel={t('ps_owner_dash')}
        onDone={guard.leave}
        lang={lang}
      />
    </>
  );
}

/** What is being posted, above the steps that ask about it. */
function Chosen({ form, category, onChange }: { form: PlacePostForm; category: string; onChange: () => void }) {
  const t = useText();
  return (
    <Row gap="md" background={MODULE.discover.tint} style={{ paddingLeft: SPACE.lg }}>
      <Stack grow padY="sm">
        <Text size="label" tone="body">
          {t('pd_youre_posting')}
        </Text>
        <Text weight={800}>{form.mode === 'owner' ? `${category} ${t('pd_as_owner')}` : category}</Text>
      </Stack>
      <Button look="text" padX="lg" color={MODULE.discover.dark} label={t('pd_change')} onPress={onChange} />
    </Row>
  );
}
