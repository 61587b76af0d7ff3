import type { Texts } from '@/design/language/text';

export const consent = {
  pc_title: { en: 'Your data, your choice', hi: 'आपकी जानकारी, आपकी मर्ज़ी' },
  pc_sub: {
    en: 'Choose what Nuvato may use. You can change it at any time in your profile, under “Privacy & Data”.',
    hi: 'चुनें कि Nuvato क्या-क्या इस्तेमाल कर सकता है। इसे प्रोफ़ाइल के “प्राइवेसी और डेटा” में कभी भी बदल सकते हैं।',
    easy: { en: 'Choose what Nuvato may use.', hi: 'चुनें कि Nuvato क्या-क्या इस्तेमाल कर सकता है।' },
  },
  pc_load_failed: {
    en: "We couldn't load what you chose before. Please choose again.",
    hi: 'आपने पहले जो चुना था, वह लोड नहीं हो सका। कृपया फिर से चुनें।',
  },
  pc_required: { en: 'Required', hi: 'ज़रूरी' },
  pc_save_continue: { en: 'Save and continue', hi: 'सेव करके आगे बढ़ें' },
  pc_fineprint: {
    en: 'Nuvato works without everything that is optional.',
    hi: 'जो ज़रूरी नहीं है, उसके बिना भी Nuvato चलता है।',
  },
  pc_signed_out_title: { en: "You're signed out", hi: 'आप साइन आउट हैं' },
  pc_signed_out_body: {
    en: 'Sign in again to save your choices.',
    hi: 'अपनी पसंद सेव करने के लिए फिर से साइन इन करें।',
  },
  pc_partial_title: { en: 'Not everything was saved', hi: 'सब कुछ सेव नहीं हुआ' },
  pc_partial_body: {
    en: "{n} of {total} choices couldn't be saved. Please try again.",
    hi: '{total} में से सेव नहीं हुईं: {n}। कृपया फिर कोशिश करें।',
  },
  pc_save_failed: { en: "Couldn't save", hi: 'सेव नहीं हो सका' },
  pc_try_again: { en: 'Please try again.', hi: 'कृपया फिर कोशिश करें।' },
} satisfies Texts;
