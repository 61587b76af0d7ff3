/*
 * Words a worker's skill for display: its questions and answers, experience and pay, in English or
 * Hindi. A group name leads to its list of fields, and describeDetails walks that list, looks up
 * each answer and words it through optionLabel. The pay and experience labels stand apart from the
 * fields but share the same choice of language, and payLabel takes its unit from labelOf. Nothing
 * here keeps state.
 */
import { SKILL_FIELDS, type SkillField, type SkillOption } from '@/constants/jobs/skillFields';
import { LANGUAGE_OPTIONS, PAY_UNITS } from '@/constants/jobs/skillVocabulary';
import { CATCH_ALL_GROUP } from '@/constants/jobs/taxonomy';
import { at } from '@/design/texts/jobs';
import type { WorkerSkill } from '@/lib/api/jobs/workerSkills';
import { GROUP_BY_KEY } from '@/lib/jobs/taxonomyLookups';
import { type Amount, money } from '@/lib/values/numbers';

/**
 * English serves for other languages than 'hi', and also where the Hindi text is empty.
 */
const spoken = ({ en, hi }: { en: string; hi: string }, lang: string) => (lang === 'hi' && hi) || en;

/**
 * A missing or unknown group falls back to the catch-all questions, and to an empty list if those
 * are absent too, so callers can map over the result without a check.
 */
export const fieldsForGroup = (group?: string | null): SkillField[] =>
  SKILL_FIELDS[group ?? ''] ?? SKILL_FIELDS[CATCH_ALL_GROUP] ?? [];

/**
 * Looks in SKILL_FIELDS directly, since fieldsForGroup would hide a gap behind its fallback.
 */
export const groupsMissingFields = () => Object.keys(GROUP_BY_KEY).filter((group) => !SKILL_FIELDS[group]);

export const fieldLabel = (field: SkillField, lang = 'en') => spoken(field, lang);

/** Empty for a value that the table lacks. */
export function labelOf(options: SkillOption[], value: unknown, lang = 'en'): string {
  const option = options.find((row) => row.value === value);
  return option ? spoken(option, lang) : '';
}

/**
 * A value without an option is shown as it is stored, so 'phd' stays 'phd'. Null and undefined
 * give an empty string, which describeDetails relies on to drop the line.
 */
export const optionLabel = (field: SkillField, value: unknown, lang = 'en') =>
  labelOf(field.options ?? [], value, lang) || String(value ?? '');

export const languageNames = (codes?: string[] | null) =>
  (codes ?? []).map((code) => LANGUAGE_OPTIONS.find(({ value }) => value === code)?.label ?? code);

export type DetailLine = { id: string; label: string; value: string; isFlag?: true };

/** A skill's answers in words, in the order of its group's questions. */
export function describeDetails(group: string | null | undefined, details: unknown, lang = 'en'): DetailLine[] {
  if (!details || typeof details !== 'object') return [];
  return fieldsForGroup(group).flatMap((field): DetailLine[] => {
    const answer = (details as Record<string, unknown>)[field.id];
    const line = { id: field.id, label: fieldLabel(field, lang) };
    // Only the boolean true gives a line: false, a missing answer and the text 'true' give none.
    // An array under a toggle goes on to be worded as text below.
    if (field.kind === 'toggle' && !Array.isArray(answer))
      return answer === true ? [{ ...line, value: at('yes', lang), isFlag: true }] : [];
    // Wrapping and flattening lets a single answer and a list take the same path. An empty list
    // and a lone null both join to '', so the line is left out.
    const value = [answer]
      .flat()
      .map((one) => optionLabel(field, one, lang))
      .join(', ');
    return value ? [{ ...line, value }] : [];
  });
}

export function experienceLabel(months: Amount, lang = 'en'): string {
  // Null and anything that isn't a number count as 0, which reads as new to the work.
  const count = Number(months) || 0;
  const years = Math.floor(count / 12);
  if (count <= 0) return spoken({ en: 'New to this', hi: 'नया' }, lang);
  if (years === 0) return `${count} ${spoken({ en: count === 1 ? 'month' : 'months', hi: 'माह' }, lang)}`;
  // Full years only, so 23 months give '1 year'. From 240 months on the label stays at '20+'.
  return `${years >= 20 ? '20+' : years} ${spoken({ en: years === 1 ? 'year' : 'years', hi: 'साल' }, lang)}`;
}

type Pay = Partial<Pick<WorkerSkill, 'pay_unit' | 'pay_min_paise' | 'pay_max_paise'>> & { pay_mode?: string | null };

export function payLabel(skill: Pay | null | undefined, lang = 'en'): string {
  const mode = skill?.pay_mode || 'negotiable';
  const [least, most] = [money(skill?.pay_min_paise), money(skill?.pay_max_paise)];
  // Without a lower amount there is nothing to quote, even if the mode is a range with an upper
  // amount.
  if (mode === 'negotiable' || !least) return spoken({ en: "Let's discuss", hi: 'बात करके तय' }, lang);
  const from = spoken({ en: `from ${least}`, hi: `${least} से` }, lang);
  const amount = mode === 'from' ? from : mode === 'range' && most ? `${least}–${most}` : least;
  // A missing or unknown unit gives an empty label, and trim removes the space it would leave
  // behind.
  return `${amount} ${labelOf(PAY_UNITS, skill?.pay_unit, lang)}`.trim();
}
