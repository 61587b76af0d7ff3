import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useScaledStyles } from '../theme/textScale';
import { COLOR } from '../theme/theme';
import { useLines } from './useLines';

type Props = { title: string; subtitle?: string | null; right?: ReactNode; style?: StyleProp<ViewStyle> };

/** The first row of a screen below the app header. */
export function PageTitle({ title, subtitle, right, style }: Props) {
  const text = useScaledStyles(texts);
  const lines = useLines();
  return (
    <View style={[styles.row, style]}>
      <View style={styles.words}>
        <Text accessibilityRole="header" numberOfLines={lines(2)} style={text.title}>
          {title}
        </Text>
        {subtitle ? (
          <Text numberOfLines={lines(2)} style={text.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {right}
    </View>
  );
}
export default PageTitle;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: COLOR.surface,
    borderBottomWidth: 1,
    borderBottomColor: COLOR.line,
  },
  words: { flex: 1, gap: 3 },
});
const texts = StyleSheet.create({
  title: { fontSize: 21, lineHeight: 30, fontWeight: '900', letterSpacing: -0.3, color: COLOR.ink },
  subtitle: { fontSize: 12.5, lineHeight: 19, fontWeight: '600', color: COLOR.muted },
});
