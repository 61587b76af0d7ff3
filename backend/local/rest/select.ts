/*
 * Writes a tree of rows as the text of a select. Embedded rows become subqueries or lateral joins,
 * for which the same functions call each other again one level down. Compared values, limits and
 * offsets go through `bind`, which gives the parameter's name. Writing also leaves a trace: each
 * column asked for is noted in the `used` set of its rows, so that set is complete only once the
 * text is written.
 */
import pg from 'pg';
import { refusal } from './errors';
import type { Column, Condition, Field, Order, Test } from './parse';
import { MOST_ROWS } from './request';
import { type Embedded, embedded, type Rows } from './tree';

export const quote = pg.escapeIdentifier;
export const literal = pg.escapeLiteral;
export const table = (name: string) => `public.${quote(name)}`;

/** `select …` of the tree's rows out of `from`, which carries the alias of the root. */
export function selectRows(rows: Rows, from: string, on: string[] = [], most = `${MOST_ROWS}`): string {
  // `outputOf` fills this list while it writes the columns, so it must run before the parts are
  // put together.
  const joins: string[] = [];
  const { list, groups } = outputOf(rows, joins);
  const where = conditionsOf(rows, on);
  const order = rows.orders.map((term) => `${orderedBy(rows, term)}${term.direction}`);
  // Parts that are not needed are empty, 0 or undefined and fall out in the filter. `rows.limit`
  // is the number of a value, not the amount, so a requested limit of 0 still counts as given. It
  // takes the place of `most`, and an empty `most` means no limit.
  return [
    `select ${list.join(', ') || 'null'} from ${from}`,
    ...joins,
    where,
    groups.length && `group by ${groups.join(', ')}`,
    order.length && `order by ${order.join(', ')}`,
    rows.limit ? `limit ${rows.bind(rows.limit)}` : most && `limit ${most}`,
    rows.offset && `offset ${rows.bind(rows.offset)}`,
  ]
    .filter(Boolean)
    .join(' ');
}

/**
 * An inner embed also filters its parent: only rows that have a match stay. The result is an empty
 * string if there is no condition at all, which the callers can test for.
 */
export function conditionsOf(rows: Rows, on: string[] = []): string {
  const inner = [...rows.embeds.values()].filter((child) => child.embed.inner);
  const all = [...on, ...rows.where.map((part) => condition(rows, part)), ...inner.map((child) => exists(rows, child))];
  return all.length ? `where ${all.join(' and ')}` : '';
}

function outputOf(rows: Rows, joins: string[]) {
  const list: string[] = [];
  const groups: string[] = [];
  // One aggregate is enough to group the whole select by everything else it shows. A `city` beside
  // a sum of `amount` gives `sum("t"."amount")` in the list and `"t"."city"` in the groups.
  const aggregated = rows.items.some((item) => item.kind === 'column' && item.aggregate);
  for (const item of rows.items) {
    if (item.kind === 'column') {
      const name = nameOf(item);
      const sql = columnSql(rows, item);
      list.push(name === '*' ? sql : `${sql} as ${quote(name)}`);
      if (aggregated && !item.aggregate) groups.push(sql);
      continue;
    }
    // An embed without items shows nothing, but it stays in `embeds`, where conditions and orders
    // can still use it.
    const child = rows.embeds.get(item) as Embedded;
    if (item.spread) {
      const alias = quote(`$${child.rows.alias}`);
      // The left join keeps a parent without a match; its spread columns are then null.
      joins.push(`left join lateral (${spread(rows, child)}) as ${alias} on true`);
      const columns = namesIn(child.rows).map((name) => `${alias}.${quote(name)}`);
      list.push(...columns);
      if (aggregated) groups.push(...columns);
    } else if (item.items.length) {
      let value = json(rows, child);
      if (aggregated) {
        // Rows are grouped by what they show; only jsonb can be compared.
        const alias = quote(`$${child.rows.alias}`);
        // A select without `from` gives exactly one row, so this cross join neither drops nor
        // doubles a parent.
        joins.push(`cross join lateral (select (${value})::jsonb as value) as ${alias}`);
        value = `${alias}.value`;
        groups.push(value);
      }
      list.push(`${value} as ${quote(item.alias ?? item.target)}`);
    }
  }
  return { list, groups };
}

function columnSql(rows: Rows, { field, cast, aggregate, aggregateCast }: Column) {
  // The order matters: the first cast changes what goes into the aggregate, the second what comes
  // out, as in `cast(sum(cast(x as numeric)) as text)`.
  let sql = field.name === '*' ? all(rows, aggregate) : expression(rows, field);
  if (cast) sql = `cast(${sql} as ${cast})`;
  if (aggregate) sql = `${aggregate}(${sql})`;
  return aggregateCast ? `cast(${sql} as ${aggregateCast})` : sql;
}

function all(rows: Rows, aggregate?: string) {
  // `count(*)` reads no column, so nothing is noted as used.
  if (aggregate) return '*';
  rows.used.add('*');
  return `${quote(rows.alias)}.*`;
}

function nameOf({ alias, field, aggregate }: Column): string {
  if (alias || aggregate) return alias ?? (aggregate as string);
  // The last key that is text gives the name: a path of `a`, `b`, 0 is shown as `b`. A path of
  // numbers alone leaves the column's own name.
  const key = field.path.findLast((step) => typeof step.key === 'string')?.key;
  return (key as string | undefined) ?? field.name;
}

/**
 * Must give the same names that `outputOf` gives its columns, because a spread refers to them from
 * outside. A star stands for the stored columns of the relation.
 */
function namesIn(rows: Rows): string[] {
  return rows.items.flatMap((item) => {
    if (item.kind === 'column')
      return item.field.name === '*' && !item.aggregate ? [...(rows.relation?.columns.keys() ?? [])] : [nameOf(item)];
    if (item.spread) return namesIn((rows.embeds.get(item) as Embedded).rows);
    return item.items.length ? [item.alias ?? item.target] : [];
  });
}

export function expression(rows: Rows, { name, path }: Field): string {
  // PostgreSQL reads `row.name` as `name(row)` where there is no such column, and so would run any of its functions.
  // The client counts rows in just that way.
  if (!rows.has(name) && name !== 'count')
    throw refusal(400, { code: '42703', message: `column ${rows.alias}.${name} does not exist` });
  rows.used.add(name);
  const column = `${quote(rows.alias)}.${quote(name)}`;
  if (!path.length) return column;
  const steps = path.map(({ arrow, key }) => `${arrow} ${typeof key === 'number' ? key : literal(key)}`);
  // The arrows work on JSON only, so another type, such as an array, is converted first. A column
  // that the relation doesn't list is taken to be JSON already.
  const json = rows.relation?.columns.get(name)?.json ?? true;
  return `(${json ? column : `to_jsonb(${column})`} ${steps.join(' ')})`;
}

/**
 * Says where embedded rows come from and what ties them to their parent. The parent's columns that
 * the tie needs are noted as used, so that a changed or returned row still carries them.
 */
function source(parent: Rows, { link, rows }: Embedded): { from: string; on: string[] } {
  const ours = quote(parent.alias);
  const theirs = quote(rows.alias);
  if (link.kind === 'computed') {
    // The function takes the parent's whole row and picks the related rows itself, so there is
    // nothing to compare.
    parent.used.add('*');
    return { from: `${table(link.name)}(${ours}.*::${table(parent.relation?.name ?? '')}) as ${theirs}`, on: [] };
  }
  const from = `${table(link.to.name)} as ${theirs}`;
  const equal = (left: string, right: string) => (pair: [string, string]) =>
    `${left}.${quote(pair[0])} = ${right}.${quote(pair[1])}`;
  if (!link.through) {
    for (const [column] of link.pairs) parent.used.add(column);
    return { from, on: link.pairs.map(equal(ours, theirs)) };
  }
  // Many-to-many: the table between gets its own alias, and both sides are compared with it. In
  // these pairs its column comes first.
  const between = quote(`$${rows.alias}`);
  for (const [, column] of link.through.ours) parent.used.add(column);
  return {
    from: `${from} cross join ${table(link.through.relation.name)} as ${between}`,
    on: [...link.through.ours.map(equal(between, ours)), ...link.through.theirs.map(equal(between, theirs))],
  };
}

/**
 * Without a match, a link to one row gives null and a link to many gives an empty list, since
 * `json_agg` over no rows would be null.
 */
function json(parent: Rows, child: Embedded): string {
  const { from, on } = source(parent, child);
  return child.link.one
    ? `(select row_to_json(r.*) from (${selectRows(child.rows, from, on, '1')}) r)`
    : `(select coalesce(json_agg(r.*), '[]') from (${selectRows(child.rows, from, on)}) r)`;
}

/**
 * Spreading many rows turns each column into a list: rows (1, a) and (2, b) become [1, 2] and [a,
 * b].
 */
function spread(parent: Rows, child: Embedded): string {
  const { from, on } = source(parent, child);
  if (child.link.one) return selectRows(child.rows, from, on, '1');
  const columns = namesIn(child.rows).map((name) => `coalesce(json_agg(r.${quote(name)}), '[]') as ${quote(name)}`);
  return `select ${columns.join(', ')} from (${selectRows(child.rows, from, on)}) r`;
}

function exists(parent: Rows, child: Embedded): string {
  const { from, on } = source(parent, child);
  return `exists (select from ${from} ${conditionsOf(child.rows, on)})`;
}

/**
 * A parent can be sorted only by a single value, so the link must lead to one row.
 */
function orderedBy(rows: Rows, { related, field }: Order): string {
  if (!related) return expression(rows, field);
  const child = embedded(rows, related);
  if (!child.link.one)
    throw refusal(400, {
      code: 'PGRST118',
      message: `A related order on '${related}' is not possible`,
      details: `'${rows.name}' and '${related}' do not form a many-to-one or one-to-one relationship`,
    });
  const { from, on } = source(rows, child);
  return `(select ${expression(child.rows, field)} from ${from} ${conditionsOf(child.rows, on)} limit 1)`;
}

function condition(rows: Rows, part: Condition): string {
  if (part.kind !== 'test') {
    // The brackets keep `and` inside `or` as the client nested them, and let `not` apply to the
    // whole group.
    const parts = part.parts.map((each) => condition(rows, each));
    return `${part.not ? 'not ' : ''}(${parts.join(` ${part.kind} `)})`;
  }
  const { field, test } = part;
  // The name of an embed goes before a column of the same name, unless a JSON path follows it.
  if (!field.path.length)
    for (const child of rows.embeds.values()) {
      if ((child.embed.alias ?? child.embed.target) !== field.name) continue;
      if (test.value !== 'null' && test.value !== 'not null')
        throw refusal(400, {
          code: 'PGRST120',
          message: `Bad operator on the '${field.name}' embedded resource`,
          details: 'Only is null or not is null filters are allowed on embedded resources',
        });
      // `is null` asks for parents without a match: 'null' with `not` false gives `not exists`.
      // Negating it, or asking for 'not null', gives `exists`; doing both gives `not exists`
      // again.
      return `${(test.value === 'null') === test.not ? '' : 'not '}${exists(rows, child)}`;
    }
  const sql = compare(rows, field, test);
  return test.not ? `not (${sql})` : sql;
}

const OPERATORS: Record<string, string> = {
  eq: '=',
  neq: '<>',
  gt: '>',
  gte: '>=',
  lt: '<',
  lte: '<=',
  like: 'like',
  ilike: 'ilike',
  match: '~',
  imatch: '~*',
  isdistinct: 'is distinct from',
  cs: '@>',
  cd: '<@',
  ov: '&&',
  sl: '<<',
  sr: '>>',
  nxr: '&<',
  nxl: '&>',
  adj: '-|-',
};
const SEARCHES: Record<string, string> = {
  fts: 'to_tsquery',
  plfts: 'plainto_tsquery',
  phfts: 'phraseto_tsquery',
  wfts: 'websearch_to_tsquery',
};

// The parameter has no type of its own: PostgreSQL reads it as the type that it is compared with.
function compare(rows: Rows, field: Field, { operator, option, value }: Test): string {
  const left = expression(rows, field);
  // This text enters the statement as it stands, for `is` takes a keyword and no parameter.
  if (typeof value === 'string') return `${left} is ${value}`;
  const right = rows.bind(value);
  // The list is one array parameter, so the text is the same for two values as for two hundred.
  if (operator === 'in') return `${left} = any(${right})`;
  const search = SEARCHES[operator];
  if (!search) return `${left} ${OPERATORS[operator]} ${option ? `${option}(${right})` : right}`;
  const language = option ? `${literal(option)}, ` : '';
  // A stored tsvector is searched directly. Anything else, a value inside JSON included, is first
  // converted in the language asked for.
  const prepared = !field.path.length && rows.relation?.columns.get(field.name)?.type === 'tsvector';
  return `${prepared ? left : `to_tsvector(${language}${left})`} @@ ${search}(${language}${right})`;
}
