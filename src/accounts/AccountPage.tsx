/*
 * Gives the account screens their common frame. `AccountPage` passes its props to `Screen` with
 * defaults of its own, and `AccountHeader` is a separate row with the way back, a middle for its
 * children and room for something on the right.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { useText } from '@/design/texts/accounts';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR } from '@/design/theme/theme';

/** The frame of signing in and up: one white column, which stays narrow on a wide screen. */
export function AccountPage({ style, ...screen }: ComponentProps<typeof Screen>) {
  // The spread comes after the defaults, so a caller can replace them. `style` is taken out first,
  // to be added to the column instead of replacing it.
  return <Screen background={COLOR.surface} pad={24} gap={0} {...screen} style={[styles.column, style]} />;
}

type HeaderProps = { onBack(): void; right?: ReactNode; children: ReactNode };

export function AccountHeader({ onBack, right, children }: HeaderProps) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  // Both sides reserve this width, so the middle stays centred even when `right` is empty. A `tap`
  // of 48 gives 56, one of 64 gives 64.
  const side = Math.max(56, useAccessibility().tap);
  return (
    <Row padX={12} padY={10} style={{ marginTop: top }}>
      <Tap center least={side} label={t('ofsx_back')} onPress={onBack}>
        <Icon name="chevron-back" size={24} tone="ink" />
      </Tap>
      <Stack grow center gap={2}>
        {children}
      </Stack>
      <Stack style={{ minWidth: side }}>{right}</Stack>
    </Row>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingTop: 16 },
});
