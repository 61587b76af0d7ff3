import { expect, test } from 'vitest';
import type { FormSchema } from '@/constants/jobs/formSchema';
import { autofill, computeRequired, isShown, optionsOf, widgetOf, wordsOf } from './formSchema';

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
  expect([...computeRequired(schema, { drives: true, vehicle: 'car' })]).toEqual(['pay', 'shift', 'licence']);
  expect([...computeRequired(schema, { drives: 'true', vehicle: 'car' })]).toEqual(['pay', 'shift']);
  const hints = { 'ui:dependsOn': { field: 'drives', equals: true } };
  expect([isShown(hints, { drives: true }), isShown(hints, {})]).toEqual([true, false]);
});

test("labels come from the form, else from the app's texts, else from the key", () => {
  const schema = { i18n_keys: { load: { en: 'Load', help_en: 'In kg' } } };
  expect(wordsOf('load', schema, {}, 'hi')).toEqual({ label: 'Load', help: 'In kg' });
  expect(['shift', 'floor_number'].map((key) => wordsOf(key, schema, {}, 'hi').label)).toEqual([
    'शिफ़्ट',
    'Floor Number',
  ]);
  const options = optionsOf([1, 'This Week', 'two_wheeler'], { 'ui:enumLabels': { 1: { hi: 'एक' } } }, 'hi');
  expect(options.map(({ label }) => label)).toEqual(['एक', 'इसी हफ़्ते', 'Two Wheeler']);
});

test("autofill takes only the form's unanswered fields from the profile", () => {
  const schema = { properties: { shift: {}, drives: {}, pay: {} } };
  expect(autofill(schema, { drives: false }, { shift: 'day', drives: true, city: 'Agra' })).toEqual({
    shift: 'day',
    drives: false,
  });
});
