/*
 * Visits for signing in and setting up an account, where a guest opens those that come before
 * there is one.
 */
import type { Visits } from '../visit';

export const visits: Visits = {
  Auth: { as: 'guest', shows: 'name@example.com' },
  Onboarding: { as: 'guest', shows: 'अपने बारे में बताएँ' },
  LostBoth: { as: 'guest', shows: 'अपने खाते में नहीं पहुँच पा रहे?' },
  ResetPassword: { shows: 'नया पासवर्ड चुनें' },
  PrivacyConsent: { shows: 'आपकी जानकारी, आपकी मर्ज़ी' },
  WelcomeGuide: { shows: 'शुरुआत एक तोहफ़े से' },
};
