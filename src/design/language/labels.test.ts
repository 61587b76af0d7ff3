/*
 * Checks the fallbacks of the label lookup and how values are filled in. The language is module
 * state that the first test changes, so its opening line relies on nothing having set it before.
 */
import { expect, it } from 'vitest';
import { A11Y_STRINGS, a11yLabel, ct, ctf, type LabelKey, setA11yLang } from './labels';

it('speaks Hindi until it is told otherwise, and ignores languages that it lacks', () => {
  expect(a11yLabel('a11y_stars', { n: 4 })).toBe('5 में से 4 स्टार');
  setA11yLang('en');
  setA11yLang('mr');
  expect(a11yLabel('a11y_close')).toBe('Close');
});

it('falls back to English, then to the key, and fills every place of a value', () => {
  A11Y_STRINGS.en.twice = '{n} and {n}';
  expect(ct('twice' as LabelKey, 'hi')).toBe('{n} and {n}');
  expect(ctf('twice' as LabelKey, 'hi', { n: 2 })).toBe('2 and 2');
  expect(ct('nowhere' as LabelKey, 'hi')).toBe('nowhere');
});
