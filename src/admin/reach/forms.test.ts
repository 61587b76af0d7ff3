/*
 * Checks the rules behind the broadcast and offer forms by calling their functions directly,
 * without drawing a screen or sending anything. It covers targets and confirmation words, offer
 * audiences and problems, the order of quiz targets and shortened counts. Both forms export a
 * `problemOf`, so the one for broadcasts is imported under another name.
 */
import { expect, test } from 'vitest';
import { type Aim, problemOf as broadcastProblem, confirmationOf, EVERYBODY, targetOf } from './compose/broadcastForm';
import { fmtNum } from './formats';
import { audienceOf, filterOf, formOf, type OfferForm, problemOf, summaryOf } from './offers/offerForm';
import { tidyTargets, toggleValue } from './offers/quizTargets';

test('a broadcast sends only the place of its mode, and an unreadable age stops it', () => {
  // Has more filled in than any single place mode uses, so leftovers would show up in the result.
  const aim: Aim = {
    ...EVERYBODY,
    city: { id: 'agra', name: 'Agra' },
    neighborhood: { id: 'taj', name: 'Taj' },
    minAge: '0',
  };
  expect(targetOf({ ...aim, mode: 'city' })).toEqual({ mode: 'city', cityId: 'agra' });
  expect(targetOf({ ...aim, mode: 'segment' }).filter).toEqual({ city_id: 'agra', neighborhood_id: 'taj', min_age: 0 });
  // '3o' ends in a letter, not a zero. City mode doesn't read ages, so there the same text is no
  // problem.
  expect(broadcastProblem({ ...aim, mode: 'segment', maxAge: '3o' })?.[0]).toBe('Invalid age');
  expect(broadcastProblem({ ...aim, mode: 'city', maxAge: '3o' })).toBeNull();
});

// Each part is laid over `EVERYBODY`, so the first case is a segment without conditions.
test.each<[string, Partial<Aim>]>([
  ['ALL users', {}],
  ['Agra, Taj', { city: { id: 'agra', name: 'Agra' }, neighborhood: { id: 'taj', name: 'Taj' } }],
  ['Agra, age 60 or older', { city: { id: 'agra', name: 'Agra' }, minAge: '60' }],
  ['ages 18 to 30', { minAge: '18', maxAge: '30' }],
])('before a segment gets a broadcast, the question names it: %s', (words, aim) => {
  const broadcast = { title: 'Chai', body: 'Free', category: 'system', priority: 'normal' } as const;
  // The line break at the end proves that nothing follows the estimate on that line.
  expect(confirmationOf({ ...EVERYBODY, ...aim, mode: 'segment' }, broadcast, 7)).toContain(
    `Send "Chai" to segment: ${words} (~7 eligible)\n`,
  );
});

test('a deep link that opens nothing is told before everybody gets it', () => {
  const asked = (deepLink: string) =>
    confirmationOf(EVERYBODY, { title: 'Chai', body: 'Free', category: 'system', priority: 'normal', deepLink }, 7);
  // The surrounding spaces are trimmed, and the line break right after the path shows that no
  // warning was added. '/event' lacks the last letter and gets one.
  expect(asked(' /events ')).toContain('Deep link: /events\n');
  expect(asked('/event')).toContain('Deep link: /event (opens no screen: a tap leads to Home)\n');
  expect(asked(' ')).not.toContain('Deep link');
});

test('level 0 is a filter, age 0 is none', () => {
  expect([filterOf(audienceOf()), summaryOf(audienceOf())]).toEqual([{}, 'Everyone in this area']);
  // A minimum age of '0' is left out of the filter but still named in the summary, while level 0
  // is kept in both.
  const audience = { ...audienceOf(), level: 0, ageMin: '0', ageMax: '60' };
  expect(filterOf(audience)).toEqual({ verification_level_min: 0, age_max: 60 });
  expect(summaryOf(audience)).toBe('L0+ verified · age 0–60');
});

// The base offer in the test body is valid, and each case changes just the fields it names. ' ab '
// has two letters once trimmed, nine characters are too few for a body, and a window must not end
// at the moment it starts.
test.each<[Partial<OfferForm>, string | undefined]>([
  [{}, undefined],
  [{ title: ' ab ' }, 'Title too short'],
  [{ body: '123456789' }, 'Body too short'],
  [{ cityId: '' }, 'Pick a city'],
  [{ validFrom: new Date(5), validUntil: new Date(5) }, 'Invalid window'],
])('an offer with %j: %s', (part, title) => {
  // `?.` turns the null of an offer without a problem into undefined, which the first case
  // expects.
  expect(problemOf({ ...formOf(), title: 'Chai', body: 'Free all day', cityId: 'agra', ...part })?.[0]).toBe(title);
});

test('a question keeps its place while it has values, and goes last when it is picked anew', () => {
  const size = { key: 'SIZE', question_en: 'Size?', answer_type: 'int' } as const;
  // The entry without a `question_key` doesn't appear in the results below, while 'GONE' stays
  // although no known question is passed for it.
  const stored = tidyTargets([
    { question_key: 'SIZE', values: [4] },
    { values: ['x'] },
    { question_key: 'GONE', values: ['y'] },
  ]);
  // Toggles the values one after another, starting from `stored` each time.
  const picks = (...values: string[]) =>
    values
      .reduce((targets, value) => toggleValue(targets, size, value), stored)
      .map((one) => `${one.question_key} ${one.values}`);
  expect(picks('5')).toEqual(['SIZE 4,5', 'GONE y']);
  // The first '4' removes the only value and with it the question. The second adds the question
  // again, now behind 'GONE'.
  expect(picks('4', '4')).toEqual(['GONE y', 'SIZE 4']);
});

test('counts are shortened with halves going up', () => {
  // 1150 is 11.5 tenths of a thousand and rounds to 12, hence 1.2K. Text that is no number counts
  // as 0. The arrow function keeps the index that `map` passes from being taken for the options.
  expect([999, 1000, 1150, 1_260_000, 'x'].map((value) => fmtNum(value))).toEqual(['999', '1.0K', '1.2K', '1.3M', '0']);
});
