import type { Texts } from '@/design/language/text';

/** What stands in place of something that needs an account, or a verified one. */
export const access = {
  x2_access_gate_sign_up_to_continue: {
    en: 'Sign up to continue',
    hi: 'आगे बढ़ने के लिए साइन अप करें',
    easy: { en: 'First make an account', hi: 'पहले खाता बनाएँ' },
  },
  x2_access_gate_create_a_free_account_to: {
    en: 'Create a free account to use this in your city.',
    hi: 'अपने शहर में इसे इस्तेमाल करने के लिए मुफ़्त खाता बनाएँ।',
  },
  x2_access_gate_sign_up_free: { en: 'Sign up free', hi: 'मुफ़्त साइन अप' },
  x2_access_gate_verify_your_account_to_unlock: {
    en: 'Verify your account to unlock this',
    hi: 'इसे खोलने के लिए अपना खाता वेरिफ़ाई करें',
    easy: { en: 'First show who you are', hi: 'पहले अपनी पहचान दिखाएँ' },
  },
  x2_access_gate_a_quick_level_1_verification: {
    en: 'A quick Level 1 check (phone, email and a few details) unlocks this. It takes about 2 minutes.',
    hi: 'एक छोटा सा लेवल 1 वेरिफ़िकेशन (फ़ोन + ईमेल + बुनियादी जानकारी) इसे खोल देता है। लगभग 2 मिनट लगते हैं।',
    easy: { en: 'Give your phone number and email. It takes 2 minutes.', hi: 'अपना फ़ोन नंबर और ईमेल दें। 2 मिनट लगेंगे।' },
  },
  md_verify_now: { en: 'Verify now', hi: 'अभी वेरिफ़ाई करें' },
  x2_access_gate_verify_to_level_2_to: {
    en: 'Verify to Level 2 to unlock this',
    hi: 'इसे खोलने के लिए लेवल 2 तक वेरिफ़ाई करें',
    easy: { en: 'First show your ID', hi: 'पहले अपनी ID दिखाएँ' },
  },
  x2_access_gate_level_2_a_quick_id: {
    en: 'Level 2 (a short ID and selfie check) unlocks renting and taking out your rewards. It takes about 2 minutes.',
    hi: 'लेवल 2 (छोटी ID + सेल्फ़ी जाँच) से किराये का लेन-देन और रिवॉर्ड निकालना खुलता है। लगभग 2 मिनट लगते हैं।',
    easy: { en: 'Show your ID and take a selfie. It takes 2 minutes.', hi: 'अपनी ID दिखाएँ और सेल्फ़ी लें। 2 मिनट लगेंगे।' },
  },
  x2_access_gate_verify_to_level_2: {
    en: 'Verify to Level 2',
    hi: 'लेवल 2 तक वेरिफ़ाई करें',
    easy: { en: 'Show my ID', hi: 'ID दिखाएँ' },
  },
  // The name of the locked feature follows these two.
  x2_access_gate_you_need_to_sign_in: { en: 'Sign in to use ', hi: 'इसे इस्तेमाल करने के लिए साइन इन करें: ' },
  x2_access_gate_you_need_verification_to_use: {
    en: 'You need {reqLabel} verification to use ',
    hi: 'इसे इस्तेमाल करने के लिए {reqLabel} वेरिफ़िकेशन चाहिए: ',
  },
  x2_access_gate_this_feature: { en: 'this feature', hi: 'यह सुविधा' },
} satisfies Texts;
