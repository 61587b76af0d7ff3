/*
 * Draws a label with a thin line on either side.
 */
import { StyleSheet } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { COLOR } from '@/design/theme/theme';

/** A line between two ways of doing the same thing. */
export function OrDivider({ label }: { label: string }) {
  // Both lines grow alike, which centres the label. A long label shrinks before the lines do, as
  // they keep 16 points each.
  return (
    <Row gap={12} padY={12}>
      <Stack grow background={COLOR.lineStrong} style={styles.line} />
      <Text shrink size="meta" tone="body" align="center">
        {label}
      </Text>
      <Stack grow background={COLOR.lineStrong} style={styles.line} />
    </Row>
  );
}

const styles = StyleSheet.create({ line: { minWidth: 16, height: 1 } });
