import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { PostedSheet } from '@/design/forms/PostedSheet';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { listEventCategories } from '@/lib/api/events/eventLists';
import { getEventOwnerFee } from '@/lib/api/events/eventPosting';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { usePrice } from '@/shared/credits/usePrice';
import { RewardProgramGate, useRewardGate } from '@/shared/gates/RewardProgramGate';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useBlockSwipeBack } from '@/shared/navigation/useBlockSwipeBack';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { useSubmission } from '@/shared/posting/useSubmission';
import { useCity } from '@/state/CityProvider';
import { CategoryStep } from './CategoryStep';
import { ContactsStep } from './ContactsStep';
import { DetailsStep } from './DetailsStep';
import { isDirty, missingIn, STEP } from './eventForm';
import { MediaStep } from './MediaStep';
import { OrganizerStep } from './OrganizerStep';
import { PreviewStep } from './PreviewStep';
import { submitEvent } from './submitEvent';
import { useEventForm } from './useEventForm';

/** Posts an event of the selected city, step by step: a scout for free, its organiser for a fee. */
export function PostEventScreen() {
  useScreenTrack('events_post', 'events');
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const isOwner = useRoute<RouteProp<RootRoutes, 'PostEvent'>>().params?.mode === 'owner';
  const { selectedCity } = useCity();
  const cityId = selectedCity?.id;
  const areas = useNeighborhoods(cityId);
  const state = useEventForm();
  const { form, change } = state;
  const { step, categoryId } = form;

  const categories = useItem('categories', () => listEventCategories());
  const category = categories.item?.find(({ id }) => id === categoryId);
  const minPhotos = category?.min_photos || 1;
  const price = usePrice(
    [categoryId, cityId],
    isOwner && categoryId ? () => getEventOwnerFee({ categoryId, cityId }) : null,
    { usual: category?.posting_fee_nc },
  );
  const fee = price.fee ?? '…';

  const gate = useRewardGate('post_event');
  const guard = useUnsavedGuard(isDirty(form), { lang });
  const show = (eventId: string) => navigation.navigate('EventDetail', { eventId });
  const { submitting, posted, start } = useSubmission(
    async (submission) => {
      if (!(await gate.ensure())) return undefined;
      if (!selectedCity || (!form.neighborhood && !areas.isNone)) {
        const toDetails = { text: t('ok'), onPress: () => change({ step: STEP.details }) };
        showAlert(t('pe_neighbourhood'), t('pe_hood_required'), [toDetails]);
        return undefined;
      }
      const city = { id: selectedCity.id, name: cityName(selectedCity, lang) };
      const event = await submitEvent({ form, isOwner, minPhotos, city, lang, price, submission, show });
      if (event) guard.allow();
      return event;
    },
    t('pe_something_wrong'),
    { module: 'events', typed: form, allowLeaving: guard.allow },
  );

  const back = () => change({ step: step - 1 });
  useHardwareBack(back, step > STEP.category);
  useBlockSwipeBack(step > STEP.category);

  const missing = missingIn(form, minPhotos, lang, areas.isNone);
  const names = ['category', 'details', 'media', isOwner ? 'organizer' : 'links', 'preview'] as const;
  const replaceWith = (...screen: Parameters<typeof StackActions.replace>) =>
    navigation.dispatch(StackActions.replace(...screen));

  return (
    <>
      <PostingFrame
        moduleKey="events"
        title={t(isOwner ? 'pe_promote_event' : 'pe_spot_event')}
        steps={names.map((name) => ({ label: t(`pe_step_${name}`) }))}
        step={step}
        post={{
          module: 'events',
          cost: isOwner ? price.fee : 0,
          onPostFree: submitting ? undefined : () => navigation.setParams({ mode: 'scout' }),
        }}
        missing={missing}
        back={step > STEP.category ? { label: t('back'), onPress: back } : undefined}
        next={
          step === STEP.preview
            ? {
                label: t(isOwner ? 'pe_pay_submit' : 'pe_submit_event'),
                busy: submitting,
                disabled: isOwner && !price.isKnown,
                onPress: start,
              }
            : {
                label: t('next'),
                icon: 'chevron-forward',
                disabled: Boolean(missing),
                onPress: () => change({ step: step + 1 }),
              }
        }
      >
        {step === STEP.category && <CategoryStep categories={categories} {...state} />}
        {step === STEP.details && <DetailsStep cityId={cityId} areas={areas} {...state} />}
        {step === STEP.media && <MediaStep minPhotos={minPhotos} {...state} />}
        {step === STEP.contacts && (isOwner ? <OrganizerStep fee={fee} {...state} /> : <ContactsStep {...state} />)}
        {step === STEP.preview && <PreviewStep form={form} fee={isOwner ? fee : undefined} />}
      </PostingFrame>
      <RewardProgramGate gate={gate} onDecline={() => navigation.canGoBack() && navigation.goBack()} />
      <PostedSheet
        visible={Boolean(posted)}
        moduleKey="events"
        live={posted?.live}
        onView={posted?.id ? () => replaceWith('EventDetail', { eventId: posted.id }) : undefined}
        onMine={() => replaceWith('Listings', { module: 'events' })}
        onDone={guard.leave}
      />
    </>
  );
}
