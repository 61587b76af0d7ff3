import type { ForeignKey, Relation, Schema, StoredColumn } from '../catalog';
import { refusal } from './errors';
import type { Embed } from './parse';

/** How rows of one relation find those of another. */
export type Link = {
  to: Relation;
  kind: 'many-to-one' | 'one-to-many' | 'one-to-one' | 'many-to-many' | 'computed';
  /** At most one row lies on the other side. */
  one: boolean;
  /** The foreign key's name, or the function's. */
  name: string;
  /** Columns that are equal: ours, theirs. */
  pairs: [ours: string, theirs: string][];
  /** The table between the two, and which of its columns equal ours and theirs. */
  through?: { relation: Relation; ours: [string, string][]; theirs: [string, string][] };
};

/** Finds the one relationship that an embedding means, or says why there is none. */
export function findLink(schema: Schema, from: string, embed: Embed): Link {
  const { target, hint } = embed;
  const computed = schema.routines.get(target)?.find((routine) => routine.of === from && routine.relation);
  const computedTo = computed?.relation && schema.relations.get(computed.relation);
  if (computed && computedTo)
    return { to: computedTo, kind: 'computed', one: !computed.set || computed.one, name: target, pairs: [] };

  const origin = schema.relations.get(from);
  const named = schema.relations.get(target);
  const links = origin
    ? [...directLinks(schema, origin), ...(named ? indirectLinks(schema, origin, named) : [])].filter((link) =>
        means(origin, link, target, hint),
      )
    : [];
  const [first, second] = links;
  if (!first)
    throw refusal(400, {
      code: 'PGRST200',
      message: `Could not find a relationship between '${from}' and '${target}' in the schema cache`,
      details: `Searched for a foreign key relationship between '${from}' and '${target}'${hint ? ` using the hint '${hint}'` : ''} in the schema 'public', but no matches were found.`,
    });
  if (second)
    throw refusal(300, {
      code: 'PGRST201',
      message: `Could not embed because more than one relationship was found for '${from}' and '${target}'`,
      details: links.map((link) => ({
        cardinality: link.kind,
        embedding: `${from} with ${link.to.name}`,
        relationship: describe(from, link),
      })),
      hint: `Try changing '${target}' to one of the following: ${links.map((link) => `'${link.to.name}!${link.through?.relation.name ?? link.name}'`).join(', ')}. Find the desired relationship in the 'details' key.`,
    });
  return first;
}

function means(from: Relation, link: Link, target: string, hint?: string) {
  const [pair, another] = link.pairs;
  const single = pair && !another ? pair : undefined;
  // Of the two directions of a table's relationship with itself, the table's name means the children,
  // the column's name the parent.
  if (link.to === from && link.kind !== 'many-to-many') {
    if (!hint && target === single?.[0]) return link.kind === 'many-to-one' || link.kind === 'one-to-one';
    const children = link.kind === 'one-to-many' || (link.kind === 'one-to-one' && from.key.includes(pair?.[0] ?? ''));
    return target === from.name && children && (!hint || hint === link.name || hint === single?.[1]);
  }
  const byKey = link.to.table && !link.through && (target === link.name || target === single?.[0]);
  if (target !== link.to.name && !byKey) return false;
  return (
    !hint ||
    (link.through ? hint === link.through.relation.name : hint === link.name || Boolean(single?.includes(hint)))
  );
}

/** Relationships by a foreign key of either side. */
function* directLinks(schema: Schema, from: Relation, only?: Relation): Generator<Link & { key: ForeignKey }> {
  for (const column of from.shows.keys())
    for (const key of schema.foreignKeys.get(column) ?? [])
      for (const [ours, theirs, several] of [
        [key.from, key.to, 'many-to-one'],
        [key.to, key.from, 'one-to-many'],
      ] as const) {
        if (ours[0] !== column) continue;
        const kind = key.unique ? 'one-to-one' : several;
        for (const to of schema.shownBy.get(theirs[0] as StoredColumn) ?? []) {
          if (only && to !== only) continue;
          for (const mine of namesFor(from, ours))
            for (const others of namesFor(to, theirs)) {
              const pairs = mine.map((name, i): [string, string] => [name, others[i] ?? '']);
              yield { key, to, kind, one: kind !== 'one-to-many', name: key.name, pairs };
            }
        }
      }
}

/** Relationships by a table between the two: they meet in it at most once if its key is made of both references. */
function* indirectLinks(schema: Schema, from: Relation, to: Relation): Generator<Link> {
  for (const first of directLinks(schema, from)) {
    const between = first.to;
    if (first.kind !== 'one-to-many' || between.key.length < 2) continue;
    for (const second of directLinks(schema, between, to)) {
      if (second.kind !== 'many-to-one' || second.key === first.key) continue;
      const ours = first.pairs.map(([name, theirs]): [string, string] => [theirs, name]);
      if (![...ours, ...second.pairs].every(([column]) => between.key.includes(column))) continue;
      const through = { relation: between, ours, theirs: second.pairs };
      yield { to, kind: 'many-to-many', one: false, name: between.name, pairs: [], through };
    }
  }
}

/** Every way in which a relation shows all of the stored columns: a view may show one twice. */
function namesFor(relation: Relation, columns: StoredColumn[]): string[][] {
  let ways: string[][] = [[]];
  for (const column of columns) {
    const names = relation.shows.get(column) ?? [];
    ways = ways.flatMap((way) => names.map((name) => [...way, name]));
  }
  return ways;
}

function describe(from: string, { name, to, pairs, through }: Link) {
  const columns = (list: string[]) => `(${list.join(', ')})`;
  const ours = columns(pairs.map((pair) => pair[0]));
  const theirs = columns(pairs.map((pair) => pair[1]));
  return through ? `${name} between ${from} and ${to.name}` : `${name} using ${from}${ours} and ${to.name}${theirs}`;
}
