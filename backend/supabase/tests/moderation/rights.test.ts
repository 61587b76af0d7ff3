/*
 * Checks who is let in, by role, by city and by being concerned oneself. The procedure names are
 * read from the SQL files while tests are collected, so a new one with a known prefix gets its own
 * test without being listed here; the relative folder path needs the repository root as working
 * directory. The later tests change rows by SQL and read them back under different sign-ins.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { desk } from './support';

const { as, call, idOf, one, rows } = desk();
const FOLDER = 'backend/supabase/schemas/70_moderation';
const procedures = readdirSync(FOLDER).flatMap((file) =>
  [
    ...readFileSync(`${FOLDER}/${file}`, 'utf8').matchAll(
      /create function public\.((?:admin|mod|moderator|staff|fraud_case)_\w+)/g,
    ),
  ].map(([, name]) => String(name)),
);

test.each(procedures)('%s refuses who lacks the role', async (name) => {
  // proargnames can also hold output columns, so it is cut to the input arguments. They are then
  // sent as null, which means the role must be checked before the arguments.
  const names = await one('select proargnames[1:pronargs] from pg_proc where proname = $1', name);
  const args = Object.fromEntries(((names ?? []) as string[]).map((argument) => [argument, null]));
  // The admin_discover_ procedures are open to moderators too, so admin_discover_list_reports must
  // answer moderators_only.
  const forAdmins = name.startsWith('admin_') && !name.startsWith('admin_discover_');
  expect(await call('yash_khanna', name, args)).toBe(forAdmins ? 'admins_only' : 'moderators_only');
  if (forAdmins) expect(await call('imran_s', name, args)).toBe('admins_only');
});

test('a private profile opens for the moderators of its home city, and no others', async () => {
  const id = await idOf('usha_rani');
  await rows(`update profiles set profile_visibility = 'private', home_city_id = 'prayagraj' where id = $1`, id);
  const seenBy = async (handle: string) => (await call(handle, 'profile_get_public', { p_user_id: id })).ok ?? false;
  expect([await seenBy('imran_s'), await seenBy('tariq_mod'), await seenBy('yash_khanna')]).toEqual([
    true,
    false,
    false,
  ]);
});

test('only the city’s moderators read what waits for votes, and nobody a dispute or a report that is against them', async () => {
  const waitsFor = async (handle: string) => (await (await as(handle)).from('votes_to_cast').select('queue, id')).data;
  expect([await waitsFor('yash_khanna'), await waitsFor('tariq_mod')]).toEqual([[], []]);
  const mine = await idOf('naveen_mod');
  const dispute = await one(
    `update rental_disputes set filed_against = $1
     where id = (select id from rental_disputes where city_id = 'prayagraj' and resolved_at is null limit 1) returning id`,
    mine,
  );
  // The update covers the event's pending reports together, not just one; a report left as it was
  // could still show this moderator the event.
  const event = await one(
    `update item_reports set person_id = $1
     where module = 'events' and status = 'pending' and item_id = (
       select item_id from item_reports where module = 'events' and city_id = 'prayagraj' and status = 'pending' limit 1
     ) returning item_id`,
    mine,
  );
  const both = [
    { queue: 'events', id: event },
    { queue: 'disputes', id: dispute },
  ];
  expect(await waitsFor('shalini_mod')).toEqual(expect.arrayContaining(both));
  for (const one of both) expect(await waitsFor('naveen_mod')).not.toContainEqual(one);
});
