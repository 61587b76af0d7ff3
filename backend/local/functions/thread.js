// Runs one function of the app. Node starts threads from JavaScript only; the function itself is TypeScript.
import { pathToFileURL } from 'node:url';
import { workerData as file, parentPort } from 'node:worker_threads';
import { register } from 'tsx/esm/api';
import { WebSocket } from 'ws';

let handler;
globalThis.WebSocket ??= WebSocket; // the backend client asks for one as soon as it is made
globalThis.Deno = {
  env: { get: (name) => process.env[name], toObject: () => ({ ...process.env }) },
  serve: (given) => {
    handler = given;
  },
};
register();
await import(pathToFileURL(file).href);
if (!handler) throw new Error('It does not call Deno.serve.');

parentPort.on('message', async ({ id, request }) => {
  parentPort.postMessage({ id, reply: await answer(request) });
});
parentPort.postMessage({ started: true });

async function answer({ url, ...request }) {
  try {
    const response = await handler(new Request(url, request));
    const body = new Uint8Array(await response.arrayBuffer());
    return { status: response.status, headers: Object.fromEntries(response.headers), body };
  } catch (error) {
    console.error(`[functions] ${file} failed:`, error);
    return { status: 500, headers: { 'content-type': 'text/plain' }, body: 'Internal Server Error' };
  }
}
