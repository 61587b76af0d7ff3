import { t as jobText } from '@/constants/jobs/jobStrings';
import { CUSTOM_ROLE } from '@/constants/jobs/taxonomy';
import type { Lang } from '@/design/language/language';
import { at } from '@/design/texts/jobs';
import type { JobUrgency } from '@/lib/api/jobs/cardTypes';
import type { v2GetMyCompanyProfile } from '@/lib/api/jobs/companies';
import { webLink } from '@/lib/items/contactLinks';
import { validateEmail } from '@/lib/values/validators';
import { type JobOption, leastMonthsOf } from '../catalogue/jobConstants';
import type { Option } from '../form/choices';
import type { Answers } from '../form/formSchema';

export type Step = 'category' | 'details' | 'company' | 'finish';
export const stepsOf = (isRegular: boolean): Step[] =>
  isRegular ? ['category', 'details', 'company', 'finish'] : ['category', 'details', 'finish'];

type StoredCompany = Awaited<ReturnType<typeof v2GetMyCompanyProfile>>;

const companyOf = (stored?: StoredCompany) => ({
  companyName: stored?.company_name ?? '',
  companyAddress: stored?.company_address ?? '',
  yearEstablished: String(stored?.year_established ?? ''),
  website: stored?.website ?? '',
  contactEmail: stored?.contact_email ?? '',
  socialLinkedin: stored?.social_linkedin ?? '',
  socialInstagram: stored?.social_instagram ?? '',
  socialFacebook: stored?.social_facebook ?? '',
});

type Start = { group?: string | null; role?: string | null; isRegular?: boolean; company?: StoredCompany };

/** A company hires for good, by the month; anybody else for a day's work. */
export const newJobCardInput = ({ group, role, isRegular, company }: Start) => ({
  group: group ?? '',
  role: role ?? '',
  customRole: '',
  jobType: isRegular ? 'full_time' : 'gig',
  title: '',
  description: '',
  payMin: '',
  payMax: '',
  payUnit: isRegular ? 'per_month' : 'per_day',
  neighborhoodId: null as string | null,
  experience: 'new',
  genderPreference: 'any',
  workHours: '',
  openings: '1',
  urgency: 'normal' as JobUrgency,
  benefits: [] as string[],
  formValues: {} as Answers,
  company: companyOf(company),
});
export type JobCardInput = ReturnType<typeof newJobCardInput>;
export type PostingStepProps = { input: JobCardInput; change(changes: Partial<JobCardInput>): void };

export const openingsOf = ({ openings }: JobCardInput) => Number(openings) || 1;
export const isDirty = ({ title, description }: JobCardInput) => Boolean(title.trim() || description.trim());

/** What is wrong with an address that was typed. Both may stay empty. */
export const companyErrors = ({ website, contactEmail }: JobCardInput['company'], lang: Lang) => ({
  website: website.trim() && !webLink(website) ? at('pjx_blk_website', lang) : undefined,
  contactEmail: contactEmail.trim() && !validateEmail(contactEmail).valid ? at('pjx_blk_email', lang) : undefined,
});

/** Why the employer can't go on from a step yet. */
export function blockerOf(step: Step, { group, role, title, description, company }: JobCardInput, lang: Lang) {
  const isShort = (text: string, least: number) => text.trim().length < least;
  if (step === 'category' && !(group && role)) return jobText('select_category', lang);
  if (step === 'details' && isShort(title, 5)) return at('pjx_blk_title', lang);
  if (step === 'details' && isShort(description, 20)) return jobText('err_min_description', lang);
  if (
    step === 'company' &&
    (isShort(company.companyName, 2) || isShort(company.companyAddress, 5) || Number(company.yearEstablished) < 1900)
  )
    return jobText('company_required_note', lang);
  if (step === 'company') {
    const { website, contactEmail } = companyErrors(company, lang);
    return website ?? contactEmail;
  }
  return undefined;
}

const paiseOf = (rupees: string) => (rupees ? Number(rupees) * 100 : null);

export const cardOf = (input: JobCardInput) => ({
  categoryGroup: input.group,
  role: input.role,
  customRole: (input.role === CUSTOM_ROLE && input.customRole.trim()) || null,
  jobType: input.jobType,
  title: input.title.trim(),
  description: input.description.trim(),
  payMinPaise: paiseOf(input.payMin),
  payMaxPaise: paiseOf(input.payMax),
  payUnit: input.payUnit,
  neighborhoodId: input.neighborhoodId,
  minExperienceMonths: leastMonthsOf(input.experience),
  minQualification: 'no_formal',
  genderPreference: input.genderPreference,
  workHours: input.workHours.trim() || null,
  openings: openingsOf(input),
  urgency: input.urgency,
  benefits: input.benefits,
});

export const jobOptionsIn = (lang: Lang, rows: JobOption[]): Option<string>[] =>
  rows.map((row) => ({ value: row.value, icon: row.icon, label: row[`label_${lang}`] }));
