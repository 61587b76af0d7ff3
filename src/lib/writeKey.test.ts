import { expect, test } from 'vitest';
import { createWriteKey } from './writeKey';

test('a write keeps its key until it has gone through or its values change', () => {
  const key = createWriteKey();
  const first = key.of(['asha', 50]);
  expect(key.of(['asha', 50])).toBe(first);
  const changed = key.of(['asha', 60]);
  expect(changed).not.toBe(first);
  const again = key.of(['asha', 50]);
  key.spend();
  expect(key.of(['asha', 50])).not.toBe(again);
});
