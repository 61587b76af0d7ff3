/** The questions that the backend asks about a listing, and the rules for their answers. */

export type Answer = string | number | boolean | string[] | null;
export type FormValues = Record<string, Answer | undefined>;
export type FormErrors = Record<string, string>;

/** Holds one test; a range is `all` of two rules. */
export type MagicFormRule = {
  all?: MagicFormRule[];
  any?: MagicFormRule[];
  key?: string;
  truthy?: boolean;
  falsy?: boolean;
  in?: unknown[];
  not_in?: unknown[];
  any_of?: unknown[];
  gte?: number | string | null;
  lte?: number | string | null;
  eq?: unknown;
};

export type MagicFormField = {
  key: string;
  label?: string;
  /** boolean, select, multiselect, counter, money, number, textarea or date. Anything else is one line of text. */
  type?: string;
  required?: boolean;
  options?: string[];
  /** What a reader of Hindi sees for each option. The stored answer stays the option itself. */
  options_hi?: string[];
  min?: number | null;
  max?: number | null;
  step?: number;
  unit?: string;
  placeholder?: string;
  help?: string;
  /** Two neighbours of width "half" share a row. */
  width?: string;
  group?: string;
  show_if?: MagicFormRule | null;
  default?: Answer;
  voice_input?: boolean;
};

type Fields<Field = MagicFormField> = readonly Field[] | null | undefined;
type Values = FormValues | null | undefined;

const listOf = <Field>(fields: Fields<Field>): readonly Field[] => (Array.isArray(fields) ? fields : []);

/** A text of blanks is filled, and so are `false` and 0. */
export const isUnfilled = (answer: unknown) =>
  answer === undefined || answer === null || answer === '' || (Array.isArray(answer) && answer.length === 0);

const isEmpty = (answer: unknown) => isUnfilled(typeof answer === 'string' ? answer.trim() : answer);

export function isAnswered(field: MagicFormField, values: Values): boolean {
  const answer = values?.[field.key];
  return field.type === 'boolean' ? answer !== undefined && answer !== null : !isUnfilled(answer);
}

export function matchesRule(rule: MagicFormRule | null | undefined, values?: Values): boolean {
  if (!rule || typeof rule !== 'object') return true;
  if (Array.isArray(rule.all)) return rule.all.every((member) => matchesRule(member, values));
  if (Array.isArray(rule.any)) return rule.any.some((member) => matchesRule(member, values));

  const answer = values?.[rule.key ?? ''];
  const isGiven = !isEmpty(answer);
  const isAmong = (listed: unknown[]) => [answer].flat().some((member) => listed.includes(member));
  const number = Number(answer);

  if (rule.truthy === true) return isGiven && answer !== false;
  if (rule.falsy === true) return !isGiven || answer === false;
  if (Array.isArray(rule.in)) return isGiven && isAmong(rule.in);
  if (Array.isArray(rule.not_in)) return isGiven && !isAmong(rule.not_in);
  if (Array.isArray(rule.any_of)) return isGiven && isAmong(rule.any_of);
  if (rule.gte != null) return Number.isFinite(number) && number >= Number(rule.gte);
  if (rule.lte != null) return Number.isFinite(number) && number <= Number(rule.lte);
  if (rule.eq != null) return String(answer) === String(rule.eq);
  return true;
}

export const isFieldVisible = (field: MagicFormField | null | undefined, values?: Values): boolean =>
  Boolean(field) && matchesRule(field?.show_if, values);

export const visibleFields = <Field extends MagicFormField>(fields?: Fields<Field>, values?: Values): Field[] =>
  listOf(fields).filter((field) => isFieldVisible(field, values));

/** An answer that was cleared stays cleared. */
export function applyDefaults(fields?: Fields, values?: Values): FormValues {
  const filled = { ...values };
  for (const field of listOf(fields))
    if (field?.default !== undefined && filled[field.key] === undefined) filled[field.key] = field.default;
  return filled;
}

/** What is stored: the filled answers to the questions that apply. */
export function pruneHiddenValues(fields?: Fields, values?: Values): Record<string, Answer> {
  const kept: Record<string, Answer> = {};
  for (const { key } of visibleFields(fields, values)) {
    const answer = values?.[key];
    if (answer !== undefined && !isUnfilled(answer)) kept[key] = answer;
  }
  return kept;
}

const PROBLEMS = {
  en: {
    unanswered: (label: string) => `Answer: ${label}`,
    missing: (label: string) => `${label} is needed`,
    noNumber: (label: string) => `${label} must be a number`,
    tooLow: (label: string, min: number) => `${label} must be at least ${min}`,
    tooHigh: (label: string, max: number) => `${label} must be at most ${max}`,
    noDate: (label: string) => `${label} should look like 2026-03-31`,
  },
  hi: {
    unanswered: (label: string) => `जवाब दें: ${label}`,
    missing: (label: string) => `यह भरना ज़रूरी है: ${label}`,
    noNumber: (label: string) => `${label}: सिर्फ़ अंक लिखें`,
    tooLow: (label: string, min: number) => `${label}: कम से कम ${min} लिखें`,
    tooHigh: (label: string, max: number) => `${label}: ज़्यादा से ज़्यादा ${max} लिखें`,
    noDate: (label: string) => `${label}: तारीख 2026-03-31 की तरह लिखें`,
  },
};

function problemOf(field: MagicFormField, values: Values, lang: string): string | undefined {
  const { label = '', type = '', min, max } = field;
  const say = PROBLEMS[lang === 'hi' ? 'hi' : 'en'];
  const answer = values?.[field.key];
  if (type === 'boolean') return isAnswered(field, values) ? undefined : say.unanswered(label);
  if (isEmpty(answer)) return say.missing(label);
  if (['number', 'counter', 'money'].includes(type)) {
    const number = Number(answer);
    if (!Number.isFinite(number)) return say.noNumber(label);
    if (min != null && number < min) return say.tooLow(label, min);
    if (max != null && number > max) return say.tooHigh(label, max);
  }
  if (type === 'date' && typeof answer === 'string' && !/^\d{4}-\d{2}-\d{2}$/.test(answer.trim()))
    return say.noDate(label);
}

const requiredFields = (fields: Fields, values: Values) =>
  visibleFields(fields, values).filter((field) => field.required);

/** The first problem of each required question, in the form's order. */
export function validateMagicForm(fields?: Fields, values?: Values, lang = 'en'): FormErrors {
  const errors: FormErrors = {};
  for (const field of requiredFields(fields, values)) {
    const problem = problemOf(field, values, lang);
    if (problem) errors[field.key] = problem;
  }
  return errors;
}

/** What is wrong with corrected answers, if anything. A question that was added since needn't be answered now. */
export const problemOfEdit = (fields: Fields, values: FormValues, lang: string): string | undefined =>
  Object.values(
    validateMagicForm(
      listOf(fields).filter(({ key }) => values[key] !== undefined),
      values,
      lang,
    ),
  )[0];

/** The share of required questions that are answered, from 0 to 1. */
export function magicFormProgress(fields?: Fields, values?: Values): number {
  const required = requiredFields(fields, values);
  return required.length ? required.filter((field) => isAnswered(field, values)).length / required.length : 1;
}
