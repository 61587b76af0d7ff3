import type { Texts } from '../text';

export const profile = {
  pfx_logout: { en: 'Log out', hi: 'लॉग आउट करें' },
  pfx_err_logout: { en: 'Could not log out.', hi: 'लॉग आउट नहीं हो पाया।' },
} satisfies Texts;
