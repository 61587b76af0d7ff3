/*
 * Checks when the running app may show, sound or vibrate for a notification: quiet hours, snoozes,
 * the precedence among the reasons, and the budget that limits bursts.
 */
import { expect, it } from 'vitest';
import { allowPresentation, isSnoozed, isWithinQuietHours, resolvePresentation } from './policy';

/**
 * Without a zone the string is read as local time, which is what `getHours` in the quiet hours
 * gives back.
 */
const at = (time: string) => new Date(`2026-03-14T${time}:00`);
const night = { quiet_start: '22:00', quiet_end: '07:00' };

// The start is included and the end is not. A bare `7` counts as 07:00. Equal times, or one that
// is missing or impossible such as 24:00 or 12:60, mean no quiet hours at all.
it.each([
  ['22:00', '07:00', '23:30', true],
  ['22:00', '07:00', '06:59', true],
  ['22:00', '07:00', '07:00', false],
  ['22:00', '07:00', '21:59', false],
  ['13:00', '14:00', '13:00', true],
  ['13:00', '14:00', '14:00', false],
  ['22:00', '22:00', '22:00', false],
  ['22:00', '24:00', '23:00', false],
  ['22:00', '12:60', '23:00', false],
  ['22:00', '7', '06:59', true],
  ['22:00', null, '23:00', false],
  ['', '07:00', '01:00', false],
])('quiet from %s to %s: at %s %s', (quiet_start, quiet_end, time, quiet) => {
  expect(isWithinQuietHours({ quiet_start, quiet_end }, at(time))).toBe(quiet);
});

it('a snooze lasts until its end', () => {
  const snooze_until = at('12:00').toISOString();
  expect([at('11:59'), at('12:00')].map((now) => isSnoozed({ snooze_until }, now))).toEqual([true, false]);
  // Text that is no date parses to NaN, which is later than nothing.
  expect(isSnoozed({ snooze_until: 'later' })).toBe(false);
  expect(isSnoozed(null)).toBe(false);
});

/**
 * Still running at 23:00, the time at which the decisions below are made.
 */
const snoozed = { snooze_until: at('23:59').toISOString() };
const [all, mute, toast] = [
  { toast: true, sound: true, vibrate: true },
  { toast: false, sound: false, vibrate: false },
  { toast: true, sound: false, vibrate: false },
];

// Where several reasons apply, critical comes before the snooze, the snooze before the category's
// switch, and that before quiet hours. Critical ones still obey the sound and vibration settings.
it.each([
  ['jobs', {}, 'normal', all],
  ['jobs', { sound_enabled: false }, 'normal', { ...all, sound: false }],
  ['jobs', { ...night, jobs: true }, 'quiet_hours', toast],
  ['jobs', { ...night, jobs: false }, 'category_off', mute],
  ['jobs', { ...night, ...snoozed }, 'snoozed', mute],
  ['rental_message', { chat: false }, 'normal', all],
  ['urgent_hire', { ...night, ...snoozed, jobs: false, sound_enabled: false }, 'critical', { ...all, sound: false }],
  ['system', { ...night, system: false, vibration_enabled: false }, 'critical', { ...all, vibrate: false }],
])('%s with %o: %s', (category, prefs, reason, decision) => {
  expect(resolvePresentation({ prefs, category, now: at('23:00') })).toEqual({ ...decision, reason });
});

it('what is marked critical gets through whatever its category', () => {
  expect(resolvePresentation({ prefs: snoozed, category: 'jobs', isCritical: true, now: at('23:00') })).toEqual({
    ...all,
    reason: 'critical',
  });
});

// Budgets last as long as the module, so these lines build on each other and their order matters.
it('each category has its own budget, which comes back step by step and never overflows', () => {
  // Counts how many of `times` calls at the same moment get through.
  const allowed = (category: string, now: number, times = 10) =>
    Array.from({ length: times }, () => allowPresentation(category, now)).filter(Boolean).length;
  expect(allowed('events', 0)).toBe(5);
  expect(allowed('events', 19_999)).toBe(0);
  // 20 000 ms at one unit per 20 000 ms give back exactly one.
  expect(allowed('events', 20_000)).toBe(1);
  // 980 000 ms would give back 49 units, but the budget is capped at 5.
  expect(allowed('events', 1_000_000)).toBe(5);
  expect(allowed('chat', 0)).toBe(8);
  expect(allowed('chat', 30_000)).toBe(3);
  expect(allowed('urgent_hire', 0, 11)).toBe(10);
  expect(allowed('marketing', 0)).toBe(2);
  expect(allowed('marketing', 300_000)).toBe(1);
  // `promo` has no budget of its own and gets the ordinary one, untouched by what `marketing` used
  // up.
  expect(allowed('promo', 0)).toBe(5);
});
