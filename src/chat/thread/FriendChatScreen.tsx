import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { fetchFriendConversation } from '@/lib/api/chat/friendChat';
import { useItem } from '@/lib/loading/useItem';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { FriendThread } from './FriendThread';
import { findFriendThread } from './findFriendThread';

export function FriendChatScreen() {
  useScreenTrack('friend_chat', 'chat');
  const t = useText();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootRoutes, 'FriendChat'>>();
  const { friendName, jumpToMessageId, ...named } = params ?? {};
  const thread = useItem(named, () => findFriendThread(named));
  const { myId, threadId, partnerId } = thread.item ?? {};
  // It tells who the other one is, where the route doesn't, and whether they are friends still. The messages don't wait.
  const conversation = useItem(threadId, threadId ? () => fetchFriendConversation(threadId) : null);
  const two = conversation.item;
  const isStrange = !partnerId && conversation.status === 'missing';
  return (
    <Screen header={<AppHeader />} scroll={false} background={COLOR.surface}>
      <LoadState
        status={isStrange ? 'missing' : thread.status}
        error={thread.error}
        onRetry={thread.reload}
        onBack={navigation.goBack}
        skeleton={<ChatSkeleton />}
        missing={{ title: t('fcx_not_found'), body: t('fcx_not_found_why') }}
      >
        {thread.item && (
          <FriendThread
            key={threadId}
            {...thread.item}
            partnerId={partnerId ?? (two && (two.user_a === myId ? two.user_b : two.user_a))}
            isOver={two !== null && two.friendships?.status !== 'accepted'}
            {...{ friendName, jumpToMessageId }}
          />
        )}
      </LoadState>
    </Screen>
  );
}
