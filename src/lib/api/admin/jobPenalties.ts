import type { Database } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { accepted, changed, loud } from '../jobs/errMsg';
import { type Maybe, nowIso, requireAuth, required, safeInt, safeNum, textOrNull } from '../jobs/values';
import { type Penalty, type PenaltyResult, penaltyParams } from './penalty';

export type PenaltyConfigRow = Database['public']['Tables']['job_penalty_config']['Row'];
type AppliedPenalty = Pick<
  PenaltyConfigRow,
  'config_key' | 'reputation_change' | 'nc_change' | 'rating_change' | 'extra_action'
>;
type Amount = Maybe<number | string>;
type PenaltyChange = Partial<
  Record<'reputationChange' | 'ncChange' | 'ratingChange', Amount> &
    Record<'extraAction' | 'description', Maybe<string>>
>;
type Fine = { ncAmount?: Amount; reason?: Maybe<string>; key?: string };

const FAILED = 'Penalty failed';

export async function v2GetPenaltyConfig(): Promise<PenaltyConfigRow[]> {
  return (
    loud(await supabase.from('job_penalty_config').select('*').order('config_key'), 'Failed to load penalties') ?? []
  );
}

export async function v2AdminUpdatePenaltyConfig(configKey: Maybe<string>, change: PenaltyChange) {
  const user = await requireAuth();
  const key = required(configKey, 'Config key required.');
  const row = {
    reputation_change: safeInt(change.reputationChange),
    nc_change: safeInt(change.ncChange),
    rating_change: safeNum(change.ratingChange),
    extra_action: textOrNull(change.extraAction),
    description: textOrNull(change.description),
    updated_by: user.id,
    updated_at: nowIso(),
  };
  return changed(
    await supabase.from('job_penalty_config').update(row).eq('config_key', key).select('config_key'),
    'Failed to update penalty config',
  );
}

/** `key` makes it count once, however often it is sent. So it does for the fine below. */
export async function v2AdminApplyConfigPenalty(
  targetUserId: Maybe<string>,
  configKey: Maybe<string>,
  note?: Maybe<string>,
  key?: string,
) {
  const reply = await rpc('job_v2_apply_config_penalty', {
    p_target_user_id: required(targetUserId, 'Target user required.'),
    p_config_key: required(configKey, 'Config key required.'),
    p_note: textOrNull(note),
    p_key: key ?? null,
  });
  return accepted<AppliedPenalty>(reply, FAILED);
}

export async function adminJobPenalize({ cardId, ...penalty }: Penalty & { cardId: string }) {
  const reply = await rpc('admin_jobs_penalize', { p_card_id: cardId, ...penaltyParams(penalty) });
  return accepted<PenaltyResult>(reply, FAILED, FAILED);
}

export async function v2AdminPenalty({ targetUserId, ncAmount, reason, key }: Fine & { targetUserId: string }) {
  const reply = await rpc('job_v2_admin_penalty', {
    p_target_user_id: targetUserId,
    p_nc_amount: safeInt(ncAmount),
    p_reason: textOrNull(reason) ?? 'Admin penalty',
    p_key: key ?? null,
  });
  return accepted<{ deducted: number }>(reply, FAILED);
}
