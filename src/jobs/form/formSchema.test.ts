/*
 * Pins down how a job form is read: which widget a field gets, which fields are required or shown,
 * where words come from, and what the profile may fill in. The last test runs whole answers
 * through givenAnswers, which builds on those same helpers. Schemas and hints are written inline,
 * so each expectation can be traced from the data beside it.
 */
import { expect, test } from 'vitest';
import type { FormSchema } from '@/constants/jobs/formSchema';
import { autofill, computeRequired, isShown, optionsOf, widgetOf, wordsOf } from './formSchema';
import { givenAnswers } from './givenAnswers';

// The first row has both an enum of its own and one on its items: the field's own must win. The
// fourth lacks max, so it is no pay range and falls back to VoiceField.
test.each([
  [{ type: 'array', enum: ['a'], items: { enum: ['b'] } }, {}, 'BubblePicker'],
  [{ type: 'array', items: { enum: ['b'] } }, {}, 'ChipMulti'],
  [{ type: 'object', properties: { min: {}, max: {} } }, {}, 'PaySlider'],
  [{ type: 'object', properties: { min: {} } }, {}, 'VoiceField'],
  [{ type: 'boolean' }, { 'ui:widget': 'DocCapture' }, 'DocCapture'],
  [null, {}, 'VoiceField'],
])('widgetOf %j with the hints %j is %s', (field, hints, widget) => {
  expect(widgetOf(field, hints)).toBe(widget);
});

test('a rule makes fields required while its answers hold, and a hint hides them', () => {
  const schema: FormSchema = JSON.parse(`{"required": ["pay"], "allOf": [
    {"then": {"required": ["shift"]}},
    {"if": {"properties": {"drives": {"const": true}, "vehicle": {"enum": ["car"]}}}, "then": {"required": ["licence"]}}
  ]}`);
  // The rule without an "if" holds for any answers, which is why 'shift' is in both results.
  expect([...computeRequired(schema, { drives: true, vehicle: 'car' })]).toEqual(['pay', 'shift', 'licence']);
  // Answers are compared strictly: the text 'true' is not the constant true, so the licence is not
  // asked for.
  expect([...computeRequired(schema, { drives: 'true', vehicle: 'car' })]).toEqual(['pay', 'shift']);
  const hints = { 'ui:dependsOn': { field: 'drives', equals: true } };
  expect([isShown(hints, { drives: true }), isShown(hints, {})]).toEqual([true, false]);
});

test("labels come from the form, else from the app's texts, else from the key", () => {
  const schema = { i18n_keys: { load: { en: 'Load', help_en: 'In kg' } } };
  // No Hindi is given for this key, so both label and help fall back to the form's English.
  expect(wordsOf('load', schema, {}, 'hi')).toEqual({ label: 'Load', help: 'In kg' });
  expect(['shift', 'floor_number'].map((key) => wordsOf(key, schema, {}, 'hi').label)).toEqual([
    'शिफ़्ट',
    'Floor Number',
  ]);
  // The number 1 finds its label under the key '1', since values are turned into text before the
  // lookup.
  const options = optionsOf([1, 'This Week', 'two_wheeler'], { 'ui:enumLabels': { 1: { hi: 'एक' } } }, 'hi');
  expect(options.map(({ label }) => label)).toEqual(['एक', 'इसी हफ़्ते', 'Two Wheeler']);
});

test("autofill takes only the form's unanswered fields from the profile", () => {
  const schema = { properties: { shift: {}, drives: {}, pay: {} } };
  // The answered false survives the profile's true, city is dropped because the form has no such
  // field, and pay is left out because neither side has it.
  expect(autofill(schema, { drives: false }, { shift: 'day', drives: true, city: 'Agra' })).toEqual({
    shift: 'day',
    drives: false,
  });
});

test('readers of a job read each answer as the employer has chosen it, and none that its form no longer asks for', () => {
  const schema_json = {
    i18n_keys: { vehicle: { hi: 'गाड़ी किसकी होगी?' } },
    properties: {
      vehicle: { enum: ['own'] },
      fuel_paid: { type: 'boolean' },
      days: { type: 'array', items: { enum: ['sun', 'mon'] } },
      pay: { type: 'object', properties: { min: {}, max: {} } },
      area: {},
      note: {},
      licence: {},
    },
  };
  const ui_json = {
    vehicle: { 'ui:enumLabels': { own: { hi: 'वर्कर की अपनी' } } },
    days: { 'ui:enumLabels': { sun: { hi: 'रविवार' }, mon: { hi: 'सोमवार' } } },
    area: { 'ui:widget': 'NeighborhoodPicker' },
    licence: { 'ui:dependsOn': { field: 'vehicle', equals: 'provided' } },
  };
  const pay = { min: 500, max: 700, unit: 'per_day' };
  const answers = {
    ...{ vehicle: 'own', fuel_paid: false, days: ['sun', 'mon'], pay, area: 'katra', note: 'own_words', licence: 'x' },
  };
  const areas = { labelOf: (id: string) => `${id}!` };
  // Seven answers go in and six come out: the licence depends on the vehicle being 'provided', but
  // it is 'own'.
  const given = givenAnswers({ schema_json, ui_json, answers }, 'hi', areas);
  // 'own_words' stays as typed. Treated as an option it would have become 'Own Words'.
  expect(given.map(({ value }) => value)).toEqual([
    ...['वर्कर की अपनी', 'नहीं', 'रविवार, सोमवार', '₹500–700/दिन', 'katra!', 'own_words'],
  ]);
  expect(given[0]?.label).toBe('गाड़ी किसकी होगी?');
});
