import type { Texts } from '@/design/language/text';

export const signIn = {
  x2_auth_show_password: { en: 'Show password', hi: 'पासवर्ड दिखाएँ' },
  x2_auth_hide_password: { en: 'Hide password', hi: 'पासवर्ड छिपाएँ' },
  asux_enter_your_password: { en: 'Enter your password.', hi: 'अपना पासवर्ड डालें।' },
  asux_enter_the_code_from_your: { en: 'Enter the code from your email.', hi: 'ईमेल में आया कोड डालें।' },
  asux_that_code_is_wrong_or: {
    en: 'That code is wrong or has expired. Check it, or ask for a new one.',
    hi: 'यह कोड गलत है या पुराना हो गया है। इसे जाँचें, या नया कोड मँगाएँ।',
  },
} satisfies Texts;
