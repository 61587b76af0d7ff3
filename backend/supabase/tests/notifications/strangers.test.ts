import { expect, test } from 'vitest';
import { hiringBackend } from '../jobs/hiringSupport';

const { rows, one, idOf, call, postCard, apply } = hiringBackend();
const [BOSS, WORKER, OTHER] = ['ritu_saxena', 'rajesh_pal', 'thomas_dsouza'];

const setLevel = (handle: string, level: number) =>
  rows('update profiles set verification_level = $2 where handle = $1', handle, level);
const block = async (blocker: string, blocked: string) =>
  rows('insert into chat_blocks values ($1, $2)', await idOf(blocker), await idOf(blocked));
/** What the person was told since the last time, in both languages. */
async function heard(handle: string) {
  const told = await rows(
    'delete from notifications where user_id = $1 returning title, body, translations, deep_link, created_at',
    await idOf(handle),
  );
  return told.map(({ title, body, translations }) => JSON.stringify(translations ?? { title, body })).join('\n');
}
const unread = async (handle: string, link = '%') =>
  one(
    'select count(*)::int from notifications where user_id = $1 and not is_read and deep_link like $2',
    await idOf(handle),
    link,
  );

test('a name that nobody has confirmed stands in no notice to a stranger', async () => {
  const roles = ['Gardener', 'Cook', 'Driver', 'Painter'];
  const ask = async (p_scoping_data = {}) =>
    call(BOSS, 'hire_start_conversation', {
      ...{ p_worker_id: await idOf(WORKER), p_category_group: 'Others', p_role: roles.pop() },
      p_scoping_data,
    });
  const ways: Record<string, () => Promise<unknown>> = {
    'an enquiry about work': () => ask({ When: 'Today' }),
    'an invitation': async () =>
      call(BOSS, 'job_v3_invite_worker', { p_job_card_id: await postCard(BOSS), p_worker_user_id: await idOf(WORKER) }),
    'a first message': async () => {
      const { conversation_id: p_conversation_id } = await ask();
      await call(BOSS, 'hire_send_message', { p_conversation_id, p_content: 'Free tomorrow?' });
    },
  };
  await rows(`update profiles set full_name = 'Refund Cell' where handle = $1`, BOSS);
  for (const [what, reach] of Object.entries(ways)) {
    await heard(WORKER);
    await setLevel(BOSS, 0);
    await reach();
    const byStranger = await heard(WORKER);
    expect(byStranger, what).toMatch(/Somebody.*किसी/);
    expect(byStranger, what).not.toContain('Refund');
    await setLevel(BOSS, 1);
    await reach();
    expect(await heard(WORKER), what).toMatch(/Refund Cell.*Refund Cell/);
  }
});

test('nobody is told of a job or an event of whom they have blocked', async () => {
  const announced = async () => {
    const card = await postCard(BOSS);
    await rows('select job_send_alerts(card) from job_cards_v2 as card where id = $1', card);
    await rows(
      `select announce_event(event) from (
         select (jsonb_populate_record(event, jsonb_build_object('id', gen_random_uuid(), 'pioneer_id', $1::uuid))).*
         from city_events as event where status = 'live' order by event.id limit 1
       ) as event`,
      await idOf(BOSS),
    );
    return one('select count(*)::int from notifications where user_id = $1', await idOf(OTHER));
  };
  await rows(`insert into event_preferences (user_id, category_ids, notify_new_events)
    select id, array(select distinct category_id from city_events), true from profiles where handle = '${OTHER}'
    on conflict (user_id) do update set category_ids = excluded.category_ids, notify_new_events = true`);
  await call(OTHER, 'job_v3_save_search', {
    p_label: 'Wiring',
    p_city_id: 'prayagraj',
    p_filters: { role: 'Electrician' },
  });
  await heard(OTHER);
  expect(await announced()).toBe(2);
  await heard(OTHER);
  await block(OTHER, BOSS);
  expect(await announced()).toBe(0);
});

test('what was answered or opened is read, wherever that was', async () => {
  const application = await apply(WORKER, await postCard(BOSS));
  await rows('delete from notifications');
  await rows(
    `select notify($1, 'jobs', 'job_hire_request', 'Applied', p_action => job_link('/jobs/applicant/' || $2::text))`,
    await idOf(BOSS),
    application,
  );
  expect(await unread(BOSS)).toBe(1);
  await call(BOSS, 'job_v2_set_application_status', { p_application_id: application, p_status: 'rejected' });
  expect(await unread(BOSS)).toBe(0);

  await rows('delete from friendships');
  for (const friend of [WORKER, OTHER]) {
    await rows('delete from chat_blocks');
    await call(friend, 'friendship_send_request', { p_addressee_id: await idOf(BOSS) });
  }
  expect(await unread(BOSS, '/friends/requests')).toBe(2);
  const ofWorker = await one('select id from friendships where requester_id = $1', await idOf(WORKER));
  await call(BOSS, 'friendship_respond', { p_friendship_id: ofWorker, p_action: 'accept' });
  expect(await unread(BOSS, '/friends/requests')).toBe(1);
  expect(await call(BOSS, 'notifications_mark_opened', { p_links: ['/friends/requests', '/jobs/%'] })).toBe(0);
});

test('whose shop’s number or event’s hall somebody else has corrected is told what it says now', async () => {
  const [place] = await rows(
    `update places set poster_type = 'owner', pioneer_id = $1, contact_phones = '{+915550001111}' where id = (
       select id from places where status = 'live' and not is_pulled order by id limit 1
     ) returning id, city_id`,
    await idOf(BOSS),
  );
  const [event] = await rows(
    `update city_events set poster_type = 'owner', pioneer_id = $1 where id = (
       select id from city_events where status = 'live' and not is_pulled order by id limit 1
     ) returning id`,
    await idOf(BOSS),
  );
  const correct = async (who: string) => {
    await rows(
      `insert into discover_corrections (place_id, city_id, corrector_id, correction_type, updated_fields, correction_note)
       values ($1, $2, $3, 'error_fix', '{"contact_phones": ["+915550002222"]}', 'I was there today')`,
      ...[place?.id, place?.city_id, await idOf(who)],
    );
    const ofPlace = await one(
      `select id from discover_corrections where place_id = $1 and status = 'pending'`,
      place?.id,
    );
    await call('admin', 'admin_discover_resolve_correction', { p_correction_id: ofPlace, p_resolution: 'approve' });
    const p_updated_info = { venue_name: `Hall of ${who}`, description: `Says ${who}` };
    const { enrichment_id } = await call(who, 'event_enrich', { p_event_id: event?.id, p_updated_info });
    await call('admin', 'admin_event_resolve_enrichment', { p_enrichment_id: enrichment_id, p_action: 'approve' });
    return heard(BOSS);
  };
  await rows('delete from chat_blocks');
  await heard(BOSS);
  const told = await correct(WORKER);
  expect(told).toMatch(/\+915550002222/);
  expect(told).toMatch(/Hall of rajesh_pal, Says rajesh_pal/);
  expect(await correct(BOSS)).not.toMatch(/somebody else/);
});

test('the questions before a chat say which answer has a contact, and nobody is told', async () => {
  await rows('delete from chat_blocks');
  await heard(WORKER);
  const ask = async (p_scoping_data: object) =>
    call(BOSS, 'hire_start_conversation', {
      ...{ p_worker_id: await idOf(WORKER), p_category_group: 'Others', p_role: 'Tailor', p_scoping_data },
    });
  expect(await ask({ work_desc: 'Curtains', when: 'Call 98765 43210' })).toMatchObject({
    error: 'contact_blocked_in_when',
  });
  expect(await heard(WORKER)).toBe('');
  expect(await ask({ work_desc: 'Curtains', when: 'Today' })).toMatchObject({ ok: true });
});

test('a seller who has answered five buyers reads in each notice who writes', async () => {
  const [sale] = await rows(
    `select listing.id, handle, title from market_listings as listing join profiles as seller on seller.id = seller_id
     where is_active and handle not in ($1, $2) and not is_admin and not is_banned order by 1 limit 1`,
    BOSS,
    OTHER,
  );
  const here = { p_listing_id: sale?.id };
  for (const buyer of [BOSS, OTHER]) {
    await setLevel(buyer, 1);
    await rows(
      `insert into item_unlocks (module, item_id, user_id, fee_nc, expires_at) values ('market', $1, $2, 0, 'infinity')`,
      ...[sale?.id, await idOf(buyer)],
    );
    await call(buyer, 'marketplace_send_listing_message', { ...here, p_message_text: 'Is it still there?' });
    await call(String(sale?.handle), 'marketplace_send_listing_message', {
      ...{ ...here, p_message_text: 'Yes.', p_buyer_id: await idOf(buyer) },
    });
  }
  await heard(String(sale?.handle));
  for (const buyer of [BOSS, OTHER]) {
    await call(buyer, 'marketplace_send_listing_message', { ...here, p_message_text: 'Can I see it today?' });
    const name = await one('select full_name from profiles where handle = $1', buyer);
    const notice = await heard(String(sale?.handle));
    expect(notice).toContain('Can I see it today?');
    expect(notice).toContain(name);
  }
});
