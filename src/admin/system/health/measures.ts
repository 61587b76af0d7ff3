import type { Tone } from '@/design/theme/admin';
import { rightNow } from '@/lib/clock';

/** Of a figure that is worse the higher it is. At a limit it is still the better tone. */
export const toneAbove = (value: number, warnAbove: number, badAbove: number): Tone =>
  value > badAbove ? 'bad' : value > warnAbove ? 'warn' : 'ok';

export const statusToScore = (status: string) => ({ good: 90, warn: 60 })[status] ?? 30;

export const fmtMs = (ms: number) => (ms >= 1000 ? `${(ms / 1000).toFixed(1)} s` : `${Math.round(ms)} ms`);

export function fmtHours(hours: number): string {
  if (hours < 1) return `${Math.round(hours * 60)}m`;
  return hours < 24 ? `${hours.toFixed(1)}h` : `${Math.floor(hours / 24)}d`;
}

export function until(moment: string, now = rightNow()): string {
  const days = Math.ceil((Date.parse(moment) - now) / 86_400_000);
  if (days <= 0) return 'due now';
  return days > 1 ? `in ${days} days` : 'within a day';
}
