/*
 * Answers requests for files, which consist of a row in the database and bytes in a folder, tied
 * together by a version. A request is matched to a route by method and path, and where the
 * caller's own rights count, the query runs as him and the database decides. An upload is first
 * tried out in a transaction that is undone, then its bytes are stored, then its row is written,
 * and only then do replaced bytes go. Keep this order: it makes sure that bytes are there before a
 * row names them.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from '../backend';
import type { Claims, Row, Run } from '../database';
import type { Call, Reply, Service } from '../http';
import { fileStore } from './files';
import { receive } from './receive';
import { explain, refuse } from './refuse';
import { serveFile } from './serve';

/**
 * The name is the whole path within the bucket. It is checked where a file is to be written; for
 * reading it only serves as a value in queries, since bytes are opened by version.
 */
export type Place = { bucket: string; name: string };
/** Stored bytes and what is known of them. */
export type Content = { version: string; size: number; type: string; cacheControl: string; notes?: unknown };

/**
 * Counts until the upload begins, as the token is read before the body.
 */
const UPLOAD_WITHIN_SECONDS = 2 * 3600;
/**
 * Whoever uses this must pass the bucket and the name as the first two values.
 */
const AT_PLACE = 'from storage.objects where bucket_id = $1 and name = $2';

/** Files in buckets: their rows under the caller's rights, their bytes in a folder. */
export function storageService({ db, keys, files: folder }: Context): Service {
  const files = fileStore(folder);

  /** A file in a public bucket, which everybody may read. */
  async function findPublic({ bucket, name }: Place): Promise<Row | undefined> {
    // No caller is given to this query, so this condition alone keeps files of private buckets
    // out.
    const inPublicBucket = 'exists (select from storage.buckets where id = bucket_id and public)';
    return (await db.query(`select * ${AT_PLACE} and ${inPublicBucket}`, [bucket, name])).rows[0];
  }

  // Tries the public way first, so a file in a public bucket is found even by a caller to whom the
  // rules give nothing.
  const findAs = async (caller: Claims, place: Place): Promise<Row | undefined> =>
    (await findPublic(place)) ?? (await db.once(caller, `select * ${AT_PLACE}`, [place.bucket, place.name])).rows[0];

  // Finds the row, then opens its bytes, which a replacement may remove in between. In that case
  // it looks again and passes on the version that failed as gone: a different version is worth
  // another try, while the same one twice means that the bytes are really missing.
  async function serve(
    call: Call,
    find: () => Promise<Row | undefined>,
    cache?: string,
    gone?: string,
  ): Promise<Reply> {
    const found = (await find()) ?? notFound();
    const file = await files.open(found.version);
    if (file) return serveFile(call, found, file, cache ?? found.metadata.cacheControl);
    // Replaced since it was found? Then the new content is there; what is still missing is missing.
    return found.version === gone ? notFound() : serve(call, find, cache, found.version);
  }

  /** Writes the row of a file as the caller; answers its id and the content that it replaces. */
  async function write(run: Run, caller: Claims, { bucket, name }: Place, content: Content, replace: boolean) {
    const { version, size, type, cacheControl, notes } = content;
    // The version is also the etag, in the quotes that HTTP asks for, so a cached copy is out of
    // date as soon as the content is replaced.
    const metadata = {
      eTag: `"${version}"`,
      size,
      mimetype: type,
      cacheControl,
      lastModified: new Date(),
      contentLength: size,
      httpStatusCode: 200,
    };
    // Made here so that a plain insert can answer with it, without a returning clause.
    const id = randomUUID();
    const insert = `insert into storage.objects (id, bucket_id, name, owner, owner_id, version, metadata, user_metadata)
      values ($1, $2, $3, $4::text::uuid, $4, $5, $6, $7)`;
    const values = [id, bucket, name, caller.sub, version, JSON.stringify(metadata), JSON.stringify(notes)];
    // Who may add files but not see them may not even read back what he wrote.
    if (!replace) {
      // If the place is taken, the unique key makes this fail, and explain turns that into a 409.
      await run(insert, values);
      return { id };
    }
    // Locks an existing row until the transaction ends, so replacements take turns and each learns
    // the version it really replaces. Without the lock, two writers could both see v1 and write v2
    // and v3; both would remove v1, and the bytes of v2 would stay for good.
    const former = await run(`select version ${AT_PLACE} for update`, [bucket, name]);
    const written = await run(
      `${insert} on conflict (bucket_id, name) do update set owner = excluded.owner, owner_id = excluded.owner_id,
       version = excluded.version, metadata = excluded.metadata, user_metadata = excluded.user_metadata,
       updated_at = now() returning id`,
      values,
    );
    // A replaced row keeps its old id, so the id comes from the database and not from above. Where
    // nothing was replaced, former is undefined.
    return { id: written.rows[0]?.id, former: former.rows[0]?.version };
  }

  /** Refuses whoever may not write a file there, before he sends it. */
  async function rehearse(caller: Claims, place: Place, replace: boolean) {
    const content = { version: randomUUID(), size: 0, type: '', cacheControl: '' };
    // Thrown at the end of a write that worked, so the transaction is undone and no row stays. It
    // is recognised by identity, so a real failure, such as a missing right or a taken name, goes
    // on to the caller.
    const undo = new Error('rehearsed');
    await db
      .as(caller, async (run) => {
        await write(run, caller, place, content, replace);
        throw undo;
      })
      .catch((error) => {
        if (error !== undo) throw error;
      });
  }

  /** Makes stored bytes the content of a file. */
  async function publish(caller: Claims, place: Place, content: Content, replace = false) {
    const { id, former } = await db
      .as(caller, (run) => write(run, caller, place, content, replace))
      .catch(async (error) => {
        // The line to the database may have broken after it had said yes.
        const { rows } = await db.query('select from storage.objects where version = $1', [content.version]);
        // Without a row the bytes belong to nobody and go. With one they must stay, as they are
        // the content of the file now, even though the caller still gets the error.
        if (!rows.length) await files.remove(content.version);
        throw error;
      });
    // Waits until the new row stands; if the old bytes went earlier and the write then failed, the
    // old row would have no content.
    if (former) await files.remove(former);
    return { Id: id, Key: `${place.bucket}/${place.name}` };
  }

  async function upload(call: Call, caller: Claims, place: Place, replace: boolean): Promise<Reply> {
    checked(place.name);
    // Asked without the caller, since one who may add files need not be allowed to see the bucket.
    const bucket = (await db.query('select * from storage.buckets where id = $1', [place.bucket])).rows[0];
    if (!bucket) return noBucket();
    // Comes before the body is read, so a refused caller doesn't have up to 50 MiB stored for
    // nothing. Things can change during the upload, so the real write asks the rules again.
    await rehearse(caller, place, replace);
    return { body: await publish(caller, place, await receive(call, bucket, files), replace) };
  }

  /** The place that the token of a signed address stands for, and what else it says. */
  function signed(call: Call, right: 'read' | 'write', { bucket, name }: Place) {
    const token = call.url.searchParams.get('token') ?? '';
    let claims: Row = {};
    try {
      claims = keys.read(token);
    } catch {
      refuse(400, 'InvalidJWT', 'The signed address is not valid or has run out.');
    }
    // The claim is named after the right, so a token for reading has no write claim and fails
    // here, as does one for another file.
    if (claims[right] !== `${bucket}/${name}`) refuse(400, 'InvalidSignature', 'Invalid signature');
    return claims;
  }

  const sign = (claims: object, seconds: number) => {
    // Tokens count in whole seconds, while the clock gives milliseconds: at 1,000,700 ms and for
    // 60 seconds, iat is 1000 and exp is 1060.
    const now = Math.floor(Date.now() / 1000);
    return keys.sign({ ...claims, iat: now, exp: now + seconds });
  };

  /** An address of a file that whoever has it may read, for so many seconds. */
  async function signedAddress(caller: Claims, { bucket, name }: Place, seconds: unknown) {
    // The value comes from JSON and can be of any type. A text such as "60" would be appended to
    // the time instead of added to it.
    if (typeof seconds !== 'number' || !Number.isSafeInteger(seconds) || seconds <= 0)
      return refuse(400, 'InvalidRequest', 'expiresIn must be a number of seconds.');
    // The caller must be able to read the file when he signs. Later the token alone decides, as
    // the route that serves it asks the database without a caller.
    if (!(await findAs(caller, { bucket, name }))) return undefined;
    return `/object/sign/${bucket}/${name}?token=${sign({ read: `${bucket}/${name}` }, seconds)}`;
  }

  async function places(call: Call) {
    const { bucketId, sourceKey, destinationKey, destinationBucket } = await call.json();
    // Only the target is checked, because the source must match a row that exists. Without a
    // bucket of its own, the target stays in the same one.
    return {
      from: { bucket: bucketId, name: sourceKey },
      to: { bucket: destinationBucket ?? bucketId, name: checked(destinationKey) },
    };
  }

  // The first that fits serves a request; what follows in its path is the place.
  const routes: Record<string, (call: Call, place: Place) => Promise<Reply>> = {
    'GET bucket/': async ({ caller }, { bucket }) => {
      // An empty bucket makes the condition true for each row and so lists all that the caller may
      // see; otherwise only the id that is asked for fits.
      const { rows } = await db.once(caller, `select * from storage.buckets where $1 in ('', id) order by id`, [
        bucket,
      ]);
      return { body: bucket ? (rows[0] ?? noBucket()) : rows };
    },

    'GET object/public/': (call, place) => serve(call, () => findPublic(place)),

    'GET object/sign/': async (call, place) => {
      // Called for its refusal alone; what else the token says isn't needed for reading.
      signed(call, 'read', place);
      return serve(call, async () => (await db.query(`select * ${AT_PLACE}`, [place.bucket, place.name])).rows[0]);
    },

    'GET object/info/': async ({ caller }, place) => {
      const found = (await findAs(caller, place)) ?? notFound();
      // The time of change is taken from the row, so a move counts as one, while the last-modified
      // header of a download keeps to the time of the upload.
      const { id, name, bucket_id, version, created_at, updated_at, user_metadata, metadata } = found;
      return {
        body: {
          id,
          name,
          version,
          bucket_id,
          size: metadata.size,
          content_type: metadata.mimetype,
          cache_control: metadata.cacheControl,
          etag: metadata.eTag,
          metadata: user_metadata,
          created_at,
          last_modified: updated_at,
        },
      };
    },

    // The same address shows one person a file and another none, so a shared phone must ask each time.
    'GET object/': (call, place) => serve(call, () => findAs(call.caller, place), 'private, no-cache'),

    'POST object/sign/': async (call, { bucket, name }) => {
      const { expiresIn, paths } = await call.json();
      // A name in the address asks for one file, and a missing one is an error; without it the
      // body brings a list of paths.
      if (name)
        return { body: { signedURL: (await signedAddress(call.caller, { bucket, name }, expiresIn)) ?? notFound() } };
      // A path that isn't found is reported in its own entry. A bad expiresIn is thrown and
      // refuses the whole list.
      const signOne = async (path: string) => {
        const signedURL = await signedAddress(call.caller, { bucket, name: path }, expiresIn);
        const error = signedURL ? null : 'Either the object does not exist or you do not have access to it';
        return { path, signedURL: signedURL ?? null, error };
      };
      return { body: await Promise.all(namesIn(paths).map(signOne)) };
    },

    'POST object/upload/sign/': async (call, place) => {
      const { caller } = call;
      const replace = call.header('x-upsert') === 'true';
      checked(place.name);
      await rehearse(caller, place, replace);
      // The caller and his choice to replace go into the token, since whoever uses it later may
      // have no rights here.
      const token = sign({ write: `${place.bucket}/${place.name}`, caller, replace }, UPLOAD_WITHIN_SECONDS);
      return { body: { url: `/object/upload/sign/${place.bucket}/${place.name}?token=${token}`, token } };
    },

    'PUT object/upload/sign/': async (call, place) => {
      // Both come from the token and not from the request: the sender writes with the rights of
      // the one who signed, and can't switch replacing on by a header.
      const { caller, replace } = signed(call, 'write', place);
      return upload(call, caller, place, replace);
    },

    'POST object/list/': async (call, { bucket }) => {
      const { prefix = '', limit = 100, offset = 0, search = '', sortBy } = await call.json();
      const isCount = (value: number) => Number.isSafeInteger(value) && value >= 0;
      if (typeof prefix !== 'string' || typeof search !== 'string' || !isCount(limit) || !isCount(offset))
        refuse(400, 'InvalidRequest', 'prefix and search must be texts, limit and offset whole numbers.');
      // The column and the direction become part of the query's text, where a parameter can't
      // stand for them, so only these four names and asc or desc get in.
      const column =
        ['name', 'updated_at', 'created_at', 'last_accessed_at'].find((name) => name === sortBy?.column) ?? 'name';
      // Here rest is what follows the prefix. With a slash in it, it lies in a folder, and only
      // its first part is listed, once and without an id: under box/, box/inner/c.txt gives inner.
      // The prefixes box, box/ and box// all become box/, while an empty one stays empty. Order
      // and limit apply to folders and files together.
      const { rows } = await db.once(
        call.caller,
        `with inside as (
           select *, substr(name, length($2) + 1) as rest from storage.objects
           where bucket_id = $1 and starts_with(name, $2) and starts_with(lower(substr(name, length($2) + 1)), lower($3))
         )
         select distinct split_part(rest, '/', 1) as name, null::uuid as id, null::timestamptz as updated_at,
           null::timestamptz as created_at, null::timestamptz as last_accessed_at, null::jsonb as metadata
         from inside where position('/' in rest) > 0
         union all
         select rest, id, updated_at, created_at, last_accessed_at, metadata from inside where position('/' in rest) = 0
         order by ${column} ${sortBy?.order === 'desc' ? 'desc' : 'asc'} limit $4 offset $5`,
        [bucket, prefix.replace(/\/*$/, prefix ? '/' : ''), search, limit, offset],
      );
      return { body: rows };
    },

    'POST object/move/': async (call) => {
      const { from, to } = await places(call);
      // Only the row changes; its version stays, so no bytes have to be moved. A taken target
      // breaks the unique key and gives a 409.
      const { rows } = await db.once(
        call.caller,
        `update storage.objects set bucket_id = $3, name = $4, updated_at = now()
         where bucket_id = $1 and name = $2 returning id`,
        [from.bucket, from.name, to.bucket, to.name],
      );
      // No row means that the file isn't there or that the caller may not change it; the answer
      // doesn't tell which.
      if (!rows[0]) notFound();
      return { body: { message: 'Successfully moved', Id: rows[0]?.id, Key: `${to.bucket}/${to.name}` } };
    },

    'POST object/copy/': async (call) => {
      const { from, to } = await places(call);
      const { version, metadata, user_metadata: notes } = (await findAs(call.caller, from)) ?? notFound();
      // Asks before the bytes are copied, so a refusal or a taken target costs no disk space. The
      // copy then gets its own version and doesn't depend on the source.
      await rehearse(call.caller, to, false);
      const { size, mimetype: type, cacheControl } = metadata;
      return {
        body: await publish(call.caller, to, { version: await files.copy(version), size, type, cacheControl, notes }),
      };
    },

    'POST object/': (call, place) => upload(call, call.caller, place, call.header('x-upsert') === 'true'),
    'PUT object/': (call, place) => upload(call, call.caller, place, true),

    'DELETE object/': async (call, { bucket }) => {
      const { prefixes } = await call.json();
      const { rows } = await db.once(
        call.caller,
        'delete from storage.objects where bucket_id = $1 and name = any ($2) returning *',
        [bucket, namesIn(prefixes)],
      );
      // Only bytes whose rows were really deleted go. Names that the caller may not remove aren't
      // among the returned rows.
      await files.remove(...rows.map(({ version }) => version));
      return { body: rows };
    },
  };

  return async (call) => {
    // HEAD takes the route of GET, and serveFile leaves out the body. The slash at the end lets a
    // path without a place fit too, as "GET bucket/".
    const asked = `${call.method.replace('HEAD', 'GET')} ${call.path.join('/')}/`;
    // Entries come in the order in which the routes are written. "GET object/" would fit a public
    // address as well, so a longer start must stand before the shorter one.
    const [start, route] = Object.entries(routes).find(([start]) => asked.startsWith(start)) ?? ['', undefined];
    if (!route) return refuse(404, 'not_found', 'The file service has no such path.');
    // From "GET object/papers/a/b.txt/" this cuts the start and the last slash, which leaves the
    // bucket papers and the name a/b.txt.
    const [bucket = '', ...segments] = asked.slice(start.length, -1).split('/');
    try {
      // Needs the await: without it a failure in the route would pass by this catch and never
      // reach explain.
      return await route(call, { bucket, name: segments.join('/') });
    } catch (error) {
      return explain(error);
    }
  };
}

/**
 * Throws and never returns, so it can stand after ?? and the code behind it has a row for certain.
 */
const notFound = () => refuse(404, 'not_found', 'Object not found');
const noBucket = () => refuse(404, 'Bucket not found', 'Bucket not found');

function namesIn(names: unknown): string[] {
  if (!Array.isArray(names) || !names.every((name) => typeof name === 'string'))
    return refuse(400, 'InvalidRequest', 'A list of paths is missing.');
  return names;
}

/** Only names that every file system, address and hosted project can carry. */
function checked(name: unknown): string {
  // Here \w means ASCII letters, digits and the underscore, so other scripts are refused, as are
  // ?, backslash and line breaks.
  const fine = typeof name === 'string' && /^[\w!\-.*'() &$@=;:+,/]+$/.test(name) && name.length <= 1024;
  // Splitting finds an empty part in /b, a//b and a/ alike, so one test covers slashes at the
  // start, in the middle and at the end.
  if (!fine || name.split('/').some((part) => ['', '.', '..'].includes(part)))
    return refuse(400, 'InvalidKey', `Invalid key: ${name}`);
  return name;
}
