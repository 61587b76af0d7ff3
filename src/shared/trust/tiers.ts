import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import { TRUST } from '@/design/theme/verification';

type Level = number | string | null | undefined;
type Tier = { key: string; en: string; hi: string; fg: string; bg: string; bd: string; icon: Glyph };

const VERIFIED: Tier = {
  key: 'verified',
  en: 'Verified',
  hi: 'सत्यापित',
  icon: 'shield-checkmark',
  fg: TRUST.passedInk,
  bg: COLOR.successTint,
  bd: TRUST.passedBorder,
};
const BASIC: Tier = {
  key: 'basic',
  en: 'Basic',
  hi: 'बेसिक',
  icon: 'shield-half',
  fg: COLOR.brandDeep,
  bg: TRUST.basicTint,
  bd: TRUST.basicBorder,
};
const UNVERIFIED: Tier = {
  key: 'unverified',
  en: 'Unverified',
  hi: 'असत्यापित',
  icon: 'shield-outline',
  fg: COLOR.muted,
  bg: COLOR.fill,
  bd: COLOR.lineStrong,
};

export const tierOfProfile = (profile?: { verification_level?: Level } | null) =>
  Number(profile?.verification_level || 0);

export function tierInfo(level?: Level): Tier {
  if (Number(level) >= 2) return VERIFIED;
  return Number(level) === 1 ? BASIC : UNVERIFIED;
}
