/*
 * Holds the wording of the sign-in flow in English and Hindi and hands it out one string at a
 * time. The table passes through `withEasy` once, when the module loads, and that result serves
 * both the key type and the lookup. `useSignIn` wraps `authText` in a `t` that already knows the
 * current language, takes its own messages from it and passes it on to whoever calls the hook. No
 * state is kept here: which text is due, and in which language, is for the caller to decide.
 */
import type { Lang } from '@/design/language/language';
import { withEasy } from '@/design/language/text';

/**
 * Each entry gives `en` and `hi`; `easy` is an optional simpler wording and again needs both
 * languages. Some texts are tied to code in `useSignIn`. `codePh` speaks of 8 digits, and
 * `LONGEST_CODE` cuts the input at 8, so the two change together. `errEmailFormat` answers the
 * lookup, the reset and the code request alike, so it has to fit all three. `errGeneric` shows
 * when a call throws and is also a fallback for `friendlyError`. `errGoogleOff` belongs to the one
 * result `google_off`, while `errGoogle` is the fallback for other Google errors.
 */
const TEXTS = withEasy({
  tagline: { en: 'YOUR CITY APP', hi: 'आपके शहर का ऐप' },
  trust: {
    en: 'Free to join. We never post anything without you.',
    hi: 'जुड़ना मुफ़्त है। हम आपकी अनुमति के बिना कुछ पोस्ट नहीं करते।',
    easy: { en: 'It is free.', hi: 'यह मुफ़्त है।' },
  },

  heroTitle: { en: 'Welcome to Nuvato', hi: 'Nuvato में आपका स्वागत है' },
  heroSub: {
    en: "Enter your email to continue. We'll take you to the right place — sign in or sign up.",
    hi: 'जारी रखने के लिए अपना ईमेल डालें। हम आपको सही जगह ले जाएँगे — साइन इन या साइन अप।',
    easy: { en: 'Write your email.', hi: 'अपना ईमेल लिखें।' },
  },
  emailLabel: { en: 'Email', hi: 'ईमेल' },
  emailPh: { en: 'name@example.com', hi: 'name@example.com' },
  continue: { en: 'Continue', hi: 'आगे बढ़ें' },
  checking: { en: 'Checking…', hi: 'जाँच रहे हैं…' },
  or: { en: 'or', hi: 'या' },
  google: { en: 'Continue with Google', hi: 'Google से जारी रखें', easy: { en: 'Use Google', hi: 'Google से आगे बढ़ें' } },
  errEmailRequired: { en: 'Enter your email address.', hi: 'अपना ईमेल पता डालें।' },
  errEmailFormat: {
    en: "That doesn't look like a valid email address.",
    hi: 'यह मान्य ईमेल पता नहीं लगता।',
    easy: { en: 'Check your email address.', hi: 'अपना ईमेल जाँचें।' },
  },

  welcomeBack: { en: 'Welcome back', hi: 'वापस स्वागत है', easy: { en: 'Welcome', hi: 'नमस्ते' } },
  signingInAs: { en: 'Signing in as', hi: 'इस ईमेल से साइन इन' },
  passwordLabel: { en: 'Password', hi: 'पासवर्ड' },
  passwordPh: { en: 'Your password', hi: 'आपका पासवर्ड' },
  signIn: { en: 'Sign in', hi: 'साइन इन करें' },
  forgot: { en: 'Forgot password?', hi: 'पासवर्ड भूल गए?' },
  emailCodeInstead: {
    en: 'Email me a sign-in code instead',
    hi: 'इसके बजाय मुझे कोड भेजें',
    easy: { en: 'Send me a code', hi: 'मुझे कोड भेजें' },
  },
  lostAccess: {
    en: "Can't access your account?",
    hi: 'खाते तक पहुँच नहीं है?',
    easy: { en: "I can't get in", hi: 'खाता नहीं खुल रहा' },
  },
  errWrongCreds: {
    en: "That email and password don't match. Check them and try again.",
    hi: 'यह ईमेल और पासवर्ड मेल नहीं खाते। जाँचकर दोबारा कोशिश करें।',
    easy: { en: 'The password is wrong. Try again.', hi: 'पासवर्ड सही नहीं है। फिर कोशिश करें।' },
  },

  newHere: { en: "Let's get you set up", hi: 'चलिए खाता बनाते हैं' },
  newHereSub: {
    en: "We couldn't find an account for this email, so we'll create one. Takes about a minute.",
    hi: 'इस ईमेल से कोई खाता नहीं मिला, इसलिए हम नया बना देंगे। लगभग एक मिनट लगेगा।',
    easy: { en: 'You are new here. We make you an account.', hi: 'आप यहाँ नए हैं। आपका खाता बनाते हैं।' },
  },
  createAccount: { en: 'Create my account', hi: 'मेरा खाता बनाएँ' },
  unfinishedTitle: {
    en: 'Finish setting up your account',
    hi: 'अपना खाता सेट करना पूरा करें',
    easy: { en: 'Not done yet', hi: 'अभी पूरा नहीं हुआ' },
  },
  unfinishedSub: {
    en: "You started signing up with this email but didn't finish. Pick up where you left off — we'll email you a code to confirm it's you.",
    hi: 'आपने इस ईमेल से साइन अप शुरू किया था पर पूरा नहीं किया। वहीं से आगे बढ़ें — पुष्टि के लिए हम आपको एक कोड ईमेल करेंगे।',
    easy: { en: 'We send you a code. Then you go on.', hi: 'हम एक कोड भेजेंगे। फिर आप आगे बढ़ेंगे।' },
  },
  unfinishedCta: { en: 'Finish setting up', hi: 'सेटअप पूरा करें', easy: { en: 'Go on', hi: 'आगे बढ़ें' } },
  unfinishedHavePw: {
    en: 'I already have a password — sign in',
    hi: 'मेरे पास पासवर्ड है — साइन इन करें',
    easy: { en: 'I have a password', hi: 'मेरे पास पासवर्ड है' },
  },
  useDifferent: { en: 'Use a different email', hi: 'दूसरा ईमेल इस्तेमाल करें' },

  pickPath: { en: 'Choose how to continue', hi: 'आगे कैसे बढ़ें?' },
  pickPathSub: {
    en: "We couldn't check this email right now. Pick the one that applies to you.",
    hi: 'हम अभी यह ईमेल जाँच नहीं पाए। जो आप पर लागू हो वह चुनें।',
    easy: { en: 'Do you have an account?', hi: 'क्या आपका खाता है?' },
  },
  haveAccount: { en: 'I already have an account', hi: 'मेरा पहले से खाता है' },
  noAccount: {
    en: "I'm new — create an account",
    hi: 'मैं नया हूँ — खाता बनाएँ',
    easy: { en: 'Make an account', hi: 'नया खाता बनाएँ' },
  },

  resetTitle: { en: 'Reset your password', hi: 'पासवर्ड रीसेट करें', easy: { en: 'A new password', hi: 'नया पासवर्ड' } },
  resetSub: {
    en: "We'll email you a link. Open it and the app will take you straight to setting a new password.",
    hi: 'हम आपको एक लिंक ईमेल करेंगे। उसे खोलें और ऐप सीधे नया पासवर्ड सेट करने ले जाएगा।',
    easy: { en: 'We send you a link. Open it.', hi: 'हम एक लिंक भेजेंगे। उसे खोलें।' },
  },
  sendReset: { en: 'Send reset link', hi: 'रीसेट लिंक भेजें', easy: { en: 'Send me the link', hi: 'मुझे लिंक भेजें' } },
  resetSent: {
    en: 'Check your email for the reset link.',
    hi: 'रीसेट लिंक के लिए अपना ईमेल देखें।',
    easy: { en: 'Look in your email.', hi: 'अपना ईमेल देखें।' },
  },
  backToSignIn: { en: 'Back to sign in', hi: 'साइन इन पर वापस' },

  codeTitle: { en: 'Sign in with a code', hi: 'कोड से साइन इन करें' },
  codeSub: {
    en: "We'll email you a one-time code.",
    hi: 'हम आपको एक बार का कोड ईमेल करेंगे।',
    easy: { en: 'We send you a code by email.', hi: 'हम ईमेल पर एक कोड भेजेंगे।' },
  },
  sendCode: { en: 'Email me a code', hi: 'मुझे कोड भेजें' },
  codeLabel: { en: 'Code from email', hi: 'ईमेल से मिला कोड' },
  codePh: { en: '8-digit code', hi: '8 अंकों का कोड' },
  codeSent: {
    en: 'Code sent. Check your inbox.',
    hi: 'कोड भेज दिया। अपना इनबॉक्स देखें।',
    easy: { en: 'Sent. Look in your email.', hi: 'भेज दिया। अपना ईमेल देखें।' },
  },
  verify: { en: 'Verify & sign in', hi: 'जाँचें और साइन इन करें', easy: { en: 'Sign in', hi: 'साइन इन करें' } },
  resend: { en: 'Send a new code', hi: 'नया कोड भेजें' },
  usePassword: {
    en: 'Use my password instead',
    hi: 'इसके बजाय पासवर्ड इस्तेमाल करें',
    easy: { en: 'Use my password', hi: 'पासवर्ड से साइन इन करें' },
  },

  errNoSession: { en: "Couldn't complete sign-in. Please try again.", hi: 'साइन इन पूरा नहीं हो सका। दोबारा कोशिश करें।' },
  errGeneric: { en: 'Something went wrong. Please try again.', hi: 'कुछ गड़बड़ हुई। दोबारा कोशिश करें।' },
  errGoogle: { en: "Google sign-in isn't available right now.", hi: 'Google साइन-इन अभी उपलब्ध नहीं है।' },
  errGoogleOff: {
    en: "Google sign-in isn't set up yet. Please use your email.",
    hi: 'Google साइन-इन अभी सेट नहीं है। कृपया ईमेल इस्तेमाल करें।',
    easy: { en: 'Please use your email.', hi: 'ईमेल से आगे बढ़ें।' },
  },
});
/**
 * Taken from what `withEasy` returns and not from a list kept by hand, so the type follows the
 * table when an entry is added, renamed or removed. How strict it is depends on `withEasy` keeping
 * the key names in its return type: widened to plain strings there, a misspelled key would no
 * longer be caught where `t` is called.
 */
export type AuthText = keyof typeof TEXTS;

/**
 * Two plain lookups, first the entry and then the language: `or` with `hi` reads the `or` entry
 * and then its `hi` text. There is no fallback, so after `withEasy` each entry must answer to each
 * value `Lang` can take, or the caller gets undefined. It is no hook and takes the language as an
 * argument, which is why `useSignIn` can also call it inside its async callbacks, long after the
 * render.
 */
export const authText = (key: AuthText, lang: Lang) => TEXTS[key][lang];
