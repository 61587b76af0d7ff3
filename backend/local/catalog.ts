import type { Database } from './database';

export type Column = { name: string; type: string; json: boolean; default: string | null };

/** A table or view that callers may name. */
export type Relation = {
  name: string;
  table: boolean;
  columns: Map<string, Column>;
  key: string[];
  /** The stored columns that it shows, each with the names under which it does. */
  shows: Map<StoredColumn, string[]>;
};

/** A column of a table, wherever that lies: the numbers of both. */
export type StoredColumn = `${number}.${number}`;

/** `from` refers to `to`; `unique` if no two rows refer to the same one. */
export type ForeignKey = { name: string; from: StoredColumn[]; to: StoredColumn[]; unique: boolean };

export type Parameter = { name: string; type: string; optional: boolean };

export type Routine = {
  name: string;
  parameters: Parameter[];
  result: 'nothing' | 'value' | 'row';
  set: boolean;
  /** Declared stable or immutable: a hosted project lets nothing that it calls write. */
  reads: boolean;
  /** Planned to yield a single row. */
  one: boolean;
  /** The relation whose rows it yields. */
  relation: string | null;
  /** The columns of what it yields. */
  columns: string[];
  /** The relation of whose row it is a property, where that is its only parameter. */
  of: string | null;
};

export type Schema = {
  relations: Map<string, Relation>;
  shownBy: Map<StoredColumn, Relation[]>;
  /** By the first column of either side. */
  foreignKeys: Map<StoredColumn, ForeignKey[]>;
  routines: Map<string, Routine[]>;
};

/** What the gateway must know of the schema. It is read again when the database says `notify pgrst, 'reload schema'`. */
export async function catalogOf(db: Database) {
  const catalog = { schema: await read(db) };
  const reload = async () => {
    try {
      catalog.schema = await read(db);
    } catch (error) {
      console.error('[backend] the schema could not be read again:', error);
    }
  };
  const heard = (order: string) => {
    if (order === '' || order === 'reload schema') reload();
  };
  await db.listen('pgrst', heard, reload);
  return catalog;
}
export type Catalog = Awaited<ReturnType<typeof catalogOf>>;

const RELATIONS = `
  select c.oid::bigint as id, c.relname as name, c.relkind in ('r', 'p', 'f') as "table",
    case when c.relkind in ('v', 'm') then rtrim(pg_get_viewdef(c.oid), ';') end as definition,
    (select json_agg(json_build_object(
        'number', a.attnum, 'name', a.attname, 'type', format_type(a.atttypid, a.atttypmod),
        'json', a.atttypid in ('json'::regtype, 'jsonb'::regtype),
        'default', case a.attidentity when 'd' then format('nextval(%L::regclass)', pg_get_serial_sequence(c.oid::regclass::text, a.attname))
          else (select pg_get_expr(adbin, adrelid) from pg_attrdef where adrelid = c.oid and adnum = a.attnum) end) order by a.attnum)
      from pg_attribute a where a.attrelid = c.oid and a.attnum > 0 and not a.attisdropped) as columns
  from pg_class c where c.relnamespace = 'public'::regnamespace and c.relkind in ('r', 'v', 'm', 'p', 'f')`;

const KEYS = `
  select k.conname as name, k.contype as kind,
    array(select k.conrelid || '.' || n from unnest(k.conkey) with ordinality _(n, o) order by o) as "from",
    array(select k.confrelid || '.' || n from unnest(k.confkey) with ordinality _(n, o) order by o) as "to",
    exists (select from pg_constraint u
      where u.conrelid = k.conrelid and u.contype in ('p', 'u') and u.conkey <@ k.conkey and u.conkey @> k.conkey) as "unique"
  from pg_constraint k join pg_class c on c.oid = k.conrelid
  where k.contype in ('p', 'f') and k.conparentid = 0 and c.relnamespace <> 'pg_catalog'::regnamespace
  order by k.conrelid, k.conname`;

const ROUTINES = `
  select p.proname as name, p.proretset as set, p.provolatile <> 'v' as reads, p.prorows = 1 as one,
    case when t.typname = 'void' then 'nothing'
      when t.typtype = 'c' or p.proargmodes && '{t,b,o}' then 'row' else 'value' end as result,
    (select relname from pg_class where oid = t.typrelid and relnamespace = 'public'::regnamespace and relkind <> 'c') as relation,
    array(select attname::text from pg_attribute where attrelid = t.typrelid and attnum > 0 and not attisdropped
      union all select name from unnest(p.proargnames, p.proargmodes) a (name, mode) where mode in ('t', 'b', 'o')) as columns,
    (select c.relname from pg_type a join pg_class c on c.oid = a.typrelid
      where p.pronargs = 1 and a.oid = p.proargtypes[0] and c.relnamespace = 'public'::regnamespace) as "of",
    (select coalesce(json_agg(json_build_object('name', coalesce(i.name, ''), 'type', format_type(p.proargtypes[i.nth - 1], null),
        'optional', i.nth > p.pronargs - p.pronargdefaults) order by i.nth), '[]')
      from (select a.name, row_number() over (order by a.nth) as nth
        from generate_series(1, coalesce(cardinality(p.proallargtypes), p.pronargs)) g(nth)
        cross join lateral (select g.nth, nullif(p.proargnames[g.nth], '') as name, p.proargmodes[g.nth] as mode) a
        where a.mode is null or a.mode in ('i', 'b', 'v')) i) as parameters
  from pg_proc p join pg_type t on t.oid = p.prorettype
  where p.pronamespace = 'public'::regnamespace and p.prokind = 'f' and t.typname not in ('trigger', 'event_trigger')`;

async function read(db: Database): Promise<Schema> {
  const [relationRows, keys, routineRows] = (
    await Promise.all([RELATIONS, KEYS, ROUTINES].map((sql) => db.query(sql)))
  ).map((result) => result.rows) as [RelationRow[], KeyRow[], Routine[]];

  const origins = await columnOrigins(db, relationRows);
  const relations = new Map<string, Relation>();
  const shownBy = new Map<StoredColumn, Relation[]>();
  for (const row of relationRows) {
    const shows = new Map<StoredColumn, string[]>();
    for (const { number, name } of row.columns ?? []) {
      const stored = origins(`${row.id}.${number}`);
      if (stored) push(shows, stored, name);
    }
    const relation: Relation = {
      name: row.name,
      table: row.table,
      columns: new Map((row.columns ?? []).map((column) => [column.name, column])),
      key: keyOf(shows, keys),
      shows,
    };
    relations.set(row.name, relation);
    for (const stored of shows.keys()) push(shownBy, stored, relation);
  }
  const routines = new Map<string, Routine[]>();
  for (const routine of routineRows) push(routines, routine.name, routine);
  const foreignKeys = new Map<StoredColumn, ForeignKey[]>();
  for (const key of keys)
    if (key.kind === 'f')
      for (const column of new Set([key.from[0], key.to[0]])) push(foreignKeys, column as StoredColumn, key);
  return { relations, shownBy, foreignKeys, routines };
}

type RelationRow = {
  id: number;
  name: string;
  table: boolean;
  definition: string | null;
  columns: (Column & { number: number })[] | null;
};
type KeyRow = ForeignKey & { kind: 'p' | 'f' };

/** Says which stored column stands behind a column of a table or view. */
async function columnOrigins(db: Database, relations: RelationRow[]) {
  const behind = new Map<StoredColumn, StoredColumn>();
  const views = relations.filter((relation) => relation.definition);
  await Promise.all(
    views.map(async ({ id, definition, columns }) => {
      // PostgreSQL itself tells with every result from where its columns come.
      const { fields } = await db.query(`select * from (${definition}) as v where false`);
      fields.forEach(({ tableID, columnID }, i) => {
        const number = columns?.[i]?.number;
        if (tableID && number) behind.set(`${id}.${number}`, `${tableID}.${columnID}`);
      });
    }),
  );
  const inView = new Set(views.map((view) => view.id));
  return (column: StoredColumn) => {
    let stored: StoredColumn | undefined = column;
    while (stored && inView.has(Number.parseInt(stored, 10))) stored = behind.get(stored);
    return stored;
  };
}

/** The columns that tell its rows apart: the first primary key that it shows whole. */
function keyOf(shows: Map<StoredColumn, string[]>, keys: KeyRow[]): string[] {
  const primary = keys.find((key) => key.kind === 'p' && key.from.every((column) => shows.has(column)));
  return primary?.from.map((column) => shows.get(column)?.[0] ?? '') ?? [];
}

function push<K, V>(lists: Map<K, V[]>, key: K, value: V) {
  const list = lists.get(key);
  if (list) list.push(value);
  else lists.set(key, [value]);
}
