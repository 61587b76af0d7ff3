import type { Texts } from '@/design/language/text';

/** Speaking a search into a list. */
export const voiceSearch = {
  vsmx_title: { en: 'Voice search', hi: 'बोलकर खोजें' },
  vsmx_listening_say_what_you_want: {
    en: 'Listening… say what you are looking for',
    hi: 'सुन रहे हैं… बोलिए, आपको क्या चाहिए',
    easy: { en: 'Speak now', hi: 'अब बोलिए' },
  },
  vsmx_getting_ready: { en: 'Getting ready…', hi: 'तैयार हो रहा है…' },
  vsmx_tap_mic_to_retry: {
    en: 'Tap the mic to try again',
    hi: 'फिर बोलने के लिए माइक दबाएँ',
    easy: { en: 'Tap the mic, speak again', hi: 'माइक दबाएँ, फिर बोलें' },
  },
  vsmx_what_you_said: { en: 'What you said', hi: 'आपने कहा' },
  vsmx_nothing_yet: { en: 'Nothing yet', hi: 'अभी कुछ नहीं' },
  vsmx_cancel: { en: 'Cancel', hi: 'रद्द करें' },
  vsmx_search: { en: 'Search', hi: 'खोजें' },
  vsmx_type_instead: { en: 'Please type your search instead.', hi: 'कृपया लिखकर खोजें।' },
  errx_not_heard: { en: "We couldn't hear that.", hi: 'आवाज़ सुनाई नहीं दी।' },
  errx_voice_start: { en: "Voice search couldn't start.", hi: 'बोलकर खोज शुरू नहीं हो पाई।' },
  x_voice_search_modal_voice_not_available: { en: "Voice search doesn't work here", hi: 'यहाँ बोलकर खोज नहीं हो सकती' },
  x2_voice_search_modal_open_settings: { en: 'Open settings', hi: 'सेटिंग खोलें' },
} satisfies Texts;
