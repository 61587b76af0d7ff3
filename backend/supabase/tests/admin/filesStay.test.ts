import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;

beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

/** Tables that keep no address for people: what is stored, what may go, and the search's copies of the rows. */
const BOOKS = ['used_file_names', 'media_gc_queue', 'left_files', 'held_proofs', 'search_index'];

/** The uploads that some row speaks of, by what stands in it and not by what its column is called. */
async function filesThatShow(): Promise<string[]> {
  const buckets = (await rows('select id from storage.buckets')).map(({ id }) => id).join('|');
  const tables = await rows(
    `select oid::regclass as name from pg_class
    where relnamespace = 'public'::regnamespace and relkind = 'r' and relname <> all ($1)`,
    BOOKS,
  );
  const found = new Set<string>();
  for (const { name } of tables)
    for (const { file } of await rows(
      `select distinct array_to_string(named, '/') as file
      from ${name} as entry, regexp_matches(entry::text, '/(${buckets})/([A-Za-z0-9_./-]+\\.[a-z0-9]{3,4})', 'g') as named`,
    ))
      found.add(file);
  return [...found].sort();
}

/** All that has happened lies that much further back, and a minute: no row may take the place of one that has yet to move. */
async function letDaysPass(days: number) {
  const moments = await rows(`
    select attrelid::regclass as name, string_agg(
      format('%1$I = %1$I - %2$s', attname, case atttypid when 'date'::regtype then '${days}' else 'interval ''${days} days 1 minute''' end), ', '
    ) as earlier
    from pg_attribute join pg_class on pg_class.oid = attrelid
    where relnamespace = 'public'::regnamespace and relkind = 'r' and not attisdropped and attgenerated = ''
      and atttypid = any ('{timestamptz,date}'::regtype[])
    group by attrelid`);
  const updates = moments.map(({ name, earlier }) => `update ${name} set ${earlier};`);
  await backend.db.query(`begin; set local session_replication_role = replica; ${updates.join(' ')} commit`);
}

test('after a month of timed jobs no file that something shows is about to be deleted', async () => {
  // The seed's menus show photos that stand among the place's own too.
  await rows(
    `update places set category_data = regexp_replace(category_data::text, '(\\.\\w{3,4})"', '-of-menu\\1"', 'g')::jsonb
    where category_data ? 'menu_photos'`,
  );
  const uploads = await filesThatShow();
  expect(uploads.filter((file) => file.includes('-of-menu'))).not.toEqual([]);
  expect(uploads.length).toBeGreaterThan(20);
  await rows(
    `insert into used_file_names (store, bucket, path)
    select 'worker', split_part(file, '/', 1), substr(file, strpos(file, '/') + 1) from unnest($1::text[]) as file
    on conflict do nothing`,
    [...uploads, 'place-photos/nobody/names-it.jpg'],
  );
  const jobs = await rows(`select name from timed_jobs where runs_in = 'database' order by name`);
  for (let days = 0; days <= 36; days += 6) {
    for (const { name } of jobs) await backend.runJob(name);
    await letDaysPass(6);
  }
  const due = (await rows(`select bucket || '/' || path as file from files_due_for_deletion`)).map(({ file }) => file);
  expect(due).toContain('place-photos/nobody/names-it.jpg');
  const shown = new Set(await filesThatShow());
  expect(due.filter((file) => shown.has(file))).toEqual([]);
}, 180_000);
