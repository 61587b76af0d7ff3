import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { textOrNull } from '../rowValues';
import type { JobCardStatus } from './cardTypes';
import { jobsError } from './JobsError';
import { forgetCategoryOverrides } from './overrides';
import { type Maybe, nowIso, requireAuth, required, safeInt } from './values';

type Texts =
  | 'cityId'
  | 'neighborhoodId'
  | 'title'
  | 'description'
  | 'categoryGroup'
  | 'role'
  | 'customRole'
  | 'jobType'
  | 'employerType'
  | 'minQualification'
  | 'genderPreference'
  | 'payUnit'
  | 'startDate'
  | 'endDate'
  | 'workHours'
  | 'urgency';
type Numbers = 'minExperienceMonths' | 'payMinPaise' | 'payMaxPaise' | 'openings' | 'latitude' | 'longitude';

export type NewJobCard = Partial<Record<Texts, Maybe<string>> & Record<Numbers, Maybe<number>>> & {
  benefits?: readonly string[];
  languages?: readonly string[];
  /** The same key sent again gives the same card, and charges nothing. */
  formKey?: string;
  /** The fee that was shown: a higher one is refused. */
  maxFeeNc?: number;
};
export type CreatedJobCard = {
  id: string;
  status: JobCardStatus;
  post_fee_nc: number;
  post_fee_tx_id: string | null;
  expires_at: string;
  needs_review: boolean;
};
export type TextRiskScan = { score: number; flags: string[]; level: 'ok' | 'medium' | 'high' };

const paiseOrNull = (paise: Maybe<number>) => (paise === null || paise === undefined ? null : safeInt(paise));
const finiteOrNull = (number: Maybe<number>) => (Number.isFinite(number) ? Number(number) : null);

export async function v2CreateJobCard(card: NewJobCard) {
  await requireAuth();
  const cityId = required(card.cityId, 'City required.');
  const title = required(card.title, 'Title required.');
  const description = required(card.description, 'Description required.');
  const group = required(card.categoryGroup, 'Category required.');
  const role = required(card.role, 'Role required.');
  if (description.length < 20) throw new Error('Description must be at least 20 characters.');
  if (title.length < 5) throw new Error('Title must be at least 5 characters.');

  const created = {
    p_city_id: cityId,
    p_title: title,
    p_description: description,
    p_category_group: group,
    p_role: role,
    p_job_type: card.jobType || 'gig',
    p_employer_type: card.employerType === 'regular' ? 'regular' : 'daily',
    p_neighborhood_id: card.neighborhoodId || null,
    p_min_experience_months: safeInt(card.minExperienceMonths),
    p_min_qualification: card.minQualification || 'no_formal',
    p_gender_preference: card.genderPreference || 'any',
    p_pay_min_paise: paiseOrNull(card.payMinPaise),
    p_pay_max_paise: paiseOrNull(card.payMaxPaise),
    p_pay_unit: card.payUnit || 'per_day',
    p_openings: Math.max(1, safeInt(card.openings, 1)),
    p_start_date: card.startDate || null,
    p_end_date: card.endDate || null,
    p_work_hours: textOrNull(card.workHours),
    p_benefits: [...(card.benefits ?? [])],
    p_languages: [...(card.languages ?? [])],
    p_urgency: card.urgency === 'urgent' || card.urgency === 'immediate' ? card.urgency : 'normal',
    p_custom_role: textOrNull(card.customRole),
    p_latitude: finiteOrNull(card.latitude),
    p_longitude: finiteOrNull(card.longitude),
    p_form_key: card.formKey ?? null,
    p_max_fee_nc: card.maxFeeNc ?? null,
  };
  try {
    return await dataOf(rpc('job_v3_create_card', created), jobsError('Failed to create job card'));
  } catch (error) {
    // It was switched off after this phone had read the catalogue.
    if ((error as { code?: string }).code === 'category_not_available') await forgetCategoryOverrides();
    throw error;
  }
}

export async function v2UpdateJobCardStatus(
  cardId: Maybe<string>,
  status: JobCardStatus,
  removalReason?: Maybe<string>,
) {
  await requireAuth();
  const id = required(cardId, 'Card ID required.');
  const change = { status, updated_at: nowIso(), ...(removalReason && { removal_reason: removalReason }) };
  const card = supabase.from('job_cards_v2').update(change).eq('id', id);
  await dataOf(card.select('id').single(), jobsError('Failed to update card'));
  return { ok: true };
}

export const v3RepostCard = (cardId: string) =>
  dataOf(rpc('job_v3_repost_card', { p_card_id: cardId }), jobsError('Could not repost this job'));

/** A scan that fails counts as clean: the backend scans a card again when it is posted. */
export async function v3ScanText(text: Maybe<string>): Promise<TextRiskScan> {
  const { data } = await rpc('job_v3_scan_text', { p_text: text ?? '' });
  return data ?? { score: 0, flags: [], level: 'ok' };
}
