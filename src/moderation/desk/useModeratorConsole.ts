import { useEffect, useSyncExternalStore } from 'react';
import { useRetryWhenOnline } from '@/design/basics/useRetryWhenOnline';
import { useLanguage } from '@/design/language/language';
import { useKeyed } from '@/lib/loading/useKeyed';
import type { QueueContext } from '../queues/queueModel';
import { createConsoleStore } from './consoleStore';
import { hubSummary } from './hubSummary';

/**
 * Loads a moderator's queues, and loads them again for another city. Dates and names on the cards follow the language.
 */
export function useModeratorConsole(context: QueueContext) {
  const { lang } = useLanguage();
  const store = useKeyed([context.profile?.id, context.cityId, lang], () => createConsoleStore(context));
  const { get, subscribe, ...actions } = store;
  const held = useSyncExternalStore(subscribe, get);
  useEffect(() => void store.loadAll(), [store]);
  useRetryWhenOnline(() => store.loadAll());
  return { ...held, ...actions, summary: hubSummary(held.state) };
}
