/*
 * Starts one backend from the fixture directory and drives it through the real Supabase client,
 * with bare sockets and HTTP where a test needs them. Two signed-in people and a guest subscribe
 * first; then rows are written by SQL or messages are sent, and the arrays filled by the callbacks
 * are polled, because delivery is asynchronous. That something does not arrive is mostly shown by
 * a later event that does: once it is there, an exact comparison covers what came before. The
 * database stays the same from test to test, while channels joined through the helpers are ended
 * after each.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import { join } from 'node:path';
import {
  createClient,
  type RealtimeChannel,
  type RealtimeChannelOptions,
  type RealtimePostgresChangesPayload,
  type SupabaseClient,
} from '@supabase/supabase-js';
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import ws from 'ws';
import type { Row } from '../database';
import { PASSWORD, type TestBackend, testBackend } from '../testing';

type Client = Pick<SupabaseClient, 'channel' | 'removeChannel' | 'realtime'>;
type Wish = { event?: string; schema?: string; table?: string; filter?: string };
/**
 * The library's type is a union in which `new` or `old` may be an empty object, depending on the
 * event. The intersection lets the tests read columns from both without narrowing first.
 */
type Change = RealtimePostgresChangesPayload<Row> & { new: Row; old: Row };

let backend: TestBackend;
let asha: Client;
let bilal: Client;
let guest: Client;
const open: RealtimeChannel[] = [];

// The timers have to be replaced before the backend starts: an interval set earlier would run on
// the real clock, and `advanceTimersByTime` could not trigger the gateway's check.
beforeAll(async () => {
  // Only the gateway's regular look at its sockets goes by this clock.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.spyOn(console, 'warn').mockImplementation(() => {}); // the client's advice, and what some tests provoke
  backend = await testBackend({ definition: join(import.meta.dirname, 'fixture') });
  [asha, bilal, guest] = [await backend.as('asha@mail.test'), await backend.as('bilal@mail.test'), backend.guest()];
});
// `splice(0)` hands over the joined channels and empties the list in one go, so the next test
// starts without listeners left from this one.
afterEach(async () => {
  await Promise.all(open.splice(0).map((channel) => channel.unsubscribe()));
});
afterAll(() => backend.close());

/**
 * Goes straight to the backend's database and not through a client, so the tests see how rows
 * written elsewhere reach the subscribers.
 */
const run = (sql: string, values?: unknown[]) => backend.db.query(sql, values);

/**
 * Listeners must be on the channel before this is called. The channel is noted before it
 * subscribes, so it is cleaned up even when joining fails.
 */
function joined(channel: RealtimeChannel) {
  open.push(channel);
  return new Promise<RealtimeChannel>((done, fail) => {
    // The first status settles the promise. Later ones, such as the closing after a test, change
    // nothing, since a promise settles only once.
    channel.subscribe((status, error) => (status === 'SUBSCRIBED' ? done(channel) : fail(error ?? Error(status))));
  });
}

/**
 * Gives each channel a name of its own. Two joinings of the same topic over one socket would
 * replace each other, and some tests let one client listen twice.
 */
let topics = 0;

/** What a client hears of changed rows from now on. */
async function changes(client: Client, ...wishes: Wish[]) {
  // The caller gets this very array, and it goes on filling after the return. Tests therefore wait
  // on its content.
  const heard: Change[] = [];
  const channel = client.channel(`changes ${++topics}`);
  for (const wish of wishes) {
    // A wish overrides the defaults: `{ schema: '*' }` listens to every schema, while `{ table:
    // 'prices' }` means all events on that table in `public`.
    const all = { event: '*' as const, schema: 'public', ...(wish as { table: string }) };
    channel.on('postgres_changes', all, (change) => void heard.push(change as Change));
  }
  // Returning only after the join is confirmed matters, because a row written before that would
  // not be heard.
  await joined(channel);
  return heard;
}

/** What a client hears of messages on a topic from now on. */
async function messages(client: Client, topic: string, config: RealtimeChannelOptions['config'] = {}) {
  const heard: unknown[] = [];
  const channel = client.channel(topic, { config });
  // Event and payload are kept as a pair, so one comparison checks names, contents and order
  // together.
  channel.on('broadcast', { event: '*' }, ({ event, payload }) => void heard.push([event, payload]));
  return { heard, channel: await joined(channel) };
}

describe('changed rows', () => {
  const bodies = (heard: Change[]) => heard.map((change) => change.new.body);

  test('reach those who may read them, and nobody else', async () => {
    const hers = await changes(asha, { table: 'messages' });
    const his = await changes(bilal, { table: 'messages' });
    const guests = await changes(guest, { schema: '*' });
    await run(
      `insert into messages (reader, body) values ('asha@mail.test', 'for asha'), ('bilal@mail.test', 'for bilal')`,
    );
    // This row is readable by all three and written last. When it has arrived, the lists also
    // prove that nobody was sent a row meant for another.
    await run(`insert into messages (reader, body) values ('all', 'for all')`);
    await vi.waitFor(() => {
      expect(bodies(hers)).toEqual(['for asha', 'for all']);
      expect(bodies(his)).toEqual(['for bilal', 'for all']);
      expect(bodies(guests)).toEqual(['for all']);
    });
    // The fields not named in the insert show that column defaults are delivered too, and that
    // numbers and times arrive in JSON form.
    expect(hers[0]).toMatchObject({
      eventType: 'INSERT',
      schema: 'public',
      table: 'messages',
      new: { id: expect.any(Number), reader: 'asha@mail.test', cost: 0, sent_at: '2026-01-01T00:00:00+00:00' },
      old: {},
      errors: null,
    });
  });

  test('a row taken from somebody is not shown to him once more; of a deleted one only the key is told', async () => {
    const { rows } = await run(`insert into messages (reader, body) values ('bilal@mail.test', 'first') returning id`);
    const { id } = rows[0] as Row;
    // He subscribes after the insert, so the row was his before he began to listen and 'first' is
    // not among what he hears.
    const his = await changes(bilal, { table: 'messages' });
    // The row leaves him here and comes back with the next statement. The text it had in between
    // must not reach him, not even as an old value.
    await run(`update messages set reader = 'asha@mail.test', body = 'secret' where id = $1`, [id]);
    await run(`update messages set reader = 'bilal@mail.test', body = 'second' where id = $1`, [id]);
    await run('delete from messages where id = $1', [id]);
    await vi.waitFor(() => expect(his.at(-1)).toMatchObject({ eventType: 'DELETE', new: {}, old: { id } }));
    // Searching the serialised list covers `new`, `old` and every other field of all changes at
    // once.
    expect(JSON.stringify(his)).not.toContain('secret');
    expect(Object.keys(his.at(-1)?.old ?? {})).toEqual(['id']);
  });

  test('bring the address of an uploaded file as the reader knows this computer', async () => {
    const hers = await changes(asha, { table: 'messages' });
    // The stored address has another origin than the one the reader connected to. The gateway puts
    // the reader's own origin in when it sends the text.
    await run(`insert into messages (reader, body) values ('all', 'http://localhost:1/files/a.jpg')`);
    await vi.waitFor(() => expect(bodies(hers)).toEqual([`${backend.url}/files/a.jpg`]));
  });

  test('hidden columns stay hidden, also from a filter', async () => {
    const hers = await changes(asha, { event: 'UPDATE', table: 'profiles', filter: 'name=eq.asha' });
    // The second wish is the marker: the row in `prices` is written after the profiles are
    // updated, so if it is the only thing heard, the filter on the phone number gave nothing away.
    const spied = await changes(bilal, { table: 'profiles', filter: 'phone=eq.+91 98765 43210' }, { table: 'prices' });
    // Setting a column to itself still counts as an update in Postgres, so every profile changes
    // without new data.
    await run(`update profiles set phone = phone`);
    await run(`insert into prices values ('corner', 'tea', 10)`);
    await vi.waitFor(() => expect([hers.length, spied.length]).toEqual([1, 1]));
    // An exact comparison, so a phone number among the columns would fail the test.
    expect(hers[0]?.new).toEqual({ id: '00000000-0000-0000-0000-00000000000a', name: 'asha' });
    expect(spied[0]?.table).toBe('prices');
  });

  // The rows cost 2, 10, 11 and 100, which tells numbers from text: as text, '2' would not be
  // below '10'. `10.0` equals 10, and 05:30 at +05:30 is midnight UTC, the default time of a, b
  // and c, so only d is later. A comma outside quotes joins conditions that must both hold; inside
  // quotes it belongs to the value, as in `a, "b"`.
  test.each([
    ['kind=eq.photo', ['b', 'd']],
    ['kind=neq.photo', ['a', 'c']],
    ['cost=lt.10', ['a']],
    ['cost=lte.10.0', ['a', 'b']],
    ['cost=gt.10', ['c', 'd']],
    ['cost=gte.10', ['b', 'c', 'd']],
    ['kind=in.(photo,"a, \\"b\\"")', ['b', 'c', 'd']],
    ['sent_at=gt.2026-01-01T05:30:00+05:30', ['d']],
    ['kind=eq.photo,cost=gt.10', ['d']],
    ['kind=eq."a, \\"b\\""', ['c']],
  ])('filter %s', async (filter, expected) => {
    const heard = await changes(asha, { table: 'messages', filter });
    // The unfiltered listener shows when all four rows have gone out. Without it, an expected row
    // that is missing could not be told from one still on its way.
    const all = await changes(asha, { table: 'messages' });
    await run(`insert into messages (reader, body, kind, cost, sent_at) values
      ('all', 'a', 'text', 2, default), ('all', 'b', 'photo', 10, default),
      ('all', 'c', 'a, "b"', 11, default), ('all', 'd', 'photo', 100, '2026-01-02')`);
    await vi.waitFor(() => expect(all).toHaveLength(4));
    expect(bodies(heard)).toEqual(expected);
  });

  test('listeners of one channel hear their own events only', async () => {
    // Two rows go in, so `insert` becomes 2. The update counts for neither listener, and of the
    // two deletions only rice passes the filter, so `removal` ends at 1.
    const heard = { insert: 0, removal: 0 };
    const channel = guest.channel('events');
    const on = { schema: 'public', table: 'prices' };
    channel.on('postgres_changes', { ...on, event: 'INSERT' }, () => heard.insert++);
    channel.on('postgres_changes', { ...on, event: 'DELETE', filter: 'item=eq.rice' }, () => heard.removal++);
    await joined(channel);
    await run(`insert into prices values ('market', 'rice', 50), ('market', 'dal', 90)`);
    await run(`update prices set price = price + 1`);
    // Waiting here checks that the inserts were counted before the deletion adds its own events.
    await vi.waitFor(() => expect(heard.insert).toBe(2));
    await run(`delete from prices where shop = 'market'`);
    await vi.waitFor(() => expect(heard).toEqual({ insert: 2, removal: 1 }));
  });

  test('old values come where the table keeps them and everybody may read it', async () => {
    const heard = await changes(guest, { table: 'prices' });
    await run(`insert into prices values ('bazaar', 'salt', 20)`);
    await vi.waitFor(() => expect(heard).toHaveLength(1));
    // Both columns change, so the old row can only be right if the earlier values were kept in
    // full and not just the key.
    await run(`update prices set item = 'sugar', price = 40 where shop = 'bazaar'`);
    await vi.waitFor(() => expect(heard).toHaveLength(2));
    expect(heard[1]).toMatchObject({
      old: { shop: 'bazaar', item: 'salt', price: 20 },
      new: { shop: 'bazaar', item: 'sugar', price: 40 },
    });
  });

  test('large rows and many at once arrive whole and in order', async () => {
    const heard = await changes(asha, { table: 'messages' });
    // The word has six UTF-16 units, so 2000 repetitions give a length of 12,000, but three bytes
    // each in UTF-8 make 36,000 bytes a row. Text cut inside a character would show. `cost` holds
    // the row's number, from which the order is checked.
    await run(
      `insert into messages (reader, cost, body) select 'all', n, repeat('नमस्ते', 2000) from generate_series(1, 1200) n`,
    );
    await vi.waitFor(() => expect(heard).toHaveLength(1200));
    expect(heard.map((change) => change.new.cost)).toEqual(Array.from({ length: 1200 }, (_, i) => i + 1));
    expect(heard[0]?.new.body).toHaveLength(12_000);
  });

  test.each([
    ['a table that is not published', { table: 'secrets' }],
    ['a column that is not there', { table: 'messages', filter: 'colour=eq.red' }],
    ['a value of another type', { table: 'messages', filter: 'id=eq.red' }],
    ['an unknown comparison', { table: 'messages', filter: 'id=near.5' }],
  ])('the client is told why nothing will come: %s', async (_, wish) => {
    const told: Row[] = [];
    const channel = asha.channel(`vain ${++topics}`);
    channel.on('postgres_changes', { event: '*', schema: 'public', ...wish }, () => {});
    // Joining succeeds although the wish is refused; the reason follows in a system message. Its
    // listener has to be there before the channel subscribes, as the message comes right after the
    // reply.
    await joined(channel.on('system', {}, (note) => void told.push(note)));
    await vi.waitFor(() => expect(told).toMatchObject([{ extension: 'postgres_changes', status: 'error' }]));
  });
});

describe('messages', () => {
  test('reach the others on the topic, and the sender if he wants', async () => {
    // With `ack` the result of `send` is the gateway's own answer. Without it, as for his channel,
    // `send` does not wait for one.
    const hers = await messages(asha, 'typing', { broadcast: { self: true, ack: true } });
    const his = await messages(bilal, 'typing');
    const elsewhere = await messages(guest, 'typing elsewhere');
    expect(await hers.channel.send({ type: 'broadcast', event: 'typing', payload: { typing: true } })).toBe('ok');
    await his.channel.send({ type: 'broadcast', event: 'typing', payload: { typing: false } });
    await vi.waitFor(() =>
      expect(hers.heard).toEqual([
        ['typing', { typing: true }],
        ['typing', { typing: false }],
      ]),
    );
    // His own message is missing here because he did not ask for `self`, while hers above contains
    // both.
    expect(his.heard).toEqual([['typing', { typing: true }]]);
    expect(elsewhere.heard).toEqual([]);
  });

  test('go without a socket too', async () => {
    const { heard } = await messages(bilal, 'a/b?');
    // This channel is never joined, so `send` falls back to HTTP. The slash and question mark in
    // the topic test that it survives being part of a path.
    const channel = guest.channel('a/b?');
    expect(await channel.send({ type: 'broadcast', event: 'old', payload: { way: 1 } })).toBe('ok');
    expect(await channel.httpSend('new way', { way: 2 })).toEqual({ success: true });
    // The byte 255 never occurs in UTF-8, so the payload would be damaged if it were treated as
    // text anywhere along the way.
    expect(await channel.httpSend('bytes', Uint8Array.of(1, 2, 255))).toEqual({ success: true });
    await vi.waitFor(() => expect(heard).toHaveLength(3));
    expect(heard).toEqual([
      ['old', { way: 1 }],
      ['new way', { way: 2 }],
      ['bytes', Uint8Array.of(1, 2, 255).buffer],
    ]);
  });

  test('pass between clients of both protocol versions', async () => {
    // This client speaks the older wire format and the other one the library's default, so each
    // message has to be written anew for its receiver.
    const old = createClient(backend.url, backend.publicKey, { realtime: { transport: ws as never, vsn: '1.0.0' } });
    const [his, hers] = [await messages(old, 'versions'), await messages(asha, 'versions')];
    await his.channel.send({ type: 'broadcast', event: 'from', payload: 1 });
    await hers.channel.send({ type: 'broadcast', event: 'from', payload: 2 });
    await vi.waitFor(() => expect([his.heard, hers.heard]).toEqual([[['from', 2]], [['from', 1]]]));
    // Changed rows take another way to the socket than messages do, so the older format is tried
    // with them as well.
    const seen = await changes(old, { table: 'prices' });
    await run(`insert into prices values ('old', 'phone', 1)`);
    await vi.waitFor(() => expect(seen).toHaveLength(1));
  });
});

describe('private channels', () => {
  // `ack` is needed for the results below: only then does `send` report 'ok' or 'error' as the
  // gateway decided.
  const hidden = { private: true, broadcast: { ack: true } };

  test('open for those whom a policy lets in, and carry what those may say who may speak', async () => {
    // Reading is decided at the joining, so the promise of `joined` fails with the gateway's
    // reason.
    await expect(messages(bilal, 'room:asha@mail.test', hidden)).rejects.toThrow('Unauthorized');
    await expect(messages(guest, 'room:asha@mail.test', hidden)).rejects.toThrow('Unauthorized');
    const hers = await messages(asha, 'room:asha@mail.test', hidden);
    const other = createClient(backend.url, backend.publicKey, { realtime: { transport: ws as never } });
    expect(await hers.channel.send({ type: 'broadcast', event: 'hello', payload: {} })).toBe('ok');
    // A public channel of the same name is another one.
    const outside = await messages(other, 'room:asha@mail.test');
    await outside.channel.send({ type: 'broadcast', event: 'intrusion', payload: {} });
    // Over HTTP there is no joining that could refuse him, so the right to write is checked for
    // the request itself.
    await expect(bilal.channel('room:asha@mail.test', { config: hidden }).httpSend('intrusion', {})).rejects.toThrow(
      'permissions',
    );

    // Both may listen in the hall, but she may not speak there: the joining succeeds and only the
    // sending below is answered with 'error'.
    const [speaker, listener] = [await messages(asha, 'hall', hidden), await messages(bilal, 'hall', hidden)];
    expect(await speaker.channel.send({ type: 'broadcast', event: 'forbidden', payload: {} })).toBe('error');
    // Sent from the database, a message needs no speaker with rights on the channel. Each of the
    // two must reach its own room only.
    await run(
      `select realtime.send('{"n": 1}', 'news', 'hall'), realtime.send('{"n": 2}', 'news', 'room:asha@mail.test')`,
    );
    // One message each: her own 'hello' is not echoed, and neither the intrusions nor the
    // forbidden message got through.
    await vi.waitFor(() => expect([hers.heard.length, listener.heard.length]).toEqual([1, 1]));
    expect(hers.heard).toMatchObject([['news', { n: 2 }]]);
    expect(listener.heard).toMatchObject([['news', { n: 1 }]]);
    expect(outside.heard).toEqual([]);
  });

  test('a large message from the database arrives whole', async () => {
    const { heard } = await messages(guest, 'public news');
    // The gateway is told only the id of the stored message and reads the payload from the table,
    // so the notification stays small. The last argument makes it public, which a guest can hear.
    await run(`select realtime.send(jsonb_build_object('text', repeat('x', 100000)), 'news', 'public news', false)`);
    await vi.waitFor(() => expect(heard).toMatchObject([['news', { text: 'x'.repeat(100_000) }]]));
  });
});

test('presence shows who is there, from coming to going', async () => {
  // Reduces the state to moods by person, such as `{ asha: ['calm'] }`. The list would show two
  // moods if an old one were not taken away.
  const names = (channel: RealtimeChannel) =>
    Object.fromEntries(
      Object.entries(channel.presenceState<{ mood: string }>()).map(([key, all]) => [key, all.map((p) => p.mood)]),
    );
  // The empty listener is what makes the client ask for presence; the gateway sends it only to
  // channels that want it.
  const present = async (client: Client, key: string) => {
    const channel = client.channel('here', { config: { presence: { key } } });
    return joined(channel.on('presence', { event: 'sync' }, () => {}));
  };
  const hers = await present(asha, 'asha');
  // She shows herself before he joins, so he learns of her from the state sent on entering, while
  // she learns of him from a difference.
  expect(await hers.track({ mood: 'calm' })).toBe('ok');
  const his = await present(bilal, 'bilal');
  await his.track({ mood: 'glad' });
  for (const channel of [hers, his])
    await vi.waitFor(() => expect(names(channel)).toEqual({ asha: ['calm'], bilal: ['glad'] }));
  await hers.track({ mood: 'busy' });
  await vi.waitFor(() => expect(names(his)).toEqual({ asha: ['busy'], bilal: ['glad'] }));
  // He stays joined and is only no longer shown, so he can come back without a new joining.
  await his.untrack();
  await vi.waitFor(() => expect(names(hers)).toEqual({ asha: ['busy'] }));
  await his.track({ mood: 'back' });
  await vi.waitFor(() => expect(names(hers)).toHaveProperty('bilal'));
  // The socket goes without a word about the channel. The gateway has to take him out of the room
  // when the connection closes.
  await bilal.realtime.disconnect();
  await vi.waitFor(() => expect(names(hers)).toEqual({ asha: ['busy'] }));
});

describe('a token', () => {
  test('that is renewed changes what its channel hears', async () => {
    const client = createClient(backend.url, backend.publicKey, { realtime: { transport: ws as never } });
    const heard = await changes(client, { table: 'messages' });
    await client.auth.signInWithPassword({ email: 'bilal@mail.test', password: PASSWORD });
    // Nothing tells the test when the new token has taken effect, and rows written earlier are not
    // delivered afterwards. So a new row is written at each attempt until one is heard.
    await vi.waitFor(async () => {
      await run(`insert into messages (reader, body) values ('bilal@mail.test', 'welcome')`);
      expect(heard).not.toEqual([]);
    });
  });

  test('that has run out closes its channel', async () => {
    const channel = asha.channel('late');
    const states: string[] = [];
    const heard: Change[] = [];
    channel.on(
      'postgres_changes',
      { event: '*', schema: 'public', table: 'prices' },
      (change) => void heard.push(change as Change),
    );
    // Subscribes directly because this test needs every status, whereas `joined` looks at the
    // first alone.
    channel.subscribe((state) => void states.push(state));
    await vi.waitFor(() => expect(states).toEqual(['SUBSCRIBED']));
    const others = await changes(guest, { table: 'prices' });
    const now = Date.now();
    // The gateway compares the token's end with `Date.now`, so moving it a day ahead lets her
    // token run out without waiting.
    const clock = vi.spyOn(Date, 'now').mockReturnValue(now + 24 * 3600 * 1000);
    // The row comes after the token's end but before the regular check. The guest's copy shows
    // that it was sent out, and her list must stay empty nevertheless.
    await run(`insert into prices values ('late', 'shop', 1)`);
    await vi.waitFor(() => expect(others).toHaveLength(1));
    // One round of the gateway's check, which finds the token expired and closes the channel.
    vi.advanceTimersByTime(30_000);
    await vi.waitFor(() => expect(states).toEqual(['SUBSCRIBED', 'CLOSED']));
    clock.mockRestore();
    expect(heard).toEqual([]);
  });
});

describe('a socket', () => {
  // As long as the gateway's interval, so each call runs its check once.
  const look = () => vi.advanceTimersByTime(30_000);

  test('that answers no more is let go', async () => {
    const address = `${backend.url.replace('http', 'ws')}/realtime/v1/websocket?apikey=${backend.publicKey}`;
    // Without `autoPong` the first socket stays open but leaves pings unanswered, like a computer
    // that has vanished from the network.
    const [dead, living] = [new ws(address, { autoPong: false }), new ws(address)];
    const closed = new Promise((done) => dead.on('close', done));
    await Promise.all([dead, living].map((socket) => new Promise((done) => socket.on('open', done))));
    const asked = new Promise((done) => living.on('ping', done));
    // Both count as alive at first, so this round only asks them. The next one ends whoever has
    // not answered.
    look();
    await asked;
    // The answer to this comes after the gateway has seen the answer to its question.
    const answered = new Promise((done) => living.on('message', done));
    living.send(JSON.stringify([null, '1', 'phoenix', 'heartbeat', {}]));
    await answered;
    look();
    await closed;
    expect(living.readyState).toBe(ws.OPEN);
    living.close();
  });

  test('needs a key of this backend', async () => {
    const address = `${backend.url.replace('http', 'ws')}/realtime/v1/websocket?apikey=made.up.key`;
    // The refusal comes before there is a web socket, so the `ws` client reports the HTTP status
    // in an error.
    const refused = new Promise((done) => new ws(address).on('error', ({ message }) => done(message)));
    expect(await refused).toContain('401');
  });

  test('needs an address that can be read; any other harms nobody', async () => {
    // A plain request that asks for an upgrade, because a web socket client might not let such a
    // path through. The gateway must answer it and not fail on it.
    const asking = get(backend.url, { path: '//', headers: { connection: 'upgrade', upgrade: 'websocket' } });
    const [response] = await once(asking, 'response');
    expect(response.statusCode).toBe(401);
  });
});
