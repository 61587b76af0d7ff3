/*
 * Runs `getMyProfile` and `getAppConfig` against a backend from `appBackend`, and counts the
 * requests to check what is sent as well as what comes back. Each test starts signed out and with
 * an empty request log. The database and the modules' own state carry over, so the order matters:
 * the renamed column and the revoked right stay in force for whatever follows.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
/**
 * Static imports would be evaluated before the `await` above, so these modules are loaded here,
 * once the backend is up.
 */
const { getAppConfig } = await import('./admin/appConfig');
const { getMyProfile } = await import('./myProfile');
const { supabase } = await import('../supabase');
afterAll(() => backend.close());
beforeEach(async () => {
  await supabase.auth.signOut();
  backend.requests.length = 0;
});

const asked = () => backend.requests.filter((request) => request.includes('/rest/')).length;
const signIn = () => supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });

test('the profile is the signed-in user’s own, private columns included', async () => {
  expect(await getMyProfile()).toBeNull();
  expect(asked()).toBe(0);
  await signIn();
  expect(await getMyProfile()).toMatchObject({
    handle: 'asha_tripathi',
    date_of_birth: '1991-03-14',
    is_admin: false,
    handle_is_provisional: false,
  });
});

test('settings come by key; one that nobody has set is missing, and nothing asked is nothing sent', async () => {
  const rules = { most: 3, modules: ['jobs'] };
  await backend
    .operator()
    .from('app_config')
    .insert([
      { key: 'test_rules', value: rules },
      { key: 'test_word', value: 'नमस्ते' },
    ]);
  // Emptied again, so that the insert above can't count towards the one request expected below.
  backend.requests.length = 0;
  expect(await getAppConfig(['test_rules', '', 'test_word', 'test_unset'])).toEqual({
    test_rules: rules,
    test_word: 'नमस्ते',
  });
  expect([await getAppConfig([]), await getAppConfig([''])]).toEqual([{}, {}]);
  // Only the first of the three calls sends anything; a list that is empty, or holds only an empty
  // key, is answered without a request.
  expect(asked()).toBe(1);
});

test('a backend older than the app still gives the profile, at the price of one warning', async () => {
  await signIn();
  await backend.db.query('alter view my_profile rename handle_is_provisional to not_yet');
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  backend.requests.length = 0;
  const profile = await getMyProfile();
  expect(profile).toMatchObject({ handle: 'asha_tripathi' });
  expect(profile).not.toHaveProperty('handle_is_provisional');
  expect(await getMyProfile()).toEqual(profile);
  // One read fails on the unknown column, one repeats it without that column, and the second call
  // goes straight to the short list: 1 + 1 + 1 = 3.
  expect(asked()).toBe(3);
  expect(warn).toHaveBeenCalledOnce();
});

test('any other failure reaches the caller', async () => {
  await signIn();
  await backend.db.query('revoke select on my_profile from authenticated');
  // 42501 is the code of Postgres for a missing privilege, which isn't taken for an outdated
  // backend.
  await expect(getMyProfile()).rejects.toMatchObject({ code: '42501' });
});
