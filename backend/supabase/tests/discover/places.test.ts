import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { isOpenAt } from '../../../../src/lib/openingHours';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let guest: SupabaseClient;
let asha: SupabaseClient;
let imran: SupabaseClient;
let meera: SupabaseClient;
let vikram: SupabaseClient;
beforeAll(async () => {
  backend = await testBackend();
  guest = backend.guest();
  asha = await backend.as('resident@nuvato.test');
  imran = await backend.as('moderator@nuvato.test');
  meera = await backend.as('admin@nuvato.test');
  vikram = await backend.as('vikram_singh@nuvato.test');
});
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
const VIKRAM = '00000000-0000-4000-8000-000000000009';
const PHOTO = 'https://files.test/a.jpg';
let count = 0;
/** Lists a place as somebody, and answers its id. */
async function post(who: SupabaseClient, more: object = {}, kind = 'general'): Promise<string> {
  const { data, error } = await who.rpc(`discover_create_${kind}`, {
    p_city_id: 'prayagraj',
    p_category_id: 'clinic',
    p_place_name: `Place ${++count}`,
    p_photos: [PHOTO],
    p_neighborhood_id: 'katra',
    ...more,
  });
  expect({ error, ok: data?.ok, refused: data?.error }).toEqual({ error: null, ok: true });
  return data.place_id;
}
const golive = (id: string) => rows(`select decide_place($1, true)`, id);

const CONTACTS = {
  p_address: '12 Secret Lane',
  p_street: 'Secret Lane',
  p_geo_lat: 25.45,
  p_geo_lng: 81.83,
  p_owner_name: 'Vikram',
  p_contact_phones: ['+91 555 123 4567', ' 0555-1234567'],
  p_whatsapp: '+91 555 123 4567',
  p_email: 'vikram@secret.test',
  p_website: 'secret.test',
  p_social_instagram: 'secret',
  p_social_facebook: 'secret.test/fb',
  p_social_youtube: 'secret.test/yt',
  p_social_twitter: 'secret',
  p_fee_details: 'Secret fee',
  p_category_data: { specialty: 'dental', Phone: '555 123 4567', maps_link: 'https://secret.test/map' },
  p_poster_lat: 28.6,
  p_poster_lng: 77.2,
};

describe('what has its price', () => {
  let id: string;
  const see = async (who: SupabaseClient) =>
    (await who.from('discover_places').select('*, discover_doctors (*)').eq('id', id).single()).data;
  beforeAll(async () => {
    id = await post(vikram, CONTACTS, 'owner');
    await vikram.rpc('discover_doctor_upsert', {
      p_place_id: id,
      p_doctor_name: 'Dr. Secret',
      p_consultation_fee: 500,
    });
    await golive(id);
  });

  test('stays in the database until it is paid for', async () => {
    for (const who of [guest, asha, imran]) {
      const place = await see(who);
      expect(place).toMatchObject({ sees_contacts: false, unlock_fee_nc: 2, category_data: { specialty: 'dental' } });
      expect(place.discover_doctors).toEqual([]);
      expect(JSON.stringify(place)).not.toMatch(/secret|555|25\.45/i);
      // Where the poster's phone was is for those who check.
      expect(place.poster_lat).toBe(who === imran ? 28.6 : null);
    }
    for (const who of [vikram, meera])
      expect(await see(who)).toMatchObject({ address: '12 Secret Lane', geo_lat: 25.45 });
    expect((await asha.from('places').select()).error?.code).toBe('42501');
  });

  test.each([
    ['a number', (places) => places.contains('contact_phones', ['+91 555 123 4567'])],
    ['an address', (places) => places.ilike('address', '%secret%')],
    ['an answer of the form', (places) => places.eq('category_data->>Phone', '555 123 4567')],
    ['a position', (places) => places.gt('geo_lat', 0).eq('category_id', 'clinic')],
  ] satisfies [string, (places: ReturnType<typeof placesOf>) => ReturnType<typeof placesOf>][])(
    'can’t be found by %s',
    async (_, narrow) => {
      expect((await narrow(placesOf(asha))).data?.map((place) => place.id) ?? 'failed').not.toContain(id);
      expect((await narrow(placesOf(vikram))).data?.map((place) => place.id)).toContain(id);
    },
  );
  const placesOf = (who: SupabaseClient) => who.from('discover_places').select('id');

  test('doesn’t slip out through procedures', async () => {
    await asha.rpc('item_toggle_save', { p_module: 'discover', p_item_id: id, p_saved: true });
    const saved = (await asha.rpc('discover_my_saved')).data;
    expect(saved.map((place: { id: string }) => place.id)).toEqual([id]);
    expect(JSON.stringify(saved)).not.toMatch(/secret/i);
  });

  test('is charged once, from however many screens it is asked for', async () => {
    const unlock = () => asha.rpc('unlock_discover_place', { p_place_id: id });
    const balance = async () => (await asha.from('wallets').select().eq('currency', 'NC').single()).data.balance_paise;
    const before = await balance();
    const replies = await Promise.all(Array.from({ length: 6 }, unlock));
    expect(replies.map(({ data }) => data.fee_paid).sort()).toEqual([0, 0, 0, 0, 0, 2]);
    expect(new Set(replies.map(({ data }) => data.unlock_id)).size).toBe(1);
    expect(await balance()).toBe(before - 2);
    expect(await see(asha)).toMatchObject({
      address: '12 Secret Lane',
      discover_doctors: [{ doctor_name: 'Dr. Secret' }],
    });
    expect((await imran.from('discover_unlocks').select()).data).toEqual([]);

    await rows(`update item_unlocks set expires_at = now() where item_id = $1`, id);
    expect((await see(asha)).address).toBeNull();
    expect((await unlock()).data).toMatchObject({ already_unlocked: false, fee_paid: 2 });
  });

  test('costs what the lock says, in that city', async () => {
    await rows(
      `insert into app_fees (module, side, category_id, city_id, fee_nc) values ('discover', 'unlock', 'clinic', 'prayagraj', 7)`,
    );
    expect((await see(imran)).unlock_fee_nc).toBe(7);
    expect((await imran.rpc('unlock_discover_place', { p_place_id: id })).data.fee_paid).toBe(7);
    await rows(`update app_fees set fee_nc = 0 where module = 'discover'`);
    expect(await see(guest)).toMatchObject({ unlock_fee_nc: 0, address: '12 Secret Lane' });
    await rows(`delete from app_fees where module = 'discover'`);
  });

  test('is not sold to those who can’t pay', async () => {
    const poor = await backend.as('rahul_mishra@nuvato.test');
    await rows(`select ledger_move('poor', id, system_wallet('ADMIN_NC'), balance_paise, 'test')
      from wallets where id = user_wallet('00000000-0000-4000-8000-000000000005')`);
    expect((await poor.rpc('unlock_discover_place', { p_place_id: id })).error?.message).toBe('Insufficient balance');
    expect((await see(poor)).address).toBeNull();
    expect((await guest.rpc('unlock_discover_place', { p_place_id: id })).error?.code).toBe('42501');
  });
});

describe('posting', () => {
  const create = (who: SupabaseClient, more: object = {}) =>
    who.rpc('discover_create_general', {
      p_city_id: 'prayagraj',
      p_category_id: 'cafe',
      p_place_name: `Cafe ${++count}`,
      p_photos: [PHOTO],
      ...more,
    });

  test('a form that is sent several times lists one place, with its pin', async () => {
    const form = { p_form_key: 'one and the same', p_place_name: 'Only once', p_geo_lat: 25.5, p_geo_lng: 81.9 };
    const replies = await Promise.all([1, 2, 3, 4].map(() => create(asha, form)));
    expect(new Set(replies.map(({ data }) => data.place_id)).size).toBe(1);
    const mine = await asha.from('discover_places').select().eq('place_name', 'Only once');
    expect(mine.data).toMatchObject([{ status: 'pending', geo_lat: 25.5, geo_verified: true, posted_remotely: false }]);
    expect((await create(asha, { p_place_name: ' ONLY  ONCE ' })).data).toMatchObject({ ok: false, duplicate: true });
  });

  test('keeps of the answers what every phone can show', async () => {
    const odd = { doctors: [{ name: { a: 1 } }], parking: { a: 1 }, _reject_reason: 'none' };
    const id = await post(vikram, { p_category_data: { ...odd, wifi: true, payments: ['upi'] } });
    const { data } = await vikram.from('discover_places').select('category_data').eq('id', id).single();
    expect(data?.category_data).toEqual({ wifi: true, payments: ['upi'] });
  });

  test.each([
    ['somebody banned', 'amit_k_9', 'account_banned'],
    ['somebody without a level', 'deepak_maurya', 'verification_level_required'],
  ])('%s may not', async (_, handle, error) => {
    expect((await create(await backend.as(`${handle}@nuvato.test`))).data).toEqual({ ok: false, error });
  });

  test('a day has its limit', async () => {
    await rows(`insert into app_config (key, value) values ('discover_posts_per_day', '2')`);
    const priya = await backend.as('priya_pandey@nuvato.test');
    const replies = await Promise.all([1, 2, 3].map(() => create(priya)));
    expect(replies.map(({ data }) => data.error ?? 'listed').sort()).toEqual([
      'daily_limit_reached',
      'listed',
      'listed',
    ]);
    await rows(`delete from app_config where key = 'discover_posts_per_day'`);
  });

  test('what moderators and admins list is live at once', async () => {
    for (const [who, poster_type] of [
      [imran, 'moderator'],
      [meera, 'admin'],
    ] as const) {
      const id = await post(who);
      const seen = await guest.from('discover_places').select('status, poster_type').eq('id', id).single();
      expect(seen.data).toEqual({ status: 'live', poster_type });
    }
  });

  test('an owner pays for the first month when the listing goes live', async () => {
    const farheen = await backend.as('farheen_k@nuvato.test');
    const spent = async () =>
      (
        await rows(
          `select coalesce(sum(amount_paise), 0) as nc from wallet_transactions where tx_type = 'place_subscription'`,
        )
      )[0]?.nc;
    const before = await spent();
    const id = await post(farheen, {}, 'owner');
    expect(await spent()).toBe(before);
    await golive(id);
    expect(await spent()).toBe(before + 100);
    const state = async () =>
      (await farheen.from('discover_places').select('subscription_status').eq('id', id).single()).data
        ?.subscription_status;
    expect(await state()).toBe('active');

    // A month that is paid for isn't paid twice, and what was cancelled goes on.
    await farheen.rpc('discover_cancel_subscription', { p_place_id: id });
    expect(await state()).toBe('cancelled');
    await Promise.all([1, 2].map(() => farheen.rpc('discover_renew_subscription', { p_place_id: id })));
    expect([await state(), await spent()]).toEqual(['active', before + 100]);

    await rows(`update places set subscription_end = now() where id = $1`, id);
    expect(await state()).toBe('expired');
    await Promise.all([1, 2].map(() => farheen.rpc('discover_renew_subscription', { p_place_id: id })));
    expect([await state(), await spent()]).toEqual(['active', before + 200]);
  });

  const renewAll = (who: SupabaseClient) => who.rpc('renew_due_places');

  test('a listing is paid month by month until its owner cancels it or runs out of credits', async () => {
    const alok = await backend.as('alok_shukla@nuvato.test');
    const id = await post(alok, {}, 'owner');
    await golive(id);
    await rows(`update places set subscription_end = now() + interval '20 hours' where id = $1`, id);
    const renewed = async () => (await renewAll(backend.operator())).data;
    const told = async () =>
      (await alok.from('notifications').select('title').eq('type', 'place_month_unpaid')).data?.length;

    await alok.rpc('discover_cancel_subscription', { p_place_id: id });
    expect(await renewed()).toBe(0);
    await alok.rpc('discover_renew_subscription', { p_place_id: id });
    expect([await renewed(), await told()]).toEqual([0, 1]);
    await rows(
      `select ledger_move('rich', system_wallet('ADMIN_NC'), user_wallet(pioneer_id), 100, 'test')
      from places where id = $1`,
      id,
    );
    expect([await renewed(), await renewed(), await told()]).toEqual([1, 0, 1]);
    expect((await renewAll(alok)).error?.code).toBe('42501');
  });

  test('while a renewal waits for one owner, everybody else can pay', async () => {
    const due = await rows(`update places set subscription_end = now() + interval '20 hours'
      where poster_type = 'owner' and status = 'live' returning pioneer_id`);
    let renewing: PromiseLike<{ error: unknown }> | undefined;
    await backend.db.as({ role: 'service_role' }, async (run) => {
      await run(`select from wallets where user_id = $1 for no key update`, [due.at(-1)?.pioneer_id]);
      renewing = renewAll(backend.operator()).then();
      await vi.waitFor(async () => expect(await backend.blocked()).toBe(1));
      await run(`select from wallets where system_key = 'ADMIN_NC' for no key update nowait`);
    });
    expect((await renewing)?.error).toBeNull();
  });

  test('nobody runs a place of somebody else', async () => {
    const id = await post(vikram);
    for (const [name, args] of Object.entries({
      discover_set_open: { p_is_open: false },
      discover_renew_subscription: {},
      discover_cancel_subscription: {},
      discover_doctor_upsert: { p_doctor_name: 'Dr. No' },
      discover_doctor_remove: { p_doctor_id: id },
    }))
      expect((await asha.rpc(name, { p_place_id: id, ...args })).error?.message).toBe('This place is not yours.');
    expect((await vikram.from('discover_places').update({ status: 'live' }).eq('id', id)).error?.code).toBe('55000');
  });
});

describe('review', () => {
  const vote = (who: SupabaseClient, id: string, p_vote = 'approve') =>
    who.rpc('discover_cast_vote', { p_place_id: id, p_vote, p_reason: `${p_vote}, says somebody` });

  test('makes a place live once enough people approve, and tells who was right', async () => {
    const id = await post(vikram, { p_address: '12 Secret Lane' });
    expect((await vote(vikram, id)).data.error).toBe('cannot_review_own');
    expect((await vote(asha, id)).data.error).toBe('reward_terms_required');
    expect((await asha.rpc('reward_program_acknowledge', { p_version: 1 })).data).toEqual({ ok: true });
    expect((await vote(asha, id, 'reject')).data).toMatchObject({
      ok: true,
      place_status: 'in_review',
      cp_earned: null,
    });
    expect((await vote(asha, id)).data).toMatchObject({ ok: false, code: 'ALREADY_VOTED' });

    const voters = await Promise.all(
      ['alok_shukla', 'sanjay_kesar', 'thomas_dsouza'].map((name) => backend.as(`${name}@nuvato.test`)),
    );
    const seen = async (who: SupabaseClient) =>
      (await who.rpc('discover_get_review_queue', { p_city_id: 'prayagraj', p_limit: 50 })).data.find(
        (place: { id: string }) => place.id === id,
      );
    const hidden = { reject_votes: 0, pioneer_id: null, address: null };
    expect(await seen(voters[0] as SupabaseClient)).toMatchObject(hidden);
    expect(await seen(imran)).toMatchObject({ reject_votes: 1, pioneer_id: VIKRAM, address: '12 Secret Lane' });

    const replies = await Promise.all(voters.map((voter) => vote(voter, id)));
    expect(replies.map(({ data }) => data.place_status).sort()).toEqual(['in_review', 'in_review', 'live']);
    const votes = await rows(
      `select vote, was_correct from item_reviews where item_id = $1 order by vote, was_correct`,
      id,
    );
    expect(votes).toEqual([
      ...Array(3).fill({ vote: 'approve', was_correct: true }),
      { vote: 'reject', was_correct: false },
    ]);
    const earned = await rows(
      `select action_type, points from contribution_points where item_id = $1 order by points`,
      id,
    );
    expect(earned.map(({ points }) => points)).toEqual([-2, 5, 5, 5, 50]);
    expect((await vikram.from('notifications').select('type').eq('group_key', `place:${id}`)).data).toEqual([
      { type: 'place_live' },
    ]);
    expect((await vote(imran, id)).data.error).toBe('review_over');
  });

  test('ends by itself', async () => {
    const id = await post(vikram);
    await rows(`update places set review_deadline = now() where id = $1`, id);
    expect((await vote(imran, id)).data.error).toBe('review_over');
    const mine = await vikram.from('discover_places').select('status').eq('id', id).single();
    expect(mine.data).toEqual({ status: 'expired_review' });
  });

  test('a vote on level 1 weighs half', async () => {
    const [power] = await rows(`select array_agg(vote_power(jsonb_populate_record(person, jsonb_build_object(
        'verification_level', level, 'reputation', 100, 'trust_rank', 50)), false) order by level) as of_levels
      from profiles as person, generate_series(1, 3) as level where handle = 'asha_tripathi'`);
    expect(power).toEqual({ of_levels: [2.8, 5.6, 7.5] });
  });
});

describe('corrections', () => {
  const suggest = (who: SupabaseClient, p_place_id: string, more: object) =>
    who.rpc('discover_submit_correction', {
      p_place_id,
      p_correction_type: 'detail_add',
      p_correction_note: 'I was there this morning',
      ...more,
    });
  const decide = async (who: SupabaseClient, place: string, p_resolution = 'approve') => {
    const [correction] = await rows(
      `select id from discover_corrections where place_id = $1 order by created_at desc`,
      place,
    );
    return (await who.rpc('admin_discover_resolve_correction', { p_correction_id: correction?.id, p_resolution })).data;
  };

  test('add to a place and never wipe what others gave', async () => {
    const id = await post(vikram, { ...CONTACTS, p_long_description: 'Old words' }, 'owner');
    await golive(id);
    const p_updated_fields = {
      contact_phones: ['०५५५ १२३ ४५६७', '5550000001', '5550000002', '5550000003'],
      additional_details: 'Ring twice',
      address: '13 Secret Lane',
      website: 'ask at the counter',
      status: 'removed',
      pioneer_id: null,
    };
    expect(
      (await suggest(asha, id, { p_updated_fields, p_new_photos: [PHOTO, 'https://files.test/b.jpg'] })).data,
    ).toEqual({ ok: true });
    expect((await suggest(asha, id, { p_updated_fields })).data.error).toBe('already_pending');
    expect(await decide(imran, id, 'aproved')).toEqual({ ok: false, error: 'invalid_resolution' });
    expect(await decide(imran, id)).toEqual({ ok: true, cp_awarded: 5 });
    expect(await decide(imran, id)).toEqual({ ok: false, error: 'already_resolved' });
    expect((await meera.from('discover_places').select().eq('id', id).single()).data).toMatchObject({
      contact_phones: ['+91 555 123 4567', '5550000001', '5550000002'],
      photos: [PHOTO, 'https://files.test/b.jpg'],
      long_description: 'Old words\n\nRing twice',
      address: '13 Secret Lane',
      website: 'https://secret.test',
      email: 'vikram@secret.test',
      status: 'live',
    });
  });

  test.each([
    ['place_not_live', {}, 'pending'],
    ['note_too_short', { p_correction_note: ' too few ' }, 'live'],
    ['nothing_to_change', {}, 'live'],
  ])('%s', async (error, more, status) => {
    const id = await post(vikram);
    if (status === 'live') await golive(id);
    expect((await suggest(asha, id, more)).data).toEqual({ ok: false, error });
  });
});

test('reports are kept for moderators, one from each', async () => {
  const id = await post(imran);
  const report = (who: SupabaseClient) => who.rpc('discover_report_place', { p_place_id: id, p_reason: 'fake' });
  expect((await report(asha)).data).toEqual({ ok: true, already_reported: false });
  expect((await report(asha)).data).toEqual({ ok: true, already_reported: true });
  expect((await report(imran)).data.error).toBe('cannot_report_own');
  const seen = async (who: SupabaseClient) =>
    (await who.from('discover_reports').select('place_id').eq('place_id', id)).data;
  expect([await seen(vikram), await seen(imran)]).toEqual([[], [{ place_id: id }]]);
});

test('tags are suggested by how many people use them there', async () => {
  const record = (who: SupabaseClient, ...p_tags: string[]) =>
    who.rpc('record_content_tags', { p_module: 'event', p_tags, p_city_id: 'prayagraj', p_category_id: 'music' });
  for (const _ of [1, 2, 3]) await record(asha, 'Loud', 'x');
  await record(imran, ' Open   mic', 'loud');
  await record(meera, 'open mic');
  const suggest = async (more: object) => {
    const args = { p_module: 'event', p_city_id: 'prayagraj', p_category_id: 'music', ...more };
    return (await vikram.rpc('suggest_content_tags', args)).data.map(({ tag }: { tag: string }) => tag.toLowerCase());
  };
  expect(await suggest({})).toEqual(['loud', 'open mic']);
  expect(await suggest({ p_query: 'MIC' })).toEqual(['open mic']);
  expect(await suggest({ p_exclude: ['LOUD'] })).toEqual(['open mic']);
});

test.each([
  // A Wednesday.
  ['2025-01-01 12:00', { wednesday: { open: '09:00', close: '18:00' } }, true],
  ['2025-01-01 18:00', { wednesday: { open: '09:00', close: '18:00' } }, false],
  ['2025-01-01 12:00', { wednesday: { open: '09:00', close: '18:00', closed: true } }, false],
  ['2025-01-01 23:30', { wednesday: { open: '22:00', close: '02:00' } }, true],
  ['2025-01-01 01:00', { wednesday: { open: '22:00', close: '02:00' } }, true],
  ['2025-01-01 01:00', { tuesday: { open: '22:00', close: '02:00' }, wednesday: { closed: true } }, true],
  ['2025-01-01 01:00', { tuesday: { closed: true }, wednesday: { open: '22:00', close: '02:00' } }, false],
  ['2025-01-01 03:00', { wednesday: { open: '09:00', close: '09:00' } }, true],
  ['2025-01-01 03:00', { is24_7: true }, true],
  ['2025-01-01 03:00', { monday: { open: '09:00', close: '18:00' } }, null],
  ['2025-01-01 03:00', { wednesday: 'by appointment' }, null],
  ['2025-01-01 03:00', {}, null],
])('at %s, %o means open: %s, in lists and in the app', async (moment, hours, open) => {
  expect(isOpenAt(hours, new Date(moment))).toBe(open);
  expect(await rows('select is_open_at($1, $2) as open', JSON.stringify(hours), moment)).toEqual([{ open }]);
});

test.each([
  "city_id = 'varanasi' and is_live order by feed_score desc, id",
  "city_id = 'varanasi' and is_live order by created_at desc, id",
  "city_id = 'varanasi' and is_live order by place_name, id",
  "city_id = 'varanasi' and is_live and category_id = 'cafe' order by feed_score desc, id",
])('a page of a big city is read without the others: %s', async (list) => {
  await rows(
    `insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, view_count)
    select 'varanasi', case when n % 5 = 0 then 'cafe' else 'bank' end, 'Place ' || n, $1, 'general', 'live', n % 400
    from generate_series(1, 4000) as n where not exists (select from places where city_id = 'varanasi')`,
    VIKRAM,
  );
  await rows('analyze places');
  const plan = await backend.db.once(
    { role: 'authenticated', sub: VIKRAM },
    `explain (analyze, timing off, summary off) select * from discover_places where ${list} limit 15`,
  );
  const scan = plan.rows.map((row) => row['QUERY PLAN']).find((line) => /Scan.* on places/.test(line));
  expect(scan).toMatch(/^ *-> +Index Scan .*actual rows=15(\.00)? /);
});
