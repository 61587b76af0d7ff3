import { expect, it } from 'vitest';
import { jobsError } from '@/lib/api/jobs/JobsError';
import { changedPrice } from './changedPrice';

const answered = { ok: false, error: 'price_changed', message: 'The price is now 60 NC.' };

it.each([
  ['raised', new Error('price_changed: The price is now 60 NC.'), 60],
  ['answered', answered, 60],
  ['answered, and worded by the jobs', jobsError('Could not file it')(answered), 60],
  ['a refusal for something else', new Error('post_cooldown: You can post again in 5 min.'), null],
  ['what went through', 'b3f1c1de-0000-4000-8000-000000000000', null],
  ['no answer', null, null],
])('%s', (_, outcome, price) => {
  expect(changedPrice(outcome)).toBe(price);
});
