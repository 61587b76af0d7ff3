import { afterAll, expect, test, vi } from 'vitest';
import { appBackend } from './testing';

const MINUTE = 60_000;
const backend = await appBackend();
const { rightNow } = await import('./clock');
const { rpc } = await import('./rpc');
afterAll(() => backend.close());

test.each([70, -120, 0])('a clock that is %i minutes fast is put right by the first reply', async (fast) => {
  const start = Date.now();
  vi.useFakeTimers({ toFake: ['Date'], now: start + fast * MINUTE });
  await rpc('config_get_num', { p_key: 'home_layout_grid' });
  const found = rightNow();
  vi.useRealTimers();
  expect(found).toBeGreaterThan(start - MINUTE);
  expect(found).toBeLessThan(Date.now() + MINUTE);
});
