import type { Texts } from '@/design/language/text';

/** The list of a city's places, its filters and the saved ones. */
export const placeBrowse = {
  disc_title: { en: 'Places', hi: 'जगहें' },
  disc_search_placeholder: { en: 'Search places', hi: 'जगह खोजें' },
  disc_a11y_search: { en: 'Search places by name', hi: 'नाम से जगह खोजें' },
  disc_a11y_add_place: { en: 'Add a place', hi: 'नई जगह जोड़ें' },
  disc_area: { en: 'Neighbourhood', hi: 'मोहल्ला' },
  disc_sort: { en: 'Sort', hi: 'क्रम' },
  disc_verified_short: { en: 'Verified', hi: 'सत्यापित', easy: { en: 'Checked', hi: 'जाँचा हुआ' } },

  disc_highlights: { en: 'Worth a visit', hi: 'ज़रूर देखें' },
  disc_landmarks_sub: {
    en: 'Landmarks and sights',
    hi: 'धरोहर और घूमने की जगहें',
    easy: { en: 'Places to see', hi: 'घूमने की जगहें' },
  },
  disc_official: { en: 'Official', hi: 'आधिकारिक', easy: { en: 'From the owner', hi: 'मालिक की ओर से' } },

  disc_places_one: { en: '{count} place', hi: '{count} जगह' },
  disc_places_many: { en: '{count} places', hi: '{count} जगहें' },
  disc_seen_everything: { en: "That's everything in {city}.", hi: '{city} की सारी जगहें आपने देख लीं।' },

  disc_err_title: { en: "Places didn't load", hi: 'जगहें नहीं खुल पाईं' },
  disc_no_places: { en: 'No places here yet', hi: 'यहाँ अभी कोई जगह नहीं है' },
  disc_no_places_desc: {
    en: 'Know a good one? Add it for everyone in your city.',
    hi: 'कोई अच्छी जगह जानते हैं? अपने शहर के लोगों के लिए जोड़ें।',
    easy: { en: 'Add a place that you like.', hi: 'अपनी पसंद की जगह जोड़ें।' },
  },
  disc_add_place: { en: 'Add a place', hi: 'जगह जोड़ें' },

  df_title: { en: 'Filters', hi: 'फ़िल्टर' },
  df_none_applied: { en: 'No filters on', hi: 'कोई फ़िल्टर चालू नहीं' },
  df_one_applied: { en: '{count} filter on', hi: '{count} फ़िल्टर चालू' },
  df_many_applied: { en: '{count} filters on', hi: '{count} फ़िल्टर चालू' },
  df_reset: { en: 'Reset', hi: 'रीसेट' },
  df_quick_filters: { en: 'Quick filters', hi: 'झटपट फ़िल्टर' },
  df_open_now: { en: 'Open now', hi: 'अभी खुला' },
  df_verified_owners: {
    en: 'Verified owners',
    hi: 'सत्यापित मालिक',
    easy: { en: 'Checked owners', hi: 'जाँचे हुए मालिक' },
  },
  df_area: { en: 'Neighbourhood', hi: 'मोहल्ला' },
  df_area_caption: { en: 'See only places in one neighbourhood.', hi: 'सिर्फ़ एक मोहल्ले की जगहें देखें।' },
  df_all_areas: { en: 'All neighbourhoods', hi: 'सभी मोहल्ले' },
  df_a11y_area: { en: '{name}, {count} places', hi: '{name}, {count} जगहें' },
  df_sort_by: { en: 'Sort by', hi: 'किस क्रम में' },
  df_sort_popular: { en: 'Popular', hi: 'लोकप्रिय', easy: { en: 'Most liked', hi: 'सबकी पसंद' } },
  df_sort_popular_hint: { en: 'What people like most', hi: 'जो लोगों को सबसे ज़्यादा पसंद है' },
  df_sort_new: { en: 'Newest', hi: 'नई जगहें' },
  df_sort_new_hint: { en: 'Latest added first', hi: 'हाल में जोड़ी गई पहले' },
  df_sort_az: { en: 'Name, A to Z', hi: 'नाम से' },
  df_sort_az_hint: { en: 'In alphabetical order', hi: 'अक्षरों के क्रम में' },
  df_show_results: { en: 'Show places', hi: 'जगहें दिखाएँ' },
  df_show_one: { en: 'Show {count} place', hi: '{count} जगह दिखाएँ' },
  df_show_many: { en: 'Show {count} places', hi: '{count} जगहें दिखाएँ' },

  sp_saved_places: { en: 'Saved places', hi: 'सेव की हुई जगहें' },
  sp_no_saved: { en: 'Nothing saved yet', hi: 'अभी कुछ सेव नहीं है' },
  sp_no_saved_desc: { en: 'Tap Save on a place to find it here again.', hi: 'किसी जगह को सेव करें, वह यहाँ मिल जाएगी।' },
  sp_unsave: { en: 'Remove from saved', hi: 'सेव से हटाएँ' },
  x2_saved_places_sheet_unnamed_place: { en: 'Unnamed place', hi: 'बिना नाम की जगह' },
  x2_saved_places_sheet_no_address: { en: 'No address', hi: 'पता नहीं है' },
  errx_saved_places: { en: "Your saved places didn't load.", hi: 'आपकी सेव की हुई जगहें नहीं खुल पाईं।' },
} satisfies Texts;
