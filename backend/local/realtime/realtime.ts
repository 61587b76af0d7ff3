import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import type { Context } from '../backend';
import { Refusal, type Service } from '../http';

export function openRealtime(_context: Context) {
  const service: Service = async () => {
    throw new Refusal(501, { message: 'not here yet' });
  };
  return {
    service,
    upgrade(_request: IncomingMessage, socket: Duplex, _head: Buffer) {
      socket.destroy();
    },
    async start() {},
    close() {},
  };
}
