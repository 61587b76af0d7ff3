import pg from 'pg';
import { admit, loginOf } from './callers';
import { type Result, type Row, Trip, toWire } from './trip';

export type { Result, Row };
export type Claims = { role: string; sub?: string; [claim: string]: unknown };
export type Run = (sql: string, values?: unknown[]) => Promise<Result>;

/** What a caller's statement runs under besides his role. `headers` are those of his request, as JSON. */
export type Setting = { readOnly?: boolean; headers?: string };

/** The one way from the gateway to PostgreSQL. */
export interface Database {
  url: string;
  /** Runs a statement as the owner: only for what the platform itself does, never for a caller's request. */
  query: Run;
  /** Runs `work` in one transaction with the caller's role and claims; a failure in it undoes everything. */
  as<T>(caller: Claims, work: (run: Run) => Promise<T>, setting?: Setting): Promise<T>;
  /** Runs one statement with the caller's role and claims, in a single round trip. */
  once(caller: Claims, sql: string, values?: unknown[], setting?: Setting): Promise<Result>;
  /** Hears what the database says on a channel; `missed` is told when something may have been said unheard. */
  listen(channel: string, heard: (payload: string) => void, missed?: () => void): Promise<void>;
  close(): Promise<void>;
}

const BECOME = {
  name: 'become',
  text: `select set_config('role', $1, true), set_config('request.jwt.claims', $2, true),
    set_config('transaction_read_only', $3, true), set_config('request.headers', $4, true),
    set_config('statement_timeout', $5, true)`,
};

/** Milliseconds after which a statement of each role is cut off. */
export type TimeLimits = { anon: number; authenticated: number; service_role: number };
export const HOSTED_TIME_LIMITS: TimeLimits = { anon: 3000, authenticated: 8000, service_role: 8000 };

// Numbers that a hosted project's JSON shows as numbers; JSON itself is left as text where a caller asks for text.
const types = new pg.TypeOverrides();
types.setTypeParser(pg.types.builtins.INT8, Number);
types.setTypeParser(pg.types.builtins.NUMERIC, Number);

function poolOf(url: string, connections: number) {
  // Pipelined, the four statements of a transaction travel together instead of waiting for one another.
  const pool = new pg.Pool({
    connectionString: url,
    max: connections,
    types,
    pipeline: true,
    // Names without a schema, and days, mean the same as on a hosted project.
    options: '-c search_path=public,extensions -c timezone=UTC',
  } as pg.PoolConfig);
  pool.on('error', () => {}); // an idle connection that broke is replaced by the pool at the next request
  pool.on('connect', (client) => {
    client.on('error', () => {}); // what it was doing fails by itself
  });
  return pool;
}

export function connect(url: string, { connections = 10, timeLimits = HOSTED_TIME_LIMITS } = {}): Database {
  const owner = poolOf(url, connections);
  const login = loginOf(url);
  const callers = poolOf(login.href, connections);
  callers.on('connect', (client) => {
    client.query({ ...BECOME, values: ['none', '', 'off', '', '0'] }).catch(() => {}); // prepares it
  });
  let admitted: Promise<void> | undefined;
  async function connection() {
    admitted ??= admit(callers, owner, login);
    try {
      await admitted;
      return await callers.connect();
    } catch (error) {
      admitted = undefined;
      throw error;
    }
  }

  // A caller's claims are one object for as long as the token is known.
  const written = new WeakMap<Claims, string>();
  const becoming = (caller: Claims, { readOnly = false, headers = '' }: Setting = {}) => {
    let claims = written.get(caller);
    if (claims === undefined) {
      claims = JSON.stringify(caller);
      written.set(caller, claims);
    }
    const limit = `${timeLimits[caller.role as keyof TimeLimits]}`;
    return { ...BECOME, values: [caller.role, claims, readOnly ? 'on' : 'off', headers, limit] };
  };
  const known = ({ role }: Claims) => {
    if (!Object.hasOwn(timeLimits, role))
      throw Object.assign(new Error(`role "${role}" does not exist`), { code: '22023' });
  };

  async function as<T>(caller: Claims, work: (run: Run) => Promise<T>, setting?: Setting): Promise<T> {
    known(caller);
    const client = await connection();
    try {
      const begun = Promise.all([client.query('begin'), client.query(becoming(caller, setting))]);
      // Waits for both, whatever happens: a statement of `work` that came after the rollback would run in the next caller's transaction.
      const [role, result] = await Promise.allSettled([begun, work((sql, values) => client.query(sql, values))]);
      if (role.status === 'rejected') throw role.reason;
      if (result.status === 'rejected') throw result.reason;
      await client.query('commit');
      return result.value;
    } catch (error) {
      await client.query('rollback').catch(() => {});
      throw error;
    } finally {
      client.release();
    }
  }

  async function once(caller: Claims, sql: string, values: unknown[] = [], setting?: Setting): Promise<Result> {
    known(caller);
    const first = becoming(caller, setting);
    const given = values.map(toWire);
    const client = await connection();
    return new Promise((resolve, reject) => {
      const send = (again: boolean) => {
        const trip = new Trip(first, sql, given, types, (error, result) => {
          // A statement that was prepared before the schema changed can fail for that alone.
          if (error && trip.reused && !again && /^(42(?!501)|0A)/.test(error.code ?? '')) return send(true);
          client.release();
          if (error) reject(error);
          else resolve(result);
        });
        client.query(trip as unknown as pg.Submittable);
      };
      send(false);
    });
  }

  const channels = new Map<string, { heard: (payload: string) => void; missed?: () => void }>();
  let ear: pg.Client | undefined;
  let closed = false;
  const listenTo = (channel: string) => ear?.query(`listen ${pg.escapeIdentifier(channel)}`);

  async function openEar() {
    ear = new pg.Client({ connectionString: url });
    ear.on('notification', (note) => channels.get(note.channel)?.heard(note.payload ?? ''));
    ear.on('error', () => {});
    ear.on('end', () => !closed && setTimeout(() => reopenEar().catch(() => {}), 500).unref());
    await ear.connect();
    for (const channel of channels.keys()) await listenTo(channel);
  }
  async function reopenEar() {
    await openEar();
    for (const { missed } of channels.values()) missed?.();
  }

  return {
    url,
    query: (sql, values) => owner.query(sql, values),
    as,
    once,
    async listen(channel, heard, missed) {
      channels.set(channel, { heard, missed });
      if (ear) await listenTo(channel);
      else await openEar();
    },
    async close() {
      closed = true;
      await ear?.end();
      await Promise.all([owner.end(), callers.end()]);
    },
  };
}
