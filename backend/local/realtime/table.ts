import pg from 'pg';
import type { Claims, Database, Row } from '../database';
import { type Condition, OPERATORS } from './filter';

/** A table of the publication, with the columns that it publishes and the roles that may read each at this moment. */
export type Table = { name: string; columns: Column[] };
export type Column = { name: string; type: string; cast: string; inKey: boolean; readers: string[] };

const quote = pg.escapeIdentifier;

/** Without a primary key there is no telling which row changed, so such a table counts as not published. */
export async function publishedTable(db: Database, schema: string, table: string): Promise<Table | undefined> {
  const { rows } = await db.query(
    `select a.attname as name, t.typname as type, format_type(a.atttypid, null) as cast,
       a.attnum = any (i.indkey) as "inKey",
       array(select role from unnest(array['anon', 'authenticated', 'service_role']) role
         where has_column_privilege(role, a.attrelid, a.attnum, 'select')) as readers
     from pg_publication_tables p
     join pg_attribute a on a.attrelid = format('%I.%I', p.schemaname, p.tablename)::regclass
       and a.attname = any (p.attnames)
     join pg_type t on t.oid = a.atttypid
     join pg_index i on i.indrelid = a.attrelid and i.indisprimary
     where p.pubname = 'supabase_realtime' and p.schemaname = $1 and p.tablename = $2
     order by a.attnum`,
    [schema, table],
  );
  return rows.length ? { name: `${quote(schema)}.${quote(table)}`, columns: rows as Column[] } : undefined;
}

/** The columns of a table that a role may read; none if that leaves out the key or a column asked for. */
export function readableColumns({ columns }: Table, role: string, conditions: Condition[] = []): Column[] {
  const readable = columns.filter((column) => column.readers.includes(role));
  const needed = [
    ...columns.filter((column) => column.inKey).map(({ name }) => name),
    ...conditions.map((c) => c.column),
  ];
  return needed.every((name) => readable.some((column) => column.name === name)) ? readable : [];
}

/** The rows `t` whose keys are the elements `e` of the list $1. */
function rowsByKey({ name, columns }: Table): string {
  const keys = columns.filter((column) => column.inKey);
  return `jsonb_array_elements($1) with ordinality e(key, n)
    cross join lateral jsonb_to_record(e.key) as k(${keys.map((key) => `${quote(key.name)} ${key.cast}`)})
    join ${name} t on ${keys.map((key) => `t.${quote(key.name)} = k.${quote(key.name)}`).join(' and ')}`;
}

/** Reads rows as the caller. The answer goes by the place in `keys`; what he may not see is missing there. */
export async function readRows(db: Database, caller: Claims, table: Table, columns: Column[], keys: (Row | null)[]) {
  const { rows } = await db.once(
    caller,
    `select e.n::int - 1 as place, to_jsonb(r) as record from ${rowsByKey(table)}
     cross join lateral (select ${columns.map(({ name }) => `t.${quote(name)}`)}) r`,
    [JSON.stringify(keys)],
  );
  const records: (Row | undefined)[] = [];
  for (const { place, record } of rows) records[place] = record;
  return records;
}

/**
 * Which rows fulfil which conditions, as pairs of positions. All of `wanted` ask the same of the same columns and
 * differ in the values only, so one question serves them all. A deleted row is known by its old values alone.
 */
export async function matchRows(
  db: Database,
  table: Table,
  wanted: Condition[][],
  rows: (Row | null)[],
  deleted: boolean,
) {
  const conditions = wanted[0] ?? [];
  if (!conditions.length) return rows.flatMap((_, row) => wanted.map((_, by) => ({ row, by })));
  const cast = (name: string) => table.columns.find((column) => column.name === name)?.cast;
  const known = [...new Set(conditions.map(({ column }) => column))].map((name) => `${quote(name)} ${cast(name)}`);
  const source = deleted
    ? `jsonb_array_elements($1) with ordinality e(old, n) cross join lateral jsonb_to_record(e.old) as t(${known})`
    : rowsByKey(table);
  const found = await db.query(
    `select e.n::int - 1 as row, w.n::int - 1 as by from ${source}
     join unnest(${conditions.map((_, i) => `$${i + 2}::text[]`)}) with ordinality w(${conditions.map((_, i) => `v${i}`)}, n)
     on ${conditions.map((c, i) => comparison(`t.${quote(c.column)}`, c, `w.v${i}`, cast(c.column))).join(' and ')}`,
    [JSON.stringify(rows), ...conditions.map((_, i) => wanted.map((conditions) => conditions[i]?.value))],
  );
  return found.rows as { row: number; by: number }[];
}

const comparison = (column: string, { operator }: Condition, value: string, cast = 'text') =>
  `${column} ${OPERATORS[operator]} (${value}::${cast}${operator === 'in' ? '[]' : ''})`;
