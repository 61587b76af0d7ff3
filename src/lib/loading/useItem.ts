import { useCallback, useEffect, useRef, useState } from 'react';
import { afterPaint } from '../afterPaint';

type Answer<Item> = { read: () => Promise<Item | null>; item: Item | null; status: 'ready' | 'missing' | 'failed' };

/**
 * One item of the backend, for its own page. A new `read` stands for another item or another reader. What is shown stays
 * while it is read again, and also if that fails; of several reads the newest counts. What is `known` is shown until the
 * first answer comes.
 */
export function useItem<Item>(read: () => Promise<Item | null>, known: Item | null = null) {
  const [answer, setAnswer] = useState<Answer<Item> | undefined>(
    known ? { read, item: known, status: 'ready' } : undefined,
  );
  const newest = useRef<Promise<Item | null>>(undefined);

  /** Says whether there is a fresh answer. */
  const reload = useCallback(async (): Promise<boolean> => {
    setAnswer((last) => (last?.item ? last : undefined));
    const reading = read();
    newest.current = reading;
    try {
      const item = await reading;
      if (newest.current === reading) setAnswer({ read, item, status: item ? 'ready' : 'missing' });
      return true;
    } catch (error) {
      console.warn('[useItem] load failed:', (error as Error).message);
      if (newest.current === reading)
        setAnswer((last) => (last?.read === read && last.item ? last : { read, item: null, status: 'failed' }));
      return false;
    }
  }, [read]);

  const isKnown = known !== null;
  useEffect(() => {
    const callOff = isKnown ? afterPaint(reload) : void reload();
    return () => {
      callOff?.();
      newest.current = undefined;
    };
  }, [reload, isKnown]);

  const { item, status } = answer?.read === read ? answer : { item: null, status: 'loading' as const };
  return { item, status, reload };
}
