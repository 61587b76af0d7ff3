import { randomUUID } from 'node:crypto';
import type { Database } from './database';
import { type Call, Refusal, type Service } from './http';

export type Push = {
  to: string;
  title: string;
  body: string;
  data: Record<string, unknown>;
  channelId: string;
  priority: string;
  ttl: number;
};

/** What the stand-in is told to do wrong, by `POST /mailbox/pushes/trouble`. Each telling replaces the one before. */
export type PushTrouble = {
  /** Tokens that their tickets call `DeviceNotRegistered`. */
  refuse?: string[];
  /** Tokens that are accepted, and called so only by their receipts. */
  refuseInReceipt?: string[];
  /** All messages are accepted, and their receipts have this error, as with a wrong key: `InvalidCredentials`. */
  failInReceipt?: string;
  /** Tokens of another app: a request that holds one is refused as a whole. */
  foreign?: string[];
  /** So many requests fail, with `status` (503); 0 cuts the line. */
  failTimes?: number;
  status?: number;
  /** Requests without this access token are refused. */
  accessToken?: string;
};

const KEPT = 1000;
const MOST_A_REQUEST = 100;

const refusal = (status: number, code: string, message: string) => new Refusal(status, { errors: [{ code, message }] });
const unregistered = (token: string) => ({
  status: 'error',
  message: `"${token}" is not a registered push notification recipient`,
  details: { error: 'DeviceNotRegistered' },
});

/** The accepted pushes, oldest first: all, or those to one token. */
export async function keptPushes(db: Database, to: string): Promise<(Push & { at: Date })[]> {
  const { rows } = await db.query(
    `select message, at from mailbox.pushes where $1 = '' or lower(message ->> 'to') = lower($1) order by id`,
    [to],
  );
  return rows.map(({ message, at }) => ({ ...message, at }));
}

/** Stands in for Expo's push service: `POST send` and `POST getReceipts`. `GET ?to=<token>` lists what it accepted. */
export function pushStandIn(db: Database): Service {
  let trouble: PushTrouble = {};

  async function send(messages: Push[]) {
    if (messages.length > MOST_A_REQUEST) throw refusal(400, 'PUSH_TOO_MANY_NOTIFICATIONS', 'At most 100 a request.');
    if (messages.some(({ to }) => typeof to !== 'string')) throw refusal(400, 'VALIDATION_ERROR', '"to" is required.');
    if (messages.some(({ to }) => trouble.foreign?.includes(to)))
      throw refusal(400, 'PUSH_TOO_MANY_EXPERIENCE_IDS', 'All messages of a request must be for the same project.');
    const tickets = messages.map((message) => ({
      message,
      id: trouble.refuse?.includes(message.to) ? null : randomUUID(),
    }));
    await db.query(
      `insert into mailbox.pushes (ticket, message)
       select id, message from jsonb_to_recordset($1) as sent (id uuid, message jsonb) where id is not null`,
      [JSON.stringify(tickets)],
    );
    await db.query('delete from mailbox.pushes where id <= (select max(id) from mailbox.pushes) - $1', [KEPT]);
    return tickets.map(({ id, message }) => (id ? { status: 'ok', id } : unregistered(message.to)));
  }

  async function receipts(ids: unknown) {
    if (!Array.isArray(ids)) throw refusal(400, 'VALIDATION_ERROR', '"ids" must be an array.');
    const { rows } = await db.query(
      `select ticket, message ->> 'to' as token from mailbox.pushes where ticket::text = any ($1)`,
      [ids],
    );
    const { failInReceipt: error } = trouble;
    const receiptFor = (token: string) => {
      if (trouble.refuseInReceipt?.includes(token)) return unregistered(token);
      return error ? { status: 'error', message: 'It could not be delivered.', details: { error } } : { status: 'ok' };
    };
    return Object.fromEntries(rows.map(({ ticket, token }) => [ticket, receiptFor(token)]));
  }

  function failIfTold(call: Call) {
    if (trouble.accessToken && call.header('authorization') !== `Bearer ${trouble.accessToken}`)
      throw refusal(401, 'UNAUTHORIZED', 'The access token is missing or wrong.');
    if (!trouble.failTimes) return;
    trouble.failTimes -= 1;
    if (trouble.status === 0) call.raw.socket.destroy();
    throw refusal(trouble.status || 503, 'UNAVAILABLE', 'The stand-in was told to fail.');
  }

  return async (call) => {
    if (call.method === 'GET') return { body: await keptPushes(db, call.url.searchParams.get('to') ?? '') };
    const [action] = call.path;
    const body = await call.json();
    if (action === 'trouble') {
      trouble = body;
      return { status: 204 };
    }
    failIfTold(call);
    if (action === 'send') return { body: { data: await send([body].flat()) } };
    if (action === 'getReceipts') return { body: { data: await receipts(body.ids) } };
    throw refusal(404, 'NOT_FOUND', 'There is no such address.');
  };
}
