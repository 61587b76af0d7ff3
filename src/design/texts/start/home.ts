import type { Texts } from '@/design/language/text';

/** The home screen's tiles and greetings. */
export const home = {
  home_your_city: { en: 'your city', hi: 'आपके शहर' },
  home_hero_welcome: { en: 'Welcome to {city}', hi: '{city} में स्वागत\u00A0है' },
  home_hero_sub: {
    en: 'Everything your city has to offer — rentals, jobs, marketplace, events & more.',
    hi: 'आपके शहर की हर चीज़ — किराये, नौकरियाँ, बाज़ार, इवेंट और बहुत कुछ।',
    easy: { en: 'Tap what you need.', hi: 'जो चाहिए, उसे दबाएँ।' },
  },
  home_greet_night: { en: 'Good night', hi: 'शुभ रात्रि' },
  home_greet_morning: { en: 'Good morning', hi: 'सुप्रभात' },
  home_greet_afternoon: { en: 'Good afternoon', hi: 'नमस्ते' },
  home_greet_evening: { en: 'Good evening', hi: 'शुभ संध्या' },
  home_sec_live: { en: 'Live in {city}', hi: '{city} में अभी' },
  home_sec_live_sub: { en: 'Your everyday essentials', hi: 'रोज़ की ज़रूरतें' },
  home_rentals: { en: 'Rentals', hi: 'किराये' },
  home_rentals_desc: { en: 'Rooms, bikes, items', hi: 'कमरे, बाइक, सामान' },
  home_marketplace: { en: 'Marketplace', hi: 'बाज़ार' },
  home_marketplace_desc: { en: 'Buy & sell', hi: 'खरीदें और बेचें' },
  home_jobs: { en: 'Jobs', hi: 'नौकरियाँ' },
  home_jobs_desc: { en: 'Jobs & gigs', hi: 'नौकरी और रोज़ का काम' },
  home_citynews: { en: 'City News', hi: 'सिटी न्यूज़' },
  home_citynews_desc: { en: 'Local updates', hi: 'शहर की ताज़ा खबरें' },
  home_sec_explore: { en: 'Explore & Discover', hi: 'घूमें और जानें' },
  home_sec_explore_sub: { en: "What's new around you", hi: 'आपके आसपास क्या नया है' },
  home_discover: { en: 'Discover', hi: 'जगहें' },
  home_discover_desc: { en: 'Cafes & places', hi: 'कैफ़े और घूमने की जगहें' },
  home_events: { en: 'Events', hi: 'इवेंट' },
  home_events_desc: { en: 'Meetups & fests', hi: 'मेले और मुलाकातें' },
  tab_profile: { en: 'Profile', hi: 'प्रोफ़ाइल' },
} satisfies Texts;
