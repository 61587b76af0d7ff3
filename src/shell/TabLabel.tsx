import { StyleSheet } from 'react-native';
import { Text } from '@/design/basics/Text';
import { useAccessibility } from '@/design/theme/accessibility';

/** Larger letters would not fit below the picture, or into a fifth of a small phone's width. */
const LARGEST = { full: 14, easy: 17 };

export function TabLabel({ color, children }: { color: string; children: string }) {
  const { mode, isEasy, font, scale } = useAccessibility();
  const fontSize = Math.min(isEasy ? font.label : scale(10), LARGEST[mode]);
  return (
    <Text
      fixed
      size={fontSize}
      leading={1.5}
      weight={700}
      align="center"
      color={color}
      maxFontSizeMultiplier={LARGEST[mode] / fontSize}
      style={styles.label}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  // Into the padding of its tab.
  label: { marginHorizontal: -5 },
});
