import type { Moment } from '@/lib/values/dates';
import { asNumber, dateLabel } from '../kit/formats';

/** 999, 1.5K, 1.3M. Without `millions` a large count stays in thousands. */
export function fmtNum(amount: unknown, { millions = true } = {}): string {
  const value = asNumber(amount);
  if (value < 1000) return String(value);
  const [size, letter] = millions && value >= 1_000_000 ? [1_000_000, 'M'] : [1000, 'K'];
  // Rounded in whole tenths: `toFixed` alone takes some exact halves down.
  return (Math.round(value / (size / 10)) / 10).toFixed(1) + letter;
}

/** "07 Jan", or a dash. */
export const fmtDate = (moment: Moment) => dateLabel(moment, { day: '2-digit', month: 'short' });
