import { randomUUID } from 'node:crypto';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

test('a worker alone sees and answers an urgent alert, and only while it is open', async () => {
  const asha = await backend.as('resident@nuvato.test');
  const imran = await backend.as('moderator@nuvato.test');
  const { data: me } = await asha.auth.getUser();
  const id = randomUUID();
  // The table is closed to the app, so its types don't know it.
  const alerts = () => backend.operator().from('hire_urgent_alerts' as never);
  const ring = { id, conversation_id: randomUUID(), worker_id: me.user?.id, employer_name: 'Prakash Soni' };
  expect((await alerts().insert(ring as never)).error).toBeNull();

  const pending = async (who = asha) => (await who.rpc('hire_get_pending_urgent_alerts')).data;
  const answer = async (p_action: string, who = asha) => {
    const p_callback_at = '2030-01-31T13:30:00.000Z';
    return (await who.rpc('hire_respond_urgent_alert', { p_alert_id: id, p_action, p_callback_at })).data;
  };
  const kept = async () => (await alerts().select('status, callback_at, seen_at').single()).data;

  expect(await pending(imran)).toEqual({ ok: true, alerts: [] });
  expect(await answer('accept', imran)).toEqual({ ok: false, error: 'not_pending' });
  await imran.rpc('hire_mark_urgent_seen', { p_alert_id: id });
  expect(await kept()).toEqual({ status: 'ringing', callback_at: null, seen_at: null });
  expect((await backend.guest().rpc('hire_get_pending_urgent_alerts')).error?.code).toBe('42501');
  expect((await asha.from('hire_urgent_alerts' as never).select()).error?.code).toBe('42501');

  expect(await pending()).toMatchObject({ alerts: [{ id, status: 'ringing', delivered_at: expect.any(String) }] });
  expect(await answer('expire')).toEqual({ ok: false, error: 'invalid_action' });
  expect(await answer('pause')).toEqual({ ok: true });
  expect(await kept()).toMatchObject({ status: 'paused', callback_at: '2030-01-31T13:30:00+00:00' });
  expect(await answer('accept')).toEqual({ ok: true });
  expect(await answer('reject')).toEqual({ ok: false, error: 'not_pending' });
  expect(await kept()).toMatchObject({ status: 'accepted', callback_at: null });
  expect(await pending()).toEqual({ ok: true, alerts: [] });
});
