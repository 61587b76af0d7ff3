import type { Claims, Database, Row } from '../database';
import { type Condition, parseFilter } from './filter';
import { groups } from './groups';
import { matchRows, publishedTable, readableColumns, readRows, type Table } from './table';

/** The changed rows that a listener wants: of one event or "*", of one table or all, fulfilling every condition. */
export type Wish = { id: number; event: string; schema: string; table: string; conditions: Condition[] };
export type Listener = { claims: Claims; wishes: Wish[]; send(event: string, payload: object): void };

/** What the trigger of a published table tells: `key` is null after a deletion, `old` after an insertion. */
type Note = { type: string; schema: string; table: string; key: Row | null; old: Row | null };
type Change = Note & { turn: number; time: string };
type Match = { change: Change; listener: Listener; wish: Wish };
type Letter = { turn: number; listener: Listener; payload: object };

const CHANGES_AT_ONCE = 500;
const READERS_AT_ONCE = 4;

/** Reads what a client asks to hear of; fails with a reason where nothing could ever come of it. */
export async function readWish(
  db: Database,
  { role }: Claims,
  asked: Record<string, string>,
  id: number,
): Promise<Wish> {
  const { event = '*', schema = 'public', table = '*', filter } = asked;
  const conditions = parseFilter(filter ?? '');
  if (table !== '*') {
    const published = await publishedTable(db, schema, table);
    if (!published) throw new Error(`${schema}.${table} has no primary key or is not in the publication`);
    if (!readableColumns(published, role, conditions).length) throw new Error(`${role} may not read these columns`);
    // A value that the column can't hold shows when it is compared, be it with nothing.
    for (const condition of conditions) await matchRows(db, published, [[condition]], [{}], true);
  } else if (conditions.length) throw new Error('a filter needs a table');
  return { id, event: event.toUpperCase(), schema, table, conditions };
}

/** Tells listeners of changed rows: each only of those, and of those columns, that he may read at this moment. */
export function rowChanges(db: Database, listeners: () => Listener[]) {
  const waiting: Change[] = [];
  let turn = 0;
  let busy = false;

  async function deliver(changes: Change[]) {
    const alike = groups(changes, ({ schema, table, key }) => JSON.stringify([schema, table, key === null]));
    const letters = (await Promise.all(alike.map(([, some]) => write(some)))).flat();
    for (const { listener, payload } of letters.sort((a, b) => a.turn - b.turn)) {
      listener.send('postgres_changes', payload);
    }
  }

  /** Writes to everybody concerned about changes of one table, either all deletions or none. */
  async function write(changes: Change[]): Promise<Letter[]> {
    const [{ schema, table: name }] = changes as [Change];
    const wishes = listeners().flatMap((listener) =>
      listener.wishes
        .filter((wish) => ['*', schema].includes(wish.schema) && ['*', name].includes(wish.table))
        .map((wish) => ({ listener, wish })),
    );
    const table = wishes.length ? await publishedTable(db, schema, name) : undefined;
    if (!table) return [];
    const matches = await match(table, changes, wishes);
    const readers = groups(matches, ({ listener }) => listener.claims).values();
    const letters: Letter[] = [];
    const serve = async () => {
      for (const [claims, theirs] of readers) {
        // One reader's failure, such as a policy that divides by zero, is not the others'.
        const written = await writeTo(claims, table, theirs).catch((error) => {
          console.error(`[realtime] ${schema}.${name} could not be read for a listener:`, error);
          return [];
        });
        letters.push(...written);
      }
    };
    await Promise.all(Array.from({ length: READERS_AT_ONCE }, serve));
    return letters;
  }

  /** Finds who wants which change. Wishes that differ only in the values of their conditions are looked up together. */
  async function match(
    table: Table,
    changes: Change[],
    wishes: { listener: Listener; wish: Wish }[],
  ): Promise<Match[]> {
    const deleted = changes[0]?.key === null;
    const rows = changes.map((change) => (deleted ? change.old : change.key));
    const allowed = wishes.filter(
      ({ listener, wish }) => readableColumns(table, listener.claims.role, wish.conditions).length,
    );
    const alike = groups(allowed, ({ wish }) => JSON.stringify(wish.conditions.map((c) => [c.column, c.operator])));
    const matches = await Promise.all(
      alike.map(async ([, some]) => {
        const conditions = some.map(({ wish }) => wish.conditions);
        const pairs = await matchRows(db, table, conditions, rows, deleted);
        return pairs.map(({ row, by }) => ({ change: changes[row], ...some[by] }) as Match);
      }),
    );
    return matches.flat().filter(({ change, wish }) => ['*', change.type].includes(wish.event));
  }

  /** Writes to all listeners with the same rights. */
  async function writeTo(claims: Claims, table: Table, matches: Match[]): Promise<Letter[]> {
    const columns = readableColumns(table, claims.role);
    const wanted = groups(matches, ({ change }) => change);
    const keys = wanted.map(([change]) => change.key);
    const records = keys[0] ? await readRows(db, claims, table, columns, keys) : [];
    return wanted.flatMap(([change, itsMatches], i) => {
      const { type, schema, table, key, old, turn, time } = change;
      if (key && !records[i]) return []; // gone by now, or not theirs to read
      const data = {
        type,
        schema,
        table,
        commit_timestamp: time,
        columns: columns.map(({ name, type }) => ({ name, type })),
        ...(key && { record: records[i] }),
        ...(old && {
          old_record: Object.fromEntries(columns.flatMap(({ name }) => (name in old ? [[name, old[name]]] : []))),
        }),
        errors: null,
      };
      return groups(itsMatches, ({ listener }) => listener).map(([listener, his]) => ({
        turn,
        listener,
        payload: { ids: his.map(({ wish }) => wish.id), data },
      }));
    });
  }

  return {
    async hear(note: string) {
      waiting.push({ ...(JSON.parse(note) as Note), turn: turn++, time: new Date().toISOString() });
      if (busy) return;
      busy = true;
      while (waiting.length) {
        const changes = waiting.splice(0, CHANGES_AT_ONCE);
        await deliver(changes).catch((error) => console.error('[realtime] changed rows were not told:', error));
      }
      busy = false;
    },
  };
}
