/*
 * Small helpers that turn a person's raw values into colours, labels and fact rows, with a
 * fallback for unknown or missing ones.
 */
import { C, type Tone } from '@/design/theme/admin';
import { COLOR } from '@/design/theme/theme';
import type { Fact } from '../kit/Facts';

const TIER_COLORS: Record<string, string> = {
  bronze: COLOR.warn,
  silver: COLOR.muted,
  gold: COLOR.warn,
  verified: C.success,
};
/**
 * The level is the index: 0 is neutral and 3 is identity. Levels outside the list, such as 4,
 * become neutral.
 */
const LEVEL_TONES: Tone[] = ['neutral', 'warn', 'ok', 'identity'];

export const tierColor = (tier: string) => TIER_COLORS[tier] ?? C.neutral;
export const levelTone = (level: number) => LEVEL_TONES[level] ?? 'neutral';

/** "city_news" reads City News. */
export const titleCase = (name?: string | null) =>
  (name ?? '').replace(/_/g, ' ').replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

/**
 * Blank parts leave no stray comma: ' 12 Main St ', null and 'Pune' give "12 Main St, Pune".
 */
export const joinAddr = (...parts: unknown[]) =>
  parts
    .map((part) => String(part ?? '').trim())
    .filter(Boolean)
    .join(', ');

/** For facts that are left out where they have no value. */
export const whenSet = (...facts: Fact[]) => facts.filter(([, value]) => value);
