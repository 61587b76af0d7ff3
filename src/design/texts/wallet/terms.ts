import type { Texts } from '@/design/language/text';

export const terms = {
  x_terms_translation_note: {
    en: 'This is a translation for your convenience. Where the two differ, the English text holds.',
    hi: 'यह अनुवाद आपकी सुविधा के लिए है। अंतर होने पर अंग्रेज़ी पाठ मान्य होगा।',
  },
  x_terms_and_conditio_terms_of_usage_refund_policy: {
    en: 'Terms of usage and refund policy',
    hi: 'इस्तेमाल की शर्तें और रिफ़ंड नीति',
  },
  x_terms_and_conditio_section_rewards_redemption: { en: 'Rewards and redemption (₹)', hi: 'रिवॉर्ड और निकासी (₹)' },
  x_terms_and_conditio_section_nuvato_credits_nc_policy: {
    en: 'Nuvato Credits (NC) policy',
    hi: 'Nuvato क्रेडिट (NC) की नीति',
  },
} satisfies Texts;
