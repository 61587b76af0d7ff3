/*
 * Lays out a sheet's heading: the title with its subtitle, an optional action and the close
 * button. While busy, the button is disabled and dimmed but keeps its place, so the row doesn't
 * shift.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CloseButton } from '../basics/CloseButton';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { COLOR, SPACE } from '../theme/theme';

type Props = {
  title?: string;
  subtitle?: string;
  /** Stands between the title and the button that closes the sheet. */
  action?: ReactNode;
  /**
   * Blocks only the button in this row. The backdrop and the back button must be held off by the
   * parent, as Sheet does by withholding onClose from its frame.
   */
  busy?: boolean;
  onClose?: () => void;
};

/** What a sheet is about, and the way out of it. */
export function SheetHead({ title, subtitle, action, busy = false, onClose }: Props) {
  return (
    <Row align="stretch" gap="md" style={styles.head}>
      <Stack grow justify="center" gap={2}>
        <Text heading size="h3" weight={900}>
          {title}
        </Text>
        {subtitle ? (
          <Text accessibilityLiveRegion="polite" size="meta" weight={600} leading={1.4} tone="muted">
            {subtitle}
          </Text>
        ) : null}
      </Stack>
      {action}
      <CloseButton disabled={busy} onPress={onClose} style={[styles.close, busy && styles.dimmed]} />
    </Row>
  );
}

const styles = StyleSheet.create({
  head: { paddingTop: SPACE.xs, paddingBottom: SPACE.md },
  close: { backgroundColor: COLOR.fill, borderRadius: 999 },
  dimmed: { opacity: 0.5 },
});
