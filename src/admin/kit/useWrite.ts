import { useEffect, useState } from 'react';
import { orThrow } from '@/lib/api/result';
import { createListeners } from '@/lib/listeners';
import { useAction } from '@/lib/loading/useAction';
import { createWriteKey } from '@/lib/writeKey';
import { errorText, tell } from './dialogs';

const writes = createListeners();

/** Reads again after every write of the console, also a refused one: another admin may have decided first. */
export const useAfterWrites = (reload: () => unknown) => useEffect(() => writes.subscribe(reload), [reload]);

type Options = {
  /** The alert's title. */
  title?: string;
  /** The sentence for a failure that has none of its own. */
  failed?: string;
  /** No alert: the page shows `failure` itself. */
  inline?: boolean;
};

/**
 * A change that a press sends. Presses are ignored until the answer comes; a throw or `{ ok: false }` is told in
 * English. `run` never rejects, and says whether it went through.
 */
export function useWrite<Args extends unknown[]>(write: (...args: Args) => unknown, options: Options = {}) {
  const [failure, setFailure] = useState<string>();
  const { run, busy } = useAction(
    async (...args: Args) => {
      setFailure(undefined);
      try {
        orThrow(await write(...args));
      } catch (error) {
        const sentence = errorText(error, options.failed);
        setFailure(sentence);
        if (!options.inline) tell(options.title ?? 'Failed', sentence);
        throw error;
      } finally {
        writes.tell();
      }
    },
    { inline: true },
  );
  return { run, busy, failure };
}

/** The same for a write that moves money. Its idempotency key is kept until success, or until `run` gets other values. */
export function useKeyedWrite<Args extends unknown[]>(
  write: (key: string, ...args: Args) => unknown,
  options?: Options,
) {
  const [key] = useState(createWriteKey);
  return useWrite(async (...args: Args) => {
    orThrow(await write(key.of(args), ...args));
    key.spend();
  }, options);
}
