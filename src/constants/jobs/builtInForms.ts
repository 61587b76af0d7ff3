/**
 * Builds the fallback job forms as pairs of a JSON Schema, which says what an answer may be, and a
 * UI map, which picks the widget per property. The two halves meet by property name alone, so
 * renaming a property means renaming it in both.
 */
const oneOf = (...values: string[]) => ({ type: 'string', enum: values });
/**
 * One object shared by pay.min, pay.max and expected_pay, so mutating it through one changes all
 * three. Zero passes, while -1 and 1.5 do not.
 */
const wholeNumber = { type: 'integer', minimum: 0 };
const bubbles = { 'ui:widget': 'BubblePicker' };

/** The questions of a category for which the operators have published none. */
export const DEFAULT_EMPLOYER_SCHEMA = {
  schema_json: {
    title: 'Post a job',
    type: 'object',
    required: ['shift', 'pay', 'neighborhood'],
    properties: {
      shift: oneOf('morning', 'day', 'evening', 'night', 'flexible'),
      experience: oneOf('fresher', '0_2', '2_5', '5_plus'),
      pay: {
        type: 'object',
        required: ['min', 'max', 'unit'],
        properties: { min: wholeNumber, max: wholeNumber, unit: oneOf('per_hour', 'per_day', 'per_month', 'per_task') },
      },
      neighborhood: { type: 'string' },
      when: oneOf('today', 'tomorrow', 'this_week', 'this_month', 'flexible'),
    },
  },
  ui_json: {
    shift: bubbles,
    experience: bubbles,
    pay: { 'ui:widget': 'PaySlider' },
    neighborhood: { 'ui:widget': 'NeighborhoodPicker' },
    when: bubbles,
  },
  eligibility: {},
  i18n_keys: {},
};

/**
 * Only the start time is required, so an application without pay or cover line still validates.
 */
export const DEFAULT_SEEKER_SCHEMA = {
  schema_json: {
    title: 'Apply',
    type: 'object',
    required: ['when_can_start'],
    properties: {
      when_can_start: oneOf('now', 'today', 'tomorrow', 'this_week', 'flexible'),
      expected_pay: wholeNumber,
      cover_line: { type: 'string', maxLength: 280 },
    },
  },
  ui_json: {
    when_can_start: bubbles,
    expected_pay: { 'ui:widget': 'VoiceField', 'ui:numeric': true },
    cover_line: { 'ui:widget': 'VoiceField', 'ui:multiline': true },
  },
  eligibility: {},
  i18n_keys: {},
};
