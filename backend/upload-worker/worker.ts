/*
 * Serves files from object storage over HTTP: uploads, reads, deletions and links of limited life
 * to private files. The fetch handler reads a bucket and path from the address, and the method
 * chooses the work; a POST without such a place is an upload, whose form names the place instead.
 * Uploading, linking and deleting first ask the project for the right, while reading goes by the
 * bucket's rules and a signed token. Refusals are thrown from any depth, and the handler turns
 * them into answers.
 */
import { type Bucket, bucketOf, bytesIn, R2_BUCKETS, thumbnailOf } from '../../src/constants/buckets';
import { withKey } from '../supabase/functions/_shared/withKey';
import { hexOf, opens, tokenFor } from './links';
import { typeOf } from './typeOf';

export type Env = {
  FILES: Store;
  /** The project that knows people and whose a file is. */
  BACKEND_URL: string;
  BACKEND_PUBLIC_KEY: string;
  /** Signs the links to private files. */
  LINK_SECRET: string;
};

/** What is used of the platform's object storage. */
export type Store = {
  head(file: string): Promise<Known | null>;
  get(file: string, options: { range?: Range }): Promise<{ body: ReadableStream } | null>;
  put(file: string, content: Uint8Array, options: { httpMetadata: { contentType: string } }): Promise<unknown>;
  delete(file: string): Promise<unknown>;
};
type Known = { size: number; httpEtag: string; httpMetadata?: { contentType?: string } };
export type Range = { offset: number; length: number };

/** The web's own form, which the types of the app's platform hide. */
type Form = { get(name: string): string | Blob | null };
type Place = { rules: Bucket; bucket: string; path: string; file: string };

/**
 * Bounds a whole request before its bucket is known. The extra megabyte leaves room for the form
 * around the file: if the largest bucket took 50 MB, a request could declare 51.
 */
const LARGEST = bytesIn(Math.max(...Object.values(R2_BUCKETS).map(({ megabytes }) => megabytes)) + 1);
// The storage takes names of 1024 bytes.
const LONGEST_PATH = 1000;
const MOMENT = 600;
const YEAR = 365 * 24 * 3600;

const CORS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, HEAD, POST, DELETE',
  'access-control-allow-headers': 'authorization, range',
  'access-control-max-age': '86400',
};

class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}
/**
 * Returning never lets a call stand after ?? or alone in an if, and the compiler then takes the
 * guarded value as present.
 */
function refuse(status: number, message: string): never {
  throw new Refusal(status, message);
}

/**
 * Failures carry the CORS headers too, since a browser would otherwise hide the status and message
 * from a page of another origin.
 */
const answer = (body: object, status = 200) => Response.json(body, { status, headers: CORS });

export default {
  async fetch(request: Request, env: Env): Promise<Response> {
    try {
      const place = placeIn(new URL(request.url).pathname);
      switch (request.method) {
        case 'OPTIONS':
          return new Response(null, { status: 204, headers: CORS });
        case 'POST':
          return answer(place ? await link(request, place, env) : await upload(request, env));
        case 'DELETE':
          return answer(await remove(request, place ?? refuse(404, 'There is no such file.'), env));
        case 'GET':
        case 'HEAD':
          // Without await, a refusal inside show would reject after the try is left, and the catch
          // would not see it.
          return await show(request, place ?? refuse(404, 'There is no such file.'), env);
        default:
          return refuse(405, 'This can only be read, uploaded or deleted.');
      }
    } catch (error) {
      if (error instanceof Refusal) return answer({ ok: false, error: error.message }, error.status);
      console.error('[files]', request.method, error);
      return answer({ ok: false, error: 'The file could not be handled. Please try again.' }, 500);
    }
  },
};

/** The worker may stand at any address: a file's place begins with the name of its bucket. */
function placeIn(pathname: string): Place | undefined {
  // The first part that bucketOf knows begins the place, and what stands before it is dropped:
  // /files/verification-media/a/b.jpg gives the path a/b.jpg if "files" is no bucket.
  const parts = pathname.split('/');
  const start = parts.findIndex((part) => bucketOf(part));
  if (start < 0) return undefined;
  try {
    // Decodes before placeOf checks the path, so an encoded slash or dot is judged as the
    // character it becomes. A broken escape such as %zz throws a URIError, which is answered with
    // 400 and not 500.
    return placeOf(parts[start], decodeURIComponent(parts.slice(start + 1).join('/')));
  } catch (error) {
    if (error instanceof URIError) return refuse(400, 'The address is not well formed.');
    throw error;
  }
}

function placeOf(bucket: unknown, path: unknown): Place {
  const rules = typeof bucket === 'string' ? bucketOf(bucket) : undefined;
  if (typeof bucket !== 'string' || !rules) return refuse(400, 'There is no such bucket.');
  // The length counts in bytes, since one character can take up to four, and 1000 leaves 24 of the
  // storage's 1024 for the bucket and the slash. URL parsing folds '.' and '..' away, so a file
  // with such a part could not be reached by its address.
  const fine =
    typeof path === 'string' &&
    new TextEncoder().encode(path).length <= LONGEST_PATH &&
    // Such characters mean something else in an address.
    !/[\p{Cc}\\%?#]/u.test(path) &&
    !path.split('/').some((part) => ['', '.', '..'].includes(part));
  return fine
    ? { rules, bucket, path, file: `${bucket}/${path}` }
    : refuse(400, 'The path of the file is not allowed.');
}

async function upload(request: Request, env: Env) {
  if (!request.headers.has('authorization')) refuse(401, 'Not signed in.');
  // A missing header gives 0 and an unreadable one NaN, and both are refused. This must precede
  // formData, which reads the whole body.
  const length = Number(request.headers.get('content-length'));
  if (!length) refuse(411, 'The upload does not say how long it is.');
  if (length > LARGEST) refuse(413, 'The file is too large.');
  const form = (await request
    .formData()
    .catch(() => refuse(400, 'The upload did not arrive whole.'))) as unknown as Form;
  const content = form.get('file');
  if (!content || typeof content === 'string') return refuse(400, 'The upload has no file.');

  const place = placeOf(form.get('bucket'), form.get('path'));
  const { rules } = place;
  if (content.size > bytesIn(rules.megabytes))
    refuse(413, `The file is too large: ${rules.megabytes} MB is the limit.`);
  const bytes = new Uint8Array(await content.arrayBuffer());
  const contentType = typeOf(bytes);
  if (!contentType || !rules.types.includes(contentType)) return refuse(415, 'This type of file is not allowed here.');

  // The claim comes before the write, so a name that is taken or denied leaves the storage
  // untouched.
  const claim = await ask('claim_file_name', request, place, env, { p_sha256: await sha256(bytes) });
  if (claim === 'taken') refuse(409, 'There is such a file already.');
  if (claim !== 'granted') refuse(403, 'Access denied.');
  await env.FILES.put(place.file, bytes, { httpMetadata: { contentType } });

  // Cuts off a query and one closing slash: /up/?a=1 becomes /up, and the file's place follows.
  // encodeURI leaves ? and # as they are, which works because placeOf refuses both.
  const address = `${request.url.replace(/\/?(\?.*)?$/, '')}/${encodeURI(place.file)}`;
  // Proofs of identity are looked at through links of a moment, see below. Other private files are sent on by their
  // address, to the other side of a chat or to an employer.
  const sentOn = !rules.public && place.bucket !== 'verification-media';
  return {
    ok: true,
    url: sentOn ? `${address}?token=${await tokenFor(place.file, YEAR, env.LINK_SECRET)}` : address,
    key: place.file,
  };
}

const sha256 = async (bytes: Uint8Array<ArrayBuffer>) => hexOf(await crypto.subtle.digest('SHA-256', bytes));

/** For who may see a private file: an address that shows it for a moment, also where no sign-in can be sent along. */
async function link(request: Request, place: Place, env: Env) {
  const right = await ask('file_right', request, place, env);
  if (right !== 'own' && right !== 'see') refuse(403, 'Access denied.');
  return { ok: true, url: `${request.url.split('?')[0]}?token=${await tokenFor(place.file, MOMENT, env.LINK_SECRET)}` };
}

async function remove(request: Request, place: Place, env: Env) {
  // The right is asked before the storage, so whoever does not own the file gets 403 whether or
  // not it exists.
  if ((await ask('file_right', request, place, env)) !== 'own') refuse(403, 'Access denied.');
  if (!(await env.FILES.head(place.file))) refuse(404, 'There is no such file.');
  await env.FILES.delete(place.file);
  await env.FILES.delete(thumbnailOf(place.file));
  return { ok: true };
}

/** Asks the project, under the sender's own sign-in, or under the secret key with which its functions delete files. */
async function ask(
  procedure: string,
  request: Request,
  { bucket, path }: Place,
  env: Env,
  more = {},
): Promise<string | null> {
  const authorization = request.headers.get('authorization') ?? '';
  // A bearer that begins with sb_ is taken as a key and handed to withKey. Any other value, even
  // an empty one, goes on unchanged beside the public key for the project to judge.
  const [, key] = /^Bearer (sb_.+)$/.exec(authorization) ?? [];
  const reply = await fetch(`${env.BACKEND_URL}/rest/v1/rpc/${procedure}`, {
    method: 'POST',
    headers: {
      ...(key ? withKey(key) : { apikey: env.BACKEND_PUBLIC_KEY, authorization }),
      'content-type': 'application/json',
    },
    body: JSON.stringify({ p_bucket: bucket, p_path: path, ...more }),
  });
  // Only a rejected sign-in becomes a refusal. Other failing statuses throw a plain error, so an
  // outage ends as 500 and not as a denial.
  if ([401, 403].includes(reply.status)) refuse(401, 'Not signed in.');
  if (!reply.ok) throw new Error(`the project answered ${reply.status}`);
  return reply.json();
}

async function show(request: Request, { rules, file }: Place, env: Env): Promise<Response> {
  const token = new URL(request.url).searchParams.get('token');
  if (!rules.public && !(await opens(token, file, env.LINK_SECRET))) refuse(403, 'Access denied.');
  const known = (await env.FILES.head(file)) ?? refuse(404, 'There is no such file.');
  const headers: Record<string, string> = {
    ...CORS,
    'content-type': known.httpMetadata?.contentType ?? 'application/octet-stream',
    'x-content-type-options': 'nosniff',
    // A new file gets a new name.
    'cache-control': `${rules.public ? 'public' : 'private'}, max-age=${YEAR}, immutable`,
    etag: known.httpEtag,
    'accept-ranges': 'bytes',
  };
  // Stands after the token check, so knowing the etag of a private file does not earn a 304.
  if (request.headers.get('if-none-match') === known.httpEtag) return new Response(null, { status: 304, headers });

  const range = rangeOf(request.headers.get('range'), known.size);
  // A start at or past the end leaves no bytes: bytes=1000- of a 1000-byte file has offset 1000,
  // end 999 and length 0, and is answered with 416.
  if (range && range.length <= 0) {
    headers['content-range'] = `bytes */${known.size}`;
    return new Response(null, { status: 416, headers });
  }
  headers['content-length'] = `${range?.length ?? known.size}`;
  if (range) headers['content-range'] = `bytes ${range.offset}-${range.offset + range.length - 1}/${known.size}`;
  const content = request.method === 'HEAD' ? undefined : await env.FILES.get(file, { range });
  return new Response(content?.body, { status: range ? 206 : 200, headers });
}

/** The part that a player asks for, so that a video starts before it is all there. */
function rangeOf(asked: string | null, size: number): Range | undefined {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(asked ?? '') ?? [];
  // Also the way out for several ranges or another unit, which the pattern does not match: the
  // whole file is then sent with 200.
  if (!from && !to) return undefined;
  // Without a first number the second counts from the end: of 1000 bytes, bytes=-100 gives offset
  // 900. Math.max turns a count larger than the file into all of it.
  const offset = from ? Number(from) : Math.max(0, size - Number(to));
  // Both ends are inclusive, and an end past the file is cut: bytes=900-5000 of 1000 bytes gives
  // end 999 and length 100.
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  return { offset, length: end - offset + 1 };
}
