import { expect, test } from 'vitest';
import { createMessageIds } from './messageIds';

test('words sent again after a lost answer keep their id; new words, and the same ones later, get another', () => {
  const ids = createMessageIds();
  const first = ids.of('हाँ');
  expect(ids.of('हाँ')).toBe(first);
  expect(ids.of('नहीं')).not.toBe(first);
  const second = ids.of('हाँ');
  ids.answered();
  expect(ids.of('हाँ')).not.toBe(second);
});
