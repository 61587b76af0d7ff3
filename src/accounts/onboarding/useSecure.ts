import type { Session } from '@supabase/supabase-js';
import { useEffect, useRef, useState } from 'react';
import { digitsOnly } from '@/design/basics/inputPresets';
import { useLanguage } from '@/design/language/language';
import { beginAuthHandoff, endAuthHandoff, sendEmailOtp, verifyEmailOtp } from '@/lib/api/auth';
import { supabase } from '@/lib/supabase';
import { validatePassword } from '@/lib/values/validators';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { inWords, refusal, type Said, SECURE } from './onboardingTexts';
import type { StepProps } from './signupRecord';

const RESEND_AFTER_S = 60;
const SHORTEST_CODE = 4;
const LONGEST_CODE = 8;

/** The messages after a press, under the field and in the banner, and whether another username is needed. */
type Word = { field?: Said; banner?: Said; handleTaken?: boolean };

const isSamePasswordError = ({ code, message }: { code?: string; message: string }) =>
  code === 'same_password' || /different from the old/i.test(message);

/** What the last step of the sign-up knows and does: a password, a code by mail, and then everything is saved. */
export function useSecure({ state, setPatch, next, goToFirstStep, commit }: StepProps) {
  const { lang } = useLanguage();
  const [busy, setBusy] = useState(false);
  const [word, setWord] = useState<Word>({});
  const { resendIn, startCountdown } = useCountdown();
  const finishing = useRef(false);
  const { email, password, codeSent } = state;

  /** Runs what a press asks for, and shows the result. */
  async function attempt(work: () => Promise<Word | undefined>, fallback = SECURE.errFailed) {
    setWord({});
    setBusy(true);
    const came = await work().catch((error) => ({ banner: inWords(error, fallback) }));
    setWord(came ?? {});
    setBusy(false);
  }

  async function send(): Promise<Word | undefined> {
    const answer = await sendEmailOtp({ email, handle: state.handle, firstName: state.firstName });
    if (!answer.ok) return { banner: inWords(answer.error, SECURE.errSendFailed) };
    setPatch({ codeSent: true, otp: '' });
    startCountdown();
  }

  /** Saves everything for the person who is now signed in. */
  async function finish(): Promise<Word | undefined> {
    if (finishing.current) return;
    finishing.current = true;
    const problem = await finishSignup().catch((error) => ({ banner: inWords(error, SECURE.errFailed) }));
    if (problem) finishing.current = false;
    else next();
    return problem;
  }

  async function finishSignup(): Promise<Word | undefined> {
    setPatch({ emailVerified: true });
    const backToPassword = (word: Word) => {
      setPatch({ codeSent: false });
      return word;
    };
    if (!state.passwordSaved) {
      // The app was closed since, and passwords aren't kept.
      if (!password) return backToPassword({});
      const { error } = await supabase.auth.updateUser({ password });
      if (error && !isSamePasswordError(error)) return backToPassword({ field: inWords(error, SECURE.errPassword) });
      setPatch({ passwordSaved: true });
    }
    const result = await commit();
    if (result === 'failed') return backToPassword({ banner: SECURE.errSaveFailed });
    if (result === 'handle taken') return backToPassword({ banner: SECURE.errHandleTaken, handleTaken: true });
  }

  // Opening the link in the mail confirms the address as the code does.
  const onSignedIn = useEffectEvent((session: Session) => {
    if (!codeSent || busy || !isSame(session.user.email, email)) return;
    // The client waits for its listeners, so what asks the backend comes after them.
    setTimeout(() => attempt(finish), 0);
  });
  useEffect(() => {
    const { data } = supabase.auth.onAuthStateChange((event, session) => {
      if (event === 'SIGNED_IN' && session) onSignedIn(session);
    });
    return () => data.subscription.unsubscribe();
  }, []);
  useEffect(() => {
    if (!codeSent) return;
    beginAuthHandoff('signup');
    return () => endAuthHandoff('signup');
  }, [codeSent]);

  return {
    t: (key: keyof typeof SECURE) => SECURE[key][lang],
    busy,
    email,
    password,
    otp: state.otp,
    emailVerified: state.emailVerified,
    resuming: state.resumingSignup,
    fieldErr: word.field?.[lang],
    err: word.banner?.[lang],
    handleTaken: word.handleTaken,
    resendIn,

    editPassword(typed: string) {
      setWord({});
      setPatch({ password: typed, passwordSaved: false });
    },
    editCode(typed: string) {
      setWord({});
      setPatch({ otp: digitsOnly(typed, { maxLength: LONGEST_CODE }) });
    },

    /** From the password to the code, or to the end if the address is confirmed already. */
    leavePassword() {
      const { error } = validatePassword(password);
      if (error) return setWord({ field: refusal(error) });
      return attempt(
        async () => {
          if (!state.emailVerified) return send();
          const { session } = (await supabase.auth.getSession()).data;
          if (session && isSame(session.user.email || email, email)) return finish();
          setPatch({ emailVerified: false });
          return send();
        },
        state.emailVerified ? SECURE.errFailed : SECURE.errSendFailed,
      );
    },

    verify() {
      if (state.otp.length < SHORTEST_CODE) return setWord({ field: SECURE.errShort });
      return attempt(async () => {
        const answer = await verifyEmailOtp({ email, otp: state.otp });
        if (answer.ok) return finish();
        if (answer.error === 'invalid_or_expired_code') return { field: SECURE.errBadCode };
        if (answer.error === 'no_session') return { banner: SECURE.errNoSession };
        return { banner: inWords(answer.error, SECURE.errFailed) };
      });
    },
    resend: () => attempt(send, SECURE.errSendFailed),
    pickHandle: goToFirstStep,
    changeEmail: goToFirstStep,
  };
}
export type Secure = ReturnType<typeof useSecure>;

const isSame = (one = '', other = '') => one.toLowerCase() === other.toLowerCase();

/** Counts by the clock: while somebody looks into their mail, a phone stops the app's timers. */
function useCountdown() {
  const [until, setUntil] = useState(0);
  const [now, setNow] = useState(0);
  const isRunning = until > now;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return {
    resendIn: isRunning ? Math.ceil((until - now) / 1000) : 0,
    startCountdown() {
      const sent = Date.now();
      setNow(sent);
      setUntil(sent + RESEND_AFTER_S * 1000);
    },
  };
}
