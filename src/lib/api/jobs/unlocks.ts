/*
 * Quotes the price of an unlock and carries out one or many. The quote and v2UnlockCard hand a
 * refusal back as an answer with ok false, which lets v2UnlockAll look at each answer and decide
 * whether to go on. v3UnlockJobCard calls the same backend function as v2UnlockCard, but throws an
 * error that carries the fee and the balance.
 */
import { rpc } from '../../rpc';
import { dataOf, resultOf } from '../result';
import type { JobUnlockQuote, UnlockType } from './cardTypes';
import { jobsError, NOT_ENOUGH_NC, sentencesOf } from './JobsError';
import type { Maybe } from './values';

const UNLOCK_REFUSALS = sentencesOf(
  'daily_unlock_limit',
  'already_unlocked',
  'cannot_unlock_own',
  'no_wallet',
  'target_not_found',
);

export const v3UnlockQuote = (unlockType: UnlockType, targetId: string) =>
  resultOf(
    rpc('job_v3_unlock_quote', { p_unlock_type: unlockType, p_target_id: targetId }),
    jobsError('Could not read pricing'),
  );

function unlockError(failure: unknown) {
  // Only a cast, so either number may be missing; the sentence then shows '?' for the fee and 0
  // for the balance. A fee of 5 and a balance of 2 read "This unlock costs 5 NC and you have 2."
  const { fee, balance } = failure as Partial<JobUnlockQuote>;
  const insufficient_balance = `Not enough NC. This unlock costs ${fee ?? '?'} NC and you have ${balance ?? 0}.`;
  const worded = jobsError('Could not unlock this job', { ...UNLOCK_REFUSALS, insufficient_balance });
  // The numbers go onto the error too, so that a caller needn't pick them out of the sentence.
  return Object.assign(worded(failure), { fee, balance });
}

/** `maxFeeNc` is the price that was shown: a higher one is refused with the code `price_changed`. */
export const v3UnlockJobCard = (targetId: string, unlockType: UnlockType = 'job_card', maxFeeNc?: Maybe<number>) =>
  dataOf(
    rpc('job_v2_unlock_card', {
      p_unlock_type: unlockType,
      p_target_id: targetId,
      p_category_group: null,
      p_max_fee_nc: maxFeeNc ?? null,
    }),
    unlockError,
  );

export async function v2UnlockCard(unlockType: Maybe<UnlockType>, targetId: Maybe<string>) {
  if (!unlockType || !targetId) throw new Error('Invalid unlock parameters.');
  const target = { p_unlock_type: unlockType, p_target_id: targetId };
  return resultOf(rpc('job_v2_unlock_card', target), jobsError('Unlock failed'));
}

/** One after the other, until the credits run out. */
export async function v2UnlockAll(unlockType: UnlockType, targetIds: Maybe<Maybe<string>[]>) {
  // Drops null and empty ids: ['a', null, ''] becomes ['a'].
  const targets = (targetIds ?? []).flatMap((id) => id || []);
  if (!targets.length) return { ok: true, unlocked: 0 };
  const results: (Awaited<ReturnType<typeof v2UnlockCard>> & { targetId: string })[] = [];
  for (const targetId of targets) {
    const answer = await v2UnlockCard(unlockType, targetId);
    results.push({ targetId, ...answer });
    // A short balance may arrive as the code or as its sentence, so both are checked. Other
    // refusals are kept in the results and the loop goes on with the next target.
    if (!answer.ok && (answer.error === 'insufficient_balance' || answer.error === NOT_ENOUGH_NC)) break;
  }
  // A target that was already unlocked counts neither as an unlock nor towards the cost: two new
  // ones at 5 NC and one old one give unlocked 2 and totalFee 10.
  const fees = results.flatMap((answer) => (answer.ok && !answer.already_unlocked ? answer.fee : []));
  return { ok: true, unlocked: fees.length, totalFee: fees.reduce((sum, fee) => sum + fee, 0), results };
}
