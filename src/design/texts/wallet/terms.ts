import type { Texts } from '@/design/language/text';

export const terms = {
  x_terms_translation_note: {
    en: 'This is a translation for your convenience. Where the two differ, the English text holds.',
    hi: 'यह अनुवाद आपकी आसानी के लिए है। कहीं फ़र्क हो, तो अंग्रेज़ी में लिखी बात मानी जाएगी।',
  },
  x_terms_and_conditio_terms_of_usage_refund_policy: {
    en: 'Terms of usage and refund policy',
    hi: 'इस्तेमाल की शर्तें और पैसे वापस मिलने के नियम',
  },
  x_terms_and_conditio_section_rewards_redemption: { en: 'Rewards and redemption (₹)', hi: 'रिवॉर्ड और निकासी (₹)' },
  x_terms_and_conditio_section_nuvato_credits_nc_policy: {
    en: 'Nuvato Credits (NC) policy',
    hi: 'Nuvato क्रेडिट (NC) के नियम',
  },
} satisfies Texts;
