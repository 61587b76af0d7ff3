import { expect, test } from 'vitest';
import { integrityOf } from './integrity';

test.each([
  [7, 3, 'cn_int_verified'],
  [69, 31, 'cn_mixed'],
  [4, 6, 'cn_mixed'],
  [0, 1, 'cn_disputed'],
  [0, 0, undefined],
])('integrityOf %d against %d is %s', (helpfulScore, misleadingScore, key) => {
  expect(integrityOf({ helpfulScore, misleadingScore })?.key).toBe(key);
});
