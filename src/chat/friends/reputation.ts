import { REPUTATION_RULES } from '@/constants/chat/reputationRules';
import { rankTone } from '@/design/theme/theme';

export const REP_MIN = 0;
export const REP_MAX = 1000;
export const REP_START = 100;

function tier(key: string, min: number, max: number, label_en: string, label_hi: string, emoji: string) {
  const { color, text, tint } = rankTone(key);
  return { key, min, max, label_en, label_hi, emoji, color, text, tint };
}

export const REPUTATION_TIERS = [
  tier('new', REP_MIN, 149, 'New', 'नया', '🌱'),
  tier('rising', 150, 349, 'Rising', 'बढ़ता', '📈'),
  tier('trusted', 350, 599, 'Trusted', 'भरोसेमंद', '🤝'),
  tier('elite', 600, 849, 'Elite', 'एलीट', '⭐'),
  tier('legend', 850, REP_MAX, 'Legend', 'दिग्गज', '🏆'),
] as const;

export function clampReputation(value: unknown): number {
  const number = Number(value);
  return Number.isFinite(number) ? Math.min(Math.max(Math.round(number), REP_MIN), REP_MAX) : REP_START;
}

export const getReputationTier = (value: unknown) =>
  REPUTATION_TIERS.find(({ max }) => clampReputation(value) <= max) ?? REPUTATION_TIERS[0];

/** On the whole scale, not within the tier. */
export const reputationProgress = (value: unknown) => clampReputation(value) / REP_MAX;

export function reputationDisplay(value: unknown, lang = 'en') {
  const { key, label_en, label_hi, color, text, tint, emoji } = getReputationTier(value);
  return {
    value: clampReputation(value),
    tier: key,
    label: lang === 'hi' ? label_hi : label_en,
    color,
    text,
    tint,
    emoji,
  };
}
export type ReputationDisplay = ReturnType<typeof reputationDisplay>;

const CHANGE_FROM_RATING = [
  [9, 24],
  [8, 16],
  [6, 8],
  [5, 0],
  [3, -14],
] as const;
const CHANGE_BY_EVENT = new Map([
  ['completion', 4],
  ['report_upheld', -60],
  ['no_show', -40],
  ['cancel_late', -20],
]);

/** Gains shrink as reputation rises and as they repeat; losses don't. */
export function previewReputationDelta(current: unknown, event: string, rating = 0, repeats = 0): number {
  const base =
    event === 'rating'
      ? (CHANGE_FROM_RATING.find(([from]) => rating >= from)?.[1] ?? -28)
      : (CHANGE_BY_EVENT.get(event) ?? 0);
  if (base <= 0) return base;
  return Math.round(((base * (1 - reputationProgress(current))) / 2 ** Math.max(0, repeats)) * 100) / 100;
}

export const reputationRulesText = (lang = 'en') => REPUTATION_RULES[lang === 'hi' ? 'hi' : 'en'];
