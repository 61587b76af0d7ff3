import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useText } from '@/design/texts/chat';
import { FRIEND_BUBBLE } from '@/design/theme/chat';
import { addNote } from '@/lib/api/chat/chatThreads';
import type { ChatMessage } from '@/lib/chat/chatModel';
import { useAction } from '@/lib/loading/useAction';
import { AddNotePrompt } from '@/shared/chat/sheets/AddNotePrompt';
import { ChatNotesButton } from '@/shared/chat/sheets/ChatNotesButton';
import { ThreadFrame } from '@/shared/chat/ThreadFrame';
import type { FriendThreadIds } from './findFriendThread';
import { useFriendThread } from './useFriendThread';

type Props = FriendThreadIds & {
  /** They are friends no longer. */
  isOver: boolean;
  friendName?: string;
  jumpToMessageId?: string;
};

export function FriendThread({ isOver, friendName, jumpToMessageId, ...ids }: Props) {
  const t = useText();
  const navigation = useNavigation();
  const thread = useFriendThread(ids, jumpToMessageId);
  const { threadId, partnerId, presence, lang } = thread;
  const { iBlocked, blockedMe } = thread.features.block;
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

  return (
    <>
      <ThreadFrame
        thread={thread}
        partnerName={presence?.full_name || friendName || t('fcx_friend')}
        theme={FRIEND_BUBBLE}
        header={{
          avatarUrl: presence?.avatar_url,
          onPress: partnerId ? () => navigation.navigate('PublicProfile', { userId: partnerId }) : undefined,
          buttons: ([search, menu]) => [
            search,
            threadId !== null && (
              <ChatNotesButton
                key="notes"
                module="friend"
                {...{ threadId, lang }}
                refreshSignal={savedNotes}
                onJumpToMessage={thread.jumpTo}
              />
            ),
            menu,
          ],
        }}
        // A block has its own words, and the way to lift it.
        closed={isOver && !iBlocked && !blockedMe && { text: t('fcx_no_longer_friends') }}
        onNote={setNoteTarget}
        onDeleted={navigation.goBack}
      />
      <AddNotePrompt
        visible={noteTarget !== null}
        snapshot={noteTarget?.text}
        onCancel={() => setNoteTarget(null)}
        onSave={saveNote.run}
      />
    </>
  );
}
