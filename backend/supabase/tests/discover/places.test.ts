import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { isOpenAt } from '../../../../src/lib/discover/openingHours';
import { type TestBackend, testBackend } from '../../../local/testing';
import { callAs } from '../community/callAs';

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
const PHOTO = 'http://localhost:1/storage/v1/object/public/discover-photos/someone/a.jpg';
const OTHER_PHOTO = PHOTO.replace('a.jpg', 'b.jpg');
/** Lets a day pass since everybody's last post: neither its pause nor its day's limit holds them any more. */
const nextDay = () => rows(`update item_posts set created_at = created_at - interval '1 day'`);
let count = 0;
/** Lists a place as somebody, and answers its id. */
async function post(who: SupabaseClient, more: object = {}, kind = 'general'): Promise<string> {
  await nextDay();
  const { data, error } = await who.rpc(`discover_create_${kind}`, {
    p_city_id: 'prayagraj',
    p_category_id: 'clinic',
    p_place_name: `Place ${++count}`,
    p_photos: [PHOTO],
    p_neighborhood_id: 'katra',
    p_address: '4 Mission Road',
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
      expect(place).toMatchObject({ has_number: true, has_links: true, has_doctors: true, has_location: true });
      expect(place.discover_doctors).toEqual([]);
      expect(JSON.stringify(place)).not.toMatch(/secret|555|25\.45/i);
      expect(place.poster_lat).toBeNull();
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

  test('is neither announced nor sold where there is none', async () => {
    const empty = await post(imran, { p_address: null });
    expect((await asha.rpc('unlock_discover_place', { p_place_id: empty })).data.error).toBe('nothing_to_unlock');
    const bare = await post(imran, { p_address: '12 Secret Lane' });
    expect((await asha.from('discover_places').select().eq('id', bare).single()).data).toMatchObject({
      ...{ has_number: false, has_links: false, has_doctors: false, has_location: true },
    });
  });

  test('doesn’t slip out through procedures', async () => {
    await asha.from('item_saves').delete().eq('module', 'discover');
    await backend.db.query('delete from item_saves');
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

  test('never costs more than was agreed to', async () => {
    const neha: SupabaseClient = await backend.as('neha_agarwal@nuvato.test');
    const unlock = (p_max_fee_nc: number) => neha.rpc('unlock_discover_place', { p_place_id: id, p_max_fee_nc });
    expect((await unlock(1)).error?.message).toBe('price_changed: The price is now 2 NC.');
    expect((await see(neha)).address).toBeNull();
    expect((await unlock(5)).data.fee_paid).toBe(2);
    expect((await unlock(1)).data).toMatchObject({ already_unlocked: true, fee_paid: 0 });
  });

  test('is not sold to somebody banned', async () => {
    const banned = await backend.as('amit_k_9@nuvato.test');
    expect((await banned.rpc('unlock_discover_place', { p_place_id: id })).error?.message).toMatch(/^account_banned/);
  });

  test('is not found by trying numbers, however the requests are made to fail', async () => {
    const pooja = await backend.as('pooja_gupta@nuvato.test');
    const lookUp = () => pooja.rpc('discover_phone_places', { p_phone: '5551234567' });
    expect((await lookUp()).data).toEqual({ ok: true, places: [{ id, name: 'Place 1' }] });
    for (const columns of ['place_name::int', 'name::int', 'discover_phone_places::int'])
      expect(JSON.stringify((await lookUp().select(columns)).error)).not.toContain('Place 1');
    await Promise.all(Array.from({ length: 60 }, () => lookUp().single()));
    expect((await lookUp()).data).toEqual({ ok: false, error: 'too_many_requests' });
  });

  test('is not sold to those who can’t pay', async () => {
    const poor = await backend.as('rahul_mishra@nuvato.test');
    await rows(`select ledger_move('poor', id, system_wallet('ADMIN_NC'), balance_paise, 'test')
      from wallets where id = user_wallet('00000000-0000-4000-8000-000000000005')`);
    expect((await poor.rpc('unlock_discover_place', { p_place_id: id })).error?.message).toMatch(
      /^insufficient_balance/,
    );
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
    await nextDay();
    expect((await create(asha, { p_place_name: ' ONLY  ONCE ' })).data).toMatchObject({ ok: false, duplicate: true });
  });

  test('keeps of the answers what every phone can show, and the phone number where it can be corrected', async () => {
    const odd = { doctors: [{ name: { a: 1 } }], parking: { a: 1 }, _reject_reason: 'none' };
    const phone = '555 123 4567';
    const id = await post(vikram, { p_category_data: { ...odd, wifi: true, payments: ['upi'], phone } });
    expect((await vikram.from('discover_places').select().eq('id', id).single()).data).toMatchObject({
      category_data: { wifi: true, payments: ['upi'] },
      contact_phones: [phone],
    });
  });

  test.each([
    ['somebody banned', 'amit_k_9', 'account_banned'],
    ['somebody without a level', 'deepak_maurya', 'verification_level_required'],
  ])('%s may not', async (_, handle, error) => {
    expect((await create(await backend.as(`${handle}@nuvato.test`))).data).toMatchObject({ ok: false, error });
  });

  test('a day has its limit', async () => {
    await rows(
      `select config_set_num('discover_daily_post_limit', 2), config_set_num('discover_post_cooldown_minutes', 0)`,
    );
    const priya = await backend.as('priya_pandey@nuvato.test');
    const replies = await Promise.all([1, 2, 3].map(() => create(priya)));
    expect(replies.map(({ data }) => data.error ?? 'listed').sort()).toEqual([
      'daily_limit_reached',
      'listed',
      'listed',
    ]);
    expect((await create(priya)).data).toMatchObject({ used: 2, cap: 2 });
    // The day is India's, not the last 24 hours.
    await rows(`update item_posts set created_at = india_day_start() - interval '1 second'`);
    expect((await create(priya)).data.ok).toBe(true);
    await rows(
      `select config_set_num('discover_daily_post_limit', 10), config_set_num('discover_post_cooldown_minutes', 30)`,
    );
  });

  test('the next place waits for the cooldown, but a form that is sent again does not', async () => {
    const salman = await backend.as('salman_q@nuvato.test');
    const asked = async () => (await salman.rpc('may_post_now', { p_module: 'discover' })).data;
    expect(await asked()).toEqual({ ok: true });
    const first = (await create(salman, { p_form_key: 'the first form' })).data;
    const refused = { ok: false, error: 'post_cooldown', wait_minutes: 30 };
    expect([(await create(salman)).data, await asked()]).toEqual([
      expect.objectContaining(refused),
      expect.objectContaining(refused),
    ]);
    expect((await create(salman, { p_form_key: 'the first form' })).data).toEqual(first);
    await rows(`update item_posts set created_at = created_at - interval '30 minutes'`);
    expect((await create(salman)).data.ok).toBe(true);
  });

  test('who changes a form after a lost answer is told what stands', async () => {
    await nextDay();
    const priya = await backend.as('priya_pandey@nuvato.test');
    const { place_id } = (await create(priya, { p_form_key: 'lost-answer:first' })).data;
    const again = (wording: string) =>
      create(priya, { p_form_key: `lost-answer:${wording}`, p_place_name: 'Corrected' });
    expect((await again('first')).data).toMatchObject({ ok: true, place_id });
    expect((await again('second')).data).toMatchObject({ ok: false, error: 'already_posted', item_id: place_id });
    expect(await rows(`select from places where place_name = 'Corrected'`)).toEqual([]);
  });

  test('of many people who post one place at once, one lists it', async () => {
    const people = await rows(`select id from profiles where verification_level > 0 and not is_banned limit 20`);
    await nextDay();
    // Slow enough for all to look before the first has written.
    await rows(
      `create function slow() returns trigger language plpgsql as 'begin perform pg_sleep(0.1); return new; end'`,
    );
    await rows(`create trigger slow before insert on places for each row execute function slow()`);
    const replies = await Promise.all(
      people.map(({ id }) =>
        backend.db.once(
          { role: 'authenticated', sub: String(id) },
          `select discover_create_general('prayagraj', 'cafe', 'The new cafe', p_photos => array[$1]) ->> 'error' as error`,
          [PHOTO],
        ),
      ),
    );
    await rows(`drop function slow cascade`);
    expect(replies.map((reply) => reply.rows[0]?.error).sort()).toEqual([...Array(19).fill('duplicate_place'), null]);
  });

  test('takes no photo from another host', async () => {
    await nextDay();
    const foreign = 'https://evil.test/files/discover-photos/someone/a.jpg';
    expect((await create(asha, { p_photos: [foreign] })).data.error).toBe('more_photos_needed');
  });

  test('in another city a moderator posts like everybody', async () => {
    expect((await create(imran, { p_city_id: 'lucknow' })).data.status).toBe('pending');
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
    const state = async () => {
      const { data: place } = await farheen.from('discover_places').select('*').eq('id', id).single();
      const search = { p_city_id: 'prayagraj', p_q: place?.place_name, p_verified_only: true };
      const found = (await guest.rpc('discover_search', search)).data as { id: string }[];
      return [
        place?.subscription_status,
        place?.auto_renew && 'renews',
        found.some((row) => row.id === id) && 'official',
      ];
    };
    const renew = (more = {}) => farheen.rpc('discover_renew_subscription', { p_place_id: id, ...more });
    expect(await state()).toEqual(['active', 'renews', 'official']);

    // What was cancelled holds as long as it is paid for, and going on doesn't pay it twice.
    const cancel = () => farheen.rpc('discover_cancel_subscription', { p_place_id: id });
    await cancel();
    expect(await state()).toEqual(['active', false, 'official']);
    await Promise.all([renew(), renew()]);
    expect([await state(), await spent()]).toEqual([['active', 'renews', 'official'], before + 100]);

    await cancel();
    await rows(`update places set subscription_end = now() where id = $1`, id);
    expect(await state()).toEqual(['expired', false, false]);
    // Somebody who still sees the paid month agrees to no price.
    expect((await renew({ p_max_fee_nc: 0 })).error?.message).toContain('price_changed');
    await Promise.all([renew(), renew()]);
    expect([await state(), await spent()]).toEqual([['active', 'renews', 'official'], before + 200]);
  });

  const renewAll = () => backend.runJob('renew_due_places');

  test('a listing is paid month by month until its owner cancels it or runs out of credits', async () => {
    const alok = await backend.as('alok_shukla@nuvato.test');
    const id = await post(alok, {}, 'owner');
    await golive(id);
    await rows(`update places set subscription_end = now() + interval '20 hours' where id = $1`, id);
    const months = async () => (await rows('select subscription_months as n from places where id = $1', id))[0]?.n;
    const renewed = async () => {
      const before = await months();
      await renewAll();
      return (await months()) - before;
    };
    const told = async () =>
      (await alok.from('notifications').select('title').eq('type', 'discover_subscription_expiring')).data?.length;

    await alok.rpc('discover_cancel_subscription', { p_place_id: id });
    expect(await renewed()).toBe(0);
    await alok.rpc('discover_renew_subscription', { p_place_id: id });
    expect([await renewed(), await renewed(), await told()]).toEqual([0, 0, 1]);
    await rows(`update unpaid_place_months set tried_at = tried_at - interval '1 day'`);
    await rows(
      `select ledger_move('rich', system_wallet('ADMIN_NC'), user_wallet(pioneer_id), 100, 'test')
      from places where id = $1`,
      id,
    );
    expect([await renewed(), await renewed(), await told()]).toEqual([1, 0, 1]);
    const paid = await alok.from('notifications').select('title').eq('type', 'discover_subscription_renewed');
    expect(paid.data).toHaveLength(1);
    // With credits for more months, too.
    await rows(
      `with rich as (select ledger_move('more months', system_wallet('ADMIN_NC'), user_wallet(pioneer_id), 1000, 'test') from places where id = $1)
      update places set subscription_end = now() + interval '20 hours' from rich where id = $1`,
      id,
    );
    await alok.rpc('discover_cancel_subscription', { p_place_id: id });
    expect(await renewed()).toBe(0);
    await alok.rpc('discover_renew_subscription', { p_place_id: id });
    expect(await renewed()).toBe(1);
    expect((await alok.rpc('renew_due_places' as never)).error?.code).toBe('42501');
  });

  test('a month that ended while no job ran is paid afterwards, unless its owner was told that it could not be', async () => {
    await rows(`select ledger_move('outage', system_wallet('ADMIN_NC'), user_wallet($1), 1000, 'test')`, VIKRAM);
    const ended = await rows(
      `insert into places (
        city_id, category_id, place_name, short_description, pioneer_id, poster_type, status, subscription_end
      )
      select 'prayagraj', 'clinic', name, 'x', $1, 'owner', 'live', now() - ago
      from (values ('Long over', interval '4 days'), ('Missed', '2 days'), ('Told', '2 days')) as ended (name, ago)
      returning id, place_name as name`,
      VIKRAM,
    );
    await rows(
      `insert into unpaid_place_months
      select id, now() - case place_name when 'Told' then interval '50 hours' else '40 days' end -- of an earlier month
      from places where id = any ($1)`,
      ended.map(({ id }) => id),
    );
    await renewAll();
    const paid = await rows(
      'select place_name as name from places where id = any ($1) and subscription_end > now()',
      ended.map(({ id }) => id),
    );
    expect(paid).toEqual([{ name: 'Missed' }]);
  });

  test('an owner pays the monthly price that they have agreed to; a raised one only after they renew by hand', async () => {
    const owner = await backend.as('vikram_singh@nuvato.test');
    const setPrice = (nc: number) => rows(`update discover_categories set posting_fee_nc = $1 where id = 'clinic'`, nc);
    const paid = async () =>
      (
        await rows(
          `select amount_paise::int as nc from wallet_transactions where related_id = $1 order by created_at`,
          id,
        )
      ).map(({ nc }) => nc);
    const isDue = () => rows(`update places set subscription_end = now() + interval '20 hours' where id = $1`, id);
    const [before] = await rows(`select posting_fee_nc as nc from discover_categories where id = 'clinic'`);
    await rows(`select ledger_move('agreed', system_wallet('ADMIN_NC'), user_wallet($1), 1000, 'test')`, VIKRAM);

    await setPrice(110);
    const form = {
      p_city_id: 'prayagraj',
      p_category_id: 'clinic',
      p_neighborhood_id: 'katra',
      p_place_name: 'Agreed',
      p_photos: [PHOTO],
    };
    const refused = await owner.rpc('discover_create_owner', { ...form, p_max_fee_nc: 100 });
    expect(refused.data).toMatchObject({ ok: false, error: 'price_changed', fee_nc: 110 });
    const id = await post(owner, { p_max_fee_nc: 110 }, 'owner');
    await setPrice(140);
    await golive(id);
    await isDue();
    await renewAll();
    expect(await paid()).toEqual([110]);
    const told = await owner.from('notifications').select('title').contains('action_data', { place_id: id });
    expect(told.data?.map(({ title }) => title)).toContainEqual(expect.stringContaining('a month now costs 140 NC'));

    await rows(`update places set subscription_end = now() where id = $1`, id);
    const renew = (p_max_fee_nc: number) => owner.rpc('discover_renew_subscription', { p_place_id: id, p_max_fee_nc });
    expect((await renew(110)).error?.message).toContain('price_changed');
    expect((await renew(140)).data).toMatchObject({ ok: true });
    await isDue();
    await rows('delete from unpaid_place_months');
    await renewAll();
    expect(await paid()).toEqual([110, 140, 140]);
    await setPrice(before?.nc);
  });

  test('while a renewal waits for one owner, everybody else can pay', async () => {
    const due = await rows(`update places set subscription_end = now() + interval '20 hours'
      where poster_type = 'owner' and status = 'live' returning pioneer_id`);
    let renewing: Promise<number | null> | undefined;
    await backend.db.as({ role: 'service_role' }, async (run) => {
      await run(`select from wallets where user_id = $1 for no key update`, [due.at(-1)?.pioneer_id]);
      renewing = renewAll();
      await vi.waitFor(async () => expect(await backend.blocked()).toBe(1));
      await run(`select from wallets where system_key = 'ADMIN_NC' for no key update nowait`);
    });
    expect(await renewing).toBeGreaterThan(0);
  });

  test('many listings are renewed a few at a time, so that no payment waits for all of them', async () => {
    await rows(`insert into places (
        city_id, category_id, place_name, short_description, pioneer_id, poster_type, status, subscription_end
      )
      select city_id, category_id, 'Due ' || n, short_description, pioneer_id, 'owner', 'live', now() + interval '2 hours'
      from (select * from places where poster_type = 'owner' and status = 'live' limit 1) as model, generate_series(1, 120) as n`);
    await rows(`select ledger_move('richer', system_wallet('OUTSIDE_NC'), user_wallet(pioneer_id), 100000, 'purchase')
      from places where place_name = 'Due 1'`);
    expect(await renewAll()).toBe(120);
    const batches = await rows(`select count(*) from places where place_name like 'Due %' group by last_payment_at`);
    expect(Math.max(...batches.map(({ count }) => count))).toBeLessThanOrEqual(100);
  });

  test('an owner is asked after a day, and then weekly, whether the place is still closed', async () => {
    const sanjay = await backend.as('sanjay_kesar@nuvato.test');
    const [{ id } = {}] = await rows(`select id from places where place_name = 'Kesarwani Kirana'`);
    const asked = async (days: number) => {
      await rows(
        `update places set closed_reminder_at = closed_reminder_at - $2 * interval '1 day' where id = $1`,
        id,
        days,
      );
      await backend.runJob('remind_of_closed_places');
      const still = sanjay.from('notifications').select('id').eq('type', 'discover_still_closed');
      return (await still).data?.length;
    };
    await sanjay.rpc('discover_set_open', { p_place_id: id, p_is_open: false });
    expect([await asked(0), await asked(1), await asked(6), await asked(1)]).toEqual([0, 1, 1, 2]);
    await sanjay.rpc('discover_set_open', { p_place_id: id, p_is_open: true });
    expect(await asked(7)).toBe(2);
  });

  test('an owner takes away photos, the menu’s and the video too, but not the last of the place', async () => {
    const file = (name: string) => PHOTO.replace('a.jpg', name);
    const [menu, newMenu, video] = [file('menu.jpg'), file('new.jpg'), file('film.mp4')];
    const media = {
      ...{ p_photos: [PHOTO, OTHER_PHOTO], p_video_urls: [video] },
      p_category_data: { menu_photos: [menu, newMenu], parking: true },
    };
    const id = await post(vikram, media, 'owner');
    const remove = async (p_photo: string) =>
      (await vikram.rpc('discover_remove_photo', { p_place_id: id, p_photo })).data.error ??
      Object.values(
        (await rows('select photos, video_urls, category_data from places where id = $1', id))[0] as object,
      );
    const answers = { menu_photos: [newMenu], parking: true };
    expect(await remove(menu)).toEqual([[PHOTO, OTHER_PHOTO], [video], answers]);
    expect(await remove(video)).toEqual([[PHOTO, OTHER_PHOTO], [], answers]);
    for (const _ of [1, 2]) expect(await remove(PHOTO)).toEqual([[OTHER_PHOTO], [], answers]);
    expect(await remove(OTHER_PHOTO)).toBe('more_photos_needed');
    expect(await remove(newMenu)).toEqual([[OTHER_PHOTO], [], { menu_photos: [], parking: true }]);
  });

  test('nobody runs a place of somebody else', async () => {
    const id = await post(vikram);
    for (const [name, args] of Object.entries({
      discover_set_open: { p_is_open: false },
      discover_renew_subscription: {},
      discover_cancel_subscription: {},
      discover_doctor_upsert: { p_doctor_name: 'Dr. No' },
      discover_doctor_remove: { p_doctor_id: id },
      discover_remove_photo: { p_photo: PHOTO },
    }))
      expect((await asha.rpc(name, { p_place_id: id, ...args })).error?.message).toBe('This place is not yours.');
    expect((await vikram.from('discover_places').update({ status: 'live' }).eq('id', id)).error?.code).toBe('55000');
  });
});

describe('review', () => {
  const vote = (who: SupabaseClient, id: string, p_vote = 'approve') =>
    who.rpc('discover_cast_vote', { p_place_id: id, p_vote, p_reason: `${p_vote}, says somebody` });

  test('makes a place live once enough people approve, and tells who was right', async () => {
    const id = await post(vikram, { p_address: '12 Secret Lane', p_poster_lat: 28.6, p_poster_lng: 77.2 });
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
    // Where the poster's phone was is for those who check, while they do.
    const hidden = { reject_votes: 0, pioneer_id: null, address: null, poster_lat: null };
    expect(await seen(voters[0] as SupabaseClient)).toMatchObject(hidden);
    expect(await seen(imran)).toMatchObject({
      reject_votes: 1,
      pioneer_id: VIKRAM,
      address: '12 Secret Lane',
      poster_lat: 28.6,
    });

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
      { type: 'discover_place_approved' },
    ]);
    expect((await vote(imran, id)).data.error).toBe('review_over');
  });

  test('ends by itself', async () => {
    const id = await post(vikram);
    await rows(`update places set review_deadline = now() where id = $1`, id);
    expect((await vote(imran, id)).data.error).toBe('review_over');
    const mine = await vikram.from('discover_places').select('status').eq('id', id).single();
    expect(mine.data).toEqual({ status: 'expired_review' });

    expect([await backend.runJob('expire_place_reviews'), await backend.runJob('expire_place_reviews')]).toEqual([
      1, 0,
    ]);
    expect((await guest.from('discover_places').select('id').eq('id', id)).data).toEqual([]);
    expect((await vikram.from('notifications').select('type').eq('group_key', `place:${id}`)).data).toEqual([
      { type: 'discover_place_waiting' },
    ]);
  });

  test('lasts as long as the setting says', async () => {
    await rows(`select config_set_num('discover_review_window_hours', 5)`);
    const lasts = `select (review_deadline - created_at)::text as lasts from places where id = $1`;
    expect(await rows(lasts, await post(vikram))).toEqual([{ lasts: '05:00:00' }]);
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
    const p_category_data = { hours_note: 'Ring after nine', emergency_number: '5550000001' };
    const id = await post(vikram, { ...CONTACTS, p_category_data, p_long_description: 'Old words' }, 'owner');
    await golive(id);
    const p_updated_fields = {
      contact_phones: ['०५५५ १२३ ४५६७', '5550000001', '5550000002'],
      additional_details: 'Ring twice',
      address: '13 Secret Lane',
      website: 'ask at the counter',
      whatsapp: '',
      operating_hours: { monday: { closed: true } },
      status: 'removed',
      pioneer_id: null,
    };
    expect(
      (
        await suggest(asha, id, {
          p_updated_fields,
          p_new_photos: [PHOTO, OTHER_PHOTO, 'https://evil.test/c.jpg'],
        })
      ).data,
    ).toEqual({ ok: true });
    expect((await suggest(asha, id, { p_updated_fields })).data.error).toBe('already_pending');
    expect(await decide(imran, id, 'aproved')).toEqual({ ok: false, error: 'invalid_resolution' });
    expect(await decide(imran, id)).toEqual({ ok: true, cp_awarded: 5 });
    expect(await decide(imran, id)).toEqual({ ok: false, error: 'already_resolved' });
    expect((await meera.from('discover_places').select().eq('id', id).single()).data).toMatchObject({
      contact_phones: ['+91 555 123 4567', '5550000001', '5550000002'],
      photos: [PHOTO, OTHER_PHOTO],
      long_description: 'Old words\n\nRing twice',
      address: '13 Secret Lane',
      website: 'https://secret.test',
      email: 'vikram@secret.test',
      status: 'live',
    });
    await suggest(asha, id, { p_updated_fields: { consultation_fee: '400', insurance: true, unasked: 'x' } });
    expect(await decide(imran, id)).toMatchObject({ ok: true });
    expect(
      await rows(
        `select translations -> 'en' ->> 'body' as told from notifications
         where type = 'discover_corrected' and group_key = 'place:' || $1 and user_id = $2 order by created_at`,
        id,
        VIKRAM,
      ),
    ).toEqual([
      {
        told: 'It now says: +91 555 123 4567, 5550000001, 5550000002, no WhatsApp, 13 Secret Lane, new opening hours, Ring twice. If that is wrong, correct it.',
      },
      { told: 'It now says: Consultation Fee (₹): 400, Insurance Accepted: yes. If that is wrong, correct it.' },
    ]);
  });

  const [FIRST, SECOND, THIRD, NEW, OTHER] = ['5550000001', '5550000002', '5550000003', '5550000008', '5550000009'];
  test.each<
    [
      what: string,
      who: () => SupabaseClient,
      listed: string[],
      typed: (string | null)[],
      since: string[] | null,
      then: string[],
    ]
  >([
    ['one replaces the first, the others are left alone', () => vikram, [FIRST, SECOND], [NEW], null, [NEW, SECOND]],
    ['one is taken off, one replaced', () => vikram, [FIRST, SECOND, THIRD], ['', null, NEW], null, [SECOND, NEW]],
    ['all are taken off', () => vikram, [FIRST, SECOND, THIRD], ['', '', ''], null, []],
    ['one joins them', () => vikram, [FIRST], [null, NEW], null, [FIRST, NEW]],
    ['what isn’t one changes none', () => vikram, [FIRST], ['ask inside'], null, [FIRST]],
    ['one that has come since stays', () => vikram, [FIRST, SECOND], ['', SECOND], [FIRST, OTHER], [OTHER]],
    [
      'one corrected by two people has both answers',
      () => vikram,
      [FIRST, SECOND],
      [NEW],
      [OTHER, SECOND],
      [OTHER, SECOND, NEW],
    ],
    ['one by who can’t see them stands behind them', () => asha, [FIRST, SECOND], [NEW], null, [FIRST, SECOND, NEW]],
  ])('of a place’s numbers %s', async (_, who, p_contact_phones, typed, since, then) => {
    const id = await post(vikram, { ...CONTACTS, p_contact_phones }, 'owner');
    await golive(id);
    expect((await suggest(who(), id, { p_updated_fields: { contact_phones: typed } })).data).toEqual({ ok: true });
    if (since) await rows('update places set contact_phones = $2 where id = $1', id, since);
    expect(await decide(meera, id)).toMatchObject({ ok: true });
    expect(await rows('select contact_phones from places where id = $1', id)).toEqual([{ contact_phones: then }]);
  });

  test('an owner closes a second day, ends an offer and mends a mistyped number while the last correction still waits', async () => {
    const daily = { open: '09:00', close: '18:00', closed: false };
    const closed = { ...daily, closed: true };
    const shop = {
      p_category_id: 'shopping',
      p_operating_hours: { monday: daily, tuesday: daily, sunday: daily },
      p_category_data: { special_offers: 'Diwali: 20% off', parking: true, phone: FIRST },
    };
    const id = await post(vikram, shop, 'owner');
    await golive(id);
    const typo = { contact_phones: [OTHER], operating_hours: { monday: closed } };
    const then = {
      ...{ contact_phones: [NEW], special_offers: '', return_policy: 'Within a week', unasked: 'x' },
      operating_hours: { sunday: closed },
    };
    for (const p_updated_fields of [typo, then])
      expect((await suggest(vikram, id, { p_updated_fields })).data).toEqual({ ok: true });
    const { data: shown } = await meera.rpc('admin_discover_list_corrections', { p_limit: 100 });
    expect(
      shown.flatMap(
        ({ place_id, updated_fields }: { place_id: string; updated_fields: { operating_hours?: object } }) =>
          place_id === id ? [updated_fields.operating_hours] : [],
      ),
    ).toEqual([{ monday: closed }, { sunday: closed }]);
    expect(await decide(meera, id)).toEqual({ ok: false, error: 'earlier_first' });
    for (const { id: p_correction_id } of await rows(
      'select id from discover_corrections where place_id = $1 order by created_at',
      id,
    ))
      await meera.rpc('admin_discover_resolve_correction', { p_correction_id, p_resolution: 'approve' });
    expect(await rows('select contact_phones, category_data, operating_hours from places where id = $1', id)).toEqual([
      {
        contact_phones: [NEW],
        category_data: { parking: true, return_policy: 'Within a week' },
        operating_hours: { monday: closed, tuesday: daily, sunday: closed },
      },
    ]);

    const listed = await post(vikram, shop);
    await golive(listed);
    expect((await suggest(vikram, listed, { p_updated_fields: typo })).data).toEqual({ ok: true });
    expect((await suggest(vikram, listed, { p_updated_fields: then })).data.error).toBe('already_pending');
  });

  test('a fourth number is refused before anybody is thanked for it', async () => {
    const id = await post(vikram, { ...CONTACTS, p_contact_phones: [FIRST, SECOND, THIRD] }, 'owner');
    await golive(id);
    const fourth = () => suggest(asha, id, { p_updated_fields: { contact_phones: [NEW] } });
    expect((await fourth()).data).toEqual({ ok: false, error: 'phones_full' });
    await rows('update places set contact_phones = $2 where id = $1', id, [FIRST, SECOND]);
    expect((await fourth()).data).toEqual({ ok: true });
    await rows('update places set contact_phones = $2 where id = $1', id, [FIRST, SECOND, THIRD]);
    expect(await decide(meera, id)).toEqual({ ok: false, error: 'phones_full' });
    expect(await decide(meera, id, 'reject')).toEqual({ ok: true });
  });

  test('staff see the contacts as they would be beside those of now', async () => {
    const p_category_data = { emergency_number: FIRST };
    const p_operating_hours = { monday: { open: '09:00', close: '18:00' }, is24_7: true };
    const station = {
      ...{ ...CONTACTS, p_category_id: 'police_fire', p_contact_phones: [FIRST, SECOND] },
      ...{ p_category_data, p_operating_hours },
    };
    const id = await post(vikram, station, 'owner');
    await golive(id);
    const p_updated_fields = {
      ...{ contact_phones: ['', NEW], whatsapp: '', website: '', emergency_number: NEW },
      ...{ address: '', area: 'Katra', owner_name: 'Meena', operating_hours: { is24_7: false } },
    };
    await suggest(vikram, id, { p_updated_fields });
    const [correction] = (await imran.rpc('admin_discover_list_corrections', { p_limit: 100 })).data.filter(
      ({ place_id }: { place_id: string }) => place_id === id,
    );
    expect(correction.updated_fields).toEqual({
      contact_phones: `${NEW} · now: ${FIRST}, ${SECOND}`,
      whatsapp: `(taken off) · now: ${CONTACTS.p_whatsapp}`,
      website: `(taken off) · now: https://${CONTACTS.p_website}`,
      emergency_number: `${NEW} · now: ${FIRST}`,
      owner_name: 'Meena · now: Vikram',
      address: '(taken off)',
      area: 'Katra',
      operating_hours: { ...p_operating_hours, is24_7: false },
    });
    const record = await meera.rpc('admin_queue_record', {
      p_kind: 'place_corrections',
      p_id: correction.correction_id,
    });
    expect(record.data.words.Suggested).toContain(`Contact Phones: ${NEW} · now: ${FIRST}, ${SECOND}`);
  });

  test('are decided by the staff of their city, on the record', async () => {
    const id = await post(vikram, { p_city_id: 'lucknow', p_neighborhood_id: null });
    await golive(id);
    await suggest(asha, id, { p_updated_fields: { area: 'Aminabad' } });
    expect((await imran.from('discover_corrections').select('id').eq('place_id', id)).data).toEqual([]);
    expect(await decide(imran, id)).toBeNull();
    expect(await decide(meera, id, 'reject')).toEqual({ ok: true });
    expect(await rows(`select action from audit_log where meta ->> 'place_id' = $1`, id)).toEqual([
      { action: 'reject_correction' },
    ]);
    expect((await asha.from('notifications').select('type').eq('group_key', `place:${id}`)).data).toEqual([
      { type: 'discover_correction_rejected' },
    ]);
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
  // Imran moderates the city, but not what he has posted himself.
  const moderator = await backend.as('naveen_mod@nuvato.test');
  expect([await seen(vikram), await seen(imran), await seen(moderator)]).toEqual([[], [], [{ place_id: id }]]);
});

test('a place that staff take down is gone for all, and its owner can’t bring it back', async () => {
  const owner: SupabaseClient = await backend.as('sanjay_kesar@nuvato.test');
  const [{ id } = {}] = await rows(`select id from places where place_name = 'Kesarwani Kirana'`);
  await asha.rpc('discover_report_place', { p_place_id: id, p_reason: 'fake' });
  const takeDown = (by: string) => callAs(backend, by, `take_down_place($1, 'Closed for good')`, id);
  await expect(takeDown('vikram_singh')).rejects.toThrow('moderators_only');
  expect((await Promise.all([takeDown('imran_s'), takeDown('meera_joshi')])).sort()).toEqual([false, true]);

  expect(await rows(`select reputation_change as by from standing_changes where item_id = $1 order by 1`, id)).toEqual([
    { by: -15 },
    { by: 2 },
  ]);
  expect(await rows(`select action from audit_log where target = $1`, id)).toEqual([{ action: 'remove' }]);
  expect(await rows(`select from live_items where item_id = $1`, id)).toEqual([]);
  expect((await asha.from('discover_places').select('id').eq('id', id)).data).toEqual([]);
  expect((await asha.rpc('unlock_discover_place', { p_place_id: id })).data.error).toBe('place_not_live');
  expect((await owner.rpc('discover_renew_subscription', { p_place_id: id })).data.error).toBe('place_not_live');
  expect((await owner.from('discover_places').select().eq('id', id).single()).data).toMatchObject({
    status: 'removed',
    auto_renew: false,
    category_data: { _reject_reason: 'Closed for good' },
  });
});

test('the city’s places outlive their poster; an owner’s listing goes, and leaves nothing behind', async () => {
  const gurpreet = await backend.as('gurpreet_kaur@nuvato.test');
  await rows(`select ledger_move('for a month', system_wallet('ADMIN_NC'), user_wallet(id), 100, 'test')
    from profiles where handle = 'gurpreet_kaur'`);
  const ids = [await post(gurpreet, { p_poster_lat: 25.4, p_poster_lng: 81.8 }), await post(gurpreet, {}, 'owner')];
  for (const id of ids) {
    await imran.rpc('discover_cast_vote', { p_place_id: id, p_vote: 'approve' });
    await golive(id);
    await asha.rpc('unlock_discover_place', { p_place_id: id });
    await asha.rpc('discover_report_place', { p_place_id: id, p_reason: 'fake' });
    await asha.rpc('item_toggle_save', { p_module: 'discover', p_item_id: id, p_saved: true });
    await asha.rpc('item_record_share', { p_module: 'discover', p_item_id: id, p_channel: 'copy_link' });
  }
  await rows(`delete from auth.users where id = (select id from profiles where handle = 'gurpreet_kaur')`);

  expect((await meera.from('discover_places').select('id, pioneer_id, poster_lat').in('id', ids)).data).toEqual([
    { id: ids[0], pioneer_id: null, poster_lat: null },
  ]);
  for (const table of ['item_unlocks', 'item_reports', 'item_reviews', 'item_saves', 'item_shares', 'live_items'])
    expect(await rows(`select item_id from ${table} where item_id = any ($1)`, ids), table).toEqual([
      { item_id: ids[0] },
    ]);
});

test.each([
  ['mine, in another neighbourhood', 'asha', 'allahpur', true, { replaced: true, status: 'expired_review' }],
  ['another one, in the same neighbourhood', 'asha', 'katra', false, { replaced: false, status: 'pending' }],
  ['mine, though it is another owner’s', 'imran', 'allahpur', true, { replaced: false, status: 'pending' }],
])('an owner who says that a place of this name is %s', async (_, lister, neighborhood, isMine, then) => {
  const p_place_name = `Namesake ${++count}`;
  const kind = lister === 'asha' ? 'general' : 'owner';
  const old = await post(lister === 'asha' ? asha : imran, { p_place_name }, kind);
  await golive(old);
  const said = isMine ? { p_replaces_id: old } : { p_differs_from: [old] };
  const own = await post(vikram, { p_place_name, p_neighborhood_id: neighborhood, ...said }, 'owner');
  expect(await rows('select replaces_id is not null as replaced, status from places where id = $1', own)).toEqual([
    then,
  ]);
});

test('whoever pays for a contact while the owner’s own listing takes its place has it there', async () => {
  const old = await post(asha);
  await golive(old);
  const own = await post(vikram, {}, 'owner');
  let replacing: Promise<unknown> | undefined;
  const [buyer] = await rows(`select id from profiles where handle = 'imran_s'`);
  await backend.db.as({ role: 'authenticated', sub: buyer?.id }, async (run) => {
    await run(`select unlock_discover_place($1)`, [old]);
    replacing = rows(`select replace_item('discover', $1, $2)`, old, own);
    await vi.waitFor(async () => expect(await backend.blocked()).toBe(1));
  });
  await replacing;
  expect(await rows('select item_id from item_unlocks where item_id in ($1, $2)', old, own)).toEqual([
    { item_id: own },
  ]);
});

test('the files of places, doctors and corrections are named as in use', async () => {
  const id = await post(imran);
  const [p_photo_url, suggested] = ['doctor.jpg', 'suggested.jpg'].map((name) => PHOTO.replace('a.jpg', name));
  await imran.rpc('discover_doctor_upsert', { p_place_id: id, p_doctor_name: 'Dr. Seen', p_photo_url });
  await asha.rpc('discover_submit_correction', {
    p_place_id: id,
    p_correction_type: 'photo_add',
    p_correction_note: 'A newer picture',
    p_new_photos: [suggested],
  });
  const named = await rows(`select distinct address from file_addresses`);
  expect(named.map(({ address }) => address)).toEqual(expect.arrayContaining([PHOTO, p_photo_url, suggested]));
});

test('a list reads the fees once, however many places it looks at', async () => {
  await rows(`create function calls_of_a_list() returns bigint language plpgsql set track_functions = 'pl' as $$ begin
    perform sum(unlock_fee_nc) from discover_places where is_open_now is not false;
    return (select sum(calls) from pg_stat_xact_user_functions where funcname like '%fee%');
  end $$`);
  expect(await rows(`select calls_of_a_list() as calls`)).toEqual([{ calls: 2 }]);
});

test('tags are suggested by how many people use them there', async () => {
  const record = (who: SupabaseClient, ...p_tags: string[]) =>
    who.rpc('record_content_tags', { p_module: 'event', p_tags, p_city_id: 'prayagraj', p_category_id: 'music' });
  for (const _ of [1, 2, 3]) await record(asha, 'Loud', 'x', 'alone');
  for (const who of [asha, imran, meera]) await record(who, ' Open   mic', 'call 98765 43210');
  for (const who of [imran, meera, vikram]) await record(who, 'loud');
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
  expect(isOpenAt(hours, new Date(`${moment}+05:30`))).toBe(open);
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
