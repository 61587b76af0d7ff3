import { createServer, request } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import type { Duplex } from 'node:stream';
import { testBackend } from '../../backend/local/testing';

/**
 * A backend of the test's own with the app's one client pointed at it, over a line that can break. Import the modules
 * under test after this, with `await import(…)`; after `vi.resetModules()` they start again as at the app's next launch.
 */
export async function appBackend(options?: Parameters<typeof testBackend>[0]) {
  const backend = await testBackend(options);
  const { hostname, port } = new URL(backend.url);
  /** Every request of the app so far, such as "POST /rest/v1/rpc/track_event". */
  const requests: string[] = [];
  let broken = (_request: string) => false;
  let deaf = (_request: string) => false;

  const line = createServer((asked, reply) => {
    const what = `${asked.method} ${asked.url?.split('?')[0]}`;
    requests.push(what);
    if (broken(what)) return asked.socket.destroy();
    const { method, headers, url: path } = asked;
    const onward = request({ hostname, port, method, headers, path }, (answer) => {
      if (deaf(what)) return asked.socket.destroy();
      // A kept connection that breaks would fail the next request, after the line is mended.
      reply.writeHead(answer.statusCode ?? 502, { ...answer.headers, connection: 'close' });
      answer.pipe(reply);
    });
    onward.on('error', () => reply.destroy());
    asked.pipe(onward);
  });
  const sockets = new Set<Duplex>();
  line.on('upgrade', (asked, socket) => {
    if (broken(`${asked.method} ${asked.url?.split('?')[0]}`)) return socket.destroy();
    sockets.add(socket);
    const onward = connect(Number(port), hostname);
    for (const side of [socket, onward]) side.on('error', () => side.destroy());
    const headers = Object.entries(asked.headers).map(([name, value]) => `${name}: ${value}\r\n`);
    onward.write(`GET ${asked.url} HTTP/1.1\r\n${headers.join('')}\r\n`);
    socket.pipe(onward).pipe(socket);
  });
  await new Promise<void>((listening) => line.listen(0, '127.0.0.1', listening));

  const url = `http://127.0.0.1:${(line.address() as AddressInfo).port}`;
  Object.assign(globalThis, {
    nuvatoSettings: {
      BACKEND_URL: url,
      BACKEND_PUBLIC_KEY: backend.publicKey,
      R2_WORKER_URL: `${url}/files`,
      PINCODE_URL: `${url}/postal`,
      VOICE_PROXY_URL: `${url}/voice/`,
    },
  });

  const hangUp = () => {
    line.closeAllConnections();
    for (const socket of sockets) socket.destroy();
  };

  return {
    ...backend,
    requests,
    /** Breaks the connection of every request, or of those that the condition picks. */
    cut(condition = (_request: string) => true) {
      broken = condition;
      hangUp();
    },
    /** Lets those requests through, and loses their answers. */
    loseAnswers(condition = (_request: string) => true) {
      deaf = condition;
    },
    mend() {
      broken = () => false;
      deaf = () => false;
    },
    async close() {
      hangUp();
      line.close();
      await backend.close();
    },
  };
}
