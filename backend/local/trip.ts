import pg from 'pg';

// biome-ignore lint/suspicious/noExplicitAny: a row's columns are known only to the statement that asked for them
export type Row = Record<string, any>;
export type Column = { name: string; dataTypeID: number; tableID: number; columnID: number };
export type Result = { rows: Row[]; rowCount: number | null; fields: Column[] };

/** What the driver lends to a query of one's own. */
type Connection = {
  stream: { cork(): void; uncork(): void };
  close(statement: { type: 'S'; name: string }): void;
  parse(statement: { name: string; text: string }): void;
  bind(portal: { statement: string; values: unknown[] }): void;
  describe(portal: { type: 'P' }): void;
  execute(): void;
  sync(): void;
};

/** A value as PostgreSQL reads it. */
export const toWire = (pg as unknown as { utils: { prepareValue(value: unknown): unknown } }).utils.prepareValue;

type Statement = { name: string; columns?: Column[]; parsers: ((text: string) => unknown)[] };
/** What each connection has prepared, by text, the oldest first. */
const prepared = new WeakMap<Connection, Map<string, Statement>>();
const MOST_PREPARED = 250;
let names = 0;

/**
 * A statement that travels to PostgreSQL in one message with the one that must come before it. Together they are a
 * transaction: if the first fails, the second is never run.
 */
export class Trip extends (pg.Query as unknown as new (text: string) => object) {
  /** PostgreSQL knew the statement from an earlier trip. */
  reused = true;
  private statement: Statement = { name: '', parsers: [] };
  private ahead = true;
  private outcome: Result = { rows: [], rowCount: null, fields: [] };

  constructor(
    private first: { name: string; values: unknown[] },
    private sql: string,
    private values: unknown[],
    private parsers: pg.CustomTypesConfig,
    private done: (error: pg.DatabaseError | null, result: Result) => void,
  ) {
    super('');
  }

  submit(connection: Connection) {
    const known = prepared.get(connection) ?? new Map<string, Statement>();
    prepared.set(connection, known);
    connection.stream.cork();
    connection.bind({ statement: this.first.name, values: this.first.values });
    connection.execute();
    this.statement = known.get(this.sql) ?? this.prepare(connection, known);
    connection.bind({ statement: this.statement.name, values: this.values });
    if (!this.statement.columns) connection.describe({ type: 'P' });
    connection.execute();
    connection.sync();
    connection.stream.uncork();
  }

  private prepare(connection: Connection, known: Map<string, Statement>) {
    this.reused = false;
    const [oldest] = known.keys();
    if (oldest !== undefined && known.size >= MOST_PREPARED) forget(connection, oldest);
    const statement: Statement = { name: `trip${++names}`, parsers: [] };
    known.set(this.sql, statement);
    connection.parse({ name: statement.name, text: this.sql });
    return statement;
  }

  handleRowDescription({ fields }: { fields: Column[] }) {
    this.statement.columns = fields;
    this.statement.parsers = fields.map((column) => this.parsers.getTypeParser(column.dataTypeID, 'text'));
  }

  handleDataRow({ fields }: { fields: (string | null)[] }) {
    if (this.ahead) return;
    const { columns = [], parsers } = this.statement;
    const row: Row = {};
    for (let i = 0; i < fields.length; i++) {
      const text = fields[i] as string | null;
      row[columns[i]?.name ?? ''] = text === null ? null : parsers[i]?.(text);
    }
    this.outcome.rows.push(row);
  }

  handleCommandComplete({ text }: { text: string }) {
    if (!this.ahead) this.outcome.rowCount = Number(/\d+$/.exec(text)?.[0] ?? 0);
    this.ahead = false;
  }

  handleReadyForQuery() {
    this.statement.columns ??= [];
    this.outcome.fields = this.statement.columns;
    this.done(null, this.outcome);
  }

  handleError(error: pg.DatabaseError, connection: Connection) {
    // Whether it was prepared before the failure is unknown; closing what never came to be does no harm.
    forget(connection, this.sql);
    this.done(error, this.outcome);
  }
}

function forget(connection: Connection, sql: string) {
  const known = prepared.get(connection);
  const statement = known?.get(sql);
  if (!statement) return;
  known?.delete(sql);
  connection.close({ type: 'S', name: statement.name });
}
