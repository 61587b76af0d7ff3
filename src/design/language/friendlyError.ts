/*
 * Turns whatever was raised, answered or given as text into one sentence in English or Hindi. An
 * error is tried first as one with its own wording, then by its refusal code, then against an
 * ordered list of patterns; what remains is shown as it came if it reads like plain language, and
 * otherwise gives way to the fallback. Codes and field names sit in tables shared by the whole
 * app, which areas extend by calls, so an area's sentences have to be added before its errors are
 * worded. The pattern for a lost connection also serves those who ask whether an answer came at
 * all.
 */
import type { Lang } from './language';

/**
 * The last resort, used when the caller gives no fallback or an empty one.
 */
const GENERIC = {
  en: 'Something went wrong. Please try again.',
  hi: 'कुछ गड़बड़ हो गई। कृपया फिर कोशिश करें।',
};
const ALERT_TITLE = { en: "That didn't work", hi: 'अभी नहीं हो पाया' };

/**
 * Both languages are required, so a sentence can be looked up by language without a check for a
 * gap.
 */
export type Wording = { en: string; hi: string };

/** An error that has its own sentences: the patterns below would take "already verified" for a rental's handover. */
export class WordedError extends Error {
  constructor(readonly wording: Wording) {
    // The English sentence is also the error's message, for code that reads errors in the ordinary
    // way. friendlyError doesn't go by it: it takes the wording itself, in the language asked for.
    super(wording.en);
  }
}

/**
 * Kept for as long as the module is loaded and shared by all areas. A code has one sentence at a
 * time, whichever was added last.
 */
const refusals = new Map<string, Wording>();
/**
 * Two codes below share this object. Neither is changed in place: an area that wants other words
 * sets a new entry for its code, and the other code keeps this one.
 */
const NO_CONTACT = {
  en: 'Take out the phone number, email or link. If there is none, put a space after each dot.',
  hi: 'फ़ोन नंबर, ईमेल या लिंक हटा दें। ऐसा कुछ नहीं है, तो हर डॉट के बाद जगह छोड़ें।',
};

/**
 * Adds an area's sentences for the codes with which its procedures refuse. A code goes before every pattern below. A gap
 * such as `{fee_nc}` takes the fact of that name which the procedure gives with its refusal.
 */
export function addRefusals(sentences: Record<string, Wording>) {
  // Calls add up, and a code that is already there gets the new sentence. Where two areas word the
  // same code, the later call therefore decides for the whole app.
  for (const [code, wording] of Object.entries(sentences)) refusals.set(code, wording);
}

/** The code of a refusal, whether it was raised ("code: Sentence."), answered (`{ok: false, error}`) or is given bare. */
export function refusalCode(error: unknown): string | undefined {
  // The cast only lets the fields be looked at; the value may as well be a string or null. On a
  // string `ok` is undefined, so the text itself is read.
  const answered = error as { ok?: unknown; error?: unknown } | null | undefined;
  // In an answer the code is taken from `error` even if there is a `message`, which messageOf
  // alone would prefer. The word must be followed by a colon or the end: "admins_only: No." gives
  // admins_only, while "JWT expired" gives nothing. "TypeError: Failed to fetch" gives TypeError,
  // which has no sentence here, so the patterns still get their turn.
  return /^(\w+)(?::|$)/.exec(messageOf(answered?.ok === false ? answered.error : error))?.[1];
}

// Runs as the module loads, so an area that adds the same code afterwards replaces the sentence
// given here. It has to stand below `refusals` and NO_CONTACT, which can't be read before their
// own lines have run.
addRefusals({
  admins_only: { en: 'Only admins can do this.', hi: 'यह काम केवल एडमिन कर सकते हैं।' },
  moderators_only: { en: 'Only moderators can do this.', hi: 'यह काम केवल मॉडरेटर कर सकते हैं।' },
  not_your_city: {
    en: 'Only the moderators of that city can do this.',
    hi: 'यह काम केवल उसी शहर के मॉडरेटर कर सकते हैं।',
  },
  name_with_contact: {
    en: "A name can't hold a phone number, an address or a link.",
    hi: 'नाम में फ़ोन नंबर, पता या लिंक नहीं हो सकता।',
  },
  name_reserved: {
    en: "Only Nuvato's own team may use this name.",
    hi: 'यह नाम केवल Nuvato की टीम रख सकती है।',
  },
  name_was_checked: {
    en: 'Your ID shows another name. Keep at least a part of it, or write to support.',
    hi: 'आपकी ID पर दूसरा नाम है। उसका कम-से-कम एक हिस्सा रखें, या सपोर्ट को लिखें।',
  },
  concerns_you: {
    en: 'This concerns you, so somebody else must decide it.',
    hi: 'यह मामला आपसे जुड़ा है, इसलिए फ़ैसला कोई और करेगा।',
  },
  last_rupees_sent: {
    en: "The last of your money is being sent to you, so the account can't be kept any more.",
    hi: 'आपके आखिरी पैसे आपको भेजे जा रहे हैं, इसलिए खाता अब नहीं रखा जा सकता।',
  },
  nothing_to_unlock: {
    en: 'There is nothing more to open here yet.',
    hi: 'यहाँ अभी खोलने के लिए और कुछ नहीं है।',
  },
  price_changed: {
    en: 'The price has changed, so nothing was charged. Please look at it again.',
    hi: 'कीमत बदल गई है, इसलिए कुछ नहीं कटा। नई कीमत देखकर फिर कोशिश करें।',
  },
  already_voted: { en: 'You have voted on this already.', hi: 'आप इस पर पहले ही वोट दे चुके हैं।' },
  reward_terms_required: { en: 'Please read first how rewards work.', hi: 'पहले पढ़ लें कि रिवॉर्ड कैसे मिलते हैं।' },
  more_photos_needed: {
    en: 'This category needs more photos. Add one and try again.',
    hi: 'इस श्रेणी में और फ़ोटो चाहिए। एक और जोड़कर फिर कोशिश करें।',
  },
  cannot_review_own: { en: "You can't do this with your own post.", hi: 'अपनी ही पोस्ट के साथ यह नहीं हो सकता।' },
  review_over: { en: 'The vote on this one has ended.', hi: 'इस पर वोटिंग खत्म हो चुकी है।' },
  account_frozen: { en: 'Your account is on hold while we look into it.', hi: 'जाँच पूरी होने तक आपके खाते पर रोक है।' },
  wallet_frozen: {
    en: 'Your wallet is on hold, so nothing can be paid from it.',
    hi: 'आपका वॉलेट अभी रोका हुआ है, इसलिए उससे भुगतान नहीं हो सकता।',
  },
  insufficient_balance: {
    en: "You don't have enough NC for this. Add NC in your wallet and try again.",
    hi: 'इसके लिए आपके पास पर्याप्त NC नहीं है। वॉलेट में NC डालकर फिर कोशिश करें।',
  },
  reserve_empty: {
    en: 'Payments are briefly unavailable. Please try again in a few minutes.',
    hi: 'भुगतान थोड़ी देर के लिए बंद है। कुछ मिनट बाद कोशिश करें।',
  },
  cannot_report_own: { en: 'This is your own post.', hi: 'यह आपकी अपनी पोस्ट है।' },
  person_unreachable: {
    en: "You can't contact this person.",
    hi: 'आप इनसे संपर्क नहीं कर सकते।',
  },
  enough_for_today: {
    en: "That's enough of this for one day. Go on tomorrow.",
    hi: 'आज के लिए इतना काफ़ी है। बाकी कल कीजिए।',
  },
  link_needs_level: {
    en: 'Confirm your mobile number first, then you can share links. If there is no link, put a space after each dot.',
    hi: 'पहले अपना मोबाइल नंबर वेरिफ़ाई करें, फिर लिंक शेयर कर सकेंगे। लिंक नहीं है, तो हर डॉट के बाद जगह छोड़ें।',
  },
  // A chat puts a sentence of its own in place of the first: there they can be shared later.
  contact_blocked: NO_CONTACT,
  contact_blocked_in: NO_CONTACT,
  neighborhood_not_in_city: {
    en: 'That neighbourhood is in another city. Pick one of this city.',
    hi: 'यह मोहल्ला किसी और शहर का है। इसी शहर का मोहल्ला चुनें।',
  },
  category_not_found: {
    en: "This category isn't there any more. Pick another one.",
    hi: 'यह श्रेणी अब नहीं है। कोई और चुनें।',
  },
  news_media_not_own: {
    en: 'You can add only your own photos and videos.',
    hi: 'सिर्फ़ अपनी फ़ोटो या वीडियो जोड़ सकते हैं।',
  },
  contact_banned: {
    en: "This email or number can't be used for an account.",
    hi: 'इस ईमेल या नंबर से खाता नहीं चल सकता।',
  },
});

/** The fields of a form as a refusal names them, such as `contact_blocked_in_title`. */
const FIELDS: Record<string, Wording> = {
  title: { en: 'Name or title', hi: 'नाम या शीर्षक' },
  place_name: { en: 'Name of the place', hi: 'जगह का नाम' },
  company_name: { en: 'Name of the company or shop', hi: 'कंपनी या दुकान का नाम' },
  short_description: { en: 'In a few words', hi: 'थोड़े शब्दों में' },
  long_description: { en: 'More about it', hi: 'विस्तार से' },
  description: { en: 'Description', hi: 'विवरण' },
  description_text: { en: 'Description', hi: 'विवरण' },
  venue_name: { en: 'Place', hi: 'जगह' },
  note: { en: 'Note', hi: 'नोट' },
  bio: { en: 'About you', hi: 'आपके बारे में' },
  headline: { en: 'One line about your work', hi: 'अपने काम के बारे में एक लाइन' },
};

/** For a form whose fields are its area's own. */
export const addRefusedFields = (fields: Record<string, Wording>) => Object.assign(FIELDS, fields);

/** What a code means; one that names a field begins with the field's name, where a form has several. */
function wordingOf(code = ''): Wording | undefined {
  // The whole code is looked up first, because a code can contain "_in_" without naming a field:
  // neighborhood_not_in_city would otherwise be split into neighborhood_not and city.
  const known = refusals.get(code);
  // Splits at the first "_in_": contact_blocked_in_place_name gives contact_blocked and
  // place_name. Without a match both stay undefined, and the lookups below find nothing.
  const [, kind, field] = /^(\w+?)_in_(\w+)$/.exec(code) ?? [];
  // A sentence meant for forms goes before the general one. contact_blocked_in_title takes that of
  // contact_blocked_in, whatever a chat has put under contact_blocked; link_needs_level_in_title
  // has no such entry and takes that of link_needs_level.
  const said = known ?? refusals.get(`${kind}_in`) ?? refusals.get(kind ?? '');
  // A code found whole gets no field name in front. Nor does one whose field isn't in the table:
  // the sentence then stands alone.
  const named = !known && FIELDS[field ?? ''];
  // Makes a new object, as the stored sentence is shared by the other fields. Gaps such as
  // `{most}` are still open here; friendlyError fills them.
  return said && named ? { en: `${named.en}: ${said.en}`, hi: `${named.hi}: ${said.hi}` } : said;
}

/**
 * One sentence for whatever went wrong: an error of the backend, of sign-in or of the network, a text, or nothing. In
 * place of the language it takes the fallback, and then speaks English.
 */
export function friendlyError(error: unknown, langOrFallback?: Lang | (string & {}), fallback?: string): string {
  // Whatever isn't 'hi' is English, also a missing language.
  const lang = langOrFallback === 'hi' ? 'hi' : 'en';
  // With 'en' or 'hi' the second argument equals `lang`, so the third is the fallback. With 'Try
  // later.' the language becomes 'en', the two differ, and that text is the fallback.
  const givenFallback = langOrFallback && langOrFallback !== lang ? langOrFallback : fallback;
  const otherwise = givenFallback || GENERIC[lang];

  // Must come before the patterns, which might fit its English message. Such an error isn't logged
  // either.
  if (error instanceof WordedError) return error.wording[lang];
  const message = messageOf(error);
  // Null, blank text and an empty message end here, before the log, so there is no warning without
  // content.
  if (!message) return otherwise;
  // The sentence returned often hides the cause, so the raw message goes to the console.
  console.warn('[friendlyError]', message);

  // Takes the error and not the message: in an answer that has both a code and a sentence, the
  // message is the sentence and the code would be lost.
  const known = wordingOf(refusalCode(error));
  // Fills `{most}` with 3 where the facts hold `most: 3`. A count of 0 is filled in as well; only
  // a fact that is missing or null leaves the gap as it is written.
  if (known) return known[lang].replace(/\{(\w+)\}/g, (gap, name) => String(factsOf(error)[name] ?? gap));
  // The patterns see the full message, code included. That is how a bare code without an entry in
  // the table, such as account_banned, still finds its sentence.
  for (const rule of FRIENDLY_ERROR_RULES) {
    const found = rule.pattern.exec(message);
    const text = rule[lang];
    // A sentence that names a number gets the whole match: the groups, and the message under
    // `input`.
    if (found) return typeof text === 'string' ? text : text(found);
  }
  // Drops one leading word with its colon, so "Error: This coupon ended yesterday." loses its
  // "Error:". A code that no area has worded goes the same way, and the sentence behind it can be
  // shown.
  const plain = message.replace(/^[a-z]\w*\s*:\s*/i, '').trim();
  // Nothing may be left after that, as with "Error:" alone; then the fallback is used. A text that
  // passes is shown in the language it came in, whichever was asked for.
  return plain && looksHuman(plain) ? plain : otherwise;
}
export default friendlyError;

/** The same for an alert. */
export function friendlyAlert(error: unknown, lang?: string, title?: string) {
  // friendlyError must be given this and not `lang`, since it takes a second argument other than
  // 'en' or 'hi' for the fallback and would show that as the message.
  const spoken = lang === 'hi' ? 'hi' : 'en';
  // No fallback is passed on, so an error without a usable text gets the generic sentence. An
  // empty title counts as none.
  return { title: title || ALERT_TITLE[spoken], message: friendlyError(error, spoken) };
}

/**
 * Covers "timeout", "time out" and "timed out". The word boundary keeps "upload failed" out, which
 * has a rule of its own; "Load failed" is what Safari says when a request doesn't get through.
 */
const NO_LINE = /network|fetch|timed? ?out|offline|\bload failed/i;

/**
 * Looks at the text alone and not at the phone's connection. An answer of `{ok: false, error:
 * 'TypeError: Failed to fetch'}` counts just like the raised error.
 */
export const isOffline = (error: unknown): boolean => NO_LINE.test(messageOf(error));

function messageOf(error: unknown): string {
  const failure = error as { message?: unknown; ok?: unknown; error?: unknown } | null | undefined;
  // A message goes first, then the `error` of a failed answer, then the value itself. Only null
  // and undefined are passed over, so an empty message stays empty and counts as nothing. An
  // object with none of these becomes "[object Object]", which looksHuman turns down for its
  // brackets.
  return String(failure?.message ?? (failure?.ok === false ? failure.error : error) ?? '').trim();
}

/** What a refusal's sentence can name. An answer of `{ ok: false }` has it beside its code, a raised one in its details. */
export function factsOf(refusal: unknown): Record<string, unknown> {
  // The empty object stands in for null and undefined, which can't be taken apart. A string gets
  // through as well and has none of the three fields.
  const { ok, details, cause } = (refusal ?? {}) as { ok?: unknown; details?: unknown; cause?: unknown };
  // Details are read as JSON only if the text runs from a brace to a brace, over several lines
  // too: '{"most": 3}' gives `most` as 3. Ordinary prose and missing details are passed over.
  if (/^\{.*\}$/s.test(String(details))) return JSON.parse(String(details));
  // An error that wraps another has its facts further down, so the search goes on there, before
  // the wrapper's own fields are considered.
  if (cause) return factsOf(cause);
  // In a failed answer the facts lie beside `ok` and `error`, so the answer itself is returned and
  // not a copy. For the rest the result is empty, and gaps stay unfilled.
  return ok === false ? (refusal as Record<string, unknown>) : {};
}

/**
 * One hit is enough to keep a message from being shown. "Failed (see log)" falls to the first
 * pattern, "Bad uuid given" to the second and "Could not read user_id" to the third.
 */
const UNHELPFUL = [
  /[(){}[\]]|::|_[a-z]+:/i,
  /\b(bytea|jsonb|rpc|hmac|sha\d*|enum|trigger|policy|relation|schema|search_path|uuid|paise|auth\.uid|pg_)\b/i,
  /\b[a-z]+_[a-z_]+\b/, // a name in snake case
  /^something went wrong/i, // the fallback says more, and in the person's language
];

/**
 * A text of 150 characters still passes, one of 151 doesn't. It is judged after its leading word
 * and colon have been cut off, so a code there doesn't count against it.
 */
const looksHuman = (text: string) => text.length <= 150 && !UNHELPFUL.some((pattern) => pattern.test(text));

/**
 * The function form is for sentences that repeat something from the message, such as a number of
 * seconds.
 */
type Text = string | ((found: RegExpExecArray) => string);

/** The first pattern that is found wins, so a rule stands above those that would also catch its messages. */
export const FRIENDLY_ERROR_RULES: { pattern: RegExp; en: Text; hi: Text }[] = [
  {
    pattern: /invalid login credentials/i,
    en: "That email and password don't match. Check them and try again.",
    hi: 'ईमेल और पासवर्ड मेल नहीं खाते। जाँचकर फिर कोशिश करें।',
  },
  {
    pattern: /email not confirmed/i,
    en: 'Confirm your email first — open the link we sent you.',
    hi: 'पहले अपना ईमेल पक्का करें — हमारे भेजे लिंक को खोलें।',
  },
  {
    pattern: /user already registered|already been registered/i,
    en: 'An account with this email already exists. Sign in instead.',
    hi: 'इस ईमेल से खाता पहले से है। साइन इन करें।',
  },
  {
    pattern: /password should be at least|password is too weak|weak password/i,
    en: 'Choose a longer, stronger password.',
    hi: 'थोड़ा लंबा और मज़बूत पासवर्ड चुनें।',
  },
  {
    pattern: /should be different from the old password/i,
    en: "Pick a password you haven't used before.",
    hi: 'ऐसा पासवर्ड चुनें जो पहले इस्तेमाल न किया हो।',
  },
  {
    pattern: /for security purposes.*?after (\d+) second/i,
    // From "you can only request this after 42 seconds" the group takes 42. The part before it,
    // the whole match, is skipped by the comma.
    en: ([, seconds]) => `Please wait ${seconds} seconds and try again.`,
    hi: ([, seconds]) => `कृपया ${seconds} सेकंड रुककर फिर कोशिश करें।`,
  },
  {
    pattern: /token has expired or is invalid|otp.*expired|invalid otp/i,
    en: 'That code has expired or is wrong. Ask for a new one.',
    hi: 'यह कोड पुराना है या गलत है। नया कोड मँगाएँ।',
  },
  {
    pattern: /unable to validate email|invalid format/i,
    en: "That email address doesn't look right.",
    hi: 'यह ईमेल पता सही नहीं लगता।',
  },
  {
    pattern: /not[ _]authenticated|not (signed|logged) in|session missing|jwt|token expired/i,
    en: "You're signed out. Please sign in again and try once more.",
    hi: 'आप साइन आउट हो गए हैं। कृपया दोबारा साइन इन करके फिर कोशिश करें।',
  },
  {
    pattern: /forbidden(?!.*request)|access denied|permission denied/i,
    en: "You can't do that here.",
    hi: 'आप यह काम यहाँ नहीं कर सकते।',
  },
  {
    pattern: /forbidden — not (party|owner)|not party to this request/i,
    en: "This rental chat isn't yours.",
    hi: 'यह रेंटल चैट आपकी नहीं है।',
  },
  {
    pattern: /only the owner can (change this listing|edit|unlist)/i,
    en: 'Only the person who posted this listing can change it.',
    hi: 'इस लिस्टिंग को केवल वही बदल सकते हैं जिन्होंने इसे पोस्ट किया है।',
  },
  {
    pattern: /only (renter|owner) can|only the (renter|owner)/i,
    en: 'The other person has to do this step, not you.',
    hi: 'यह क़दम सामने वाले को उठाना है, आपको नहीं।',
  },
  {
    pattern: /cannot unlock own listing|owner cannot request own item/i,
    en: 'This is your own listing.',
    hi: 'यह आपकी अपनी लिस्टिंग है।',
  },
  {
    pattern: /duplicate_request/i,
    en: "You've already asked about this one. Open the chat to see where it's got to.",
    hi: 'आप इसके बारे में पहले ही पूछ चुके हैं। बातचीत खोलकर देखें कि बात कहाँ तक पहुँची।',
  },
  {
    pattern: /no_units_left/i,
    en: "That one's just been taken. Ask to be told when it's free again.",
    hi: 'यह अभी-अभी बुक हो गया। खाली होते ही बताने के लिए कह दें।',
  },
  {
    pattern: /unit_required/i,
    en: "Pick which one you want first — they're priced differently.",
    hi: 'पहले चुनें कि आपको कौन सा चाहिए — सबके दाम अलग हैं।',
  },
  {
    pattern: /already booked/i,
    en: 'Those dates are already taken. Try different ones.',
    hi: 'ये तारीख़ें पहले से बुक हैं। कोई और तारीख़ चुनें।',
  },
  {
    pattern: /(item|request|listing) not found/i,
    en: "This listing isn't available any more.",
    hi: 'यह लिस्टिंग अब उपलब्ध नहीं है।',
  },
  {
    pattern: /removed by the nuvato team/i,
    en: "Our team has taken this listing down, so it can't be changed.",
    hi: 'हमारी टीम ने यह लिस्टिंग हटा दी है, इसलिए इसे बदला नहीं जा सकता।',
  },
  {
    pattern: /rental_(units|items)_units_nonneg/i,
    en: "That count doesn't add up. Check how many you have and how many are taken.",
    hi: 'यह गिनती ठीक नहीं बैठ रही। देखें कि आपके पास कितने हैं और कितने बुक हैं।',
  },
  {
    pattern: /you have \d+ of these|cannot mark \d+ as taken/i,
    // The pattern has no groups, since either half of the message may come alone, so the numbers
    // are picked out of the whole message in the order they stand. "You have 3 of these and cannot
    // mark 5 as taken" gives 3 and 5.
    en({ input }) {
      const [have, taken] = input.match(/\d+/g) ?? [];
      // With a single number there is no telling here which of the two it was: "cannot mark 5 as
      // taken" puts 5 into `have`. The sentence without numbers avoids saying "You have 5".
      return taken
        ? `You have ${have}. You can't mark ${taken} as taken — raise the total first.`
        : "You can't mark more as taken than you have. Raise the total first.";
    },
    // Must read the numbers in the same order as the English one, because both get the same
    // untranslated message.
    hi({ input }) {
      const [have, taken] = input.match(/\d+/g) ?? [];
      return taken
        ? `आपके पास ${have} हैं। आप ${taken} को बुक नहीं दिखा सकते — पहले कुल संख्या बढ़ाएँ।`
        : 'आपके पास जितने हैं उससे ज़्यादा बुक नहीं दिखा सकते। पहले कुल संख्या बढ़ाएँ।';
    },
  },
  {
    pattern: /occupied count cannot be negative|total must be between/i,
    en: "That number isn't allowed. Totals start at 1 and taken can't go below 0.",
    hi: 'यह संख्या मान्य नहीं है। कुल कम से कम 1 और बुक कम से कम 0 होना चाहिए।',
  },
  {
    pattern: /each unit type must have between/i,
    en: 'Each type can have between 1 and 500 units.',
    hi: 'हर प्रकार में 1 से 500 तक ही रखे जा सकते हैं।',
  },
  {
    pattern: /every unit type needs a name|give .* a name/i,
    en: "Give each one a name so renters know what they're picking.",
    hi: 'हर एक को नाम दें ताकि किराएदार समझ सकें कि वे क्या चुन रहे हैं।',
  },
  {
    pattern: /add your company details to post a regular job/i,
    en: 'Add your company details to post a regular job.',
    hi: 'नियमित नौकरी डालने के लिए पहले अपनी कंपनी की जानकारी भरें।',
  },
  {
    pattern: /verification level (\d) required to post this job/i,
    // Takes one digit, as in "Verification level 2 required to post this job". The broader
    // verification rule further down would also fit that message, but its sentence leaves the
    // level out, so this one has to stay above it.
    en: ([, level]) => `You need Level ${level} verification to post this job.`,
    hi: ([, level]) => `यह नौकरी डालने के लिए लेवल ${level} सत्यापन चाहिए।`,
  },
  {
    pattern: /posting fee of \d+ nc has not been paid/i,
    en: "The posting fee wasn't taken, so the job wasn't posted. Please try again.",
    hi: 'पोस्ट करने की फीस नहीं कटी, इसलिए नौकरी पोस्ट नहीं हुई। फिर कोशिश करें।',
  },
  {
    pattern: /was removed and cannot be reposted/i,
    en: "This job was removed by Nuvato and can't be posted again. Post a new job instead.",
    hi: 'यह नौकरी Nuvato ने हटा दी थी, इसे दोबारा पोस्ट नहीं कर सकते। नई नौकरी डालें।',
  },
  {
    pattern: /repost the job to make it live again/i,
    en: 'To make this job live again, repost it.',
    hi: 'इस नौकरी को फिर से चालू करने के लिए इसे दोबारा पोस्ट करें।',
  },
  {
    pattern: /this part of a job post cannot be changed here/i,
    en: "That can't be changed on a posted job.",
    hi: 'पोस्ट की गई नौकरी में यह बदला नहीं जा सकता।',
  },
  {
    pattern: /this account cannot post jobs/i,
    en: "This account can't post jobs right now.",
    hi: 'यह खाता अभी नौकरी पोस्ट नहीं कर सकता।',
  },
  {
    pattern: /account_banned|user is banned/i,
    en: "Your account can't do this at the moment.",
    hi: 'आपका खाता अभी यह नहीं कर सकता।',
  },
  {
    pattern: /daily_limit_reached/,
    en: "That's all you can post in one day. Please go on tomorrow.",
    hi: 'एक दिन में इतनी ही पोस्ट हो सकती हैं। बाकी कल डालें।',
  },
  {
    pattern: /post again in (\d+) min/,
    // Has to stand before the plain post_cooldown rule: "post_cooldown: You can post again in 30
    // min." fits both, and only this one tells the 30. A bare "post_cooldown" has no minutes and
    // falls through to the next.
    en: ([, minutes]) => `You have just posted. You can post again in ${minutes} min.`,
    hi: ([, minutes]) => `आपने अभी-अभी पोस्ट किया है। अगली पोस्ट ${minutes} मिनट बाद कर सकते हैं।`,
  },
  {
    pattern: /post_cooldown/,
    en: 'You have just posted. Please wait a little before the next one.',
    hi: 'आपने अभी-अभी पोस्ट किया है। अगली पोस्ट थोड़ी देर बाद करें।',
  },
  {
    pattern: /please sign in to post a job/i,
    en: 'Please sign in to post a job.',
    hi: 'नौकरी डालने के लिए साइन इन करें।',
  },
  {
    pattern: /\binsufficient\b|wallets?_available_paise|not enough nc|don't have enough nc|insufficient_funds/i,
    en: "You don't have enough NC for this. Add NC in your wallet and try again.",
    hi: 'इसके लिए आपके पास पर्याप्त NC नहीं है। वॉलेट में NC डालकर फिर कोशिश करें।',
  },
  {
    pattern: /admin shard wallet missing/i,
    en: 'Payments are briefly unavailable. Please try again in a few minutes.',
    hi: 'भुगतान थोड़ी देर के लिए बंद है। कुछ मिनट बाद कोशिश करें।',
  },
  {
    pattern: /verification|min_level|level \d/i,
    en: 'You need to finish verification before you can do this.',
    hi: 'यह करने से पहले आपको वेरिफ़िकेशन पूरा करना होगा।',
  },
  {
    pattern: /agreement not accepted/i,
    en: "Tap 'I agree' on the rental agreement first.",
    hi: "पहले रेंटल एग्रीमेंट पर 'मैं सहमत हूँ' दबाएँ।",
  },
  {
    pattern: /cannot one-tap cancel/i,
    en: 'This rental has already started. Begin the return instead of cancelling.',
    hi: 'यह किराया शुरू हो चुका है। रद्द करने के बजाय वापसी शुरू करें।',
  },
  {
    pattern: /request already (completed|cancelled|declined)/i,
    en: 'This rental is already closed.',
    hi: 'यह किराया पहले ही बंद हो चुका है।',
  },
  {
    pattern: /not pending/i,
    en: 'This request has already moved forward.',
    hi: 'यह अनुरोध पहले ही आगे बढ़ चुका है।',
  },
  {
    pattern: /negotiation closed/i,
    en: 'The price can only be discussed before the deposit step.',
    hi: 'दाम पर बात केवल डिपॉज़िट से पहले हो सकती है।',
  },
  {
    pattern: /no open offer/i,
    en: "There's no offer waiting for you right now.",
    hi: 'अभी आपके लिए कोई ऑफ़र नहीं है।',
  },
  {
    pattern: /active rentals/i,
    en: "There's a rental running on this listing. Finish or cancel it first.",
    hi: 'इस लिस्टिंग पर एक किराया चल रहा है। पहले उसे पूरा या रद्द करें।',
  },
  {
    pattern: /code did not match/i,
    en: "That code didn't match. The code changes every 30 seconds — ask for the one showing now.",
    hi: 'यह कोड मेल नहीं खाया। कोड हर 30 सेकंड में बदलता है — अभी दिख रहा कोड पूछें।',
  },
  {
    pattern: /already (verified|consumed)|replay/i,
    en: 'This handover was already confirmed.',
    hi: 'यह हैंडओवर पहले ही कन्फ़र्म हो चुका है।',
  },
  {
    pattern: /handoff secret.*expired/i,
    en: 'That code has expired. Ask for a fresh one.',
    hi: 'यह कोड ख़त्म हो गया। नया कोड माँगें।',
  },
  {
    pattern: /no handoff secret/i,
    en: "No code yet. Ask the other person to tap 'Show pickup code' first.",
    hi: "अभी कोई कोड नहीं है। सामने वाले से पहले 'पिकअप कोड दिखाएँ' दबाने को कहें।",
  },
  {
    pattern: /(pickup|return) handoff not available/i,
    en: "It's not time for this step yet.",
    hi: 'अभी इस क़दम का समय नहीं आया है।',
  },
  {
    pattern: /no pending (cash return|acknowledgement)/i,
    en: "There's nothing waiting for you to confirm here.",
    hi: 'यहाँ आपके कन्फ़र्म करने के लिए कुछ भी बाक़ी नहीं है।',
  },
  {
    pattern: /at most 30|thirty is the limit/i,
    en: "That's too many types. Group similar ones together and use the count.",
    hi: 'इतने प्रकार नहीं जोड़ सकते। मिलते-जुलते को एक साथ रखें और संख्या बढ़ा दें।',
  },
  {
    pattern: /rate limit|too[ _]many[ _]requests|slow down/i,
    en: "You're going a bit fast. Wait a moment and try again.",
    hi: 'थोड़ा तेज़ हो रहा है। एक पल रुककर फिर कोशिश करें।',
  },
  {
    pattern: /file (is )?too large|exceeds \d+MB limit|maximum allowed size/i,
    en: 'This file is too large. Please choose a smaller one.',
    hi: 'यह फ़ाइल बहुत बड़ी है। कृपया कोई छोटी फ़ाइल चुनें।',
  },
  {
    pattern: /^MIME "|mime type|type of file is not allowed/i,
    en: "This kind of file can't be added here.",
    hi: 'इस तरह की फ़ाइल यहाँ नहीं जोड़ी जा सकती।',
  },
  {
    pattern: NO_LINE,
    en: "Can't reach the internet right now. Check your connection and try again.",
    hi: 'अभी इंटरनेट नहीं मिल रहा। कनेक्शन जाँचकर फिर कोशिश करें।',
  },
  {
    pattern: /upload failed|could not read file/i,
    en: "The file didn't arrive. Please try again.",
    hi: 'फ़ाइल नहीं पहुँची। कृपया फिर कोशिश करें।',
  },
  {
    pattern: /securestore/i,
    en: 'Your phone blocked secure storage. Restarting the app usually fixes it.',
    hi: 'आपके फ़ोन ने सुरक्षित स्टोरेज रोक दिया। ऐप दोबारा खोलने से आमतौर पर ठीक हो जाता है।',
  },
  {
    pattern: /(function|relation|column) .* does not exist/i,
    en: "Something's wrong at our end. We've logged it — please try again.",
    hi: 'हमारी तरफ़ कुछ गड़बड़ है। हमने इसे नोट कर लिया है — कृपया फिर कोशिश करें।',
  },
  {
    pattern: /violates .* constraint|null value in column|invalid input syntax|syntax error/i,
    en: "We couldn't save that. Please try again, and tell support if it keeps happening.",
    hi: 'हम इसे सेव नहीं कर सके। फिर कोशिश करें, और बार-बार हो तो सपोर्ट को बताएँ।',
  },
];
