import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import type { Missing } from '@/design/forms/Asked';
import { COLOR } from '@/design/theme/theme';

/** Says above a form's button what is still missing. A press leads there. */
export function MissingLine({ missing: { text, field }, onPress }: { missing: Missing; onPress(): void }) {
  const words = (
    <Text shrink size="meta" weight={700} tone="warn" align="center">
      {text}
    </Text>
  );
  if (!field)
    return (
      <Stack padX="lg" padY="sm" background={COLOR.warnTint}>
        {words}
      </Stack>
    );
  return (
    <Tap role="link" row center gap="sm" padX="lg" padY="xs" least={40} background={COLOR.warnTint} onPress={onPress}>
      {words}
      <Icon name="arrow-up-circle" size={18} tone="warn" />
    </Tap>
  );
}
