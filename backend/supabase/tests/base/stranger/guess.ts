import { randomUUID } from 'node:crypto';
import pg from 'pg';
import type { Relation, Routine, Slot } from './catalogue';

/** How many sets of arguments a function is tried with. */
export const ROUNDS = 5;

export type Known = { tables: Relation[]; victim: string; city: string };

/** A value for a column or a parameter, another in each round: by preference one that names somebody else's row. */
export function guess(
  known: Known,
  { name, type, label, rule }: Slot,
  round: number,
  routine = { name: '', source: '' },
) {
  // Any other would be refused as out of date, before the rules that matter.
  if (name === 'p_seen_stage') return null;
  const pick = <T>(values: T[]) => values[round % values.length];
  const bare = name.replace(/^p_/, '');
  const base = type.replace('[]', '');
  const stem = bare.replace(/_?ids?$/, '').replace(/y$/, '');

  const kinship = (table: Relation) =>
    (stem && table.name.includes(stem) ? 4 : 0) +
    routine.name.split('_').filter((word) => word.length > 3 && table.name.includes(word)).length +
    (routine.source.includes(`public.${table.name}`) ? 2 : 0) -
    table.name.length / 100;
  const stored = (column: string) =>
    known.tables
      .filter(({ columns }) => columns.some((each) => each.name === column && each.type === base))
      .sort((a, b) => kinship(b) - kinship(a))
      .flatMap(({ samples = [] }) => samples.map((row) => row[column]))
      .filter(Boolean)
      .slice(0, ROUNDS);

  function text() {
    if (/city_id$/.test(bare)) return known.city;
    if (/photo|url/.test(bare)) return 'https://stranger.invalid/a.jpg';
    if (/email/.test(bare)) return 'somebody@stranger.invalid';
    if (/phone|whatsapp/.test(bare)) return '+915550000000';
    if (/token/.test(bare)) return 'Token[stranger]';
    if (/^(query|search)$/.test(bare)) return '';
    if (/_id$/.test(bare)) return pick(stored(bare)) ?? pick(stored('id')) ?? 'stranger';
    const compared = new RegExp(`\\b${name}\\s+(?:=|<>|(?:not )?in|when|is distinct from)\\s*[^\\n]*`, 'g');
    const named = [rule, ...(routine.source.match(compared) ?? [])].join().match(/(?<=')[\w-]+(?=')/g) ?? [];
    return pick([...named, ...(/name$|note|title/.test(bare) ? [] : stored(bare)), 'words_of_a_stranger']);
  }

  function one() {
    if (base === 'text') return text();
    if (base === 'uuid')
      return /user|viewed|author|person|owner|worker|seller|buyer|friend|target|other/.test(bare)
        ? known.victim
        : (pick(stored('id')) ?? randomUUID());
    if (base === 'item_module') return pick(['discover', 'rentals', 'market', 'events', 'jobs']);
    if (base === 'boolean') return round % 2 === 0;
    if (/^(small|big)?int(eger)?$|numeric|real|double/.test(base))
      return /offset/.test(bare) ? 0 : pick([1, 20, 2, -1, 0]);
    if (/^json/.test(base)) return '{}';
    if (/^(date|timestamp)/.test(base)) return '2000-01-01';
    return label ?? { interval: '1 day', bytea: 'stranger', 'time without time zone': '12:00' }[base] ?? null;
  }

  return type.endsWith('[]') ? [one()] : one();
}

/** A call of a function with guessed arguments: all of them, or those that are given. Its row has the `answer`. */
export function guessCall(known: Known, routine: Routine, round: number, given = routine.parameters) {
  const list = given.map(({ name, type }, i) => `${name && `${pg.escapeIdentifier(name)} => `}$${i + 1}::${type}`);
  return {
    sql: `select to_jsonb(${pg.escapeIdentifier(routine.name)}(${list})) as answer`,
    values: given.map((parameter) => guess(known, parameter, round, routine)),
  };
}
