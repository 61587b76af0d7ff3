import { type DateStyle, formatDate, type Moment } from '@/lib/values/dates';
import { type Amount, formatNumber, formatPaise } from '@/lib/values/numbers';

/** What is no number counts as 0. */
export const asNumber = (value: unknown): number => (Number.isFinite(Number(value)) ? Number(value) : 0);

export const orDash = (value: unknown): string => String(value ?? '') || '—';

const UNITS = [
  [10_000_000, 'Cr'],
  [100_000, 'L'],
  [1000, 'K'],
] as const;

/** In few letters and India's units: 999, 1.5K, 2.5L, 1.2Cr. */
export function shortCount(amount: Amount, decimals = 1): string {
  const value = asNumber(amount);
  const unit = UNITS.find(([size]) => Math.abs(value) >= size);
  return unit ? (value / unit[0]).toFixed(decimals) + unit[1] : formatNumber(value, 0);
}

/** Every digit: 1,23,456. */
export const count = (amount: Amount) => formatNumber(amount, 0);
export const credits = (amount: Amount) => `${count(amount)} NC`;
export const shortCredits = (amount: Amount, decimals?: number) => `${shortCount(amount, decimals)} NC`;
export const moneyFromPaise = formatPaise;
export const shortRupees = (paise: Amount, decimals?: number) =>
  shortCount(asNumber(paise) / 100, decimals).replace(/^-?/, '$&₹');

/** Of a number from 0 to 100. */
export const percent = (value: Amount, decimals = 1) => `${asNumber(value).toFixed(decimals)}%`;
/** A change, which always has a sign: +12.5%, -3.0%. */
export const signedPercent = (value: Amount, decimals = 1) =>
  (asNumber(value) >= 0 ? '+' : '') + percent(value, decimals);

/** "05 Mar 2025", or a dash. */
export const dateLabel = (moment: Moment, style: DateStyle = 'day') => orDash(formatDate(moment, 'en', style));
/** "5 Mar 2025, 6:30 pm", or nothing. */
export const safeDateLabel = (moment: Moment) => (moment ? formatDate(moment, 'en', 'dayTime') : '');

/** How long something has waited: 30m, 23h, 2d. */
export function ageLabel(waited: Amount): string {
  const hours = asNumber(waited);
  if (hours < 1) return `${Math.round(hours * 60)}m`;
  return hours < 24 ? `${Math.round(hours)}h` : `${Math.floor(hours / 24)}d`;
}

/** A coupon's code as it is stored: one word in capitals. */
export const normalizeCode = (typed?: string | null) => (typed ?? '').replace(/\s+/g, '').toUpperCase();

/** The parts of a row's second line, without the empty ones. */
export const dotted = (...parts: (string | false | null | undefined)[]) => parts.filter(Boolean).join(' · ');
