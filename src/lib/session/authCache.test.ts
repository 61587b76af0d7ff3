import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
afterAll(() => backend.close());

const ASHA = { email: 'resident@nuvato.test', password: PASSWORD };
const IMRAN = { email: 'moderator@nuvato.test', password: PASSWORD };

async function launch() {
  vi.resetModules();
  const { supabase } = await import('../supabase');
  return { auth: supabase.auth, ...(await import('./authCache')) };
}

let app: Awaited<ReturnType<typeof launch>>;
beforeEach(async () => {
  localStorage.clear();
  app = await launch();
  await app.auth.signInWithPassword(ASHA);
});

test('follows who is signed in without asking the backend', async () => {
  const asked = backend.requests.length;
  expect((await app.getCachedUser())?.email).toBe(ASHA.email);
  const relaunched = await launch();
  expect((await relaunched.requireCachedUser()).email).toBe(ASHA.email);
  expect(backend.requests.length).toBe(asked);

  await app.auth.signInWithPassword(IMRAN);
  expect((await app.getCachedUser())?.email).toBe(IMRAN.email);
  await app.auth.signOut();
  expect(await app.getCachedUserId()).toBeNull();
  await expect(app.requireCachedUser()).rejects.toThrow('Not signed in.');
  await expect(app.requireCachedUser('Sign in first.')).rejects.toThrow('Sign in first.');
});

test('a lookup from before a change never brings the old user back', async () => {
  app.clearAuthCache();
  const early = app.getCachedUser();
  app.clearAuthCache();
  const late = app.getCachedUser();
  expect(await early).toBeNull();
  expect((await late)?.email).toBe(ASHA.email);
});

test('callers of the same moment share one lookup', async () => {
  app.clearAuthCache();
  const read = vi.spyOn(localStorage, 'getItem');
  const users = await Promise.all([app.getCachedUser(), app.getCachedUser(), app.getCachedUser()]);
  expect(users.map((user) => user?.email)).toEqual([ASHA.email, ASHA.email, ASHA.email]);
  expect(read).toHaveBeenCalledOnce();
  read.mockRestore();
});
