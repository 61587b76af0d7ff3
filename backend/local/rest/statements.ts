/*
 * Writes the complete statement for a read, a change or a procedure call. Mostly the rows asked
 * for are selected first and then gathered by `answer` into a single row of body and counts. A
 * change with rows to show, or a call with a total, puts its rows into `"$rows"` and selects from
 * there. The outer select must be written before `needed` is asked, because writing it is what
 * fills `used`.
 */
import type { Column, Parameter, Relation, Routine } from '../catalog';
import { refusal } from './errors';
import { parseNames } from './parse';
import { conditionsOf, literal, quote, selectRows, table } from './select';
import { type Rows, type Task, treeOf } from './tree';

export type Wanted = {
  /** Without rows the answer only says how many there are. */
  rows: boolean;
  /**
   * Asks for the count of all matching rows, whatever the limit.
   */
  total: boolean;
  stripNulls: boolean;
};
/**
 * `columns` are the names to write, and `body` is the number of the value that holds the JSON.
 * `missing` says what an inserted column gets if an object lacks it.
 */
export type Writing = Task & {
  relation: Relation;
  columns: string[];
  body: number;
  conflict?: 'merge' | 'ignore';
  missing: 'null' | 'default';
};

/** Reads rows of a table or view. */
export function readStatement(task: Task, relation: Relation, wanted: Wanted): string {
  const rows = treeOf(task, relation.name, relation);
  return answer(rows, `${table(relation.name)} as ${quote(rows.alias)}`, wanted);
}

/** Changes rows. */
export function writeStatement(change: 'insert' | 'update' | 'delete', task: Writing, wanted: Wanted): string {
  const { relation } = task;
  // An empty `set` is no valid SQL, so this answers that nothing was changed.
  if (change === 'update' && !task.columns.length) return `select '[]' as body, 0 as found`;
  const rows = treeOf(task, relation.name, relation);
  const name = `${table(relation.name)} as ${quote(rows.alias)}`;
  const where = () => {
    // The change itself joins no embeds, so the filters are read as plain columns here. A separate
    // `used` keeps columns that are only filtered by out of `returning`.
    const conditions = conditionsOf({ ...rows, embeds: new Map(), used: new Set() });
    // A forgotten filter must not change everything. A hosted project refuses it as well.
    if (conditions) return conditions;
    throw refusal(400, { code: '21000', message: `${change.toUpperCase()} requires a WHERE clause` });
  };
  const statement = {
    insert: () => `insert into ${name} ${inserted(task)}${onConflict(task)}`,
    update: () => `update ${name} set ${updated(task)} ${where()}`,
    delete: () => `delete from ${name} ${where()}`,
  }[change]();
  // With no `returning` there are no result rows, and the count comes from the driver.
  if (!wanted.rows) return statement;
  // The filters have done their work in the change and might not fit the new values: after setting
  // `state` to 'done' where it was 'open', the same filter would hide each changed row.
  rows.where = [];
  // An empty `most` lifts the default limit, so that all changed rows are counted.
  const shown = answer(rows, `"$rows" as ${quote(rows.alias)}`, { ...wanted, total: false }, { most: '' });
  return `with "$rows" as (${statement} returning ${needed(rows)}) ${shown}`;
}

/** Calls a procedure with the arguments in the address or else in the body. */
export function callStatement(task: Task, routine: Routine, names: string[], body: number, wanted: Wanted): string {
  const { call, from } = task.query.given.length ? fromAddress(task, routine) : fromBody(task, routine, names, body);
  if (!routine.set && routine.result !== 'row') {
    // A null result has to be shown as the JSON word, not as a missing body.
    const value = routine.result === 'nothing' ? `${call}::text` : `coalesce(to_json(${call})::text, 'null')`;
    // A procedure may choose the answer's status, so that is read after the call.
    const status = `current_setting('response.status', true)`;
    return `select ${value} as body, 1 as found, ${status} as status${from && ` from ${from}`}`;
  }
  const relation = task.schema.relations.get(routine.relation ?? '');
  const rows = treeOf(task, routine.relation ?? routine.name, relation, routine.columns);
  const alias = quote(rows.alias);
  // Wrapped, a result of one column is a row like any other, not a bare value that functions could be applied to.
  const result = relation ? call : `(select * from ${call} as ${alias})`;
  // `lateral` lets the arguments refer to the record made from the body, which stands before the
  // call.
  const source = `${from && `${from} cross join lateral `}${result} as ${alias}`;
  // A bare value arrives in a column named like the alias. Picking that column gives [1, 2]
  // instead of a list of objects.
  const form = { one: !routine.set, item: routine.result === 'value' ? `r.${alias}` : 'r.*' };
  if (!wanted.total) return answer(rows, source, wanted, form);
  // Counted and shown, but called once.
  const shown = answer(rows, `"$rows" as ${alias}`, wanted, form);
  return `with "$rows" as materialized (select ${needed(rows)} from ${source}) ${shown}`;
}

/**
 * `one` shows the first row alone instead of a list, `item` is what is shown of each row, and
 * `most` replaces the default limit.
 */
type Form = { one?: boolean; item?: string; most?: string };

function answer(rows: Rows, from: string, wanted: Wanted, { one, item = 'r.*', most }: Form = {}) {
  const shown = selectRows(rows, from, [], most);
  const list = wanted.stripNulls ? `json_strip_nulls(json_agg(${item}))` : `json_agg(${item})`;
  const body = one ? `coalesce((${list} -> 0)::text, 'null')` : `coalesce(${list}, '[]')::text`;
  // The total repeats the filters but not limit or offset: with 35 matches and a limit of 10,
  // `found` is 10 and `total` 35.
  const total = wanted.total ? `, (select count(*) from ${from} ${conditionsOf(rows)}) as total` : '';
  return `select ${wanted.rows ? body : 'null'} as body, count(*) as found${total} from (${shown}) r`;
}

/** What a changed or returned row must hold for the answer: a caller may be allowed to read some columns only. */
function needed({ alias, relation, used }: Rows) {
  // A star covers stored columns but not computed ones, which are added by name: `*`, `id` and a
  // computed `label` become `"t".*, "t"."label"`.
  const every = used.has('*');
  const named = [...used].filter((name) => name !== '*' && !(every && relation?.columns.has(name)));
  const columns = named.map((name) => `${quote(alias)}.${quote(name)}`);
  return [...(every ? [`${quote(alias)}.*`] : []), ...columns].join(', ') || 'null';
}

function columnOf(relation: Relation, name: string): Column {
  const column = relation.columns.get(name);
  if (column) return column;
  throw refusal(400, {
    code: 'PGRST204',
    message: `Could not find the '${name}' column of '${relation.name}' in the schema cache`,
  });
}

/**
 * PostgreSQL can't know the columns of a record read from JSON, so each such record needs this
 * list after its alias.
 */
const typed = (columns: (Column | Parameter)[]) => columns.map(({ name, type }) => `${quote(name)} ${type}`).join(', ');

function inserted({ relation, columns: names, body, missing, bind }: Writing) {
  const json = `${bind(body)}::json`;
  // With no columns named, each element still gives one row, made of defaults alone.
  if (!names.length) return `select from json_array_elements(${json})`;
  const columns = names.map((name) => columnOf(relation, name));
  const into = names.map(quote).join(', ');
  if (missing === 'null')
    return `(${into}) select ${into} from json_to_recordset(${json}) as "$body"(${typed(columns)})`;
  const values = columns.map(({ name, default: value }) => {
    // `->` gives SQL null only for a missing key; a JSON null is a value. So {} takes the default,
    // while {"a": null} keeps its null.
    const given = `"$body".${quote(name)}`;
    return value ? `case when "$item" -> ${literal(name)} is null then ${value} else ${given} end` : given;
  });
  // Each element is kept whole beside its typed record: the first shows which keys are there, the
  // second gives the values.
  return `(${into}) select ${values.join(', ')} from json_array_elements(${json}) as "$item" cross join lateral json_to_record("$item") as "$body"(${typed(columns)})`;
}

function onConflict({ query, relation, columns, conflict }: Writing) {
  const key = query.conflict ? parseNames(query.conflict) : relation.key;
  // With no mode or no key the insert stays plain, and a duplicate is an error.
  if (!conflict || !key.length) return '';
  const change = columns.map((column) => `${quote(column)} = excluded.${quote(column)}`).join(', ');
  // A merge without columns has nothing to set, so it leaves the existing row alone as well.
  return ` on conflict (${key.map(quote).join(', ')}) do ${conflict === 'merge' && change ? `update set ${change}` : 'nothing'}`;
}

/**
 * The body is a single object, so its record is one row and needs no condition to join it to the
 * changed rows.
 */
function updated({ relation, columns: names, body, bind }: Writing) {
  const columns = names.map((name) => columnOf(relation, name));
  const changes = names.map((name) => `${quote(name)} = "$body".${quote(name)}`);
  return `${changes.join(', ')} from json_to_record(${bind(body)}::json) as "$body"(${typed(columns)})`;
}

function fromBody({ bind }: Task, { name, parameters }: Routine, names: string[], body: number) {
  const [first] = parameters;
  // A first parameter without a name can't be matched to a key, so it takes the whole body.
  if (first && !first.name) return { call: `${table(name)}(${bind(body)}::${first.type})`, from: '' };
  // Parameters that the body doesn't name are left out of the call, so that their defaults apply.
  const given = parameters.filter((parameter) => names.includes(parameter.name));
  const args = given.map((parameter) => `${quote(parameter.name)} := "$given".${quote(parameter.name)}`);
  const from = given.length ? `json_to_record(${bind(body)}::json) as "$given"(${typed(given)})` : '';
  return { call: `${table(name)}(${args.join(', ')})`, from };
}

/**
 * Arguments are passed by name, so their order in the address doesn't matter. Each is cast to its
 * parameter's type, as in `"a" := $1::integer`.
 */
function fromAddress({ query, bind }: Task, routine: Routine) {
  const typeOf = (name: string) => routine.parameters.find((parameter) => parameter.name === name)?.type;
  const args = query.given.map(({ name, value }) => `${quote(name)} := ${bind(value)}::${typeOf(name)}`);
  return { call: `${table(routine.name)}(${args.join(', ')})`, from: '' };
}
