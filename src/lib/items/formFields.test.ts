/*
 * Checks the rules of the listing form: when a question shows, what is wrong with an answer, and
 * what is counted, filled in and stored. The first tables try single rules and fields, and the
 * last group follows one question that depends on another.
 */
import { describe, expect, it } from 'vitest';
import {
  applyDefaults,
  type FormValues,
  type MagicFormField,
  type MagicFormRule,
  magicFormProgress,
  matchesRule,
  problemOfEdit,
  pruneHiddenValues,
  validateMagicForm,
} from './formFields';

// `in` compares strictly, so '3' isn't 3, while `eq` compares as text. An empty text passes `gte:
// 0` because it converts to 0, but undefined converts to NaN. With both `gte` and `lte` only the
// first is tested, so 5 passes; the nested `all` shows how a range is written.
it.each<[MagicFormRule, FormValues[string], boolean]>([
  [{ truthy: true }, false, false],
  [{ truthy: true }, 0, true],
  [{ falsy: true }, '  ', true],
  [{ in: ['Semi', 'Full'] }, ['Full', 'AC'], true],
  [{ in: [3] }, '3', false],
  [{ not_in: ['Semi'] }, [], false],
  [{ not_in: ['Semi'] }, 'Full', true],
  [{ gte: 0 }, '', true],
  [{ gte: 0 }, undefined, false],
  [{ gte: 1, lte: 2 }, 5, true],
  [{ eq: 3 }, '3', true],
  [{ any: [] }, 1, false],
  [{ all: [{ key: 'a', gte: 1 }, { any: [{ key: 'a', lte: 2 }] }] }, 5, false],
])('matchesRule %j on %j is %s', (rule, a, matches) => {
  expect(matchesRule({ key: 'a', ...rule }, { a })).toBe(matches);
});

// A limit of 0 counts as a limit, and an optional question isn't checked even when its answer is
// no number.
it.each<[Partial<MagicFormField>, FormValues[string], string | undefined]>([
  [{ type: 'boolean' }, false, undefined],
  [{ type: 'boolean' }, null, 'Answer: A'],
  [{}, '  ', 'A is needed'],
  [{ type: 'number' }, '12.5.1', 'A must be a number'],
  [{ type: 'money', min: 5 }, '4', 'A must be at least 5'],
  [{ type: 'counter', max: 0 }, 1, 'A must be at most 0'],
  [{ type: 'date' }, '2026-3-31', 'A should look like 2026-03-31'],
  [{ type: 'number', required: false }, 'x', undefined],
])('validateMagicForm of %j answered %j says %s', (field, a, message) => {
  expect(validateMagicForm([{ key: 'a', label: 'A', required: true, ...field }], { a }).a).toBe(message);
});

// Only corrected questions are checked: in the last row `area` is required but absent, and so no
// problem.
it.each([
  [{ area: '0' }, 'Area must be at least 1'],
  [{ area: '' }, 'Area is needed'],
  [{ floor: 2 }, undefined],
])('the correction %j has the problem %j', (values, problem) => {
  const fields = [{ key: 'area', label: 'Area', type: 'number', required: true, min: 1 }, { key: 'floor' }];
  expect(problemOfEdit(fields, values, 'en')).toBe(problem);
});

describe('a question that its rule hides', () => {
  const fields = [
    { key: 'food', type: 'boolean', required: true },
    { key: 'meals', required: true, default: 'Two', show_if: { key: 'food', truthy: true } },
  ];

  it('is neither checked, counted nor stored', () => {
    expect(validateMagicForm(fields, { food: false })).toEqual({});
    // Without food only one question applies and it is answered, 1 of 1; with food the meals are
    // still open, 1 of 2.
    expect([false, true].map((food) => magicFormProgress(fields, { food }))).toEqual([1, 0.5]);
    // `false` is an answer and is kept; `stray` goes because no field has that key.
    expect(pruneHiddenValues(fields, { food: false, meals: 'Two', stray: 1 })).toEqual({ food: false });
  });

  it('gets its default unless it was cleared', () => {
    // Undefined means never answered and takes the default; null means cleared and stays.
    expect([{}, { meals: null }].map((values) => applyDefaults(fields, values).meals)).toEqual(['Two', null]);
  });
});
