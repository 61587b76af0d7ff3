import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import pg from 'pg';
import { Trouble } from './postgres';

const PLATFORM = join(import.meta.dirname, 'platform');

/** The SQL of a backend in load order: what a hosted project brings along, the schema, the seed. */
export function filesOf(definition: string): string[] {
  const sql = (folder: string) =>
    existsSync(folder)
      ? readdirSync(folder)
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
export function fingerprint(definition: string): string {
  const hash = createHash('sha256');
  for (const file of filesOf(definition)) hash.update(readFileSync(file));
  return hash.digest('hex').slice(0, 16);
}

/** Loads a definition into an empty database. */
export async function load(url: string, definition: string) {
  const client = new pg.Client({ connectionString: url });
  await client.connect();
  try {
    for (const file of filesOf(definition)) {
      const text = readFileSync(file, 'utf8');
      await client.query(text).catch((error) => {
        const line = text.slice(0, Number(error.position ?? 1) - 1).split('\n').length;
        throw new Trouble(`${file}:${line} is not sound SQL: ${error.message}`);
      });
      // A file may have changed settings such as the search path for itself.
      await client.query('reset all');
    }
  } finally {
    await client.end();
  }
}
