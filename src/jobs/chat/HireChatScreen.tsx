import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import { hireStartConversation, v3OpenApplicationChat } from '@/lib/api/jobs/hireChat';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { HireThread } from './HireThread';
import { ScopingForm } from './ScopingForm';

type Params = RootRoutes['HireChat'];

/** The conversation that the route names or starts. Without an id, the employer says first what the work is. */
async function findConversation(named: Params): Promise<{ id: string | null } | null> {
  if (named.conversationId) return { id: named.conversationId };
  if (named.applicationId) return { id: (await v3OpenApplicationChat(named.applicationId)).conversation_id };
  if (!named.workerId) return null;
  return { id: named.workerProfileId && named.role ? (await hireStartConversation(named)).conversation_id : null };
}

export function HireChatScreen() {
  const t = useText();
  const navigation = useNavigation();
  const myId = useAuth().user?.id;
  const { params = {} } = useRoute<RouteProp<RootRoutes, 'HireChat'>>();
  const named = { ...params, categoryGroup: params.categoryGroup || 'Others' };
  const conversation = useItem(
    [myId, named.conversationId, named.applicationId, named.workerId, named.role],
    myId ? () => findConversation(named) : null,
  );
  const start = useAction(
    async (scopingData: Record<string, string>) => {
      const { conversation_id } = await hireStartConversation({ ...named, scopingData });
      conversation.change(() => ({ id: conversation_id }));
    },
    { title: t('error'), failed: t('errx_start_chat') },
  );
  const threadId = conversation.item?.id;

  return (
    <Screen header={<AppHeader />} scroll={false} background={COLOR.surface}>
      <LoadState
        status={conversation.status}
        error={conversation.error}
        onRetry={conversation.reload}
        onBack={navigation.goBack}
        skeleton={<ChatSkeleton />}
        missing={{ title: t('hcx_not_found') }}
      >
        {threadId && myId ? (
          <HireThread key={threadId} {...{ threadId, myId, params }} />
        ) : (
          <ScopingForm categoryGroup={named.categoryGroup} busy={start.busy} onSubmit={start.run} />
        )}
      </LoadState>
    </Screen>
  );
}
