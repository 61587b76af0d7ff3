/*
 * Takes the content of one upload from a request, hands it to the file store and returns what the
 * row of the file needs to know. A plain body is the file itself, with its notes in headers; a
 * multipart form brings it as a part with a type, beside text fields. Both go through the same
 * check of type and size.
 */
import type { Row } from '../database';
import type { Call } from '../http';
import type { fileStore } from './files';
import { collect, formParts } from './form';
import { refuse } from './refuse';
import type { Content } from './storage';

const LARGEST_FILE = 50 * 1024 * 1024;
const LONGEST_FIELD = 64 * 1024;

/** Stores the file that a request brings, as its body or in a form, within the rules of the bucket. */
export async function receive(call: Call, bucket: Row, files: ReturnType<typeof fileStore>): Promise<Content> {
  // A reply can only be sent while the request stands, even if its body isn't read to the end.
  const body = call.raw.iterator({ destroyOnReturn: false });
  // A bucket can lower the limit of 50 MiB but not raise it.
  const limit = Math.min(bucket.file_size_limit ?? LARGEST_FILE, LARGEST_FILE);
  const keep = async (content: AsyncIterable<Buffer>, given: string) => {
    const type = /^[\w.+-]+\/[\w.+-]+( *;[ -~]*)?$/.test(given) ? given : 'application/octet-stream';
    if (!allows(bucket.allowed_mime_types, type))
      refuse(415, 'invalid_mime_type', `mime type ${type} is not supported`);
    return { type, ...(await files.keep(content, limit)) };
  };

  const sent = call.header('content-type');
  const boundary = /^multipart\/form-data;.*boundary="?([^";]+)/i.exec(sent)?.[1];
  if (!boundary) {
    // Read before the body, so bad notes are refused before a byte is stored.
    const notes = read(Buffer.from(call.header('x-metadata'), 'base64').toString());
    return { ...(await keep(body, sent)), cacheControl: call.header('cache-control') || 'no-cache', notes };
  }

  let file: Awaited<ReturnType<typeof keep>> | undefined;
  const fields: Record<string, string> = {};
  try {
    for await (const { name, type, content } of formParts(body, boundary)) {
      // A part without a type is a text field; of those with one, the first is kept.
      if (type === undefined) fields[name] = (await collect(content, LONGEST_FIELD)).toString();
      else if (!file) file = await keep(content, type);
    }
    const seconds = /^\d+$/.exec(fields.cacheControl ?? '');
    if (!file) return refuse(400, 'InvalidRequest', 'The form has no file.');
    return { ...file, cacheControl: seconds ? `max-age=${seconds}` : 'no-cache', notes: read(fields.metadata) };
  } catch (error) {
    // No row points at these bytes yet, so nothing else would remove them.
    if (file) await files.remove(file.version);
    throw error;
  }
}

function allows(types: string[] | null, type: string): boolean {
  const [kind = ''] = type.toLowerCase().split(/[ ;]/);
  return (
    !types?.length || types.some((one) => one === kind || (one.endsWith('/*') && kind.startsWith(one.slice(0, -1))))
  );
}

function read(notes = ''): unknown {
  if (!notes) return undefined;
  try {
    return JSON.parse(notes);
  } catch {
    return refuse(400, 'InvalidRequest', 'The metadata is not JSON.');
  }
}
