/*
 * Checks which texts the two parsers refuse, with which words, and what they hand back when they
 * accept.
 */
import { expect, test } from 'vitest';
import { parseFormDocuments, parseRatingParameters } from './editorRules';

/**
 * Builds parameters with the keys k0, k1 and so on. An undefined weight vanishes in
 * JSON.stringify, which yields an item without one.
 */
const weighted = (...weights: unknown[]) =>
  JSON.stringify(weights.map((weight, place) => ({ key: `k${place}`, label_en: 'Label', weight })));

// Cases about count, shared keys and sign use weights that sum to 100, so the sum can't be what
// refuses them: 110 and -10, for example, fail only for the sign.
test.each([
  ['', 'Bad JSON'],
  ['{}', 'must be a JSON array'],
  [weighted(100), 'between 2 and 6'],
  [weighted(10, 10, 10, 10, 20, 20, 20), 'between 2 and 6'],
  ['[null, {"key": "a", "label_en": "A"}]', 'needs a key and a label_en'],
  [weighted(50, 50).replace('k1', 'k0'), 'share a key'],
  [weighted(110, -10), '0 or more'],
  [weighted(33, 33, 33), 'add up to 99.'],
])('parseRatingParameters refuses %s', (text, words) => {
  expect(JSON.stringify(parseRatingParameters(text))).toContain(words);
});

// A numeric text, decimals and a missing weight all pass, and none is rewritten in the result.
test.each([weighted(33, '33', 34), weighted(0.1, 64.1, 35.8), weighted(100, undefined)])(
  'parseRatingParameters keeps %s as it is',
  (text) => expect(parseRatingParameters(text)).toEqual({ parameters: JSON.parse(text) }),
);

test('parseFormDocuments reads an empty text as an empty object, and names the document that is none', () => {
  expect(parseFormDocuments({ schema_json: ' ', ui_json: '{"a": 1}' })).toEqual({ schema_json: {}, ui_json: { a: 1 } });
  // The first three are valid JSON but no objects, the last doesn't parse.
  for (const ui_json of ['[]', 'null', '3', '{'])
    expect(parseFormDocuments({ schema_json: '{}', ui_json })).toEqual({ error: expect.stringMatching(/^ui_json: /) });
});
