import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { SearchField } from '@/design/basics/SearchField';
import { RowSkeleton } from '@/design/basics/skeletons';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/chat';
import { useScreenTrack } from '@/lib/analytics';
import { MIN_SEARCH_LENGTH, type SearchHit } from '@/lib/api/chat/chatActions';
import { VerificationGateSheet } from '@/shared/gates/VerificationGateSheet';
import AppHeader from '@/shared/header/AppHeader';
import { useMyProfile } from '@/state/useMyProfile';
import { CardList } from '../CardList';
import { CountPill } from '../CountPill';
import { ConversationItem } from './ConversationItem';
import { FilterChips } from './FilterChips';
import { capped, INBOX_FILTERS, type InboxFilter, unreadOf } from './inboxLooks';
import type { ChatRoute, InboxThread } from './inboxThread';
import { SearchResults } from './SearchResults';
import { showThreadMenu } from './showThreadMenu';
import { INBOX_SOURCES } from './sources';
import { useInbox } from './useInbox';

/** Every chat of the signed-in person, of all kinds, in one list. */
export function ChatInboxScreen({ route }: { route: { params?: { filter?: string } } }) {
  useScreenTrack('chat_inbox', 'chat');
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const [filter, setFilter] = useState<InboxFilter>(
    INBOX_FILTERS.find(({ key }) => key === route.params?.filter) ?? INBOX_FILTERS[0],
  );
  const inbox = useInbox(lang, filter.key);
  const [query, setQuery] = useState('');
  const [isGateShown, setGateShown] = useState(false);
  const [levelToOpen, setLevelToOpen] = useState<number>();
  const unread = unreadOf(inbox.unread, 'all');
  const myLevel = Number(useMyProfile()?.verification_level) || 0;

  function go(chat: ChatRoute | null | undefined, extra?: object) {
    if (chat) navigation.dispatch(CommonActions.navigate(chat.name, { ...chat.params, ...extra }));
  }

  function openThread(thread: InboxThread, extra?: object) {
    setLevelToOpen(thread._raw.facts.level_to_read);
    if (thread._recipientLocked) setGateShown(true);
    else go(INBOX_SOURCES[thread._module].routeOf(thread), extra);
  }

  function menuOf(thread: InboxThread) {
    const { id } = thread._raw;
    return id === undefined ? undefined : () => showThreadMenu(id, thread, lang, inbox.reloadAll);
  }

  async function openSearchResult(hit: SearchHit) {
    const jump = { jumpToMessageId: hit.message_id };
    const listed = inbox.threads.find(({ _module, _raw }) => _module === hit.module && _raw.id === hit.thread_id);
    if (listed) openThread(listed, jump);
    else go(await INBOX_SOURCES[hit.module].routeOfHit(hit), jump);
  }

  return (
    <Screen
      header={<AppHeader />}
      title={t('ci_chats')}
      right={unread > 0 && <CountPill count={capped(unread, 99)} />}
      scroll={false}
    >
      <SearchField
        value={query}
        onChangeText={setQuery}
        placeholder={t('cix_search_all_chats_min_2')}
        style={{ marginTop: 10, marginHorizontal: 16 }}
      />
      {query.trim().length >= MIN_SEARCH_LENGTH ? (
        <SearchResults query={query.trim()} onOpen={openSearchResult} />
      ) : (
        <>
          <FilterChips unread={inbox.unread} chosen={filter} onChoose={setFilter} />
          <CardList
            rows={inbox.threads}
            keyOf={(thread) => thread._id}
            draw={(thread) => <ConversationItem thread={thread} onPress={openThread} onLongPress={menuOf(thread)} />}
            refreshing={inbox.refreshing}
            onRefresh={inbox.refresh}
            next={inbox.next}
            otherwise={
              <LoadState
                status={inbox.status !== 'ready' ? inbox.status : inbox.error ? 'failed' : 'empty'}
                error={inbox.error}
                onRetry={inbox.reload}
                skeleton={<RowSkeleton />}
                empty={{
                  icon: 'chatbubbles-outline',
                  title: t('ci_no_chats'),
                  body: filter.key === 'all' ? t('ci_start_convo') : t('ci_no_convos', { type: t(filter.label) }),
                  // A new friend is no chat yet.
                  action:
                    filter.key === 'all' || filter.key === 'friend'
                      ? { label: t('ci_write_friend'), onPress: () => navigation.navigate('FriendsList') }
                      : undefined,
                }}
              />
            }
          />
        </>
      )}
      <VerificationGateSheet
        visible={isGateShown}
        variant="chatOpen"
        requiredLevel={levelToOpen}
        myLevel={myLevel}
        lang={lang}
        onClose={() => setGateShown(false)}
        onVerify={() => {
          setGateShown(false);
          navigation.navigate('VerifyAccount', { focusLevel: levelToOpen });
        }}
      />
    </Screen>
  );
}
