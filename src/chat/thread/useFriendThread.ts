import { useEffect, useEffectEvent, useRef } from 'react';
import type { FlatList } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { loadFriendMessages, markFriendMessagesRead } from '@/lib/api/chat/friendChat';
import type { MessageRow } from '@/lib/chat/chatModel';
import { useChatFeatures } from '@/shared/chat/features/useChatFeatures';
import { useFollowEnd } from '@/shared/chat/list/useFollowEnd';
import { useJump } from '@/shared/chat/list/useJump';
import { type ThreadItem, useThreadItems } from '@/shared/chat/list/useThreadItems';
import { useThreadRows } from '@/shared/chat/list/useThreadRows';
import type { FriendThreadIds } from './findFriendThread';

export type OpenThread = ReturnType<typeof useFriendThread>;

const NEWEST = 100;
/** For the list to be laid out. */
const OPENING_JUMP_MS = 350;

/** An open conversation: its rows, the chat's features, and where its list stands. */
export function useFriendThread({ myId, threadId, partnerId }: FriendThreadIds, jumpToMessageId?: string) {
  const { lang } = useLanguage();
  const markRead = () => void (threadId && markFriendMessagesRead(threadId));
  const messages = useThreadRows({
    module: 'friend',
    threadId,
    read: (conversationId) => loadFriendMessages({ conversationId, limit: NEWEST }),
    onOpened: markRead,
    onArrived,
  });
  const { rows } = messages;
  const isReady = messages.status === 'ready';
  // Not before the rows show: a thread that failed to load must not count as read.
  const features = useChatFeatures({
    module: 'friend',
    threadId,
    myId,
    partnerId,
    lang,
    updateMessage: messages.update,
    enabled: isReady,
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
    if (row.sender_id === myId) return;
    markRead();
    features.onIncoming(row);
    end.countNew();
  }

  const jumpOnOpening = useEffectEvent(() => jump.jumpTo(jumpToMessageId));
  useEffect(() => {
    if (!isReady) return;
    const wait = setTimeout(() => jumpOnOpening(), OPENING_JUMP_MS);
    return () => clearTimeout(wait);
  }, [isReady]);

  return { myId, threadId, lang, messages, features, listRef, items, byId, jump, end };
}
