/*
 * Holds the form's wording in English and Hindi, and turns a key into a finished sentence. An
 * entry may also carry an `easy` pair with simpler wording for the easy mode. Components get a
 * lookup function from useFormText, which is set to the current language and mode, and call it
 * with a key and with values for the gaps in braces. The easy words for the three votes are taken
 * from newsDetail, so both tables agree on them. The types of the keys are derived from the table
 * itself.
 */
import { useLanguage } from '@/design/language/language';
import type { Texts, TextValues } from '@/design/language/text';
import { newsDetail } from '@/design/texts/news/newsDetail';
import { useAccessibility } from '@/design/theme/accessibility';

/** The form's own words. Their keys are too general for the app's one table. */
export const CREATE_NEWS_STRINGS = {
  loading: { en: 'Loading…', hi: 'लोड हो रहा है…' },
  headerTitle: { en: 'Create News', hi: 'खबर दें', easy: { en: 'Post news', hi: 'खबर दें' } },
  post: { en: 'Post', hi: 'पोस्ट' },
  postingTo: { en: 'Posting to', hi: 'शहर:', easy: { en: 'City:', hi: 'शहर:' } },
  addLocality: { en: '+ Add Locality', hi: '+ इलाका जोड़ें', easy: { en: '+ Neighbourhood', hi: '+ मोहल्ला' } },
  homeCityMissing: {
    en: 'Set your home city first. City News is posted to your home city, and its localities load from there.',
    hi: 'पहले अपनी होम सिटी चुनें। सिटी न्यूज़ आपकी होम सिटी में पोस्ट होती है और इलाके वहीं से आते हैं।',
    easy: { en: 'First choose your city. Your news goes there.', hi: 'पहले अपना शहर चुनें। खबर वहीं दिखेगी।' },
  },
  setHomeCity: { en: 'Set home city', hi: 'होम सिटी चुनें', easy: { en: 'Choose your city', hi: 'अपना शहर चुनें' } },
  selectCategory: { en: 'Select Category', hi: 'श्रेणी चुनें', easy: { en: 'What is it about?', hi: 'खबर किस बारे में है?' } },
  examples: { en: 'Examples', hi: 'उदाहरण', easy: { en: 'For example', hi: 'जैसे' } },
  headline: { en: 'Headline', hi: 'हेडलाइन' },
  headlinePlaceholder: {
    en: 'What happened? (Short & catchy)',
    hi: 'क्या हुआ? (छोटा और दमदार)',
    easy: { en: 'What happened?', hi: 'क्या हुआ?' },
  },
  details: { en: 'Details', hi: 'विवरण', easy: { en: 'Details', hi: 'जानकारी' } },
  detailsPlaceholder: {
    en: 'Describe clearly. Where? When? What you saw. Avoid rumors.',
    hi: 'साफ-साफ बताएं। कहां? कब? आपने क्या देखा। अफवाहों से बचें।',
    easy: { en: 'Where? When? What did you see?', hi: 'कहाँ? कब? आपने क्या देखा?' },
  },
  votingTitle: {
    en: 'How voting works (important)',
    hi: 'वोटिंग कैसे काम करती है (जरूरी)',
    easy: { en: 'People vote on your news', hi: 'लोग आपकी खबर पर वोट देंगे' },
  },
  voteHelpful: { en: 'Helpful', hi: 'मददगार', easy: newsDetail.nd_vote_helpful.easy },
  voteMisleading: { en: 'Misleading', hi: 'भ्रामक', easy: newsDetail.nd_vote_misleading.easy },
  voteOutdated: { en: 'Outdated', hi: 'पुराना', easy: newsDetail.nd_vote_outdated.easy },
  rulePre: { en: 'People can vote: ', hi: 'लोग वोट कर सकते हैं: ', easy: { en: 'They can say: ', hi: 'वे बता सकते हैं: ' } },
  ruleReports: {
    en: 'Reports are for spam/fake/illegal content. Too many reports can remove a post by rules.',
    hi: 'रिपोर्ट स्पैम/फर्जी/अवैध सामग्री के लिए हैं। बहुत ज्यादा रिपोर्ट होने पर पोस्ट नियमों के तहत हट सकती है।',
    easy: {
      en: 'False or bad news gets reported. Many reports can remove it.',
      hi: 'झूठी या गंदी खबर की शिकायत होती है। बहुत शिकायतें आएँ, तो वह हट सकती है।',
    },
  },
  ruleVedavOvod: {
    en: 'VedavOvod changes based on community voting + moderation actions.',
    hi: 'VedavOvod कम्युनिटी वोटिंग + मॉडरेशन कार्रवाई के आधार पर बदलता है।',
    easy: { en: 'Give true news, and people trust you more.', hi: 'सही खबर दें, भरोसा बढ़ेगा।' },
  },
  ruleExpiryPre: {
    en: 'Every City News post expires automatically in ',
    hi: 'हर सिटी न्यूज़ पोस्ट अपने आप एक्सपायर हो जाती है ',
    easy: { en: 'Your news shows for ', hi: 'आपकी खबर इतने दिन दिखेगी: ' },
  },
  ruleExpiryDays: { en: '45 days', hi: '45 दिन में', easy: { en: '45 days', hi: '45' } },
  rulesTitle: {
    en: 'Posting rules (must agree)',
    hi: 'पोस्टिंग नियम (सहमति जरूरी)',
    easy: { en: 'What you may post', hi: 'क्या पोस्ट कर सकते हैं' },
  },
  rulesHint: {
    en: 'You are responsible for what you post. Posting fake/misleading content can lead to account action and legal action if it harms people.',
    hi: 'आप जो पोस्ट करते हैं उसके लिए आप जिम्मेदार हैं। फर्जी/भ्रामक सामग्री पोस्ट करने पर अकाउंट पर कार्रवाई हो सकती है और किसी को नुकसान होने पर कानूनी कार्रवाई भी।',
    easy: {
      en: 'You answer for your news. False news can close your account, and can end in court.',
      hi: 'अपनी खबर के ज़िम्मेदार आप हैं। झूठी खबर पर खाता बंद हो सकता है, और केस भी हो सकता है।',
    },
  },
  allowed: { en: 'Allowed', hi: 'अनुमति है', easy: { en: 'Post this', hi: 'यह पोस्ट करें' } },
  allowed1: {
    en: '• Real incidents you saw or verified.',
    hi: '• असली घटनाएं जो आपने देखीं या सत्यापित कीं।',
    easy: { en: '• What you saw yourself, or checked.', hi: '• जो आपने खुद देखा, या पता किया।' },
  },
  allowed2: {
    en: '• Civic issues, safety alerts, official updates.',
    hi: '• नागरिक मुद्दे, सुरक्षा अलर्ट, आधिकारिक अपडेट।',
    easy: { en: '• Problems in the city, dangers, official notices.', hi: '• शहर की दिक्कतें, खतरे की खबर, सरकारी सूचना।' },
  },
  allowed3: {
    en: '• Events, good news, achievements.',
    hi: '• आयोजन, अच्छी खबरें, उपलब्धियां।',
    easy: { en: '• Events, good news, successes.', hi: '• इवेंट, अच्छी खबर, किसी की कामयाबी।' },
  },
  notAllowed: { en: 'Not Allowed', hi: 'अनुमति नहीं है', easy: { en: "Don't post this", hi: 'यह पोस्ट न करें' } },
  notAllowed1: {
    en: '• Rumors without proof.',
    hi: '• बिना सबूत की अफवाहें।',
    easy: { en: '• What you have only heard.', hi: '• सुनी-सुनाई बातें।' },
  },
  notAllowed2: {
    en: '• Hate speech, harassment, threats.',
    hi: '• नफरत भरी बातें, उत्पीड़न, धमकियां।',
    easy: { en: '• Hate, insults, threats.', hi: '• नफ़रत, गाली, धमकी।' },
  },
  notAllowed3: {
    en: '• Private data (phone numbers, addresses of others).',
    hi: '• निजी जानकारी (दूसरों के फोन नंबर, पते)।',
    easy: { en: "• Other people's phone numbers and addresses.", hi: '• दूसरों के फ़ोन नंबर और पते।' },
  },
  notAllowed4: {
    en: '• Illegal content or scams.',
    hi: '• अवैध सामग्री या ठगी।',
    easy: { en: '• Fraud, or what the law forbids.', hi: '• ठगी, या जो कानून में मना है।' },
  },
  agreementText: {
    en: 'I confirm this information is true to the best of my knowledge.',
    hi: 'जहाँ तक मुझे पता है, यह खबर सच है।',
    easy: { en: 'As far as I know, this news is true.', hi: 'जहाँ तक मुझे पता है, यह खबर सच है।' },
  },
  agreementSubtext: {
    en: 'False info affects VedavOvod. Reports may lead to bans.',
    hi: 'गलत जानकारी VedavOvod पर असर डालती है। रिपोर्ट से बैन हो सकता है।',
    easy: {
      en: 'False news costs you trust, and can close your account.',
      hi: 'झूठी खबर से भरोसा घटता है, और खाता बंद हो सकता है।',
    },
  },
  preview: { en: 'Preview', hi: 'प्रीव्यू', easy: { en: 'See it first', hi: 'पहले देख लें' } },
  postNews: { en: 'Post News', hi: 'खबर पोस्ट करें' },
  selectLocality: { en: 'Select Locality', hi: 'इलाका चुनें', easy: { en: 'Which neighbourhood?', hi: 'कौन-सा मोहल्ला?' } },
  noLocality: {
    en: 'No locality (optional)',
    hi: 'कोई इलाका नहीं (वैकल्पिक)',
    easy: { en: 'The whole city', hi: 'पूरा शहर' },
  },
  noNeighborhoods: {
    en: 'No neighborhoods found in DB. You can still type it manually below.',
    hi: 'DB में कोई इलाका नहीं मिला। आप नीचे इसे मैन्युअल रूप से टाइप कर सकते हैं।',
    easy: { en: 'No neighbourhood was found. Write it below.', hi: 'कोई मोहल्ला नहीं मिला। नीचे लिख दें।' },
  },
  manualOptional: {
    en: 'Manual (optional)',
    hi: 'मैन्युअल (वैकल्पिक)',
    easy: { en: 'Or write it yourself', hi: 'या खुद लिखें' },
  },
  typeLocality: {
    en: 'Type locality manually',
    hi: 'इलाका मैन्युअल रूप से टाइप करें',
    easy: { en: 'Name of the neighbourhood', hi: 'मोहल्ले का नाम' },
  },
  previewCategory: { en: 'Category', hi: 'श्रेणी' },
  previewHeadlineFallback: {
    en: 'New update in your city',
    hi: 'आपके शहर में नया अपडेट',
    easy: { en: 'New in your city', hi: 'शहर की नई खबर' },
  },
  previewDescFallback: {
    en: 'Write details to help your city.',
    hi: 'अपने शहर की मदद के लिए विवरण लिखें।',
    easy: { en: 'Write what happened.', hi: 'क्या हुआ, यह लिखें।' },
  },
  by: { en: 'You', hi: 'आप' },
  readMore: { en: 'Read More', hi: 'और पढ़ें' },
  videoNote: {
    en: 'Video will NOT auto-play in feed. Only thumbnail loads. Video plays when user opens detail.',
    hi: 'वीडियो फीड में अपने आप नहीं चलेगा। सिर्फ थंबनेल लोड होता है। यूज़र के डिटेल खोलने पर वीडियो चलता है।',
    easy: { en: 'The video plays only when somebody opens your news.', hi: 'वीडियो तभी चलेगा, जब कोई आपकी खबर खोलेगा।' },
  },
  profileLoadError: {
    en: 'Could not load your profile. Please login again.',
    hi: 'आपकी प्रोफाइल लोड नहीं हो सकी। कृपया दोबारा लॉगिन करें।',
    easy: { en: 'Your profile did not open. Please sign in again.', hi: 'आपकी प्रोफ़ाइल नहीं खुली। फिर से साइन इन करें।' },
  },
  valNoHomeCity: {
    en: 'Set your home city first (Profile → Home city).',
    hi: 'पहले अपनी होम सिटी चुनें (प्रोफ़ाइल → होम सिटी)।',
    easy: { en: 'First choose your city in your profile.', hi: 'पहले प्रोफ़ाइल में अपना शहर चुनें।' },
  },
  valLogin: {
    en: 'Please login to post news.',
    hi: 'खबर पोस्ट करने के लिए कृपया लॉगिन करें।',
    easy: { en: 'Please sign in first.', hi: 'पहले साइन इन करें।' },
  },
  valCategory: {
    en: 'Select a news category.',
    hi: 'एक न्यूज़ श्रेणी चुनें।',
    easy: { en: 'Choose what your news is about.', hi: 'चुनें कि खबर किस बारे में है।' },
  },
  valTitle: {
    en: 'Enter a headline/title.',
    hi: 'एक हेडलाइन/शीर्षक लिखें।',
    easy: { en: 'Write a headline.', hi: 'हेडलाइन लिखें।' },
  },
  valTitleLong: {
    en: 'Title too long (max {max}).',
    hi: 'शीर्षक बहुत लंबा है (ज्यादा से ज्यादा {max})।',
    easy: { en: 'The headline is too long (max {max}).', hi: 'हेडलाइन बहुत लंबी है। {max} अक्षर तक लिखें।' },
  },
  valDesc: {
    en: 'Enter details/description.',
    hi: 'विवरण लिखें।',
    easy: { en: 'Write the details.', hi: 'जानकारी लिखें।' },
  },
  valDescLong: {
    en: 'Description too long (max {max}).',
    hi: 'विवरण बहुत लंबा है (ज्यादा से ज्यादा {max})।',
    easy: { en: 'The details are too long (max {max}).', hi: 'जानकारी बहुत लंबी है। {max} अक्षर तक लिखें।' },
  },
  valAgree: {
    en: 'Please tick the acknowledgement checkbox to continue.',
    hi: 'जारी रखने के लिए कृपया सहमति वाला बॉक्स टिक करें।',
    easy: { en: 'Tick that your news is true.', hi: 'निशान लगाकर बताएँ कि खबर सच है।' },
  },
  notVerified: {
    en: 'Only Level {level} verified users can post City News. Please complete verification first.',
    hi: 'सिर्फ Level {level} सत्यापित यूज़र ही सिटी न्यूज़ पोस्ट कर सकते हैं। कृपया पहले सत्यापन पूरा करें।',
    easy: {
      en: 'News needs level {level}. First show who you are.',
      hi: 'खबर देने के लिए लेवल {level} चाहिए। पहले अपनी पहचान दिखाएँ।',
    },
  },
  verifyNow: { en: 'Verify now', hi: 'अभी सत्यापित करें', easy: { en: 'Show who you are', hi: 'पहचान दिखाएँ' } },
  createFailed: {
    en: 'Could not create post.',
    hi: 'पोस्ट नहीं बन सकी।',
    easy: { en: 'Your news was not posted. Please try again.', hi: 'खबर पोस्ट नहीं हुई। फिर कोशिश करें।' },
  },
  mediaSaveFailed: {
    en: 'Your post is up, but its photos/video could not be attached. Please try adding them again.',
    hi: 'आपकी पोस्ट लग गई, लेकिन फ़ोटो/वीडियो नहीं जुड़ सके। कृपया उन्हें फिर से जोड़ें।',
    easy: {
      en: 'Your news is posted, but without its photos and video. Add them again.',
      hi: 'खबर पोस्ट हो गई, पर फ़ोटो और वीडियो नहीं जुड़े। उन्हें फिर जोड़ें।',
    },
  },
  postSuccess: {
    en: 'Posted successfully. Your news will appear in City News feed.',
    hi: 'सफलतापूर्वक पोस्ट हो गया। आपकी खबर सिटी न्यूज़ फीड में दिखेगी।',
    easy: { en: 'Your news is posted.', hi: 'आपकी खबर पोस्ट हो गई।' },
  },
  postFailed: {
    en: 'Failed to post news.',
    hi: 'खबर पोस्ट करने में विफल।',
    easy: { en: 'Your news was not posted. Please try again.', hi: 'खबर पोस्ट नहीं हुई। फिर कोशिश करें।' },
  },
  addEvidence: {
    en: 'Add Evidence (Media)',
    hi: 'सबूत जोड़ें (मीडिया)',
    easy: { en: 'Photos or a video', hi: 'फ़ोटो या वीडियो' },
  },
  mediaHint: {
    en: 'Photos are compressed for you. Keep videos short — a long clip is slow to upload on mobile data.',
    hi: 'फ़ोटो अपने आप छोटी कर दी जाती हैं। वीडियो छोटा रखें — लंबी क्लिप मोबाइल डेटा पर धीरे अपलोड होती है।',
    easy: { en: 'Take a short video. A long one is slow to send.', hi: 'छोटा वीडियो लगाएँ। लंबे वीडियो में देर लगती है।' },
  },
  photos: { en: 'Photos ({count}/{max})', hi: 'फोटो ({count}/{max})' },
  changeVideo: { en: 'Change Video', hi: 'वीडियो बदलें' },
  addVideo: { en: 'Add Video', hi: 'वीडियो जोड़ें' },
  videoTip: {
    en: '{name} · {mb}MB — Tip: keep it short / compressed.',
    hi: '{name} · {mb}MB — सुझाव: इसे छोटा / कम्प्रेस्ड रखें।',
    easy: { en: '{name} · {mb}MB. A short video is sent faster.', hi: '{name} · {mb}MB। छोटा वीडियो जल्दी जाता है।' },
  },
  maxImages: {
    en: 'Max {max} images allowed.',
    hi: 'ज्यादा से ज्यादा {max} फोटो की अनुमति है।',
    easy: { en: 'You can add up to {max} photos.', hi: '{max} फ़ोटो तक जोड़ सकते हैं।' },
  },
  imageTooLarge: {
    en: 'One image is too large ({mb}MB). Please pick under {max}MB.',
    hi: 'एक फोटो बहुत बड़ी है ({mb}MB)। कृपया {max}MB से कम की चुनें।',
    easy: {
      en: 'This photo is too big ({mb}MB). Choose one under {max}MB.',
      hi: 'यह फ़ोटो बहुत बड़ी है ({mb}MB)। {max}MB से छोटी चुनें।',
    },
  },
  videoTooLarge: {
    en: 'Video too large ({mb}MB). Please trim the video or use a shorter clip. Max {max}MB.',
    hi: 'वीडियो बहुत बड़ा है ({mb}MB)। कृपया वीडियो को ट्रिम करें या छोटी क्लिप इस्तेमाल करें। ज्यादा से ज्यादा {max}MB।',
    easy: {
      en: 'This video is too big ({mb}MB). Choose one under {max}MB.',
      hi: 'यह वीडियो बहुत बड़ा है ({mb}MB)। {max}MB से छोटा चुनें।',
    },
  },
  videoSlowWarn: {
    en: 'Video is {mb}MB. This may take a while to upload on mobile data. Consider trimming to under 30 seconds for best results.',
    hi: 'वीडियो {mb}MB का है। मोबाइल डेटा पर इसे अपलोड होने में समय लग सकता है। बेहतर नतीजे के लिए इसे 30 सेकंड से कम रखें।',
    easy: {
      en: 'This video has {mb}MB. Sending it may take a while.',
      hi: 'यह वीडियो {mb}MB का है। भेजने में देर लग सकती है।',
    },
  },
  uploading: {
    en: 'Uploading {item}… ({n}/{total})',
    hi: 'अपलोड हो रहा है {item}… ({n}/{total})',
    easy: { en: 'Sending {item}… ({n}/{total})', hi: 'भेज रहे हैं: {item} ({n}/{total})' },
  },
  photoLabel: { en: 'photo {n}', hi: 'फोटो {n}' },
  videoLabel: { en: 'video', hi: 'वीडियो' },
  imageUploadFailed: {
    en: 'Image upload failed.',
    hi: 'फोटो अपलोड नहीं हो सकी।',
    easy: { en: 'The photo was not sent. Please try again.', hi: 'फ़ोटो नहीं गई। फिर कोशिश करें।' },
  },
  videoUploadFailed: {
    en: 'Video upload failed.',
    hi: 'वीडियो अपलोड नहीं हो सका।',
    easy: { en: 'The video was not sent. Please try again.', hi: 'वीडियो नहीं गया। फिर कोशिश करें।' },
  },
} satisfies Texts;

/**
 * The table is checked with `satisfies` and not annotated as Texts, so TypeScript still knows its
 * exact keys. That is what makes this type a list of real names: t('headline') compiles and a
 * misspelt t('headlin') doesn't. With an annotation the keys would be as wide as those of Texts,
 * and the mistake would only show when the text is looked up. A new entry joins the type by
 * itself, and renaming one turns the calls that use the old name into compile errors.
 */
export type FormTextKey = keyof typeof CREATE_NEWS_STRINGS;
/**
 * The type checks the key but not whether the values suit it, so a caller has to look at the entry
 * for its gaps: `photos` needs count and max, `videoTip` needs name and mb, `headline` needs
 * nothing. The names must match in both languages and in the easy pair too, since the caller
 * doesn't know which wording will be used. The result is a plain string, so it serves as a label,
 * a placeholder or a part to be joined with others.
 */
export type FormText = (key: FormTextKey, values?: TextValues) => string;

/**
 * Works in two steps: language and mode are given once, and the function that comes back is then
 * called for each text. No hook is used here, so it can also run outside a component, where the
 * language is passed in by hand. Without a second argument the normal wording is used. `values`
 * defaults to an empty object, so a text without gaps needs no second argument and a forgotten one
 * doesn't throw. For example, formText('en')('photos', { count: 2, max: 5 }) gives "Photos (2/5)".
 */
export const formText =
  (lang: string, isEasy = false): FormText =>
  (key, values = {}) => {
    // The wider type is needed for the next step. In the table's exact type some entries, such as
    // `loading`, have no `easy` at all, so it couldn't simply be read from whichever entry the key
    // picks. Seen as a general Texts entry, `easy` is an optional part of each. The check on the
    // key isn't weakened by this, as it has already been made against FormTextKey.
    const text: Texts[string] = CREATE_NEWS_STRINGS[key];
    // The easy pair replaces the entry as a whole, for both languages. An entry without one stands
    // in for itself, because it has `en` and `hi` in the same places: in easy mode `headerTitle`
    // gives "Post news" in place of "Create News", while `post` stays "Post". Outside easy mode
    // the first half is false and the entry is used. There is no fallback for a single language,
    // so an easy pair has to be written in both.
    const wording = (isEasy && text.easy) || text;
    // Only 'hi' picks Hindi; any other language code gets English. Each {name} is then filled from
    // `values`. `??` lets 0 and an empty string through, so a count of 0 shows as 0, while a name
    // with no value stays visible in its braces. Uploading with item "photo 1", n 1 and total 3
    // becomes "Uploading photo 1… (1/3)". Because the replacement is a function, its result goes
    // in as it is: a video's name containing "$&" or "{mb}" is neither interpreted nor filled a
    // second time.
    return wording[lang === 'hi' ? 'hi' : 'en'].replace(/\{(\w+)\}/g, (gap, name) => String(values[name] ?? gap));
  };

/**
 * Reads language and easy mode through hooks, so it has to be called at the top level of a
 * component or of another hook, before any early return. Each render makes a new function. It
 * therefore shouldn't be a dependency of an effect, which would run after every render, nor a prop
 * of a memoized component, which would be drawn anew each time. CategorySection and PostingRules
 * call the hook themselves for their texts, so their props change only with the form's own values
 * and the change function.
 */
export const useFormText = () => formText(useLanguage().lang, useAccessibility().isEasy);
