import type { Texts } from '@/design/language/text';

/** What every module's list says. */
export const browsing = {
  disc_offline_title: { en: "You're offline", hi: 'इंटरनेट नहीं है' },
  disc_offline_sub: {
    en: 'Check your internet connection and try again.',
    hi: 'अपना इंटरनेट कनेक्शन जाँचें और फिर कोशिश करें।',
  },
  disc_no_match_title: { en: 'Nothing found for “{query}”', hi: '“{query}” के लिए कुछ नहीं मिला' },
  disc_no_match_sub: {
    en: 'Try a shorter word or another spelling.',
    hi: 'छोटा शब्द लिखें, या दूसरी तरह लिखकर देखें।',
    easy: { en: 'Try a shorter word.', hi: 'छोटा शब्द लिखकर देखें।' },
  },
  disc_clear_search: { en: 'Clear search', hi: 'खोज हटाएँ' },
  disc_no_filter_match_title: { en: 'Nothing fits these filters', hi: 'इन फ़िल्टर से कुछ नहीं मिला' },
  disc_no_filter_match_sub: { en: 'With fewer filters you will see more.', hi: 'कुछ फ़िल्टर हटाने पर ज़्यादा दिखेगा।' },
  disc_clear_filters: { en: 'Clear filters', hi: 'फ़िल्टर हटाएँ' },
} satisfies Texts;
