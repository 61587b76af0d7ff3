/*
 * Tests the phrase lookup on a small table, then `modT` and the real phrases, where each numbered
 * gap has to return in the Hindi.
 */
import { expect, it } from 'vitest';
import { phrases } from '../texts/moderation/phrases';
import { setModLang } from './language';
import { modT, phraseBook } from './phrases';

/**
 * `{1}` is what the first gap caught and `{0}` the whole English text. `{3}` has no third gap to
 * draw on and becomes empty.
 */
const translate = phraseBook({
  '{} open': '{1} खुले',
  'Vote on {} open': '{1} खुले पर वोट',
  '{} of {} (net)': '{2} में से {1}{3} · {0}',
  ' Two   words ': 'दो शब्द',
  '{#}m': '{1} मिनट',
});

// In '1 of 2 of 3 (net)' the first gap takes as little as it can, '1', which leaves '2 of 3' to
// the second.
it.each([
  ['Vote on 3 open', '3 खुले पर वोट'],
  ['3 open', '3 खुले'],
  [' open', undefined],
  ['1 of 2 of 3 (net)', '2 of 3 में से 1 · 1 of 2 of 3 (net)'],
  ['1 of 2 net', undefined],
  ['Two\n words', 'दो शब्द'],
  ['Two words more', undefined],
  ['Spam', undefined],
  ['Vote on two words open', 'दो शब्द खुले पर वोट'],
  ['Asha · 5m · 3 open', 'Asha · 5 मिनट · 3 खुले'],
])('finds "%s" as "%s"', (english, hindi) => {
  expect(translate(english)).toBe(hindi);
});

it('turns known English into Hindi and leaves everything else as it is', () => {
  expect(modT('  Try \n again ')).toBe('  फिर कोशिश करें ');
  expect(modT('Recording 3 decisions…')).toBe('3 फ़ैसले दर्ज हो रहे हैं…');
  for (const other of ['Nobody knows this', 'रद्द करें', '42', '', 42, null, undefined]) expect(modT(other)).toBe(other);
  expect(modT('Cancel', 'en')).toBe('Cancel');
  setModLang('en');
  expect(modT('Cancel')).toBe('Cancel');
  setModLang('mr');
  expect(modT('Cancel')).toBe('रद्द करें');
});

it('puts every value of an English phrase into the Hindi', () => {
  for (const [english, hindi] of Object.entries(phrases)) {
    const gaps = english.split(/\{#?\}/).slice(1);
    // Sorted, because Hindi word order may differ. Two gaps demand exactly `{1}` and `{2}`, once
    // each.
    expect(hindi.match(/\{\d\}/g)?.sort() ?? [], english).toEqual(gaps.map((_, i) => `{${i + 1}}`));
  }
});
