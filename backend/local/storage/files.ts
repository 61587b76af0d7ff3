import { randomUUID } from 'node:crypto';
import { copyFile, type FileHandle, open, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { refuse } from './refuse';

/** Bytes in a folder. Each content gets a new name and never changes, so a reader is not disturbed by a newer one. */
export function fileStore(folder: string) {
  const store = {
    /** Opens a content, unless it is gone. */
    open: (version: string): Promise<FileHandle | undefined> =>
      open(join(folder, version)).catch((error) => {
        if (error.code === 'ENOENT') return undefined;
        throw error;
      }),

    /** Keeps what arrives; if it doesn't arrive whole, nothing is left of it. */
    async keep(content: AsyncIterable<Buffer>, limit: number) {
      const version = randomUUID();
      const file = await open(join(folder, version), 'wx');
      let size = 0;
      try {
        for await (const chunk of content) {
          size += chunk.length;
          if (size > limit) refuse(413, 'Payload too large', 'The object exceeded the maximum allowed size');
          await file.writeFile(chunk);
        }
        await file.sync();
        await file.close();
        return { version, size };
      } catch (error) {
        await file.close().catch(() => {});
        await store.remove(version);
        throw error;
      }
    },

    async copy(version: string) {
      const copy = randomUUID();
      await copyFile(join(folder, version), join(folder, copy));
      return copy;
    },

    remove: (...versions: string[]) =>
      Promise.all(versions.map((version) => rm(join(folder, version), { force: true }))),
  };
  return store;
}
