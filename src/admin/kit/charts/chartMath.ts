import { asNumber } from '../formats';

/** Each value's part of the largest, from 0 to 1. Values below 1 are not blown up to fill the chart. */
export function fractions(values: readonly unknown[]): number[] {
  const numbers = values.map(asNumber);
  const largest = Math.max(1, ...numbers);
  return numbers.map((value) => Math.max(0, value) / largest);
}

/** Each value's part of their sum, in percent. Null where there is nothing to share. */
export function shares(values: readonly unknown[]): number[] | null {
  const numbers = values.map(asNumber);
  const total = numbers.reduce((sum, value) => sum + value, 0);
  return total > 0 ? numbers.map((value) => (value / total) * 100) : null;
}

/** The heights of a sparkline's bars, in percent. */
export function sparkHeights(values: readonly unknown[]): number[] {
  const numbers = values.map(asNumber);
  const bottom = Math.min(0, ...numbers);
  const range = Math.max(1, ...numbers) - bottom;
  return numbers.map((value) => Math.max(4, ((value - bottom) / range) * 100));
}

/** How a step of a funnel differs from the one before. After a step of 0 there is nothing to compare with. */
export function funnelDrop(previous: unknown, value: unknown) {
  if (asNumber(previous) <= 0) return null;
  const drop = (1 - asNumber(value) / asNumber(previous)) * 100;
  const label = `${drop < 0 ? '+' : '-'}${Math.round(Math.abs(drop))}%`;
  if (drop > 50) return { label, tone: 'bad' } as const;
  return { label, tone: drop > 25 ? 'warn' : 'neutral' } as const;
}
