import type { Texts } from '@/design/language/text';

/** The list of rentals and its cards. */
export const rentalList = {
  rentals_title: { en: 'Rentals', hi: 'किराया' },
  r_search_ph: { en: 'Search rentals by name or description…', hi: 'किराये की चीज़ें खोजें…' },
  rentals_resident: { en: 'Resident', hi: 'निवासी' },
  x2_rentals_explorer: { en: 'Explorer', hi: 'मेहमान' },
  rentals_resident_mode: { en: 'Resident Mode', hi: 'आपका अपना शहर' },
  rentals_resident_desc: {
    en: 'You are browsing rentals in your home city. You can post listings and rent items here.',
    hi: 'आप अपने शहर में किराये की चीज़ें देख रहे हैं। यहाँ आप लिस्टिंग डाल सकते हैं और किराये पर ले भी सकते हैं।',
  },
  rentals_explorer_mode: { en: 'Explorer Mode', hi: 'दूसरा शहर' },
  rentals_explorer_desc: {
    en: 'You are visiting this city. You can browse and rent items, but cannot post listings here yet.',
    hi: 'आप इस शहर में मेहमान हैं। यहाँ चीज़ें देख और किराये पर ले सकते हैं, पर अभी लिस्टिंग नहीं डाल सकते।',
  },
  rentals_error_loading: { en: 'Error Loading Rentals', hi: 'किराये की चीज़ें लोड नहीं हुईं' },
  rentals_error_msg: {
    en: 'Something went wrong while loading rentals. Please try again.',
    hi: 'लोड करते समय कुछ गड़बड़ हो गई। फिर कोशिश करें।',
  },
  x_rentals_free_now: { en: 'Free now', hi: 'अभी खाली' },
  rnt_up_to_month: { en: 'Up to ₹{cap}/month', hi: '₹{cap}/महीना तक' },
  x_rentals_overlays_up_to_day: { en: 'Up to ₹{cap}/day', hi: '₹{cap}/दिन तक' },
  x_rentals_verification_required_tap_to_verify: {
    en: 'Verification required: tap to verify',
    hi: 'वेरिफ़िकेशन ज़रूरी है: यहाँ दबाएँ',
  },
  x_rentals_level_2_verification_is_needed: {
    en: 'Level {level} verification is needed to ask for a rental.',
    hi: 'किराये का अनुरोध भेजने के लिए लेवल {level} चाहिए।',
  },
  x_rentals_you_can_browse_and_rent: {
    en: 'You can browse and rent things here.',
    hi: 'आप यहाँ चीज़ें देख और किराये पर ले सकते हैं।',
  },
  itx_popular_in: { en: 'Popular in {place}', hi: '{place} में लोकप्रिय' },
  itx_popular_sub: { en: 'What people save and share most', hi: 'जिन्हें लोग सबसे ज़्यादा सेव और शेयर करते हैं' },
  x_rentals_fresh_arrivals: { en: 'Fresh arrivals', hi: 'अभी-अभी आए' },
  x_rentals_newest_listings_in_one: {
    en: 'The newest listing in {currentCityLabel}',
    hi: '{currentCityLabel} की सबसे नई लिस्टिंग',
  },
  x_rentals_newest_listings_in: {
    en: '{length} newest listings in {currentCityLabel}',
    hi: '{currentCityLabel} की {length} सबसे नई लिस्टिंग',
  },
  x_rentals_budget_friendly: { en: 'Budget friendly', hi: 'कम किराये में' },
  x_rentals_items_under_500_per_day: { en: '{length} items under ₹500 per day', hi: '₹500 रोज़ के अंदर {length} चीज़ें' },
  rnt_all_in_city: { en: 'All rentals in {city}', hi: '{city} में किराये की सभी चीज़ें' },
  rnt_items_loaded_one: { en: '1 listing', hi: '1 लिस्टिंग' },
  rnt_items_loaded: { en: '{n} listings', hi: '{n} लिस्टिंग' },
  rnt_more_available: { en: ' · more below', hi: ' · नीचे और भी' },
  rnt_empty_title: { en: 'Nothing for rent yet', hi: 'अभी किराये पर कुछ नहीं है' },
  rnt_empty_body: { en: 'Be the first to rent something out in {city}.', hi: '{city} में सबसे पहले अपनी चीज़ किराये पर दें।' },
  rnt_list_item: { en: 'List an item', hi: 'किराये पर दें' },

  r_map_pin: { en: 'Map', hi: 'नक्शा' },
  r_badge_new: { en: 'New', hi: 'नई' },
  r_badge_unavailable: { en: 'Not available', hi: 'अभी खाली नहीं' },
  r_badge_verified: { en: 'Verified', hi: 'सत्यापित' },
} satisfies Texts;
