import type { Texts } from '@/design/language/text';

/** What every module's list and item page say. */
export const browsing = {
  disc_a11y_filters: { en: 'Filters, {count} on', hi: 'फ़िल्टर, {count} चालू' },
  disc_a11y_remove_filter: { en: 'Remove filter: {label}', hi: 'फ़िल्टर हटाएँ: {label}' },
  disc_clear_all: { en: 'Clear all', hi: 'सब हटाएँ' },
  disc_results_one: { en: '{count} result for “{query}”', hi: '“{query}” के लिए {count} नतीजा' },
  disc_results_many: { en: '{count} results for “{query}”', hi: '“{query}” के लिए {count} नतीजे' },
  disc_offline_title: { en: "You're offline", hi: 'इंटरनेट नहीं है' },
  disc_offline_sub: {
    en: 'Check your internet connection and try again.',
    hi: 'अपना इंटरनेट कनेक्शन जाँचें और फिर कोशिश करें।',
  },
  disc_no_match_title: { en: 'Nothing found for “{query}”', hi: '“{query}” के लिए कुछ नहीं मिला' },
  disc_no_match_sub: {
    en: 'Try a shorter word or another spelling.',
    hi: 'छोटा शब्द या दूसरी वर्तनी लिखकर देखें।',
    easy: { en: 'Try a shorter word.', hi: 'छोटा शब्द लिखकर देखें।' },
  },
  disc_clear_search: { en: 'Clear search', hi: 'खोज हटाएँ' },
  disc_no_filter_match_title: { en: 'Nothing fits these filters', hi: 'इन फ़िल्टर से कुछ नहीं मिला' },
  disc_no_filter_match_sub: { en: 'With fewer filters you will see more.', hi: 'कुछ फ़िल्टर हटाने पर ज़्यादा दिखेगा।' },
  disc_clear_filters: { en: 'Clear filters', hi: 'फ़िल्टर हटाएँ' },

  dd_a11y_fullscreen: { en: 'See photos full screen', hi: 'फ़ोटो पूरी स्क्रीन पर देखें' },
  disc_save: { en: 'Save', hi: 'सेव करें' },
  disc_saved: { en: 'Saved', hi: 'सेव है' },
  disc_share: { en: 'Share', hi: 'शेयर' },
  disc_report: { en: 'Report', hi: 'शिकायत' },
  dd_err_save: { en: "This couldn't be saved. Please try again.", hi: 'यह सेव नहीं हो पाया। कृपया फिर कोशिश करें।' },
} satisfies Texts;
