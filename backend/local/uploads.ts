import { join } from 'node:path';
import { Readable } from 'node:stream';
import type { ReadableStream } from 'node:stream/web';
import { folderStore } from '../upload-worker/folder';
import worker from '../upload-worker/worker';
import type { Context } from './backend';
import type { Service } from './http';

/** The upload worker, over a folder of this computer. */
export function uploadsService(context: Context): Service {
  const store = folderStore(join(context.files, 'uploads'), join(context.definition, 'seed/files'));
  return async (call) => {
    const { method, url, raw } = call;
    const headers = Object.entries(raw.headers).map(([name, value]): [string, string] => [name, `${value}`]);
    const body = method === 'POST' ? new Uint8Array(await call.bytes()) : undefined;
    const response = await worker.fetch(new Request(url, { method, headers, body }), {
      FILES: store,
      BACKEND_URL: context.url,
      BACKEND_PUBLIC_KEY: context.keys.publicKey,
      LINK_SECRET: context.keys.hash('upload links'),
    });
    return {
      status: response.status,
      headers: Object.fromEntries(response.headers),
      body: response.body && Readable.fromWeb(response.body as ReadableStream),
    };
  };
}

const FILES = /http:\/\/(?:localhost|[\d.]+):\d+(?=\/files\/)/g;

/**
 * Rows hold the address of an uploaded file as its sender knew this computer. Whoever reads them gets it by the name that
 * he uses himself: on a phone "localhost" is the phone, and numbers change with the network.
 */
export const withFilesAt = (origin: string, text: string) => text.replace(FILES, origin);
