// What people enter, and what the console saves, must change something. The columns and settings are found in the catalogue
// and compared with all the code that reads any, so a new one needs no line here.
import pg from 'pg';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { CONSENT_CATEGORIES } from '../../../../src/lib/api/consent';
import { testDatabase } from '../../../local/testing';
import { consentsAsked, unreadColumns, unreadKeys } from './effect/readers';
import { splitWrites } from './effect/splitWrites';
import { isMeant, type List, namesIn } from './stranger/openOnPurpose';

const WHAT_TO_DO = `Each line more is something that is stored and read by nothing.
Give it its effect or take it out. If it is meant, say why in backend/supabase/tests/<your area>/open.ts, under`;

let copy: Awaited<ReturnType<typeof testDatabase>>;
let db: pg.Client;
beforeAll(async () => {
  copy = await testDatabase();
  db = new pg.Client(copy.url);
  await db.connect();
});
afterAll(async () => {
  await db?.end();
  await copy.drop();
});

/** By the table's name where the whole table is listed. */
function asListed(list: List, found: string[]) {
  const names = found.map((name) => {
    const [table = ''] = name.split('.');
    return isMeant(list, table) ? table : name;
  });
  return [...new Set(names)].sort();
}

test('what people enter is read by a screen, a rule or a report', async () => {
  const { entries } = await unreadColumns(db);
  expect(asListed('unread', entries), `${WHAT_TO_DO} "unread".`).toEqual(namesIn('unread'));
});

test('what the console saves changes something outside the console', async () => {
  const found = [...(await unreadColumns(db)).settings, ...(await unreadKeys(db))];
  expect(asListed('idle', found), `${WHAT_TO_DO} "idle".`).toEqual(namesIn('idle'));
});

test('what nothing reads is found', async () => {
  await db.query(`begin;
    create table stalls (id uuid primary key, owner_id uuid, wish text, awning text, opening_note text, rent_cap integer);
    grant insert (id, owner_id, wish, awning) on stalls to authenticated;
    create policy "People open their own" on stalls for insert with check (owner_id = auth.uid());
    create function admin_cap_stall(p_id uuid, p_cap integer) returns void language plpgsql as $$
    begin
      perform public.require_admin();
      update public.stalls as stall set opening_note = concat('capped at ', p_cap), rent_cap = p_cap where id = p_id and rent_cap < 5;
    end $$;
    create function stall_awnings() returns setof text language sql as 'select awning from public.stalls where owner_id is not null';
    create view shown_stalls as select id, wish, awning from stalls;
    insert into app_config (key, value) values ('stall_color_of_the_year', '"red"')`);
  const { entries, settings } = await unreadColumns(db);
  const found = [...entries, ...settings, ...(await unreadKeys(db))].filter((name) => name.startsWith('stall'));
  await db.query('rollback');
  expect(found).toEqual(['stalls.wish', 'stalls.opening_note', 'stalls.rent_cap', 'stall_color_of_the_year']);
});

test.each([
  [`insert into public.stalls as stall (id, wish) select id, hope from dreams`, 'stalls.id stalls.wish', 'hope'],
  [
    `update stalls set wish = f(hope, 1), (a, b) = (select c, d) where e`,
    'stalls.wish stalls.a stalls.b',
    'hope c d e',
  ],
  [
    `insert into stalls (id) select 1 on conflict (id) do update set wish = excluded.hope returning f`,
    'stalls.id stalls.wish',
    'hope f',
  ],
  [`perform from stalls for update; return jsonb_build_object('wish', given ->> 'hope') -- wish`, '', 'hope'],
])('splitWrites of %s', (sql, written, read) => {
  const split = splitWrites(sql);
  expect(split.written.join(' ')).toBe(written);
  expect(split.read.match(/\w+/g)).toEqual(expect.arrayContaining(read.split(' ')));
  expect(split.read).not.toContain('wish');
});

test('every consent is asked for by what it allows', async () => {
  const asked = await consentsAsked(db);
  const idle = CONSENT_CATEGORIES.filter(({ key, required }) => !required && !asked.has(key)).map(({ key }) => key);
  // It is meant for partners' offers, of which there are none yet.
  expect(idle).toEqual(['third_party_sharing']);
});
