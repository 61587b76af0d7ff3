import type { ComponentProps } from 'react';
import { useText } from '@/design/texts/chat';
import type { useChatFeatures } from '../features/useChatFeatures';
import { ChatMenu } from './ChatMenu';
import { MessageActionSheet } from './MessageActionSheet';

type Props = {
  features: ReturnType<typeof useChatFeatures>;
  lang: string;
  isMenuOpen: boolean;
  /** Nothing more can be written, answered or taken back. */
  isClosed: boolean;
  /** It stands in the inbox, and can be put away there. */
  inbox: Pick<ReturnType<typeof useChatFeatures>, 'archived' | 'toggleArchive'> | false;
  onCloseMenu(): void;
  /** What this kind of thread adds to the menu. */
  menuItems?: ComponentProps<typeof ChatMenu>['extraItems'];
  onNote?: ComponentProps<typeof MessageActionSheet>['onNote'];
};

/** The sheets of a chat screen: a held message's actions, and the thread's menu. */
export function ThreadSheets({
  features,
  lang,
  isMenuOpen,
  isClosed,
  inbox,
  onCloseMenu,
  menuItems = [],
  onNote,
}: Props) {
  const t = useText();
  const archive = inbox && {
    icon: 'archive-outline' as const,
    label: t(inbox.archived ? 'cix_unarchive' : 'cix_archive'),
    onPress: inbox.toggleArchive,
  };
  return (
    <>
      <MessageActionSheet
        visible={features.sheetMsg !== null}
        msg={features.sheetMsg}
        onClose={features.closeSheet}
        {...(!isClosed && {
          onReact: features.handleReact,
          onReply: features.startReply,
          onEdit: features.startEdit,
          onDelete: features.handleDelete,
        })}
        onPin={features.pinMsg}
        onNote={onNote}
      />
      <ChatMenu
        visible={isMenuOpen}
        onClose={onCloseMenu}
        lang={lang}
        muted={features.muted}
        onToggleMute={features.toggleMute}
        blocked={features.block.iBlocked}
        onToggleBlock={features.toggleBlock}
        onReport={features.submitReport}
        extraItems={[...(archive ? [archive] : []), ...menuItems]}
      />
    </>
  );
}
