import type { Database } from './database';

/** What the gateway must know of the schema: relations, columns, foreign keys (also through views), functions. */
export async function catalogOf(_db: Database) {
  return {};
}
export type Catalog = Awaited<ReturnType<typeof catalogOf>>;
