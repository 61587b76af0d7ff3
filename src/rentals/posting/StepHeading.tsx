import type { ReactNode } from 'react';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';

export function StepHeading({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <Stack gap={2}>
      <FormHeading text={title} />
      {children ? (
        <Text leading={1.4} tone="muted">
          {children}
        </Text>
      ) : null}
    </Stack>
  );
}
