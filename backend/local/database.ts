import pg from 'pg';

export type Claims = { role: string; sub?: string; [claim: string]: unknown };
// biome-ignore lint/suspicious/noExplicitAny: a row's columns are known only to the statement that asked for them
export type Row = Record<string, any>;
export type Run = (sql: string, values?: unknown[]) => Promise<{ rows: Row[]; rowCount: number | null }>;

/** The one way from the gateway to PostgreSQL. */
export interface Database {
  url: string;
  /** Runs a statement as the owner: only for what the platform itself does, never for a caller's request. */
  query: Run;
  /** Runs `work` in one transaction with the caller's role and claims; a failure in it undoes everything. */
  as<T>(caller: Claims, work: (run: Run) => Promise<T>): Promise<T>;
  /** Runs one statement with the caller's role and claims, in a single round trip. */
  once: (caller: Claims, sql: string, values?: unknown[]) => ReturnType<Run>;
  listen(channel: string, heard: (payload: string) => void): Promise<void>;
  close(): Promise<void>;
}

const BECOME = {
  name: 'become',
  text: `select set_config('role', $1, true), set_config('request.jwt.claims', $2, true)`,
};
const ROLES = new Set(['anon', 'authenticated', 'service_role']);

// Numbers that a hosted project's JSON shows as numbers; JSON itself is left as text where a caller asks for text.
const types = new pg.TypeOverrides();
types.setTypeParser(pg.types.builtins.INT8, Number);
types.setTypeParser(pg.types.builtins.NUMERIC, Number);

export function connect(url: string, { connections = 10 } = {}): Database {
  // Pipelined, the four statements of a transaction travel together instead of waiting for one another.
  const pool = new pg.Pool({ connectionString: url, max: connections, types, pipeline: true } as pg.PoolConfig);
  pool.on('error', () => {}); // an idle connection that broke is replaced by the pool at the next request
  let ear: pg.Client | undefined;
  const heard = new Map<string, (payload: string) => void>();

  const become = (client: pg.PoolClient, caller: Claims) =>
    client.query({ ...BECOME, values: [caller.role, JSON.stringify(caller)] });
  // Before anything is sent: what follows a role that was never taken would run as the owner.
  const known = ({ role }: Claims) => {
    if (!ROLES.has(role)) throw Object.assign(new Error(`role "${role}" does not exist`), { code: '22023' });
  };

  async function as<T>(caller: Claims, work: (run: Run) => Promise<T>): Promise<T> {
    known(caller);
    const client = await pool.connect();
    try {
      const begun = Promise.all([client.query('begin'), become(client, caller)]);
      // Waits for both, whatever happens: a statement of `work` that came after the rollback would run as the owner.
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

  async function once(caller: Claims, sql: string, values?: unknown[]) {
    known(caller);
    const client = await pool.connect();
    try {
      const [begun, became, result, committed] = await Promise.allSettled([
        client.query('begin'),
        become(client, caller),
        client.query(sql, values),
        client.query('commit'), // after a failure this is a rollback
      ]);
      for (const step of [begun, became, result, committed]) if (step.status === 'rejected') throw step.reason;
      return (result as PromiseFulfilledResult<pg.QueryResult>).value;
    } finally {
      client.release();
    }
  }

  return {
    url,
    query: (sql, values) => pool.query(sql, values),
    as,
    once,
    async listen(channel, hear) {
      if (!ear) {
        ear = new pg.Client({ connectionString: url });
        ear.on('notification', (note) => heard.get(note.channel)?.(note.payload ?? ''));
        ear.on('error', () => {});
        await ear.connect();
      }
      heard.set(channel, hear);
      await ear.query(`listen ${pg.escapeIdentifier(channel)}`);
    },
    async close() {
      await ear?.end();
      await pool.end();
    },
  };
}
