import { parseArgs } from 'node:util';
import { freePort } from './postgres';
import { Trouble } from './programs';

/** Runs a command. What its user can mend ends it with one sentence; only a fault of ours shows its trace. */
export function command(work: () => Promise<void>) {
  work().then(
    () => process.exit(),
    (error) => {
      console.error(sentenceOf(error) ?? error);
      process.exit(1);
    },
  );
}

function sentenceOf(error: NodeJS.ErrnoException): string | undefined {
  const { code, path } = error;
  if (error instanceof Trouble) return error.message;
  if (code === 'ENOSPC' || code === '53100') return 'The disk is full. Free some space and start again.';
  if (!path) return;
  if (code === 'ENOTEMPTY') return `${path} holds something else. Choose another folder with --data.`;
  if (code === 'ENOTDIR' || code === 'EEXIST') return `${path} is not a folder. Choose another one with --data.`;
  if (code === 'EACCES' || code === 'EPERM' || code === 'EROFS')
    return `${path} cannot be written. Choose another folder with --data.`;
}

/** Reads `--name value` from the command line, for each name that has a default here. */
export function options<T extends Record<string, string>>(defaults: T): T {
  const { env } = process;
  const kept = Object.keys(defaults).find((name) => env[`npm_config_${name.replace('-', '_')}`]);
  if (kept)
    throw new Trouble(`npm kept --${kept} for itself. Write: npm run ${env.npm_lifecycle_event} -- --${kept} …`);
  const known = Object.entries(defaults).map(([name, value]) => [name, { type: 'string', default: value }]);
  try {
    const values = parseArgs({ options: Object.fromEntries(known) }).values as T;
    const empty = Object.keys(values).find((name) => !values[name]);
    if (empty) throw new Error(`--${empty} is empty`);
    return values;
  } catch (error) {
    const [what] = (error as Error).message.split(/[.\n]/);
    throw new Trouble(`${what}. Known are --${Object.keys(defaults).join(', --')}, each with a value.`);
  }
}

/** The port that an option names, provided that nobody uses it; 0 finds one. */
export async function portOf(option: string, text: string, host: string): Promise<number> {
  const port = /^\d{1,5}$/.test(text) ? Number(text) : Number.NaN;
  if (!(port <= 65535)) throw new Trouble(`${option} must be a number from 0 to 65535, not "${text}".`);
  return freePort(port, host).catch(({ code }) => {
    if (code === 'EADDRINUSE')
      throw new Trouble(`Port ${port} is taken. End what uses it, or choose another with ${option}.`);
    if (code === 'EACCES') throw new Trouble(`Port ${port} is reserved. Choose one above 1023 with ${option}.`);
    throw new Trouble(`This computer has no address "${host}". Choose another with --host, such as 0.0.0.0 for all.`);
  });
}

const parent = process.ppid;

/** Settles when somebody asks this process to end. Until this is called, Ctrl-C ends it on the spot. */
export const askedToEnd = () =>
  new Promise<undefined>((end) => {
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => end(undefined));
    // A SIGTERM to npm ends the shell between npm and this process, but does not come through.
    if (process.env.npm_lifecycle_event) setInterval(() => process.ppid === parent || end(undefined), 300).unref();
  });
