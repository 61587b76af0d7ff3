/*
 * These are pure helpers for the quiz admin: one reads a number out of typed text, one works out a
 * percentage, and two build a summary line by handing their parts to dotted.
 */
import type { QuizConfig } from '@/lib/api/admin/quizInsights';
import type { QuizTargeting } from '@/lib/api/admin/quizQuestions';
import { dotted } from '../../kit/formats';

export const DEFAULT_ICON = 'help-circle-outline';

/** The whole number that a text begins with. */
export function leadingNumber(text: string): number | null {
  // parseInt stops at the first character that is not a digit, so "12abc" gives 12 and "3.9" gives
  // 3. Text such as "abc" gives NaN, which becomes null, so a typed 0 stays distinct from no
  // number.
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? null : number;
}

/** A whole percentage; 0 of nothing. */
export const pct = (part: number, whole: number) => (whole > 0 ? Math.round((part * 100) / whole) : 0);

/** Whom a question is for, in one line. */
export const targetingLine = (aim: QuizTargeting, noCategory: string, sensitive: string) =>
  dotted(
    aim.category || noCategory,
    aim.is_sensitive && `🔒 ${sensitive}`,
    Boolean(aim.min_age || aim.max_age) && `age ${aim.min_age || '…'}–${aim.max_age || '…'}`,
    aim.geo_types.join('/'),
    aim.life_stages.join('/'),
  );

/**
 * The gap is rounded to whole hours for display: 90 minutes reads "2h" and 20 minutes reads "0h".
 */
export const capsLine = (caps: QuizConfig) =>
  dotted(
    `${caps.daily_cap}/day`,
    `${caps.weekly_cap}/week`,
    `${Math.round(caps.min_gap_minutes / 60)}h gap`,
    `skip cooldown ${caps.skip_cooldown_days}d`,
    `retire after ${caps.max_skips} skips`,
  );
