/*
 * Interprets a job form's schema and its display hints without keeping any state. Answers decide
 * which fields are shown and which are required, while labels and options are looked up from the
 * most specific source to the most general. Screens that ask and code that reads answers back can
 * share these functions, so a change here affects both.
 */
import type { FieldSchema, FormSchema, Hints, Plain, Rule } from '@/constants/jobs/formSchema';
import type { Lang } from '@/design/language/language';
import { findText } from '@/design/texts/jobs';
import type { Option } from './choices';

export type Answers = Record<string, unknown>;

/**
 * A hint beats whatever the type suggests, and a field's own enum is tested before its type, so a
 * boolean with an enum is still a BubblePicker.
 */
export function widgetOf(field: FieldSchema | null, hints: Hints): string {
  if (hints['ui:widget']) return hints['ui:widget'];
  if (Array.isArray(field?.enum)) return 'BubblePicker';
  if (field?.type === 'array' && field.items?.enum) return 'ChipMulti';
  if (field?.type === 'object' && field.properties?.min && field.properties.max) return 'PaySlider';
  return field?.type === 'boolean' ? 'BubblePicker' : 'VoiceField';
}

export const isShown = ({ 'ui:dependsOn': condition }: Hints, answers: Answers) =>
  !condition || answers[condition.field] === condition.equals;

export function computeRequired(schema: FormSchema, answers: Answers): Set<string> {
  // Every condition of a rule must hold. With no "if" the list is empty, and every() on an empty
  // list is true, so the rule applies.
  const applies = (rule: Rule) =>
    Object.entries(rule.if?.properties ?? {}).every(
      ([key, wanted]) =>
        (!('const' in wanted) || answers[key] === wanted.const) && (!wanted.enum || wanted.enum.includes(answers[key])),
    );
  return new Set([
    ...(schema.required ?? []),
    ...(schema.allOf ?? []).filter(applies).flatMap((rule) => rule.then?.required ?? []),
  ]);
}

/** The answers, with those that are missing taken from the profile. */
export function autofill(schema: FormSchema, answers: Answers, profile: Answers): Answers {
  // ?? passes over null and undefined alone, so false, 0 and an empty text count as answered.
  const filled = Object.keys(schema.properties ?? {}).map((key) => [key, answers[key] ?? profile[key] ?? null]);
  return { ...answers, ...Object.fromEntries(filled.filter(([, answer]) => answer !== null)) };
}

const humanised = (name: string) => name.replaceAll('_', ' ').replace(/\b\w/g, (first) => first.toUpperCase());

/**
 * The chain uses ||, so an empty text falls through to the next source as a missing one does.
 */
export function wordsOf(key: string, schema: FormSchema, hints: Hints, lang: Lang) {
  const own = schema.i18n_keys?.[key] ?? {};
  return {
    label: hints['ui:title'] || own[lang] || own.en || findText(`mf_key_${key}`, lang) || humanised(key),
    help: hints['ui:help'] || own[`help_${lang}`] || own.help_en,
  };
}

export function optionsOf(values: Plain[], hints: Hints, lang: Lang): Option[] {
  return values.map((value) => {
    const name = String(value);
    const own = hints['ui:enumLabels']?.[name] ?? {};
    // 'This Week' is looked up as mf_opt_this_week.
    const known = findText(`mf_opt_${name.toLowerCase().replace(/[^a-z0-9]+/g, '_')}`, lang);
    return { value, label: own[lang] || own.en || own.hi || known || humanised(name) };
  });
}
