import { expect, test } from 'vitest';
import type { SocialComment } from '@/lib/api/home/socialApi';
import { threadComments } from './thoughtRules';

test('replies stand below their comment, and those without one come last', () => {
  const parents = { orphan: 'hidden', a: null, b: null, b1: 'b', a1: 'a', a2: 'a' };
  const comments = Object.entries(parents).map(([id, parent_id]) => ({ id, parent_id }) as SocialComment);
  expect(threadComments(comments).map(({ id, depth }) => '>'.repeat(depth) + id)).toEqual([
    'a',
    '>a1',
    '>a2',
    'b',
    '>b1',
    'orphan',
  ]);
});
