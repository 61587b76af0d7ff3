/*
 * Tidies and checks a PAN while it is typed, and turns the backend's refusal codes into words. The
 * hint and the validity check both work on the same tidied form, so spaces, hyphens and small
 * letters don't matter. Refusals are looked up in one table with English and Hindi texts, from
 * which an error is made that carries both, so the language can be chosen when it is shown.
 */
import { WordedError, type Wording } from '@/design/language/friendlyError';
import { plural } from '../values/numbers';

/** Capitals and digits only, ten at most. */
export const normalizePan = (value: unknown) =>
  String(value ?? '')
    .replace(/[^a-zA-Z0-9]/g, '')
    .toUpperCase()
    .slice(0, 10);

/**
 * Tidies the value itself, so raw input can be passed; a value that is already tidy comes through
 * unchanged.
 */
export const isValidPan = (value: unknown) => /^[A-Z]{5}[0-9]{4}[A-Z]$/.test(normalizePan(value));

/** What is still wrong with a PAN that is being typed; empty where nothing is. */
export function panHint(value: unknown, lang = 'en'): string {
  const pan = normalizePan(value);
  // Can't be negative, since the tidied text has ten characters at most.
  const missing = 10 - pan.length;
  const say = (en: string, hi: string) => (lang === 'hi' ? hi : en);
  if (!pan || isValidPan(pan)) return '';
  // Length comes before shape, so a wrong character isn't mentioned until all ten are there: A1
  // gets "8 more characters to go".
  if (missing > 0) return say(`${plural(missing, 'more character')} to go`, `${missing} अक्षर और लिखें`);
  if (!/^[A-Z]{5}/.test(pan)) return say('First 5 characters must be letters', 'पहले 5 अंग्रेज़ी अक्षर होते हैं, अंक नहीं');
  // The first five are known to be letters by now, so any character may stand for them here.
  if (!/^.{5}[0-9]{4}/.test(pan)) return say('Characters 6–9 must be digits', 'छठे से नौवें तक अंक होते हैं');
  // Ten characters whose first nine are right and that still aren't valid can only fail at the
  // last.
  return say('Last character must be a letter', 'आखिर में अंग्रेज़ी अक्षर होता है');
}

/**
 * A Map finds only the codes listed, whereas a plain object would also answer to inherited names
 * such as "constructor".
 */
const PAN_ERRORS = new Map<string, Wording>(
  Object.entries({
    not_authenticated: { en: 'Please sign in again.', hi: 'कृपया फिर से साइन इन करें।' },
    profile_missing: { en: "We couldn't find your profile.", hi: 'आपकी प्रोफ़ाइल नहीं मिली।' },
    account_blocked: {
      en: 'Your account is restricted. Please contact support.',
      hi: 'आपके खाते पर रोक है। कृपया सपोर्ट से बात करें।',
    },
    level2_required: { en: 'Complete Level 2 verification first.', hi: 'पहले लेवल 2 वेरिफ़ाई करें।' },
    home_city_required: { en: 'Set your home city in Profile first.', hi: 'पहले प्रोफ़ाइल में अपना शहर चुनें।' },
    consent_required: {
      en: 'Please accept the declaration to continue.',
      hi: 'आगे बढ़ने के लिए नीचे लिखी बात पर हाँ कहें।',
    },
    invalid_pan: {
      en: "That PAN doesn't look right. Format: ABCDE1234F.",
      hi: 'यह PAN सही नहीं लगता। ऐसा होता है: ABCDE1234F',
    },
    pan_photo_required: { en: 'Please capture a photo of your PAN card.', hi: 'अपने PAN कार्ड की फ़ोटो लें।' },
    selfie_required: { en: 'Please capture your live selfie.', hi: 'अपनी लाइव सेल्फ़ी लें।' },
    already_pending: { en: 'Your PAN is already under review.', hi: 'आपके PAN की जाँच पहले से चल रही है।' },
    already_verified: { en: 'Your PAN is already verified.', hi: 'आपका PAN पहले ही वेरिफ़ाई हो चुका है।' },
    pan_already_used: {
      en: 'This PAN is already verified on another Nuvato account. A PAN can be linked to only one account.',
      hi: 'यह PAN किसी और Nuvato खाते पर वेरिफ़ाई है। एक PAN एक ही खाते से जुड़ सकता है।',
    },
    not_a_moderator: { en: 'You are not a moderator.', hi: 'आप मॉडरेटर नहीं हैं।' },
    other_city: { en: 'This request belongs to another city.', hi: 'यह अनुरोध किसी और शहर का है।' },
    already_decided: { en: 'This request has already been decided.', hi: 'इस अनुरोध पर फ़ैसला हो चुका है।' },
    already_voted: {
      en: 'You have already voted. Votes are final.',
      hi: 'आप वोट दे चुके हैं। वोट बदला नहीं जा सकता।',
    },
    cannot_vote_on_self: {
      en: 'You cannot review your own request.',
      hi: 'आप अपने ही अनुरोध की जाँच नहीं कर सकते।',
    },
    not_admin: { en: 'Admin access required.', hi: 'यह काम केवल एडमिन कर सकते हैं।' },
    not_found: { en: 'Request not found.', hi: 'यह अनुरोध नहीं मिला।' },
  }),
);

/**
 * English only. An unknown code is returned as it is, and the general sentence stands in where
 * there is no code.
 */
export const humanizePanError = (code?: string | null) =>
  code ? (PAN_ERRORS.get(code)?.en ?? code) : 'Something went wrong. Please try again.';

/** The error for a code of the backend's. */
export function panRefusal(code?: string | null): Error {
  // A missing code becomes empty text, which isn't in the table, and so takes the path of an
  // unknown one.
  const wording = PAN_ERRORS.get(code ?? '');
  // Without a wording the error's message is the bare code, or the general sentence where there is
  // none.
  return wording ? new WordedError(wording) : new Error(humanizePanError(code));
}
