import { rpc } from '../../rpc';
import { jobsError } from '../jobs/JobsError';
import { type Maybe, required } from '../jobs/values';
import { dataOf } from '../result';

type FeeName = 'gig' | 'regular' | 'worker_unlock' | 'employer_unlock';
export type FeeGridRow = Record<'id' | 'category_group' | 'role', string> &
  Record<'is_group_row' | 'is_override', boolean> &
  Record<'live_jobs' | 'live_workers' | `${'effective' | 'global'}_${FeeName}_nc`, number> &
  Record<`${'gig_post' | 'regular_post' | 'worker_unlock' | 'employer_unlock'}_fee_nc`, number | null> & {
    color: string | null;
  };

/** A fee that is left out stays as it is; -1 clears it. */
type Fees = Partial<Record<'gigPostNc' | 'regularPostNc' | 'workerUnlockNc' | 'employerUnlockNc', Maybe<number>>> & {
  cityId?: Maybe<string>;
};
type Row = { categoryGroup: string; role?: Maybe<string> };

const feeParameters = (fees: Fees) => ({
  p_city_id: fees.cityId || null,
  p_gig_post_nc: fees.gigPostNc ?? null,
  p_regular_post_nc: fees.regularPostNc ?? null,
  p_worker_unlock_nc: fees.workerUnlockNc ?? null,
  p_employer_unlock_nc: fees.employerUnlockNc ?? null,
});

export const v3AdminFeeGrid = (cityId: string | null = null) =>
  dataOf(rpc('job_v3_admin_fee_grid', { p_city_id: cityId }), jobsError('Could not load the fee grid'));

export function v3AdminSetFees({ categoryGroup, role, ...fees }: Row & Fees) {
  const priced = { p_category_group: categoryGroup, p_role: role || null, ...feeParameters(fees) };
  return dataOf(rpc('job_v3_admin_set_fees', priced), jobsError('Could not save these fees'));
}

/** Returns the number of groups that it priced. */
export function v3AdminSetFeesBulk({ onlyGroups, ...fees }: Fees & { onlyGroups?: Maybe<string[]> }) {
  const priced = { ...feeParameters(fees), p_only_groups: onlyGroups ?? null };
  return dataOf(rpc('job_v3_admin_set_fees_bulk', priced), jobsError('Could not apply these fees'));
}

export async function v3AdminClearCityOverride({ categoryGroup, role, cityId }: Row & { cityId: Maybe<string> }) {
  const override = {
    p_category_group: categoryGroup,
    p_role: role || '*',
    p_city_id: required(cityId, 'Pick a city first.'),
  };
  return dataOf(rpc('job_v3_admin_clear_city_override', override), jobsError("Could not clear this city's pricing"));
}
