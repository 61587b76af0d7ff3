import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { appBackend } from '../testing';
import { doctorDays, formatTime12h, isOpenAt, resolvePlaceOpenState, summarizeOperatingHours } from './openingHours';

const backend = await appBackend();
const { rpc } = await import('../rpc');
afterAll(() => backend.close());
afterEach(() => void vi.useRealTimers());

const from = (open: string, close: string) => ({ open, close, closed: false });
const CLOSED = { open: '09:00', close: '18:00', closed: true };
const DAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'];
const daily = (day: typeof CLOSED) => Object.fromEntries(DAYS.map((name) => [name, day]));

/** By India's clock. The 1st of June 2026 is a Monday. */
const inIndia = (time: string) => new Date(`${time}+05:30`);

test.each([
  ['within its hours', daily(from('09:00', '18:00')), '2026-06-01T09:00', true],
  ['at closing time', daily(from('09:00', '18:00')), '2026-06-01T18:00', false],
  ['late at night', daily(from('22:00', '02:00')), '2026-06-01T23:30', true],
  ['past midnight', daily(from('22:00', '02:00')), '2026-06-01T01:00', true],
  ['between its nights', daily(from('22:00', '02:00')), '2026-06-01T12:00', false],
  ['past midnight into a closed day', { ...daily(CLOSED), sunday: from('18:00', '02:00') }, '2026-06-01T01:00', true],
  ['after a closed day', { ...daily(CLOSED), monday: from('18:00', '02:00') }, '2026-06-01T01:00', false],
  ['around the clock', daily(from('09:00', '09:00')), '2026-06-01T08:59', true],
  ['on a closed day', daily(CLOSED), '2026-06-01T10:00', false],
  ['with the switch for 24 hours', { ...daily(CLOSED), is24_7: true }, '2026-06-01T03:00', true],
  ['without hours', {}, '2026-06-01T03:00', null],
])('%s a place is as open in the app as in the backend', async (_, hours, moment, open) => {
  expect(isOpenAt(hours, inIndia(moment))).toBe(open);
  const { data } = await rpc('is_open_at', { p_hours: hours, p_moment: moment });
  expect(data).toBe(open);
});

test.each([
  ['flat fields', { mon_open: '9', mon_close: '18.30' }, true],
  ['short names', { mon: { from: '09:00', to: '11:00' } }, false],
  ['words', { monday: '10 AM - 8 PM' }, null],
  ['a word', { mon: 'Closed' }, false],
  ['nonsense', { monday: { open: { toString: 1, valueOf: 1 }, close: '18:00' } }, null],
])('hours of older places: %s', (_, hours, open) => {
  expect(isOpenAt(hours, inIndia('2026-06-01T12:00'))).toBe(open);
});

test('the owner’s switch closes a place, and opens it where the hours say nothing', () => {
  const always = { is24_7: true };
  expect(resolvePlaceOpenState({ isOpen: false, operatingHours: always })).toBe(false);
  expect(resolvePlaceOpenState({ isOpen: true, operatingHours: { mon: 'ask' } })).toBe(true);
  expect(resolvePlaceOpenState({ isOpen: null, operatingHours: {} })).toBe(null);
});

test.each([
  ['', ''],
  ['9', '9:00 AM'],
  ['18:00', '6:00 PM'],
  ['0930', '9:30 AM'],
  ['12', '12:00 PM'],
  ['24:00', '12:00 AM'],
  ['9am', '9 AM'],
  ['9:30 p.m.', '9:30 PM'],
  ['25:00', '25:00'],
  ['noon', 'noon'],
])('the time %j reads as %j', (time, text) => expect(formatTime12h(time)).toBe(text));

test.each([
  [daily(from('09:00', '18:00')), 'Daily · 9:00 AM – 6:00 PM', 'रोज़ाना · 9:00 AM – 6:00 PM'],
  [{ ...daily(from('09:00', '18:00')), sunday: CLOSED }, 'Mon–Sat · 9:00 AM – 6:00 PM', 'सोम–शनि · 9:00 AM – 6:00 PM'],
  [{ ...daily(from('09:00', '18:00')), tuesday: CLOSED }, 'Mon, Wed–Sun · 9:00 AM – 6:00 PM', /^सोम, बुध–रवि/],
  [{ ...daily(CLOSED), sunday: from('10:00', '14:00') }, 'Sun · 10:00 AM – 2:00 PM', 'रवि · 10:00 AM – 2:00 PM'],
  [{ ...daily(from('09:00', '18:00')), saturday: from('10:00', '14:00') }, 'Today · 9:00 AM – 6:00 PM', /^आज/],
  [{ ...daily(from('09:00', '18:00')), monday: CLOSED, sunday: from('10:00', '14:00') }, 'Today · Closed', 'आज · बंद'],
  [{ tuesday: from('9', '11'), friday: from('10', '14') }, 'Tue · 9:00 AM – 11:00 AM', /^मंगल/],
  [daily(CLOSED), 'Temporarily closed', 'फ़िलहाल बंद'],
  [{ open_24_7: true }, 'Open 24 hours', '24 घंटे खुला'],
  [{}, '', ''],
])('a week in one line on a Monday: %j', (hours, english, hindi) => {
  vi.useFakeTimers({ now: inIndia('2026-06-01T12:00') });
  expect(summarizeOperatingHours(hours)).toBe(english);
  expect(summarizeOperatingHours(hours, 'hi')).toEqual(hindi instanceof RegExp ? expect.stringMatching(hindi) : hindi);
});

test.each([
  [['Fri', 'Mon', 'Wed'], 'Mon, Wed, Fri', 'सोम, बुध, शुक्र'],
  [['Sat', 'Mon', 'Fri', 'Thu'], 'Mon, Thu–Sat', 'सोम, गुरु–शनि'],
  [{}, '', ''],
])('a doctor’s days in the order of the week: %j', (days, english, hindi) => {
  expect([doctorDays(days), doctorDays(days, 'hi')]).toEqual([english, hindi]);
});
