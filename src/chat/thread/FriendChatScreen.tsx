import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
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
  return (
    <Screen header={<AppHeader />} scroll={false} background={COLOR.surface}>
      <LoadState
        status={thread.status}
        error={thread.error}
        onRetry={thread.reload}
        onBack={navigation.goBack}
        skeleton={<ChatSkeleton />}
        missing={{ title: t('fcx_not_found'), body: t('fcx_not_found_why') }}
      >
        {thread.item && (
          <FriendThread key={thread.item.threadId} {...thread.item} {...{ friendName, jumpToMessageId }} />
        )}
      </LoadState>
    </Screen>
  );
}
