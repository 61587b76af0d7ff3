/*
 * Turns a stored skill into editable form values, and the form back into a record to save. Amounts
 * are paise in storage and whole-rupee text in the form, so skillFormOf and skillRecordOf convert
 * in opposite directions. rateGap reads the same form and returns a text key for what is wrong
 * with the rate, or undefined.
 */
import type { WorkerSkill } from '@/lib/api/jobs/workerSkills';

/**
 * Rounds to whole rupees: 49950 paise become '500', which goes back as 50000. Null and 0 both give
 * an empty field.
 */
const rupeesOf = (paise?: number | null) => (paise ? String(Math.round(paise / 100)) : '');
/**
 * Empty text, '0' and text that isn't a number all end as null, since 0 and NaN are falsy.
 */
const paiseOf = (rupees: string) => Number(rupees) * 100 || null;

export const skillFormOf = (skill?: Partial<WorkerSkill> | null) => ({
  group: skill?.category_group || null,
  role: skill?.role || null,
  level: (skill?.skill_level_self || 'intermediate') as string,
  months: skill?.experience_months ?? null,
  headline: skill?.headline ?? '',
  details: (skill?.details ?? {}) as Record<string, unknown>,
  payMode: (skill?.pay_mode || 'negotiable') as string,
  least: rupeesOf(skill?.pay_min_paise),
  most: rupeesOf(skill?.pay_max_paise),
  payUnit: skill?.pay_unit || 'per_job',
});
export type SkillForm = ReturnType<typeof skillFormOf>;
export type SkillStepProps = { form: SkillForm; change(changes: Partial<SkillForm>): void; color: string };

/** What the chosen way of charging still lacks. */
export function rateGap({ payMode, least, most }: SkillForm) {
  if (payMode === 'negotiable') return undefined;
  if (!paiseOf(least)) return 'ssx_enter_amount';
  // The upper amount of a range may stay empty. Both are compared as numbers, because as text
  // '1000' would sort before '500'.
  return payMode === 'range' && most && Number(most) < Number(least) ? 'ssx_amounts_reversed' : undefined;
}

/** Amounts that the chosen way of charging doesn't show stay in the form and aren't sent. */
export function skillRecordOf(form: SkillForm, skill?: Partial<WorkerSkill> | null) {
  const hasRate = form.payMode !== 'negotiable';
  return {
    skillId: skill?.id ?? null,
    categoryGroup: form.group ?? '',
    role: form.role ?? '',
    skillLevel: form.level,
    headline: form.headline.trim() || null,
    experienceMonths: form.months,
    payMode: form.payMode,
    payMinPaise: hasRate ? paiseOf(form.least) : null,
    payMaxPaise: form.payMode === 'range' ? paiseOf(form.most) : null,
    payUnit: hasRate ? form.payUnit : null,
    details: form.details,
    isPrimary: skill?.is_primary ?? false,
  };
}
