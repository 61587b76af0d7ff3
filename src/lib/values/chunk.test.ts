import { expect, test } from 'vitest';
import { chunk } from './chunk';

test('a list is cut in order, with a shorter last piece and never an empty one', () => {
  expect([[], [1, 2], [1, 2, 3]].map((list) => chunk(list, 2))).toEqual([[], [[1, 2]], [[1, 2], [3]]]);
});
