import { readFileSync } from 'node:fs';
import pg from 'pg';
import { load } from '../backend/local/definition';
import { administer, withDatabase } from '../backend/local/postgres';

/** A column that each database fills in its own way, such as a time. */
const OWN_VALUE = /now\(\)|current_|clock_|nextval|india_/;
/** Ids and keys are drawn anew for each database. */
const DRAWN = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}|\\x[0-9a-f]{32,}/g;

// Rights, policies and settings count as much as columns: a forgotten grant shows only when a phone is refused, and a
// forgotten `revoke` never shows.
const CONTENTS = `
  with ours as (select 'public'::regnamespace as schema),
  relations as (select pg_class.* from pg_class, ours where relnamespace = schema and relkind in ('r', 'v', 'm', 'S')),
  rights as (
    select format('%s %s', relkind, relname) as thing, relacl as acl from relations
    union all select format('column %s.%s', relname, attname), attacl
      from pg_attribute join relations on relations.oid = attrelid where attacl is not null
    union all select format('function %s', pg_proc.oid::regprocedure), proacl from pg_proc, ours where pronamespace = schema
  )
  select format('column %s.%s %s%s%s', relname, attname, format_type(atttypid, atttypmod),
      case when attnotnull then ' not null' end, ' default ' || pg_get_expr(adbin, adrelid)) as line
    from pg_attribute join relations on relations.oid = attrelid left join pg_attrdef on adrelid = attrelid and adnum = attnum
    where attnum > 0 and not attisdropped and relkind = 'r'
  union all select format('%s %s', conrelid::regclass, pg_get_constraintdef(pg_constraint.oid))
    from pg_constraint, ours where connamespace = schema
  union all select indexdef from pg_indexes where schemaname = 'public'
  union all select format('%s%s as %s', relname, reloptions, pg_get_viewdef(oid)) from relations where relkind in ('v', 'm')
  union all select format('row level security of %s: %s', relname, relrowsecurity) from relations where relkind = 'r'
  union all select format('policy on %s.%s: %s', schemaname, tablename, to_jsonb(pg_policies)) from pg_policies
  union all select pg_get_functiondef(pg_proc.oid) from pg_proc, ours where pronamespace = schema and prokind in ('f', 'p')
  union all select format('trigger on %s: %s', tgrelid::regclass, pg_get_triggerdef(oid)) from pg_trigger where not tgisinternal
  union all select format('realtime of %s.%s', schemaname, tablename) from pg_publication_tables
  union all select format('type %s: %s', enumtypid::regtype, string_agg(enumlabel, ', ' order by enumsortorder))
    from pg_enum group by enumtypid
  union all select format('%s for %s: %s', privilege_type, case grantee when 0 then 'all' else grantee::regrole::text end, thing)
    from rights cross join aclexplode(acl)
  union all select format('bucket %s', to_jsonb(buckets) - 'created_at' - 'updated_at') from storage.buckets`;

const COLUMNS = `
  select table_name as table, jsonb_agg(jsonb_build_array(column_name, column_default)) as columns
  from information_schema.columns join information_schema.tables using (table_schema, table_name)
  where table_schema = 'public' and table_type = 'BASE TABLE' and table_name <> 'audit_log' -- notes the change itself
  group by 1`;

/** All that a definition lays down: each thing in PostgreSQL's own words, and each row of prices, catalogues and settings. */
async function contentsOf(url: string) {
  const client = new pg.Client({ connectionString: url });
  await client.connect();
  try {
    const found: string[] = (await client.query(CONTENTS)).rows.map(({ line }) => line);
    for (const { table, columns } of (await client.query(COLUMNS)).rows) {
      const own = columns.filter(([, value]: string[]) => OWN_VALUE.test(value ?? '')).map(([name]: string[]) => name);
      const rows = `select to_jsonb(kept) - $1::text[] as row from public.${client.escapeIdentifier(table)} as kept`;
      for (const { row } of (await client.query(rows, [own])).rows)
        found.push(`row of ${table}: ${JSON.stringify(row).replace(DRAWN, 'drawn')}`);
    }
    return new Set(found);
  } finally {
    await client.end();
  }
}

/**
 * What still differs between a database that was made from the definition `before` and then changed by the SQL file
 * `upgrade`, and one made from the definition `after`. `values` adds to enums: a transaction can't use what it adds to one.
 * `server` is a PostgreSQL for nothing else.
 */
export async function differencesAfter(
  server: string,
  { before, values, upgrade, after }: { before: string; values?: string; upgrade: string; after: string },
) {
  const [upgraded, fresh] = ['upgraded', 'fresh'].map((name) => withDatabase(server, name)) as [string, string];
  await administer(server, 'create database upgraded', 'create database fresh');
  await load(upgraded, before);
  if (values) await administer(upgraded, readFileSync(values, 'utf8'));
  await administer(upgraded, `begin; ${readFileSync(upgrade, 'utf8')}; commit`);
  await load(fresh, after);
  const [found, wanted] = [await contentsOf(upgraded), await contentsOf(fresh)];
  return {
    missing: [...wanted].filter((line) => !found.has(line)),
    left: [...found].filter((line) => !wanted.has(line)),
  };
}
