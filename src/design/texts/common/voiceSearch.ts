import type { Texts } from '../../language/text';

/** What the home feed shows of the search before the search's own code has loaded. */
export const voiceSearch = {
  srch_pill: { en: 'Search people, places, things', hi: 'लोग, जगहें, चीज़ें खोजें', easy: { en: 'Search', hi: 'खोजें' } },
  srch_hold: { en: 'Hold & speak', hi: 'दबाकर बोलें' },
  srch_speak_hint: { en: 'Say: "room for rent"', hi: 'जैसे: किराये पर कमरा' },
  srch_listening: { en: 'Listening… let go when done', hi: 'सुन रहे हैं… बोलकर छोड़ें' },
  srch_thinking: { en: 'One moment…', hi: 'समझ रहे हैं…' },
  srch_or_press_twice: {
    en: 'Or press once to start, and once more to stop',
    hi: 'या एक बार दबाकर शुरू करें, और फिर दबाकर रोकें',
  },
  srch_speak_a11y: { en: 'Hold to speak, then let go', hi: 'दबाकर बोलें, फिर छोड़ें' },
  uvsx_close: { en: 'Close this message', hi: 'यह संदेश बंद करें' },
  uvsx_permission_denied: {
    en: "Nuvato needs the microphone. Turn it on in your phone's settings.",
    hi: 'माइक्रोफ़ोन की अनुमति चाहिए। फ़ोन की सेटिंग में चालू करें।',
  },
  uvsx_too_short: { en: 'Hold the button while you speak, then let go.', hi: 'बोलते समय बटन दबाए रखें, फिर छोड़ें।' },
  uvsx_network_timeout: { en: 'The network is slow. Try once more.', hi: 'नेटवर्क धीमा है। एक बार फिर कोशिश करें।' },
  uvsx_empty: { en: 'Nothing was heard. Try again, a little louder.', hi: 'कुछ सुनाई नहीं दिया। थोड़ा ज़ोर से बोलें।' },
  uvsx_unknown: {
    en: 'That did not work. Try again, or type it instead.',
    hi: 'यह नहीं हो पाया। फिर कोशिश करें, या लिखकर खोजें।',
  },
  emox_bigger_text_and_pictures: { en: 'Bigger text and pictures?', hi: 'बड़े अक्षर और तस्वीरें चाहिए?' },
  emox_easy_mode_uses_large_buttons: {
    en: 'Easy mode uses large buttons and simple words, and you can speak instead of typing.',
    hi: 'आसान मोड में बटन बड़े और शब्द सरल हैं। लिखने की जगह बोल भी सकते हैं।',
  },
  emox_no_thanks: { en: 'No thanks', hi: 'नहीं चाहिए' },
  emox_try_easy_mode: { en: 'Try easy mode', hi: 'आसान मोड आज़माएँ' },
  emox_you_can_switch_back_any: {
    en: 'You can switch back any time in your profile.',
    hi: 'प्रोफ़ाइल में जाकर इसे कभी भी बदल सकते हैं।',
  },
  emox_switch_back_here: { en: 'You can switch back here any time.', hi: 'इसे यहीं से कभी भी बंद कर सकते हैं।' },
  emox_is_on: { en: 'Easy mode is on', hi: 'आसान मोड चालू है' },
  emox_switch_back: { en: 'Switch it off', hi: 'बंद करें' },
} satisfies Texts;
