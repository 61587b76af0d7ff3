import { useEffect, useSyncExternalStore } from 'react';
import { useRetryWhenOnline } from '@/design/basics/useRetryWhenOnline';
import { isOffline } from '@/design/language/friendlyError';
import { useOnScreen } from './onScreen';
import { createPagedList, type Source } from './pagedList';
import { useKeyed } from './useKeyed';
import { useRetryWhileShown } from './useRetryWhileShown';

export type PagedList<Item extends { id: string }> = ReturnType<typeof usePagedList<Item>>;

type Status = 'loading' | 'ready' | 'empty' | 'failed';

const WAITING = { load: () => new Promise<never>(() => {}), pageSize: 'all' as const };

/**
 * A list of the backend. The key holds every value that the source uses: other values are another list, which loads by
 * itself. Without a source it waits. `status` speaks of the whole list, so it stays `ready` when only a later page fails.
 */
export function usePagedList<Item extends { id: string }>(key: unknown, source: Source<Item> | null) {
  const list = useKeyed([key, source === null], () => createPagedList<Item>(source ?? WAITING));
  const state = useSyncExternalStore(list.subscribe, list.get);
  useEffect(() => void list.start(), [list]);
  useOnScreen(list.reload);
  useRetryWhenOnline(list.resume);
  useRetryWhileShown(isOffline(state.error) && list.retry);

  const { get, subscribe, start, ...actions } = list;
  return { ...actions, ...state, status: statusOf(state) };
}

function statusOf({ items, loading, error }: { items: unknown[]; loading: unknown; error: unknown }): Status {
  if (items.length > 0) return 'ready';
  if (loading) return 'loading';
  return error ? 'failed' : 'empty';
}
