import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { startPostgres, temporaryFolder } from '../backend/local/postgres';
import { differencesAfter } from './upgrade';

const folder = temporaryFolder();
afterAll(() => rmSync(folder, { recursive: true, force: true }));

function definition(name: string, sql: string) {
  mkdirSync(join(folder, name, 'schemas'), { recursive: true });
  writeFileSync(join(folder, name, 'schemas/0.sql'), sql);
  return join(folder, name);
}

const STALLS = `
  create table public.stalls (id uuid primary key default gen_random_uuid(), name text, phone text);
  alter table public.stalls enable row level security;
  grant select (id, name) on public.stalls to anon;
  create table public.prices (what text primary key, fee integer);`;

test('an upgrade that forgets a right, a policy or a price is told so', async () => {
  const before = definition('before', `${STALLS} insert into public.prices values ('stall', 5);`);
  const after = definition(
    'after',
    `${STALLS} alter table public.stalls add is_open boolean not null default true;
     grant select (is_open) on public.stalls to anon;
     create policy "All see open stalls" on public.stalls for select using (is_open);
     insert into public.prices values ('stall', 8);`,
  );
  const upgrade = join(folder, 'upgrade.sql');
  const server = await startPostgres(join(folder, 'db'), ['-c', 'fsync=off']);
  try {
    writeFileSync(upgrade, 'alter table public.stalls add is_open boolean not null default true');
    const { missing, left } = await differencesAfter(server.url, { before, upgrade, after });
    expect(missing.map((line) => line.slice(0, 45)).sort()).toEqual([
      'SELECT for anon: column stalls.is_open',
      'policy on public.stalls: {"cmd": "SELECT", "q',
      'row of prices: {"fee":8,"what":"stall"}',
    ]);
    expect(left).toEqual(['row of prices: {"fee":5,"what":"stall"}']);
  } finally {
    await server.stop();
  }
});
