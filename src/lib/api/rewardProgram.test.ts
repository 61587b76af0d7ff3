/*
 * Checks the numbers made from the reward terms, and which refusals ask for agreement.
 */
import { expect, test } from 'vitest';
import { isRewardAckError, type RewardProgramStatus, rewardTerms } from './rewardProgram';

// A missing percent falls back to 95, but null becomes 0, since `Number(null)` is 0. A rate of
// 97.5 gives 975 per thousand.
test.each<[Partial<RewardProgramStatus>, number[]]>([
  [{}, [95, 950, 100, 30]],
  [{ redemption_percent: 97.5, min_inr: 200, hold_days: 0 }, [97.5, 975, 200, 0]],
  [{ redemption_percent: null }, [0, 0, 100, 30]],
])('the terms %j', (status, [rate, perThousand, minInr, holdDays]) => {
  expect(rewardTerms(status)).toEqual({ rate, perThousand, minInr, holdDays });
});

test.each([
  [{ message: 'reward_terms_required' }, true],
  [{ message: '', error: 'ERROR: reward_terms_required' }, true],
  ['reward_terms_required', true],
  [{ message: 'already_voted' }, false],
  [null, false],
])('the refusal %j', (refusal, isMissing) => {
  expect(isRewardAckError(refusal)).toBe(isMissing);
});
