import { useEffect, useSyncExternalStore } from 'react';
import { useRetryWhenOnline } from '@/design/basics/useRetryWhenOnline';
import { isOffline } from '@/design/language/friendlyError';
import { afterPaint } from '../afterPaint';
import { createLoadedItem } from './loadedItem';
import { useOnScreen } from './onScreen';
import { useKeyed } from './useKeyed';
import { useRetryWhileShown } from './useRetryWhileShown';

export type LoadedItem<Item> = ReturnType<typeof useItem<Item>>;

const WAITING = () => new Promise<never>(() => {});

/**
 * One answer of the backend: a record, a summary, a short array. The key holds every value that `read` uses: other values
 * are another item, which loads by itself. Without `read` it waits. What `known` gives is shown until the answer comes.
 */
export function useItem<Item>(key: unknown, read: (() => Promise<Item | null>) | null, known?: () => Item | null) {
  const loaded = useKeyed([key, read === null], () => createLoadedItem(read ?? WAITING, known?.()));
  const state = useSyncExternalStore(loaded.subscribe, loaded.get);
  useEffect(() => (loaded.get().item === null ? void loaded.start() : afterPaint(loaded.start)), [loaded]);
  useOnScreen(loaded.reload);
  useRetryWhenOnline(loaded.resume);
  useRetryWhileShown(isOffline(state.error) && loaded.retry);

  const { get, subscribe, start, ...actions } = loaded;
  return { ...actions, ...state };
}
