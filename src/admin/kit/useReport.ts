import { orThrow } from '@/lib/api/result';
import { useItem } from '@/lib/loading/useItem';

export type Report<Data> = ReturnType<typeof useItem<Data>>;

/**
 * What a page of the console reads. The key holds every value that `read` uses; the newest request wins, and a reply of
 * `{ ok: false }` is a failure. Without `read` it waits.
 */
export const useReport = <Data>(key: unknown, read: (() => Promise<Data | null>) | null) =>
  useItem(key, read && (async () => orThrow(await read())));
