import { useEffect, useState } from 'react';
import { handleForm } from '@/lib/api/auth';
import { checkHandleAvailable, type HandleAvailability, validateHandleLocal } from '@/lib/api/onboarding';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { IDENTITY, refusal, type Said } from './onboardingTexts';
import type { SignupWizardState, StepProps } from './signupRecord';

const PAUSE_MS = 450;
const SHORTEST = 3;

/** The username of the sign-up: looked up whenever the typing pauses, and for certain before the person goes on. */
export function useHandle(state: SignupWizardState, setPatch: StepProps['setPatch']) {
  const bare = handleForm(state.handle);
  const local = validateHandleLocal(bare);
  const [last, setLast] = useState<HandleAvailability & { handle: string }>();
  // An answer about an earlier spelling says nothing.
  const answer = last?.handle === bare ? last : undefined;
  const needsCheck = bare.length >= SHORTEST && local.valid && !state.handleAvailable;

  async function look(isStill = () => true): Promise<HandleAvailability> {
    // An unfinished sign-up with the same address may keep its username.
    const found = await checkHandleAvailable(bare, state.completeMode ? undefined : state.email);
    if (isStill()) {
      setLast({ ...found, handle: bare });
      setPatch({ handleChecked: true, handleAvailable: found.available === true });
    }
    return found;
  }

  const lookSoon = useEffectEvent(look);
  useEffect(() => {
    if (!needsCheck || !bare) return;
    let isStill = true;
    const timer = setTimeout(() => void lookSoon(() => isStill), PAUSE_MS);
    return () => {
      isStill = false;
      clearTimeout(timer);
    };
  }, [bare, needsCheck]);

  return {
    bare,
    typed: (text: string) => ({
      handle: text.replace(/\s/g, '').toLowerCase(),
      handleChecked: false,
      handleAvailable: false,
    }),
    isChecking: needsCheck && !answer,
    /** The username as others will see it, once it is sure to be free. */
    display: state.handleAvailable ? (answer?.display ?? `${bare}@nuvato`) : undefined,
    refusal: bare.length < SHORTEST ? undefined : local.valid ? answer && refusalOf(answer) : refusal(local.error),
    /** What keeps the person from going on with it, if anything. */
    async problem(): Promise<Said | undefined> {
      if (bare.length < SHORTEST) return IDENTITY.tooShort;
      if (!local.valid) return refusal(local.error);
      return state.handleAvailable ? undefined : refusalOf(await look());
    },
  };
}

function refusalOf({ available, error, message }: HandleAvailability): Said | undefined {
  if (available) return;
  if (error === 'RPC_ERROR') return IDENTITY.checkFailed;
  return message ? refusal(message) : IDENTITY.unavailable;
}
