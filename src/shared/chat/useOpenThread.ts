import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import { useLanguage } from '@/design/language/language';
import type { ChatKind, MessageRow } from '@/lib/chat/chatModel';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useChatFeatures } from './features/useChatFeatures';
import { useFollowEnd } from './list/useFollowEnd';
import { useJump } from './list/useJump';
import { type ThreadItem, useThreadItems } from './list/useThreadItems';
import { useThreadRows } from './list/useThreadRows';

export type OpenThread = ReturnType<typeof useOpenThread>;

type Options = {
  module: ChatKind;
  myId: string;
  threadId: string | null;
  partnerId: string | null;
  jumpToMessageId?: string;
  /** The newest rows, newest first. It must throw when it fails. */
  read(threadId: string): Promise<MessageRow[]>;
  markRead(): void;
  /** A new row of either side. */
  onArrived?(row: MessageRow): void;
};

/** For the list to be laid out. */
const OPENING_JUMP_MS = 350;

/** An open conversation: its rows, the chat's features, and where its list stands. */
export function useOpenThread(options: Options) {
  const { module, myId, threadId, partnerId, jumpToMessageId, read, markRead } = options;
  const { lang } = useLanguage();
  const messages = useThreadRows({ module, threadId, read, onOpened: markRead, onArrived });
  const { rows } = messages;
  const isReady = messages.status === 'ready';
  // Not before the rows show: a thread that failed to load must not count as read.
  const features = useChatFeatures({
    module,
    threadId,
    myId,
    partnerId,
    lang,
    updateMessage: messages.update,
    enabled: isReady,
    markRead,
  });
  const { computeUnreadDivider } = features;
  useEffect(() => {
    if (isReady) computeUnreadDivider(rows);
  }, [isReady, rows, computeUnreadDivider]);

  const listRef = useRef<FlatList<ThreadItem>>(null);
  const { items, byId } = useThreadItems(rows, features.firstUnreadId, lang);
  const jump = useJump(listRef, items);
  const end = useFollowEnd(listRef, rows.at(-1)?.id);

  function onArrived(row: MessageRow): void {
    options.onArrived?.(row);
    if (row.sender_id === myId) return;
    features.onIncoming(row);
    end.countNew();
  }

  const jumpOnOpening = useEffectEvent(() => jumpToMessageId && jump.openMessage(jumpToMessageId));
  useEffect(() => {
    if (!isReady) return;
    const wait = setTimeout(() => jumpOnOpening(), OPENING_JUMP_MS);
    return () => clearTimeout(wait);
  }, [isReady]);

  return { myId, threadId, lang, messages, features, listRef, items, byId, jump, end };
}
