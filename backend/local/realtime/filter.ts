/** One condition of a listener on the rows that he wants, its value as text. */
export type Condition = { column: string; operator: keyof typeof OPERATORS; value: string };

export const OPERATORS = {
  eq: '=',
  neq: '<>',
  lt: '<',
  lte: '<=',
  gt: '>',
  gte: '>=',
  in: '= any',
};

// A value that holds a comma or begins with a bracket or a quote stands in quotes. (Were an open bracket taken as it is, a
// filter full of them would be searched to its end for each.)
const QUOTED = '"(?:[^"\\\\]|\\\\.)*"';
const CONDITION = new RegExp(`([^=,]+)=(\\w+)\\.(${QUOTED}|\\((?:${QUOTED}|[^")])*\\)|(?![("])[^,]*)(?:,|$)`, 'sy');
const ITEM = new RegExp(`(${QUOTED}|[^,]*)(?:,|$)`, 'sy');

/** Reads conditions such as `room=eq.7,kind=in.(text,"a, b")`; all of them must hold. */
export function parseFilter(filter: string): Condition[] {
  return matches(CONDITION, filter).map(([, column = '', operator = '', value = '']) => {
    if (!isOperator(operator)) throw new Error(`the filter "${filter}" has an unknown operator`);
    return { column: column.trim(), operator, value: operator === 'in' ? arrayLiteral(value) : unquoted(value) };
  });
}

const isOperator = (name: string): name is Condition['operator'] => Object.hasOwn(OPERATORS, name);

function matches(pattern: RegExp, text: string): RegExpExecArray[] {
  const found: RegExpExecArray[] = [];
  for (let at = 0; at < text.length; at = pattern.lastIndex) {
    pattern.lastIndex = at;
    const match = pattern.exec(text);
    if (!match) throw new Error(`the filter "${text}" can't be read`);
    found.push(match);
  }
  return found;
}

const unquoted = (value: string) => (/^".*"$/s.test(value) ? value.slice(1, -1).replace(/\\(.)/gs, '$1') : value);

function arrayLiteral(list: string): string {
  const items = matches(ITEM, list.replace(/^\(|\)$/g, '')).map(([, item = '']) => unquoted(item));
  return `{${items.map((item) => `"${item.replace(/["\\]/g, '\\$&')}"`)}}`;
}
