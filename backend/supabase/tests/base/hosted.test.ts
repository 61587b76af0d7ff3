import { randomBytes } from 'node:crypto';
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import pg from 'pg';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { type Backend, openBackend } from '../../../local/backend';
import { filesOf } from '../../../local/definition';
import { administer, temporaryFolder, withDatabase } from '../../../local/postgres';
import { DEFINITION } from '../../../local/testing';
import { tokens } from '../../../local/tokens';

// The way of docs/hosting.md: into a new project, by the only role that its operator gets, which is no superuser.
const name = `hosted_${randomBytes(6).toString('hex')}`;
const database = withDatabase(inject('postgres'), name);
const asOperator = Object.assign(new URL(database), { username: name, password: name }).href;
const files = temporaryFolder();
let backend: Backend;

const NEW_PROJECT = `
  create role ${name} login password '${name}' createrole createdb replication bypassrls;
  grant anon, authenticated, service_role to ${name};
  alter database ${name} owner to ${name};
  alter schema public owner to ${name};
  alter schema extensions owner to ${name};
  alter publication supabase_realtime owner to ${name};
  grant usage on schema auth, storage, realtime to ${name};
  grant all on all tables in schema auth, storage to ${name};
  -- Where a project lets its operator write policies.
  alter table storage.objects owner to ${name};
  alter table realtime.messages owner to ${name};`;

beforeAll(async () => {
  const sqlOf = (paths: string[]) => paths.map((path) => readFileSync(path, 'utf8')).join('\n');
  const all = filesOf(DEFINITION);
  const schema = all.findIndex((path) => path.startsWith(join(DEFINITION, 'schemas')));
  const platform = sqlOf(all.slice(0, schema));
  const defaults = platform.match(/^alter default privileges in schema public .*;$/gm) ?? [];
  expect(defaults).not.toEqual([]);

  await administer(inject('postgres'), `create database ${name}`);
  await administer(database, platform, NEW_PROJECT);
  await administer(asOperator, defaults.join('\n'));
  const loaded = all.filter((path, at) => at >= schema && !path.startsWith(join(DEFINITION, 'seed')));
  await administer(asOperator, sqlOf([...loaded, join(DEFINITION, 'seed/05_cities.sql')]));
  backend = await openBackend({ database, definition: DEFINITION, files, secret: name });
});
afterAll(async () => {
  await backend?.close();
  await administer(inject('postgres'), `drop database if exists ${name} with (force)`, `drop role if exists ${name}`);
  rmSync(files, { recursive: true, force: true });
});

test('in a new project every background function does its first run', async () => {
  const operator = new pg.Client(asOperator);
  await operator.connect();
  const { rows: jobs } = await operator.query('select name, runs_in from public.timed_jobs order by name');
  expect(jobs).toContainEqual({ name: 'send-push', runs_in: 'edge' });
  for (const { name: job, runs_in } of jobs) {
    if (runs_in === 'edge') await expect.soft(backend.runJob(job), job).resolves.toBeTypeOf('number');
    else await operator.query('call public.run_job($1)', [job]);
  }
  const failed = await operator.query('select job, error from public.timed_job_runs where error is not null');
  await operator.end();
  expect(failed.rows).toEqual([]);
});

test('in a new project the secret key may call and read everything, and people nothing by the way', async () => {
  const { rows } = await backend.db.query(`
    select 'the secret key cannot call ' || oid::regprocedure as fault from pg_proc
    where pronamespace = 'public'::regnamespace and not has_function_privilege('service_role', oid, 'execute')
    union all select 'the secret key cannot read or write ' || oid::regclass from pg_class
    where relnamespace = 'public'::regnamespace and relkind in ('r', 'v')
      and not has_table_privilege('service_role', oid, 'select, insert, update, delete')
    union all select format('%s has %s on %s', grantee::regrole, privilege_type, oid::regclass)
    from pg_class, aclexplode(relacl)
    where relnamespace = 'public'::regnamespace and grantee::regrole::text in ('anon', 'authenticated')
      and privilege_type not in ('SELECT', 'INSERT', 'UPDATE', 'DELETE')`);
  expect(rows).toEqual([]);
});

test('in an older project, which opens all that is new, people may do no more', async () => {
  const operator = new pg.Client(asOperator);
  await operator.connect();
  const open = ['tables', 'sequences', 'functions'].map(
    (things) =>
      `alter default privileges in schema public grant all on ${things} to anon, authenticated, service_role;`,
  );
  await operator.query(`begin; ${open.join(' ')}`);
  await operator.query(readFileSync(join(DEFINITION, 'schemas/00_base/0_access.sql'), 'utf8'));
  await operator.query(`create table public.later (id serial);
    create function public.later() returns int language sql return 1;`);
  const { rows } = await operator.query(`
    select person, has_table_privilege(person, 'public.later', 'select, insert, update, delete, truncate') as may_table,
      has_sequence_privilege(person, 'public.later_id_seq', 'usage, select, update') as may_sequence,
      has_function_privilege(person, 'public.later()', 'execute') as may_call
    from unnest(array['anon', 'authenticated']) as person`);
  await operator.end();
  const nothing = { may_table: false, may_sequence: false, may_call: false };
  expect(rows).toEqual([
    { person: 'anon', ...nothing },
    { person: 'authenticated', ...nothing },
  ]);
});

test('background functions know both kinds of secret key, and work where only the older one is left', async () => {
  const { olderKey } = tokens(name);
  const call = async (headers: Record<string, string>) =>
    (await fetch(`${backend.url}/functions/v1/sweep-unused-files`, { method: 'POST', headers })).status;
  const older = { authorization: `Bearer ${olderKey('service_role')}` };
  const people = { apikey: backend.publicKey, authorization: `Bearer ${olderKey('anon')}` };
  const newer = { apikey: backend.secretKey };
  const olderAsKey = { apikey: olderKey('service_role') };
  const answers = await Promise.all([newer, older, olderAsKey, people, {}].map(call));
  expect(answers).toEqual([200, 200, 200, 403, 403]);
  backend.setFunctionSettings({ SUPABASE_SECRET_KEYS: undefined, SUPABASE_PUBLISHABLE_KEYS: undefined });
  expect(await Promise.all([call(newer), call(older)])).toEqual([403, 200]);
});
