import type { useText } from '@/design/texts/jobs';
import type { Amount } from '@/lib/values/numbers';

export type Translate = ReturnType<typeof useText>;

/** A rate comes as a fraction or as a percentage. */
export function asPercent(rate: Amount): number | null {
  if (rate === null || rate === undefined) return null;
  const value = Number(rate) || 0;
  return Math.round(value <= 1 ? value * 100 : value);
}

export function percentText(rate: Amount, missing = '—'): string {
  const percent = asPercent(rate);
  return percent === null ? missing : `${percent}%`;
}

export const oneDecimal = (rating: Amount) => (Number(rating) || 0).toFixed(1);
