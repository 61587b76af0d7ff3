import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

/** Stands in for the store's service. It knows a token that begins with its product and "-paid" or "-waiting". */
export async function storeService() {
  const server = createServer(({ url = '', headers }, reply) => {
    const [, state] = /^\/purchases\/products\/(\w+)\/tokens\/\1-(paid|waiting)/.exec(url)?.slice(1) ?? [];
    reply.statusCode = headers.authorization !== 'Bearer store-key' ? 401 : state ? 200 : 404;
    reply.end(JSON.stringify({ purchaseState: state === 'paid' ? 0 : 2 }));
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  const { port } = server.address() as AddressInfo;
  return {
    settings: { PLAY_BILLING_URL: `http://127.0.0.1:${port}`, PLAY_BILLING_KEY: 'store-key' },
    close: () => server.close().closeAllConnections(),
  };
}
