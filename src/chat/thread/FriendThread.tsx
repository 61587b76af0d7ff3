import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Row } from '@/design/basics/Stack';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { addNote } from '@/lib/api/chat/chatThreads';
import type { ChatMessage } from '@/lib/chat/chatModel';
import { useAction } from '@/lib/loading/useAction';
import { askAndDeleteThread } from '@/shared/chat/features/useDeleteThread';
import { InChatSearch } from '@/shared/chat/header/InChatSearch';
import { PinnedMessageBar } from '@/shared/chat/header/PinnedMessageBar';
import { TypingIndicator } from '@/shared/chat/list/TypingIndicator';
import { AddNotePrompt } from '@/shared/chat/sheets/AddNotePrompt';
import { ChatNotesButton } from '@/shared/chat/sheets/ChatNotesButton';
import { ThreadSheets } from '@/shared/chat/sheets/ThreadSheets';
import { FriendComposer } from './FriendComposer';
import { FriendHeader, usePartner } from './FriendHeader';
import { FriendMessages } from './FriendMessages';
import type { FriendThreadIds } from './findFriendThread';
import { useFriendThread } from './useFriendThread';

type Props = FriendThreadIds & { friendName?: string; jumpToMessageId?: string };

export function FriendThread({ friendName, jumpToMessageId, ...ids }: Props) {
  const t = useText();
  const navigation = useNavigation();
  const thread = useFriendThread(ids, jumpToMessageId);
  const { threadId, lang, messages, features, jump } = thread;
  const partner = usePartner(ids.partnerId, friendName);
  const [isSearching, setSearching] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [noteTarget, setNoteTarget] = useState<ChatMessage | null>(null);
  const [savedNotes, setSavedNotes] = useState(0);

  const saveNote = useAction(
    async (title: string) => {
      if (!threadId || !noteTarget) return;
      await addNote({ module: 'friend', threadId, title, messageId: noteTarget.id, snapshot: noteTarget.text });
      setNoteTarget(null);
      setSavedNotes((count) => count + 1);
    },
    { title: t('error'), failed: t('errx_save_note') },
  );
  async function handleDeleteConversation() {
    if (threadId && (await askAndDeleteThread({ module: 'friend', threadId }, lang))) navigation.goBack();
  }

  return (
    <LoadState status={messages.status} error={messages.error} onRetry={messages.reload} skeleton={<ChatSkeleton />}>
      <FriendHeader partner={partner} onSearch={() => setSearching(!isSearching)} onMenu={() => setMenuOpen(true)}>
        {threadId && (
          <ChatNotesButton
            module="friend"
            {...{ threadId, lang }}
            refreshSignal={savedNotes}
            onJumpToMessage={jump.openMessage}
          />
        )}
      </FriendHeader>
      <InChatSearch
        visible={isSearching}
        module="friend"
        {...{ threadId, lang }}
        onClose={() => setSearching(false)}
        onJump={(id) => {
          setSearching(false);
          jump.openMessage(id);
        }}
      />
      <PinnedMessageBar
        message={thread.byId.get(features.pinnedMessageId ?? '')}
        onPress={() => jump.jumpTo(features.pinnedMessageId)}
        onUnpin={features.unpin}
      />
      {features.muted && (
        <Row center gap={6} padY="xs" background={COLOR.fill}>
          <Icon name="notifications-off-outline" size={14} />
          <Text size="label" tone="body">
            {t('fcx_this_chat_is_muted')}
          </Text>
        </Row>
      )}
      <FriendMessages thread={thread} partnerName={partner.name} />
      <TypingIndicator visible={features.otherTyping} name={partner.name} />
      <FriendComposer thread={thread} partnerName={partner.name} />

      <ThreadSheets
        {...{ features, lang, isMenuOpen }}
        onCloseMenu={() => setMenuOpen(false)}
        menuItems={[
          {
            icon: 'trash-outline',
            color: COLOR.danger,
            label: t('fcx_delete_chat_2'),
            onPress: handleDeleteConversation,
          },
        ]}
        onNote={setNoteTarget}
      />
      <AddNotePrompt
        visible={noteTarget !== null}
        snapshot={noteTarget?.text}
        onCancel={() => setNoteTarget(null)}
        onSave={saveNote.run}
      />
    </LoadState>
  );
}
