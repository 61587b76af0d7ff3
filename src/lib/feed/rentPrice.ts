import { at, type TextKey } from '@/design/texts/common';
import { formatNumber } from '../values/numbers';
import type { RentPrice } from './feedItems';

const SUFFIXES: Record<string, TextKey> = {
  day: 'r_per_day',
  week: 'r_per_week',
  month: 'r_per_month',
  hour: 'r_per_hour',
};

/** "/day" in the reader's language; nothing for a single booking. */
export const rentSuffix = (unit: string, lang: string) => (SUFFIXES[unit] ? at(SUFFIXES[unit], lang) : '');

/** "₹1,500/day", or "₹1,500–2,500/mo" where a listing's units differ. */
export function rentPrice(price: RentPrice | null, lang: string): string | null {
  if (!price) return null;
  const [least, most] = [Math.round(price.minPaise / 100), Math.round(price.maxPaise / 100)];
  if (!(least > 0)) return null;
  return `₹${formatNumber(least)}${most > least ? `–${formatNumber(most)}` : ''}${rentSuffix(price.unit, lang)}`;
}
