/*
 * Drives a running test backend over HTTP, mostly through Supabase clients and in places with bare
 * `fetch`, and compares the replies with what is known of the fixture's rows. One backend and four
 * clients, set up before the first test, serve nearly all tests, so the database is shared state:
 * what a test writes has to be gone before others look. Tables of cases hold functions where they
 * are built while the file loads, because the clients do not exist yet. Failures come back as an
 * `error` in the reply and are not thrown, so tests that expect success pass their query through
 * `data`.
 */
import { join } from 'node:path';
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, afterEach, beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { HOSTED_TIME_LIMITS } from '../database';
import { type TestBackend, testBackend } from '../testing';

// biome-ignore lint/suspicious/noExplicitAny: the fixture's schema has no generated types
type Client = SupabaseClient<any>;
/**
 * The client's query builders fit this type: they can be awaited, and the request goes out when
 * that happens. A query that is merely built and stored has asked nothing yet.
 */
type Query = PromiseLike<{ data: unknown; error: unknown; count: number | null; status: number }>;

/**
 * These ids have to agree with the fixture's accounts: `whoami` is expected to answer with them,
 * and rows are written with them as `seller_id`.
 */
const ASHA = '00000000-0000-0000-0000-00000000000a';
const RAVI = '00000000-0000-0000-0000-00000000000b';

/**
 * Undefined until `beforeAll` has run. Code directly inside a `describe` runs earlier, so it may
 * mention these inside functions but not use them.
 */
let backend: TestBackend;
let guest: Client;
let asha: Client;
let ravi: Client;
let operator: Client;

beforeAll(async () => {
  // Made without `timeLimits`; the test of the limits starts a backend of its own.
  backend = await testBackend({ definition: join(import.meta.dirname, 'fixture') });
  guest = backend.guest();
  operator = backend.operator();
  [asha, ravi] = await Promise.all([backend.as('asha@mail.test'), backend.as('ravi@mail.test')]);
});
afterAll(() => backend.close());

/**
 * Goes to the database directly and not through the REST interface, as `postgres`, so it can
 * prepare, check and remove rows whatever the callers are allowed to do.
 */
const sql = async (text: string) => (await backend.db.query(text)).rows;
/**
 * The order by `id` gives lists of rows a fixed sequence, which `toEqual` needs.
 */
const goods = (columns = 'id') => guest.from('goods').select(columns).order('id');
type Goods = ReturnType<typeof goods>;

/**
 * The check for an error comes first because a failed request also has `data` null. Without it, a
 * test that expects null, such as that of a procedure that gives nothing, would pass on a failure.
 */
async function data(query: Query) {
  const { data, error } = await query;
  expect(error).toBeNull();
  return data;
}

describe('rows are found', () => {
  // Each case has a name, what it adds to a query on `goods`, and the ids it must find. Goods 1 to
  // 3 cost 1500, 200.50 and 900, so above 200.5 and at most 900 leaves 3. The denied group is sent
  // as `not.or=(id.eq.1,id.eq.3)`: `readQuery` splits the key into `at` 'not' and `word` 'or',
  // cuts `at` down to '' and denies the group for the goods themselves, which leaves 2.
  const cases: [string, (all: Goods) => Query, number[]][] = [
    ['by equality', (all) => all.eq('shelf', 'used'), [1, 3]],
    ['by difference', (all) => all.neq('title', 'Cycle'), [2, 3]],
    ['by size', (all) => all.gt('price', 200.5).lte('price', 900), [3]],
    ['by date', (all) => all.lt('sold_at', '2026-02-01T05:00:00Z'), [2]],
    ['by pattern', (all) => all.like('title', '%e'), [1]],
    ['by pattern, whatever the case', (all) => all.ilike('title', '*LAMP'), [2]],
    ['by any of several patterns', (all) => all.likeAnyOf('title', ['Cy*', 'Read*']), [1, 2]],
    ['by all of several patterns', (all) => all.ilikeAllOf('title', ['*ing*', '*LAMP*']), [2]],
    ['by regular expression', (all) => all.regexIMatch('title', '^(cycle|reading)'), [1, 2]],
    ['by a list', (all) => all.in('title', ['Cycle', 'a, b', 'Reading lamp']), [1, 2]],
    ['by an empty list', (all) => all.in('id', []), []],
    ['outside a list', (all) => all.notIn('id', [1, 2]), [3]],
    ['without a value', (all) => all.is('sold_at', null), [1, 3]],
    ['with a value', (all) => all.not('sold_at', 'is', null), [2]],
    ['by difference, unknown included', (all) => all.isDistinct('buyer_id', RAVI), [1, 3]],
    ['by content of a list', (all) => all.contains('tags', ['red', 'two wheels']), [1]],
    ['by content of JSON', (all) => all.contains('details', { size: { cm: 50 } }), [3]],
    ['within a list', (all) => all.containedBy('tags', ['red']), [2, 3]],
    ['by overlap', (all) => all.overlaps('booked', '[2026-01-04,2026-01-06)'), [1, 3]],
    ['by place of a range', (all) => all.rangeAdjacent('booked', '[2026-01-09,2026-01-10)'), [3]],
    ['by a word', (all) => all.textSearch('title', 'lamps', { config: 'english', type: 'websearch' }), [2]],
    ['by a number inside JSON', (all) => all.gt('details->size->cm', 50), [1]],
    ['by a text inside JSON', (all) => all.eq('details->colours->>-1', 'black'), [1]],
    ['by either condition', (all) => all.or('id.eq.1, and(price.lt.300,not.or(id.eq.3,tags.cs.{red}))'), [1, 2]],
    [
      'by either text, quoted',
      (all) => all.or('title.eq."पुरानी साइकिल, \\"लाल\\" (50%)",title.in.("x,y",Cycle)'),
      [1, 3],
    ],
    ['by a denied group', (all) => all.filter('not.or', '(id' as never, 'eq.1,id.eq.3)'), [2]],
  ];
  // Ids become rows of one column, so the comparison also fails on a surplus column or another
  // order. An empty list of ids means that the request succeeds and finds nothing.
  test.each(cases)('%s', async (_, ask, ids) => {
    expect(await data(ask(goods()))).toEqual(ids.map((id) => ({ id })));
  });
});

describe('rows are shown', () => {
  // A filter on embedded rows thins out those rows and not their owners: good 2 stays with an
  // empty `label` list. With `!inner` the owners go too, which is why `labels.name` there leaves
  // goods 1 and 3. In the groups, the used goods add up to 1500 + 900 = 2400, and the new one's
  // 200.50 becomes 201 as an `int`.
  const cases: [string, () => Query, unknown][] = [
    [
      'with renamed, converted and inner values',
      () => goods('name:title,price::text,details->size->>cm,details->colours->0,tags->1').eq('id', 1),
      [{ name: 'Cycle', price: '1500.00', cm: '54', colours: 'red', tags: 'two wheels' }],
    ],
    [
      'with computed values',
      () => goods('price_tag,cheaper(id)').neq('id', 1),
      [
        { price_tag: '₹200.50', cheaper: [] },
        { price_tag: '₹900.00', cheaper: [{ id: 2 }] },
      ],
    ],
    [
      'with those they refer to, by column, key or name',
      () =>
        goods('seller_id(name),buyer:people!buyer_id(name),seller:people!goods_seller_id_fkey(city),receipts(note)').lt(
          'id',
          3,
        ),
      [
        { seller_id: { name: 'Asha' }, buyer: null, seller: { city: 'Indore' }, receipts: null },
        {
          seller_id: { name: 'Asha' },
          buyer: { name: 'Ravi' },
          seller: { city: 'Indore' },
          receipts: { note: 'paid in cash' },
        },
      ],
    ],
    [
      'with those that refer to them, chosen, ordered and cut',
      () =>
        guest
          .from('people')
          .select('name,sold:goods!seller_id(title,labels(name))')
          .lt('sold.price', 1600)
          .order('price', { referencedTable: 'sold', ascending: false })
          .limit(1, { referencedTable: 'sold' })
          .order('name', { referencedTable: 'sold.labels' })
          .order('name'),
      [
        { name: 'Asha', sold: [{ title: 'Cycle', labels: [{ name: 'cycles' }, { name: 'vehicles' }] }] },
        { name: 'Ravi', sold: [{ title: 'पुरानी साइकिल, "लाल" (50%)', labels: [{ name: 'cycles' }] }] },
      ],
    ],
    [
      'with both sides of a tree',
      () => guest.from('labels').select('name,labels(name),parent:parent_id(name)').lt('id', 3).order('id'),
      [
        { name: 'vehicles', labels: [{ name: 'cycles' }], parent: null },
        { name: 'cycles', labels: [], parent: { name: 'vehicles' } },
      ],
    ],
    [
      'only where the embedded ones fit',
      () => goods('id,labels!inner(id)').eq('labels.name', 'cycles'),
      [
        { id: 1, labels: [{ id: 2 }] },
        { id: 3, labels: [{ id: 2 }] },
      ],
    ],
    [
      'only where there are embedded ones',
      () => goods('id,receipts(note)').not('receipts', 'is', null),
      [{ id: 2, receipts: { note: 'paid in cash' } }],
    ],
    ['only where there are none', () => goods('id,receipts()').or('receipts.is.null'), [{ id: 1 }, { id: 3 }]],
    [
      'with embedded values among their own',
      () => goods('id,...people!seller_id(seller:name),...labels(label:name)').eq('labels.id', 2),
      [
        { id: 1, seller: 'Asha', label: ['cycles'] },
        { id: 2, seller: 'Asha', label: [] },
        { id: 3, seller: 'Ravi', label: ['cycles'] },
      ],
    ],
    [
      'in the order of embedded values',
      () =>
        guest
          .from('goods')
          .select('id,people!seller_id(name)')
          .order('people(name)', { ascending: false })
          .order('price'),
      [
        { id: 3, people: { name: 'Ravi' } },
        { id: 2, people: { name: 'Asha' } },
        { id: 1, people: { name: 'Asha' } },
      ],
    ],
    [
      'with empty values last or first',
      () => guest.from('goods').select('id').order('sold_at', { nullsFirst: false }).order('id', { ascending: false }),
      [{ id: 2 }, { id: 3 }, { id: 1 }],
    ],
    [
      'through a view, which keeps the relationships of its table',
      () =>
        guest.from('offers').select('heading,owner:people(name),labels(id)').eq('people.city', 'Indore').order('price'),
      [
        { heading: 'पुरानी साइकिल, "लाल" (50%)', owner: { name: 'Ravi' }, labels: [{ id: 2 }] },
        { heading: 'CYCLE', owner: { name: 'Asha' }, labels: [{ id: 1 }, { id: 2 }] },
      ],
    ],
    [
      'under names that could mean something else',
      () => guest.from('labels_1').select('r,labels_1,labels(id,name),fellows(r)'),
      [{ r: 3, labels_1: 4, labels: { id: 2, name: 'cycles' }, fellows: { r: 3 } }],
    ],
    [
      'counted with their owner',
      () => guest.from('people').select('name,goods!seller_id(count)').order('name'),
      [
        { name: 'Asha', goods: [{ count: 2 }] },
        { name: 'Ravi', goods: [{ count: 1 }] },
      ],
    ],
    [
      'in groups',
      () => guest.from('goods').select('shelf,most:price.max(),price.sum()::int,count()').order('shelf'),
      [
        { shelf: 'new', most: 200.5, sum: 201, count: 1 },
        { shelf: 'used', most: 1500, sum: 2400, count: 2 },
      ],
    ],
    [
      'in groups by what is embedded',
      () => guest.from('goods').select('count(),people!seller_id(city)'),
      [{ count: 3, people: { city: 'Indore' } }],
    ],
    ['without empty values', () => goods('id,sold_at').eq('id', 1).stripNulls(), [{ id: 1 }]],
  ];
  test.each(cases)('%s', async (_, ask, rows) => {
    // `toEqual` tells a null from a missing key when it compares rows, and the case without empty
    // values depends on that.
    expect(await data(ask())).toEqual(rows);
  });

  test('in pages, with their number', async () => {
    // `range` counts from 0 and includes both ends: `range(1, 1)` is sent as offset 1 and limit 1,
    // and so asks for the second row.
    const page = (from: number, to: number) =>
      guest.from('goods').select('id', { count: 'exact' }).order('id').range(from, to);
    // The status tells whether the page is the whole: one row of three is 206, while `page(0, 9)`
    // holds all three and is 200.
    expect(await page(1, 1)).toMatchObject({ status: 206, data: [{ id: 2 }], count: 3 });
    expect(await page(0, 9)).toMatchObject({ status: 200, count: 3 });
    // An offset equal to the number of rows is still in range and gives an empty page. One
    // further, 4 of 3, is refused with 416.
    expect(await page(3, 9)).toMatchObject({ status: 206, data: [], count: 3 });
    expect(await page(4, 9)).toMatchObject({ status: 416, error: { code: 'PGRST103' } });
    // A `head` request has no body, so `data` is null and the number comes from a header of the
    // reply.
    const number = guest.from('goods').select('*', { count: 'estimated', head: true }).eq('shelf', 'used');
    expect(await number).toMatchObject({ status: 200, data: null, count: 2 });
  });

  test('one by one', async () => {
    // With ids 1 to 3 this finds one row from 3, none from 4 and two from 2: the three situations
    // that `single` and `maybeSingle` have to tell apart.
    const one = (id: number) => guest.from('goods').select('id').gte('id', id);
    expect(await data(one(3).single())).toEqual({ id: 3 });
    expect(await data(one(3).maybeSingle())).toEqual({ id: 3 });
    // No row is an answer for `maybeSingle`, null without an error, but a failure for `single`.
    expect(await data(one(4).maybeSingle())).toBeNull();
    const none = { code: 'PGRST116', details: 'The result contains 0 rows', hint: null };
    expect(await one(4).single()).toMatchObject({ status: 406, error: none });
    expect(await one(2).single()).toMatchObject({ status: 406, error: { code: 'PGRST116' } });
  });

  test('a thousand at most', async () => {
    // Adds 1100 rows, so there are more than an answer may hold even without the fixture's own
    // labels.
    await sql('insert into public.labels select n, n from generate_series(1001, 2100) n');
    expect(await data(guest.from('labels').select('id'))).toHaveLength(1000);
    // A higher wish does not lift the bound: `count` turns the limit of 5000 into `Math.min(5000,
    // 1000)`. The query before it has no limit and must be cut all the same.
    expect(await data(guest.from('labels').select('id').limit(5000))).toHaveLength(1000);
    // This group has no clean-up after its tests, so the rows are removed here. The fixture's
    // labels lie below these ids and stay.
    await sql('delete from public.labels where id > 1000');
  });
});

describe('rows are written', () => {
  // The row is spread last, so a `seller_id` of its own would win over the default.
  const mine = (row: object) => ({ seller_id: ASHA, ...row });
  const labels = () => sql('select id, name, parent_id from public.labels where id >= 10 order by id');
  // Runs after failed tests too. Labels from 10 and goods above 3 belong to the tests, which use
  // the same ids again and again; what lies below is the fixture and is not restored. A test here
  // may therefore change a fixture row only to what it already holds.
  afterEach(async () => {
    await sql('delete from public.labels where id >= 10; delete from public.goods where id > 3');
  });

  test('one or many, with what was not said left to the table', async () => {
    // Without `select` nothing is returned: the status is 201 and `data` null.
    expect(await asha.from('goods').insert(mine({ title: 'Pen' }))).toMatchObject({ status: 201, data: null });
    const many = [mine({ title: 'Ink', tags: ['blue'] }), mine({ title: 'Paper', price: 12.5 })];
    const shown = 'title,price,tags,price_tag,people!seller_id(name)';
    // The two rows name different columns. For a list the client sends all names together in
    // `columns`, and then `readRequest` skips `namesIn`, which would refuse unlike keys.
    // `defaultToNull: false` asks for the table's defaults, hence price 0 for the ink and no tags
    // for the paper.
    expect(await data(asha.from('goods').insert(many, { defaultToNull: false }).select(shown))).toEqual([
      { title: 'Ink', price: 0, tags: ['blue'], price_tag: '₹0.00', people: { name: 'Asha' } },
      { title: 'Paper', price: 12.5, tags: [], price_tag: '₹12.50', people: { name: 'Asha' } },
    ]);
    // Without that wish a value that only others have is empty here.
    expect(await asha.from('goods').insert(many)).toMatchObject({ error: { code: '23502' } });
    // An empty list names no columns: `namesIn` falls back to an empty first record, and the reply
    // is an empty list and not a failure.
    expect(await data(asha.from('goods').insert([]).select())).toEqual([]);
  });

  test('over or beside those that are there', async () => {
    await sql(`insert into public.labels values (10, 'ten', 1)`);
    const both = [
      { id: 10, name: 'TEN' },
      { id: 11, name: 'eleven' },
    ];
    // Label 10 is there already, so it is left alone and also missing from the answer; 11 is new
    // and is returned.
    expect(await data(operator.from('labels').upsert(both, { ignoreDuplicates: true }).select('id'))).toEqual([
      { id: 11 },
    ]);
    // By now both labels exist, and both are overwritten and returned.
    expect(await data(operator.from('labels').upsert(both).select('name'))).toEqual([
      { name: 'TEN' },
      { name: 'eleven' },
    ]);
    // The body did not name `parent_id`, so label 10 keeps its 1. Overwriting touches the named
    // columns and leaves the others.
    expect(await labels()).toEqual([
      { id: 10, name: 'TEN', parent_id: 1 },
      { id: 11, name: 'eleven', parent_id: null },
    ]);
    // There is no `id`, so `code` alone decides what it collides with, which is good 2. Title and
    // seller are those it already has, so the fixture stays as it was.
    const lamp = { code: 'L1', title: 'Reading lamp', seller_id: ASHA };
    expect(await data(asha.from('goods').upsert(lamp, { onConflict: 'code' }).select('id').single())).toEqual({
      id: 2,
    });
  });

  test('changed and deleted where they fit, and counted', async () => {
    await sql(`insert into public.labels select n, 'label ' || n from generate_series(10, 14) n`);
    // Nothing is sent here; the filter is added and the request made in the next statement.
    const change = operator.from('labels').update({ name: 'new', parent_id: 1 }, { count: 'exact' });
    expect(await change.or('id.eq.10,id.eq.11')).toMatchObject({ status: 204, data: null, count: 2 });
    // What is embedded is read after the change: `parent_id` was 1 a moment ago, and the answer
    // must already show no parent.
    const shown = operator
      .from('labels')
      .update({ parent_id: null })
      .eq('id', 10)
      .select('id,parent_id(name)')
      .single();
    expect(await data(shown)).toEqual({ id: 10, parent_id: null });
    // A change without columns is no error: it changes nothing and returns no rows.
    expect(await data(operator.from('labels').update({}).eq('id', 10).select())).toEqual([]);
    // `r` is 3 already, so the row stays the same and the test is about embedding in what a change
    // returns.
    const related = operator.from('labels_1').update({ r: 3 }).eq('id', 1).select('labels(name),fellows(r)');
    expect(await data(related)).toEqual([{ labels: { name: 'cycles' }, fellows: { r: 3 } }]);
    // Label 11 got the name 'new' from the first change, 12 to 14 still have their own, and 10 is
    // spared by `gt`.
    expect(await data(operator.from('labels').delete().gt('id', 10).select('name').order('id'))).toEqual(
      ['new', 'label 12', 'label 13', 'label 14'].map((name) => ({ name })),
    );
    expect(await labels()).toEqual([{ id: 10, name: 'new', parent_id: null }]);
  });

  test('not at all if the answer is not what the caller accepts', async () => {
    await sql(`insert into public.labels select n, 'old' from generate_series(10, 12) n`);
    const before = await labels();
    // Fits three labels, which is too many for `single` and for a maximum of 2.
    const rename = () => operator.from('labels').update({ name: 'new' }).gte('id', 10);
    expect(await rename().select().single()).toMatchObject({ status: 406, error: { code: 'PGRST116' } });
    expect(await rename().maxAffected(2)).toMatchObject({ status: 400, error: { code: 'PGRST124' } });
    expect(await operator.rpc('mark', { start: 10 }).maxAffected(2)).toMatchObject({ error: { code: 'PGRST124' } });
    // The refusals come after the number of rows is known, so the changes must have been taken
    // back, those of the procedure `mark` included.
    expect(await labels()).toEqual(before);
    // The maximum itself is allowed: three rows of at most three are changed.
    expect(await rename().maxAffected(3)).toMatchObject({ status: 204 });
  });
});

describe('procedures', () => {
  // Asked by address, `{1,2}` does not read as a filter and so becomes the argument `amounts`. In
  // `shelves` the call is a POST, where `takesArguments` is false, and `goods=eq.2` filters the
  // result. In `goods_under`, goods 1 and 3 cost more than 500 and less than 1600; `range(1, 1)`
  // skips the first and shows the one for ₹900.00.
  const cases: [string, () => Query, unknown][] = [
    ['take arguments by name', () => guest.rpc('add', { b: 2, a: 3 }), 5],
    ['fill in what is missing', () => guest.rpc('add', { a: 3 }), 4],
    ['are told apart by their arguments', () => guest.rpc('describe', { thing: 'x', size: 2 }), 'sized x 2'],
    ['can be asked by address', () => guest.rpc('total', { amounts: [1, 2] }, { get: true }), 3],
    ['take lists', () => guest.rpc('total', { amounts: [1, 2, 3] }), 6],
    ['take and give records', () => guest.rpc('echo', { payload: { a: [1, null, '₹'] } }), { a: [1, null, '₹'] }],
    ['take the whole body', () => guest.rpc('whole', { a: 'b' }), 'b'],
    ['give nothing', () => guest.rpc('nothing'), null],
    ['give several values', () => guest.rpc('countdown', { start: 3 }), [3, 2, 1]],
    ['give some of several values', () => guest.rpc('countdown', { start: 3 }).range(1, 1), [2]],
    [
      'give a row',
      () => guest.rpc('good', { which: 1 }).select('title,people!seller_id(name)'),
      { title: 'Cycle', people: { name: 'Asha' } },
    ],
    ['give columns of their own', () => guest.rpc('shelves').eq('goods', 2), [{ shelf: 'used', goods: 2 }]],
    [
      'give rows to choose from',
      () =>
        guest
          .rpc('goods_under', { most: 1600 })
          .select('price_tag,labels(name)')
          .gt('price', 500)
          .order('id')
          .range(1, 1),
      [{ price_tag: '₹900.00', labels: [{ name: 'cycles' }] }],
    ],
    ['know the caller', () => asha.rpc('whoami'), `authenticated ${ASHA}`],
    ['know that nobody calls', () => guest.rpc('whoami'), 'anon '],
    ['know whence the call comes', () => guest.rpc('header', { name: 'x-forwarded-for' }), '127.0.0.1'],
  ];
  test.each(cases)('%s', async (_, call, result) => {
    expect(await data(call())).toEqual(result);
  });

  test('are called once, even where rows are shown and counted', async () => {
    await sql(`insert into public.labels values (10, 'x'), (11, 'y')`);
    // `mark` changes the names it returns, so running it again for the count would be a second
    // change. The name must be 'x!' with a single mark, while the count speaks of both rows and
    // the page of one, hence 206.
    const marked = operator.rpc('mark', { start: 10 }, { count: 'exact' }).select('name').order('id').limit(1);
    expect(await marked).toMatchObject({ status: 206, count: 2, data: [{ name: 'x!' }] });
    // Of the prices 1500, 200.50 and 900 two lie under 1000, and the number must come without any
    // rows.
    expect(await guest.rpc('goods_under', { most: 1000 }, { head: true, count: 'exact' })).toMatchObject({
      data: null,
      count: 2,
    });
    await sql('delete from public.labels where id >= 10');
  });
});

describe('a caller', () => {
  // PostgreSQL reads `row.name` as a call `name(row)` when the row has no such column but a
  // fitting function exists. A name from a request must therefore be checked against the known
  // columns before it reaches a statement.
  test('cannot have a function of PostgreSQL run on a result, by naming it as a column', async () => {
    const words = () => asha.rpc('words', { said: `select to_tsvector('secret')` });
    // Shows that the procedure itself works for this caller, so the failures below are due to the
    // names.
    expect(await data(words().select('word'))).toHaveLength(1);
    // The same trick in each place that takes a name: the selection, the order and a filter, then
    // on a procedure that gives plain values and on a table.
    for (const query of [
      words().select('ts_stat'),
      words().order('md5'),
      words().eq('length', 1),
      asha.rpc('countdown', { start: 1 }).select('pg_sleep'),
      asha.from('goods').select('to_json'),
    ])
      expect(await query).toMatchObject({ status: 400, error: { code: '42703' } });
  });

  test('who puts the role off is still nobody', async () => {
    // 42501 is PostgreSQL's code for insufficient privilege.
    expect(await asha.rpc('escape')).toMatchObject({ error: { code: '42501' } });
  });

  test('is not believed about the address', async () => {
    // Sends a made-up address under the header that the procedure then reads back. The first
    // header must hold the real address of the connection, and the second must not arrive at all.
    const told = (name: string) => data(guest.rpc('header', { name }).setHeader(name, '203.0.113.7'));
    expect([await told('x-forwarded-for'), await told('cf-connecting-ip')]).toEqual(['127.0.0.1', null]);
  });

  test('cannot undo what a procedure that answers one value has counted', async () => {
    const attempt = () => guest.rpc('note_try');
    // Four ways of asking that could end in a refusal or a rollback after the procedure has run.
    // Their replies do not matter here, and a failure among them does not throw.
    const ways = [attempt().select('a::int'), attempt().single(), attempt().maxAffected(0), attempt().rollback()];
    for (const way of ways) await way;
    // One row per attempt must have stayed, four in all. The statement counts them and removes
    // them at once.
    expect(await sql(`delete from public.labels where name = 'try' returning id`)).toHaveLength(ways.length);
  });

  test('is cut off: a guest after 3 seconds, a user after 8', async () => {
    const timeLimits = HOSTED_TIME_LIMITS;
    const strict = await testBackend({ definition: join(import.meta.dirname, 'fixture'), timeLimits });
    // Closes the second backend even if an expectation fails.
    onTestFinished(() => strict.close());
    const user: Client = await strict.as('asha@mail.test');
    const dawdle = async (who: Client, seconds: number) => (await who.rpc('dawdle', { seconds })).error?.code;
    // 3.5 seconds are too long for a guest but not for a user, and 8.5 are too long for a user.
    // The calls run side by side, so the test lasts about as long as the longest. 57014 is
    // PostgreSQL's code for a cancelled query.
    const codes = await Promise.all([dawdle(strict.guest(), 3.5), dawdle(user, 3.5), dawdle(user, 8.5)]);
    expect(codes).toEqual(['57014', undefined, '57014']);
  });
});

test('failures say what a hosted project would say', async () => {
  // Built inside the test, where the clients exist, so the queries need no functions around them;
  // each is sent when the loop awaits it. The writes are all refused, which is why label 20 can be
  // tried twice and nothing is cleaned up. The status may depend on the caller: 42501 is 401 for a
  // guest and 403 for a user, and PT402 carries its own status, 402.
  const cases: [Query, number, object][] = [
    [guest.from('goods').select('colour'), 400, { code: '42703', message: 'column goods.colour does not exist' }],
    [
      guest.from('good').select(),
      404,
      {
        code: 'PGRST205',
        message: "Could not find the table 'public.good' in the schema cache",
        hint: "Perhaps you meant the table 'public.goods'",
      },
    ],
    [guest.from('goods').select('people(name)'), 300, { code: 'PGRST201' }],
    [guest.from('goods').select('secrets(word)'), 400, { code: 'PGRST200' }],
    [guest.from('goods').select('id').eq('people.name', 'Asha'), 400, { code: 'PGRST108' }],
    [guest.from('goods').select('id,labels(id)').order('labels(id)'), 400, { code: 'PGRST118' }],
    [guest.from('goods').select('id,labels(id)').eq('labels', 1), 400, { code: 'PGRST120' }],
    [
      guest.from('goods').select('id').filter('id', 'equals', 1),
      400,
      { code: 'PGRST100', message: '"failed to parse filter (equals.1)" (line 1, column 1)' },
    ],
    [guest.from('goods').select('id,(x)'), 400, { code: 'PGRST100' }],
    [guest.from('goods').select('id::int);--'), 400, { code: 'PGRST100' }],
    [guest.from('goods').select('id').eq('id', 'one'), 400, { code: '22P02' }],
    [guest.schema('auth').from('users').select(), 406, { code: 'PGRST106' }],
    [
      operator.from('labels').insert({ id: 20, colour: 'red' }),
      400,
      { code: 'PGRST204', message: "Could not find the 'colour' column of 'labels' in the schema cache" },
    ],
    [
      operator.from('labels').insert({ id: 1, name: 'again' }),
      409,
      { code: '23505', details: 'Key (id)=(1) already exists.' },
    ],
    [operator.from('labels').insert({ id: 20, name: 'x', parent_id: 99 }), 409, { code: '23503' }],
    [asha.from('goods').insert({ seller_id: ASHA, title: '' }), 400, { code: '23514' }],
    [asha.from('goods').update({ title: 'all' }), 400, { code: '21000' }],
    [asha.from('goods').delete(), 400, { code: '21000' }],
    [
      guest.rpc('add', { a: 1, c: 2 }),
      404,
      {
        code: 'PGRST202',
        message: 'Could not find the function public.add(a, c) in the schema cache',
        hint: 'Perhaps you meant to call the function public.add(a, b)',
      },
    ],
    [guest.rpc('either'), 300, { code: 'PGRST203' }],
    [guest.rpc('mark', { start: 99 }, { get: true }), 405, { code: '25006' }],
    [guest.rpc('pretend'), 405, { code: '25006' }],
    [guest.rpc('refuse', { how: 'PT402' }), 402, { code: 'PT402', message: 'no', details: 'more', hint: 'try' }],
    [guest.rpc('refuse', { how: 'P0001' }), 400, { code: 'P0001', message: 'no' }],
    [guest.rpc('refuse', { how: '42501' }), 401, { code: '42501' }],
    [asha.rpc('refuse', { how: '42501' }), 403, { code: '42501' }],
  ];
  for (const [query, status, error] of cases) expect(await query).toMatchObject({ status, data: null, error });
});

describe('a stranger', () => {
  test('reads nothing that is not his, however he asks', async () => {
    const people = (columns = 'id') => guest.from('people').select(columns);
    // A hidden column must be refused wherever it is named and not just where it would be shown: a
    // filter or an order would reveal its content through which rows come and in what sequence.
    const asked: [string, Query][] = [
      ['a column', people('phone')],
      ['all columns', people('*')],
      ['a converted column', people('id,x:phone::int')],
      ['a column as JSON', people('phone->x')],
      ['a filter', people().eq('phone', '9810000001')],
      ['a filter in a group', people().or('id.is.null,phone.like.98*')],
      ['an order', people().order('phone')],
      ['a group', people('phone,count()')],
      ['an embedded column', goods('people!seller_id(phone)')],
      ['an embedded filter', goods('id,people!seller_id!inner(id)').eq('people.phone', '9810000001')],
      ['an embedded order', goods('id,people!seller_id(id)').order('people(phone)')],
      ['what a change returns', asha.from('people').update({ name: 'Asha' }).eq('id', ASHA).select('phone')],
      ['what a change looks for', asha.from('people').update({ name: 'Asha' }).eq('phone', '9810000001')],
      ['a closed table', guest.from('secrets').select()],
      ['the size of a closed table', guest.from('secrets').select('*', { head: true, count: 'exact' })],
      ['a closed procedure', guest.rpc('restricted')],
    ];
    for (const [what, query] of asked) {
      const { data, count, status, error } = await query;
      // `what` stands on both sides so that a failure names the case. The count must be null as
      // well, since a number alone would tell something about a closed table.
      expect([what, data, count, status >= 400 && status < 500], JSON.stringify(error)).toEqual([
        what,
        null,
        null,
        true,
      ]);
      // The reply to a `head` request has no body to read a code from, so that case is left out.
      // It is recognised by the start of its name in the list above, which has to stay in step.
      if (error && !what.startsWith('the size'))
        expect([what, error]).toEqual([what, expect.objectContaining({ code: '42501' })]);
    }
  });

  test('changes nothing that is not his', async () => {
    const before = await sql('select * from public.goods order by id');
    // Rows of others are invisible to a change or a deletion: the request succeeds and touches
    // nothing. Storing a row in another's name, further down, is an error.
    expect(await data(ravi.from('goods').update({ price: 1 }).eq('seller_id', ASHA).select('id'))).toEqual([]);
    expect(await data(ravi.from('goods').delete().eq('id', 1).select('id'))).toEqual([]);
    const refused = { status: 403, error: { code: '42501' } };
    expect(await ravi.from('goods').insert({ seller_id: ASHA, title: 'Fake' })).toMatchObject(refused);
    expect(await ravi.from('goods').update({ seller_id: ASHA }).eq('id', 3)).toMatchObject(refused);
    // The new row would be his own, but the one it collides with is not, so overwriting must be
    // refused too.
    const over = { id: 1, seller_id: RAVI, title: 'Mine now' };
    expect(await ravi.from('goods').upsert(over)).toMatchObject(refused);
    expect(await guest.from('goods').upsert(over)).toMatchObject({ status: 401, error: { code: '42501' } });
    // The row is her own; the refusal concerns the column.
    expect(await asha.from('people').update({ phone: '1' }).eq('id', ASHA)).toMatchObject(refused);
    expect(await sql('select * from public.goods order by id')).toEqual(before);
  });

  test('stays himself among many who ask at once, also after failures', async () => {
    const callers: [Client, string][] = [
      [guest, 'anon '],
      [asha, `authenticated ${ASHA}`],
      [ravi, `authenticated ${RAVI}`],
      [operator, 'service_role '],
    ];
    // The inner functions start as soon as they are made, so 15 rounds of 4 callers with 3
    // requests each, 180 in all, are under way before the first reply is awaited.
    const rounds = Array.from({ length: 15 }, () =>
      callers.map(async ([client, name]) => {
        const failing = client.from('goods').insert({ id: 1, seller_id: ASHA, title: '' }).select().single();
        // `failing` was only built above and is sent here, together with the other two. Requests
        // that fail thus run among those that ask who the caller is, and a role left behind by one
        // would show in the name of another.
        const [known, refused] = await Promise.all([
          client.rpc('whoami'),
          failing,
          client.from('goods').select('nothing'),
        ]);
        expect([known.data, refused.data]).toEqual([name, null]);
      }),
    );
    await Promise.all(rounds.flat());
    // After all this the database's own access is still `postgres`, so no caller's role has stuck
    // to it.
    expect(await backend.db.query('select current_user as name')).toMatchObject({ rows: [{ name: 'postgres' }] });
  });
});

describe('whatever is sent', () => {
  // Each text means something in some layer it passes through: quotes and backslashes, a
  // placeholder, the notation of arrays and records, the filter language, the word null, the
  // wildcards of patterns, white space at the edges and within, and letters beyond ASCII.
  const texts = [
    `'; drop table public.labels; --`,
    `"); drop table public.labels; --`,
    `\\'; drop table public.labels; --`,
    '\\',
    '"',
    `'`,
    '$1',
    '{"a"}',
    '(a,b).c',
    'eq.1',
    'not.is.null',
    'null',
    '%_*',
    ' spaces ',
    'line\nbreak\ttab',
    'हिन्दी ₹ 😀',
  ];

  test('a value stays a value', async () => {
    await operator.from('labels').insert(texts.map((name, i) => ({ id: 100 + i, name })));
    const labels = () => guest.from('labels').select('name').gte('id', 100);
    for (const text of texts) {
      // In a group or a list, commas and brackets separate, so the text goes in quotes with a
      // backslash before each quote and backslash: `{"a"}` becomes `"{\"a\"}"`.
      const quoted = `"${text.replace(/["\\]/g, '\\$&')}"`;
      const found = [{ name: text }];
      expect(await data(labels().eq('name', text))).toEqual(found);
      // No label has the id 0. The second condition is there so that the text is followed by a
      // comma and more.
      expect(await data(labels().or(`name.eq.${quoted},id.eq.0`))).toEqual(found);
      expect(await data(labels().filter('name', 'in', `(${quoted})`))).toEqual(found);
      expect(await data(guest.rpc('describe', { thing: text }))).toBe(`text ${text}`);
      // Writes the name the row already has, so the text is both stored and compared with, and the
      // later texts still find their rows.
      expect(await data(operator.from('labels').update({ name: text }).eq('name', text).select('name'))).toEqual(found);
    }
    // As many rows go as were inserted, so none was lost or added on the way.
    expect(await data(operator.from('labels').delete().gte('id', 100).select('id'))).toHaveLength(texts.length);
  });

  test('a name stays a name', async () => {
    const before = await sql('select * from public.labels');
    for (const text of texts) {
      // Encoded for the address, so that the text reaches the parser whole, once in quotes and
      // once bare.
      const name = encodeURIComponent(`"${text.replace(/["\\]/g, '\\$&')}"`);
      const plain = encodeURIComponent(text);
      // One path for each place where a request can carry a name or something read like one. With
      // the four writes below that makes 16 requests per form, 32 per text and 512 in all.
      const paths = [name, plain].flatMap((word) => [
        `labels?select=${word}`,
        `labels?select=id,${word}:id,name-%3E${word}`,
        `labels?select=labels!${word}(id)`,
        `labels?${word}=eq.1`,
        `labels?name-%3E%3E${word}=eq.1`,
        `labels?or=(${word}.eq.1)`,
        `labels?order=${word}`,
        `labels?name=fts(${word}).x`,
        `labels?limit=${word}`,
        `rpc/${word}`,
        `rpc/add?${word}=1`,
        word,
      ]);
      const writes = [name, plain].flatMap((word) => [
        ['POST', `labels?columns=id,${word}`],
        ['POST', `labels?on_conflict=${word}`],
        ['PATCH', `labels?${word}=eq.1`],
        ['DELETE', `labels?${word}=eq.1`],
      ]);
      for (const [method, path] of [...paths.map((path) => ['GET', path]), ...writes]) {
        const headers = { apikey: backend.secretKey, prefer: 'resolution=merge-duplicates' };
        // `fetch` does not accept a body with GET. The name 'changed' would show up in the last
        // comparison if a write slipped through because its filter was misread.
        const body = method === 'POST' || method === 'PATCH' ? '{"id":1,"name":"changed"}' : undefined;
        // Reading JSON also fails on an empty reply, which a successful write without `return`
        // wishes would give. A list of rows has no `code` and passes.
        const answer = await (await fetch(`${backend.url}/rest/v1/${path}`, { method, headers, body })).json();
        // A syntax error would mean that the text had become a part of the statement.
        expect([method, path, answer.code]).not.toEqual([method, path, expect.stringMatching(/42601|unexpected/)]);
      }
    }
    expect(await sql('select * from public.labels')).toEqual(before);
  });

  test('bytes that would end a text early are refused', async () => {
    // The byte stands in a selection, a value and the path itself. `readRequest` looks at the
    // whole address before it reads the query, so the three get the same answer.
    for (const path of ['labels?select=id%00', 'labels?name=eq.%00', 'rpc/add%00']) {
      const response = await fetch(`${backend.url}/rest/v1/${path}`, { headers: { apikey: backend.publicKey } });
      expect([response.status, await response.json()]).toEqual([400, expect.objectContaining({ code: '22021' })]);
    }
  });
});

test('a changed schema is known once the database says so, or said so unheard', async () => {
  const kept = () => guest.from('labels_1').select('id').eq('id', 1);
  expect(await data(kept())).toEqual([{ id: 1 }]);
  // Nothing tells the backend of this change. The same question as before has the same `shape`, so
  // an answer prepared for the numeric `id` must not be used for the one that is now text. The
  // column stays text, so tests that need it as a number have to come earlier.
  await sql(`
    alter table public.labels_1 alter id type text;
    create table public.later (id int primary key, label_id int references public.labels);
    insert into public.later values (1, 2)`);
  expect(await data(kept())).toEqual([{ id: '1' }]);
  const later = () => guest.from('later').select('id,labels(name)');
  // A table made since the schema was read is unknown until the notice below.
  expect(await later()).toMatchObject({ error: { code: 'PGRST205' } });
  await sql(`notify pgrst, 'reload schema'`);
  // The notice arrives on its own time, so the question is repeated until the answer fits.
  await vi.waitFor(async () => expect(await data(later())).toEqual([{ id: 1, labels: { name: 'cycles' } }]));

  // Makes a table without a notice and ends the connection that waits for notices, found by its
  // latest statement beginning with `listen`. The backend has to notice the loss and read the
  // schema again by itself, since a notice could have been missed meanwhile.
  await sql(`
    create table public.last (id int);
    select pg_terminate_backend(pid) from pg_stat_activity
      where datname = current_database() and query like 'listen%'`);
  await vi.waitFor(async () => expect(await data(guest.from('last').select())).toEqual([]));
});

test('what only half reads as a filter is an argument, and leaves the plan as it was for others', async () => {
  const described = async (thing: string) =>
    (await fetch(`${backend.url}/rest/v1/rpc/describe?thing=${encodeURIComponent(thing)}`)).json();
  // It begins like a list, so 'a' may already be among the values when the rest fails.
  // `testOrNothing` cuts the list back to its former length, and the whole text then becomes value
  // 1.
  expect(await described('in.(a)b')).toBe('text in.(a)b');
  // Has the same `shape` as the request before, '?' for `thing`, and so shares its plan. Had 'a'
  // stayed in the list there, the plan would look for the argument at number 2, where this request
  // keeps its body.
  expect(await described('a lamp')).toBe('text a lamp');
});

test('a body with endless keys holds up nobody', async () => {
  // Were each looked up in a list of all, this would take minutes.
  const record = JSON.stringify(Object.fromEntries(Array.from({ length: 400_000 }, (_, n) => [`key${n}`, 1])));
  // It takes two records for `namesIn` to compare keys at all, and as they are equal it has to
  // look up all 400,000. The status matters less than that a reply comes within the test's time.
  const reply = await fetch(`${backend.url}/rest/v1/goods`, { method: 'POST', body: `[${record},${record}]` });
  expect(reply.status).toBe(400);
});
