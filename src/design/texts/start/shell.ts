import type { Texts } from '@/design/language/text';

/** The frame around every screen: splash, tabs, header, update gate, recovery page. */
export const shell = {
  x_splash_connecting: { en: 'Connecting to your city…', hi: 'आपके शहर से जुड़ रहे हैं…' },

  msax_home: { en: 'Home', hi: 'होम' },
  tab_chat: { en: 'Chats', hi: 'चैट' },
  msax_post: { en: 'Post', hi: 'पोस्ट करें' },
  msax_review: { en: 'Review', hi: 'समीक्षा', easy: { en: 'Check', hi: 'जाँचें' } },
  msax_discover: { en: 'Discover', hi: 'जगहें', easy: { en: 'Places', hi: 'जगहें' } },
  w_wallet: { en: 'Wallet', hi: 'वॉलेट' },
  msax_post_in_rentals: { en: 'Post in Rentals', hi: 'किराये में पोस्ट करें' },
  msax_post_in_market: { en: 'Post in Marketplace', hi: 'बाज़ार में पोस्ट करें' },
  msax_post_in_jobs: { en: 'Post in Jobs', hi: 'काम में पोस्ट करें' },
  msax_post_in_events: { en: 'Post in Events', hi: 'इवेंट में पोस्ट करें' },
  msax_post_in_discover: { en: 'Post in Discover', hi: 'जगहों में पोस्ट करें' },
  msax_post_in_news: { en: 'Post in City News', hi: 'शहर की खबर में पोस्ट करें' },

  hdr_home_a11y: { en: 'Nuvato: go to Home', hi: 'Nuvato: होम पर जाएँ' },
  hdr_pick_city: { en: 'Choose city', hi: 'शहर चुनें' },
  hdr_exploring: { en: 'Exploring', hi: 'दूसरा शहर' },
  hdr_your_city: { en: 'Your city', hi: 'आपका शहर' },
  hdr_city_a11y: { en: 'City: {city}. Change city', hi: 'शहर: {city}। शहर बदलें' },
  hdr_profile: { en: 'Profile', hi: 'प्रोफ़ाइल' },
  hdr_profile_named: { en: 'Profile: {name}', hi: '{name} की प्रोफ़ाइल' },
  ahx_change_language_currently_english: {
    en: 'Change language: हिं / EN. Currently English',
    hi: 'भाषा बदलें: हिं / EN। अभी हिंदी है',
  },
  // Each language is offered in its own script, for those who can't read the other.
  astx_switch_to: { en: 'हिंदी', hi: 'English' },

  upd_title: { en: 'Update Nuvato to continue', hi: 'आगे बढ़ने के लिए Nuvato अपडेट करें' },
  upd_body: {
    en: 'This version no longer works. The new one is free.',
    hi: 'यह वर्शन अब काम नहीं करता। नया वर्शन मुफ़्त है।',
  },
  // In a browser the new version is one reload away.
  upd_body_reload: {
    en: 'This page is out of date. Reload it. If that does not help, try again later.',
    hi: 'यह पेज पुराना हो गया है। इसे फिर से लोड करें। काम न बने, तो थोड़ी देर बाद कोशिश करें।',
  },
  upd_reload: { en: 'Reload', hi: 'फिर से लोड करें' },
  upd_button: { en: 'Update now', hi: 'अभी अपडेट करें' },
  upd_button_short: { en: 'Update', hi: 'अपडेट करें' },
  upd_later: { en: 'Later', hi: 'बाद में' },
  upd_soft: { en: 'A new version of Nuvato is here.', hi: 'Nuvato का नया वर्शन आ गया है।' },
  upd_version: { en: 'You have {current}. You need {min} or newer.', hi: 'आपका वर्शन {current} है। {min} या नया चाहिए।' },

  x_link_old_title: { en: 'This link no longer works', hi: 'यह लिंक अब काम नहीं करता' },
  x_link_old_body: {
    en: 'It was used already or is too old. Please ask for a new one.',
    hi: 'यह इस्तेमाल हो चुका है या पुराना हो गया है। कृपया नया लिंक मँगाएँ।',
  },
  x_link_elsewhere_title: { en: 'This link does not work here', hi: 'यह लिंक यहाँ नहीं खुलेगा' },
  x_link_elsewhere_body: {
    en: 'A link opens only where you asked for it. Please ask for a new one here.',
    hi: 'लिंक वहीं खुलता है जहाँ से उसे मँगाया हो। कृपया यहाँ से नया लिंक मँगाएँ।',
  },
  x_link_swap_title: { en: 'A link to another account', hi: 'किसी और खाते का लिंक' },
  x_link_swap_body: {
    en: 'It would sign you out here and open another account. Go on only if you asked for this link yourself.',
    hi: 'यह यहाँ से आपको साइन आउट करके दूसरा खाता खोल देगा। आगे तभी बढ़ें जब यह लिंक आपने खुद मँगाया हो।',
  },
  x_link_swap_stay: { en: 'No, stay here', hi: 'नहीं, यहीं रहें' },
  x_link_swap_go: { en: 'Change account', hi: 'खाता बदलें' },
  x_link_open_title: { en: 'Sign in with this link?', hi: 'इस लिंक से साइन इन करें?' },
  x_link_open_body: {
    en: 'Go on only if you asked for this link yourself.',
    hi: 'आगे तभी बढ़ें जब यह लिंक आपने खुद मँगाया हो।',
  },
  x_link_open_body_named: {
    en: 'It opens this account: {account}. Go on only if it is yours.',
    hi: 'इससे यह खाता खुलेगा: {account}। आगे तभी बढ़ें जब यह आपका हो।',
  },
  x_link_open_stay: { en: 'No, go back', hi: 'नहीं, वापस जाएँ' },
  x_link_open_go: { en: 'Yes, sign in', hi: 'हाँ, साइन इन करें' },

  x_err_title: { en: 'Something went wrong', hi: 'कुछ गड़बड़ हो गई' },
  x_err_body: {
    en: 'The app ran into a problem. Try again and it will start afresh.',
    hi: 'ऐप में कोई दिक्कत आ गई। फिर कोशिश करें, ऐप दोबारा शुरू होगा।',
  },
} satisfies Texts;
