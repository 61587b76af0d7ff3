import { useCallback } from 'react';
import { Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { useText } from '@/design/texts/chat';
import { FRIEND_BUBBLE } from '@/design/theme/chat';
import type { ChatMessage, MessageRow } from '@/lib/chat/chatModel';
import { textOfRow } from '@/lib/chat/mergeRows';
import { SystemLine } from '@/shared/chat/bubbles/ListBubble';
import { RowBubble } from '@/shared/chat/bubbles/RowBubble';
import { ScrollToBottomFab } from '@/shared/chat/list/ScrollToBottomFab';
import { ThreadList } from '@/shared/chat/list/ThreadList';
import type { OpenThread } from './useFriendThread';

export function FriendMessages({ thread, partnerName }: { thread: OpenThread; partnerName: string }) {
  const { myId, lang, features, listRef, items, byId, jump, end } = thread;
  const t = useText();
  const { jumpTo } = jump;
  const toQuoted = useCallback((quoted: ChatMessage) => jumpTo(quoted.id), [jumpTo]);

  const draw = (row: MessageRow, grouped: boolean) =>
    row.message_type === 'system' && !row.deleted_at ? (
      <SystemLine text={textOfRow(row)} />
    ) : (
      <RowBubble
        {...{ row, byId, lang, grouped }}
        module="friend"
        myUid={myId}
        theme={FRIEND_BUBBLE}
        highlighted={row.id === jump.highlightedId}
        onLongPress={features.openSheet}
        onPressReaction={features.handleReact}
        onSwipeReply={features.startReply}
        onPressReplyPreview={toQuoted}
      />
    );

  return (
    <Stack grow justify="center">
      {items.length === 0 ? (
        <StatePanel icon="chatbubble-ellipses-outline" title={t('fcx_say_hi', { name: partnerName })} />
      ) : (
        <ThreadList
          {...{ listRef, items, draw }}
          onScroll={end.onScroll}
          onScrollToIndexFailed={jump.onScrollToIndexFailed}
        />
      )}
      <ScrollToBottomFab visible={end.isAway} count={end.newCount} onPress={end.toEnd} />
    </Stack>
  );
}
