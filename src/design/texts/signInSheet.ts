import { registerTexts } from '../language/text';

/** A table by itself: guests see this sheet at the start, and should not wait for all texts of signing in. */
export const { useText } = registerTexts({
  sheet_launch_title: { en: 'Welcome to Nuvato', hi: 'Nuvato में आपका स्वागत है' },
  sheet_tagline: { en: 'YOUR CITY APP', hi: 'आपके शहर का ऐप' },
  sheet_launch_sub: {
    en: 'Everything happening in your city, in one app — rentals, jobs, marketplace, events and news. Your wallet and reputation move with you city to city.',
    hi: 'आपके शहर की हर चीज़ एक ऐप में — किराये, नौकरियाँ, बाज़ार, इवेंट और ख़बरें। आपका वॉलेट और प्रतिष्ठा हर शहर में आपके साथ चलते हैं।',
    easy: { en: 'Work, rooms, shopping and news of your city.', hi: 'आपके शहर का काम, कमरे, बाज़ार और खबरें।' },
  },
  sheet_gate_title: {
    en: 'Sign in to continue',
    hi: 'जारी रखने के लिए साइन इन करें',
    easy: { en: 'First sign in', hi: 'पहले साइन इन करें' },
  },
  sheet_gate_sub: {
    en: 'Free account in 30 seconds — needed to view details, chat with people, and post in your city.',
    hi: '30 सेकंड में मुफ़्त खाता — विवरण देखने, चैट करने और शहर में पोस्ट करने के लिए ज़रूरी है।',
    easy: { en: 'For this you need an account. It is free.', hi: 'इसके लिए खाता चाहिए। खाता मुफ़्त है।' },
  },
  sheet_primary: { en: 'Log in', hi: 'लॉग इन', easy: { en: 'Sign in', hi: 'साइन इन करें' } },
  sheet_secondary: { en: 'Create account', hi: 'खाता बनाएँ' },
  sheet_skip: { en: 'Skip for now', hi: 'अभी छोड़ें' },
  sheet_later: { en: 'Maybe later', hi: 'बाद में' },
  sheet_module_news: { en: 'City News', hi: 'सिटी न्यूज़', easy: { en: 'City news', hi: 'शहर की खबर' } },
  sheet_module_rentals: { en: 'Rentals', hi: 'किराये', easy: { en: 'Rentals', hi: 'किराया' } },
  sheet_module_jobs: { en: 'Jobs', hi: 'नौकरियाँ', easy: { en: 'Jobs', hi: 'काम' } },
  sheet_module_mkt: { en: 'Marketplace', hi: 'बाज़ार' },
  sheet_module_events: { en: 'Events', hi: 'इवेंट' },
  sheet_safe_footer: {
    en: 'Free • No spam • Verified community',
    hi: 'मुफ़्त • स्पैम नहीं • वेरीफ़ाइड कम्युनिटी',
    easy: { en: 'Free', hi: 'मुफ़्त' },
  },
  sheet_lang_hint: { en: 'Language', hi: 'भाषा' },
});
