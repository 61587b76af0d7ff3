import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import type { ChatKind, ChatMessage, MessageRow } from '@/lib/chat/chatModel';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isDealStep, isListRow, ListBubble, type ListBubbleProps } from '../bubbles/ListBubble';
import type { MessageBubbleProps } from '../bubbles/MessageBubble';
import { RowBubble } from '../bubbles/RowBubble';
import { spokenNameOf } from '../bubbles/spokenRow';
import { useSteadyActions } from '../useSteadyActions';
import { ScrollToBottomFab } from './ScrollToBottomFab';
import { ThreadList } from './ThreadList';
import { TypingLine } from './TypingIndicator';
import { useFollowEnd } from './useFollowEnd';
import { type ThreadListRef, useJump } from './useJump';
import { type ThreadItem, useThreadItems } from './useThreadItems';

/** The chat's own card for a message. Without one, the message is drawn as in every chat. */
export type DrawCard = (row: MessageRow, isMine: boolean) => ReactElement | null | false;

type Props = Pick<MessageBubbleProps, 'theme' | 'onSwipeReply' | 'onPressReaction'> &
  Pick<ListBubbleProps, 'onImagePress'> & {
    /** Newest first. */
    messages: MessageRow[];
    myId?: string | null;
    module?: ChatKind;
    lang?: string;
    isTyping?: boolean;
    partnerName?: string;
    renderCustomCard?: DrawCard;
    /** Stands above the oldest row. */
    renderHeader?: ReactElement | (() => ReactElement | null);
    /** Stands below the newest row. */
    end?: ReactNode;
    /** In place of the rows while there are none. */
    empty?: ReactElement;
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

/** The whole message area of a chat, with its cards, voice notes, places and files. */
export function ChatMessageList({ messages, myId, module = 'marketplace', lang = 'en', jumpToId, ...props }: Props) {
  const { theme, renderCustomCard, onImagePress, onSwipeReply, onPressReaction, renderHeader } = props;
  const ownRef = useRef<FlatList<ThreadItem>>(null);
  const listRef = props.listRef ?? ownRef;
  const { items, byId } = useThreadItems(messages, props.firstUnreadId, lang);
  const jump = useJump(listRef, items);
  const end = useFollowEnd(listRef, messages, myId);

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

  function draw(row: MessageRow, grouped: boolean) {
    const isMine = row.sender_id === myId;
    if (renderCustomCard && !row.deleted_at && !row.is_hidden) {
      const card = renderCustomCard(row, isMine);
      if (card || isDealStep(row)) return card || null;
    }
    if (isListRow(row)) return <ListBubble {...{ row, isMine, onImagePress }} />;
    return (
      <RowBubble
        {...{ row, byId, module, lang, grouped, theme, onSwipeReply, onPressReaction }}
        {...presses}
        myUid={myId}
        highlighted={row.id === (props.highlightedId ?? jump.highlightedId)}
        onLongPress={props.onLongPressMessage}
      />
    );
  }

  return (
    <Stack grow>
      <ThreadList
        {...{ listRef, items, draw }}
        nameOf={(row) => spokenNameOf(row, row.sender_id === myId, props.partnerName)}
        ListHeaderComponent={
          <>
            {props.end}
            {props.isTyping && <TypingLine name={props.partnerName} />}
          </>
        }
        ListEmptyComponent={props.empty}
        // Called here: as a component, a new function would be remounted with each drawing.
        ListFooterComponent={typeof renderHeader === 'function' ? renderHeader() : renderHeader}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={0.3}
        onScroll={end.onScroll}
        onScrollToIndexFailed={jump.onScrollToIndexFailed}
        keyboardDismissMode="on-drag"
      />
      <ScrollToBottomFab visible={end.isAway} count={end.newCount} onPress={end.toEnd} />
    </Stack>
  );
}
