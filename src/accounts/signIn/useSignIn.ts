import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { digitsOnly } from '@/design/basics/inputPresets';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/accounts';
import { emailAccountExists, profileNeedsCompletion, signInWithGoogle } from '@/lib/api/auth';
import { keepIntentForLink, screensAfterSignIn } from '@/lib/session/authIntent';
import { sendResetLink } from '@/lib/session/passwordReset';
import { supabase } from '@/lib/supabase';
import { onBack } from '@/platform/back';
import { appLink } from '@/platform/links';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { type AuthText, authText } from './authTexts';

type Stage = 'email' | 'password' | 'new' | 'choose' | 'reset' | 'code';

const START = {
  stage: 'email' as Stage,
  email: '',
  password: '',
  code: '',
  codeSent: false,
  /** The address belongs to a sign-up that was never finished. */
  unfinished: false,
  busy: false,
  lookingUp: false,
  /** Below the field, in the banner of failures, in the banner of successes. */
  fieldErr: '',
  err: '',
  ok: '',
};
type Form = typeof START;
const CLEARED = { fieldErr: '', err: '', ok: '' };
const LONGEST_CODE = 8;

export const isEmail = (email: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email);

/** What the sign-in screen knows and does. */
export function useSignIn() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { lang } = useLanguage();
  const { user, loading, consumeIntent } = useAuth();
  const [form, setForm] = useState(START);
  const { stage } = form;
  const email = form.email.trim().toLowerCase();

  const t = (key: AuthText) => authText(key, lang);
  const set = (change: Partial<Form>) => setForm((now) => ({ ...now, ...change }));
  const go = (next: Stage, change?: Partial<Form>) => set({ ...CLEARED, ...change, stage: next });

  const finishing = useRef<Promise<void> | null>(null);
  /** Leads on once somebody is signed in, and only once, even if several listeners notice it. */
  function finish() {
    finishing.current ??= leadOn().finally(() => {
      finishing.current = null;
    });
    return finishing.current;
  }
  async function leadOn() {
    const session = await supabase.auth.getSession().catch(() => null);
    const mustFinishSignUp = await profileNeedsCompletion(session?.data.session?.user.id);
    // A link to a new password may have opened another screen meanwhile.
    if (!navigation.isFocused()) return;
    const routes = screensAfterSignIn(mustFinishSignUp, consumeIntent());
    navigation.reset({ index: routes.length - 1, routes });
  }

  // A link or another tab signs people in, too.
  const userId = user?.id;
  const onSignedIn = useEffectEvent(finish);
  useEffect(() => {
    if (userId && !loading && isFocused) void onSignedIn();
  }, [userId, loading, isFocused]);

  useEffect(() => {
    if (!isFocused || stage === 'email') return;
    return onBack(() => {
      setForm((now) => ({ ...now, ...CLEARED, stage: stage === 'reset' || stage === 'code' ? 'password' : 'email' }));
      return true;
    });
  }, [isFocused, stage]);

  // Who typed an address into the sign-up that has an account already.
  const { params } = useRoute<RouteProp<RootRoutes, 'Auth'>>();
  useEffect(() => {
    if (params?.email) setForm({ ...START, email: params.email, stage: 'password' });
  }, [params]);

  /** Runs a call and shows what it answers. What somebody has typed stays, whatever happens. */
  async function attempt(call: () => Promise<Partial<Form> | undefined>) {
    // Each new code cancels the one before, and an impatient finger can press the links again.
    if (form.busy) return;
    set({ ...CLEARED, busy: true });
    const outcome = await call().catch(() => ({ err: t('errGeneric') }));
    // On a slow line people go on to another stage, where the answer would say nothing.
    setForm((now) => ({ ...now, ...(now.stage === stage && outcome), busy: false }));
  }
  const fieldError = (fieldErr: string) => set({ ...CLEARED, fieldErr });
  const inWords = (error: unknown) => friendlyError(error, lang, t('errGeneric'));

  return {
    ...form,
    lang,
    /** The address as it is looked up and used. */
    account: email,
    t,
    go,
    edit: (change: Partial<Pick<Form, 'email' | 'password'>>) => set(change),
    editEmail: (typed: string) => set({ ...CLEARED, email: typed }),
    editCode: (typed: string) => set({ code: digitsOnly(typed, { maxLength: LONGEST_CODE }) }),

    async lookUp() {
      if (!email) return fieldError(t('errEmailRequired'));
      if (!isEmail(email)) return fieldError(t('errEmailFormat'));
      set({ ...CLEARED, email, lookingUp: true });
      const answer = await emailAccountExists(email);
      if (!answer.ok) return set({ lookingUp: false, stage: 'choose' });
      const unfinished = answer.exists && answer.unfinished;
      set({ lookingUp: false, unfinished, stage: answer.exists && !unfinished ? 'password' : 'new' });
    },

    signIn() {
      if (!form.password) return fieldError(at('asux_enter_your_password', lang));
      return attempt(async () => {
        const { data, error } = await supabase.auth.signInWithPassword({ email, password: form.password });
        if (error) return { fieldErr: /invalid|credential/i.test(error.message) ? t('errWrongCreds') : inWords(error) };
        if (!data.session) return { err: t('errNoSession') };
        await finish();
      });
    },

    signInWithGoogle: () =>
      attempt(async () => {
        const result = await signInWithGoogle();
        if (result.ok) await finish();
        else if (result.error === 'google_off') return { err: t('errGoogleOff') };
        else if (result.error) return { err: friendlyError(result.error, lang, t('errGoogle')) };
      }),

    sendReset() {
      if (!isEmail(email)) return fieldError(t('errEmailFormat'));
      return attempt(async () => {
        const error = await sendResetLink(email);
        return error ? { err: inWords(error) } : { ok: t('resetSent') };
      });
    },

    sendCode() {
      if (!isEmail(email)) return set({ ...CLEARED, err: t('errEmailFormat') });
      return attempt(async () => {
        const options = { shouldCreateUser: false, emailRedirectTo: appLink('auth/callback') };
        const { error } = await supabase.auth.signInWithOtp({ email, options });
        if (error?.code === 'otp_disabled') return { stage: 'new', unfinished: false }; // there is no such account
        if (error) return { err: inWords(error) };
        await keepIntentForLink();
        return { codeSent: true, code: '', ok: t('codeSent') };
      });
    },

    verifyCode() {
      if (!form.code) return fieldError(at('asux_enter_the_code_from_your', lang));
      return attempt(async () => {
        const { data, error } = await supabase.auth.verifyOtp({ email, token: form.code, type: 'email' });
        if (error?.code === 'otp_expired') return { fieldErr: at('asux_that_code_is_wrong_or', lang) };
        if (error) return { err: inWords(error) };
        if (!data.session) return { err: t('errNoSession') };
        await finish();
      });
    },

    createAccount() {
      set(CLEARED);
      navigation.navigate('Onboarding', { email });
    },
    openLostAccess: () => navigation.navigate('LostBoth'),
  };
}

export type SignIn = ReturnType<typeof useSignIn>;
