/*
 * Runs the sign-in functions against a local backend, from looking up an address to claiming a
 * handle. One backend and one Supabase client serve all the tests, so accounts, claimed handles
 * and the signed-in person carry over from one test to the next.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const ASHA = '00000000-0000-4000-8000-000000000001';
const NEWCOMER = '00000000-0000-4000-8000-000000000060';

let backend: Awaited<ReturnType<typeof appBackend>>;
/**
 * A type-only import is erased, so naming the module here does not load it.
 */
let api: typeof import('./auth');
let supabase: typeof import('../supabase').supabase;
// The order matters: the page address and the backend must be in place before the modules that use
// them are loaded, hence the imports inside the hook.
beforeAll(async () => {
  vi.stubGlobal('location', { origin: 'http://localhost:8081' });
  backend = await appBackend();
  api = await import('./auth');
  ({ supabase } = await import('../supabase'));
});
afterAll(() => backend.close());
// Undoes a cut connection even when the test that cut it has failed.
afterEach(() => backend.mend());

test('an address leads to signing in, to finishing or to a new account; without an answer nobody is misled', async () => {
  expect(await api.emailAccountExists(' Resident@nuvato.test ')).toEqual({ ok: true, exists: true, unfinished: false });
  expect(await api.emailAccountExists('new@nuvato.test')).toEqual({ ok: true, exists: true, unfinished: true });
  // A blank address is refused before any request is made.
  expect(await api.emailAccountExists(' ')).toEqual({ ok: false, error: 'email_required' });
  backend.cut();
  expect(await api.emailAccountExists('resident@nuvato.test')).toMatchObject({ ok: false });
});

test('a mailed code makes an account with the handle and name that were typed, and signs in', async () => {
  const email = 'leela@example.org';
  expect(await api.sendEmailOtp({ email, handle: ' Leela_R@nuvato ', firstName: ' Leela ' })).toMatchObject({
    ok: true,
  });
  const { rows } = await backend.db.query('select raw_user_meta_data as data from auth.users where email = $1', [
    email,
  ]);
  // The handle loses its spaces, capitals and ending, while the name is only trimmed and keeps its
  // capital.
  expect(rows[0]?.data).toEqual({ handle: 'leela_r', first_name: 'Leela' });

  const code = /\d{8}/.exec((await backend.mails(email))[0]?.text ?? '')?.[0] ?? '';
  // Stripping everything but digits leaves an empty code, which is refused without asking the
  // server.
  expect(await api.verifyEmailOtp({ email, otp: 'no digits' })).toEqual({ ok: false, error: 'missing_args' });
  // Raises the first digit by one, with 9 turning into 0, so the code keeps its length but is
  // certain to differ.
  const wrong = code.replace(/^./, (digit) => String((Number(digit) + 1) % 10));
  expect(await api.verifyEmailOtp({ email, otp: wrong })).toEqual({ ok: false, error: 'invalid_or_expired_code' });
  // The code is typed in two halves, as in '1234 - 5678'; the separators are dropped before it is
  // checked.
  const typed = `${code.slice(0, 4)} - ${code.slice(4)}`;
  expect(await api.verifyEmailOtp({ email, otp: typed })).toMatchObject({ ok: true, user: { email } });
});

test('only somebody whose name or city is missing must finish signing up', async () => {
  const must = async (email: string, id: string) => {
    // The profile is read as the signed-in person, so each case signs in first.
    await supabase.auth.signInWithPassword({ email, password: PASSWORD });
    return api.profileNeedsCompletion(id);
  };
  expect(await must('resident@nuvato.test', ASHA)).toBe(false);
  expect(await must('new@nuvato.test', NEWCOMER)).toBe(true);
  expect(await api.profileNeedsCompletion(null)).toBe(false);
});

test('a handle can be typed with its ending', async () => {
  await supabase.auth.signInWithPassword({ email: 'new@nuvato.test', password: PASSWORD });
  expect(await api.authClaimHandle('Asha_Tripathi@nuvato')).toEqual({ ok: false, error: 'taken' });
  // Without its ending the handle is 'ab', one character short of the minimum of three.
  expect(await api.authClaimHandle('ab@nuvato')).toEqual({ ok: false, error: 'handle_required' });
  expect(await api.authClaimHandle('Kiran@nuvato')).toEqual({ ok: true });
});

test('an age is asked with the day alone, and a failure is no answer', async () => {
  // Only 2020-05-06 is sent. Somebody born then turns 18 in May 2038, and until that day this
  // expectation holds.
  expect(await api.checkAgeEligible('2020-05-06T23:30:00Z')).toEqual({ ok: false, error: 'under_18' });
  expect(await api.checkAgeEligible(new Date('1990-05-06'))).toMatchObject({ ok: true });
  expect(await api.checkAgeEligible(null)).toEqual({ ok: false, error: 'dob_required' });
  // An impossible date is rejected as an error, so it cannot be mistaken for a refusal on grounds
  // of age.
  await expect(api.checkAgeEligible('1990-99-99')).rejects.toThrow('out of range');
});

test('a flow gives up its own claim on the next link only', () => {
  api.beginAuthHandoff('oauth');
  // There is one slot, so this replaces the earlier claim. Ending 'oauth' afterwards leaves it
  // alone, whereas ending without a tag clears whatever is there.
  api.beginAuthHandoff('signup');
  api.endAuthHandoff('oauth');
  expect(api.currentAuthHandoff()).toBe('signup');
  api.endAuthHandoff();
  expect(api.currentAuthHandoff()).toBeNull();
});
