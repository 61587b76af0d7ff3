import type { Texts } from '@/design/language/text';

/** Choosing the home city and neighbourhood. */
export const homePlace = {
  hp_city_label: { en: 'Home city', hi: 'होम सिटी' },
  hp_pick: { en: 'Choose your city', hi: 'अपना शहर चुनें' },
  hp_change: { en: 'Change', hi: 'बदलें' },
  hp_hood_label: { en: 'Neighbourhood', hi: 'मोहल्ला / इलाका' },
  hp_hood_search: { en: 'Search your area', hi: 'अपना इलाका खोजें' },
  hp_hood_none: {
    en: 'No neighbourhoods listed for this city yet.',
    hi: 'इस शहर के लिए अभी कोई इलाका सूचीबद्ध नहीं है।',
  },
  hp_hood_no_match: { en: 'No match. Try a different spelling.', hi: 'कोई मेल नहीं मिला। दूसरी वर्तनी आज़माएँ।' },

  hc_hood_hint: { en: 'Optional — makes your feed more local.', hi: 'वैकल्पिक — इससे फ़ीड ज़्यादा लोकल होता है।' },
  hc_save: { en: 'Save my city', hi: 'मेरा शहर सहेजें' },
  hc_later: { en: 'Not now', hi: 'अभी नहीं' },
  hc_failed: {
    en: "Couldn't save that. Please check your connection and try again.",
    hi: 'सहेजा नहीं जा सका। कनेक्शन जाँचकर दोबारा कोशिश करें।',
  },
  hc_hood_failed: {
    en: "Your city is saved. We couldn't save the neighbourhood — try again, or skip it for now.",
    hi: 'आपका शहर सहेज लिया गया। इलाका सहेजा नहीं जा सका — दोबारा कोशिश करें, या अभी छोड़ दें।',
  },
  hc_hood_mismatch: {
    en: "That neighbourhood isn't in the city you picked. Choose one from the list.",
    hi: 'यह इलाका आपके चुने शहर में नहीं है। सूची से कोई चुनें।',
  },
} satisfies Texts;
