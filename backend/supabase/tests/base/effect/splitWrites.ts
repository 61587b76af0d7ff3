const COMMENT = /--.*$/gm;
/** The field of a row as JSON is a name, any other text is not. */
const FIELD = /(->>?)\s*'(\w+)'/g;
const TEXT = /'(?:[^']|'')*'/g;
const COLUMN_LIST = /\binsert into (?:public\.)?(\w+)((?:\s+as)?\s+\w+)?\s*\(([^()]*)\)/gi;
const WRITE = /\binsert into (\w+)|(?<!\bfor (?:no key )?)\bupdate\s+(?!set\b)(?:public\.)?(\w+)|\bset\s/gi;
const CLAUSE_END = /^\b(?:where|from|returning)\b|^;/i;

/** Tells apart the columns that some SQL writes ("table.column") and the rest of its text. */
export function splitWrites(sql: string): { written: string[]; read: string } {
  const written: string[] = [];
  const note = (table: string, columns: string) => {
    for (const column of columns.match(/\w+/g) ?? []) written.push(`${table}.${column}`);
  };
  const text = sql
    .replace(COMMENT, '')
    .replace(FIELD, '$1 $2')
    .replace(TEXT, "''")
    .replace(COLUMN_LIST, (_, table, _alias, columns) => {
      note(table, columns);
      return `insert into ${table} `;
    });

  let [read, end, table] = ['', 0, ''];
  for (const found of text.matchAll(WRITE)) {
    const at = found.index + found[0].length;
    if (found[1] || found[2]) table = (found[1] ?? found[2]) as string;
    if (found[1] || found[2] || found.index < end) continue;
    const assignments = assignmentsAt(text, at);
    read += text.slice(end, at);
    for (const assignment of assignments) {
      const equals = assignment.indexOf('=');
      note(table, assignment.slice(0, Math.max(equals, 0)));
      read += assignment.slice(equals);
    }
    end = at + assignments.join().length;
  }
  return { written, read: read + text.slice(end) };
}

/** What stands between the commas after `set`, up to the end of that clause. */
function assignmentsAt(text: string, start: number): string[] {
  const assignments = [''];
  let depth = 0;
  for (let at = start; at < text.length; at++) {
    const sign = text[at] as string;
    if (sign === '(') depth++;
    if (sign === ')') depth--;
    if (depth < 0 || (depth === 0 && /\W/.test(text[at - 1] ?? ' ') && CLAUSE_END.test(text.slice(at, at + 10)))) break;
    if (sign === ',' && depth === 0) assignments.push('');
    else assignments[assignments.length - 1] += sign;
  }
  return assignments;
}
