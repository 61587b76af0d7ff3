import { t as jobText } from '@/constants/jobs/jobStrings';
import { CUSTOM_ROLE } from '@/constants/jobs/taxonomy';
import type { Missing } from '@/design/forms/Asked';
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
  /** Whether the phone's position is the work's. */
  isHere: true,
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
export function missingIn(step: Step, input: JobCardInput, lang: Lang): Missing | undefined {
  const { group, role, title, description, payMin, payMax, company } = input;
  const isShort = (text: string, least: number) => text.trim().length < least;
  if (step === 'category' && !(group && role)) return { text: jobText('select_category', lang), field: 'category' };
  if (step === 'details' && isShort(title, 5)) return { text: at('pjx_blk_title', lang), field: 'title' };
  if (step === 'details' && isShort(description, 20))
    return { text: jobText('err_min_description', lang), field: 'description' };
  if (step === 'details' && payMax && Number(payMax) < Number(payMin))
    return { text: at('pjx_blk_pay', lang), field: 'pay' };
  if (step !== 'company') return undefined;

  const wanting = { text: jobText('company_required_note', lang) };
  if (isShort(company.companyName, 2)) return { ...wanting, field: 'companyName' };
  if (isShort(company.companyAddress, 5)) return { ...wanting, field: 'companyAddress' };
  if (Number(company.yearEstablished) < 1900) return { ...wanting, field: 'yearEstablished' };
  const [wrong] = Object.entries(companyErrors(company, lang)).filter(([, error]) => error);
  return wrong && { text: wrong[1] ?? '', field: wrong[0] };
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
