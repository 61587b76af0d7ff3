import { rpc } from '../../rpc';
import { answerOf, firstOrNothing } from './service';
import { type Maybe, safeNum } from './values';

export type JobFees = {
  gigPostFeeNc: number;
  regularPostFeeNc: number;
  /** What a worker pays to open a job. */
  workerUnlockFeeNc: number;
  /** What an employer pays to open a worker. */
  employerUnlockFeeNc: number;
  source: string;
};
type Priced = { cityId?: Maybe<string>; categoryGroup?: Maybe<string>; role?: Maybe<string> };

export async function v3ResolveFees({ cityId, categoryGroup, role }: Priced = {}): Promise<JobFees> {
  const reply = await rpc('job_v3_resolve_fees', {
    p_city_id: cityId || null,
    p_category_group: categoryGroup || null,
    p_role: role || null,
  });
  const fees = firstOrNothing<Record<string, unknown>>(answerOf(reply, 'Could not read pricing')) ?? {};
  function fee(field: string, usual: number) {
    const given = safeNum(fees[field] ?? usual, usual);
    return given >= 0 ? given : usual;
  }
  return {
    gigPostFeeNc: fee('gig_post_fee_nc', 20),
    regularPostFeeNc: fee('regular_post_fee_nc', 50),
    workerUnlockFeeNc: fee('worker_unlock_fee_nc', 10),
    employerUnlockFeeNc: fee('employer_unlock_fee_nc', 10),
    source: String(fees.source || 'default'),
  };
}

export async function v3PostFeeFor({ employerType, ...priced }: Priced & { employerType?: Maybe<string> }) {
  const fees = await v3ResolveFees(priced);
  return employerType === 'regular' ? fees.regularPostFeeNc : fees.gigPostFeeNc;
}
