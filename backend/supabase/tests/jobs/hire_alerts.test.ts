import { expect, test } from 'vitest';
import { hiringBackend, refused } from './hiringSupport';

const { rows, one, as, call, idOf, meet, runJob } = hiringBackend();
const pending = async (who: string) => (await call(who, 'hire_get_pending_urgent_alerts')).alerts;
const letPass = (time: string) =>
  rows('update hire_urgent_alerts set created_at = created_at - $1::interval, rang_at = rang_at - $1::interval', time);

test('a worker alone sees and answers an urgent alert, and the employer follows its receipt', async () => {
  const [boss, worker, stranger] = ['ritu_saxena', 'rajesh_pal', 'nitin_khare'];
  const { here, view } = await meet(boss, worker);
  const receipt = async () => (await call(boss, 'hire_get_alert_receipt', here)).alert;
  expect(await call(worker, 'hire_send_urgent_alert', here)).toEqual(refused('employer_only'));
  expect(await call(boss, 'hire_send_urgent_alert', here)).toEqual({ ok: true, already_ringing: false, remaining: 2 });
  const p_alert_id = (await receipt()).id;
  const p_callback_at = '2130-01-31T13:30:00.000Z';
  const answer = (p_action: string, who = worker) =>
    call(who, 'hire_respond_urgent_alert', { p_alert_id, p_action, p_callback_at });

  expect(await pending(stranger)).toEqual([]);
  expect(await answer('accept', stranger)).toEqual(refused('not_pending'));
  await call(stranger, 'hire_mark_urgent_seen', { p_alert_id });
  expect((await (await as(stranger)).from('hire_urgent_alerts').select()).data).toEqual([]);
  expect(await receipt()).toMatchObject({ status: 'ringing', delivered_at: null, seen_at: null });

  expect(await pending(worker)).toMatchObject([{ employer_name: 'Ritu Saxena', delivered_at: expect.any(String) }]);
  await call(worker, 'hire_mark_urgent_seen', { p_alert_id });
  expect(await answer('expire')).toEqual(refused('invalid_action'));
  expect(await answer('pause')).toEqual({ ok: true });
  expect(await receipt()).toMatchObject({
    status: 'paused',
    seen_at: expect.any(String),
    callback_at: '2130-01-31T13:30:00+00:00',
  });
  expect(await answer('accept')).toEqual({ ok: true });
  expect(await answer('reject')).toEqual(refused('not_pending'));
  const said = (await view()).messages.length;
  expect(await answer('accept')).toEqual({ ok: true }); // the phone had no answer to the first
  expect((await view()).messages).toHaveLength(said);
  expect(await receipt()).toMatchObject({ status: 'accepted', callback_at: null });
  expect(await pending(worker)).toEqual([]);
  expect((await view()).messages.at(-1)).toMatchObject({
    message_type: 'urgent_response',
    metadata: { action: 'accept' },
  });
});

test('rings are a minute apart, last two minutes, and end with the third', async () => {
  const { here } = await meet('vikram_singh', 'ravi_bharti');
  const ring = () => call('vikram_singh', 'hire_send_urgent_alert', here);
  await ring();
  await rows(`update hire_urgent_alerts set created_at = now() - interval '18 seconds'`);
  expect((await ring()).error).toMatch(/^cooldown (4[0-2]|[1-3]?\d)$/);
  await letPass('60 seconds');
  expect(await ring()).toMatchObject({ already_ringing: true });
  await letPass('61 seconds');
  expect(await pending('ravi_bharti')).toEqual([]);
  expect((await call('vikram_singh', 'hire_get_alert_receipt', here)).alert.status).toBe('expired');
  expect(await ring()).toMatchObject({ remaining: 1 });
  await letPass('3 minutes');
  expect(await ring()).toMatchObject({ remaining: 0 });
  await letPass('3 minutes');
  expect(await ring()).toEqual(refused('limit_reached'));
});

test('who had no answer to a ring and presses again after its end rings once more', async () => {
  const { here } = await meet('vikram_singh', 'rajesh_pal');
  const boss = await as('vikram_singh');
  const ring = async () => (await boss.rpc('hire_send_urgent_alert', here).setHeader('x-write-key', 'one press')).data;
  expect([await ring(), await ring()]).toEqual(Array(2).fill({ ok: true, already_ringing: false, remaining: 2 }));
  await letPass('3 minutes');
  expect(await ring()).toMatchObject({ remaining: 1 });
  expect(await pending('rajesh_pal')).toMatchObject([{ status: 'ringing', attempt_no: 2 }]);
});

test('an employer rings ten times a day', async () => {
  const workers = await rows(
    `select handle from job_listed_workers join profiles on profiles.id = user_id where handle <> 'lakshmi_nair' order by 1 limit 11`,
  );
  const chats = [];
  for (const { handle } of workers) chats.push((await meet('lakshmi_nair', handle)).here);
  const replies = await Promise.all(chats.map((here) => call('lakshmi_nair', 'hire_send_urgent_alert', here)));
  expect(replies.filter(({ ok }) => !ok)).toEqual([refused('daily_cap_reached')]);
});

test('two people have three calls, however many chats they open', async () => {
  const chats = [];
  for (let count = 0; count < 4; count++) chats.push((await meet('neha_agarwal', 'dinesh_mitti')).here);
  const replies = [];
  for (const here of chats) {
    replies.push(await call('neha_agarwal', 'hire_send_urgent_alert', here));
    expect((await call('neha_agarwal', 'hire_send_urgent_alert', here)).error).toMatch(/^(cooldown|limit_reached)/);
    await letPass('3 minutes');
  }
  expect(replies.map(({ remaining, error }) => remaining ?? error)).toEqual([2, 1, 0, 'limit_reached']);
});

test.each<[string, (who: { chat: string; card: string; application: string }) => Promise<unknown>]>([
  ['a block', async () => call('ravi_bharti', 'chat_block_user', { p_other: await idOf('swati_bajpai') })],
  ['a filled job', ({ card }) => rows(`update job_cards_v2 set status = 'filled' where id = $1`, card)],
  [
    'a no to the worker',
    ({ application }) => rows(`update job_applications_v2 set status = 'rejected' where id = $1`, application),
  ],
])('%s ends a ringing call, and one that was put off doesn’t ring', async (_, end) => {
  const waits = async (isPutOff: boolean) => {
    const met = await meet('swati_bajpai', 'ravi_bharti');
    await rows(`delete from hire_urgent_alerts`);
    expect(await call('swati_bajpai', 'hire_send_urgent_alert', met.here)).toMatchObject({ ok: true });
    if (isPutOff)
      await rows(
        `update hire_urgent_alerts set status = 'paused', callback_at = now() where conversation_id = $1`,
        met.chat,
      );
    await end(met as never);
    const left = await pending('ravi_bharti');
    expect(await call('swati_bajpai', 'hire_send_urgent_alert', met.here)).toMatchObject({ ok: false });
    await call('ravi_bharti', 'chat_block_user', { p_other: await idOf('swati_bajpai'), p_block: false });
    return left;
  };
  expect([await waits(false), await waits(true)]).toEqual([[], []]);
});

test('a worker whose card is off is called only for work that both have agreed on', async () => {
  const agreed = await meet('ritu_saxena', 'suresh_gaud');
  const asked = await meet('alok_shukla', 'suresh_gaud');
  expect(await agreed.move('hired')).toMatchObject({ ok: true });
  const setCard = async (isOn: boolean) =>
    rows('update job_worker_profiles set is_active = $2 where user_id = $1', await idOf('suresh_gaud'), isOn);
  await setCard(false);
  expect(await call('alok_shukla', 'hire_send_urgent_alert', asked.here)).toEqual(refused('card_unavailable'));
  expect(await call('ritu_saxena', 'hire_send_urgent_alert', agreed.here)).toMatchObject({ ok: true });
  await setCard(true);
  await rows('delete from hire_urgent_alerts');
});

test('a paused ring rings again at its time, as the same attempt, also on a phone that is asleep', async () => {
  const { here, chat } = await meet('thomas_dsouza', 'suresh_gaud');
  await call('thomas_dsouza', 'hire_send_urgent_alert', here);
  const [{ id }] = await pending('suresh_gaud');
  await call('suresh_gaud', 'hire_respond_urgent_alert', {
    p_alert_id: id,
    p_action: 'pause',
    p_callback_at: '2130-01-01',
  });
  await letPass('1 hour');
  expect(await pending('suresh_gaud')).toMatchObject([{ status: 'paused' }]);
  await rows('update hire_urgent_alerts set callback_at = now() where id = $1', id);
  await runJob('settle_hire_alerts');
  const pushed = `select count(*)::int from notifications where category = 'hire_urgent' and deep_link = $1`;
  expect(await one(pushed, `/jobs/chat/${chat}`)).toBe(2);
  expect(await pending('suresh_gaud')).toMatchObject([{ id, status: 'ringing', attempt_no: 1 }]);
});
