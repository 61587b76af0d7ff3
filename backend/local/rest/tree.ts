import type { Relation, Schema } from '../catalog';
import { refusal } from './errors';
import { type Condition, type Embed, type Item, type Order, parseOrder, parseSelect, parseTarget } from './parse';
import { findLink, type Link } from './relationships';
import type { Query } from './request';

/** Takes a value of the request into the statement and says how it is called there: `$1`. */
export type Bind = (value: number) => string;

/** Rows that the answer shows: the request's own, or rows embedded in others. */
export type Rows = {
  name: string;
  alias: string;
  relation?: Relation;
  items: Item[];
  embeds: Map<Embed, Embedded>;
  where: Condition[];
  orders: Order[];
  limit?: number;
  offset?: number;
  /** Whether a name is one of its columns, stored or computed. */
  has(name: string): boolean;
  /** Columns that were asked of it. */
  used: Set<string>;
  bind: Bind;
};
export type Embedded = { embed: Embed; link: Link; rows: Rows };

export type Task = { schema: Schema; query: Query; bind: Bind };

/** The tree of everything that a query string asks for. `columns` are those of rows that belong to no relation. */
export function treeOf({ schema, query, bind }: Task, name: string, relation?: Relation, columns: string[] = []): Rows {
  let aliases = 0;
  const grow = (name: string, relation: Relation | undefined, items: Item[]): Rows => {
    // PostgreSQL cuts long names, and the alias of embedded rows must not be that of the others.
    const plain = /^\w{1,40}$/.test(name) ? name : 'rows';
    const alias = aliases || /_\d+$/.test(name) ? `${plain}_${aliases}` : name;
    aliases++;
    const rows: Rows = {
      name,
      alias,
      relation,
      items,
      embeds: new Map(),
      where: [],
      orders: [],
      has: (column) =>
        relation
          ? relation.columns.has(column) || Boolean(schema.routines.get(column)?.some(({ of }) => of === relation.name))
          : columns.includes(column),
      used: new Set(),
      bind,
    };
    for (const item of items) {
      if (item.kind !== 'embed') continue;
      const link = findLink(schema, relation?.name ?? name, item);
      rows.embeds.set(item, { embed: item, link, rows: grow(link.to.name, link.to, item.items) });
    }
    return rows;
  };
  const root = grow(name, relation, parseSelect(query.select));
  const find = (path: string[]) => path.reduce((rows, name) => embedded(rows, name).rows, root);
  const at = (path: string) => find(path ? path.split('.') : []);

  for (const { on, test } of query.filters) {
    const { embeds, field } = parseTarget(on);
    find(embeds).where.push({ kind: 'test', field, test });
  }
  for (const group of query.groups) at(group.at).where.push(group.condition);
  for (const order of query.orders) at(order.at).orders = parseOrder(order.by);
  for (const range of query.ranges) at(range.at)[range.kind] = range.value;
  return root;
}

export function embedded(rows: Rows, name: string): Embedded {
  for (const child of rows.embeds.values()) if (child.embed.target === name || child.embed.alias === name) return child;
  throw refusal(400, {
    code: 'PGRST108',
    message: `'${name}' is not an embedded resource in this request`,
    hint: `Verify that '${name}' is included in the 'select' query parameter.`,
  });
}
