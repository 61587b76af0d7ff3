/*
 * Runs a small web server over a folder for use on this machine. A request gets the generated
 * settings script, a file from the folder or, if there is no such file, index.html, so that the
 * app can handle the path itself. The caller receives the address and a function to stop the
 * server.
 */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { createGzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};

/** Serves an exported web build as a host for apps of one page does; `settings` says which backend it talks to. */
export async function serve(folder: string, settings: () => Record<string, string>) {
  const server = createServer((request, response) => {
    const path = normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://x').pathname));
    if (path === '/settings.js') {
      response.writeHead(200, { 'content-type': TYPES['.js'], 'cache-control': 'no-store' });
      // Calls settings anew for each request, which lets the caller fill in values after the
      // server has started; no-store keeps the browser from reusing an older answer.
      return response.end(`globalThis.nuvatoSettings = ${JSON.stringify(settings())};`);
    }
    const file = join(folder, path);
    const found = existsSync(file) && statSync(file).isFile() ? file : join(folder, 'index.html');
    // Files of the build are kept for a year without asking again; others, index.html among them,
    // are checked each time.
    const kept =
      found.includes('_expo') || found.includes('assets') ? 'public, max-age=31536000, immutable' : 'no-cache';
    const type = TYPES[extname(found)] ?? 'application/octet-stream';
    // Matches types that begin with text or contain json, so SVG, fonts and images go out
    // uncompressed.
    const isText = /^text|json/.test(type) && /gzip/.test(request.headers['accept-encoding'] ?? '');
    response.writeHead(200, {
      'content-type': type,
      'cache-control': kept,
      ...(isText && { 'content-encoding': 'gzip' }),
    });
    const content = createReadStream(found);
    (isText ? content.pipe(createGzip()) : content).pipe(response);
  });
  // Port 0 lets the system choose a free one, so the address is known only after listening.
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () => {
      // Open keep-alive connections would otherwise hold the server open after close.
      server.closeAllConnections();
      server.close();
    },
  };
}
