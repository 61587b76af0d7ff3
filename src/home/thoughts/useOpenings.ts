import { useState } from 'react';

/**
 * Grows whenever a sheet opens, or opens for something else; `what` is null while it is closed. As a `key` it gives the
 * sheet a fresh state each time, and leaves the old one in view while it slides away.
 */
export function useOpenings(what: string | null): number {
  const [last, setLast] = useState({ what, count: 0 });
  if (what !== last.what) setLast({ what, count: what === null ? last.count : last.count + 1 });
  return last.count;
}
