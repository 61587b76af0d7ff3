/*
 * Turns the texts in which a caller names columns, embeddings, orders and conditions into typed
 * trees, without consulting the schema. Each exported parser puts a `Reader` over its text, lets
 * small functions consume it from left to right, and calls `end` so that leftovers are refused.
 * What does not parse ends in `fail`, a 400 that tells the column. Compared values go into the
 * `values` that the caller passes in, and the tree keeps their numbers. The shape that comes with
 * a condition has `?` in their place.
 */
import { refusal } from './errors';

/** A column, or something inside its JSON. */
export type Field = { name: string; path: Step[] };
export type Step = { arrow: '->' | '->>'; key: string | number };

export type Item = Column | Embed;
export type Column = {
  kind: 'column';
  field: Field;
  alias?: string;
  cast?: string;
  aggregate?: string;
  aggregateCast?: string;
};
export type Embed = {
  kind: 'embed';
  target: string;
  alias?: string;
  hint?: string;
  inner: boolean;
  spread: boolean;
  items: Item[];
};

/** `value` is the number of the parameter that holds what the caller compares with, or what `is` asks for. */
export type Test = { not: boolean; operator: string; option?: string; value: number | string };
export type Condition =
  { kind: 'test'; field: Field; test: Test } | { kind: 'and' | 'or'; not: boolean; parts: Condition[] };

export type Order = { related?: string; field: Field; direction: string };

/**
 * These patterns are sticky: they match at `lastIndex` or not at all, which is what lets
 * `Reader.take` read token by token.
 */
const SPACE = /\s*/y;
const WORD = '[\\p{L}\\p{N}_ $]+';
const QUOTED = '"(?:[^"\\\\]|\\\\.)*"';
/**
 * A hyphen belongs to the name unless `>` follows, so `first-name->x` gives `first-name` and
 * leaves the arrow for `path`.
 */
const NAME = new RegExp(`${QUOTED}|${WORD}(?:-(?!>)${WORD})*`, 'suy');
const KEY = new RegExp(`${QUOTED}|[^("\\-:.,>)]+(?:-(?!>)[^(\\-:.,>)]+)*`, 'suy');
/**
 * Digits are an index only if the key ends after them: `->2` gives the number 2, while `->2nd` is
 * left to `KEY` and gives the text `2nd`.
 */
const INDEX = /-?\d+(?=->|::|[.,)]|$)/y;
const TYPE = /[a-z_][\w ]*/iy;
const AGGREGATE = /\.(avg|count|max|min|sum)\(\)/y;
const DIRECTION = /(?:\.(?:asc|desc))?(?:\.nulls(?:first|last))?/y;

const unquoted = (text: string) => (text.startsWith('"') ? text.slice(1, -1).replace(/\\(.)/gs, '$1') : text);

/** Reads a text from left to right, token by token. */
class Reader {
  /**
   * `at` is where the next token starts. `kept` is the shape up to the last value, and `cut` is
   * where the text after that value begins.
   */
  private at = 0;
  private kept = '';
  private cut = 0;
  constructor(
    private readonly text: string,
    private readonly what: string,
  ) {}

  /**
   * The patterns are shared by all readers, so `lastIndex` is set anew before each use. Without a
   * match the position stays, and the caller may try another token.
   */
  take(token: RegExp) {
    token.lastIndex = this.at;
    const found = token.exec(this.text);
    if (found) this.at = token.lastIndex;
    return found;
  }
  sees(token: string) {
    return this.text.startsWith(token, this.at);
  }
  next(token: string) {
    const found = this.sees(token);
    if (found) this.at += token.length;
    return found;
  }
  need(token: string) {
    if (!this.next(token)) this.fail(`"${token}"`);
  }
  end() {
    if (this.at < this.text.length) this.fail('end of input');
  }
  name() {
    // `WORD` admits spaces, so those around an unquoted name are trimmed here.
    return unquoted((this.take(NAME) ?? this.fail('field name (* or [a..z0..9_$])'))[0].trim());
  }
  fail(expected: string): never {
    const found = this.at < this.text.length ? JSON.stringify(this.text[this.at]) : 'end of input';
    throw refusal(400, {
      code: 'PGRST100',
      message: `"failed to parse ${this.what} (${this.text})" (line 1, column ${this.at + 1})`,
      details: `unexpected ${found} expecting ${expected}`,
    });
  }
  /** What is read here is the caller's value and no part of the text's shape. */
  value<T>(read: () => T): T {
    // The text since the last value goes into the shape, then `?` for the value that `read` is
    // about to consume. For `not.eq.5` the position is 7, so `kept` becomes `not.eq.?`, and `cut`
    // moves behind the 5.
    this.kept += `${this.text.slice(this.cut, this.at)}?`;
    const found = read();
    this.cut = this.at;
    return found;
  }
  shape() {
    return this.kept + this.text.slice(this.cut);
  }
}

/**
 * Reads at least one element, so where a list may be empty the caller has to test for that first.
 */
function listOf<T>(input: Reader, read: (input: Reader) => T): T[] {
  const list: T[] = [];
  do {
    input.take(SPACE);
    list.push(read(input));
  } while (input.next(','));
  return list;
}

function path(input: Reader): Step[] {
  const steps: Step[] = [];
  for (;;) {
    // The longer arrow is tried first, as `->` would also match the beginning of `->>`.
    const arrow = input.next('->>') ? '->>' : input.next('->') ? '->' : undefined;
    if (!arrow) return steps;
    const index = input.take(INDEX)?.[0];
    const key = index === undefined ? unquoted((input.take(KEY) ?? input.fail('a key'))[0]) : Number(index);
    steps.push({ arrow, key });
  }
}
const field = (input: Reader): Field => ({ name: input.name(), path: path(input) });
const cast = (input: Reader) => (input.next('::') ? (input.take(TYPE) ?? input.fail('a type'))[0] : undefined);

export function parseSelect(text: string): Item[] {
  const input = new Reader(text, 'select parameter');
  const items = text === '' ? [] : listOf(input, item);
  input.end();
  return items;
}

function item(input: Reader): Item {
  if (input.next('*')) return { kind: 'column', field: { name: '*', path: [] } };
  const spread = input.next('...');
  let name = input.name();
  let alias: string | undefined;
  // One colon ends an alias, two begin a cast: `total:price` renames `price`, while `price::text`
  // converts it.
  if (!spread && !input.sees('::') && input.next(':')) {
    alias = name;
    name = input.name();
  }
  if (name === 'count' && input.next('()'))
    return { kind: 'column', field: { name: '*', path: [] }, alias, aggregate: 'count', aggregateCast: cast(input) };
  if (spread || input.sees('(') || input.sees('!')) return embed(input, { target: name, alias, spread });
  // The properties are evaluated in the order written, and each moves the reader on. So the path
  // has to stand before the cast, as in `data->age::int`.
  const column = { kind: 'column' as const, field: { name, path: path(input) }, alias, cast: cast(input) };
  const aggregate = input.take(AGGREGATE)?.[1];
  return aggregate ? { ...column, aggregate, aggregateCast: cast(input) } : column;
}

function embed(input: Reader, start: { target: string; alias?: string; spread: boolean }): Embed {
  let hint: string | undefined;
  let inner = false;
  // `inner` and `left` tell the kind of join; another word is the hint that picks a relationship.
  // They may come in either order, and of several hints the last one counts.
  while (input.next('!')) {
    const word = input.name();
    if (word === 'inner') inner = true;
    else if (word !== 'left') hint = word;
  }
  input.need('(');
  const items = input.sees(')') ? [] : listOf(input, item);
  input.need(')');
  return { kind: 'embed', ...start, hint, inner, items };
}

export function parseOrder(text: string): Order[] {
  const input = new Reader(text, 'order');
  const terms = listOf(input, (): Order => {
    const name = input.name();
    const related = input.next('(');
    const by = related ? field(input) : { name, path: path(input) };
    if (related) input.need(')');
    // Both replacements touch the first match only: `.desc.nullslast` becomes `.desc nulls last`,
    // then ` desc nulls last`. Without a direction the result is empty.
    const direction = (input.take(DIRECTION)?.[0] ?? '').replace('.nulls', ' nulls ').replace('.', ' ');
    return { ...(related && { related: name }), field: by, direction };
  });
  input.end();
  return terms;
}

export function parseNames(text: string): string[] {
  const input = new Reader(text, 'columns parameter');
  const names = listOf(input, () => input.name());
  input.end();
  return names;
}

/** What a filter's name says: `author.profile->>city` is a field of the embedded `author`. */
export function parseTarget(text: string): { embeds: string[]; field: Field } {
  const input = new Reader(text, 'tree path');
  // All names but the last are embeddings, from the outside in; `a.b.c` is the field `c` of `b`
  // within `a`.
  const names = [input.name()];
  while (input.next('.')) names.push(input.name());
  const found = { embeds: names.slice(0, -1), field: { name: names.at(-1) ?? '', path: path(input) } };
  input.end();
  return found;
}

/**
 * The closing dot is part of the pattern, so a short operator cannot match the start of a longer
 * one: `isdistinct.` is not taken for `is`.
 */
const TEST =
  /(not\.)?(?:(is|in|neq|isdistinct|cs|cd|ov|sl|sr|nxr|nxl|adj)|(eq|gte?|lte?|i?like|i?match)(?:\((any|all)\))?|((?:pl|ph|w)?fts)(?:\(([\p{L}\p{N}_ $]+)\))?)\./uy;
const IS = /(?:not_)?null|true|false|unknown/iy;
/**
 * A quoted text counts as quoted only if a comma or bracket follows. Otherwise the last branch
 * takes what stands before the next one, even if that is nothing, so these patterns match
 * anywhere.
 */
const LISTED = /"(?:[^"\\]|\\.)*"(?=[,)])|[^,)]*/sy;
const IN_LOGIC = /"(?:[^"\\]|\\.)*"(?=[,)])|\{[^{}]*\}|[^,)]*/sy;
const REST = /.*/sy;
/**
 * The bracket ahead tells a group from a column of the same name: `and(` opens a group, `and.eq.1`
 * tests a column.
 */
const GROUP = /(not\.)?(and|or)(?=\()/y;

/** The caller's values, in the order in which the statement's parameters are numbered. */
export type Values = unknown[];

function test(input: Reader, value: RegExp, values: Values): Test {
  const found = input.take(TEST) ?? input.fail('operator (eq, gt, ...)');
  const [, not, plain, compared, quantifier, search, language] = found;
  const start = { not: Boolean(not), operator: plain ?? compared ?? search ?? '', option: quantifier ?? language };
  // What `is` asks for stays in the test as text, `not_null` as `not null`. It takes no parameter
  // and remains in the shape, so `is.null` and `is.true` differ in shape.
  if (start.operator === 'is') {
    const is = (input.take(IS) ?? input.fail('isVal: (null, not_null, true, false, unknown)'))[0];
    return { ...start, value: is.toLowerCase().replace('_', ' ') };
  }
  const text = input.value(() => {
    if (start.operator === 'in') return list(input);
    const given = input.take(value)?.[0] ?? '';
    // A lone filter runs to the end of its text, so its quotes belong to the value. Within a logic
    // tree they only shield commas and brackets, and are removed.
    return value === REST ? given : unquoted(given);
  });
  // `push` returns the new length, which is the value's number counted from 1. With two values
  // already there, the next gets 3. For `like` and `ilike`, `*` stands for `%`.
  return { ...start, value: values.push(start.operator.endsWith('like') ? text.replaceAll('*', '%') : text) };
}

/** A list in the form in which PostgreSQL reads one. */
function list(input: Reader): string {
  input.need('(');
  const items = listOf(input, () => unquoted(input.take(LISTED)?.[0] ?? ''));
  input.need(')');
  if (items.length === 1 && items[0] === '') return '{}';
  // Every element is quoted, so a comma, a brace or the word `null` within it stays plain text:
  // `(a,"b,c")` becomes `{"a","b,c"}`.
  return `{${items.map((item) => `"${item.replace(/["\\]/g, '\\$&')}"`).join(',')}}`;
}

/** Reads `eq.5`. The shape is what remains without the caller's value, and the same for all values. */
export function parseTest(text: string, values: Values): { test: Test; shape: string } {
  const input = new Reader(text, 'filter');
  const found = test(input, REST, values);
  input.end();
  return { test: found, shape: input.shape() };
}

/** Reads `(a.eq.5,and(b.gt.1,c.is.null))`. */
export function parseLogic(kind: 'and' | 'or', not: boolean, text: string, values: Values) {
  const input = new Reader(text, 'logic tree');
  // `group` and `part` call each other, so groups nest to any depth. The outermost `kind` and
  // `not` come from the caller and are not part of the shape, which covers `text` alone.
  const group = (kind: 'and' | 'or', not: boolean): Condition => {
    input.need('(');
    const parts = listOf(input, part);
    input.need(')');
    input.take(SPACE);
    return { kind, not, parts };
  };
  const part = (): Condition => {
    const nested = input.take(GROUP);
    if (nested) return group(nested[2] as 'and' | 'or', Boolean(nested[1]));
    const on = field(input);
    input.need('.');
    return { kind: 'test', field: on, test: test(input, IN_LOGIC, values) };
  };
  const condition = group(kind, not);
  input.end();
  return { condition, shape: input.shape() };
}
