import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import pg from 'pg';
import { Trouble } from './programs';

const PLATFORM = join(import.meta.dirname, 'platform');

/** The SQL of a backend in load order: what a hosted project brings along, the schema, the seed. */
export function filesOf(definition: string): string[] {
  const sql = (folder: string) =>
    existsSync(folder)
      ? readdirSync(folder, { recursive: true, encoding: 'utf8' })
          .filter((name) => name.endsWith('.sql'))
          .sort()
          .map((name) => join(folder, name))
      : [];
  const schema = sql(join(definition, 'schemas'));
  if (!schema.length) throw new Trouble(`${definition} has no schemas/*.sql: name a folder like backend/supabase.`);
  const single = join(definition, 'seed.sql');
  return [...sql(PLATFORM), ...schema, ...sql(join(definition, 'seed')), ...(existsSync(single) ? [single] : [])];
}

/** Changes whenever a line of the definition does. */
function fingerprint(definition: string): string {
  const hash = createHash('sha256');
  for (const file of filesOf(definition)) hash.update(readFileSync(file));
  return hash.digest('hex').slice(0, 16);
}

// Everything but what extensions brought along. The mark stands on a schema that each definition begins with.
const CONTENT = `
  select obj_description(to_regnamespace('auth'), 'pg_namespace') as mark, exists (
    select from (
      select oid from pg_namespace where nspname !~ '^pg_' and nspname not in ('public', 'information_schema')
      union all select oid from pg_class where relnamespace = to_regnamespace('public')
      union all select oid from pg_proc where pronamespace = to_regnamespace('public')
      union all select oid from pg_type where typnamespace = to_regnamespace('public')
    ) thing where not exists (select from pg_depend where objid = thing.oid and deptype = 'e')
  ) as filled`;

/**
 * Loads a definition into an empty database, wholly or not at all. A database that is filled stays as it is: the answer
 * says whether it was made from this very definition; one that was made from none is refused.
 */
export async function load(url: string, definition: string): Promise<boolean> {
  const mark = `nuvato ${fingerprint(definition)}`;
  const client = new pg.Client({ connectionString: url });
  await client.connect();
  try {
    await client.query('begin; select pg_advisory_xact_lock(6886286)'); // another start may be loading it right now
    const content = (await client.query(CONTENT)).rows[0];
    if (content.mark?.startsWith('nuvato ')) return content.mark === mark;
    if (content.filled) throw new Trouble(`The database "${client.database}" holds something else. Name an empty one.`);
    for (const file of filesOf(definition)) await execute(client, file);
    await client.query(`comment on schema auth is '${mark}'; commit`);
    return true;
  } finally {
    await client.end();
  }
}

async function execute(client: pg.Client, file: string) {
  const text = readFileSync(file, 'utf8');
  let done = 0;
  const count = () => done++;
  client.connection.on('commandComplete', count);
  try {
    await client.query(text);
  } catch (error) {
    if (!(error instanceof pg.DatabaseError) || error.code === '53100') throw error; // a full disk is no fault of the file
    const { message, position } = error;
    const place = position ? Number(position) - 1 : startOf(text, done);
    const line = text.slice(0, place).split('\n').length;
    const near = relative('', file);
    throw new Trouble(`${near.startsWith('..') ? file : near}:${line}: ${message}. Correct it and start again.`);
  } finally {
    client.connection.off('commandComplete', count);
  }
  // A file may have changed settings such as the search path for itself.
  await client.query('reset all');
}

/** Where a statement begins, for failures that PostgreSQL gives no place for. */
function startOf(text: string, statement: number): number {
  const gap = /(?:\s|--[^\n]*|\/\*.*?\*\/)*/sy;
  const pieces = /--[^\n]*|\/\*.*?\*\/|'(?:[^']|'')*'|"[^"]*"|\$(\w*)\$.*?\$\1\$|begin\s+atomic.*?;\s*end\b|;/gis;
  const ends = [...text.matchAll(pieces)].filter(([piece]) => piece === ';');
  gap.lastIndex = statement ? (ends[statement - 1]?.index ?? 0) + 1 : 0;
  gap.test(text);
  return gap.lastIndex;
}
