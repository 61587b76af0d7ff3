import type { ReactNode } from 'react';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';

/** One of two controls that share a row, under its caption. */
export function Captioned({ caption, children }: { caption: string; children: ReactNode }) {
  return (
    <Stack grow gap="xs">
      <Text size="meta" weight={700} tone="body">
        {caption}
      </Text>
      {children}
    </Stack>
  );
}
