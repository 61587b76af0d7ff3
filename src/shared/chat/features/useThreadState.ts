import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { tl } from '@/design/texts/chat';
import { markDeliveredAll } from '@/lib/api/chat/chatActions';
import { archiveThread, getThreadState, muteThread, pinMessage, unpinMessage } from '@/lib/api/chat/chatThreads';
import { findFirstUnreadId, type MessageRow } from '@/lib/chat/chatModel';
import { showAlert } from '@/platform/alert';
import { useSteadyActions } from '../useSteadyActions';
import { type ChatOptions, tellFailure } from './chatOptions';

/** `lastReadAt` stays what it was when the thread was opened. */
type ThreadState = {
  muted: boolean;
  archived: boolean;
  pinnedMessageId: string | null;
  lastReadAt: string | null;
  partnerMayRead: boolean;
};

/** The reader's own marks on a thread: muted, the pinned message, and where they left off. */
export function useThreadState({ module, threadId, myId, lang }: ChatOptions) {
  const [threadState, setThreadState] = useState<ThreadState | null>(null);
  const [openingRows, setOpeningRows] = useState<readonly MessageRow[] | null>(null);
  // On a slow line the menu can be used before the marks are there. What it says is then done once they are.
  const opened = useRef<Promise<void>>(undefined);

  useEffect(() => {
    if (!threadId) return;
    let isCurrent = true;
    opened.current = getThreadState({ module, threadId }).then((state) => {
      if (!isCurrent) return;
      setThreadState({
        muted: state.muted === true,
        archived: state.archived === true,
        pinnedMessageId: state.pinned_message_id ?? null,
        lastReadAt: state.last_read_at ?? null,
        partnerMayRead: state.partner_may_read,
      });
      void markDeliveredAll({ module, threadId });
    });
    return () => {
      isCurrent = false;
      setThreadState(null);
      setOpeningRows(null);
    };
  }, [module, threadId]);

  const set = (change: Partial<ThreadState>) => setThreadState((state) => state && { ...state, ...change });
  const muted = threadState?.muted ?? false;
  const archived = threadState?.archived ?? false;
  const pinnedMessageId = threadState?.pinnedMessageId ?? null;

  const actions = useSteadyActions({
    async toggleMute() {
      if (!threadId) return;
      await opened.current;
      set({ muted: !muted });
      await muteThread(module, threadId, !muted).catch((error) => {
        set({ muted });
        tellFailure(error, lang);
      });
    },
    async toggleArchive() {
      if (!threadId) return;
      await opened.current;
      try {
        await archiveThread(module, threadId, !archived);
        set({ archived: !archived });
        // The open chat looks the same as before.
        if (!archived) showAlert(tl('cix_archived'), tl('cix_archived_chats_move_to_the'));
      } catch (error) {
        tellFailure(error, lang);
      }
    },
    async pinMsg({ id }: { id: string }) {
      if (!threadId) return;
      set({ pinnedMessageId: id });
      await pinMessage(module, threadId, id).catch((error) => {
        set({ pinnedMessageId });
        tellFailure(error, lang);
      });
    },
    async unpin() {
      if (!threadId) return;
      set({ pinnedMessageId: null });
      await unpinMessage(module, threadId).catch(() => set({ pinnedMessageId }));
    },
  });

  // The first rows are kept, so that it doesn't matter whether they or the thread's state come first.
  const computeUnreadDivider = useCallback(
    (rows: readonly MessageRow[]) => {
      if (threadId && rows.length > 0) setOpeningRows((first) => first ?? rows);
    },
    [threadId],
  );

  return useMemo(() => {
    const firstUnreadId = threadState && findFirstUnreadId(openingRows, threadState.lastReadAt, myId);
    return { threadState, muted, archived, pinnedMessageId, firstUnreadId, computeUnreadDivider, ...actions };
  }, [threadState, muted, archived, pinnedMessageId, openingRows, myId, computeUnreadDivider, actions]);
}
