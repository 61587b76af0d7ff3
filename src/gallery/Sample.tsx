import type { ReactNode } from 'react';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';

/** One widget in one of its states, under its name. `bare`: it fills the screen from side to side. */
export function Sample({ name, bare, children }: { name: string; bare?: boolean; children: ReactNode }) {
  return (
    <Stack gap={8} padY={12}>
      <Text fixed size={11} tone="muted" style={{ paddingHorizontal: 12 }}>
        {name}
      </Text>
      <Stack {...(!bare && { gap: 12, padX: 12 })}>{children}</Stack>
    </Stack>
  );
}
