import type { Texts } from '@/design/language/text';

/** Choosing a category or an area, of places and of other things. */
export const pickers = {
  pk_sort_default: { en: 'Usual order', hi: 'सामान्य क्रम' },
  pk_popular_first: { en: 'Popular first', hi: 'लोकप्रिय पहले' },
  pk_sort_az: { en: 'Sort by name, A to Z', hi: 'नाम से, अ से ज्ञ तक' },
  pk_sort_az_short: { en: 'A–Z', hi: 'अ–ज्ञ' },

  pk_choose_category: { en: 'Choose a category', hi: 'श्रेणी चुनें' },
  pk_all_categories: { en: 'All categories', hi: 'सभी श्रेणियाँ' },
  pk_category_count: { en: '{count} categories', hi: '{count} श्रेणियाँ' },
  pk_search_categories: { en: 'Search categories', hi: 'श्रेणी खोजें' },
  pk_no_category_match: { en: 'No category matches “{query}”', hi: '“{query}” नाम की कोई श्रेणी नहीं मिली' },

  nd_title: { en: 'Choose an area', hi: 'मोहल्ला चुनें' },
  nd_count_one: { en: '1 area', hi: '1 मोहल्ला' },
  nd_count_many: { en: '{count} areas', hi: '{count} मोहल्ले' },
  nd_no_places_here: { en: 'No places yet', hi: 'अभी कोई जगह नहीं' },
  df_find_area: { en: 'Find an area', hi: 'मोहल्ला खोजें' },
  df_no_areas: { en: 'No areas are known for this city yet.', hi: 'इस शहर के मोहल्ले अभी दर्ज नहीं हैं।' },
  df_no_area_match: { en: 'No area matches “{query}”', hi: '“{query}” नाम का कोई मोहल्ला नहीं मिला' },
} satisfies Texts;
