import { rightNow } from '@/lib/clock';
import { toDate } from '@/lib/values/dates';

export const FIRST_SCORE = 7;
const DAY_MS = 86_400_000;

export type Scores = Record<string, number>;
type Parameter = { key: string; weight?: number | null };

/** The weighted mean, to one decimal. A question without a weight gets an equal share. */
export function overallScore(parameters: Parameter[], scores: Scores): number {
  let [sum, total] = [0, 0];
  for (const { key, weight } of parameters) {
    const share = weight || 100 / parameters.length;
    sum += (scores[key] || FIRST_SCORE) * share;
    total += share;
  }
  return Math.round((sum / (total || 1)) * 10) / 10;
}

/** `daysLeft` is null without a window, and once it has closed. */
export function ratingWindow(closesAt?: string | null, now = rightNow()) {
  const end = toDate(closesAt)?.getTime();
  const isClosed = end !== undefined && now > end;
  return { isClosed, daysLeft: end === undefined || isClosed ? null : Math.ceil((end - now) / DAY_MS) };
}
