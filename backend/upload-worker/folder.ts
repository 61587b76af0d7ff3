import { createHash, randomUUID } from 'node:crypto';
import { mkdirSync } from 'node:fs';
import { open, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import { typeOf } from './typeOf';
import type { Store } from './worker';

const HEAD = 128;

/**
 * A folder in place of the object storage. What people call their files never becomes a name on this disk. Files that a
 * seed speaks of lie in `samples` under their own names.
 */
export function folderStore(folder: string, samples = folder): Store {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  const place = (file: string) => join(folder, createHash('sha256').update(file).digest('hex'));
  const existing = (path: string) =>
    open(path).catch((error) => {
      if (['ENOENT', 'ENOTDIR'].includes(error.code)) return null;
      throw error;
    });
  const find = async (file: string) => (await existing(place(file))) ?? existing(join(samples, file));

  return {
    async head(file) {
      const found = await find(file);
      if (!found) return null;
      try {
        const status = await found.stat();
        if (!status.isFile()) return null;
        const { size, mtimeMs } = status;
        const { buffer, bytesRead } = await found.read(Buffer.alloc(HEAD), 0, HEAD, 0);
        const contentType = typeOf(buffer.subarray(0, bytesRead));
        return { size, httpEtag: `"${size}-${mtimeMs}"`, httpMetadata: { contentType } };
      } finally {
        await found.close();
      }
    },
    async get(file, { range }) {
      const found = await find(file);
      const part = range && { start: range.offset, end: range.offset + range.length - 1 };
      return found && { body: Readable.toWeb(found.createReadStream(part)) as ReadableStream };
    },
    async put(file, content) {
      const arriving = join(folder, randomUUID());
      try {
        const written = await open(arriving, 'wx');
        await written.writeFile(content).finally(() => written.close());
        await rename(arriving, place(file));
      } catch (error) {
        await rm(arriving, { force: true });
        throw error;
      }
    },
    delete: (file) => rm(place(file), { force: true }),
  };
}
