import type { Texts } from '@/design/language/text';

/** Choosing the home city and neighbourhood. */
export const homePlace = {
  hp_city_label: { en: 'Home city', hi: 'होम सिटी', easy: { en: 'Your city', hi: 'आपका शहर' } },
  hp_pick: { en: 'Choose your city', hi: 'अपना शहर चुनें' },
  hp_change: { en: 'Change', hi: 'बदलें' },
  hp_hood_label: { en: 'Neighbourhood', hi: 'मोहल्ला / इलाका', easy: { en: 'Your area', hi: 'आपका मोहल्ला' } },
  hp_hood_search: {
    en: 'Search your area',
    hi: 'अपना इलाका खोजें',
    easy: { en: 'Find your area', hi: 'अपना मोहल्ला खोजें' },
  },
  hp_hood_none: {
    en: 'No neighbourhoods listed for this city yet.',
    hi: 'इस शहर के लिए अभी कोई इलाका सूचीबद्ध नहीं है।',
    easy: { en: 'No areas here yet.', hi: 'इस शहर के मोहल्ले अभी नहीं जुड़े।' },
  },
  hp_hood_no_match: {
    en: 'No match. Try a different spelling.',
    hi: 'कोई मेल नहीं मिला। दूसरी वर्तनी आज़माएँ।',
    easy: { en: 'Not found. Write it another way.', hi: 'नहीं मिला। दूसरी तरह लिखकर देखें।' },
  },

  hc_hood_hint: {
    en: 'Optional — makes your feed more local.',
    hi: 'वैकल्पिक — इससे फ़ीड ज़्यादा लोकल होता है।',
    easy: { en: 'You can leave this out.', hi: 'इसे छोड़ भी सकते हैं।' },
  },
  hc_save: { en: 'Save my city', hi: 'मेरा शहर सहेजें', easy: { en: 'Save my city', hi: 'मेरा शहर सेव करें' } },
  hc_later: { en: 'Not now', hi: 'अभी नहीं' },
  hc_failed: {
    en: "Couldn't save that. Please check your connection and try again.",
    hi: 'सहेजा नहीं जा सका। कनेक्शन जाँचकर दोबारा कोशिश करें।',
    easy: { en: 'Not saved. Try again.', hi: 'सेव नहीं हुआ। फिर कोशिश करें।' },
  },
  hc_hood_failed: {
    en: "Your city is saved. We couldn't save the neighbourhood — try again, or skip it for now.",
    hi: 'आपका शहर सहेज लिया गया। इलाका सहेजा नहीं जा सका — दोबारा कोशिश करें, या अभी छोड़ दें।',
    easy: { en: 'Your city is saved, your area is not. Try again.', hi: 'शहर सेव हो गया, मोहल्ला नहीं। फिर कोशिश करें।' },
  },
  hc_hood_mismatch: {
    en: "That neighbourhood isn't in the city you picked. Choose one from the list.",
    hi: 'यह इलाका आपके चुने शहर में नहीं है। सूची से कोई चुनें।',
    easy: { en: 'Choose your area from the list.', hi: 'सूची से अपना मोहल्ला चुनें।' },
  },
} satisfies Texts;
