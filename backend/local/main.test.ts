import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { afterAll, expect, inject, test, vi } from 'vitest';
import { administer, startPostgres, temporaryFolder, withDatabase } from './postgres';

const folder = temporaryFolder();
const data = join(folder, 'data');
const definition = join(folder, 'definition');
const running = new Set<ChildProcess>();

afterAll(async () => {
  for (const child of running) child.kill();
  await vi.waitUntil(() => !running.size, 30_000);
  rmSync(folder, { recursive: true, force: true });
});

function schema(sql: string) {
  mkdirSync(join(definition, 'schemas'), { recursive: true });
  const open = 'alter default privileges in schema public grant all on tables to anon;';
  writeFileSync(join(definition, 'schemas/00_open.sql'), open);
  writeFileSync(join(definition, 'schemas/10_notes.sql'), sql);
}

/** The command itself. `line` is its first line on stdout, or undefined if it ended without one. */
async function backend(args: string[] = [], env: Record<string, string> = {}) {
  const all = ['--import', 'tsx', join(import.meta.dirname, 'main.ts'), '--port', '0', '--data', data];
  const child = spawn(process.execPath, [...all, '--definition', definition, ...args], {
    env: { ...process.env, DATABASE_URL: '', JWT_SECRET: '', ...env },
  });
  running.add(child);
  const said = { out: '', err: '' };
  child.stdout.on('data', (text) => (said.out += text));
  child.stderr.on('data', (text) => (said.err += text));
  const ended = new Promise<number | null>((end) => child.on('close', end)).finally(() => running.delete(child));
  await Promise.race([ended, once(child.stdout, 'data')]);
  const line = said.out
    ? (JSON.parse(said.out) as { url: string; publicKey: string; mailbox: string; pid: number })
    : undefined;
  return {
    said,
    ended,
    ...(line as NonNullable<typeof line>),
    stop: () => child.kill() && ended,
    async notes(note?: object): Promise<object[]> {
      const response = await fetch(`${line?.url}/rest/v1/notes`, {
        method: note ? 'POST' : 'GET',
        headers: { apikey: `${line?.publicKey}`, 'content-type': 'application/json', prefer: 'return=representation' },
        body: note && JSON.stringify(note),
      });
      return (await response.json()) as object[];
    },
  };
}

const note = join(data, 'db/postmaster.pid'); // PostgreSQL's own: there until it has ended in good order

test('what is written lasts, however the backend ends', async () => {
  schema('create table notes (id int, text text);');
  const first = await backend();
  expect(await first.notes({ id: 1, text: 'एक' })).toEqual([{ id: 1, text: 'एक' }]);
  const refused = await backend();
  expect(await refused.ended).toBe(1);
  expect(refused.said.err).toContain(`process ${first.pid} already works in ${data}`);
  await first.notes({ id: 2, text: 'two' });
  process.kill(Number.parseInt(readFileSync(note, 'utf8'), 10), 'SIGKILL');
  expect(await first.ended).toBe(1);
  expect(first.said.err).toContain('Start again.');

  const second = await backend();
  expect(second.publicKey).toBe(first.publicKey);
  await second.notes({ id: 3, text: 'three' });
  process.kill(second.pid, 'SIGKILL');

  const third = await backend();
  expect(await third.notes()).toHaveLength(3);
  expect(await third.stop()).toBe(0);
  expect(existsSync(note)).toBe(false);
  expect(statSync(join(data, 'secret')).mode & 0o077).toBe(0);
});

test.runIf(existsSync('/proc'))('a server that died with its computer locks nobody out', async () => {
  schema('create table notes (id int, text text);');
  const first = await backend();
  const left = readFileSync(note, 'utf8');
  await first.stop();
  // By now another program of the same person has its number.
  const other = spawn('sleep', ['60'], { uid: statSync(join(data, 'db')).uid });
  writeFileSync(note, left.replace(/^\d+/, `${other.pid}`));
  const next = await backend();
  other.kill();
  expect(next.url, next.said.err).toBeDefined();
  await next.stop();
});

test('a changed definition makes a new database; a broken one changes nothing', async () => {
  schema('create table notes (id int);\n\ncreate table notes (id int);');
  const broken = await backend();
  expect(await broken.ended).toBe(1);
  expect(broken.said.err).toMatch(/^\S+10_notes\.sql:3: relation "notes" already exists\. .+\n$/);

  schema('create table notes (id int, mood text);');
  const changed = await backend();
  expect(changed.said.err).toContain('nuvato_before');
  expect(await changed.notes({ id: 1, mood: 'new' })).toEqual([{ id: 1, mood: 'new' }]);
  await changed.stop();
});

test('a start that was killed half-way is made good by the next', async () => {
  const fresh = ['--data', join(folder, 'fresh')];
  schema('create table notes (id int); select pg_sleep(60);');
  const slow = backend(fresh);
  await vi.waitUntil(() => existsSync(join(folder, 'fresh/db/postmaster.pid')), 30_000);
  for (const child of running) child.kill('SIGKILL');
  await slow;
  schema('create table notes (id int);');
  const next = await backend(fresh);
  expect(await next.notes({ id: 1 })).toEqual([{ id: 1 }]);
  await next.stop();
});

test('of several first starts at once one works, and the others say so', async () => {
  schema('create table notes (id int);');
  const starts = await Promise.all([1, 2, 3].map(() => backend(['--data', join(folder, 'shared')])));
  const [first, ...others] = starts.sort((a, b) => b.said.out.length - a.said.out.length);
  for (const { said } of others) expect(said.err).toContain(`process ${first?.pid} already works`);
  await first?.stop();
});

test('a database that lost its backend is taken over', async () => {
  const place = join(folder, 'left/db');
  const left = await startPostgres(place);
  await administer(
    left.url,
    "select pg_terminate_backend(pid) from pg_stat_activity where application_name ~ 'backend'",
  );
  const next = await startPostgres(place);
  await left.ended;
  await administer(next.url, 'select 1');
  await next.stop();
});

test('DATABASE_URL names the database instead, unless that holds something else', async () => {
  const server = inject('postgres');
  const [empty, filled] = ['launch_empty', 'launch_filled'].map((name) => withDatabase(server, name));
  await administer(server, 'create database launch_empty', 'create database launch_filled');
  await administer(`${filled}`, 'create table invoices (id int)');
  const fresh = ['--data', join(folder, 'elsewhere')];
  schema('create table notes (id int);');
  const first = await backend(fresh, { DATABASE_URL: `${empty}` });
  await first.notes({ id: 1 });
  await first.stop();
  const second = await backend(fresh, { DATABASE_URL: `${empty}` });
  expect(await second.notes()).toEqual([{ id: 1 }]);
  await second.stop();
  const refused = await backend(fresh, { DATABASE_URL: `${filled}` });
  expect(await refused.ended).toBe(1);
  expect(refused.said.err).toContain('"launch_filled" holds something else');
});

test('bad settings end in one sentence that names them', async () => {
  const busy = createServer().listen(0, '127.0.0.1');
  await once(busy, 'listening');
  const taken = `${(busy.address() as AddressInfo).port}`;
  const file = join(folder, 'file');
  writeFileSync(file, '');
  const cases: [string, string[], Record<string, string>?][] = [
    [`Port ${taken} is taken`, ['--port', taken]],
    ['--port must be a number', ['--port', 'http']],
    ['--port must be a number', ['--port', '65536']],
    ['--host', ['--host', '203.0.113.7']],
    ["Unknown option '--colour'", ['--colour', 'red']],
    ['--data is empty', ['--data', '']],
    ['npm run backend -- --port', [], { npm_config_port: 'true', npm_lifecycle_event: 'backend' }],
    [`${file} is not a folder`, ['--data', file]],
    ['nowhere has no schemas', ['--definition', join(folder, 'nowhere')]],
    ['DATABASE_URL must look like', [], { DATABASE_URL: 'localhost' }],
    ['DATABASE_URL cannot be used', [], { DATABASE_URL: `postgres://me:secret@127.0.0.1:${taken}/x` }],
  ];
  const results = await Promise.all(cases.map(([, args, env]) => backend(args, env)));
  for (const [index, [sentence]] of cases.entries()) {
    expect(await results[index]?.ended, sentence).toBe(1);
    expect(results[index]?.said.err).toContain(sentence);
    expect(results[index]?.said.err).not.toMatch(/\n.|secret/);
  }
  busy.close();
});
