/*
 * Holds the sentences of the signup wizard in English and Hindi, grouped by the wizard itself and
 * its three steps, and turns messages from elsewhere into the same pair. An entry may add an easy
 * pair, which says the same in simpler words. A check's English message goes through refusal,
 * which finds the Hindi by the exact English text and falls back to English if there is none, so a
 * reworded check loses its translation without an error. A caught error goes through inWords
 * instead. IN_HINDI reads IDENTITY while the module loads, so IDENTITY has to be defined above it.
 */
import { friendlyError } from '@/design/language/friendlyError';
import { withEasy } from '@/design/language/text';

/** A sentence in both languages, so that one on screen follows when the person changes the language. */
export type Said = { en: string; hi: string };

/**
 * The keys identity, location and secure match STEPS, and username, city, neighborhood and photo
 * match the parts that commitSignup can list in unsaved, so renaming one here means renaming it
 * there. If unsaved is ['photo'], filling {what} with the English photo text gives "Everything is
 * saved except: photo." The title above it can still say that the account is ready, because
 * commitSignup lists unsaved parts only after the profile itself was saved. Placeholders in braces
 * have to stay the same in both languages. saveFailedMsg quotes the Continue button, so its words
 * must follow IDENTITY.continue and LOCATION.continue.
 */
export const WIZARD = withEasy({
  step: { en: 'Step {n} of {all}', hi: 'चरण {n}/{all}' },
  identity: { en: 'About you', hi: 'आपके बारे में' },
  location: { en: 'Your city', hi: 'आपका शहर' },
  secure: { en: 'Verify', hi: 'सत्यापन', easy: { en: 'Code', hi: 'कोड' } },
  finishLaterTitle: {
    en: 'Finish setting up your account',
    hi: 'अपना खाता सेट करना पूरा करें',
    easy: { en: 'Not done yet', hi: 'अभी पूरा नहीं हुआ' },
  },
  finishLaterMsg: {
    en: 'Your name, city and date of birth are needed before you can use Nuvato. You can finish now, or sign out and come back later.',
    hi: 'Nuvato इस्तेमाल करने से पहले आपका नाम, शहर और जन्म तिथि ज़रूरी है। अभी पूरा करें, या साइन आउट करके बाद में लौटें।',
    easy: { en: 'We need your name, city and date of birth.', hi: 'आपका नाम, शहर और जन्म की तारीख चाहिए।' },
  },
  keepGoing: { en: 'Continue setup', hi: 'सेटअप जारी रखें', easy: { en: 'Go on', hi: 'आगे बढ़ें' } },
  signOut: { en: 'Sign out', hi: 'साइन आउट' },
  saveFailedTitle: { en: "Couldn't save your details", hi: 'आपकी जानकारी सेव नहीं हो सकी' },
  saveFailedMsg: {
    en: 'Check your connection and tap Continue again. Nothing you entered has been lost.',
    hi: 'अपना कनेक्शन जाँचें और फिर से आगे बढ़ें दबाएँ। आपकी भरी जानकारी सुरक्षित है।',
    easy: { en: 'Look at your internet, then press Continue.', hi: 'इंटरनेट देखें, फिर “आगे बढ़ें” दबाएँ।' },
  },
  takenTitle: {
    en: 'This username is taken',
    hi: 'यह यूज़रनेम ले लिया गया है',
    easy: { en: 'Somebody has this name', hi: 'यह नाम किसी और का है' },
  },
  unsavedTitle: { en: 'Your account is ready', hi: 'आपका खाता बन गया' },
  unsavedMsg: {
    en: "Everything is saved except: {what}. It didn't work just now — you can add it from your profile.",
    hi: 'बाकी सब सेव हो गया, बस यह नहीं हुआ: {what}। इसे बाद में अपनी प्रोफ़ाइल से जोड़ सकते हैं।',
  },
  username: { en: 'username', hi: 'यूज़रनेम' },
  city: { en: 'home city', hi: 'शहर' },
  neighborhood: { en: 'neighbourhood', hi: 'मोहल्ला' },
  photo: { en: 'photo', hi: 'फ़ोटो' },
  googleOff: {
    en: "Google sign-in isn't set up yet. Please use your email.",
    hi: 'Google साइन-इन अभी सेट नहीं है। कृपया ईमेल इस्तेमाल करें।',
    easy: { en: 'Please use your email.', hi: 'ईमेल से आगे बढ़ें।' },
  },
  googleFailed: {
    en: "Google sign-in isn't available right now. Please use your email.",
    hi: 'Google साइन-इन अभी उपलब्ध नहीं है। कृपया ईमेल इस्तेमाल करें।',
    easy: { en: 'Please use your email.', hi: 'ईमेल से आगे बढ़ें।' },
  },
});

/**
 * The age of 18 is written out in dobHint, under18Title and under18Msg, again in IN_HINDI, and as
 * LEAST_AGE in birthDate.ts, so a new limit has to be changed in all these places. The English of
 * taken is also a key of IN_HINDI, where its Hindi is read from here: new Hindi words reach both,
 * but new English words need the key changed too. checkFailed is apart from unavailable because a
 * check that got no answer doesn't show that the name is taken. {h} stands first in both languages
 * of available, so "asha" gives "asha is yours".
 */
export const IDENTITY = withEasy({
  photo: { en: 'Add a photo', hi: 'फ़ोटो जोड़ें' },
  photoHint: {
    en: 'Optional — helps neighbours recognise you',
    hi: 'वैकल्पिक — पड़ोसियों को पहचानने में मदद मिलती है',
    easy: { en: 'You can leave this out', hi: 'इसे छोड़ भी सकते हैं' },
  },
  photoChange: { en: 'Change photo', hi: 'फ़ोटो बदलें' },
  name: { en: 'Your name', hi: 'आपका नाम' },
  namePh: { en: 'e.g. Sunita Yadav', hi: 'जैसे सुनीता यादव' },
  email: { en: 'Email', hi: 'ईमेल' },
  emailPh: { en: 'name@example.com', hi: 'name@example.com' },
  emailLocked: { en: 'This is the email you signed up with.', hi: 'आपने इसी ईमेल से साइन अप किया है।' },
  username: { en: 'Username', hi: 'यूज़रनेम' },
  usernamePh: { en: 'sunita', hi: 'sunita' },
  usernameHint: {
    en: 'Letters, numbers and underscores. This is how people find you.',
    hi: 'अक्षर, अंक और अंडरस्कोर। लोग आपको इसी से ढूँढेंगे।',
    easy: { en: 'English letters and numbers. Others find you by it.', hi: 'अंग्रेज़ी अक्षर और अंक। लोग आपको इसी से ढूँढेंगे।' },
  },
  checking: { en: 'Checking availability…', hi: 'उपलब्धता जाँच रहे हैं…', easy: { en: 'One moment…', hi: 'देख रहे हैं…' } },
  available: { en: '{h} is yours', hi: '{h} आपका है' },
  unavailable: { en: 'Not available', hi: 'उपलब्ध नहीं' },
  checkFailed: { en: "Couldn't check that username. Try again.", hi: 'यूज़रनेम जाँच नहीं सके। दोबारा कोशिश करें।' },
  tooShort: { en: 'Pick a username with at least 3 characters.', hi: 'कम से कम 3 अक्षर का यूज़रनेम चुनें।' },
  taken: {
    en: 'That username is taken. Try another.',
    hi: 'यह यूज़रनेम ले लिया गया है। दूसरा चुनें।',
    easy: { en: 'Somebody has this name. Try another.', hi: 'यह नाम किसी और का है। दूसरा लिखें।' },
  },
  dob: { en: 'Date of birth', hi: 'जन्म तिथि', easy: { en: 'When were you born?', hi: 'जन्म की तारीख' } },
  dobPh: { en: 'Tap to select', hi: 'चुनने के लिए टैप करें', easy: { en: 'Tap here', hi: 'यहाँ दबाएँ' } },
  dobHint: {
    en: 'Nuvato is for adults (18+). We only use this to check eligibility.',
    hi: 'Nuvato सिर्फ़ वयस्कों (18+) के लिए है। हम इसका उपयोग सिर्फ़ पात्रता जाँचने के लिए करते हैं।',
    easy: { en: 'You must be 18 or older.', hi: 'उम्र 18 साल या ज़्यादा होनी चाहिए।' },
  },
  year: { en: 'Year of birth', hi: 'जन्म का साल' },
  month: { en: 'Month', hi: 'महीना' },
  day: { en: 'Day', hi: 'तारीख' },
  continue: { en: 'Continue', hi: 'आगे बढ़ें' },
  photoFailed: { en: "Couldn't open your photos.", hi: 'आपकी फ़ोटो नहीं खुल सकीं।' },
  under18Title: { en: 'You must be 18 or older', hi: 'आपकी उम्र 18+ होनी चाहिए' },
  under18Msg: {
    en: 'Nuvato is only available to adults. Thanks for your interest.',
    hi: 'Nuvato सिर्फ़ वयस्कों के लिए उपलब्ध है। रुचि के लिए धन्यवाद।',
    easy: { en: 'Nuvato is for people of 18 and older.', hi: 'Nuvato 18 साल से बड़े लोगों के लिए है।' },
  },
  dobFailed: {
    en: "Couldn't verify your date of birth. Please try again.",
    hi: 'जन्म तिथि सत्यापित नहीं हो सकी। दोबारा कोशिश करें।',
    easy: { en: "That didn't work. Try again.", hi: 'यह नहीं हो पाया। फिर कोशिश करें।' },
  },
  emailBlocked: { en: "This email can't be used to sign up.", hi: 'इस ईमेल से साइन अप नहीं किया जा सकता।' },
  genericFail: { en: 'Something went wrong. Please try again.', hi: 'कुछ गड़बड़ हुई। दोबारा कोशिश करें।' },
  google: { en: 'Continue with Google', hi: 'Google से जारी रखें', easy: { en: 'Use Google', hi: 'Google से आगे बढ़ें' } },
  googleHint: {
    en: 'Quickest — your name and photo come from Google.',
    hi: 'सबसे तेज़ — नाम और फ़ोटो Google से आ जाते हैं।',
    easy: { en: 'This is the quickest.', hi: 'यह सबसे जल्दी होता है।' },
  },
  orEmail: {
    en: 'or sign up with your email',
    hi: 'या अपने ईमेल से साइन अप करें',
    easy: { en: 'or with your email', hi: 'या अपने ईमेल से' },
  },
});

/**
 * The neighbourhood may be left out: homeOf then gives null for it, and commitSignup still saves
 * the city. The city has no such hint, as WIZARD.finishLaterMsg counts it among the things needed
 * before the app can be used. If the backend refuses just the neighbourhood, commitSignup sets the
 * city with null in its place and lists 'neighborhood' as unsaved, which WIZARD has a word for.
 * The continue text repeats the one in IDENTITY, and WIZARD.saveFailedMsg tells people to tap it
 * by that name, so the three have to be changed together.
 */
export const LOCATION = withEasy({
  hoodHint: {
    en: 'Optional, but it makes your feed a lot more local.',
    hi: 'वैकल्पिक, लेकिन इससे आपका फ़ीड कहीं ज़्यादा लोकल हो जाता है।',
    easy: { en: 'You can leave this out.', hi: 'इसे छोड़ भी सकते हैं।' },
  },
  continue: { en: 'Continue', hi: 'आगे बढ़ें' },
});

/**
 * Two endings are covered: finish goes with a code still to be entered, saveFinish with an address
 * that is confirmed already. The second arises when a draft is resumed at the last step after
 * sign-in, since withDraft marks the address as confirmed while keepDraft has blanked the
 * password, which must be typed again. errPassword and errSaveFailed quote the saveFinish label,
 * so they change with it. In English the "s" after {s} is the unit: 30 gives "in 30s", while Hindi
 * spells the unit out. verifyHint quotes the mail's subject in English in both languages, so that
 * it can be matched in the inbox.
 */
export const SECURE = withEasy({
  setupTitle: {
    en: 'Secure your account',
    hi: 'अपना खाता सुरक्षित करें',
    easy: { en: 'Your password', hi: 'आपका पासवर्ड' },
  },
  setupSub: {
    en: 'Set a password, then confirm the code we email you.',
    hi: 'पासवर्ड सेट करें, फिर हम जो कोड ईमेल करें उसकी पुष्टि करें।',
    easy: { en: 'Make a password. Then we send you a code.', hi: 'पासवर्ड बनाएँ। फिर हम एक कोड भेजेंगे।' },
  },
  emailRow: { en: "We'll send the code to", hi: 'कोड यहाँ भेजा जाएगा' },
  password: { en: 'Create a password', hi: 'पासवर्ड बनाएँ' },
  passwordPh: {
    en: 'Choose a strong password',
    hi: 'एक मज़बूत पासवर्ड चुनें',
    easy: { en: 'Your secret word', hi: 'आपका गुप्त शब्द' },
  },
  sendCode: { en: 'Send verification code', hi: 'सत्यापन कोड भेजें', easy: { en: 'Send me the code', hi: 'मुझे कोड भेजें' } },
  verifyTitle: { en: 'Check your email', hi: 'अपना ईमेल देखें' },
  verifySubA: { en: 'We sent a code to', hi: 'हमने कोड भेजा है' },
  verifyHint: {
    en: 'Look for the subject "Nuvato verification code". It can take a minute to arrive.',
    hi: '“Nuvato verification code” नाम का ईमेल ढूँढें। आने में एक मिनट लग सकता है।',
    easy: { en: 'Open the email and write the code here.', hi: 'ईमेल खोलें और उसमें लिखा कोड यहाँ लिखें।' },
  },
  codeLabel: { en: 'Verification code', hi: 'सत्यापन कोड', easy: { en: 'The code', hi: 'कोड' } },
  codePh: { en: '8-digit code', hi: '8 अंकों का कोड' },
  finish: { en: 'Verify & finish', hi: 'जाँचें और पूरा करें', easy: { en: 'Done', hi: 'पूरा करें' } },
  resendIn: { en: 'Send a new code in {s}s', hi: '{s} सेकंड में नया कोड भेजें' },
  resend: { en: 'Send a new code', hi: 'नया कोड भेजें' },
  wrongEmail: { en: 'Wrong email? Go back and change it', hi: 'ग़लत ईमेल? वापस जाकर बदलें' },
  errShort: { en: 'Enter the code from your email.', hi: 'ईमेल से मिला कोड डालें।' },
  errBadCode: {
    en: 'That code is wrong or expired. Enter the correct code, or send a new one.',
    hi: 'कोड ग़लत है या समय समाप्त हो गया। सही कोड डालें, या नया कोड भेजें।',
    easy: { en: 'This code is wrong. Try again.', hi: 'यह कोड सही नहीं है। फिर कोशिश करें।' },
  },
  errNoSession: {
    en: "Verification didn't complete. Please try again or request a new code.",
    hi: 'सत्यापन पूरा नहीं हुआ। दोबारा कोशिश करें या नया कोड भेजें।',
    easy: { en: "That didn't work. Ask for a new code.", hi: 'यह नहीं हो पाया। नया कोड मँगाएँ।' },
  },
  errSendFailed: {
    en: "Couldn't send the code. Check the email address and try again.",
    hi: 'कोड नहीं भेजा जा सका। ईमेल जाँचकर दोबारा कोशिश करें।',
    easy: { en: 'The code was not sent. Check your email address.', hi: 'कोड नहीं गया। अपना ईमेल जाँचें।' },
  },
  errFailed: {
    en: 'Verification failed. Please try again.',
    hi: 'सत्यापन विफल रहा। दोबारा कोशिश करें।',
    easy: { en: "That didn't work. Try again.", hi: 'यह नहीं हो पाया। फिर कोशिश करें।' },
  },
  errHandleTaken: {
    en: 'Your username was taken while you were signing up. Pick another one to finish.',
    hi: 'साइन अप के दौरान आपका यूज़रनेम ले लिया गया। पूरा करने के लिए दूसरा चुनें।',
    easy: { en: 'Somebody has this name now. Choose another.', hi: 'यह नाम किसी और ने ले लिया। दूसरा चुनें।' },
  },
  phoneLater: {
    en: 'You can add and verify a phone number later from your profile.',
    hi: 'फ़ोन नंबर आप बाद में अपनी प्रोफ़ाइल से जोड़ और सत्यापित कर सकते हैं।',
    easy: { en: 'You can add your phone number later.', hi: 'फ़ोन नंबर बाद में जोड़ सकते हैं।' },
  },
  resuming: {
    en: 'You started signing up with this email before. Confirming the code finishes that account.',
    hi: 'आपने इस ईमेल से पहले साइन अप शुरू किया था। कोड की पुष्टि से वही खाता पूरा हो जाएगा।',
    easy: { en: 'You began before. Write the code to go on.', hi: 'आपने पहले शुरू किया था। कोड लिखें और आगे बढ़ें।' },
  },
  verifiedTitle: { en: 'Almost done', hi: 'बस हो गया' },
  verifiedSub: {
    en: 'Your email is confirmed. Save your password to finish.',
    hi: 'आपका ईमेल पुष्ट हो गया। पूरा करने के लिए अपना पासवर्ड सेव करें।',
    easy: { en: 'Now save your password.', hi: 'अब अपना पासवर्ड सेव करें।' },
  },
  saveFinish: { en: 'Save and finish', hi: 'सेव करें और पूरा करें' },
  pickHandle: { en: 'Pick another username', hi: 'दूसरा यूज़रनेम चुनें' },
  errPassword: {
    en: "Couldn't save that password. Choose a different one and tap Save and finish.",
    hi: 'यह पासवर्ड सेव नहीं हो सका। दूसरा चुनें और सेव करें और पूरा करें दबाएँ।',
    easy: { en: 'Choose another password.', hi: 'कोई दूसरा पासवर्ड चुनें।' },
  },
  errSaveFailed: {
    en: "Couldn't save your details. Check your connection and tap Save and finish.",
    hi: 'आपकी जानकारी सेव नहीं हो सकी। कनेक्शन जाँचें और सेव करें और पूरा करें दबाएँ।',
    easy: { en: 'Look at your internet and try again.', hi: 'इंटरनेट देखें और फिर कोशिश करें।' },
  },
});

/** What the checks of names, addresses and passwords say, who speak English only. */
const IN_HINDI: Record<string, string> = {
  'Name is required.': 'अपना नाम लिखें।',
  'Name must be at least 2 characters.': 'नाम में कम से कम 2 अक्षर लिखें।',
  'Name must be 50 characters or less.': 'नाम 50 अक्षरों से लंबा न हो।',
  'Name can only contain letters, spaces, hyphens.': 'नाम में सिर्फ़ अक्षर लिखें, अंक या चिह्न नहीं।',
  'Enter your email.': 'अपना ईमेल डालें।',
  'Email is too long.': 'यह ईमेल बहुत लंबा है।',
  "That doesn't look like a valid email address.": 'यह ईमेल सही नहीं लगता। फिर से देखें।',
  'This email already has an account. Sign in instead.': 'इस ईमेल से खाता पहले से है। साइन इन करें।',
  'Username must be at least 3 characters.': 'यूज़रनेम में कम से कम 3 अक्षर लिखें।',
  'Username must be 20 characters or less.': 'यूज़रनेम 20 अक्षरों से लंबा न हो।',
  'Only letters, numbers, and underscores.': 'सिर्फ़ अंग्रेज़ी अक्षर (a–z), अंक और _ लिखें।',
  'Must start with a letter.': 'शुरुआत अंग्रेज़ी अक्षर (a–z) से करें।',
  'That username is taken. Try another.': IDENTITY.taken.hi,
  "A username can't hold a phone number.": 'यूज़रनेम में फ़ोन नंबर नहीं हो सकता।',
  'Names that begin with "user_" are given out by the app. Try another.':
    '"user_" से शुरू होने वाले नाम ऐप खुद देता है। दूसरा चुनें।',
  'Enter your date of birth (YYYY-MM-DD).': 'अपनी जन्म तिथि चुनें।',
  "That date doesn't look right.": 'यह तारीख सही नहीं लगती।',
  'You must be 18 or older to use Nuvato.': 'Nuvato के लिए आपकी उम्र 18 साल या ज़्यादा होनी चाहिए।',
  'Pick a password.': 'पासवर्ड बनाएँ।',
  'Password must be at least 8 characters.': 'पासवर्ड में कम से कम 8 अक्षर हों।',
  'Add at least one lowercase letter (a-z).': 'कम से कम एक छोटा अंग्रेज़ी अक्षर (a-z) जोड़ें।',
  'Add at least one uppercase letter (A-Z).': 'कम से कम एक बड़ा अंग्रेज़ी अक्षर (A-Z) जोड़ें।',
  'Add at least one number (0-9).': 'कम से कम एक अंक (0-9) जोड़ें।',
  'Add at least one symbol (e.g. ! @ # $).': 'कम से कम एक चिह्न (जैसे ! @ # $) जोड़ें।',
};

/** A check's own sentence in both languages. */
export const refusal = (message: string): Said => ({ en: message, hi: IN_HINDI[message] ?? message });

/**
 * Asks friendlyError once for each language and hands it the fallback of that same language, so
 * the pair never mixes the two by way of the fallback. Both sentences are made at once, while the
 * error is at hand; whoever shows the result can switch language later without keeping the error.
 * Use refusal for a message that one of the checks wrote, as IN_HINDI isn't consulted here. The
 * error may be of any type, since it comes from a catch or a failed call and is passed on as it
 * is. The result has no easy pair, even if the fallback was given one.
 */
export const inWords = (error: unknown, fallback: Said): Said => ({
  en: friendlyError(error, 'en', fallback.en),
  hi: friendlyError(error, 'hi', fallback.hi),
});
