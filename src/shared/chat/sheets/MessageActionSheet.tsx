import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { QUICK_REACTIONS } from '@/lib/api/chat/chatActions';
import type { ChatMessage } from '@/lib/chat/chatModel';
import { canDelete, canEdit } from '@/lib/chat/messageContent';
import { copyText } from '@/platform/clipboard';
import { LINE_BELOW } from '../dividers';
import { SheetItems } from './SheetItems';

type Props = Partial<
  Record<'onReply' | 'onEdit' | 'onDelete' | 'onPin' | 'onNote', (message: ChatMessage) => unknown>
> & {
  visible: boolean;
  msg: ChatMessage | null;
  onClose?(): void;
  onReact?(message: ChatMessage, emoji: string): unknown;
};

/** What opens on a long press of a message. It offers what it is given. */
export function MessageActionSheet({
  visible,
  msg,
  onClose,
  onReact,
  onReply,
  onEdit,
  onDelete,
  onPin,
  onNote,
}: Props) {
  const t = useText();
  if (!msg) return null;
  const text = msg.text ?? '';
  const hasText = text !== '';
  return (
    <SafeBottomSheet visible={visible} onClose={onClose} label={t('mbx_options')} showCloseButton={false}>
      {onReact && (
        <Row justify="space-between" padY="sm" style={LINE_BELOW}>
          {QUICK_REACTIONS.map((emoji) => (
            <Tap
              key={emoji}
              center
              least={48}
              onPress={() => {
                onClose?.();
                onReact(msg, emoji);
              }}
            >
              <Text fixed size={26}>
                {emoji}
              </Text>
            </Tap>
          ))}
        </Row>
      )}
      <SheetItems
        closeLabel={t('masx_cancel')}
        onClose={onClose}
        items={[
          onReply && { icon: 'arrow-undo-outline', label: t('masx_reply'), onPress: () => onReply(msg) },
          hasText && { icon: 'copy-outline', label: t('masx_copy'), onPress: () => copyText(text) },
          onPin && { icon: 'pin-outline', label: t('masx_pin'), onPress: () => onPin(msg) },
          hasText && onNote && { icon: 'bookmark-outline', label: t('masx_save_as_note'), onPress: () => onNote(msg) },
          canEdit(msg) && onEdit && { icon: 'create-outline', label: t('masx_edit'), onPress: () => onEdit(msg) },
          canDelete(msg) &&
            onDelete && {
              icon: 'trash-outline',
              label: t('masx_delete'),
              color: COLOR.danger,
              onPress: () => onDelete(msg),
            },
        ]}
      />
    </SafeBottomSheet>
  );
}
