import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buffer } from 'node:stream/consumers';

/** A body with status 200, a failing status, or no answer at all. */
type Answer = object | number | 'never';

/** An outside service on loopback, which answers what the test tells it to and keeps what it was asked. */
export async function standInService() {
  const requests: Request[] = [];
  let answer: (body: string) => Answer = () => 500;
  const server = createServer(async (message, reply) => {
    const body = await buffer(message);
    const headers = message.headers as Record<string, string>;
    requests.push(new Request(`http://stand-in${message.url}`, { method: 'POST', headers, body }));
    const given = answer(body.toString());
    if (typeof given === 'number') reply.writeHead(given).end('Failed');
    else if (given !== 'never') reply.end(JSON.stringify(given));
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    requests,
    /** Also forgets the requests so far. */
    answers(given: Answer | typeof answer) {
      requests.length = 0;
      answer = typeof given === 'function' ? (given as typeof answer) : () => given;
    },
    /** The form that a speech service was last sent. */
    async lastForm() {
      const form = (await requests.at(-1)?.formData()) as unknown as Iterable<[string, string | File]>;
      return Object.fromEntries(form) as { file: File; model?: string; language?: string };
    },
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}
