import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { a11yLabel } from '../language/labels';
import { useWordWidth } from '../theme/textScale';
import { COLOR } from '../theme/theme';
import { Icon } from './Icon';
import { Row, Stack } from './Stack';
import { Tap } from './Tap';
import { Text } from './Text';
import { useWayBack } from './useWayBack';

const TITLE_SIZE = 21;

type Props = {
  title: string;
  /** For a title that stands nowhere else in full: it is never cut. */
  whole?: boolean;
  subtitle?: string | null;
  /** Unless given, the arrow leads to the page that this one was opened from. `null` is for a page with a Back of its own. */
  onBack?: (() => void) | null;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The first row of a screen below the app header. */
export function PageTitle({ title, whole, subtitle, onBack, right, style }: Props) {
  const wordWidth = useWordWidth(TITLE_SIZE);
  const wayBack = useWayBack();
  const back = onBack === undefined ? wayBack : onBack;
  return (
    <Row wrap={right != null} gap={12} padX={16} padY={12} background={COLOR.surface} style={[styles.row, style]}>
      {back && (
        <Tap center label={a11yLabel('a11y_back')} onPress={back} style={styles.back}>
          <Icon name="arrow-back" size={24} tone="ink" />
        </Tap>
      )}
      <Stack grow gap={3} style={{ flexBasis: wordWidth }}>
        <Text heading size={TITLE_SIZE} lineHeight={30} weight={900} lines={whole ? undefined : 2} style={styles.title}>
          {title}
        </Text>
        {subtitle ? (
          <Text size={12.5} lineHeight={19} weight={600} tone="muted" lines={2}>
            {subtitle}
          </Text>
        ) : null}
      </Stack>
      {right}
    </Row>
  );
}
export default PageTitle;

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: COLOR.line },
  back: { marginVertical: -8, marginHorizontal: -10 },
  title: { letterSpacing: -0.3 },
});
