// `npm run check:sql`: does every function body name only what exists, with the right types? PostgreSQL itself finds out
// when a line runs. Needs Debian's packages postgresql-15 and postgresql-15-plpgsql-check.
import { existsSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { command } from '../backend/local/command';
import { connect } from '../backend/local/database';
import { load } from '../backend/local/definition';
import { startPostgres, temporaryFolder } from '../backend/local/postgres';
import { Trouble } from '../backend/local/programs';

const BINARIES = '/usr/lib/postgresql/15/bin';
/**
 * The left join gives a function one row for each trigger that uses it, so a function behind two
 * triggers is checked against both tables. An ordinary function has no such row and passes 0 as
 * its table.
 */
const FINDINGS = `
  select p.proname as name, found.lineno as line, found.level, found.message, found.hint
  from pg_proc p
  join pg_language l on l.oid = p.prolang and l.lanname = 'plpgsql'
  left join pg_trigger t on t.tgfoid = p.oid
  cross join lateral extensions.plpgsql_check_function_tb(
    p.oid, coalesce(t.tgrelid, 0), fatal_errors => false, extra_warnings => false,
    oldtable => t.tgoldtable, newtable => t.tgnewtable) as found
  where p.pronamespace = 'public'::regnamespace
    and (t.oid is not null or p.prorettype <> 'trigger'::regtype) -- a trigger can be checked only against a table
  order by 1, 2`;

command(async () => {
  // Looked for first, so that a computer without the packages gets the command to install them
  // before any server starts.
  if (!existsSync('/usr/share/postgresql/15/extension/plpgsql_check.control'))
    throw new Trouble('First: sudo apt-get install postgresql-15 postgresql-15-plpgsql-check');
  const folder = temporaryFolder();
  // The database is deleted at the end, so it needn't survive a crash, and going without fsync
  // saves time.
  const server = await startPostgres(
    join(folder, 'db'),
    ['-c', 'fsync=off'],
    Promise.resolve({
      initdb: join(BINARIES, 'initdb'),
      postgres: join(BINARIES, 'postgres'),
      pg_ctl: join(BINARIES, 'pg_ctl'),
    }),
  );
  const db = connect(server.url);
  try {
    // The definition goes in before the checker, which is then created in the schema where
    // FINDINGS calls it.
    await load(server.url, 'backend/supabase');
    await db.query('create extension plpgsql_check schema extensions');
    const { rows } = await db.query(FINDINGS);
    for (const { name, line, level, message, hint } of rows)
      console.error(`${name}, line ${line ?? '?'} of its body: ${level}: ${message}${hint ? ` (${hint})` : ''}`);
    // Setting the code instead of exiting lets the cleanup below still run.
    if (rows.length) process.exitCode = 1;
    else console.log('Every function body names only what exists.');
  } finally {
    // The order matters: the connection closes before its server stops, and the folder goes last
    // because the server's files are in it.
    await db.close();
    await server.stop();
    rmSync(folder, { recursive: true, force: true });
  }
});
