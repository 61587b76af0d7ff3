import type pg from 'pg';

/** A column or a parameter. `label` is a value of its enum, `rule` the check on it. */
export type Slot = { name: string; type: string; label: string | null; rule?: string | null };
export type Column = Slot & { needed: boolean; generated: boolean; target: string | null; rights: string[] };
export type Relation = { name: string; isTable: boolean; columns: Column[]; samples?: Record<string, string | null>[] };
export type Routine = { name: string; source: string; roles: string[]; parameters: (Slot & { optional: boolean })[] };

const RELATIONS = `
  select c.relname as name, c.relkind in ('r', 'p') as "isTable", (
    select json_agg(json_build_object(
      'name', attname, 'type', format_type(atttypid, null),
      'needed', attnotnull and not atthasdef and attidentity = '', 'generated', attgenerated <> '' or attidentity = 'a',
      'label', (select min(enumlabel) from pg_enum where enumtypid = atttypid),
      'target', (select min(confrelid::regclass::text) from pg_constraint
        where conrelid = c.oid and contype = 'f' and conkey[1] = attnum),
      'rule', (select min(pg_get_constraintdef(oid)) from pg_constraint
        where conrelid = c.oid and contype = 'c' and conkey = array[attnum]),
      'rights', array(select role || ' ' || verb
        from unnest('{anon,authenticated}'::text[]) role, unnest('{select,insert,update}'::text[]) verb
        where has_column_privilege(role, c.oid, attnum, verb))) order by attnum)
    from pg_attribute where attrelid = c.oid and attnum > 0 and not attisdropped) as columns
  from pg_class c where relnamespace = 'public'::regnamespace and relkind in ('r', 'p', 'v', 'm') order by 1`;

const ROUTINES = `
  select proname as name, coalesce(pg_get_function_sqlbody(p.oid), prosrc) as source,
    array(select role from unnest('{anon,authenticated}'::text[]) role
      where has_function_privilege(role, p.oid, 'execute')) as roles,
    (select coalesce(json_agg(json_build_object(
        'name', coalesce(name, ''), 'type', format_type(type, null), 'optional', nth > pronargs - pronargdefaults,
        'label', (select min(enumlabel) from pg_enum where enumtypid = type)) order by nth), '[]')
      from (select name, type, row_number() over (order by n) as nth
        from unnest(coalesce(proallargtypes, proargtypes::oid[]), proargnames, proargmodes)
          with ordinality a (type, name, mode, n)
        where type is not null and coalesce(mode, 'i') in ('i', 'b', 'v')) as input) as parameters
  from pg_proc p
  where pronamespace = 'public'::regnamespace and prokind = 'f' and prorettype <> 'trigger'::regtype order by 1`;

/** Every table, view and function that a request can name. */
export const catalogueOf = async (db: pg.Client) => ({
  relations: (await db.query<Relation>(RELATIONS)).rows,
  routines: (await db.query<Routine>(ROUTINES)).rows,
});

export const isPerson = ({ target }: Column) => target === 'profiles' || target === 'auth.users';
