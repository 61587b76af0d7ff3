import type { Texts } from '@/design/language/text';

/** Asking for the microphone, and why the recogniser can’t start. */
export const microphone = {
  voice_mic_access: { en: 'Microphone access', hi: 'माइक की अनुमति' },
  voice_mic_why: {
    en: 'Nuvato needs the mic to listen to your voice search in Hindi or English.',
    hi: 'हिंदी या अंग्रेज़ी में बोलकर खोजने के लिए Nuvato को माइक चाहिए।',
  },
  voice_mic_allow: { en: 'Allow', hi: 'अनुमति दें' },
  voice_mic_denied: { en: 'Microphone permission denied', hi: 'माइक की अनुमति नहीं मिली' },
  voice_mic_blocked_title: { en: 'Microphone is blocked', hi: 'माइक बंद है' },
  voice_mic_blocked: {
    en: 'Microphone access is blocked. Open Settings → Apps → Nuvato → Permissions and turn on Microphone.',
    hi: 'माइक की अनुमति बंद है। सेटिंग → ऐप → Nuvato → अनुमतियाँ खोलकर माइक चालू करें।',
  },
  voice_mic_request_failed: {
    en: 'Could not request microphone permission. Please try again.',
    hi: 'माइक की अनुमति नहीं माँगी जा सकी। कृपया फिर कोशिश करें।',
  },
  voice_module_missing: {
    en: "Voice recognition isn't available in this build. Reinstall the latest version of Nuvato.",
    hi: 'ऐप के इस वर्शन में आवाज़ की पहचान नहीं है। Nuvato का नया वर्शन फिर से इंस्टॉल करें।',
  },
  voice_engine_missing: {
    en: "Your device doesn't have a speech recogniser. Install or enable Google's Speech Services and try again.",
    hi: 'आपके फ़ोन में आवाज़ पहचानने की सेवा नहीं है। Google की Speech Services इंस्टॉल या चालू करके फिर कोशिश करें।',
  },
} satisfies Texts;
