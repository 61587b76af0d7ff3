import type { Texts } from '@/design/language/text';

export const menu = {
  pfx_logout: { en: 'Sign out', hi: 'साइन आउट करें' },
  pfx_err_logout: { en: "Couldn't sign you out.", hi: 'साइन आउट नहीं हो पाया।' },
} satisfies Texts;
