/*
 * Runs the handover codes against a test backend whose connection can be cut and mended. The tests
 * share one backend, one local storage and the seed's two requests, and they switch between the
 * renter, who gets the secret, and the owner, who types the code. The order matters: the first
 * test clears the secret that it cached for the bike, and the second fetches it again and starts
 * that rental.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { appBackend } from '../testing';

// Two of the seed's requests that wait for their pickup.
const [BIKE, SPEAKER] = ['46000000-0000-4000-9000-000000000003', '46000000-0000-4000-9000-000000000004'];
const QUEUE = 'rental_handoff_offline_queue';

const phone = { onLine: true };
// The tests change `phone.onLine` later, and the code under test sees it because the stub is this
// same object.
vi.stubGlobal('navigator', phone);
let backend: Awaited<ReturnType<typeof appBackend>>;
let totp: typeof import('./totp');
let signIn: (handle: string) => Promise<unknown>;

// The modules are imported only after the backend has started, not at the top.
beforeAll(async () => {
  backend = await appBackend();
  totp = await import('./totp');
  const { auth } = (await import('../supabase')).supabase;
  signIn = (handle) => auth.signInWithPassword({ email: `${handle}@nuvato.test`, password: 'nuvato-demo' });
});
afterAll(() => backend.close());

const statusOf = async (id: string) =>
  (await backend.db.query('select status from rental_requests where id = $1', [id])).rows[0]?.status;

test('the secret replaces a damaged one, and then gives codes without a network', async () => {
  await signIn('swati_bajpai');
  // Valid JSON, but lower-case letters fail the check of the secret, so it has to be fetched
  // again.
  localStorage.setItem(`rental_totp_${BIKE}_pickup`, '{"secret_b32": "lowercaseisnotvalid"}');
  const secret = await totp.ensureHandoffSecret(BIKE, 'pickup');
  backend.cut();
  expect(await totp.ensureHandoffSecret(BIKE, 'pickup')).toEqual(secret);
  expect(await totp.getCurrentCode(BIKE, 'pickup')).toMatch(/^\d{6}$/);
  await totp.clearCachedSecret(BIKE, 'pickup');
  // With the cache cleared and the network cut, the only way left is a fetch that fails.
  await expect(totp.getCurrentCode(BIKE, 'pickup')).rejects.toThrow(/fetch/);
  backend.mend();
  await expect(totp.ensureHandoffSecret(BIKE, 'Pickup')).rejects.toThrow('stage must be pickup|return');
});

test('a code typed offline starts the rental once when it is sent five minutes later; a wrong one is not sent twice', async () => {
  await signIn('swati_bajpai');
  const generator = totp.totpFromSecret(await totp.ensureHandoffSecret(BIKE, 'pickup'));
  // Makes the secret older than the codes below, which are typed five minutes in the past.
  await backend.db.query(`update rental_handover_secrets set issued_at = now() - interval '1 hour'`);
  await signIn('vikram_singh');

  // A queue that isn't JSON is read as empty and must not stop the new entries from being kept.
  localStorage.setItem(QUEUE, 'damaged');
  phone.onLine = false;
  // Only `Date` is faked, so that timers and the network go on working while the code gets its
  // older time.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() - 5 * 60_000 });
  await expect(totp.verifyHandoffCode(BIKE, 'pickup', '12345')).rejects.toThrow('code required');
  // Both calls change the queue at once; without writes that take turns, one entry could overwrite
  // the other.
  const typed = await Promise.all([1, 2].map(() => totp.verifyHandoffCode(BIKE, 'pickup', generator.generate())));
  vi.useRealTimers();
  expect(typed).toEqual([{ queued_offline: true }, { queued_offline: true }]);

  backend.cut();
  // A lost connection is no final refusal, so both entries stay.
  expect(await totp.flushOfflineQueue()).toEqual({ flushed: 0, remaining: 2 });
  backend.mend();
  // The flushes take turns. The first delivers one of the two equal codes and drops the other as
  // already used, hence 1; the second delivers nothing, hence 0.
  const flushes = [totp.flushOfflineQueue(), totp.flushOfflineQueue()];
  // The phone still counts as offline, so this entry is queued while the flushes run and must
  // survive their rewriting of the queue.
  await totp.verifyHandoffCode(SPEAKER, 'pickup', '000000');
  expect((await Promise.all(flushes)).map(({ flushed }) => flushed)).toEqual([1, 0]);
  expect(JSON.parse(localStorage.getItem(QUEUE) ?? '')).toMatchObject([{ requestId: SPEAKER, code: '000000' }]);
  expect([await statusOf(BIKE), await statusOf(SPEAKER)]).toEqual(['active', 'handoff_unverified']);

  // It waits for the renter to make a code at all, and is then refused for good.
  expect(await totp.flushOfflineQueue()).toEqual({ flushed: 0, remaining: 1 });
  await signIn('swati_bajpai');
  await totp.ensureHandoffSecret(SPEAKER, 'pickup');
  await signIn('vikram_singh');
  // Now that a secret exists the code is plainly wrong, which is final: it leaves the queue
  // without counting as flushed.
  expect(await totp.flushOfflineQueue()).toEqual({ flushed: 0, remaining: 0 });
  expect(await statusOf(SPEAKER)).toBe('handoff_unverified');
});

test('there is one flusher at a time, and a start after a stop makes a new one', () => {
  const stop = totp.startTotpOfflineFlusher();
  expect(totp.startTotpOfflineFlusher()).toBe(stop);
  stop();
  expect(totp.startTotpOfflineFlusher()).not.toBe(stop);
});
