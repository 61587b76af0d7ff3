import { useRef, useState } from 'react';
import { useItem } from '@/lib/loading/useItem';
import { usePoll } from '@/shared/chat/usePoll';
import { useIsSeen } from '@/shared/navigation/useIsSeen';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import type { InboxThread } from './inboxThread';
import { loadInbox } from './loadInbox';

const READ_EVERY_MS = 30_000;

type Listed = { userId: string; threads: InboxThread[] };

/** The signed-in person's threads. They are read again on every return to the screen, and stay while that runs or fails. */
export function useInbox(lang: string) {
  const userId = useAuth().user?.id;
  const [early, setEarly] = useState<Listed>();
  const last = useRef<Listed>(undefined);

  async function read(userId: string) {
    const known = last.current?.userId === userId ? last.current.threads : [];
    const inbox = await loadInbox(userId, known, (threads) => setEarly({ userId, threads }));
    if (inbox.error && inbox.threads.length === 0) throw inbox.error;
    last.current = { userId, threads: inbox.threads };
    return inbox;
  }
  // The previews of locked threads are in the reader's language.
  const loaded = useItem([userId, lang], userId ? () => read(userId) : null);
  useReloadOnReturn(loaded);
  useReloadOnArrival(loaded);
  // A muted chat rings no bell, nor do the later messages of a stranger.
  usePoll(loaded.reload, useIsSeen(), READ_EVERY_MS);

  const shownEarly = loaded.status === 'loading' && early?.userId === userId ? early?.threads : undefined;
  return {
    ...loaded,
    status: shownEarly ? ('ready' as const) : loaded.status,
    error: loaded.error ?? loaded.item?.error,
    threads: loaded.item?.threads ?? shownEarly ?? [],
    level: loaded.item?.level ?? 0,
  };
}
