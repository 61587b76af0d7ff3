import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/chat';
import { CHAT } from '@/design/theme/chat';
import { COLOR } from '@/design/theme/theme';
import type { ChatMessage } from '@/lib/chat/chatModel';
import { snippetOf } from '@/lib/chat/messageContent';
import { LINE_ABOVE } from '../dividers';

type Props = { replyTo?: ChatMessage | null; editing?: ChatMessage | null; partnerName?: string; onCancel(): void };

/** Above the composer: the message that is being answered or edited. */
export function ComposerBanner({ replyTo, editing, partnerName = '', onCancel }: Props) {
  const t = useText();
  const message = editing ?? replyTo;
  if (!message) return null;
  const color = editing ? CHAT.editing : COLOR.brand;
  const replyTitle = message.isMine ? t('cbx_replying_to_yourself') : `${t('cbx_replying_to')} ${partnerName}`.trim();
  return (
    <Row gap={8} background={COLOR.surface} style={[LINE_ABOVE, { paddingLeft: 12 }]}>
      <Stack radius={2} background={color} style={{ width: 3, height: 34 }} />
      <Icon name={editing ? 'create-outline' : 'arrow-undo-outline'} size={16} color={color} />
      <Stack grow>
        <Text size="label" weight={800} color={color} numberOfLines={1}>
          {editing ? t('cbx_editing_message') : replyTitle}
        </Text>
        <Text size="meta" tone="muted" numberOfLines={1}>
          {snippetOf(message, t('mbx_attachment'))}
        </Text>
      </Stack>
      <CloseButton onPress={onCancel} />
    </Row>
  );
}
