import { ActivityIndicator } from 'react-native';
import { useText } from '../language/text';
import { COLOR } from '../theme/theme';
import { Stack } from './Stack';
import { Text } from './Text';

/** Stands in the middle of the room that is waiting for its content. */
export function Spinner({ color = COLOR.brand, label }: { color?: string; label?: string }) {
  const t = useText();
  return (
    <Stack center gap="md" pad="xxl" style={{ flexGrow: 1 }}>
      <ActivityIndicator accessibilityLabel={t('loading')} color={color} />
      {label ? (
        <Text size="meta" tone="muted">
          {label}
        </Text>
      ) : null}
    </Stack>
  );
}
