/*
 * Checks how threadsOfThought groups replies and in which order.
 */
import { expect, test } from 'vitest';
import type { Comment } from '@/shared/comments/comment';
import { threadsOfThought } from './thoughtRules';

// Only id and parentId are filled in, so the function may read nothing else. b1 comes before a1 on
// purpose: the replies must follow their parents' order, not their own.
test('replies stand below their comment, or by themselves while that is unread', () => {
  const parents = { orphan: 'hidden', a: null, b: null, b1: 'b', a1: 'a', a2: 'a' };
  const comments = Object.entries(parents).map(([id, parentId]) => ({ id, parentId }) as Comment);
  const shown = threadsOfThought(comments).flatMap(({ comment, replies }) => [
    comment.id,
    ...replies.map(({ id }) => `>${id}`),
  ]);
  expect(shown).toEqual(['orphan', 'a', '>a1', '>a2', 'b', '>b1']);
});
