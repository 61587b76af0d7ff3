/*
 * Runs the wizard that creates or edits a worker's profile. The outer screen prepares the starting
 * form, blank or filled from storage, and mounts Wizard once it is there. Wizard owns the form,
 * and the steps change it through one change function. On the last step the save runs in order:
 * profile, contact, first skill, and then the way back to the screen that asked for it.
 */
import { findFocusedRoute, type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { getMeta } from '@/constants/jobs/workerMetaCategories';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { FormAccentProvider } from '@/design/forms/formAccent';
import { showFailure } from '@/design/language/deedFailure';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { v3GetMyWorkerContact, v3SaveMyWorkerContact } from '@/lib/api/jobs/workerContact';
import { v3GetMyTraits } from '@/lib/api/jobs/workerTraits';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { checkCityProximity } from '@/lib/values/geoProximity';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useBlockSwipeBack } from '@/shared/navigation/useBlockSwipeBack';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { PostingFrame } from '@/shared/posting/PostingFrame';
import { useCity } from '@/state/CityProvider';
import { Muted } from '../../people/cardParts';
import { StepBasics, StepPickMeta, StepRoleAndExtras } from './questionSteps';
import { StepReview } from './StepReview';
import { saveFirstSkill, saveProfile } from './saveWorker';
import { WorkerContactCard } from './WorkerContactCard';
import { newWorkerForm, openQuestion, STEP, storedWorkerForm, type WorkerForm } from './workerForm';

type Params = NonNullable<RootRoutes['WorkerProfileCreate']>;

/** Makes somebody a worker in four steps, changes what they have said, or adds a further kind of work. */
export function WorkerProfileCreateScreen() {
  const t = useText();
  const { goBack } = useNavigation();
  const params: Params = useRoute<RouteProp<RootRoutes, 'WorkerProfileCreate'>>().params ?? {};
  // Built in edit mode too: the stored answers are laid over it, and its step is the first one
  // that the wizard can go back to.
  const blank = newWorkerForm(params.hintGroup ?? params.categoryGroup, params.role);
  // Without edit mode there is no loader, and the blank form is used at once. In edit mode the
  // traits and the contact load side by side, and both must arrive before there is a form.
  const stored = useItem(
    params.hintGroup,
    params.editMode
      ? async () => {
          const [mine, contact] = await Promise.all([v3GetMyTraits(), v3GetMyWorkerContact()]);
          return { ...storedWorkerForm(blank, mine), contact };
        }
      : null,
  );
  const start = params.editMode ? stored.item : blank;
  // Wizard reads start only when it mounts, as the initial value of its state. Mounting it before
  // the stored form is there would leave that form unused.
  if (start) return <Wizard start={start} firstStep={blank.step} {...params} />;
  return (
    <Screen header={<AppHeader />} title={t(stored.status === 'loading' ? 'wpc_loading_profile' : 'wpc_edit_profile')}>
      <LoadState
        status={stored.status}
        error={stored.error}
        onRetry={stored.reload}
        onBack={goBack}
        color={C.primaryDark}
      />
    </Screen>
  );
}

function Wizard({
  start,
  firstStep,
  editMode,
  returnTo,
  returnParams,
}: Params & { start: WorkerForm; firstStep: number }) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { selectedCity } = useCity();
  const [form, setForm] = useState(start);
  // Merges into the latest form, so two changes in a row don't undo each other. The merge is
  // shallow: a nested value such as answers has to be passed whole.
  const change = (changes: Partial<WorkerForm>) => setForm((before) => ({ ...before, ...changes }));
  const { step, role, contact } = form;
  // Undefined until a kind of work is chosen, hence the checks below before the role step, the
  // review and the save.
  const meta = getMeta(form.workType);
  // Nobody is asked for it. Who saves their card on a journey would be too far away for all at home.
  const position = useItem(selectedCity?.id, async () => {
    // Asks for a position within 50 of the chosen city without prompting for permission. Outside
    // it the coordinates are dropped and null is kept.
    const { isNearby, coords } = await checkCityProximity(selectedCity?.id, 50, { askPermission: false });
    return isNearby ? coords : null;
  });
  // They may come from the privacy settings, where they have just said no to it.
  useReloadOnReturn(position);

  const back = () => change({ step: step - 1 });
  // On the first step the hardware button keeps its usual meaning and leaves the screen. After
  // that it goes one step back, and the swipe is blocked so that it can't throw away the form.
  useHardwareBack(back, step > firstStep);
  useBlockSwipeBack(step > firstStep);

  // Popping to it, where it is the screen below, keeps it from standing on the stack twice. It may lie there in a tab.
  function handOver() {
    const next = returnTo ?? 'MyWorkerProfile';
    const { routes = [], index = 0 } = navigation.getState() ?? {};
    // The route below may be a navigator with its own state, so the focused route inside it is
    // compared by name. Only the popTo branch hands over returnParams.
    if (findFocusedRoute(routes[index - 1]?.state ?? { routes: [] })?.name === next) navigation.goBack();
    else navigation.dispatch(StackActions.popTo(next, returnParams));
  }
  const save = useAction(
    async () => {
      // Each missing choice ends the save with its own alert, before anything has been sent.
      if (!selectedCity) return showAlert(t('wpc_pick_city_title'), t('wpc_pick_city_msg'));
      if (!meta) return showAlert(t('wpc_pick_work_type_title'), t('wpc_pick_work_type_msg'));
      if (!role) return showAlert(t('wpc_pick_role_title'), t('wpc_pick_role_msg'));
      // The save doesn't wait for the position: it passes what is known at this moment, which may
      // be nothing.
      await saveProfile(form, meta, role, selectedCity, lang, position.item);
      try {
        // A contact that was never touched is null and isn't sent. An unset share is sent as
        // false.
        if (contact) await v3SaveMyWorkerContact({ ...contact, share: Boolean(contact.share) });
      } catch (error) {
        // The profile is already saved here. Returning skips the first skill and the closing
        // message, and the worker stays on the review to try again.
        return showFailure(t('wpc_contact_not_saved'), error, lang);
      }
      await saveFirstSkill(form, meta, role).catch((error) => {
        // A full card is no reason to hold the worker here. Any other failure would leave a card that nobody finds.
        if (error.code !== 'skill_limit_reached') throw error;
        showAlert('', friendlyError(error, lang));
      });
      // Leaving waits for the press on OK.
      showAlert(t('wpc_profile_ready_title'), t('wpc_profile_ready_msg'), [{ text: t('ok'), onPress: handOver }]);
    },
    { title: t('wpc_could_not_save_title'), failed: t('wpc_try_again_moment') },
  );

  const color = meta?.color ?? C.primaryDark;
  // The question that still lacks an answer, if there is one. It feeds the hint in the frame and
  // disables the button for going on.
  const open = openQuestion(form, lang);
  const isLast = step === STEP.review;
  // The frame counts steps from 0 and the form from 1, so form step 2 is passed as 1. The last
  // step swaps the button for the one that saves, which is not tied to open.
  return (
    <PostingFrame
      moduleKey="jobs"
      color={color}
      title={t(editMode ? 'wpc_edit_profile' : 'wpc_quick_setup')}
      steps={(['work', 'basics', 'role', 'review'] as const).map((name) => ({ label: t(`wpc_step_${name}`) }))}
      step={step - 1}
      missing={open && { ...open, text: t('wpc_still_to_answer', { question: open.text }) }}
      back={step > firstStep ? { label: t('back'), onPress: back } : undefined}
      next={
        isLast
          ? { label: t('wpc_save_profile'), icon: 'checkmark', busy: save.busy, onPress: save.run }
          : {
              label: t('wpc_continue'),
              icon: 'arrow-forward',
              disabled: Boolean(open),
              onPress: () => change({ step: step + 1 }),
            }
      }
    >
      <FormAccentProvider value={{ accent: color, tint: null }}>
        {step === STEP.workType && <StepPickMeta {...{ form, change }} />}
        {step === STEP.basics && <StepBasics {...{ form, change }} />}
        {step === STEP.role && meta && <StepRoleAndExtras {...{ form, change, meta }} />}
        {isLast && meta && (
          <>
            <StepReview {...{ form, meta }} />
            {position.item && <Muted text={t('wpc_distance_shown')} />}
            <WorkerContactCard value={contact} onChange={(changed) => change({ contact: changed })} />
          </>
        )}
      </FormAccentProvider>
    </PostingFrame>
  );
}
