import { Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { useText } from '@/design/texts/rentals';
import type { ChatMessage, MessageRow } from '@/lib/chat/chatModel';
import { SystemLine } from '@/shared/chat/bubbles/ListBubble';
import { RowBubble } from '@/shared/chat/bubbles/RowBubble';
import { VoiceMessageBubble } from '@/shared/chat/bubbles/VoiceMessageBubble';
import { ChatTrustCard } from '@/shared/chat/header/ChatTrustCard';
import { ScrollToBottomFab } from '@/shared/chat/list/ScrollToBottomFab';
import { ThreadList } from '@/shared/chat/list/ThreadList';
import { useSteadyActions } from '@/shared/chat/useSteadyActions';
import type { OnAction } from '../manage/requestActions';
import { cardContext, kindOf } from './cardModel';
import { EventCardView } from './EventCardView';
import type { RentalThread } from './useRentalThread';

type Props = { thread: RentalThread; partnerName: string; onAction: OnAction };

export function RentalMessages({ thread, partnerName, onAction }: Props) {
  const t = useText();
  const { request, uid, partnerId, lang, messages, features, listRef, items, byId, jump, end } = thread;
  const context = cardContext(request, messages.rows, uid, lang);
  const { toQuoted } = useSteadyActions({ toQuoted: (quoted: ChatMessage) => jump.jumpTo(quoted.id) });

  function draw(row: MessageRow, grouped: boolean) {
    const kind = row.deleted_at ? 'text' : kindOf(row);
    if (row.is_hidden) return <SystemLine text={t('x_rental_management_message_hidden_by_admin')} />;
    if (kind === 'voice') return <VoiceMessageBubble message={row} isMine={row.sender_id === uid} />;
    if (kind !== 'text') return <EventCardView {...{ row, context, onAction }} />;
    return (
      <RowBubble
        {...{ row, byId, lang, grouped }}
        module="rental"
        myUid={uid}
        highlighted={row.id === jump.highlightedId}
        onLongPress={features.openSheet}
        onPressReaction={features.handleReact}
        onSwipeReply={features.startReply}
        onPressReplyPreview={toQuoted}
      />
    );
  }

  return (
    <Stack grow justify="center">
      {items.length === 0 ? (
        <StatePanel icon="chatbubble-ellipses-outline" title={t('x_rental_management_no_messages_yet_say_hi')} />
      ) : (
        <ThreadList
          {...{ listRef, items, draw }}
          ListFooterComponent={<ChatTrustCard {...{ partnerId, partnerName, lang }} />}
          onScroll={end.onScroll}
          onScrollToIndexFailed={jump.onScrollToIndexFailed}
        />
      )}
      <ScrollToBottomFab visible={end.isAway} count={end.newCount} onPress={end.toEnd} />
    </Stack>
  );
}
