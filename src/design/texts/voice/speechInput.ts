import type { Texts } from '@/design/language/text';

/** Dictating through the phone’s own speech-input screen. */
export const speechInput = {
  vix_voice_input: { en: 'Voice input', hi: 'बोलकर लिखें' },
  vix_voice_input_not_set_up: {
    en: "Voice input doesn't work here. Please type instead.",
    hi: 'यहाँ बोलकर नहीं लिखा जा सकता। कृपया टाइप करें।',
  },
  vix_speak_now: { en: 'Speak now', hi: 'अब बोलिए' },
  vix_not_recognized: { en: "Didn't catch that", hi: 'समझ नहीं आया' },
  vix_speech_was_not_clear_please: {
    en: "That wasn't clear. Please say it again.",
    hi: 'आवाज़ साफ़ नहीं आई। कृपया फिर बोलें।',
  },
  vix_failed: { en: "That didn't work", hi: 'अभी नहीं हो पाया' },
  vix_speech_recognition_failed_please_type: {
    en: "Your words couldn't be written down. Please type instead.",
    hi: 'आपकी बात लिखी नहीं जा सकी। कृपया टाइप करें।',
  },
  vix_not_available: { en: 'Not available', hi: 'उपलब्ध नहीं है' },
  vix_google_voice_typing_is_not: {
    en: "Google voice typing isn't on this phone. Please type instead.",
    hi: 'इस फ़ोन में Google वॉइस टाइपिंग नहीं है। कृपया टाइप करें।',
  },
  vix_error: { en: 'Something went wrong', hi: 'कुछ गड़बड़ हो गई' },
  vix_voice_input_failed_please_type: {
    en: "Voice input couldn't start. Please type instead.",
    hi: 'बोलकर लिखना शुरू नहीं हो पाया। कृपया टाइप करें।',
  },
} satisfies Texts;
