/*
 * Holds the state and actions behind the first sign-up step and returns them as one object for the
 * view. What is typed goes into the wizard's record through `setPatch`, while errors, the banner
 * and the busy flag stay here. Pressing on runs `check`: it judges the fields together, then asks
 * the backend about the age and, unless the address is known already, about that too. `next` is
 * called only when none of these stopped it.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { InputHandle } from '@/design/basics/Input';
import { useLanguage } from '@/design/language/language';
import { checkAgeEligible } from '@/lib/api/auth';
import { checkSignupEligibility, validateName } from '@/lib/api/onboarding';
import { validateDob, validateEmail } from '@/lib/values/validators';
import { showAlert } from '@/platform/alert';
import { pick } from '@/platform/picker';
import { IDENTITY, inWords, refusal, type Said } from './onboardingTexts';
import type { StepProps } from './signupRecord';
import { useHandle } from './useHandle';

type Errors = { firstName?: Said; email?: Said; handle?: Said; dob?: Said };
/**
 * In the order in which `check` looks for a field to focus, so the first wrong one wins. `dob` is
 * left out because `inputs` has no ref for it; its validity is tested separately.
 */
const TYPED = ['firstName', 'email', 'handle'] as const;

const said = (check: { valid: true } | { valid: false; error: string }) =>
  check.valid ? undefined : refusal(check.error);

/** What the first step of the sign-up knows and does: who somebody is, and whether they may have an account. */
export function useIdentity({ state, setPatch, next }: StepProps) {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const [busy, setBusy] = useState(false);
  const [errors, setErrors] = useState<Errors>({});
  const [banner, setBanner] = useState<Said>();
  const [hasAccount, setHasAccount] = useState(false);
  const handle = useHandle(state, setPatch);
  const inputs = {
    firstName: useRef<InputHandle>(null),
    email: useRef<InputHandle>(null),
    handle: useRef<InputHandle>(null),
  };
  const focus = (field: keyof typeof inputs) => inputs[field].current?.focus();

  const name = [state.firstName, state.lastName].filter(Boolean).join(' ');
  const knowsEmail = Boolean(state.completeMode || state.emailVerified);

  // Clears only this field's error, since the others still hold. With no patch it just clears
  // messages. The hint about an existing account was an answer about the old address, so it goes
  // once the address is edited.
  function edit(field: keyof Errors, patch: Partial<typeof state> = {}) {
    setErrors((now) => ({ ...now, [field]: undefined }));
    setBanner(undefined);
    if (field === 'email') setHasAccount(false);
    setPatch(patch);
  }

  /** Moves on if everything is right. Returns the message to show, unless it belongs to a field. */
  async function check(): Promise<Said | undefined> {
    const email = validateEmail(state.email);
    const dob = validateDob(state.dob);
    const found: Errors = {
      firstName: said(validateName(name)),
      // An address that the backend has confirmed is right, whatever it looks like.
      email: knowsEmail ? undefined : said(email),
      handle: await handle.problem(),
      dob: said(dob),
    };
    setErrors(found);
    const wrong = TYPED.find((field) => found[field]);
    if (wrong) focus(wrong);
    // Returns nothing, because these errors already stand at their fields and a banner would
    // repeat them.
    if (wrong || !dob.valid) return;

    const age = await checkAgeEligible(dob.normalized);
    if (!age?.ok) {
      // Being under 18 gets an alert of its own; any other refusal becomes the banner, and an
      // answer without an error falls back to `dobFailed`.
      if (age?.error !== 'under_18') return age?.error ? refusal(age.error) : IDENTITY.dobFailed;
      showAlert(IDENTITY.under18Title[lang], IDENTITY.under18Msg[lang]);
      return;
    }
    setPatch({ dob: dob.normalized, computedAge: age.age });
    if (email.valid && !knowsEmail) {
      const { eligible, reason, message, resume = false } = await checkSignupEligibility(email.normalized);
      if (!eligible) {
        setHasAccount(reason === 'EMAIL_TAKEN');
        setErrors({ email: message ? refusal(message) : IDENTITY.emailBlocked });
        focus('email');
        return;
      }
      // Stores the normalized address that was just found eligible, so that the later steps use
      // the same spelling.
      setPatch({ email: email.normalized, resumingSignup: resume });
    }
    next();
  }

  return {
    lang,
    t: (key: keyof typeof IDENTITY) => IDENTITY[key][lang],
    busy,
    inputs,
    focus,
    name,
    knowsEmail,
    /** The address belongs to somebody who need only sign in. */
    hasAccount,
    signIn: () => navigation.navigate('Auth', { email: state.email }, { pop: true }),
    handle,
    edit,
    errorOf: (field: keyof Errors) => errors[field]?.[lang],
    banner: banner?.[lang],

    async pickPhoto() {
      try {
        const [picked] = await pick('gallery', { crop: [1, 1], quality: 0.7 });
        if (picked) setPatch({ avatarLocalUri: picked.uri });
      } catch (error) {
        console.warn('[signup] photo:', (error as Error).message);
        setBanner(IDENTITY.photoFailed);
      }
    },

    async onNext() {
      setBanner(undefined);
      setBusy(true);
      // An undefined result leaves the banner empty. A rejected request becomes banner text here,
      // so the busy flag is lowered after a failure too.
      setBanner(await check().catch((error) => inWords(error, IDENTITY.genericFail)));
      setBusy(false);
    },
  };
}
