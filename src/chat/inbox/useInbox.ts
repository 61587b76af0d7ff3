import { useMemo } from 'react';
import { type ListedThreads, listThreads } from '@/lib/api/chat/inbox';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { useKeyed } from '@/lib/loading/useKeyed';
import { usePoll } from '@/shared/chat/usePoll';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { useNotifications } from '@/state/NotificationProvider';
import type { InboxFilter } from './inboxLooks';
import { inboxThread } from './inboxThread';
import { INBOX_SOURCES } from './sources';

/** While the bell rings for new messages, and while it can't. */
const LIVE_READ_MS = 120_000;
const READ_MS = 30_000;
const PAGE = 50;
const MOST = 1000;

type Filter = InboxFilter['key'];
/** `limit` is how many were asked for: with as many rows, there may be more. */
type Inbox = ListedThreads & { limit: number };

const partOf = (filter: Filter) => ({
  module: filter === 'all' || filter === 'archived' ? undefined : filter,
  isArchived: filter === 'archived',
});

/** Those of a filter that are among all that the phone has; null where that says nothing. */
function startOf(all: Inbox | undefined, filter: Filter): Inbox | null {
  if (!all || filter === 'archived') return null;
  const threads = all.threads.filter(({ kind }) => kind === filter);
  return threads.length > 0 || all.threads.length < all.limit ? { ...all, threads, limit: PAGE } : null;
}

/**
 * The signed-in person's threads, as many as they have scrolled through. They are read again on every return to the screen,
 * and stay while that runs or fails.
 */
export function useInbox(lang: string, filter: Filter) {
  const userId = useAuth().user?.id;
  const had = useKeyed([userId], () => ({ unread: {} as Inbox['unread'], parts: new Map<Filter, Inbox>() }));
  const asked = useKeyed([userId, filter], () => ({ limit: had.parts.get(filter)?.limit ?? PAGE }));

  async function read(): Promise<Inbox> {
    const { limit } = asked;
    const inbox = { ...(await listThreads({ ...partOf(filter), limit })), limit };
    had.unread = inbox.unread;
    had.parts.set(filter, inbox);
    return inbox;
  }
  const loaded = useItem(
    [userId, filter],
    userId ? read : null,
    () => had.parts.get(filter) ?? startOf(had.parts.get('all'), filter),
  );
  useReloadOnReturn(loaded);
  useReloadOnArrival(loaded);
  // A muted chat rings no bell, nor do the later messages of a stranger.
  usePoll(loaded.reload, useIsSeen(), useNotifications().isLive ? LIVE_READ_MS : READ_MS);

  const { item, reload } = loaded;
  const threads = useMemo(
    () => item?.threads.map((thread) => inboxThread(thread, INBOX_SOURCES[thread.kind], lang)) ?? [],
    [item, lang],
  );
  const hasMore = item !== null && item.threads.length >= item.limit && item.limit < MOST;
  const more = useAction(() => {
    asked.limit = (item?.limit ?? 0) + PAGE;
    return reload();
  });
  const nextFailed = Boolean(loaded.error) && asked.limit > (item?.limit ?? 0);
  return {
    ...loaded,
    threads,
    unread: had.unread,
    next: hasMore ? { loading: more.busy && 'more', nextFailed, loadMore: more.run } : undefined,
    /** After a thread has gone to another filter, or away. */
    reloadAll() {
      had.parts.clear();
      return reload();
    },
  };
}
