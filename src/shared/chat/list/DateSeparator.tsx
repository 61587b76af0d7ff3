import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/chat';
import { CHAT } from '@/design/theme/chat';
import { COLOR } from '@/design/theme/theme';

export function DateSeparator({ label }: { label?: string }) {
  if (!label) return null;
  return (
    <Pill
      label={label}
      padX={12}
      background={CHAT.shade}
      text={{ weight: 600 }}
      style={{ alignSelf: 'center', marginVertical: 8 }}
    />
  );
}

export function NewMessagesDivider() {
  const t = useText();
  const line = <Stack grow background={`${COLOR.brand}33`} style={{ height: 1 }} />;
  return (
    <Row gap="md" padY={8}>
      {line}
      <Text size="label" weight={800} tone="brand">
        {t('dsx_new_messages')}
      </Text>
      {line}
    </Row>
  );
}
