/*
 * Keeps the sign-up's record and step number in `progress` and builds the props for the step on
 * show. `openWizard` decides where to begin, and until it answers both `progress` and `props` are
 * null. Steps change the record through `setPatch`, and every change to a begun sign-up is kept as
 * a draft. Saving goes through `commit`, called by the last step itself, by `complete` when the
 * list is cut short, or by `finishAlone` while opening. Success drops the draft and resets
 * navigation to the welcome guide.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/accounts';
import { trackOnboarding } from '@/lib/analytics';
import { profileNeedsCompletion, signInWithGoogle } from '@/lib/api/auth';
import { screensAfterSignIn } from '@/lib/session/authIntent';
import { supabase } from '@/lib/supabase';
import { showAlert } from '@/platform/alert';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useBlockSwipeBack } from '@/shared/navigation/useBlockSwipeBack';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { commitSignup } from './commitSignup';
import { dropDraft, keepDraft, readDraft } from './draft';
import { SECURE, WIZARD } from './onboardingTexts';
import { openWizard } from './openWizard';
import {
  type Commit,
  inRecord,
  isBegun,
  LAST_STEP,
  type Progress,
  type SignupWizardState,
  STEPS,
  type StepProps,
} from './signupRecord';

/** What the sign-up wizard knows and does, whichever of its steps is shown. */
export function useWizard() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Pick<ReactNavigation.RootParamList, 'Onboarding'>>>();
  const { lang, setLang } = useLanguage();
  const { signOut, consumeIntent } = useAuth();
  const { selectedCity, setHomeCity } = useCity();
  const [progress, setProgress] = useState<Progress | null>(null);
  const [saving, setSaving] = useState(false);
  const [googleBusy, setGoogleBusy] = useState(false);
  const [googleErr, setGoogleErr] = useState<'googleOff' | 'googleFailed' | null>(null);

  const isCompleting = params?.mode === 'complete';
  // The last one makes the account, which is there already; only its password may still be missing.
  const steps = isCompleting && !progress?.state.emailVerified ? STEPS.slice(0, LAST_STEP) : STEPS;
  const step = progress?.step ?? 0;
  const t = (key: keyof typeof WIZARD) => WIZARD[key][lang];

  // Updates from the latest value, so several patches in a row add up instead of overwriting each
  // other. While `progress` is still null a patch is dropped.
  const setPatch = (patch: Partial<SignupWizardState>) =>
    setProgress((now) => now && { ...now, state: { ...now.state, ...patch } });
  // Each time that it is shown, the last step begins by sending a code.
  const show = (next: number) => setProgress((now) => now && { state: { ...now.state, codeSent: false }, step: next });

  /** Most people live in the city that they have looked at. */
  function startingWith(opened: Progress | null): Progress | null {
    // A city already in the record wins over the one being looked at.
    if (!opened || !selectedCity || opened.state.homeCityId) return opened;
    return { ...opened, state: { ...opened.state, ...inRecord(selectedCity, null) } };
  }

  // Opening takes several awaits, so `isHere` is asked after them: a wizard that has been
  // unmounted must neither navigate nor set its progress.
  const open = useEffectEvent(async (isHere: () => boolean) => {
    trackOnboarding(isCompleting ? 'onboarding_complete_profile' : 'onboarding_root', 'view');
    const opened = startingWith(await openWizard(params, lang));
    const isDone = !opened || (isCompleting && opened.step === LAST_STEP && (await finishAlone(opened.state)));
    if (!isHere()) return;
    if (isDone) leaveWizardForWelcome();
    else setProgress(opened);
  });
  useEffect(() => {
    let here = true;
    void open(() => here);
    return () => {
      here = false;
    };
  }, []);

  // Merely opening the wizard leaves no draft; one is written only once the record counts as
  // begun.
  useEffect(() => {
    if (progress && isBegun(progress.state)) void keepDraft(progress);
  }, [progress]);

  // The first tab still knows the password, and may save it only after this one has asked for it.
  const [savedElsewhere, setSavedElsewhere] = useState(false);
  // The event also comes when this tab saves a password itself. A password in the record means
  // just that, so only an empty one points to the other tab.
  const onUserUpdated = useEffectEvent(() => {
    if (!progress?.state.password) setSavedElsewhere(true);
  });
  useEffect(() => {
    const { data } = supabase.auth.onAuthStateChange((event) => {
      if (event === 'USER_UPDATED') onUserUpdated();
    });
    return () => data.subscription.unsubscribe();
  }, []);
  // The event may arrive before the wizard has opened or reached its last step. The flag remembers
  // it, and the effect below leaves as soon as all three conditions hold.
  const isDoneElsewhere = savedElsewhere && isCompleting && step === LAST_STEP;
  const onDoneElsewhere = useEffectEvent(leaveWizardForWelcome);
  useEffect(() => {
    if (isDoneElsewhere) onDoneElsewhere();
  }, [isDoneElsewhere]);

  // Takes the record as an argument because `finishAlone` runs before `progress` is set. A taken
  // username also clears `handleAvailable`, so the first step looks it up again. Parts that could
  // not be saved are named in an alert, but the result is still `saved`.
  async function commit(state: SignupWizardState): Promise<Commit> {
    const method = isCompleting ? await methodOfSession() : 'email_otp';
    const outcome = await commitSignup(state, { lang, method, setHomeCity, setPatch });
    if (!outcome.saved) return 'failed';
    if (outcome.handleTaken) {
      setPatch({ handleAvailable: false });
      return 'handle taken';
    }
    // Two unsaved parts become "first, second" in place of `{what}`; an empty list gives an empty
    // string and no alert.
    const what = outcome.unsaved.map(t).join(', ');
    if (what) showAlert(t('unsavedTitle'), t('unsavedMsg').replace('{what}', what));
    return 'saved';
  }

  /** When the app was closed, or a link opened this second tab, nothing but the code was missing. */
  async function finishAlone(state: SignupWizardState): Promise<boolean> {
    const result = await commit(state);
    // Passwords aren't kept, but the first tab still knows it.
    const draft = await readDraft();
    // Without a draft, or with one whose password is saved, there is nothing left to ask.
    // Otherwise the last step is shown even though the commit succeeded.
    return result === 'saved' && (!draft || draft.state.passwordSaved);
  }

  // Used when the cut list ends before the step that would commit by itself. A taken username
  // sends the person back to step 0, while a failed save leaves them where they are.
  async function complete(state: SignupWizardState) {
    if (saving) return;
    setSaving(true);
    const result = await commit(state);
    setSaving(false);
    if (result === 'saved') return leaveWizardForWelcome();
    if (result === 'failed') return showAlert(t('saveFailedTitle'), t('saveFailedMsg'));
    const another = { text: SECURE.pickHandle[lang], onPress: () => show(0) };
    showAlert(t('takenTitle'), SECURE.errHandleTaken[lang], [another]);
  }

  // Resets instead of navigating, so that going back can't lead into the finished wizard.
  function leaveWizardForWelcome() {
    void dropDraft();
    navigation.reset({ index: 0, routes: [{ name: 'WelcomeGuide' }] });
  }

  function leave() {
    void dropDraft();
    navigation.goBack();
  }

  // Waits until the draft is gone before signing out. A failed sign-out is ignored, as nothing
  // more is done here.
  async function finishLater() {
    await dropDraft();
    await signOut().catch(() => {});
  }

  // Goes back one step where there is one. On the first step it depends on the mode: an existing
  // account is offered signing out, an untouched sign-up closes without a question, and a begun
  // one asks first because leaving drops the draft.
  function back() {
    if (step > 0) return show(step - 1);
    if (isCompleting)
      return showAlert(t('finishLaterTitle'), t('finishLaterMsg'), [
        { text: t('keepGoing'), style: 'cancel' },
        { text: t('signOut'), style: 'destructive', onPress: finishLater },
      ]);
    if (!progress || !isBegun(progress.state)) return leave();
    showAlert(at('ofsx_leave_sign_up', lang), at('ofsx_what_you_ve_entered_so', lang), [
      { text: at('ofsx_stay', lang), style: 'cancel' },
      { text: at('ofsx_leave', lang), style: 'destructive', onPress: leave },
    ]);
  }
  // The hardware button takes the same path as the wizard's own back action, so the questions
  // above are asked there too.
  useHardwareBack(back);
  useBlockSwipeBack(true);

  async function onGoogle() {
    if (googleBusy) return;
    setGoogleErr(null);
    setGoogleBusy(true);
    const result = await signInWithGoogle();
    if (result.ok) {
      // The intent is consumed only if the profile is complete; otherwise null is passed and it
      // stays for later. The index points at the last route: with two routes it is 1, so the
      // second is on top.
      const mustGoOn = await profileNeedsCompletion(result.userId);
      // What was wanted waits until the sign-up is complete.
      const routes = screensAfterSignIn(mustGoOn, mustGoOn ? null : consumeIntent());
      navigation.reset({ index: routes.length - 1, routes });
    } else if (result.error) setGoogleErr(result.error === 'google_off' ? 'googleOff' : 'googleFailed');
    setGoogleBusy(false);
  }

  const props: StepProps | null = progress && {
    state: progress.state,
    setPatch,
    // At `LAST_STEP` the step has committed before calling this, so only leaving remains. In the
    // cut list the final step is the one before it, and there `complete` does the saving.
    next() {
      if (step === LAST_STEP) leaveWizardForWelcome();
      else if (step === steps.length - 1) void complete(progress.state);
      else show(step + 1);
    },
    goToFirstStep: () => show(0),
    commit: () => commit(progress.state),
    saving,
    onGoogle: isCompleting ? undefined : onGoogle,
    googleBusy,
    googleErr: googleErr ? t(googleErr) : '',
  };

  return {
    lang,
    steps,
    step,
    back,
    // The record takes the new language even if `setLang` fails, since that failure is swallowed.
    switchLanguage() {
      const other = lang === 'hi' ? 'en' : 'hi';
      void setLang(other).catch(() => {});
      setPatch({ preferredLanguage: other });
    },
    /** Null until it is known where to begin, and whether there is anything to ask. */
    props,
  };
}

/**
 * A session without a provider, or no session at all, counts as Google; any other provider is
 * reported as `email_otp`.
 */
async function methodOfSession() {
  const { session } = (await supabase.auth.getSession()).data;
  const provider = session?.user.app_metadata.provider ?? 'google';
  return provider === 'google' ? 'google_oauth' : 'email_otp';
}
