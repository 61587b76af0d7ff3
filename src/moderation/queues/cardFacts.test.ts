/*
 * Pins the steps of the risk score and the points at which the written forms change unit.
 */
import { expect, it } from 'vitest';
import { DAY, fmtAge, fmtReward, pct, riskFrom, timeLeft } from './cardFacts';

// The last row adds 1 to start, 5 for reports, 3 for days and 3 for the flag: 12, which is held at
// 10.
it.each([
  [{}, 1],
  [{ reports: 2 }, 5],
  [{ reports: 10 }, 6],
  [{ days: 0.99 }, 1],
  [{ days: 3.9 }, 3],
  [{ days: 4, flags: 1 }, 7],
  [{ reports: 3, days: 4, flags: 1 }, 10],
])('rates %o at %i', (facts, risk) => {
  expect(riskFrom(facts)).toBe(risk);
});

it('writes ages, deadlines, rewards and shares', () => {
  expect([59_999, 60_000, 2 * DAY - 1, 2 * DAY].map(fmtAge)).toEqual(['now', '1m', '47h', '2d']);
  // 25.5 hours and 90 seconds lie mid-unit, so the instant that passes before `timeLeft` reads the
  // clock doesn't tip them.
  expect([25.5 * 3_600_000, 90_000, -1].map((ms) => timeLeft(Date.now() + ms))).toEqual([
    '1d 1h left',
    '1m left',
    'Expired',
  ]);
  expect([fmtReward(125_000, 'MONEY'), fmtReward(100_000, 'NC')]).toEqual(['₹1,250.00', '1,00,000 NC']);
  expect([pct(3, 0), pct(30, 21), pct(7, 21)]).toEqual([0, 100, 33]);
});
