/*
 * Checks that the id is found in each shape a refusal can take, and that other outcomes give null.
 */
import { expect, it } from 'vitest';
import { jobsError } from '@/lib/api/jobs/JobsError';
import { earlierPost } from './earlierPost';

/**
 * Raised, the id sits in `details` as JSON text instead of in `item_id`.
 */
const raised = { message: 'already_posted: This was posted already.', details: '{"item_id": "a1"}' };

it.each([
  ['raised', Object.assign(new Error(raised.message), raised), 'a1'],
  ['raised, and worded by the jobs', jobsError('Could not post')(raised), 'a1'],
  ['answered', { ok: false, error: 'already_posted', item_id: 'a1' }, 'a1'],
  ['another refusal', new Error('post_cooldown: You can post again in 5 min.'), null],
  ['a new post', { ok: true, item_id: 'a1' }, null],
])('%s', (_, outcome, id) => {
  expect(earlierPost(outcome)).toBe(id);
});
