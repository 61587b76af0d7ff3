import { useEffect, useState } from 'react';

/**
 * Nobody approves an ID unseen: `onChange` hears whether every picture that a request has is there, so one without any
 * doesn't wait. Returns what to call with each picture that has loaded.
 */
export function useAllSeen(pictures: readonly (string | null | undefined)[], onChange?: (areSeen: boolean) => void) {
  const [seen, setSeen] = useState<string[]>([]);
  const areSeen = pictures.every((picture) => !picture || seen.includes(picture));
  useEffect(() => {
    onChange?.(areSeen);
    return () => onChange?.(false);
  }, [areSeen, onChange]);
  return (picture: string) => setSeen((before) => [...before, picture]);
}
