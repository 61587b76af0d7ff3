import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { Readable } from 'node:stream';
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
const LARGEST_BODY = 60 * 1024 * 1024;

export type Routes = Record<string, Service>;

/** Serves each service under its prefix, such as `/rest/v1`. `identify` turns a token into claims or throws a Refusal. */
export function serve(routes: Routes, identify: (authorization: string, apikey: string) => Claims): Server {
  return createServer(async (message, response) => {
    const send = ({ status = 200, headers = {}, body = null }: Reply) => {
      const plain = typeof body === 'string' || body instanceof Uint8Array;
      const stream = body !== null && typeof body === 'object' && 'pipe' in body;
      const json = body !== null && !plain && !stream;
      response.writeHead(status, { ...CORS, ...(json && { 'content-type': 'application/json' }), ...headers });
      if (stream) (body as Readable).on('error', () => response.destroy()).pipe(response);
      else response.end(json ? JSON.stringify(body) : body);
    };
    try {
      const url = new URL(message.url ?? '/', `http://${message.headers.host ?? 'localhost'}`);
      if (message.method === 'OPTIONS') return send({ status: 204 });
      const prefix = Object.keys(routes).find((p) => url.pathname === p || url.pathname.startsWith(`${p}/`));
      const service = prefix === undefined ? undefined : routes[prefix];
      if (prefix === undefined || !service) return send({ status: 404, body: { message: 'no Route matched' } });
      const header = (name: string) => {
        const value = message.headers[name];
        return Array.isArray(value) ? value.join(', ') : (value ?? '');
      };
      const bytes = () => read(message);
      send(
        await service({
          method: message.method ?? 'GET',
          url,
          path: segments(url.pathname.slice(prefix.length)),
          header,
          bytes,
          json: async () => {
            const text = (await bytes()).toString();
            try {
              return text ? JSON.parse(text) : {};
            } catch {
              throw new Refusal(400, { code: 'PGRST102', message: 'Empty or invalid json', details: null, hint: null });
            }
          },
          // Read only where a service asks: an expired token must not keep anybody from signing in.
          get caller() {
            return identify(header('authorization'), header('apikey'));
          },
          raw: message,
        }),
      );
    } catch (error) {
      if (response.headersSent) return response.destroy();
      if (error instanceof Refusal) return send(error);
      console.error('[backend]', message.method, message.url?.split('?')[0], error);
      send({ status: 500, body: { code: 'unexpected_failure', message: 'The backend failed; its log says why.' } });
    }
  });
}

function segments(path: string): string[] {
  try {
    return path.split('/').filter(Boolean).map(decodeURIComponent);
  } catch {
    throw new Refusal(400, { message: 'The address is not well formed.' });
  }
}

async function read(message: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of message) {
    size += chunk.length;
    if (size > LARGEST_BODY) throw new Refusal(413, { message: 'The request is too large.' });
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}
