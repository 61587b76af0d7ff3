import { type ComponentProps, type ReactNode, useMemo, useState } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { a11yLabel, type LabelKey } from '@/design/language/labels';
import { useText } from '@/design/texts/chat';
import type { Glyph } from '@/design/theme/icons';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { presenceLabel } from '@/lib/api/chat/chatThreads';
import type { ThreadRef } from '@/lib/chat/chatModel';
import { openLink } from '@/platform/openLink';
import { VerifiedTag } from '../trust/VerifiedTag';
import { type Closing, type ComposerOptions, ThreadComposer } from './composer/ThreadComposer';
import { useDeleteThread } from './features/useDeleteThread';
import { useThreadState } from './features/useThreadState';
import { ChatHeader, type ChatHeaderProps, type HeaderAction } from './header/ChatHeader';
import { BannedTag, ChatTrustCard, useTrust } from './header/ChatTrustCard';
import { InChatSearch } from './header/InChatSearch';
import { PinnedMessageBar } from './header/PinnedMessageBar';
import { LockedPartnerStrip } from './LockedPartnerStrip';
import { ChatMessageList, type DrawCard } from './list/ChatMessageList';
import { TypingIndicator } from './list/TypingIndicator';
import { SafetyStrip, Strip } from './Strip';
import { ThreadSheets } from './sheets/ThreadSheets';
import type { OpenThread } from './useOpenThread';

type Header = Pick<ChatHeaderProps, 'avatarUrl' | 'icon' | 'iconColor' | 'onPress' | 'onBack'> & {
  /** In place of the partner's name. */
  title?: string | null;
  /** What the chat is about, in a few words. */
  about?: string | null;
  /** Gets the buttons of every chat, search and menu, and adds its own. */
  buttons?(usual: [search: HeaderAction, menu: HeaderAction]): HeaderAction[];
};

type Props = Pick<ComponentProps<typeof ThreadSheets>, 'menuItems' | 'onNote'> & {
  thread: OpenThread;
  /** What the inbox lists in its place, and can put away. */
  listedAs?: ThreadRef;
  partnerName: string;
  header?: Header;
  /** Lines below the header. */
  strips?: ReactNode;
  drawCard?: DrawCard;
  theme?: ComponentProps<typeof ChatMessageList>['theme'];
  /** Above the oldest message. */
  oldest?: ReactNode;
  /** Below the newest message, where the chat opens: what waits for the reader. */
  newest?: ReactNode;
  /** Between the messages and the composer, where no message pushes it away. In large letters it would push those away. */
  actions?: ReactNode;
  /** Replaces everything below the messages while it is given. */
  form?: ReactNode;
  /** The chat is over. */
  closed?: Closing | false;
  composer?: ComposerOptions;
  /** The person has deleted the chat. */
  onDeleted(): void;
};

/**
 * An open conversation of any kind, with all that every chat can do. Each kind's screen adds what is its own: the
 * header, the cards, the actions.
 */
export function ThreadFrame({ thread, partnerName, header = {}, closed, form, composer = {}, ...own }: Props) {
  const { module, myId, threadId, partnerId, lang, presence, messages, features, jumpTo } = thread;
  const { title, about, buttons, ...look } = header;
  const t = useText();
  const [isSearching, setSearching] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const isLarge = useHasLargeLetters();
  const isBanned = useTrust(module === 'friend' ? null : partnerId)?.is_banned;
  // A deal's chat can be deleted once it is over.
  const listed = own.listedAs ?? { module, threadId };
  const deletion = useDeleteThread({ ...listed, lang, refreshKey: !closed, onDeleted: own.onDeleted });
  const elsewhere = useThreadState({ module: listed.module, threadId: own.listedAs?.threadId, myId, lang });
  const newestFirst = useMemo(() => [...messages.rows].reverse(), [messages.rows]);
  const button = (icon: Glyph, label: LabelKey, onPress: () => void) => ({
    icon,
    color: COLOR.ink800,
    a11y: a11yLabel(label),
    onPress,
  });
  const search = button('search', 'a11y_search', () => setSearching(!isSearching));
  const menu = button('ellipsis-vertical', 'a11y_more', () => setMenuOpen(true));

  return (
    <>
      <ChatHeader
        {...look}
        name={title || partnerName}
        subtitle={[about, presenceLabel(presence, lang)].filter(Boolean).join(' · ')}
        isOnline={presence?.is_online === true}
        nameBadge={
          isBanned ? (
            <BannedTag />
          ) : (
            presence && <VerifiedTag compact level={presence.verification_level ?? 0} lang={lang} />
          )
        }
        rightActions={buttons?.([search, menu]) ?? [search, menu]}
      />
      <InChatSearch
        visible={isSearching}
        {...{ module, threadId, lang }}
        onClose={() => setSearching(false)}
        onJump={(id) => {
          setSearching(false);
          jumpTo(id);
        }}
      />
      <PinnedMessageBar
        message={messages.rows.find((row) => row.id === features.pinnedMessageId)}
        onPress={() => jumpTo(features.pinnedMessageId)}
        onUnpin={features.unpin}
      />
      {features.muted && <Strip icon="notifications-off-outline" text={t('fcx_this_chat_is_muted')} />}
      {features.threadState?.partnerMayRead === false && <LockedPartnerStrip partnerName={partnerName} />}
      {own.strips}
      <LoadState status={messages.status} error={messages.error} onRetry={messages.reload} skeleton={<ChatSkeleton />}>
        <ChatMessageList
          {...{ module, myId, lang, partnerName }}
          messages={newestFirst}
          theme={own.theme}
          renderCustomCard={own.drawCard}
          renderHeader={
            <>
              {module !== 'friend' && <ChatTrustCard {...{ partnerId, partnerName, lang }} />}
              {own.oldest}
            </>
          }
          end={
            <>
              {own.newest}
              {isLarge && !form && own.actions}
              {isLarge && !closed && composer.safety && <SafetyStrip text={composer.safety} />}
            </>
          }
          empty={
            <Stack grow justify="center">
              <StatePanel icon="chatbubble-ellipses-outline" title={t('fcx_say_hi', { name: partnerName })} />
            </Stack>
          }
          firstUnreadId={features.firstUnreadId}
          jumpToId={thread.jumpToId}
          onJumpHandled={() => jumpTo(null)}
          onImagePress={(url) => void openLink(url)}
          onLongPressMessage={features.openSheet}
          onSwipeReply={closed ? undefined : features.startReply}
          onPressReaction={closed ? undefined : features.handleReact}
        />
        <TypingIndicator visible={features.otherTyping} name={partnerName} />
        {form || (!isLarge && own.actions)}
        <ThreadComposer
          {...{ thread, partnerName, closed }}
          {...composer}
          safety={isLarge ? undefined : composer.safety}
          isHidden={Boolean(form)}
        />
      </LoadState>
      <ThreadSheets
        {...{ features, lang, isMenuOpen }}
        isClosed={Boolean(closed)}
        inbox={own.listedAs ? elsewhere : module !== 'enquiry' && features}
        onCloseMenu={() => setMenuOpen(false)}
        menuItems={[...(own.menuItems ?? []), ...deletion.menuItems]}
        onNote={own.onNote}
      />
    </>
  );
}
