import type { Database } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { jobsError } from '../jobs/JobsError';
import { type Maybe, nowIso, requireAuth, required, safeInt } from '../jobs/values';
import { dataOf } from '../result';
import { safeNum, textOrNull } from '../rowValues';
import { type Penalty, penaltyParams } from './penalty';

export type PenaltyConfigRow = Database['public']['Tables']['job_penalty_config']['Row'];
type Amount = Maybe<number | string>;
type PenaltyChange = Partial<
  Record<'reputationChange' | 'ncChange' | 'ratingChange', Amount> &
    Record<'extraAction' | 'description', Maybe<string>>
>;
type Fine = { ncAmount?: Amount; reason?: Maybe<string>; key?: string };

const FAILED = jobsError('Penalty failed');

export const v2GetPenaltyConfig = () =>
  dataOf(supabase.from('job_penalty_config').select('*').order('config_key'), jobsError('Failed to load penalties'));

/** What is left out stays as it is. */
export async function v2AdminUpdatePenaltyConfig(configKey: Maybe<string>, change: PenaltyChange) {
  const user = await requireAuth();
  const key = required(configKey, 'Config key required.');
  const row = {
    ...('reputationChange' in change && { reputation_change: safeInt(change.reputationChange) }),
    ...('ncChange' in change && { nc_change: safeInt(change.ncChange) }),
    ...('ratingChange' in change && { rating_change: safeNum(change.ratingChange) }),
    ...('extraAction' in change && { extra_action: textOrNull(change.extraAction) }),
    ...('description' in change && { description: textOrNull(change.description) }),
    updated_by: user.id,
    updated_at: nowIso(),
  };
  const config = supabase.from('job_penalty_config').update(row).eq('config_key', key);
  await dataOf(config.select('config_key').single(), jobsError('Failed to update penalty config'));
  return { ok: true };
}

/** `key` makes it count once, however often it is sent. So it does for the fine below. */
export async function v2AdminApplyConfigPenalty(
  targetUserId: Maybe<string>,
  configKey: Maybe<string>,
  note?: Maybe<string>,
  key?: string,
) {
  const penalty = {
    p_target_user_id: required(targetUserId, 'Target user required.'),
    p_config_key: required(configKey, 'Config key required.'),
    p_note: textOrNull(note),
    p_key: key ?? null,
  };
  return dataOf(rpc('job_v2_apply_config_penalty', penalty), FAILED);
}

export const adminJobPenalize = ({ cardId, ...penalty }: Penalty & { cardId: string }) =>
  dataOf(rpc('admin_jobs_penalize', { p_card_id: cardId, ...penaltyParams(penalty) }), FAILED);

export const v2AdminPenalty = ({ targetUserId, ncAmount, reason, key }: Fine & { targetUserId: string }) =>
  dataOf(
    rpc('job_v2_admin_penalty', {
      p_target_user_id: targetUserId,
      p_nc_amount: safeInt(ncAmount),
      p_reason: textOrNull(reason) ?? 'Admin penalty',
      p_key: key ?? null,
    }),
    FAILED,
  );
