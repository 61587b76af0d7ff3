import { useMemo } from 'react';

/** What `make` gives, made again only when the key's values change. The key is anything that JSON can write. */
export function useKeyed<Made>(key: unknown, make: () => Made): Made {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for all that `make` uses
  return useMemo(make, [JSON.stringify(key)]);
}
