import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';

type Props = { label: string; required?: boolean; children: ReactNode };

/** Gives something that is picked, not typed, the label of a field. */
export function Labeled({ label, required, children }: Props) {
  return (
    <Stack gap={6} style={styles.field}>
      <Text weight={700}>
        {label}
        {required && <Text tone="muted"> *</Text>}
      </Text>
      {children}
    </Stack>
  );
}

const styles = StyleSheet.create({ field: { marginTop: 16 } });
