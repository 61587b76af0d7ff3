/*
 * Holds the open web sockets and the channels joined over them, and passes on changed rows,
 * messages and presence. What a socket sends is handled in order: a joining is checked against its
 * token, then the channel enters a room and counts for row changes as long as it stays in its
 * socket's map. Messages from sockets, from HTTP and from the database meet in the same rooms,
 * which call each channel's `send`. `start` must run before anything from the database arrives,
 * and `close` ends the timer and the connections.
 */
import { randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Context } from '../backend';
import type { Claims } from '../database';
import { addressOf, Refusal, type Service } from '../http';
import { withFilesAt } from '../uploads';
import { type Listener, readWish, rowChanges } from './changes';
import { type Member, openRooms, roomName } from './rooms';
import { decode, encode, type Message } from './wire';

/** One joining of a topic over one socket. */
type Channel = Listener & Member & { topic: string; joinRef: string | null; config: Config; rights: Rights };
/**
 * Sent by the client when it joins, and any field may be missing. By default a channel is public,
 * gets no echo and no acknowledgement, and shows no presence.
 */
type Config = {
  private?: boolean;
  broadcast?: { ack?: boolean; self?: boolean };
  presence?: { key?: string; enabled?: boolean };
  postgres_changes?: Record<string, string>[];
};
/**
 * The entries are event names, since `receive` looks up the incoming event itself in `write`.
 */
type Rights = { read: string[]; write: string[] };
/**
 * `key` is the token from the socket's address and serves when a message brings none. `channels`
 * is keyed by the full address, prefix included.
 */
type Socket = { key: string; alive: boolean; channels: Map<string, Channel>; send(message: Message): void };

const PREFIX = 'realtime:';
const EVERYTHING: Rights = { read: ['broadcast', 'presence'], write: ['broadcast', 'presence'] };
const LARGEST_MESSAGE = 3 * 1024 * 1024;
/** So many bytes may wait for a socket that doesn't take them. */
const LONGEST_QUEUE = 16 * 1024 * 1024;
/**
 * In milliseconds. A socket that falls silent right after a check is asked at the next and dropped
 * at the one after, so within about a minute.
 */
const CHECK_EVERY = 30_000;

/** Channels over web sockets: changed rows, messages between people, and who is there. */
export function openRealtime({ db, keys }: Context) {
  const server = new WebSocketServer({ noServer: true, maxPayload: LARGEST_MESSAGE });
  const sockets = new Map<WebSocket, Socket>();
  const rooms = openRooms();
  // Collected anew at each call, so a channel that has just joined or left counts at once.
  const channels = () => [...sockets.values()].flatMap((socket) => [...socket.channels.values()]);
  // Expired tokens are sorted out here too, because the regular check may come up to 30 seconds
  // late.
  const changes = rowChanges(db, () => channels().filter(({ claims }) => !expired(claims)));

  async function rightsOf(caller: Claims, topic: string): Promise<Rights> {
    const { rows } = await db.once(caller, 'select realtime.rights($1) as rights', [topic]);
    return rows[0]?.rights;
  }

  /** What a token opens on a channel; fails with the reason if it doesn't open it at all. */
  async function admit(token: string, topic: string, config: Config) {
    // Throws for a token it does not accept, so such a caller gets no further and the database is
    // not asked.
    const claims = keys.holderOf(token);
    const rights = config.private ? await rightsOf(claims, topic) : EVERYTHING;
    if (!rights.read.includes('broadcast'))
      throw new Error(`Unauthorized: You do not have permissions to read from this Channel topic: ${topic}`);
    const asked = config.postgres_changes ?? [];
    // One wish that cannot be read does not spoil the others. The id is the place in the client's
    // list: if the second of three fails, the others keep 1 and 3, matching the ids in the reply
    // to the joining.
    const read = await Promise.allSettled(asked.map((wish, i) => readWish(db, claims, wish, i + 1)));
    return {
      claims,
      rights,
      wishes: read.flatMap((wish) => (wish.status === 'fulfilled' ? [wish.value] : [])),
      problems: read.flatMap((wish) => (wish.status === 'rejected' ? [reasonOf(wish.reason)] : [])),
    };
  }

  /** Tells a client whether changed rows will come. */
  function tellWishes(channel: Channel, problems: string[]) {
    if (!channel.config.postgres_changes?.length) return;
    const problem = `Unable to subscribe to changes with given parameters: ${problems.join('; ')}`;
    if (problems.length) console.warn(`[realtime] ${channel.topic}: ${problem}`);
    channel.send('system', {
      extension: 'postgres_changes',
      status: problems.length ? 'error' : 'ok',
      message: problems.length ? problem : 'Subscribed to PostgreSQL',
      channel: channel.topic,
    });
  }

  async function join(socket: Socket, { topic: address, joinRef, payload }: Message, reply: Reply) {
    // A second joining of an address replaces the first, even if it is then refused.
    leave(socket, address);
    const topic = address.slice(PREFIX.length);
    const config: Config = payload.config ?? {};
    // A failure here leaves nothing behind, as the channel is stored only afterwards.
    const { problems, ...admitted } = await admit(payload.access_token ?? socket.key, topic, config);
    const channel: Channel = {
      ...admitted,
      topic,
      joinRef,
      config,
      room: roomName(topic, config.private),
      hearsItself: config.broadcast?.self ?? false,
      presence: { key: config.presence?.key || randomUUID(), wanted: config.presence?.enabled ?? false },
      // Bound to this joining's reference, by which the client tells its messages from those of an
      // earlier joining.
      send: (event, payload) => socket.send({ joinRef, ref: null, topic: address, event, payload }),
    };
    // From here on nothing is awaited, so no other event comes in between. The reply goes first
    // because entering the room may already send the presence state.
    socket.channels.set(address, channel);
    // Every wish is returned, even a refused one: the client compares this list with its own and
    // takes the ids from it.
    reply('ok', { postgres_changes: (config.postgres_changes ?? []).map((wish, i) => ({ ...wish, id: i + 1 })) });
    rooms.enter(channel);
    tellWishes(channel, problems);
  }

  function leave(socket: Socket, address: string) {
    const channel = socket.channels.get(address);
    // Comes before the removal from the map and tells the others in the room that he is gone.
    // Without a channel the whole function does nothing.
    if (channel) rooms.leave(channel);
    socket.channels.delete(address);
  }

  /** Ends a channel whose token opens it no longer. */
  function dismiss(socket: Socket, channel: Channel, message: string) {
    const { topic, joinRef } = channel;
    channel.send('system', { extension: 'system', status: 'error', message, channel: topic });
    // The reason has to be sent before this, since the client takes the channel as closed from
    // here on.
    socket.send({ joinRef, ref: joinRef, topic: PREFIX + topic, event: 'phx_close', payload: {} });
    leave(socket, PREFIX + topic);
  }

  async function receive(socket: Socket, message: Message) {
    const { topic, joinRef, ref, event, payload } = message;
    const reply: Reply = (status, response = {}) =>
      socket.send({ joinRef, ref, topic, event: 'phx_reply', payload: { status, response } });
    // Belongs to no channel, so it is answered before one is looked up.
    if (event === 'heartbeat') return reply('ok');
    // A refused joining is an answer to the client. If the error went further, `next` would close
    // the whole socket with its other channels.
    if (event === 'phx_join')
      return join(socket, message, reply).catch((error) => reply('error', { reason: reasonOf(error) }));

    const channel = socket.channels.get(topic);
    if (event === 'phx_leave') {
      leave(socket, topic);
      return reply('ok');
    }
    if (!channel) return reply('error', { reason: 'unmatched topic' });
    if (event === 'access_token') {
      // The rights are asked for again with the new token. They are written into the same object,
      // because the room and the socket's map both hold that one.
      return admit(payload.access_token ?? socket.key, channel.topic, channel.config).then(
        ({ problems, ...admitted }) => tellWishes(Object.assign(channel, admitted), problems),
        (error) => dismiss(socket, channel, reasonOf(error)),
      );
    }
    // Also stops unknown events: `foo` is not in `EVERYTHING.write`, so it is refused even on a
    // public channel.
    if (!channel.rights.write.includes(event)) return reply('error', { reason: 'Unauthorized' });
    if (event === 'broadcast') {
      rooms.broadcast(channel.room, { event: payload.event, payload: payload.payload }, channel);
      if (channel.config.broadcast?.ack) reply('ok');
    } else {
      // Anything but 'track' takes the member's presence away while the channel stays joined.
      rooms.present(channel, payload.event === 'track' ? payload.payload : undefined);
      reply('ok');
    }
  }

  function open(connection: WebSocket, key: string, { searchParams, origin }: URL) {
    const version = searchParams.get('vsn') ?? '';
    const socket: Socket = {
      key,
      alive: true,
      channels: new Map(),
      send(message) {
        // Looks at what is already waiting before adding more. A client that reads too slowly
        // loses its connection, so the memory it takes stays limited.
        if (connection.bufferedAmount > LONGEST_QUEUE) return connection.terminate();
        const sent = encode(version, message);
        // File addresses are adapted to the origin this client connected by; binary messages go
        // out unchanged.
        connection.send(typeof sent === 'string' ? withFilesAt(origin, sent) : sent);
      },
    };
    sockets.set(connection, socket);
    // One after the other: whatever follows a joining waits until its rights are known.
    let last = Promise.resolve();
    const next = (step: () => void | Promise<void>) => {
      // The catch turns a failure into a settled promise, so later steps still run, among them the
      // cleaning up after the close.
      last = last.then(step).catch((error) => {
        console.error('[realtime] a message could not be handled:', error);
        connection.close(1011);
      });
    };
    // Decoding happens inside the step, so data that cannot be read closes this socket and nothing
    // else.
    connection.on('message', (data, binary) => next(() => receive(socket, decode(data as Buffer, binary))));
    connection.on('pong', () => {
      socket.alive = true;
    });
    connection.on('error', () => {}); // the closing that follows tells all
    // Waits in the same queue: a joining still under way would otherwise store its channel after
    // the cleaning up and stay in the room.
    connection.on('close', () =>
      next(() => {
        for (const address of socket.channels.keys()) leave(socket, address);
        sockets.delete(connection);
      }),
    );
  }

  function check() {
    for (const [connection, socket] of sockets) {
      // `alive` is cleared at each round and set again by the pong, so a socket that is not alive
      // here left the last ping unanswered.
      if (!socket.alive) connection.terminate();
      socket.alive = false;
      connection.ping();
      for (const channel of socket.channels.values()) {
        if (expired(channel.claims)) dismiss(socket, channel, 'Access token has expired');
      }
    }
  }
  let checking: NodeJS.Timeout;
  // Messages are read one after the other in the order they were announced, although each needs a
  // query.
  let told = Promise.resolve();

  /** Passes on what `realtime.send` has stored. */
  async function tellMessage(id: string) {
    const { rows } = await db.query('select topic, event, payload, private from realtime.messages where id = $1', [id]);
    for (const { topic, event, payload, private: hidden } of rows)
      rooms.broadcast(roomName(topic, hidden), { event, payload, meta: { id } });
  }

  /** Messages sent without a socket. */
  const service: Service = async (call) => {
    // Two forms: a topic and an event in the path with the body as payload, or neither and a list
    // of messages in the body. The fourth part of the path is not looked at.
    const [api, kind, topic, , event] = call.path;
    if (call.method !== 'POST' || api !== 'api' || kind !== 'broadcast')
      throw new Refusal(404, { message: 'Not found' });
    const { caller } = call;
    const bytes = call.header('content-type') === 'application/octet-stream';
    const hidden = call.url.searchParams.get('private') === 'true';
    const messages = topic
      ? [{ topic, event, payload: bytes ? await call.bytes() : await call.json(), private: hidden }]
      : (await call.json()).messages;
    // Counted in UTF-8 bytes: 85 characters of three bytes make 255 and pass, 86 make 258 and
    // don't.
    const short = (text: unknown) => typeof text === 'string' && text && Buffer.byteLength(text) < 256;
    if (!Array.isArray(messages) || !messages.every((message) => short(message?.topic) && short(message.event)))
      throw new Refusal(422, { message: 'Each message needs a topic and an event.' });
    // All messages are checked before the first is sent, so one refusal keeps back the whole list.
    for (const { topic, private: hidden } of messages) {
      if (hidden && !(await rightsOf(caller, topic)).write.includes('broadcast'))
        throw new Refusal(403, { message: `You do not have permissions to write to this Channel topic: ${topic}` });
    }
    for (const { topic, event, payload, private: hidden } of messages)
      rooms.broadcast(roomName(topic, hidden), { event, payload });
    return { status: 202 };
  };

  return {
    service,
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      try {
        const address = addressOf(request);
        if (address.pathname !== '/realtime/v1/websocket') throw new Error('no such socket');
        const key = address.searchParams.get('apikey') ?? '';
        // Called only because it throws for a key it does not accept, before the connection
        // becomes a web socket.
        keys.holderOf(key);
        server.handleUpgrade(request, socket, head, (connection) => open(connection, key, address));
      } catch {
        // Without a listener, an error on this socket would be thrown and could end the process.
        socket.on('error', () => {});
        socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n');
      }
    },
    async start() {
      await db.listen('realtime_change', changes.hear);
      await db.listen('realtime_message', (id) => {
        // The catch belongs to each message, so one that fails does not hold up those after it.
        told = told
          .then(() => tellMessage(id))
          .catch((error) => console.error('[realtime] a message got lost:', error));
      });
      await db.query(`delete from realtime.messages where inserted_at < now() - interval '3 days'`);
      checking = setInterval(check, CHECK_EVERY);
    },
    close() {
      clearInterval(checking);
      for (const connection of sockets.keys()) connection.terminate();
      sockets.clear(); // what is still being read finds nobody to tell
    },
  };
}

type Reply = (status: 'ok' | 'error', response?: object) => void;

const expired = ({ exp }: Claims) => typeof exp === 'number' && exp * 1000 <= Date.now();

const reasonOf = (error: unknown) =>
  error instanceof Refusal ? String((error.body as { message?: string }).message) : String((error as Error).message);
