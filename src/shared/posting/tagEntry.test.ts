/*
 * Checks how typed text becomes tags under fixed limits, first one entry at a time, then with
 * commas and new lines in it.
 */
import { expect, test } from 'vitest';
import { typedTags, withTag } from './tagEntry';

const LIMITS = { max: 5, minLen: 2, maxLen: 40 };

test.each([
  ['  Street   food ', ['Street food']],
  ['x', undefined],
  ['   ', undefined],
  ['a'.repeat(45), ['a'.repeat(40)]],
  ['चाय', ['चाय']],
])('the entry %j gives %j', (entry, tags) => {
  expect(withTag([], entry, LIMITS)).toEqual(tags);
});

test('no tag stands twice, and none beyond the last', () => {
  // Case and doubled spaces make no new tag, and the spelling already held is kept.
  expect(withTag(['Street food'], ' STREET  FOOD', LIMITS)).toEqual(['Street food']);
  expect(withTag(['a1', 'a2', 'a3', 'a4', 'a5'], 'a6', LIMITS)).toBeUndefined();
});

// From four tags only 'one' still fits, and 'two' is dropped. ' three' is the rest, as no comma
// follows it.
test.each([
  [[], 'one, two, three', ['one', 'two'], ' three'],
  [['a1', 'a2', 'a3', 'a4'], 'one, two, three', ['a1', 'a2', 'a3', 'a4', 'one'], ' three'],
  [['one'], 'One,', ['one'], ''],
  [[], 'one\ntw', ['one'], 'tw'],
  [[], 'one two', [], 'one two'],
])('to %j somebody types %j', (tags, typed, all, rest) => {
  expect(typedTags(tags, typed, LIMITS)).toEqual({ tags: all, rest });
});
