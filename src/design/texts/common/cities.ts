import type { Texts } from '@/design/language/text';

export const cities = {
  x_city_switch_modal_choose_your_city: { en: 'Choose your city', hi: 'अपना शहर चुनें' },
  city_first: { en: 'Then you will see what is there.', hi: 'फिर आप देख पाएँगे कि वहाँ क्या-क्या है।' },
  x_city_switch_modal_current_city: { en: 'Current city', hi: 'मौजूदा शहर' },
  cities_found: { en: '{found} of {all} cities', hi: '{all} शहरों में से {found}' },
  x_city_switch_modal_search_city_or_state: { en: 'Search city or state…', hi: 'शहर या राज्य खोजें…' },
  x_city_switch_modal_loading_cities: { en: 'Loading cities…', hi: 'शहर लोड हो रहे हैं…' },
  x_city_switch_modal_current: { en: 'Current', hi: 'मौजूदा' },
  x_city_switch_modal_no_cities_found: { en: 'No cities found', hi: 'कोई शहर नहीं मिला' },
  x_city_switch_modal_try_a_different_spelling_or: {
    en: 'Try a different spelling, or search by state — e.g. "Maharashtra" or "UP".',
    hi: 'दूसरी तरह लिखकर देखें, या राज्य का नाम लिखें, जैसे “बिहार” या “महाराष्ट्र”।',
  },
} satisfies Texts;
