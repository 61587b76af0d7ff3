import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type pg from 'pg';
import { splitWrites } from './splitWrites';

const SOURCE = join(import.meta.dirname, '../../../../../src');
const app = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|testing|^lib\/(database|replies)/.test(file))
  .map((file) => ({ isConsole: /(^|\/)admin\//.test(file), text: readFileSync(join(SOURCE, file), 'utf8') }));
const outsideConsole = app.filter(({ isConsole }) => !isConsole);

/** `{ column: value }` fills a column, and a type names it: neither reads it. */
const READ_IN_APP = /\b\w+\b(?!\??:)/g;
const namesReadIn = (sources: typeof app) => new Set(sources.flatMap(({ text }) => text.match(READ_IN_APP) ?? []));
/** The last word of a name may be chosen at run time, as in `rating_${aspect}`. */
const isIn = (names: Set<string>, column: string) => names.has(column) || names.has(column.replace(/[a-z]+$/, ''));
const readInApp = namesReadIn(app);
const readOutsideConsole = namesReadIn(outsideConsole);

const CODE = `
  select null as view, false as "isShown", concat_ws(' ', pg_get_function_arguments(oid), pg_get_function_result(oid)) as head,
    coalesce(pg_get_function_sqlbody(oid), prosrc) as body
  from pg_proc where pronamespace = 'public'::regnamespace and prokind in ('f', 'p')
  union all select relname, has_table_privilege('authenticated', oid, 'select'), '', pg_get_viewdef(oid) from pg_class
    where relnamespace = 'public'::regnamespace and relkind in ('v', 'm')
  union all select null, false, '', pg_get_triggerdef(oid) from pg_trigger where not tgisinternal and tgname !~ '^take_(sent_)?words$'
  union all select null, false, '', pg_get_expr(adbin, adrelid) from pg_attrdef`;

type Piece = { view: string | null; isShown: boolean; head: string; body: string };

/** A line of a view that hands a column on as it is: nobody has read it yet. */
const HANDED_ON = /^ *(?:SELECT )?(?:\w+\.)?\w+(?: AS \w+)?,?$/gm;

/** Functions, views, triggers and defaults: what each writes, which names it reads, and whether only staff reach it. */
async function codeIn(db: pg.Client) {
  const { rows } = await db.query<Piece>(CODE);
  return rows.map(({ view, isShown, head, body }) => {
    const { written, read } = splitWrites(view ? body.replace(HANDED_ON, '') : body);
    return {
      view,
      written,
      body,
      names: new Set(`${head} ${read}`.match(/\w+/g)),
      handsOnRows: view ? isShown : /\*|to_jsonb/.test(read),
      isForStaff: /\brequire_(admin|moderator)\(/.test(body),
    };
  });
}

// Left out: a part of a unique key, which is a rule by itself, and who decided something, which the audit log tells too.
const COLUMNS = `
  select relname as "table", attname as "column",
    has_column_privilege('authenticated', c.oid, attnum, 'select') as "isShown",
    has_column_privilege('authenticated', c.oid, attnum, 'insert, update') as "isOpen",
    not exists (select from pg_policy where polrelid = c.oid and polcmd in ('a', 'w', '*')
      and concat(pg_get_expr(polqual, polrelid), pg_get_expr(polwithcheck, polrelid)) !~ 'is_admin') as "isForStaff"
  from pg_class c join pg_attribute on attrelid = c.oid
  where relnamespace = 'public'::regnamespace and relkind in ('r', 'p') and attnum > 0 and not attisdropped
    and attgenerated = '' and attname !~ '^(decided|resolved|reviewed|hidden|deleted|found|updated)_by$'
    and not exists (select from pg_index where indrelid = c.oid and indisunique and attnum = any (indkey))
  order by 1, 2`;
type Column = Record<'table' | 'column', string> & Record<'isShown' | 'isOpen' | 'isForStaff', boolean>;

/**
 * The columns that are filled and read by nothing. What only staff fill is a setting, which must be read by more than the
 * console. Only names are compared: a column can hide behind one of the same name in a table that the same code reads.
 */
export async function unreadColumns(db: pg.Client) {
  const code = await codeIn(db);
  const { rows: columns } = await db.query<Column>(COLUMNS);
  const unread = { entries: [] as string[], settings: [] as string[] };

  /** A table, the views that show it, and the views of these. */
  const withViews = (name: string): string[] => [
    name,
    ...code.flatMap(({ view, names }) => (view && view !== name && names.has(name) ? withViews(view) : [])),
  ];

  for (const { table, column, isShown, isOpen, isForStaff } of columns) {
    const name = `${table}.${column}`;
    const writers = code.filter(({ written }) => written.includes(name));
    if (!isOpen && writers.length === 0) continue;
    const isSetting = (!isOpen || isForStaff) && writers.every((writer) => writer.isForStaff);

    const shown = withViews(table);
    const near = code.filter(
      ({ names, ...each }) => shown.some((name) => names.has(name)) && !(isSetting && each.isForStaff),
    );
    if (near.some(({ names }) => names.has(column))) continue;
    const reachesApp = isShown || near.some(({ handsOnRows }) => handsOnRows);
    if (reachesApp && isIn(isSetting ? readOutsideConsole : readInApp, column)) continue;
    unread[isSetting ? 'settings' : 'entries'].push(name);
  }
  return unread;
}

/** The settings by key that only the console asks for. Some keys are put together, as in `module || '_daily_post_limit'`. */
export async function unreadKeys(db: pg.Client): Promise<string[]> {
  const { rows } = await db.query<{ key: string }>('select key from app_config order by key');
  const readers = (await codeIn(db)).filter(({ isForStaff }) => !isForStaff).map(({ body }) => body);
  const texts =
    [...readers, ...outsideConsole.map(({ text }) => text)].join('\n').match(/(?<=['"`])\w{6,}(?=['"`])/g) ?? [];
  const asks = (key: string) => (text: string) =>
    text === key || (text.startsWith('_') && key.endsWith(text)) || (text.endsWith('_') && key.startsWith(text));
  return rows.map(({ key }) => key).filter((key) => !texts.some(asks(key)));
}

const CONSENT = /(?:has_consented\([^']*|hasRefused\(|category = )'(\w+)'/g;

/** The consents that anything asks for before it uses somebody's data. */
export async function consentsAsked(db: pg.Client): Promise<Set<string | undefined>> {
  const texts = [...(await codeIn(db)).map(({ body }) => body), ...app.map(({ text }) => text)];
  return new Set(texts.flatMap((text) => [...text.matchAll(CONSENT)].map(([, consent]) => consent)));
}
