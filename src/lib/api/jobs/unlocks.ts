import { rpc } from '../../rpc';
import type { JobUnlockQuote, UnlockType } from './cardTypes';
import { loud, NOT_ENOUGH_NC } from './errMsg';
import { JobsError, sentencesOf } from './JobsError';
import { answerOf, fail, firstOrNothing } from './service';
import { type Maybe, safeArr, safeInt } from './values';

export type JobUnlockAnswer = {
  ok?: boolean;
  error?: string;
  already_unlocked?: boolean;
  fee?: number;
  balance?: number;
};

const UNLOCK_FAILED = 'Could not unlock this job';
const UNLOCK_REFUSALS = sentencesOf(
  'daily_unlock_limit',
  'already_unlocked',
  'cannot_unlock_own',
  'no_wallet',
  'target_not_found',
);

export async function v3UnlockQuote(unlockType: UnlockType, targetId: string): Promise<JobUnlockQuote> {
  const { data, error } = await rpc('job_v3_unlock_quote', { p_unlock_type: unlockType, p_target_id: targetId });
  if (error) return { ok: false, error: fail(error, 'Could not read pricing').message };
  return firstOrNothing(data) ?? { ok: false };
}

/** `maxFeeNc` is the price that was shown: a higher one is refused with the code `price_changed`. */
export async function v3UnlockJobCard(targetId: string, unlockType: UnlockType = 'job_card', maxFeeNc?: Maybe<number>) {
  const reply = await rpc('job_v2_unlock_card', {
    p_unlock_type: unlockType,
    p_target_id: targetId,
    p_category_group: null,
    p_max_fee_nc: maxFeeNc ?? null,
  });
  const answer = firstOrNothing<JobUnlockAnswer>(answerOf(reply, UNLOCK_FAILED)) ?? {};
  if (answer.ok) return answer;

  const { error: code, fee, balance } = answer;
  const sentence =
    code === 'insufficient_balance'
      ? `Not enough NC. This unlock costs ${fee ?? '?'} NC and you have ${balance ?? 0}.`
      : code && (UNLOCK_REFUSALS[code] ?? code);
  throw Object.assign(new JobsError(sentence || UNLOCK_FAILED, code), { fee, balance });
}

export async function v2UnlockCard(unlockType: Maybe<UnlockType>, targetId: Maybe<string>): Promise<JobUnlockAnswer> {
  if (!unlockType || !targetId) throw new Error('Invalid unlock parameters.');
  const reply = await rpc('job_v2_unlock_card', { p_unlock_type: unlockType, p_target_id: targetId });
  return firstOrNothing(loud(reply, 'Unlock failed')) ?? {};
}

/** One after the other, until the credits run out. */
export async function v2UnlockAll(unlockType: UnlockType, targetIds: Maybe<Maybe<string>[]>) {
  const targets = safeArr<string>(targetIds).filter(Boolean);
  if (!targets.length) return { ok: true, unlocked: 0 };
  const results: (JobUnlockAnswer & { targetId: string })[] = [];
  for (const targetId of targets) {
    const answer = await v2UnlockCard(unlockType, targetId).catch((error: Error) => ({
      ok: false,
      error: error.message,
    }));
    results.push({ targetId, ...answer });
    if (answer.error === 'insufficient_balance' || answer.error === NOT_ENOUGH_NC) break;
  }
  const bought = results.filter(({ ok, already_unlocked }) => ok && !already_unlocked);
  return {
    ok: true,
    unlocked: bought.length,
    totalFee: bought.reduce((sum, { fee }) => sum + safeInt(fee), 0),
    results,
  };
}
