import { useState } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Screen } from '@/design/basics/Screen';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { a11yLabel, type LabelKey } from '@/design/language/labels';
import { useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import { presenceLabel } from '@/lib/api/chat/chatThreads';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { Modal } from '@/platform/Modal';
import { usePartnerPresence } from '@/shared/chat/features/presence';
import { ChatHeader } from '@/shared/chat/header/ChatHeader';
import { InChatSearch } from '@/shared/chat/header/InChatSearch';
import { PinnedMessageBar } from '@/shared/chat/header/PinnedMessageBar';
import { TypingIndicator } from '@/shared/chat/list/TypingIndicator';
import { ThreadSheets } from '@/shared/chat/sheets/ThreadSheets';
import { VerifiedTag } from '@/shared/trust/VerifiedTag';
import type { OnAction } from '../manage/requestActions';
import { ChatFooter } from './ChatFooter';
import { RentalMessages } from './RentalMessages';
import { useRentalThread } from './useRentalThread';

type Props = {
  request: RentalRequest;
  uid: string;
  /** A message to scroll to. */
  jumpTo?: string;
  /** When it grows, the chat is read again at once. */
  stepsTaken: number;
  onAction: OnAction;
  onClose: () => void;
};

/** The chat of one request, in which every step of the rental is taken. */
export function ChatModal({ onAction, onClose, ...opened }: Props) {
  const t = useText();
  const thread = useRentalThread(opened);
  const { request, lang, messages, features, jump } = thread;
  const [isSearching, setSearching] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);

  const presence = usePartnerPresence(thread.partnerId);
  const isOwner = request.owner_id === opened.uid;
  const profile = isOwner ? request.renter_profile : request.owner_profile;
  const partnerName =
    profile?.full_name || presence?.full_name || t(isOwner ? 'x2_rental_management_renter' : 'rd_owner');
  const title = request.rental_items?.title;
  const subtitle = [title && t('rm_chat_with', { name: partnerName }), presence && presenceLabel(presence, lang)];
  const button = (icon: Glyph, label: LabelKey, onPress: () => unknown) => ({
    icon,
    a11y: a11yLabel(label),
    color: COLOR.body,
    onPress,
  });

  return (
    <Modal
      visible
      statusBarTranslucent
      navigationBarTranslucent
      animationType="slide"
      accessibilityLabel={t('rm_rental_chat')}
      onRequestClose={onClose}
    >
      <Screen scroll={false}>
        <ChatHeader
          name={title || partnerName}
          subtitle={subtitle.filter(Boolean).join(' · ')}
          avatarUrl={profile?.avatar_url}
          isOnline={presence?.is_online === true}
          nameBadge={presence && <VerifiedTag compact level={presence.verification_level ?? 0} lang={lang} />}
          rightActions={[
            button('search', 'a11y_search', () => setSearching(!isSearching)),
            button('ellipsis-vertical', 'a11y_more', () => setMenuOpen(true)),
            button('close', 'a11y_close', onClose),
          ]}
        />
        <InChatSearch
          visible={isSearching}
          module="rental"
          threadId={request.id}
          lang={lang}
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
          <Pill
            center
            radius={0}
            icon="notifications-off-outline"
            label={t('rm_chat_muted')}
            style={{ alignSelf: 'stretch' }}
          />
        )}
        <LoadState
          status={messages.status}
          error={messages.error}
          onRetry={messages.reload}
          skeleton={<ChatSkeleton />}
        >
          <RentalMessages {...{ thread, partnerName, onAction }} />
          <TypingIndicator visible={features.otherTyping} name={partnerName} />
          <ChatFooter {...{ thread, partnerName, onAction }} />
        </LoadState>
      </Screen>
      <ThreadSheets
        {...{ features, lang, isMenuOpen }}
        onCloseMenu={() => setMenuOpen(false)}
        menuItems={[
          {
            icon: 'refresh',
            color: COLOR.body,
            label: a11yLabel('a11y_refresh'),
            onPress: () => void thread.refresh(),
          },
        ]}
      />
    </Modal>
  );
}
