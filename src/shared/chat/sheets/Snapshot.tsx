import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { COLOR } from '@/design/theme/theme';

/** The words of the message that a note is about. */
export function Snapshot({ text, lines }: { text?: string | null; lines: number }) {
  if (!text) return null;
  return (
    <Stack pad={8} radius={8} background={COLOR.fill}>
      <Text size="meta" tone="body" lines={lines}>
        {text}
      </Text>
    </Stack>
  );
}
