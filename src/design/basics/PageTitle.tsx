import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useHasLargeLetters, useWordWidth } from '../theme/textScale';
import { COLOR } from '../theme/theme';
import { BackArrow } from './BackArrow';
import { Row, Stack } from './Stack';
import { Text } from './Text';

const TITLE_SIZE = 21;

type Props = {
  title: string;
  /** For a title that stands nowhere else in full: it is never cut. */
  whole?: boolean;
  /** Below it stands something with a name of its own, and that is the page's heading. */
  isKind?: boolean;
  subtitle?: string | null;
  /** Unless given, the arrow leads to the page that this one was opened from. `null` is for a page with a Back of its own. */
  onBack?: (() => void) | null;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The first row of a screen below the app header. */
export function PageTitle({ title, whole, isKind, subtitle, onBack, right, style }: Props) {
  const size = isKind ? 'body' : TITLE_SIZE;
  // With large letters a button goes below a title that it would break or cut: beside it there is room for two lines.
  const letters = title.replace(/\p{M}/gu, ''); // vowel signs take no room
  const line = Math.max(letters.length / 2, ...letters.split(' ').map((word) => word.length));
  const room = useWordWidth(size, useHasLargeLetters() ? Math.min(line / 5, 2.2) : 1);
  return (
    <Row wrap={right != null} gap={12} padX={16} padY={12} background={COLOR.surface} style={[styles.row, style]}>
      <BackArrow onPress={onBack} />
      <Stack grow gap={3} style={{ flexBasis: room }}>
        <Text
          heading={!isKind}
          size={size}
          lineHeight={isKind ? undefined : 30}
          weight={900}
          lines={whole ? undefined : 2}
          style={styles.title}
        >
          {title}
        </Text>
        {subtitle ? (
          <Text accessibilityLiveRegion="polite" size={12.5} lineHeight={19} weight={600} tone="muted" lines={2}>
            {subtitle}
          </Text>
        ) : null}
      </Stack>
      {right ? <Row gap={12}>{right}</Row> : null}
    </Row>
  );
}
export default PageTitle;

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: COLOR.line },
  title: { letterSpacing: -0.3 },
});
