import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { jobsError } from './JobsError';
import type { Maybe } from './values';

type Priced = { cityId?: Maybe<string>; categoryGroup?: Maybe<string>; role?: Maybe<string> };

/** In credits. The backend has a usual price for whatever nobody has priced. */
export async function v3ResolveFees({ cityId, categoryGroup, role }: Priced = {}) {
  const priced = { p_city_id: cityId || null, p_category_group: categoryGroup || null, p_role: role || null };
  const fees = await dataOf(rpc('job_v3_resolve_fees', priced), jobsError('Could not read pricing'));
  return {
    gigPostFeeNc: fees.gig_post_fee_nc,
    regularPostFeeNc: fees.regular_post_fee_nc,
    /** What a worker pays to open a job. */
    workerUnlockFeeNc: fees.worker_unlock_fee_nc,
    /** What an employer pays to open a worker. */
    employerUnlockFeeNc: fees.employer_unlock_fee_nc,
    source: fees.source,
  };
}

export const USUAL_REPORT_NC = 10;

/** What filing a report costs in a city. */
export const getReportFee = (cityId?: Maybe<string>) =>
  dataOf(
    rpc('app_fee_resolve', {
      p_module: 'jobs',
      p_side: 'report',
      p_city_id: cityId || 'all',
      p_normal_nc: USUAL_REPORT_NC,
    }),
    jobsError('Could not read pricing'),
  );

export async function v3PostFeeFor({ employerType, ...priced }: Priced & { employerType?: Maybe<string> }) {
  const fees = await v3ResolveFees(priced);
  return employerType === 'regular' ? fees.regularPostFeeNc : fees.gigPostFeeNc;
}
