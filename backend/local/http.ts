import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { pipeline, type Readable } from 'node:stream';
import pg from 'pg';
import type { Claims } from './database';

/** One request, as every service of the gateway sees it. */
export type Call = {
  method: string;
  url: URL;
  /** The path's segments behind the service's own prefix, decoded. */
  path: string[];
  header(name: string): string;
  bytes(): Promise<Buffer>;
  // biome-ignore lint/suspicious/noExplicitAny: what a client sends is checked where it is used
  json(): Promise<any>;
  /** Who asks: the role and claims of the bearer token, `anon` without one. */
  readonly caller: Claims;
  raw: IncomingMessage;
};

export type Reply = {
  status?: number;
  headers?: Record<string, string>;
  /** Text and bytes are sent as they are, a stream is piped, anything else is written as JSON. */
  body?: string | Uint8Array | Readable | object | null;
};

export type Service = (call: Call) => Promise<Reply>;

/** A failure that is the answer: thrown anywhere in a service, sent as it stands. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: object,
    readonly headers: Record<string, string> = {},
  ) {
    super(JSON.stringify(body));
  }
}

const CORS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, HEAD, POST, PUT, PATCH, DELETE, OPTIONS',
  'access-control-allow-headers': '*, authorization',
  'access-control-expose-headers': '*',
  'access-control-max-age': '7200',
};
/** The app's functions say themselves which pages may call them, as on a hosted project. No page may read the mails. */
const WITHOUT_CORS = /^\/(functions\/v1|mailbox)(\/|$)/;
/** PostgreSQL's codes for a text that it cannot hold, such as one with a NUL character. */
const UNSTORABLE = ['22021', '22P05'];
const LARGEST_BODY = 60 * 1024 * 1024;
/** A request that sets out while its connection is being closed is lost. Node would close it after five idle seconds. */
const KEPT_OPEN_MS = 10 * 60_000;

export type Routes = Record<string, Service>;

/** Serves each service under its prefix, such as `/rest/v1`. `identify` turns a token into claims or throws a Refusal. */
export function serve(routes: Routes, identify: Identify): Server {
  const prefixes = Object.keys(routes);
  return createServer({ keepAliveTimeout: KEPT_OPEN_MS }, async (message, response) => {
    let cors = true;
    try {
      const url = addressOf(message);
      cors = !WITHOUT_CORS.test(url.pathname);
      if (message.method === 'OPTIONS' && cors) return send(response, { status: 204 }, cors);
      const prefix = prefixes.find((p) => url.pathname.startsWith(p) && (url.pathname[p.length] ?? '/') === '/');
      const service = prefix === undefined ? undefined : routes[prefix];
      if (prefix === undefined || !service) throw new Refusal(404, { message: 'no Route matched' });
      const call = new Request(message, url, segments(url.pathname.slice(prefix.length)), identify);
      send(response, await service(call), cors);
    } catch (error) {
      message.resume(); // a refused upload is let run out: its sender reads the answer only then
      if (response.headersSent) return response.destroy();
      if (error instanceof Refusal) return send(response, error, cors);
      if (UNSTORABLE.includes(error instanceof pg.DatabaseError ? (error.code ?? '') : ''))
        return send(response, new Refusal(400, { message: 'A text holds a character that is not allowed.' }), cors);
      console.error('[backend]', message.method, message.url?.split('?')[0], error);
      const body = { code: 'unexpected_failure', message: 'The backend failed; its log says why.' };
      send(response, { status: 500, body }, cors);
    }
  });
}
type Identify = (authorization: string, apikey: string) => Claims;

// A class, as its functions then need not be made anew for every request.
class Request implements Call {
  readonly method: string;
  constructor(
    readonly raw: IncomingMessage,
    readonly url: URL,
    readonly path: string[],
    private readonly identify: Identify,
  ) {
    this.method = raw.method ?? 'GET';
  }
  header(name: string) {
    const value = this.raw.headers[name];
    return Array.isArray(value) ? value.join(', ') : (value ?? '');
  }
  bytes() {
    return read(this.raw);
  }
  async json() {
    const text = (await this.bytes()).toString();
    try {
      return JSON.parse(text || '{}') ?? {};
    } catch {
      throw new Refusal(400, { code: 'PGRST102', message: 'Empty or invalid json', details: null, hint: null });
    }
  }
  // Read only where a service asks: an expired token must not keep anybody from signing in.
  get caller() {
    return this.identify(this.header('authorization'), this.header('apikey'));
  }
}

function send(response: ServerResponse, { status = 200, headers = {}, body = null }: Reply, cors: boolean) {
  const plain = typeof body === 'string' || body instanceof Uint8Array;
  const head: Record<string, string | number> = cors ? { ...CORS } : {};
  if (body !== null && typeof body === 'object' && 'pipe' in body) {
    response.writeHead(status, Object.assign(head, headers));
    return pipeline(body as Readable, response, () => {}); // closes both, whichever end breaks
  }
  const content = plain || body === null ? body : JSON.stringify(body);
  if (!plain && body !== null) head['content-type'] = 'application/json';
  // With its length given, the answer needs no second packet.
  if (content !== null) head['content-length'] = Buffer.byteLength(content);
  response.writeHead(status, Object.assign(head, headers)).end(content);
}

const malformed = () => new Refusal(400, { message: 'The address is not well formed.' });

/** What was asked for, under the name by which the caller knows this computer. */
export function addressOf({ url = '/', headers }: IncomingMessage): URL {
  try {
    return new URL(url, `http://${headers.host || 'localhost'}`);
  } catch {
    throw malformed();
  }
}

function segments(path: string): string[] {
  try {
    return path.split('/').filter(Boolean).map(decodeURIComponent);
  } catch {
    throw malformed();
  }
}

function read(message: IncomingMessage): Promise<Buffer> {
  return new Promise((done, fail) => {
    const chunks: Buffer[] = [];
    let size = 0;
    message.on('data', (chunk: Buffer) => {
      size += chunk.length;
      if (size > LARGEST_BODY) fail(new Refusal(413, { message: 'The request is too large.' }));
      else chunks.push(chunk);
    });
    message.on('end', () => done(chunks.length === 1 ? (chunks[0] as Buffer) : Buffer.concat(chunks)));
    message.on('error', () => fail(new Refusal(400, { message: 'The request was cut off.' })));
  });
}
