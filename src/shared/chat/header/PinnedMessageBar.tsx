import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import type { ChatMessage, MessageRow } from '@/lib/chat/chatModel';
import { snippetOf } from '@/lib/chat/messageContent';
import { LINE_BELOW } from '../dividers';

type Props = { message?: ChatMessage | MessageRow | null; onPress(): void; onUnpin?(): unknown };

export function PinnedMessageBar({ message, onPress, onUnpin }: Props) {
  const t = useText();
  if (!message) return null;
  return (
    <Row background={COLOR.brandTintAlt} style={LINE_BELOW}>
      <Tap row grow gap="md" padX={12} onPress={onPress}>
        <Icon name="pin" size={16} tone="brand" style={{ transform: [{ rotate: '45deg' }] }} />
        <Stack grow>
          <Text size="micro" weight={900} tone="brandDeep">
            {t('pmbx_pinned')}
          </Text>
          <Text size="meta" tone="body" numberOfLines={1}>
            {snippetOf(message, t('mbx_attachment')) || t('pmbx_pinned_message')}
          </Text>
        </Stack>
      </Tap>
      {onUnpin && <CloseButton size={18} onPress={onUnpin} />}
    </Row>
  );
}
