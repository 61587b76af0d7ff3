import { randomBytes } from 'node:crypto';
import {
  chmodSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmdirSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { createServer } from 'node:net';
import { platform, tmpdir } from 'node:os';
import { basename, dirname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import pg from 'pg';
import { binaries, handOver, run, Trouble, unusable } from './programs';

export type Postgres = {
  url: string;
  stop(): Promise<void>;
  /** Settles when the server has ended, asked to or not, with the reason. */
  ended: Promise<Trouble>;
};

const SETTINGS = ['listen_addresses=127.0.0.1', 'unix_socket_directories=', 'timezone=UTC'];
const PASSWORD = 'backend-password';
const OWNER = 'backend of process ';

/** Starts the PostgreSQL that npm installed, or another, on a folder of its own; makes the folder's content the first time. */
export async function startPostgres(folder: string, settings: string[] = [], programs = binaries()): Promise<Postgres> {
  const { initdb, postgres, pg_ctl } = await programs;
  const isMade = () => existsSync(join(folder, 'PG_VERSION'));
  if (!isMade())
    await create(folder, initdb).catch((error) => {
      if (!isMade()) throw error; // else another start was quicker, and has cleared this one's draft away
    });
  if (!existsSync(join(folder, PASSWORD))) throw unusable(folder, 'another program made this database');
  const password = readFileSync(join(folder, PASSWORD), 'utf8');
  const args = [...SETTINGS.flatMap((setting) => ['-c', setting]), ...settings];
  const halt = () => run(pg_ctl, folder, ['-m', 'fast', 'stop']).ended;

  let ownerless = 0;
  for (let tries = 1; ; tries++) {
    const port = await freePort();
    const url = `postgres://postgres:${password}@127.0.0.1:${port}/postgres`;
    const server = run(postgres, folder, ['-p', `${port}`, ...args]);
    const complaint = await Promise.race([server.says('ready to accept connections'), server.ended]);
    if (complaint === undefined) {
      // While this connection stands, a second start on the folder knows that the server is not a leftover.
      const owner = new pg.Client({ connectionString: url, application_name: OWNER + process.pid });
      await owner.on('error', () => {}).connect();
      return {
        url,
        stop: async () => void (await Promise.all([halt(), server.ended])),
        ended: server.ended.then((last) => unusable(folder, last, 'Start again.')),
      };
    }
    const occupied = complaint.includes('"postmaster.pid" already exists');
    // A killed server's last processes, the port, or the note that another start is just writing.
    const passing = /still in use|already in use|"postmaster\.pid" is empty/.test(complaint);
    if (tries === 60 || !(occupied || passing)) throw unusable(folder, complaint);
    await pause(500); // whoever has just started or has just been killed is settled by then
    if (!occupied) continue;
    disown(folder);
    // A server that has just started has its owner a moment later.
    if ((await isLeftover(folder, password)) && ++ownerless >= 4) await halt();
  }
}

/**
 * After a power cut or in a new container, the process that the dead server's note names can be any other program.
 * PostgreSQL knows that its own parent is none, and still looks whether the old server's memory is in use.
 */
function disown(folder: string) {
  const note = join(folder, 'postmaster.pid');
  try {
    const [server, ...rest] = readFileSync(note, 'utf8').split('\n');
    const program = readFileSync(`/proc/${server}/comm`, 'utf8').trim();
    if (program !== 'postgres') writeFileSync(note, [process.pid, ...rest].join('\n'));
  } catch {} // the server has just ended, or this is no Linux
}

/** Whether the server at work on a folder was left by a killed backend; refuses one whose backend lives. */
async function isLeftover(folder: string, password: string): Promise<boolean> {
  let owner: string | undefined;
  try {
    const port = readFileSync(join(folder, 'postmaster.pid'), 'utf8').split('\n')[3];
    const client = new pg.Client(`postgres://postgres:${password}@127.0.0.1:${port}/postgres`);
    await client.on('error', () => {}).connect();
    const { rows } = await client.query('select application_name from pg_stat_activity');
    await client.end();
    owner = rows.map((row) => row.application_name).find((name) => name?.startsWith(OWNER));
  } catch {
    return false; // it is starting or ending right now
  }
  if (owner)
    throw new Trouble(
      `The ${owner} already works in ${dirname(folder)}. End it, or choose another folder with --data.`,
    );
  return true;
}

/** Made aside and put in place at once: an interrupted creation never looks like a database. */
async function create(folder: string, initdb: string) {
  const parent = dirname(folder);
  const drafts = `${basename(folder)}.new-`;
  mkdirSync(parent, { recursive: true });
  if (existsSync(folder)) rmdirSync(folder); // fails if something is in there
  const draft = mkdtempSync(join(parent, drafts));
  const key = join(draft, PASSWORD);
  writeFileSync(key, randomBytes(24).toString('hex'), { mode: 0o600 });
  handOver(draft);

  const made = join(draft, 'db');
  const ctype = { darwin: 'en_US.UTF-8', win32: 'en-US' }[platform() as string] ?? 'C.UTF-8';
  const { ended } = run(initdb, made, [
    ...['--username=postgres', '--auth=scram-sha-256', `--pwfile=${key}`],
    ...['--encoding=UTF8', '--locale=C', `--lc-ctype=${ctype}`], // in plain C, pg_trgm finds nothing in Hindi
  ]);
  const complaint = await ended;
  if (complaint) throw unusable(folder, complaint);
  renameSync(key, join(made, PASSWORD));
  // Another start may be quicker; on Windows a virus scanner may hold new files for a moment.
  for (let tries = 1; !existsSync(join(folder, 'PG_VERSION')); tries++) {
    try {
      renameSync(made, folder);
    } catch (error) {
      if (tries === 50) throw error;
      await pause(100);
    }
  }
  // With retries, as the program of a start that was killed may still be writing into its draft.
  const thorough = { recursive: true, force: true, maxRetries: 20 };
  for (const name of readdirSync(parent)) if (name.startsWith(drafts)) rmSync(join(parent, name), thorough);
}

/** A folder for one run, which the user "postgres" may enter as well. */
export function temporaryFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'nuvato-'));
  chmodSync(folder, 0o755);
  return folder;
}

/** A port that nobody uses: the given one, or any. */
export const freePort = (port = 0, host = '127.0.0.1') =>
  new Promise<number>((found, fail) => {
    const probe = createServer().on('error', (error: NodeJS.ErrnoException) => {
      // On a busy machine two programs can be given the same port, and only one of them may listen.
      if (port === 0 && error.code === 'EADDRINUSE') freePort(port, host).then(found, fail);
      else fail(error);
    });
    probe.listen(port, host, () => {
      const { port } = probe.address() as { port: number };
      probe.close(() => found(port));
    });
  });

/** Runs statements on a server's own maintenance connection. */
export async function administer(url: string, ...statements: string[]) {
  const client = new pg.Client({ connectionString: url });
  await client.connect();
  try {
    for (const statement of statements) await client.query(statement);
  } finally {
    await client.end();
  }
}

export function withDatabase(url: string, name: string) {
  const changed = new URL(url);
  changed.pathname = `/${name}`;
  return changed.href;
}
