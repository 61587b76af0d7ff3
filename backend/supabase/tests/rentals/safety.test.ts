import { randomUUID } from 'node:crypto';
import { expect, onTestFinished, test } from 'vitest';
import type { Person } from '../chat/people';
import { day, refused, rentalsWorld } from './support';

const { world, one, rows, must, post, ask, form, requestIn, request, balance, told } = rentalsWorld();
// Undone also where the test fails, or the next one would find them on hold.
async function hold(...people: Person[]) {
  const each = (change: string) =>
    Promise.all(people.map(({ id }) => one(`select ${change}_account($1, 'a test')`, id)));
  onTestFinished(() => each('thaw').then(() => undefined));
  await each('freeze');
}
async function block(by: Person, { id }: Person) {
  onTestFinished(() => must(by, 'chat_block_user', { p_other: id, p_block: false }));
  await must(by, 'chat_block_user', { p_other: id });
}
const take = (person: Person, name: string, p_request_id: string, more = {}) =>
  person.call(name, { p_request_id, ...more });

test('on hold, people end what has begun, and begin nothing new', async () => {
  const { owner, renter } = world;
  const [running, waiting, unanswered] = [
    await requestIn('active'),
    await requestIn('pending'),
    await requestIn('pending'),
  ];
  const [listed, unlisted] = [await post(), await post()];
  await must(owner, 'rentals_unlist_item', { p_item_id: unlisted });
  await must(renter, 'rentals_unlock_contact', { p_item_id: listed });
  await one(`insert into app_fees (module, side, fee_nc) values ('rentals', 'list', 0)`);
  await hold(owner, renter);

  const begun = [
    owner.call('rentals_create_item_v2', form()),
    owner.call('rentals_relist_item', { p_item_id: unlisted, p_duration_months: 1 }),
    owner.call('rentals_edit_item', { p_item_id: listed, p_price_per_day_paise: 100 }),
    take(owner, 'rentals_request_owner_decide', waiting, { p_approve: true }),
    renter.call('rentals_request_create_v2', { p_item_id: listed, p_start_date: day(2), p_end_date: day(3) }),
    renter.call('rentals_waitlist_join', { p_item_id: listed }),
  ];
  expect(await Promise.all(begun)).toEqual(begun.map(() => refused('account_frozen')));

  const path = `handover/${running}/${renter.id}/1.jpg`;
  const uploaded = renter.client.storage.from('rental-photos').upload(path, 'a photo', { contentType: 'image/jpeg' });
  expect((await uploaded).error).toBeNull();
  const photo = `http://localhost:1/files/rental-photos/${path}`;
  const added = renter.client.from('rental_handover_photos').insert({ request_id: running, photo_url: photo });
  expect((await added).error).toBeNull();
  await must(owner, 'rentals_unlist_item', { p_item_id: listed });
  for (const [person, step, id, more] of [
    [owner, 'rentals_request_owner_decide', waiting, { p_approve: false }],
    [renter, 'rentals_request_cancel', unanswered, {}],
    [renter, 'rentals_request_initiate_return', running, {}],
    [owner, 'rentals_request_complete', running, {}],
    [renter, 'rentals_request_renter_confirmed_cash_return', running, {}],
    [renter, 'rentals_rate_person', running, { p_score: 8 }],
  ] as const)
    expect(await take(person, step, id, more), step).toMatchObject({ ok: true });
  await one(`delete from app_fees where module = 'rentals'`);
});

test('requests that are sent and cancelled reach one owner so often a day; a running rental always does', async () => {
  const { owner, other } = world;
  const heard = async () => (await rows('select from notifications where user_id = $1', owner.id)).length;
  const before = await heard();
  for (let times = 0; times < 10; times++) {
    const { request_id } = await ask(await post(), {}, other);
    await must(other, 'rentals_request_cancel', { p_request_id: request_id });
  }
  expect(await heard()).toBe(before + 15);

  const { request_id } = await ask(await post(), {}, other);
  expect(await told(owner, `/chat/rental/${request_id}`)).toEqual([]);
  await must(owner, 'rentals_request_owner_decide', { p_request_id: request_id, p_approve: true });
  await must(other, 'rentals_request_accept_agreement', { p_request_id: request_id });
  expect(await told(owner, `/chat/rental/${request_id}`)).toEqual(['rental_request_accepted']);

  const asked = await post();
  await one(`update app_config set value = '1' where key = 'conversations_a_day'`);
  expect(await ask(asked, {}, other)).toEqual(refused('enough_for_today'));
  await one(`update app_config set value = '1000' where key = 'conversations_a_day'`);
});

test('nobody pays for, asks or writes to an owner who has blocked them, while a running rental goes on', async () => {
  const { owner, renter } = world;
  const [running, waiting] = [await requestIn('active'), await requestIn('pending')];
  const [locked, unlocked] = [await post(), await post()];
  await must(renter, 'rentals_unlock_contact', { p_item_id: unlocked });
  await block(owner, renter);
  const before = await balance(renter);
  expect(await renter.call('rentals_unlock_contact', { p_item_id: locked })).toEqual(refused('person_unreachable'));
  // Nor does what was paid before open anything.
  expect(await renter.call('rentals_unlock_contact', { p_item_id: unlocked })).toEqual(refused('person_unreachable'));
  expect(await renter.call('rentals_item_detail', { p_item_id: unlocked })).toMatchObject({ has_access: false });
  expect(
    await renter.call('rentals_request_create_v2', { p_item_id: unlocked, p_start_date: day(2), p_end_date: day(5) }),
  ).toEqual(refused('person_unreachable'));
  expect(await take(owner, 'rentals_request_owner_decide', waiting, { p_approve: true })).toEqual(
    refused('person_unreachable'),
  );
  expect(await balance(renter)).toBe(before);
  const comment = await renter.client.from('rental_comments').insert({ rental_id: locked, text: 'Answer me!' });
  expect(comment.error?.message).toContain('person_unreachable');

  expect(await take(owner, 'rentals_request_assign_unit', running, { p_unit_ref: 'Answer me!' })).toEqual(
    refused('person_unreachable'),
  );
  await must(renter, 'rentals_request_initiate_return', { p_request_id: running, p_return_note: 'Answer me!' });
  expect((await request(running)).status).toBe('return_initiated');
  expect(
    await rows(`select from rental_messages where request_id = $1 and payload::text like '%Answer%'`, running),
  ).toEqual([]);
});

test('what is sent again after a lost answer is done once, and answered as the first', async () => {
  const { renter } = world;
  const item = await post();
  const running = await requestIn('active');
  await must(renter, 'rentals_unlock_contact', { p_item_id: item });
  const offer = await one(
    `insert into rental_offers (offer_kind, title, max_redemptions_per_user) values ('listing', 'First month', 1) returning id`,
  );
  const photo = `http://localhost:1/files/rental-photos/handover/${running}/${renter.id}/9.jpg`;
  const { client } = renter;
  const writes = [
    () => client.rpc('rentals_request_create_v2', { p_item_id: item, p_start_date: day(2), p_end_date: day(3) }),
    () => client.rpc('rental_offers_redeem', { p_offer_id: offer.id }),
  ];
  for (const write of writes) {
    const key = randomUUID();
    const [first, again] = [await write().setHeader('x-write-key', key), await write().setHeader('x-write-key', key)];
    expect(first.error).toBeNull();
    expect(again.data).toEqual(first.data);
  }
  const inserts = [
    () => client.from('rental_comments').insert({ rental_id: item, text: 'Still free?' }),
    () => client.from('rental_handover_photos').insert({ request_id: running, photo_url: photo }),
  ];
  for (const insert of inserts) {
    const key = randomUUID();
    expect((await insert().setHeader('x-write-key', key)).error).toBeNull();
    // The app takes this for the first row: see src/lib/fetchOnce.ts.
    expect((await insert().setHeader('x-write-key', key)).error?.message).toContain('write_key');
  }
});
