import type { ReactNode } from 'react';
import { Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { questionAloud } from '../language/aloud';

type Props = { label: string; required?: boolean; help?: string; error?: string; children: ReactNode };

/** A question of a form whose answer is chosen rather than typed, and what there is to say about it. */
export function Question({ label, required, help, error, children }: Props) {
  return (
    <Stack gap="sm">
      <Text weight={700} aloud={required ? questionAloud(label, required) : undefined}>
        {required ? `${label} *` : label}
      </Text>
      {children}
      {error ? (
        <Text accessibilityRole="alert" accessibilityLiveRegion="polite" size="meta" tone="danger">
          {error}
        </Text>
      ) : null}
      {help ? (
        <Text size="meta" leading={1.4} tone="muted">
          {help}
        </Text>
      ) : null}
    </Stack>
  );
}
