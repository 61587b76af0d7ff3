import { rightNow } from '@/lib/clock';

/** What `VerificationChips` reads of a profile. */
export type CheckedProfile = {
  verification_level?: number | null;
  phone_verified?: boolean | null;
  email_verified?: boolean | null;
  is_premier?: boolean | null;
} & {
  [Field in `${'phone' | 'aadhaar' | 'pan' | 'dl' | 'address'}_verified_at` | 'verified_seller_until']?: string | null;
};

export type CheckKey = ReturnType<typeof checksOf>[number]['key'];

/** Below level 2 the approval of papers was taken back. */
export const checksOf = (profile: CheckedProfile, isIdentified = (profile.verification_level ?? 2) >= 2) =>
  [
    {
      key: 'phone',
      en: 'Phone',
      hi: 'फ़ोन',
      icon: 'call',
      passed: Boolean(profile.phone_verified_at) || profile.phone_verified === true,
    },
    { key: 'email', en: 'Email', hi: 'ईमेल', icon: 'mail', passed: profile.email_verified === true },
    {
      key: 'aadhaar',
      en: 'Aadhaar',
      hi: 'आधार',
      icon: 'id-card',
      passed: isIdentified && Boolean(profile.aadhaar_verified_at),
    },
    { key: 'pan', en: 'PAN', hi: 'पैन', icon: 'card', passed: Boolean(profile.pan_verified_at) },
    { key: 'dl', en: 'DL', hi: 'DL', icon: 'car', passed: isIdentified && Boolean(profile.dl_verified_at) },
    { key: 'address', en: 'Address', hi: 'पता', icon: 'home', passed: Boolean(profile.address_verified_at) },
  ] as const;

export const isVerifiedSeller = (profile: CheckedProfile) =>
  Date.parse(profile.verified_seller_until ?? '') > rightNow();
