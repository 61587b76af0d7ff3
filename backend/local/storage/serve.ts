import type { FileHandle } from 'node:fs/promises';
import type { Row } from '../database';
import type { Call, Reply } from '../http';

// Anything else could run as a page, so the browser saves it. An image tag shows a saved kind all the same.
const SHOWN = /^(image\/(?!svg)|audio\/|video\/|text\/plain|application\/pdf)/i;

/** Answers with a file or the part of it that is asked for, as players do with a video. */
export async function serveFile(call: Call, { metadata }: Row, file: FileHandle, cacheControl: string): Promise<Reply> {
  const { size, mimetype, eTag, lastModified } = metadata;
  const download = call.url.searchParams.get('download');
  const headers: Record<string, string> = {
    'content-type': mimetype,
    'x-content-type-options': 'nosniff',
    'cache-control': cacheControl,
    etag: eTag,
    'last-modified': new Date(lastModified).toUTCString(),
    'accept-ranges': 'bytes',
  };
  if (download !== null || !SHOWN.test(mimetype)) headers['content-disposition'] = 'attachment';
  if (download) headers['content-disposition'] += `; filename*=UTF-8''${encodeURIComponent(download)}`;

  const range = rangeOf(call, size, eTag);
  const nothing = async (status: number) => {
    await file.close();
    return { status, headers };
  };
  if (call.header('if-none-match') === eTag) return nothing(304);
  if (range === 'outside') {
    headers['content-range'] = `bytes */${size}`;
    return nothing(416);
  }
  headers['content-length'] = `${range ? range.end - range.start + 1 : size}`;
  if (range) headers['content-range'] = `bytes ${range.start}-${range.end}/${size}`;
  const status = range ? 206 : 200;
  return call.method === 'HEAD' ? nothing(status) : { status, headers, body: file.createReadStream(range) };
}

function rangeOf(call: Call, size: number, eTag: string): { start: number; end: number } | 'outside' | undefined {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(call.header('range')) ?? [];
  const changed = call.header('if-range') && call.header('if-range') !== eTag;
  if ((!from && !to) || changed) return undefined;
  const start = from ? Number(from) : Math.max(0, size - Number(to));
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  return start <= end ? { start, end } : 'outside';
}
