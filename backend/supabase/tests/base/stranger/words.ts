import { guessCall } from './guess';
import { type Actor, quote, type World } from './world';

const FREE_TEXTS = `
  select relname as table, attname as column, exists (
    select from pg_trigger where tgrelid = c.oid and tgname in ('take_words', 'take_sent_words')
  ) as gated
  from pg_class c join pg_attribute a on attrelid = c.oid
  where relnamespace = 'public'::regnamespace and relkind = 'r' and atttypid = 'text'::regtype and not attisdropped
    and exists (select from pg_constraint where conrelid = c.oid and confrelid = 'profiles'::regclass or c.relname = 'profiles')
    and exists (
      select from pg_constraint, regexp_matches(pg_get_constraintdef(oid), 'length.*?(\\d{3,})') as most
      where conrelid = c.oid and contype = 'c' and attnum = any (conkey) and most[1]::integer >= 120
    )`;

/** Writes a mark into whatever people could say, and answers as `table.column` what somebody reads past the gates. */
export async function ungatedWords(world: World, reader: Actor): Promise<string[]> {
  const { db, relations, routines, attempt } = world;
  const { rows } = await db.query<{ table: string; column: string; gated: boolean }>(FREE_TEXTS);
  const ungated = rows.filter(({ gated }) => !gated).map(({ table, column }) => `${table}.${column}`);
  await db.query('set session_replication_role = replica');
  for (const { table, column } of rows) {
    const say = `update ${quote(table)} set ${quote(column)} = '<<${table}.${column}>>'`;
    // What must be empty in some rows, or differ in each, is written where it can be.
    await db.query(say).catch(() => db.query(`${say} where ${quote(column)} is not null`).catch(() => {}));
  }
  await db.query('set session_replication_role = origin');

  let read = '';
  for (const { name, columns } of relations) {
    const open = columns
      .filter(({ rights }) => rights.includes(`${reader.role} select`))
      .map((column) => quote(column.name));
    if (open.length) read += (await attempt(reader, `select ${open} from ${quote(name)} limit 2000`)).text;
  }
  for (const routine of routines.filter(({ roles }) => roles.includes(reader.role)))
    for (const round of [0, 1, 2]) {
      const { sql, values } = guessCall(world, routine, round);
      read += (await attempt(reader, sql, values)).text;
    }
  return ungated.filter((name) => read.includes(`<<${name}>>`)).sort();
}
