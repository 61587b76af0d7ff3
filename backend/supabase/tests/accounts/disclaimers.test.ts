/*
 * Checks that an agreement to a disclaimer is recorded per person, step and version, and cannot be
 * altered afterwards. One signed-in person agrees through a function and reads the record back,
 * while a second person and a guest show where it ends. The steps form one story, each relying on
 * what was recorded before.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

test('an agreement holds for one person, step and version, and stays as it was given', async () => {
  const asha = await backend.as('resident@nuvato.test');
  const imran = await backend.as('moderator@nuvato.test');
  const notice = { p_module: 'rentals', p_step: 'pay_deposit', p_version: 1 };
  const agree = (p_role: string) =>
    asha.rpc('user_ack_disclaimer', { ...notice, p_role, p_device: { platform: 'web' } });
  // Without arguments it asks for Asha and the notice above; `other` overrides single fields, such
  // as the version.
  const hasAgreed = async (who = asha, other = {}) =>
    (await who.rpc('user_has_acked_disclaimer', { ...notice, ...other })).data;

  expect(await hasAgreed()).toBe(false);
  // The second call succeeds but changes nothing: the record read below still says `renter`, the
  // role given first.
  for (const role of ['renter', 'owner']) expect((await agree(role)).error).toBeNull();
  expect(await hasAgreed()).toBe(true);
  expect([await hasAgreed(imran), await hasAgreed(asha, { p_version: 2 })]).toEqual([false, false]);

  const kept = () => asha.from('disclaimer_acks').select('role, device');
  expect((await kept()).data).toEqual([{ role: 'renter', device: { platform: 'web' } }]);
  expect((await imran.from('disclaimer_acks').select()).data).toEqual([]);
  const tampered = await asha.from('disclaimer_acks').update({ role: 'owner' }).eq('version', 1);
  const removed = await asha.from('disclaimer_acks').delete().eq('version', 1);
  expect([tampered.error?.code, removed.error?.code]).toEqual(['42501', '42501']);
  expect((await backend.guest().rpc('user_has_acked_disclaimer', notice)).error?.code).toBe('42501');
});
