import type { Texts } from '@/design/language/text';

/** The list of the marketplace and its cards. */
export const marketList = {
  mp_search: { en: 'Search things and services…', hi: 'सामान या सेवा खोजें…' },
  x_marketplace_resident_mode: { en: 'Resident', hi: 'निवासी' },
  x_marketplace_explorer_mode: { en: 'Explorer', hi: 'मेहमान' },
  mp_explorer_desc: {
    en: 'This is another city. Deals are made face to face, so check the distance.',
    hi: 'यहाँ जो बिक रहा है, वह दिख रहा है। सौदा मिलकर होता है, इसलिए दूरी देख लें।',
    easy: { en: 'This is another city. Check the distance.', hi: 'यह दूसरा शहर है। दूरी देख लें।' },
  },
  x_marketplace_up_to: { en: 'Up to ₹{v}', hi: '₹{v} तक' },
  mp_refine_sub: { en: 'Narrow it down', hi: 'और छाँटें' },
  mp_fresh: { en: 'Fresh', hi: 'नया' },
  mp_products: { en: 'Products', hi: 'सामान' },
  mp_services: { en: 'Services', hi: 'सेवाएँ' },
  mp_fresh_desc: { en: 'Listed in the last three days', hi: 'पिछले तीन दिन की लिस्टिंग' },
  mp_n_available_one: { en: '1 item available', hi: '1 चीज़ उपलब्ध' },
  mp_n_available: { en: '{n} items available', hi: '{n} चीज़ें उपलब्ध' },
  mp_sort_recent: { en: 'Newest', hi: 'नए' },
  mp_sort_price_low: { en: 'Price ↑', hi: 'कीमत ↑' },
  mp_sort_price_high: { en: 'Price ↓', hi: 'कीमत ↓' },
  mp_sort_popular: { en: 'Popular', hi: 'लोकप्रिय' },
  mp_sort_rating: { en: 'Top rated', hi: 'टॉप रेटेड' },
  mp_safety_note: {
    en: 'Meet in public. See the item before you pay.',
    hi: 'खुली जगह पर मिलें, और सामान देखकर ही पैसे दें।',
    easy: { en: 'See it first, then pay.', hi: 'पहले देखें, फिर पैसे दें।' },
  },
  mp_sell_now: { en: 'Sell', hi: 'बेचें' },
  mp_local_area: { en: 'Nearby', hi: 'आस-पास' },
  mp_load_failed: { en: 'The listings could not be loaded', hi: 'लिस्टिंग लोड नहीं हुईं' },
  mp_closed_title: { en: 'Verify to see the listings', hi: 'लिस्टिंग देखने के लिए वेरिफ़ाई करें' },
  mp_closed_body: {
    en: 'The marketplace is open from verification level {level}.',
    hi: 'बाज़ार वेरिफ़िकेशन लेवल {level} से खुलता है।',
  },
  mp_empty_title: { en: 'Nothing for sale yet', hi: 'यहाँ अभी कुछ नहीं बिक रहा' },
  mp_empty_body: { en: 'Be the first to sell something in {city}.', hi: '{city} में सबसे पहले कुछ बेचें।' },
} satisfies Texts;
