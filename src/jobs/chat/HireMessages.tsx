import { type ReactElement, type ReactNode, useCallback } from 'react';
import { Stack } from '@/design/basics/Stack';
import type { ChatMessage, MessageRow } from '@/lib/chat/chatModel';
import { RowBubble } from '@/shared/chat/bubbles/RowBubble';
import { ScrollToBottomFab } from '@/shared/chat/list/ScrollToBottomFab';
import { ThreadList } from '@/shared/chat/list/ThreadList';
import { HireBubble } from './HireBubble';
import type { OpenHireThread } from './useHireThread';

const isPlain = ({ message_type, deleted_at, is_hidden }: MessageRow) =>
  deleted_at || is_hidden || ['text', 'photo', 'image'].includes(message_type ?? 'text');

type Props = {
  thread: OpenHireThread;
  /** Before the oldest message. */
  above: ReactElement;
  /** After the newest, where the list opens: what waits for the reader. */
  children: ReactNode;
};

export function HireMessages({ thread, above, children }: Props) {
  const { myId, lang, features, listRef, items, byId, jump, end } = thread;
  const { jumpTo } = jump;
  const toQuoted = useCallback((quoted: ChatMessage) => jumpTo(quoted.id), [jumpTo]);

  const draw = (row: MessageRow, grouped: boolean) =>
    isPlain(row) ? (
      <RowBubble
        {...{ row, byId, lang, grouped }}
        module="hire"
        myUid={myId}
        highlighted={row.id === jump.highlightedId}
        onLongPress={features.openSheet}
        onPressReaction={features.handleReact}
        onSwipeReply={features.startReply}
        onPressReplyPreview={toQuoted}
      />
    ) : (
      <HireBubble row={row} isMine={row.sender_id === myId} />
    );

  return (
    <Stack grow>
      <ThreadList
        {...{ listRef, items, draw }}
        tabIndex={0}
        ListFooterComponent={above}
        ListHeaderComponent={
          <Stack gap={8} padY={6}>
            {children}
          </Stack>
        }
        onScroll={end.onScroll}
        onScrollToIndexFailed={jump.onScrollToIndexFailed}
      />
      <ScrollToBottomFab visible={end.isAway} count={end.newCount} onPress={end.toEnd} />
    </Stack>
  );
}
