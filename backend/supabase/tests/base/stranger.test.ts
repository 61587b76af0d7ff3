// Tries every table, view and function as somebody who has no business there. It finds them in the catalogue, so a new
// one is tried without a line here. Arguments are guessed: a rule that only certain arguments reach needs its own test.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { catalogueOf } from './stranger/catalogue';
import { type List, namesIn } from './stranger/openOnPurpose';
import { tryEverything } from './stranger/tries';
import { ungatedWords } from './stranger/words';
import { LEAK, openWorld, type World } from './stranger/world';

const WHAT_TO_DO = `Each line below is something that this person could do.
If that is a mistake, mend the grant, the policy or the function's first check (require_actor, require_admin).
If it is meant, say why in backend/supabase/tests/<your area>/open.ts, in the list that the line names in brackets:
  export default { read: { events: 'a live event names its organiser' } } satisfies OpenOnPurpose;
tests/base/stranger/openOnPurpose.ts says what each list is for.\n`;
const PATIENCE = 300_000;

let world: World;
beforeAll(async () => {
  world = await openWorld();
}, PATIENCE);
afterAll(() => world?.close());

test.each(['guest', 'fresh', 'verified', 'banned', 'onHold', 'blocked'] as const)(
  'a stranger does no harm: %s',
  async (who) => expect(await tryEverything(world, world.actors[who]), WHAT_TO_DO).toEqual([]),
  PATIENCE,
);

// What opens somebody's number, place or presence to a person who has paid for it.
const DOORS = {
  'a worker’s card': 'select job_v3_worker_card(id) as answer from job_worker_profiles',
  'a job post': 'select job_v3_card_detail(id) as answer from job_cards_v2',
  'a listing': 'select marketplace_get_listing_detail(id) as answer from marketplace_listings',
  'a rental': 'select rentals_item_detail(id) as answer from v_rental_items_card',
  'a shop': `select to_jsonb(place) as answer from discover_places as place where poster_type = 'owner' and unlock_fee_nc > 0`,
  'an event': `select to_jsonb(event) as answer from events as event where poster_type = 'owner'`,
};
const BY_FRIENDSHIP = `delete from chat_blocks; delete from friendships;
  insert into friendships (requester_id, addressee_id, status, blocked_by)
  select id, person, 'blocked', id from profiles, (values ($who$)) as blocked (person) where id <> person`;

test.each(Object.entries(DOORS))(
  'who was blocked since reads no number or place behind %s, in whichever way they were blocked',
  async (_, door) => {
    const { blocked, customer } = world.actors;
    expect((await world.attempt(customer, door)).text).toMatch(LEAK);
    expect((await world.attempt(blocked, door)).text).not.toMatch(LEAK);
    const before = BY_FRIENDSHIP.replace('$who$', `'${blocked.id}'::uuid`);
    expect((await world.attempt(blocked, door, [], before)).text).not.toMatch(LEAK);
  },
  PATIENCE,
);

test('nobody opens the profile of who has blocked them, nor learns whether they are there', async () => {
  const people = `select profile_get_public(id) -> 'ok' as ok, chat_presence(id) as here from profiles where id <> auth.uid()`;
  const seen = async (who: 'customer' | 'blocked') => (await world.attempt(world.actors[who], people)).rows;
  expect((await seen('customer')).some(({ ok }) => ok)).toBe(true);
  expect((await seen('blocked')).filter(({ ok, here }) => ok || here)).toEqual([]);
});

test(
  'a guest learns neither name nor face of a private profile',
  async () => {
    await world.db.query(`
      set session_replication_role = replica;
      update profiles set profile_visibility = 'private', full_name = mark, first_name = mark, avatar_url = 'https://' || mark
      from (values ('+915550999042')) as marked (mark);
      reset session_replication_role`);
    expect(await tryEverything(world, world.actors.guest)).toEqual([]);
  },
  PATIENCE,
);

test(
  'what people write and strangers read has come through keeps_words()',
  async () => expect(await ungatedWords(world, world.actors.verified)).toEqual([]),
  PATIENCE,
);

test('what is listed as open exists', () => {
  const names = new Set([
    ...world.routines.map(({ name }) => name),
    ...world.relations.flatMap(({ name, columns }) => [name, ...columns.map((column) => `${name}.${column.name}`)]),
  ]);
  const lists: List[] = [
    'read',
    'changed',
    'tells',
    'call',
    'notForStaff',
    'bannedAdd',
    'onHoldAdd',
    'blockedAdd',
    'noSecret',
  ];
  const gone = lists.flatMap(namesIn).filter((name) => !names.has(name));
  expect(gone, 'Take these out of backend/supabase/tests/*/open.ts').toEqual([]);
});

test('holes are found where there are some', async () => {
  await world.db.query(`
    create table diaries (user_id uuid references profiles, phone text);
    insert into diaries select id, '+915550999042' from profiles where id = '${world.victim}';
    create trigger stranger after insert or update or delete on diaries for each row execute function stranger.tell();
    create function admin_burn() returns void language sql security definer as 'delete from public.diaries';
    grant select, insert on diaries to authenticated;
    grant execute on function admin_burn to authenticated`);
  const { relations, routines } = await catalogueOf(world.db);
  const holed = {
    ...world,
    relations: relations.filter(({ name }) => name === 'diaries'),
    routines: routines.filter(({ name }) => name === 'admin_burn'),
  };
  expect(await tryEverything(holed, world.actors.banned)).toEqual([
    "reading diaries shows others' rows (read)",
    'reading diaries shows a contact that was not paid for (noSecret)',
    'writing diaries adds to diaries (bannedAdd)',
    "writing diaries adds others' rows of diaries",
    "calling admin_burn deletes others' rows of diaries (call, changed)",
    'calling admin_burn does not refuse who is not staff (notForStaff)',
  ]);
});
