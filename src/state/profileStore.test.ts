/*
 * Checks the shared profile store against a test backend, for failed reads and for callers who ask
 * at the same moment. Both tests use one store and one database, so the first needs a store that
 * has read nothing yet, and gives back the right it revoked before the second runs.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../backend/local/testing';

const backend = await appBackend();
afterAll(backend.close);
/**
 * Loaded only once the backend is up; static imports would run before it.
 */
const { supabase } = await import('@/lib/supabase');
const { profileStore } = await import('./profileStore');

test('a profile that cannot be read is an answer too, keeps what was known, and is asked for again', async () => {
  const { data } = await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  const id = data.user?.id ?? '';
  const redraw = vi.fn();
  profileStore.subscribe(redraw);

  await backend.db.query('revoke select on my_profile from authenticated');
  await expect(profileStore.refresh(id)).rejects.toThrow();
  expect([profileStore.answeredFor(), profileStore.get(), profileStore.isFresh(id)]).toEqual([id, null, false]);
  expect(redraw).toHaveBeenCalledOnce();

  await backend.db.query('grant select on my_profile to authenticated');
  await profileStore.refresh(id);
  await backend.db.query('revoke select on my_profile from authenticated');
  await expect(profileStore.refresh(id)).rejects.toThrow();
  expect(profileStore.get()).toMatchObject({ id, verification_level: 2 });
  await backend.db.query('grant select on my_profile to authenticated');
});

test('who asks while an answer is on its way shares it, unless the profile has just changed', async () => {
  const { data } = await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  const id = data.user?.id ?? '';
  backend.requests.length = 0;
  const early = [profileStore.read(id), profileStore.read(id)];
  await Promise.all([...early, profileStore.refresh(id), profileStore.read(id)]);
  // The two early reads share one request. `refresh` sends a second, which the last `read` joins.
  expect(backend.requests).toHaveLength(2);
  await profileStore.read(id);
  // The second answer has arrived, so nothing is left to share: `read` asks again, however fresh
  // the profile is.
  expect(backend.requests).toHaveLength(3);
});
