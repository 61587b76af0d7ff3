import { generateTypescript, sortGeneratorMetadata } from '@supabase/postgrest-typegen/generation';
import { introspect } from '@supabase/postgrest-typegen/introspection';
import pg from 'pg';

/**
 * What somebody who is signed in may use: anything else then fails at the desk and not on a phone.
 * `filled` marks columns that a view takes from a table, one by one, where they are never null.
 */
const ALLOWED = `
  select
    attrelid || '.' || attnum as id,
    has_column_privilege('authenticated', attrelid, attnum, 'update') as writable,
    pg_relation_is_updatable(attrelid, false) > 0 and exists (
      select from pg_rewrite rule
      join pg_depend source on source.objid = rule.oid and source.refclassid = 'pg_class'::regclass
      join pg_attribute origin on origin.attrelid = source.refobjid and origin.attnum = source.refobjsubid
      where rule.ev_class = shown.attrelid and origin.attname = shown.attname and origin.attnotnull
    ) as filled
  from pg_attribute shown
  where attnum > 0 and not attisdropped and has_column_privilege('authenticated', attrelid, attnum, 'select, insert')
  union all
  select oid::text, false, false from pg_proc
  where pronamespace = 'public'::regnamespace and has_function_privilege('authenticated', oid, 'execute')`;

/** TypeScript of everything that the public schema offers to the app. */
export async function typesOf(url: string): Promise<string> {
  const pool = new pg.Pool({ connectionString: url, max: 4 });
  pool.on('error', () => {}); // its last connections may outlive it until the server stops
  try {
    const schema = await introspect(pool, { includedSchemas: ['public'] });
    const { rows } = await pool.query<{ id: string; writable: boolean; filled: boolean }>(ALLOWED);
    const allowed = new Map(rows.map((row) => [row.id, row]));
    schema.columns = schema.columns.flatMap((column) => {
      const right = allowed.get(column.id);
      if (!right) return [];
      const { writable, filled } = right;
      const { is_updatable, is_nullable } = column;
      return { ...column, is_updatable: is_updatable && writable, is_nullable: is_nullable && !filled };
    });
    schema.functions = schema.functions.filter(({ id }) => allowed.has(`${id}`));
    const offered = new Set(schema.columns.map((column) => column.table_id));
    schema.tables = schema.tables.filter(({ id }) => offered.has(id));
    schema.views = schema.views.filter(({ id }) => offered.has(id));
    // The generator leaves it to chance which of two columns comes first where a view shows one foreign key twice.
    schema.relationships.sort((one, other) => `${one.columns}`.localeCompare(`${other.columns}`));
    const types = await generateTypescript(sortGeneratorMetadata(schema), {
      postgrestVersion: '13',
      detectOneToOneRelationships: true,
    });
    // SQL takes null for any parameter; the generator allows it for none.
    return types.replace(/\bp_\w+\?: [^;}\n]*[^;}\s]/g, '$& | null');
  } finally {
    await pool.end();
  }
}
