/*
 * Checks `differencesAfter` on small made-up definitions. `compare` writes them and the upgrade
 * into a temporary folder, starts a PostgreSQL for that one comparison and returns the lines that
 * are missing or left over. The first two tests share one target through `differences` and vary
 * only the upgrade; the enum test brings its own definitions. The files have fixed names and are
 * overwritten by each comparison, so these tests can't run at the same time.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { startPostgres, temporaryFolder } from '../backend/local/postgres';
import { differencesAfter } from './upgrade';

const folder = temporaryFolder();
afterAll(() => rmSync(folder, { recursive: true, force: true }));

/**
 * Lays out a folder as `load` is given it, with all the SQL in schemas/0.sql, and returns its
 * path. A second call with the same name replaces the SQL.
 */
function definition(name: string, sql: string) {
  mkdirSync(join(folder, name, 'schemas'), { recursive: true });
  writeFileSync(join(folder, name, 'schemas/0.sql'), sql);
  return join(folder, name);
}

/**
 * `anon` may read two named columns, not the table, so a column added later stays closed to it
 * until it gets a grant of its own. The trigger makes an update of a price leave a row in
 * audit_log, which a freshly filled database doesn't have.
 */
const STALLS = `
  create table public.stalls (id uuid primary key default gen_random_uuid(), name text, phone text);
  alter table public.stalls enable row level security;
  grant select (id, name) on public.stalls to anon;
  create table public.prices (what text primary key, fee integer);
  create table public.audit_log (id integer generated always as identity, meta jsonb);
  create function public.audit_write() returns trigger language plpgsql as $$
  begin
    insert into public.audit_log (meta) values (to_jsonb(new));
    return new;
  end $$;
  create trigger audit_write after update on public.prices for each row execute function public.audit_write();`;

/** What differs after this upgrade, which is to open stalls and to raise their price. */
const differences = (sql: string) =>
  compare(
    `${STALLS} insert into public.prices values ('stall', 5);`,
    `${STALLS} alter table public.stalls add is_open boolean not null default true;
     grant select (is_open) on public.stalls to anon;
     create policy "All see open stalls" on public.stalls for select using (is_open);
     insert into public.prices values ('stall', 8);`,
    sql,
  );

/**
 * `more` is for statements that must be committed before the upgrade's own transaction begins.
 * Without it no `values` are passed on.
 */
async function compare(old: string, now: string, sql: string, more?: string) {
  const [before, after] = [definition('before', old), definition('after', now)];
  const [upgrade, values] = ['upgrade.sql', 'values.sql'].map((name) => join(folder, name)) as [string, string];
  writeFileSync(upgrade, sql);
  if (more) writeFileSync(values, more);
  // A new directory for each call, as the databases made in it have the same names every time. The
  // data is thrown away, so it needn't survive a crash.
  const server = await startPostgres(mkdtempSync(join(folder, 'db')), ['-c', 'fsync=off']);
  try {
    // The `await` matters: without it `finally` would stop the server while the comparison still
    // runs.
    return await differencesAfter(server.url, { before, upgrade, after, ...(more && { values }) });
  } finally {
    await server.stop();
  }
}

const COLUMN = 'alter table public.stalls add is_open boolean not null default true;';

test('an upgrade that forgets a right, a policy or a price is told so', async () => {
  const { missing, left } = await differences(COLUMN);
  // A policy is printed as one long JSON, so 45 characters are enough to know it by; the row of
  // prices is shorter and stays whole. Sorting makes the order of the queries irrelevant.
  expect(missing.map((line) => line.slice(0, 45)).sort()).toEqual([
    'SELECT for anon: column stalls.is_open',
    'policy on public.stalls: {"cmd": "SELECT", "q',
    'row of prices: {"fee":8,"what":"stall"}',
  ]);
  // Rows are compared as whole lines, so one changed value shows on both sides: the fee of 8 is
  // missing and the fee of 5 is left.
  expect(left).toEqual(['row of prices: {"fee":5,"what":"stall"}']);
});

test('a whole upgrade passes, although the change of a price is noted in the audit log', async () => {
  const whole = `${COLUMN} grant select (is_open) on public.stalls to anon;
    create policy "All see open stalls" on public.stalls for select using (is_open);
    update public.prices set fee = 8`;
  expect(await differences(whole)).toEqual({ missing: [], left: [] });
});

test('a new value of an enum comes before the change that uses it', async () => {
  // An array in a template is joined by commas: `goods('tea', 'milk')` ends in `enum
  // ('tea','milk')`.
  const goods = (...kinds: string[]) => `create type public.goods as enum (${kinds.map((kind) => `'${kind}'`)});`;
  const table = 'create table public.shelves (id integer, holds public.goods default';
  const found = await compare(
    `${goods('tea')} ${table} 'tea');`,
    `${goods('tea', 'milk')} ${table} 'milk');`,
    `alter table public.shelves alter holds set default 'milk'`,
    `alter type public.goods add value 'milk'`,
  );
  expect(found).toEqual({ missing: [], left: [] });
});
