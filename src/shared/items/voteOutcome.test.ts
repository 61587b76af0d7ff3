/*
 * Checks `outcomeOf` against a table of replies: a missing `ok` still counts as recorded,
 * "already" is found in any case, and no reply at all is refused.
 */
import { expect, test } from 'vitest';
import { outcomeOf } from './voteOutcome';

test.each([
  [{ ok: true, cp_earned: 2 }, 'recorded'],
  [{}, 'recorded'],
  [{ ok: false, error: 'already_voted' }, 'voted before'],
  [{ ok: false, code: 'ALREADY_VOTED' }, 'voted before'],
  [{ error: 'You have Already voted' }, 'voted before'],
  [{ ok: false, error: 'reward_terms_required' }, 'refused'],
  [{ ok: false }, 'refused'],
  [null, 'refused'],
])('%o means: %s', (reply, outcome) => {
  expect(outcomeOf(reply)).toBe(outcome);
});
