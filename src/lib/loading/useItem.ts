import { useEffect, useSyncExternalStore } from 'react';
import { useRetryWhenOnline } from '@/design/basics/useRetryWhenOnline';
import { afterPaint } from '../afterPaint';
import { createLoadedItem } from './loadedItem';
import { useKeyed } from './useKeyed';

export type LoadedItem<Item> = ReturnType<typeof useItem<Item>>;

const WAITING = () => new Promise<never>(() => {});

/**
 * One answer of the backend: a record, a summary, a short array. The key holds every value that `read` uses: other values
 * are another item, which loads by itself. Without `read` it waits. What `known` gives is shown until the answer comes.
 */
export function useItem<Item>(key: unknown, read: (() => Promise<Item | null>) | null, known?: () => Item | null) {
  const loaded = useKeyed([key, read === null], () => createLoadedItem(read ?? WAITING, known?.()));
  const state = useSyncExternalStore(loaded.subscribe, loaded.get);
  useEffect(() => (loaded.get().item === null ? void loaded.reload() : afterPaint(loaded.reload)), [loaded]);
  useRetryWhenOnline(loaded.resume);

  const { get, subscribe, ...actions } = loaded;
  return { ...actions, ...state };
}
