import type { Texts } from '../text';

export const profile = {
  pfx_logout: { en: 'Sign out', hi: 'साइन आउट करें' },
  pfx_err_logout: { en: "Couldn't sign you out.", hi: 'साइन आउट नहीं हो पाया।' },
} satisfies Texts;
