import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { safeArr, textOrNull } from '../rowValues';
import { type Maybe, required, safeStr } from './values';

type Texts =
  | 'cityId'
  | 'title'
  | 'description'
  | 'jobType'
  | 'employmentType'
  | 'payUnit'
  | 'contactPref'
  | 'contactPhone'
  | 'contactWhatsapp'
  | 'neighborhoodId'
  | 'categoryGroup'
  | 'role';
type Neighbourhoods = { neighborhoodIds?: Maybe<Maybe<string>[]> };
type Job = Neighbourhoods &
  Partial<Record<Texts, Maybe<string>> & Record<'payMinPaise' | 'payMaxPaise', Maybe<number>>>;
type Listing = Neighbourhoods & { cityId?: Maybe<string>; jobType?: string; q?: string; limit?: number };

const NO_NEIGHBOURHOOD = 'Select at least one neighbourhood.';
const neighbourhoodsOf = ({ neighborhoodIds }: Neighbourhoods) => safeArr(neighborhoodIds).map(safeStr).filter(Boolean);

export async function listJobs({ cityId, jobType = 'all', q = '', limit = 60, neighborhoodIds }: Listing) {
  const ids = neighbourhoodsOf({ neighborhoodIds });
  if (!cityId || !ids.length) return [];
  const asked = { p_city_id: cityId, p_neighborhood_ids: ids, p_job_type: jobType, p_q: q, p_limit: limit };
  return (await dataOf(rpc('jobs_list', asked))).map((row) => ({ meta: null, ...row }));
}

const parametersOf = (job: Job) => ({
  p_city_id: required(job.cityId, 'City not selected.'),
  p_title: required(job.title, 'Title is required.'),
  p_description: required(job.description, 'Description is required.'),
  p_job_type: safeStr(job.jobType) || 'gig',
  p_employment_type: safeStr(job.employmentType),
  p_neighborhood_ids: neighbourhoodsOf(job),
  p_pay_min_paise: job.payMinPaise ?? null,
  p_pay_max_paise: job.payMaxPaise ?? null,
  p_pay_unit: safeStr(job.payUnit),
  p_contact_pref: safeStr(job.contactPref),
  p_contact_phone: safeStr(job.contactPhone),
  p_contact_whatsapp: safeStr(job.contactWhatsapp),
  p_neighborhood_id: textOrNull(job.neighborhoodId),
  p_category_group: safeStr(job.categoryGroup),
  p_role: safeStr(job.role),
});

export async function createJob({ feeMeta, ...job }: Job & { feeMeta?: Json }) {
  const parameters = parametersOf(job);
  const { p_category_group: group, p_role: role, p_neighborhood_id: neighbourhood } = parameters;
  if (!parameters.p_neighborhood_ids.length) throw new Error(NO_NEIGHBOURHOOD);
  const extras = {
    ...(!!feeMeta && { fee_meta: feeMeta }),
    ...((group || role) && { job_taxonomy: { ...(group && { category_group: group }), ...(role && { role }) } }),
    ...(neighbourhood && { neighborhood_id: neighbourhood }),
  };
  return dataOf(rpc('jobs_create', { ...parameters, p_meta: Object.keys(extras).length ? extras : null }));
}

export async function createJobPaid(job: Job) {
  required(job.cityId, 'City not selected.');
  if (!neighbourhoodsOf(job).length) throw new Error(NO_NEIGHBOURHOOD);
  return dataOf(rpc('jobs_create_paid', parametersOf(job)));
}
