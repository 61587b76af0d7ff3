import { useLanguage } from '@/design/language/language';
import type { Texts, TextValues } from '@/design/language/text';

/** The form's own words. Their keys are too general for the app's one table. */
const CREATE_NEWS_STRINGS = {
  loading: { en: 'Loading…', hi: 'लोड हो रहा है…' },
  headerTitle: { en: 'Create News', hi: 'खबर बनाएं' },
  post: { en: 'Post', hi: 'पोस्ट' },
  postingTo: { en: 'Posting to', hi: 'पोस्ट हो रही है' },
  addLocality: { en: '+ Add Locality', hi: '+ इलाका जोड़ें' },
  homeCityMissing: {
    en: 'Set your home city first. City News is posted to your home city, and its localities load from there.',
    hi: 'पहले अपनी होम सिटी चुनें। सिटी न्यूज़ आपकी होम सिटी में पोस्ट होती है और इलाके वहीं से आते हैं।',
  },
  setHomeCity: { en: 'Set home city', hi: 'होम सिटी चुनें' },
  selectCategory: { en: 'Select Category', hi: 'श्रेणी चुनें' },
  examples: { en: 'Examples', hi: 'उदाहरण' },
  headline: { en: 'Headline', hi: 'हेडलाइन' },
  headlinePlaceholder: { en: 'What happened? (Short & catchy)', hi: 'क्या हुआ? (छोटा और दमदार)' },
  details: { en: 'Details', hi: 'विवरण' },
  detailsPlaceholder: {
    en: 'Describe clearly. Where? When? What you saw. Avoid rumors.',
    hi: 'साफ-साफ बताएं। कहां? कब? आपने क्या देखा। अफवाहों से बचें।',
  },
  votingTitle: { en: 'How voting works (important)', hi: 'वोटिंग कैसे काम करती है (जरूरी)' },
  voteHelpful: { en: 'Helpful', hi: 'मददगार' },
  voteMisleading: { en: 'Misleading', hi: 'भ्रामक' },
  voteOutdated: { en: 'Outdated', hi: 'पुराना' },
  rulePre: { en: 'People can vote: ', hi: 'लोग वोट कर सकते हैं: ' },
  ruleReports: {
    en: 'Reports are for spam/fake/illegal content. Too many reports can remove a post by rules.',
    hi: 'रिपोर्ट स्पैम/फर्जी/अवैध सामग्री के लिए हैं। बहुत ज्यादा रिपोर्ट होने पर पोस्ट नियमों के तहत हट सकती है।',
  },
  ruleVedavOvod: {
    en: 'VedavOvod changes based on community voting + moderation actions.',
    hi: 'VedavOvod कम्युनिटी वोटिंग + मॉडरेशन कार्रवाई के आधार पर बदलता है।',
  },
  ruleExpiryPre: {
    en: 'Every City News post expires automatically in ',
    hi: 'हर सिटी न्यूज़ पोस्ट अपने आप एक्सपायर हो जाती है ',
  },
  ruleExpiryDays: { en: '45 days', hi: '45 दिन में' },
  rulesTitle: { en: 'Posting rules (must agree)', hi: 'पोस्टिंग नियम (सहमति जरूरी)' },
  rulesHint: {
    en: 'You are responsible for what you post. Posting fake/misleading content can lead to account action and legal action if it harms people.',
    hi: 'आप जो पोस्ट करते हैं उसके लिए आप जिम्मेदार हैं। फर्जी/भ्रामक सामग्री पोस्ट करने पर अकाउंट पर कार्रवाई हो सकती है और किसी को नुकसान होने पर कानूनी कार्रवाई भी।',
  },
  allowed: { en: 'Allowed', hi: 'अनुमति है' },
  allowed1: { en: '• Real incidents you saw or verified.', hi: '• असली घटनाएं जो आपने देखीं या सत्यापित कीं।' },
  allowed2: { en: '• Civic issues, safety alerts, official updates.', hi: '• नागरिक मुद्दे, सुरक्षा अलर्ट, आधिकारिक अपडेट।' },
  allowed3: { en: '• Events, good news, achievements.', hi: '• आयोजन, अच्छी खबरें, उपलब्धियां।' },
  notAllowed: { en: 'Not Allowed', hi: 'अनुमति नहीं है' },
  notAllowed1: { en: '• Rumors without proof.', hi: '• बिना सबूत की अफवाहें।' },
  notAllowed2: { en: '• Hate speech, harassment, threats.', hi: '• नफरत भरी बातें, उत्पीड़न, धमकियां।' },
  notAllowed3: {
    en: '• Private data (phone numbers, addresses of others).',
    hi: '• निजी जानकारी (दूसरों के फोन नंबर, पते)।',
  },
  notAllowed4: { en: '• Illegal content or scams.', hi: '• अवैध सामग्री या ठगी।' },
  agreementText: {
    en: 'I confirm this information is true to the best of my knowledge.',
    hi: 'मैं पुष्टि करता हूं कि यह जानकारी मेरी जानकारी के अनुसार सही है।',
  },
  agreementSubtext: {
    en: 'False info affects VedavOvod. Reports may lead to bans.',
    hi: 'गलत जानकारी VedavOvod पर असर डालती है। रिपोर्ट से बैन हो सकता है।',
  },
  preview: { en: 'Preview', hi: 'प्रीव्यू' },
  postNews: { en: 'Post News', hi: 'खबर पोस्ट करें' },
  selectLocality: { en: 'Select Locality', hi: 'इलाका चुनें' },
  noLocality: { en: 'No locality (optional)', hi: 'कोई इलाका नहीं (वैकल्पिक)' },
  noNeighborhoods: {
    en: 'No neighborhoods found in DB. You can still type it manually below.',
    hi: 'DB में कोई इलाका नहीं मिला। आप नीचे इसे मैन्युअल रूप से टाइप कर सकते हैं।',
  },
  manualOptional: { en: 'Manual (optional)', hi: 'मैन्युअल (वैकल्पिक)' },
  typeLocality: { en: 'Type locality manually', hi: 'इलाका मैन्युअल रूप से टाइप करें' },
  previewCategory: { en: 'Category', hi: 'श्रेणी' },
  previewHeadlineFallback: { en: 'New update in your city', hi: 'आपके शहर में नया अपडेट' },
  previewDescFallback: { en: 'Write details to help your city.', hi: 'अपने शहर की मदद के लिए विवरण लिखें।' },
  by: { en: 'You', hi: 'आप' },
  readMore: { en: 'Read More', hi: 'और पढ़ें' },
  videoNote: {
    en: 'Video will NOT auto-play in feed. Only thumbnail loads. Video plays when user opens detail.',
    hi: 'वीडियो फीड में अपने आप नहीं चलेगा। सिर्फ थंबनेल लोड होता है। यूज़र के डिटेल खोलने पर वीडियो चलता है।',
  },
  profileLoadError: {
    en: 'Could not load your profile. Please login again.',
    hi: 'आपकी प्रोफाइल लोड नहीं हो सकी। कृपया दोबारा लॉगिन करें।',
  },
  valNoHomeCity: {
    en: 'Set your home city first (Profile → Home city).',
    hi: 'पहले अपनी होम सिटी चुनें (प्रोफ़ाइल → होम सिटी)।',
  },
  valLogin: { en: 'Please login to post news.', hi: 'खबर पोस्ट करने के लिए कृपया लॉगिन करें।' },
  valCategory: { en: 'Select a news category.', hi: 'एक न्यूज़ श्रेणी चुनें।' },
  valTitle: { en: 'Enter a headline/title.', hi: 'एक हेडलाइन/शीर्षक लिखें।' },
  valTitleLong: { en: 'Title too long (max {max}).', hi: 'शीर्षक बहुत लंबा है (ज्यादा से ज्यादा {max})।' },
  valDesc: { en: 'Enter details/description.', hi: 'विवरण लिखें।' },
  valDescLong: { en: 'Description too long (max {max}).', hi: 'विवरण बहुत लंबा है (ज्यादा से ज्यादा {max})।' },
  valAgree: {
    en: 'Please tick the acknowledgement checkbox to continue.',
    hi: 'जारी रखने के लिए कृपया सहमति वाला बॉक्स टिक करें।',
  },
  notVerified: {
    en: 'Only Level {level} verified users can post City News. Please complete verification first.',
    hi: 'सिर्फ Level {level} सत्यापित यूज़र ही सिटी न्यूज़ पोस्ट कर सकते हैं। कृपया पहले सत्यापन पूरा करें।',
  },
  verifyNow: { en: 'Verify now', hi: 'अभी सत्यापित करें' },
  createFailed: { en: 'Could not create post.', hi: 'पोस्ट नहीं बन सकी।' },
  mediaSaveFailed: {
    en: 'Your post is up, but its photos/video could not be attached. Please try adding them again.',
    hi: 'आपकी पोस्ट लग गई, लेकिन फ़ोटो/वीडियो नहीं जुड़ सके। कृपया उन्हें फिर से जोड़ें।',
  },
  postSuccess: {
    en: 'Posted successfully. Your news will appear in City News feed.',
    hi: 'सफलतापूर्वक पोस्ट हो गया। आपकी खबर सिटी न्यूज़ फीड में दिखेगी।',
  },
  postFailed: { en: 'Failed to post news.', hi: 'खबर पोस्ट करने में विफल।' },
  addEvidence: { en: 'Add Evidence (Media)', hi: 'सबूत जोड़ें (मीडिया)' },
  mediaHint: {
    en: 'Photos are compressed for you. Keep videos short — a long clip is slow to upload on mobile data.',
    hi: 'फ़ोटो अपने आप छोटी कर दी जाती हैं। वीडियो छोटा रखें — लंबी क्लिप मोबाइल डेटा पर धीरे अपलोड होती है।',
  },
  photos: { en: 'Photos ({count}/{max})', hi: 'फोटो ({count}/{max})' },
  changeVideo: { en: 'Change Video', hi: 'वीडियो बदलें' },
  addVideo: { en: 'Add Video', hi: 'वीडियो जोड़ें' },
  videoTip: {
    en: '{name} · {mb}MB — Tip: keep it short / compressed.',
    hi: '{name} · {mb}MB — सुझाव: इसे छोटा / कम्प्रेस्ड रखें।',
  },
  maxImages: { en: 'Max {max} images allowed.', hi: 'ज्यादा से ज्यादा {max} फोटो की अनुमति है।' },
  mediaPermission: { en: 'Media permission is required.', hi: 'मीडिया की अनुमति जरूरी है।' },
  imageTooLarge: {
    en: 'One image is too large ({mb}MB). Please pick under {max}MB.',
    hi: 'एक फोटो बहुत बड़ी है ({mb}MB)। कृपया {max}MB से कम की चुनें।',
  },
  videoTooLarge: {
    en: 'Video too large ({mb}MB). Please trim the video or use a shorter clip. Max {max}MB.',
    hi: 'वीडियो बहुत बड़ा है ({mb}MB)। कृपया वीडियो को ट्रिम करें या छोटी क्लिप इस्तेमाल करें। ज्यादा से ज्यादा {max}MB।',
  },
  videoSlowWarn: {
    en: 'Video is {mb}MB. This may take a while to upload on mobile data. Consider trimming to under 30 seconds for best results.',
    hi: 'वीडियो {mb}MB का है। मोबाइल डेटा पर इसे अपलोड होने में समय लग सकता है। बेहतर नतीजे के लिए इसे 30 सेकंड से कम रखें।',
  },
  uploading: { en: 'Uploading {item}… ({n}/{total})', hi: 'अपलोड हो रहा है {item}… ({n}/{total})' },
  photoLabel: { en: 'photo {n}', hi: 'फोटो {n}' },
  videoLabel: { en: 'video', hi: 'वीडियो' },
  imageUploadFailed: { en: 'Image upload failed.', hi: 'फोटो अपलोड नहीं हो सकी।' },
  videoUploadFailed: { en: 'Video upload failed.', hi: 'वीडियो अपलोड नहीं हो सका।' },
} satisfies Texts;

export type FormTextKey = keyof typeof CREATE_NEWS_STRINGS;
export type FormText = (key: FormTextKey, values?: TextValues) => string;

export const formText =
  (lang: string): FormText =>
  (key, values = {}) =>
    CREATE_NEWS_STRINGS[key][lang === 'hi' ? 'hi' : 'en'].replace(/\{(\w+)\}/g, (gap, name) =>
      String(values[name] ?? gap),
    );

export const useFormText = () => formText(useLanguage().lang);
