import type { Call } from '../http';
import { refusal } from './errors';
import { type Condition, parseLogic, parseTest, type Test, type Values } from './parse';

export type Request = {
  method: string;
  reads: boolean;
  procedure: boolean;
  /** What it is about: a relation or a procedure. */
  name: string;
  prefer: string;
  accept: string;
  query: Query;
  /** The columns or arguments that the body names. */
  names: string[];
  /** What the caller sent to compare with or to store; nothing else may become a statement's text. */
  values: Values;
  /** The number of the body among them. */
  body: number;
  /** Equal for all requests that differ in their values only: they share a plan. */
  shape: string;
};

/**
 * What a query string asks. `at` names the embedded rows that it is about; '' are the request's own.
 * A `value` is the number of one in the request's list.
 */
export type Query = {
  select: string;
  columns?: string;
  conflict?: string;
  orders: { at: string; by: string }[];
  ranges: { at: string; kind: 'limit' | 'offset'; value: number }[];
  filters: { on: string; test: Test }[];
  groups: { at: string; condition: Condition }[];
  /** A procedure's arguments, where they come in the address. */
  given: { name: string; value: number }[];
  /** Equal for all queries that differ in their values only. */
  shape: string;
};

/** No answer holds more rows, as in a hosted project. */
export const MOST_ROWS = 1000;

export async function readRequest(call: Call): Promise<Request> {
  const { method, path, url } = call;
  const reads = method === 'GET' || method === 'HEAD';
  const procedure = path[0] === 'rpc';
  const name = path[procedure ? 1 : 0];
  if (name === undefined || path.length > (procedure ? 2 : 1))
    throw refusal(404, { code: 'PGRST125', message: 'Invalid path specified in request URL' });
  // Such a character would end a statement's text early.
  if (url.href.includes('%00'))
    throw refusal(400, { code: '22021', message: 'invalid byte sequence for encoding "UTF8": 0x00' });
  const profile = call.header(reads ? 'accept-profile' : 'content-profile');
  if (profile && profile !== 'public')
    throw refusal(406, {
      code: 'PGRST106',
      message: `Invalid schema: ${profile}`,
      hint: 'Only the following schemas are exposed: public',
    });

  const values: Values = [];
  const query = readQuery(url.searchParams, values, procedure && reads);
  const sent = method === 'POST' || method === 'PATCH' ? (await call.bytes()).toString() : '{}';
  const text = sent === '' && procedure ? '{}' : sent;
  const names = query.columns === undefined ? namesIn(text) : [];
  const single = method === 'POST' && !procedure && !/^\s*\[/.test(text);
  const prefer = call.header('prefer');
  const accept = call.header('accept');
  return {
    method,
    reads,
    procedure,
    name,
    prefer,
    accept,
    query,
    names,
    values,
    body: values.push(single ? `[${text}]` : text),
    shape: `${method} ${url.pathname}\0${prefer}\0${accept}\0${JSON.stringify(names)}${query.shape}`,
  };
}

function namesIn(text: string): string[] {
  let body: unknown;
  try {
    body = JSON.parse(text);
  } catch {
    throw refusal(400, { code: 'PGRST102', message: 'Empty or invalid json' });
  }
  if (!Array.isArray(body)) return Object.keys(body ?? {});
  const [first = [], ...others] = body.map((record) => Object.keys(record ?? {}));
  const known = new Set(first);
  if (others.some((names) => names.length !== first.length || !names.every((name) => known.has(name))))
    throw refusal(400, { code: 'PGRST102', message: 'All object keys must match' });
  return first;
}

function readQuery(params: URLSearchParams, values: Values, takesArguments: boolean): Query {
  const query: Query = { select: '*', orders: [], ranges: [], filters: [], groups: [], given: [], shape: '' };
  for (const [key, text] of params) {
    const dot = key.lastIndexOf('.');
    const word = key.slice(dot + 1);
    let at = dot < 0 ? '' : key.slice(0, dot);
    let shape = text;
    if (key === 'select') query.select = text;
    else if (key === 'columns') query.columns = text;
    else if (key === 'on_conflict') query.conflict = text;
    else if (word === 'order') query.orders.push({ at, by: text });
    else if (word === 'limit' || word === 'offset') {
      query.ranges.push({ at, kind: word, value: values.push(count(word, text)) });
      shape = '';
    } else if (word === 'and' || word === 'or') {
      const not = /(^|\.)not$/.test(at);
      if (not) at = at.slice(0, -4);
      const group = parseLogic(word, not, text, values);
      query.groups.push({ at, condition: group.condition });
      shape = group.shape;
    } else {
      const filter = takesArguments ? testOrNothing(text, values) : parseTest(text, values);
      if (filter) query.filters.push({ on: key, test: filter.test });
      else query.given.push({ name: key, value: values.push(text) });
      shape = filter?.shape ?? '?';
    }
    query.shape += `\0${key}\0${shape}`;
  }
  return query;
}

function count(word: 'limit' | 'offset', text: string) {
  if (/^\d+$/.test(text)) return word === 'limit' ? Math.min(Number(text), MOST_ROWS) : Number(text);
  throw refusal(416, {
    code: 'PGRST103',
    message: 'Requested range not satisfiable',
    details: 'Limit should be greater than or equal to zero.',
  });
}

/** In a procedure's address an argument is whatever does not read as a filter. */
function testOrNothing(text: string, values: Values) {
  const before = values.length;
  try {
    return parseTest(text, values);
  } catch {
    values.length = before; // half of it may have been read
    return undefined;
  }
}
