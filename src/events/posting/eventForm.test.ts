import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { at } from '@/design/texts/events';
import { emptyForm, missingIn, STEP } from './eventForm';

const NOW = new Date(2025, 0, 10, 12).getTime();
const DAYS_90 = 7_776_000_000;

beforeEach(() => void vi.useFakeTimers({ now: NOW, toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

test.each([
  ['Mela   ', [0], 'pe_blk_title'],
  ['Kumbh', [], 'pe_blk_date'],
  ['Kumbh', [0, DAYS_90 + 1], 'pe_blk_future'],
  ['Kumbh', [1, DAYS_90 + 1], 'pe_blk_horizon'],
  ['Kumbh', Array(61).fill(1), 'pe_blk_too_many'],
  ['Kumbh', Array(60).fill(DAYS_90), 'pe_blk_hood'],
] as const)('the details name their first problem: case %#', (title, aheadMs, key) => {
  const form = { ...emptyForm(null), step: STEP.details, title };
  form.schedule.occurrences = aheadMs.map((ms) => ({ startsAt: new Date(NOW + ms), endsAt: null }));
  expect(missingIn(form, 1, 'en')?.text).toBe(at(key, 'en'));
});

test('where the city lists no neighbourhoods, the address says where it is', () => {
  const form = { ...emptyForm(null), step: STEP.details, title: 'Kumbh' };
  form.schedule.occurrences = [{ startsAt: new Date(NOW + 1), endsAt: null }];
  expect(missingIn(form, 1, 'en', true)?.field).toBe('address');
  expect(missingIn({ ...form, address: 'Old bus stand' }, 1, 'en', true)).toBeUndefined();
});
