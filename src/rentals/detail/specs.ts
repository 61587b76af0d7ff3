import type { Glyph } from '@/design/theme/icons';
import { formatDate } from '@/lib/values/dates';
import { formatRupees } from '@/lib/values/numbers';
import { quickFieldFor } from '../quickFields';
import { fromDay } from './calendar';

type Field = {
  key: string;
  label?: string;
  type?: string;
  unit?: string;
  group?: string;
  options?: unknown[];
  label_hi?: string;
  group_hi?: string;
  options_hi?: string[];
};
export type SpecSchema = { fields?: Field[]; cardSpecs?: string[] } | null;
export type Answers = Record<string, unknown> | null | undefined;
export type FormattedSpec =
  { kind: 'bool'; value: boolean } | { kind: 'chips'; value: string[] } | { kind: 'text'; value: string };
export type SpecRow = { key: string; label: string; spec: FormattedSpec };

/** What the posting form keeps among the answers for its own use, or what the page shows elsewhere. */
const HIDDEN_SPEC_KEYS = [
  ...['pricing_unit', 'subcategory_id', 'schema_version', 'total_fee_nc', 'fee_per_month_nc', 'duration_months'],
  ...['late_fee_per_day_rupees', 'pickup_location', 'description', 'house_rules', 'portfolio_note', 'daily_rate'],
  ...['monthly_rate', 'custom_name'],
];

const GROUP_ICONS: [RegExp, Glyph][] = [
  [/propert|home|space|studio|shop|venue|godown|slot/i, 'business-outline'],
  [/food|meal/i, 'restaurant-outline'],
  [/rule|who can|tenant/i, 'people-outline'],
  [/includ|what you get|amenit|bag|gear/i, 'cube-outline'],
  [/term|charge|money/i, 'document-text-outline'],
  [/paper|licence|legal/i, 'shield-checkmark-outline'],
  [/safety|trust|hygien|handover/i, 'medkit-outline'],
  [/vehicle|car|bike|machine|console|kit|lens|drone/i, 'construct-outline'],
  [/deliver|logistic|setup|transport|access/i, 'car-outline'],
  [/service|work|when/i, 'briefcase-outline'],
];

const iconForGroup = (name: string): Glyph => GROUP_ICONS.find(([pieces]) => pieces.test(name))?.[1] ?? 'list-outline';

const SPELLINGS = { Ac: 'AC', Bhk: 'BHK', Id: 'ID', Puc: 'PUC', Rc: 'RC', Km: 'km', Sqft: 'sq ft' };

export const titleCase = (key: string) =>
  Object.entries(SPELLINGS).reduce(
    (label, [word, spelt]) => label.replace(new RegExp(`\\b${word}\\b`), spelt),
    key.replace(/_/g, ' ').replace(/\b\w/g, (first) => first.toUpperCase()),
  );

const isEmpty = (answer: unknown) =>
  answer == null || (Array.isArray(answer) ? answer.length === 0 : String(answer).trim() === '');

export function formatValue(field: Field | undefined, answer: unknown, lang: string): FormattedSpec {
  const type = field?.type;
  // A choice is stored in English, whatever language it was made in.
  const worded = (choice: unknown) =>
    (lang === 'hi' && field?.options_hi?.[field.options?.indexOf(choice) ?? -1]) || String(choice);
  if (type === 'boolean' || typeof answer === 'boolean') return { kind: 'bool', value: answer === true };
  if (type === 'multiselect' || Array.isArray(answer))
    return { kind: 'chips', value: [answer].flat().flatMap((choice) => (isEmpty(choice) ? [] : worded(choice))) };

  const number = Number(answer);
  const isNumber = Number.isFinite(number);
  let value = worded(answer);
  if (type === 'date' && /^\d{4}-\d\d-\d\d$/.test(value)) value = formatDate(fromDay(value), lang) || value;
  if (type === 'money' && isNumber) value = formatRupees(Math.round(number));
  if (type === 'number' || type === 'counter') {
    if (isNumber && field?.key !== 'year') value = new Intl.NumberFormat('en-IN').format(number);
    if (field?.unit && field.unit !== '₹') value += ` ${field.unit}`;
  }
  return { kind: 'text', value };
}

function rowOf(key: string, ofSchema: Field | undefined, answer: unknown, lang: string): SpecRow {
  const field: Field | undefined = ofSchema ?? quickFieldFor(key);
  return {
    key,
    label: (lang === 'hi' && field?.label_hi) || field?.label || titleCase(key),
    spec: formatValue(field, answer, lang),
  };
}

/** The answers under the schema's group names, and those that it has no question for. */
export function groupSpecs(schema: SpecSchema, answers: Answers, lang: string) {
  const handled = new Set(HIDDEN_SPEC_KEYS);
  const groups = new Map<string, SpecRow[]>();
  for (const field of schema?.fields ?? []) {
    if (!field.key || handled.has(field.key)) continue;
    handled.add(field.key);
    const answer = answers?.[field.key];
    const name = field.group ?? '';
    if (!isEmpty(answer)) groups.set(name, [...(groups.get(name) ?? []), rowOf(field.key, field, answer, lang)]);
  }
  const others = Object.entries(answers ?? {})
    .filter(([key, answer]) => !handled.has(key) && !isEmpty(answer))
    .map(([key, answer]) => rowOf(key, undefined, answer, lang));
  const worded = (name: string) =>
    (lang === 'hi' && schema?.fields?.find(({ group }) => group === name)?.group_hi) || name;
  return {
    groups: [...groups].map(([name, rows]) => ({ name: worded(name), icon: iconForGroup(name), rows })),
    others,
  };
}

/** The answers that everybody sees, paid or not. A "no" is no selling point and is left out. */
export function keyFacts(schema: SpecSchema, answers: Answers, lang: string, limit = 4) {
  const fields = new Map(schema?.fields?.map((field) => [field.key, field]));
  return (schema?.cardSpecs ?? [])
    .filter((key) => !isEmpty(answers?.[key]))
    .map((key) => {
      const { label, spec } = rowOf(key, fields.get(key), answers?.[key], lang);
      if (spec.kind === 'bool') return { key, label, text: spec.value ? label : '' };
      return { key, label, text: spec.kind === 'chips' ? spec.value.slice(0, 2).join(', ') : spec.value };
    })
    .filter(({ text }) => text)
    .slice(0, limit);
}

/** A unit's answers in one short line. */
export function specLine(specs: unknown): string {
  if (!specs || typeof specs !== 'object' || Array.isArray(specs)) return '';
  const parts: string[] = [];
  for (const [key, value] of Object.entries(specs)) {
    if (isEmpty(value) || value === false) continue;
    if (value === true) parts.push(key.replace(/_/g, ' '));
    else if (Array.isArray(value)) parts.push(value.slice(0, 2).join(', '));
    else if (parts.push(String(value)) >= 4) break;
  }
  return parts.join(' · ');
}
