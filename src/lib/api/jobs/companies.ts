/*
 * Saves and reads the profiles that employers show for their companies. The signed-in user's own
 * profile is one row in job_company_profiles, found by user_id, so saving and loading both begin
 * with requireAuth. v2GetEmployerProfile instead takes a user ID from its caller and reads a
 * different table.
 */
import type { Database } from '../../database';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { JobsError, jobsError } from './JobsError';
import { type Maybe, nowIso, requireAuth, required, safeInt } from './values';

export type CompanyProfileRow = Database['public']['Tables']['job_company_profiles']['Row'];
type Texts =
  | 'companyName'
  | 'companyAddress'
  | 'website'
  | 'contactEmail'
  | 'socialLinkedin'
  | 'socialInstagram'
  | 'socialFacebook'
  | 'businessRegistrationNumber'
  | 'companyLogoUrl';
type Company = Partial<Record<Texts, Maybe<string>>> & { yearEstablished?: Maybe<number | string> };

export async function v2UpsertCompanyProfile(company: Company) {
  const user = await requireAuth();
  const name = required(company.companyName, 'Company name required.');
  const address = required(company.companyAddress, 'Company address required.');
  // A year of 0 or null is turned into '' first, so that it is reported as missing and not as
  // invalid.
  const year = safeInt(required(company.yearEstablished || '', 'Year established required.'));
  // Both ends are allowed: 1900 and the current year pass, 1899 and next year don't.
  if (year < 1900 || year > new Date().getFullYear()) throw new JobsError('Invalid year.', 'invalid_year');

  const row = {
    user_id: user.id,
    company_name: name,
    company_address: address,
    year_established: year,
    website: textOrNull(company.website),
    contact_email: textOrNull(company.contactEmail),
    social_linkedin: textOrNull(company.socialLinkedin),
    social_instagram: textOrNull(company.socialInstagram),
    social_facebook: textOrNull(company.socialFacebook),
    business_registration_number: textOrNull(company.businessRegistrationNumber),
    company_logo_url: textOrNull(company.companyLogoUrl),
    updated_at: nowIso(),
  };
  // A second save by the same user overwrites the first row, which needs user_id to be unique in
  // the table. Every column above is sent each time, so callers must pass the whole profile, not
  // just what changed.
  const saved = supabase.from('job_company_profiles').upsert(row, { onConflict: 'user_id' }).select('id').single();
  return dataOf(saved, jobsError('Failed to save company profile'));
}

export async function v2GetMyCompanyProfile(): Promise<CompanyProfileRow | null> {
  const user = await requireAuth();
  // A user with no profile yet gets null; a failed read goes to the error handler.
  return dataOf(
    supabase.from('job_company_profiles').select('*').eq('user_id', user.id).maybeSingle(),
    jobsError('Failed to load company profile'),
  );
}

export async function v2GetEmployerProfile(userId: Maybe<string>) {
  if (!userId) return null;
  // Only the data is taken, so null can mean either no such profile or a failed read.
  return (await supabase.from('job_employer_profiles').select('*').eq('user_id', userId).maybeSingle()).data;
}
