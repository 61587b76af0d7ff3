import { type ReactElement, type ReactNode, useEffect, useMemo, useRef } from 'react';
import type { FlatList } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import type { ChatKind, ChatMessage, MessageRow } from '@/lib/chat/chatModel';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isListRow, ListBubble, type ListBubbleProps } from '../bubbles/ListBubble';
import type { MessageBubbleProps } from '../bubbles/MessageBubble';
import { RowBubble } from '../bubbles/RowBubble';
import { useSteadyActions } from '../useSteadyActions';
import { ScrollToBottomFab } from './ScrollToBottomFab';
import { ThreadList } from './ThreadList';
import { TypingLine } from './TypingIndicator';
import { useFollowEnd } from './useFollowEnd';
import { type ThreadListRef, useJump } from './useJump';
import { type ThreadItem, useThreadItems } from './useThreadItems';

type Props = Pick<MessageBubbleProps, 'onSwipeReply' | 'onPressReaction'> &
  Pick<ListBubbleProps, 'renderCustomCard' | 'onImagePress'> & {
    /** Newest first. */
    messages: MessageRow[];
    myId?: string | null;
    module?: ChatKind;
    lang?: string;
    isTyping?: boolean;
    typingName?: string;
    /** Stands above the oldest row. */
    renderHeader?: ReactElement | (() => ReactElement | null);
    /** Stands below the newest row. */
    end?: ReactNode;
    /** The oldest row is near: load older ones. */
    onEndReached?(): void;
    listRef?: ThreadListRef;
    onLongPressMessage?(message: ChatMessage): void;
    firstUnreadId?: string | null;
    highlightedId?: string | null;
    jumpToId?: string | null;
    /** Also where the message isn't loaded. */
    onJumpHandled?(): void;
  };

const BUTTON_DISTANCES = { leaveAt: 350, backAt: 120 };

/** The whole message area of a deal's chat, with its cards, voice notes, places and files. */
export function ChatMessageList({ messages, myId, module = 'marketplace', lang = 'en', jumpToId, ...props }: Props) {
  const { renderCustomCard, onImagePress, onSwipeReply, onPressReaction, renderHeader } = props;
  const ownRef = useRef<FlatList<ThreadItem>>(null);
  const listRef = props.listRef ?? ownRef;
  const rows = useMemo(() => [...messages].reverse(), [messages]);
  const { items, byId } = useThreadItems(rows, props.firstUnreadId, lang);
  const jump = useJump(listRef, items);
  const end = useFollowEnd(listRef, messages[0]?.id, BUTTON_DISTANCES);

  const onJumpAsked = useEffectEvent((id: string) => {
    jump.openMessage(id);
    props.onJumpHandled?.();
  });
  useEffect(() => {
    if (jumpToId) onJumpAsked(jumpToId);
  }, [jumpToId]);

  const presses = useSteadyActions({
    onPressMedia: ({ mediaUrl }: ChatMessage) => mediaUrl && onImagePress?.(mediaUrl),
    onPressReplyPreview: ({ id }: ChatMessage) => jump.jumpTo(id),
  });

  const draw = (row: MessageRow, grouped: boolean) =>
    isListRow(row) ? (
      <ListBubble row={row} isMine={row.sender_id === myId} {...{ renderCustomCard, onImagePress }} />
    ) : (
      <RowBubble
        {...{ row, byId, module, lang, grouped, onSwipeReply, onPressReaction }}
        {...presses}
        myUid={myId}
        highlighted={row.id === props.highlightedId}
        onLongPress={props.onLongPressMessage}
      />
    );

  return (
    <Stack grow>
      <ThreadList
        {...{ listRef, items, draw }}
        ListHeaderComponent={
          <>
            {props.end}
            {props.isTyping && <TypingLine name={props.typingName} />}
          </>
        }
        // Called here: as a component, a new function would be mounted anew with each drawing.
        ListFooterComponent={typeof renderHeader === 'function' ? renderHeader() : renderHeader}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={0.3}
        onScroll={end.onScroll}
        scrollEventThrottle={32}
        onScrollToIndexFailed={jump.onScrollToIndexFailed}
        keyboardDismissMode="on-drag"
      />
      <ScrollToBottomFab visible={end.isAway} onPress={end.toEnd} />
    </Stack>
  );
}
