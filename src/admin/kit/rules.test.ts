/*
 * Pins down the edges of the console's pure helpers: where a day starts, how figures round and
 * shorten, and what charts do with zeros. Each case passes its values in, the instant too, so no
 * result hangs on the clock.
 */
import { expect, test } from 'vitest';
import { healthTier } from '@/design/theme/admin';
import { fractions, funnelDrop, shares, sparkHeights } from './charts/chartMath';
import { ageLabel, shortCount, shortRupees } from './formats';
import { spanOf } from './windows';

test("today begins at India's midnight wherever the phone is", () => {
  // India is 5:30 ahead of UTC, so 18:29Z is 23:59 there and the day began the evening before in
  // UTC.
  expect(spanOf('day', Date.parse('2026-03-04T18:29:00Z')).p_from).toBe('2026-03-03T18:30:00.000Z');
  expect(spanOf('day', Date.parse('2026-03-04T18:31:00Z')).p_from).toBe('2026-03-04T18:30:00.000Z');
});

test('figures read as the console writes them', () => {
  // Hours round up from 23.5 to 24, but days round down: 47.9 hours are still 1d.
  expect([null, 0.5, 23.5, 30, 47.9, 48].map(ageLabel)).toEqual(['0m', '30m', '24h', '1d', '1d', '2d']);
  expect([999, -1500, 250_000, 1.2e7].map((value) => shortCount(value))).toEqual(['999', '-1.5K', '2.5L', '1.2Cr']);
  expect(shortRupees(-150_000)).toBe('-₹1.5K');
  expect([80, 79.9, 50, 0, null].map((score) => healthTier(score).label)).toEqual([
    'Good',
    'Watch',
    'Watch',
    'Issue',
    '—',
  ]);
});

test('charts of nothing stay empty, and a funnel shows no drop after a step of 0', () => {
  expect(fractions([0.5, 0, -2])).toEqual([0.5, 0, 0]);
  expect(shares([0, 'none'])).toBeNull();
  // The lowest bar keeps a height of 4, so it stays visible.
  expect(sparkHeights([-5, 5])).toEqual([4, 100]);
  expect(funnelDrop(0, 0)).toBeNull();
  expect([funnelDrop(1000, 600), funnelDrop(600, 150), funnelDrop(10, 12)]).toEqual([
    { label: '-40%', tone: 'warn' },
    { label: '-75%', tone: 'bad' },
    { label: '+20%', tone: 'neutral' },
  ]);
});
