import { rpc } from '../../rpc';
import type { Envelope } from '../jobs/errMsg';
import { answerOf, firstOrNothing, listOrEmpty } from '../jobs/service';
import { type Maybe, required } from '../jobs/values';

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

export const v3AdminFeeGrid = async (cityId: string | null = null) =>
  listOrEmpty<FeeGridRow>(
    answerOf(await rpc('job_v3_admin_fee_grid', { p_city_id: cityId }), 'Could not load the fee grid'),
  );

export async function v3AdminSetFees({ categoryGroup, role, ...fees }: Row & Fees) {
  const reply = await rpc('job_v3_admin_set_fees', {
    p_category_group: categoryGroup,
    p_role: role || null,
    ...feeParameters(fees),
  });
  return firstOrNothing<Envelope>(answerOf(reply, 'Could not save these fees'));
}

/** Answers the number of groups that it priced. */
export async function v3AdminSetFeesBulk({ onlyGroups, ...fees }: Fees & { onlyGroups?: Maybe<string[]> }) {
  const reply = await rpc('job_v3_admin_set_fees_bulk', { ...feeParameters(fees), p_only_groups: onlyGroups ?? null });
  return answerOf(reply, 'Could not apply these fees');
}

export async function v3AdminClearCityOverride({ categoryGroup, role, cityId }: Row & { cityId: Maybe<string> }) {
  const reply = await rpc('job_v3_admin_clear_city_override', {
    p_category_group: categoryGroup,
    p_role: role || '*',
    p_city_id: required(cityId, 'Pick a city first.'),
  });
  return answerOf(reply, "Could not clear this city's pricing");
}
