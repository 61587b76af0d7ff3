/*
 * Decides from a request's method, headers and names which SQL statement serves it and how the
 * result is to be treated. The headers are read first, as they settle what is returned. Then the
 * request goes one of three ways: a procedure call, a read or a change. The statement builders
 * number their parameters through the shared `bind`, which records in `takes` the values they use.
 */
import type { Schema } from '../catalog';
import { refusal } from './errors';
import { findRelation, findRoutine } from './lookup';
import { parseNames } from './parse';
import type { Request } from './request';
import { callStatement, readStatement, type Wanted, writeStatement } from './statements';
import type { Bind, Task } from './tree';

/** How all requests of one shape are served. */
export type Plan = {
  sql: string;
  /** Which of the request's values the statement takes, by their numbers. */
  takes: number[];
  status: number;
  rows: boolean;
  total: boolean;
  /** Exactly one row is wanted, as an object. */
  single: boolean;
  /** No more rows than this may change. */
  most: number;
  /** Whether a change stands depends on how many rows it made. */
  conditional: boolean;
  readOnly: boolean;
  offset: number;
};

/**
 * Only the start of the header is matched, so the type named first decides. An empty header passes
 * too.
 */
const ACCEPTED =
  /^\s*(?:application\/(?:vnd\.pgrst\.(?:object|array)(?:\+json)?|json)|\*\/\*|$)\s*(;\s*nulls=stripped)?/;
const CHANGES: Record<string, 'insert' | 'update' | 'delete'> = { POST: 'insert', PATCH: 'update', DELETE: 'delete' };

export function planOf(schema: Schema, request: Request): Plan {
  const { method, reads, procedure, name, query, names, body } = request;
  const accepted = ACCEPTED.exec(request.accept);
  if (!accepted)
    throw refusal(406, { code: 'PGRST107', message: `None of these media types are available: ${request.accept}` });
  // `return=minimal, count=exact` becomes two entries; of a repeated name the last one counts.
  const prefers = new Map(request.prefer.split(',').map((each) => each.trim().split('=') as [string, string]));
  const returned = prefers.get('return') ?? (reads || procedure ? 'representation' : 'minimal');
  const wanted: Wanted = {
    rows: method !== 'HEAD' && returned === 'representation',
    total: prefers.has('count'),
    stripNulls: Boolean(accepted[1]),
  };
  const takes: number[] = [];
  // Parameters are numbered by first use, and a repeated value keeps its number: binding 3, 1, 3
  // gives `$1`, `$2`, `$1` and leaves `takes` as `[3, 1]`. The plan holds this same array, so it
  // fills while the statement is built.
  const bind: Bind = (value) => {
    if (!takes.includes(value)) takes.push(value);
    return `$${takes.indexOf(value) + 1}`;
  };
  const task: Task = { schema, query, bind };
  const limited = prefers.get('handling') === 'strict' && prefers.has('max-affected');
  const single = wanted.rows && request.accept.includes('vnd.pgrst.object');
  const plan = {
    ...wanted,
    takes,
    single,
    most: limited ? Number(prefers.get('max-affected')) : Number.POSITIVE_INFINITY,
    conditional: !reads && (single || limited),
    readOnly: reads,
    offset: query.ranges.find((range) => range.kind === 'offset' && !range.at)?.value ?? 0,
  };

  if (procedure) {
    const given = reads ? query.given.map((argument) => argument.name) : names;
    const routine = findRoutine(schema, name, given, !reads);
    const sql = callStatement(task, routine, given, body, wanted);
    const nothing = routine.result === 'nothing';
    // A procedure that returns no set has no rows to count, so both settings are switched off.
    // This has to be spread last to override those of `plan`.
    const listed = routine.set ? {} : { single: false, conditional: false };
    const readOnly = reads || routine.reads;
    return { ...plan, sql, readOnly, status: nothing ? 204 : 200, rows: wanted.rows && !nothing, ...listed };
  }
  const relation = findRelation(schema, name);
  if (reads) return { ...plan, sql: readStatement(task, relation, wanted), status: 200 };
  const change = CHANGES[method];
  if (!change) throw refusal(405, { code: 'PGRST117', message: `Unsupported HTTP method: ${method}` });
  const writing = {
    ...task,
    relation,
    columns: query.columns === undefined ? names : parseNames(query.columns),
    body,
    conflict: /^(merge|ignore)/.exec(prefers.get('resolution') ?? '')?.[0] as 'merge' | 'ignore' | undefined,
    missing: prefers.get('missing') === 'default' ? ('default' as const) : ('null' as const),
  };
  // An insert answers 201 with or without rows; other changes answer 204 when none are returned.
  const status = change === 'insert' ? 201 : wanted.rows ? 200 : 204;
  return { ...plan, sql: writeStatement(change, writing, wanted), status };
}
