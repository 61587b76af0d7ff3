import { CATCH_ALL_GROUP } from '@/constants/jobs/taxonomy';
import {
  getMeta,
  JOB_GROUP_TO_META,
  type MetaCategory,
  type MetaKey,
  type MetaProfileField,
  metasForRole,
} from '@/constants/jobs/workerMetaCategories';
import { digitsOnly } from '@/design/basics/inputPresets';
import type { Missing } from '@/design/forms/Asked';
import type { Lang } from '@/design/language/language';
import { at, atf } from '@/design/texts/jobs';
import type { MyTraits } from '@/lib/api/jobs/workerTraits';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { getRolesForGroup } from '../../catalogue/jobConstants';

export const STEP = { workType: 1, basics: 2, role: 3, review: 4 };

export type Contact = {
  share?: boolean;
  phone?: string;
  whatsapp?: string;
  email?: string;
  verifiedPhone?: string | null;
};
type Answers = Record<string, string | string[]>;

export type WorkerForm = {
  step: number;
  workType: MetaKey | null;
  role: string | null;
  answers: Answers;
  languages: string[];
  workHours: string;
  travel: string;
  availableFor: string[];
  /** Null until it has been loaded or touched; nothing is saved then. */
  contact: Contact | null;
};
export type WizardStepProps = { form: WorkerForm; change(changes: Partial<WorkerForm>): void };

/** Who begins from a job is asked neither for its kind of work nor for its role. */
export const newWorkerForm = (group?: string | null, role?: string | null): WorkerForm => ({
  step: group ? STEP.basics : STEP.workType,
  workType: group ? (metasForRole(group, role)[0] ?? null) : null,
  role: role && group && getRolesForGroup(group).includes(role) ? role : null,
  answers: {},
  languages: [],
  workHours: 'flexible',
  travel: 'city',
  availableFor: ['gig'],
  contact: null,
});

const offeredUnder = ({ key }: MetaCategory) =>
  Object.keys(JOB_GROUP_TO_META).flatMap((group) =>
    getRolesForGroup(group)
      .filter((role) => metasForRole(group, role).includes(key))
      .map((role) => ({ group, role })),
  );
export const rolesOf = (meta: MetaCategory) => [...new Set(offeredUnder(meta).map(({ role }) => role))];

/** The role's own group, where employers search for it. */
export const groupOf = (meta: MetaCategory, picked: string) =>
  offeredUnder(meta).find(({ role }) => role === picked)?.group ?? CATCH_ALL_GROUP;

export const yearsField = (meta: MetaCategory) => meta.fields.find(({ key }) => key.startsWith('years_'));

/** A band of years begins with its lower bound: "3_5", "10p". */
export const monthsOf = (band: string) => Number.parseInt(band, 10) * 12;
/** The band in which the years of a skill lie. */
export const bandOf = ({ options }: MetaProfileField, months: number | null): string =>
  options.filter(({ value }) => months !== null && monthsOf(value) <= months).at(-1)?.value ?? '';

/** What the worker's card says of their years in a role. */
export function yearsOnCard(meta: MetaCategory, role: string | null, skills: MyTraits['skills']): Answers {
  const years = yearsField(meta);
  const skill = skills.find((one) => one.role === role);
  return years && skill ? { [years.key]: bandOf(years, skill.experience_months) } : {};
}

/** The form as the worker has last saved it. */
export function storedWorkerForm(blank: WorkerForm, { profile, traits, skills }: MyTraits): WorkerForm {
  if (!profile) return blank;
  const { travel_radius, picked_role } = traits.preferences;
  const basics = {
    ...blank,
    languages: profile.languages,
    availableFor: profile.available_for,
    workHours: profile.work_hours || blank.workHours,
    travel: String(travel_radius || blank.travel),
  };
  const meta = getMeta(traits.meta_coverage?.[0]);
  if (!meta) return basics;
  const { role, ...answers } = (traits.preferences[meta.key] ?? {}) as Answers;
  // The role that was picked last may be of another kind of work.
  const roles = rolesOf(meta);
  const picked = roles.find((name) => name === picked_role) ?? roles.find((name) => name === role) ?? null;
  // The years may have been changed on the card since.
  const current = { ...answers, ...yearsOnCard(meta, picked, skills) };
  return { ...basics, step: STEP.basics, workType: meta.key, role: picked, answers: current };
}

export const isAnswered = (answer?: string | string[]) => Boolean(answer?.length);

export function shortRole(name: string): string {
  const short = name.replace(/\s*\([^)]*\)\s*/g, ' ').trim();
  return short.length < 4 ? name : short;
}

/** Two roles that differ only in their brackets keep them. */
export function roleOptions(meta: MetaCategory, lang: string) {
  const roles = rolesOf(meta).map((value) => ({ value, label: shortRole(roleLabel(value, lang)) }));
  const isUnique = (short: string) => roles.filter(({ label }) => label === short).length === 1;
  return roles.map(({ value, label }) => ({ value, label: isUnique(label) ? label : roleLabel(value, lang) }));
}

export function questionOf(field: MetaProfileField, pickedRole: string, lang: Lang): string {
  const role = shortRole(roleLabel(pickedRole, lang));
  if (field.key === 'years_experience') return atf('wpc_years_as', lang, { role });
  if (field.key === 'engagement_mode') return atf('wpc_how_you_work_as', lang, { role });
  return field.key === 'highest_qualification' ? at('wpc_highest_qualification', lang) : field.label[lang];
}

/** The question that must be answered before the next step. */
export function openQuestion(form: WorkerForm, lang: Lang): Missing | undefined {
  const { step, workType, languages, role, answers } = form;
  if (step === STEP.workType && !workType) return { text: at('wpc_what_work', lang), field: 'workType' };
  if (step === STEP.basics && languages.length === 0)
    return { text: at('wpc_languages_you_speak', lang), field: 'languages' };
  if (step !== STEP.role) return undefined;
  if (!role) return { text: at('wpc_your_specific_role', lang), field: 'role' };
  const field = getMeta(workType)?.fields.find(({ key, required }) => required && !isAnswered(answers[key]));
  return field && { text: questionOf(field, role, lang), field: field.key };
}

/** Whether the number typed is the profile's own, however it is written. */
export function isVerifiedNumber({ phone = '', verifiedPhone }: Contact): boolean {
  const verified = digitsOnly(verifiedPhone).slice(-10);
  return verified !== '' && digitsOnly(phone).endsWith(verified);
}
