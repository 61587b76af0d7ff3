import { afterAll, beforeAll, expect, test } from 'vitest';
import { connect, type Database } from '../../../local/database';
import { testDatabase } from '../../../local/testing';

let copy: Awaited<ReturnType<typeof testDatabase>>;
let db: Database;
beforeAll(async () => {
  copy = await testDatabase();
  db = connect(copy.url);
});
afterAll(async () => {
  await db.close();
  await copy.drop();
});

const rows = async (sql: string, values?: unknown[]) => (await db.query(sql, values)).rows;
const one = async (sql: string, values?: unknown[]) => Object.values((await rows(sql, values))[0] ?? {})[0];

test('a refusal becomes an answer with its facts, but a fault stays a fault', async () => {
  await rows(`create function answer(call text) returns jsonb language plpgsql as $$
    declare facts text;
    begin
      execute 'select ' || call;
      return '{"ok": true}';
    exception when sqlstate 'PT000' then
      get stacked diagnostics facts = pg_exception_detail;
      return refusal(sqlerrm, facts);
    end $$`);
  const answer = (call: string) => one('select answer($1)', [call]);
  expect(await answer(`refuse('full', 'Full: come later.', 409, '{"cap": 3}')`)).toEqual({
    ok: false,
    error: 'full',
    message: 'Full: come later.',
    cap: 3,
  });
  expect(await answer(`refuse('Invalid coupon')`)).toEqual({ ok: false, error: 'Invalid coupon' });
  expect(await answer('refuse(null)')).toEqual({ ok: true });
  await expect(answer('1 / 0')).rejects.toThrow('division by zero');
});

test.each([
  ['2026-02-28T18:29:59Z', '2026-02-28', '2026-02', '2026-02-27T18:30Z', '2026-01-31T18:30Z'],
  ['2026-02-28T18:30:00Z', '2026-03-01', '2026-03', '2026-02-28T18:30Z', '2026-02-28T18:30Z'],
])('%s is %s in India', async (at, day, month, dayStart, monthStart) => {
  const clock = `select india_day($1)::text as day, india_month($1) as month,
    india_day_start($1) = $2 and india_month_start($1) = $3 as starts_right`;
  expect(await rows(clock, [at, dayStart, monthStart])).toEqual([{ day, month, starts_right: true }]);
});

test('tries are counted for each person and thing, a day’s until India’s midnight', async () => {
  const isAllowed = (what: string, who: string) => one(`select limit_tries($1, 1, '1 day', $2) is null`, [what, who]);
  expect([await isAllowed('a', 'x'), await isAllowed('a', 'x')]).toEqual([true, false]);
  expect([await isAllowed('a', 'y'), await isAllowed('b', 'x')]).toEqual([true, true]);
  expect(await one(`select bool_and(ends_at = india_day_start() + '24 hours') from counted_tries`)).toBe(true);

  await rows('update counted_tries set ends_at = now()');
  expect(await isAllowed('a', 'x')).toBe(true);
  expect(await one('select count(*) from counted_tries')).toBe(1);
});

test('a table’s file addresses are named, from a text, an array or JSON', async () => {
  await rows('create table albums (cover text, photos text[], extras jsonb)');
  await rows(`insert into albums values ('a', '{b,c}', '{"clips": [{"url": "d", "ms": 5}]}'), ('', null, null)`);
  await rows(`select keeps_files('albums', 'cover', 'photos', 'extras')`);
  const named = `select string_agg(address, ',' order by address) from file_addresses where source = 'public.albums'`;
  expect(await one(named)).toBe('a,b,c,d');
  await expect(rows(`select keeps_files('albums', 'picture')`)).rejects.toThrow('does not exist');
});

test('every column that holds the address of an upload is known to the sweeper', async () => {
  // The seed has a post from every form, with a file wherever the form takes one: what a name doesn't tell, its content does.
  const columns = await rows(`
    select relname as table, attname as column, attrelid::regclass || '.' || attname as name
    from pg_attribute join pg_class on pg_class.oid = attrelid
    where relnamespace = 'public'::regnamespace and relkind = 'r' and not attisdropped and attnum > 0
      and atttypid = any ('{text,text[],jsonb}'::regtype[])
      and (attrelid, attname) not in (select source, column_name from file_columns)`);
  const buckets = (await rows('select id from storage.buckets')).map(({ id }) => id).join('|');
  const forgotten = [];
  for (const { table, column, name } of columns)
    if (
      (await rows(`select from ${table} where "${column}"::text ~ '/(${buckets})/[^"]+\\.[a-z0-9]{3,4}' limit 1`))
        .length
    )
      forgotten.push(name);
  // The search keeps copies, which are made anew from the rows themselves.
  expect(forgotten.sort()).toEqual(['search_index.card']);
});
