import type { Texts } from '../../language/text';
import { home } from '../start/home';

export const rail = {
  // In Hindi the tiles, the shelves and the search call a module by one name.
  rail_rentals: { en: 'Rentals', hi: home.home_rentals.hi },
  rail_jobs: { en: 'Jobs', hi: home.home_jobs.hi },
  rail_market: { en: 'Market', hi: home.home_marketplace.hi },
  rail_events: { en: 'Events', hi: home.home_events.hi },
  rail_discover: { en: 'Places', hi: home.home_discover.hi },
  rail_news: { en: 'City news', hi: home.home_citynews.hi },
  rail_see_all: {
    en: 'See all {module}',
    hi: '{module}: सब देखें',
  },
  rail_see_all_sub: { en: 'Everything in {city}', hi: '{city} में सब कुछ' },
  rail_custom: { en: 'Customize', hi: 'अपने मुताबिक करें', easy: { en: 'Change', hi: 'बदलें' } },
  rail_custom_sub: {
    en: 'Pick what shows on Home',
    hi: 'Home पर क्या दिखे, चुनें',
    easy: { en: 'Choose what you see here', hi: 'चुनें कि यहाँ क्या दिखे' },
  },
  rail_custom_on: { en: 'Filtered — tap to change', hi: 'छाँटा हुआ — बदलने के लिए टैप करें' },
  rail_done: { en: 'Done', hi: 'हो गया' },
  rail_add: { en: 'Add', hi: 'जोड़ें' },
  rail_add_title: { en: 'Add to your Home', hi: 'अपने Home में जोड़ें' },
  rail_add_sub: { en: 'Tap one to put it back on the rail.', hi: 'वापस लाने के लिए किसी पर टैप करें।' },
  rail_add_none: { en: 'Everything is already on your Home.', hi: 'सब कुछ पहले से आपके Home पर है।' },
  rail_hide_hint: {
    en: 'Tap − to remove a module. It is never deleted — the + brings it back.',
    hi: 'हटाने के लिए − दबाएं। मिटता कुछ नहीं — + से वापस आ जाएगा।',
    easy: { en: '− takes it away. + brings it back.', hi: '− से हटेगा। + से वापस आएगा।' },
  },
  rail_save_failed: { en: "Couldn't save that", hi: 'यह सहेजा नहीं जा सका', easy: { en: 'Not saved', hi: 'सेव नहीं हुआ' } },
  rail_retry: { en: 'Please try again.', hi: 'कृपया फिर कोशिश करें।' },
  rail_remove: { en: 'Remove {module} from Home', hi: 'होम से हटाएँ: {module}' },
  rail_live: { en: '{n} live', hi: '{n} उपलब्ध', easy: { en: '{n} now', hi: 'अभी {n}' } },
  rail_edit: { en: 'take modules off Home', hi: 'होम से कुछ हटाएँ' },
  rail_first: { en: 'Be the first', hi: 'पहले आप डालें' },

  mcsx_title: { en: 'Show me only', hi: 'मुझे सिर्फ़ यह दिखाएं' },
  mcsx_categories: { en: 'Categories', hi: 'श्रेणियाँ' },
  mcsx_areas: { en: 'Areas in {city}', hi: '{city} के इलाके', easy: { en: 'Areas in {city}', hi: '{city} के मोहल्ले' } },
  mcsx_everything: { en: 'Show everything', hi: 'सब कुछ दिखाएं' },
  mcsx_save: { en: 'Save', hi: 'सहेजें', easy: { en: 'Save', hi: 'सेव करें' } },
  mcsx_none: {
    en: 'Nothing picked — Home shows everything from this module.',
    hi: 'कुछ नहीं चुना — Home इस मॉड्यूल का सब कुछ दिखाएगा।',
    easy: { en: 'You see everything.', hi: 'सब कुछ दिखेगा।' },
  },
  mcsx_picked: {
    en: 'Home will show only these.',
    hi: 'Home सिर्फ़ ये दिखाएगा।',
    easy: { en: 'You see only these.', hi: 'सिर्फ़ यही दिखेंगे।' },
  },
  mcsx_failed: { en: "Couldn't save", hi: 'सहेजा नहीं जा सका', easy: { en: 'Not saved', hi: 'सेव नहीं हुआ' } },
  mcsx_no_areas: { en: 'No areas listed for this city yet.', hi: 'इस शहर के इलाके अभी दर्ज नहीं हैं।' },
} satisfies Texts;
