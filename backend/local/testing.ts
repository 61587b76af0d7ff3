import { randomBytes, randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, rmSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { createClient, type SupabaseClient } from '@supabase/supabase-js';
import { inject } from 'vitest';
import ws from 'ws';
import type { Database } from '../../src/lib/database';
import { type Backend, openBackend } from './backend';
import type { TimeLimits } from './database';
import { load } from './definition';
import type { Mail } from './mailbox';
import { administer, startPostgres, temporaryFolder, withDatabase } from './postgres';
import type { Push, PushTrouble } from './pushes';

export const DEFINITION = join(import.meta.dirname, '../supabase');
const TEMPLATE = 'nuvato_template';
const LATE_MS = Number(process.env.LATE_MS);
// On a busy machine a test can hold a lock for longer than a hosted project lets a statement wait.
const PATIENT: TimeLimits = { anon: 60_000, authenticated: 60_000, service_role: 60_000 };
const realTimeout = setTimeout; // a test may stop the clock

declare module 'vitest' {
  interface ProvidedContext {
    postgres: string;
  }
}

/** Once a run: one PostgreSQL for all test files, with the app's own schema and seed ready to be copied. */
export default async function setup(project: { provide(key: 'postgres', url: string): void }) {
  const folder = temporaryFolder();
  // Nobody needs a test's rows after a power cut.
  const server = await startPostgres(join(folder, 'db'), ['-c', 'fsync=off', '-c', 'max_connections=300']);
  await administer(server.url, `create database ${TEMPLATE}`);
  await load(withDatabase(server.url, TEMPLATE), DEFINITION);
  project.provide('postgres', server.url);
  return async () => {
    await server.stop();
    rmSync(folder, { recursive: true, force: true });
  };
}

/** The definition as an operator loads it into a new project: cities and prices, and nobody in them yet. */
export function newInstallation(): string {
  const folder = temporaryFolder();
  for (const name of readdirSync(DEFINITION).filter((name) => name !== 'seed'))
    symlinkSync(join(DEFINITION, name), join(folder, name));
  mkdirSync(join(folder, 'seed'));
  symlinkSync(join(DEFINITION, 'seed/05_cities.sql'), join(folder, 'seed/05_cities.sql'));
  return folder;
}

/** A database of the test's own: a copy of the app's, or one made from another definition. */
export async function testDatabase({ definition }: { definition?: string } = {}) {
  const server = inject('postgres');
  const name = `test_${randomBytes(6).toString('hex')}`;
  await administer(server, `create database ${name} ${definition ? '' : `template ${TEMPLATE}`}`);
  const url = withDatabase(server, name);
  if (definition) await load(url, definition);
  return { url, drop: () => administer(server, `drop database ${name} with (force)`) };
}

/** The whole backend on a database of its own, and people to use it as. */
export async function testBackend(options: { definition?: string; site?: string; timeLimits?: TimeLimits } = {}) {
  const database = await testDatabase(options);
  const files = temporaryFolder();
  const backend = await openBackend({
    definition: DEFINITION,
    timeLimits: PATIENT,
    ...options,
    database: database.url,
    files,
    secret: randomUUID(),
  });
  if (LATE_MS) makeLate(backend.db);
  return {
    ...backend,
    files,
    /** The unmodified client, as somebody who is not signed in. */
    guest: () => client(backend, backend.publicKey),
    /** The client with the operator's key, past all access rules: for preparing a test, not for acting in it. */
    operator: () => client(backend, backend.secretKey),
    /** The client signed in as one of the seed's people. */
    async as(email: string, password = PASSWORD) {
      const person = client(backend, backend.publicKey);
      const { error } = await person.auth.signInWithPassword({ email, password });
      if (error) throw error;
      return person;
    },
    /** What was mailed to an address, oldest first. */
    mails: async (to: string): Promise<Mail[]> =>
      (await fetch(`${backend.mailbox}?to=${encodeURIComponent(to)}`)).json() as Promise<Mail[]>,
    /** What was pushed to a token, or to anybody, oldest first. Pushes leave with `runJob('send-push')`. */
    pushes: async (to = ''): Promise<Push[]> =>
      (await fetch(`${backend.mailbox}/pushes?to=${encodeURIComponent(to)}`)).json() as Promise<Push[]>,
    /** Tells the stand-in for the push service what to do wrong from now on. */
    async troublePushes(trouble: PushTrouble) {
      await fetch(`${backend.mailbox}/pushes/trouble`, { method: 'POST', body: JSON.stringify(trouble) });
    },
    /** How many statements wait for a lock that somebody else holds. */
    async blocked() {
      const waiting = `select from pg_stat_activity where datname = current_database() and wait_event_type = 'Lock'`;
      return (await backend.db.query(waiting)).rows.length;
    },
    async close() {
      await backend.close();
      await database.drop();
      rmSync(files, { recursive: true, force: true });
    },
  };
}
export type TestBackend = Awaited<ReturnType<typeof testBackend>>;

/**
 * With `LATE_MS=300`, one step in four reaches the database, or comes back from it, up to that much later. What holds
 * only because one of two things is usually faster then fails far more often.
 */
function makeLate(db: Backend['db']) {
  const perhapsWait = () => Math.random() < 0.25 && new Promise((over) => realTimeout(over, Math.random() * LATE_MS));
  for (const name of ['query', 'as', 'once'] as const) {
    const step = db[name] as (...args: unknown[]) => Promise<never>;
    db[name] = async (...args: unknown[]) => {
      await perhapsWait();
      return step(...args).finally(perhapsWait);
    };
  }
}

/** Everybody in the seed has this password. */
export const PASSWORD = 'nuvato-demo';

function client(backend: Backend, key: string): SupabaseClient<Database> {
  return createClient<Database>(backend.url, key, {
    auth: { persistSession: false, autoRefreshToken: false },
    realtime: { transport: ws as never },
  });
}
