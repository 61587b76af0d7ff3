import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { openBackend } from './backend';
import { filesOf, load } from './definition';
import { administer, startPostgres, withDatabase } from './postgres';
import { Trouble } from './programs';

export type Place = {
  /** Keeps the database, the uploaded files and the secret. */
  data: string;
  definition: string;
  port: number;
  host: string;
  site?: string;
};

/** The backend as somebody's computer runs it, on a PostgreSQL of its own or on the one that DATABASE_URL names. */
export async function launch({ data: folder, definition, ...address }: Place) {
  filesOf(definition);
  const data = resolve(folder);
  const { DATABASE_URL, JWT_SECRET } = process.env;
  const server = DATABASE_URL ? undefined : await startPostgres(join(data, 'db'));
  try {
    const database = server
      ? await ownDatabase(server.url, data, definition)
      : await namedDatabase(DATABASE_URL as string, definition);
    const secret = JWT_SECRET || secretOf(data);
    const backend = await openBackend({ database, definition, files: join(data, 'files'), secret, ...address });
    await backend.startJobs();
    const stop = async () => {
      backend.stopJobs();
      await server?.stop();
    };
    return { ...backend, ended: server?.ended ?? new Promise<never>(() => {}), stop };
  } catch (error) {
    await server?.stop();
    throw error;
  }
}

/** Kept from start to start. When the definition has changed, a new one takes its place and the old one is put aside. */
async function ownDatabase(server: string, data: string, definition: string): Promise<string> {
  const url = withDatabase(server, 'nuvato');
  await administer(server, 'create database nuvato').catch((error) => {
    if (error.code !== '42P04') throw error; // it is there
  });
  if (await load(url, definition)) return url;

  await administer(server, 'drop database if exists nuvato_new', 'create database nuvato_new');
  await load(withDatabase(server, 'nuvato_new'), definition);
  await administer(
    server,
    'drop database if exists nuvato_before with (force)',
    `select pg_terminate_backend(pid) from pg_stat_activity where datname = 'nuvato'`,
    'alter database nuvato rename to nuvato_before; alter database nuvato_new rename to nuvato', // both or neither
  );
  const files = join(data, 'files');
  rmSync(`${files}_before`, { recursive: true, force: true });
  if (existsSync(files)) renameSync(files, `${files}_before`);
  console.error(
    'The definition has changed: the database is made anew, the old one is kept as nuvato_before until the next change.',
  );
  return url;
}

async function namedDatabase(url: string, definition: string): Promise<string> {
  if (!URL.canParse(url) || !/^postgres(ql)?:$/.test(new URL(url).protocol))
    throw new Trouble('DATABASE_URL must look like postgres://user:password@host:5432/database.');
  const check = `do $$ begin
    if current_setting('server_version_num')::int < 150000 then raise 'PostgreSQL 15 to 17 is needed'; end if;
    if not current_setting('is_superuser')::bool then raise 'its user must be a superuser'; end if;
  end $$`;
  await administer(url, check).catch((error) => {
    throw new Trouble(`The database in DATABASE_URL cannot be used: ${error.message || error.code}.`);
  });
  if (!(await load(url, definition)))
    console.error(
      'The definition has changed since the database in DATABASE_URL was made. It is used as it stands; name an empty one for the new definition.',
    );
  return url;
}

/** Signs the tokens. Made once, so that people stay signed in. */
function secretOf(data: string): string {
  const file = join(data, 'secret');
  if (!existsSync(file)) {
    mkdirSync(data, { recursive: true });
    writeFileSync(`${file}.new`, randomBytes(32).toString('base64url'), { mode: 0o600, flush: true });
    renameSync(`${file}.new`, file);
  }
  return readFileSync(file, 'utf8');
}
