import type { Texts } from '../../language/text';

export const quiz = {
  quiz_brand: { en: 'Quick quiz', hi: 'छोटा सवाल' },
  quiz_tag_earn: { en: 'Earn credits', hi: 'क्रेडिट कमाएँ' },
  quiz_reward_chip: { en: '+{n} NC', hi: '+{n} NC' },
  quiz_skip: { en: 'Skip', hi: 'छोड़ें' },
  quiz_save: { en: 'Save answer', hi: 'जवाब सेव करें' },
  quiz_save_failed: { en: "Your answer wasn't saved. Please try again.", hi: 'जवाब सेव नहीं हुआ। कृपया फिर कोशिश करें।' },
  quiz_recovered_title: { en: 'Your reward has arrived', hi: 'आपका रिवॉर्ड आ गया' },
  quiz_recovered_msg: {
    en: '{n} NC for your earlier answers are in your wallet now.',
    hi: 'पिछले जवाबों के {n} NC अब आपके वॉलेट में हैं।',
  },
  quiz_thanks_title: { en: 'Thank you! +{n} NC', hi: 'शुक्रिया! +{n} NC' },
  quiz_thanks_msg: {
    en: 'Your answers have earned you {total} NC so far.',
    hi: 'जवाबों से आप अब तक {total} NC कमा चुके हैं।',
  },
  quiz_reward_pending_title: { en: 'Answer saved', hi: 'जवाब सेव हो गया' },
  quiz_reward_pending_msg: {
    en: "The reward couldn't be paid just now. You will get it the next time you open the app.",
    hi: 'रिवॉर्ड अभी नहीं आ पाया। अगली बार ऐप खोलने पर मिल जाएगा।',
  },
  npcx_pick_your_home_neighborhood: { en: 'Pick your home neighbourhood', hi: 'अपना मोहल्ला चुनें' },
  npcx_where_are_you_visiting: { en: 'Where are you visiting in {city}?', hi: '{city} में आप कहाँ हैं?' },
  npcx_helps_us_show_you_content: {
    en: 'It helps us show you what is near your home.',
    hi: 'इससे हम आपके घर के पास की चीज़ें दिखा पाएँगे।',
  },
  npcx_we_ll_show_you_offers: {
    en: "We'll show you offers near where you stay.",
    hi: 'हम आपको वहीं आसपास के ऑफ़र दिखाएँगे।',
  },
  npcx_pick_neighborhood: { en: 'Pick neighbourhood', hi: 'मोहल्ला चुनें' },
  npcx_pick_a_neighborhood: { en: 'Pick a neighbourhood', hi: 'कोई मोहल्ला चुनें' },
  npcx_your_home_neighborhood: { en: 'Your home neighbourhood', hi: 'आपका मोहल्ला' },
  npcx_neighborhood: { en: ' neighbourhood', hi: ' के मोहल्ले' },
  npcx_search: { en: 'Search', hi: 'खोजें' },
  npcx_no_neighborhoods_listed_for_this: {
    en: 'No such neighbourhood is listed for this city.',
    hi: 'इस शहर में ऐसा कोई मोहल्ला दर्ज नहीं है।',
  },
  npcx_saving: { en: 'Saving…', hi: 'सेव हो रहा है…' },
  npcx_thanks: { en: 'Thank you', hi: 'शुक्रिया' },
  npcx_saved_you_ll_see_better: {
    en: "Saved. You'll see more of what is near you.",
    hi: 'सेव हो गया। अब आपको आसपास की चीज़ें ज़्यादा दिखेंगी।',
  },
  x_neighborhood_promp_could_not_load_neighborhoods: {
    en: "Couldn't load the neighbourhoods",
    hi: 'मोहल्ले लोड नहीं हो पाए',
  },
} satisfies Texts;
