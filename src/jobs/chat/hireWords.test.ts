import { expect, test } from 'vitest';
import { getChatProfile, getQuickReplies } from './hireChatProfiles';
import { answerLines, formatPay, ringRefusal, urgentReceiptLabel } from './hireWords';

test.each([
  [849, 'per_day', 'en', '₹8 Per Day'],
  [850, 'per_day', 'hi', '₹9 प्रति दिन'],
  [25_000, 'per_visit', 'en', '₹250 per visit'],
  [1_500_000, 'per_week', 'en', '₹15,000 per_week'],
  [50_000, null, 'en', '₹500'],
  [0, 'per_day', 'en', '—'],
])('%i paise %s in %s read as %s', (paise, unit, lang, words) => {
  expect(formatPay(paise, unit, lang)).toBe(words);
});

test('answers are listed by their labels, without ids and empty ones', () => {
  const answers = { urgency: 'no_rush', includes_meals: true, gate_colour: ' red ', user_id: 'x', subject: ' ' };
  expect(answerLines(answers, 'en').map(({ label, value }) => `${label}: ${value}`)).toEqual([
    'Urgency: No Rush',
    'Meals included?: Yes',
    'Gate colour: red',
  ]);
});

test.each(['IT & Software', 'legal & admin', 'constructor', '', null])(
  'the group %j has the general profile',
  (group) => {
    expect(getChatProfile(group)).toBe(getChatProfile('Others'));
    expect(getQuickReplies(group, 'hi')[0]).toBe('कब शुरू करेंगे?');
  },
);

test.each([
  ['cooldown 42', /wait 42 seconds/],
  ['cooldown', /wait 60 seconds/],
  ['limit_reached', /3 times/],
  ['daily_cap_reached', /10 times/],
  ['Failed to fetch', /wasn't sent/],
])('a ring refused with %s says why', (said, words) => {
  expect(ringRefusal(said, 'en')[1]).toMatch(words);
});

test('a ring that was delivered and seen reads as seen', () => {
  const at = '2030-01-01T10:00:00Z';
  expect(urgentReceiptLabel({ status: 'ringing', seen_at: at, delivered_at: at, callback_at: null }, 'en')).toMatch(
    /seen/,
  );
});
