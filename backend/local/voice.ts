/*
 * Turns each local call into a web request for the voice worker, run in this process, and its JSON
 * answer into a reply.
 */
import worker from '../voice-proxy/worker';
import type { Context } from './backend';
import type { FunctionSettings } from './functions/settings';
import type { Service } from './http';

/** The voice proxy. It finds its services in the edge functions' settings, as `listing-from-voice` does. */
export function voiceService(context: Context, settings: () => FunctionSettings): Service {
  return async (call) => {
    const { method, url, raw } = call;
    // The address comes from the socket, so a caller's own `cf-connecting-ip` header never reaches
    // the worker.
    const headers = {
      authorization: call.header('authorization'),
      'content-length': call.header('content-length'),
      'cf-connecting-ip': raw.socket.remoteAddress ?? '',
    };
    const body = method === 'POST' ? new Uint8Array(await call.bytes()) : undefined;
    // Settings are asked for on each call; the three names below win over the same names in them.
    const response = await worker.fetch(new Request(url, { method, headers, body }), {
      ...settings(),
      BACKEND_URL: context.url,
      BACKEND_PUBLIC_KEY: context.keys.publicKey,
      BACKEND_SECRET_KEY: context.keys.secretKey,
    });
    // Only status and JSON go back; an answer without JSON makes this throw.
    return { status: response.status, body: await response.json() };
  };
}
