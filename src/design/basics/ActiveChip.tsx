/*
 * Draws a pill of icon, one-line label and cross in a single colour, the whole of which is one
 * button that calls `onRemove`. It keeps no state, so it stays until its parent stops rendering
 * it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text } from 'react-native';
import type { Glyph } from '../theme/icons';
import { type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

/**
 * `color` has to be six-digit hex, as two digits for opacity are put after it: `#112233` gives a
 * border of `#11223355`, a third opaque, and a fill of `#11223312`, about 7%.
 */
type Props = { icon: Glyph; label: string; color: string; accessibilityLabel: string; onRemove: () => void };

/** A filter that is on. A press takes it off. */
export function ActiveChip({ icon, label, color, accessibilityLabel, onRemove }: Props) {
  const styles = useFontStyles(makeStyles);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      hitSlop={4}
      onPress={onRemove}
      style={[styles.chip, { borderColor: `${color}55`, backgroundColor: `${color}12` }]}
    >
      <Ionicons name={icon} size={14} color={color} />
      <Text numberOfLines={1} style={[styles.label, { color }]}>
        {label}
      </Text>
      <Ionicons name="close" size={14} color={color} />
    </Pressable>
  );
}

/**
 * The chip is 8 lower than `minTap`, which the `hitSlop` of 4 above and below gives back to the
 * finger.
 */
const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: font.minTap - 8,
      paddingHorizontal: SPACE.md,
      borderWidth: 1,
      borderRadius: RADIUS.chip,
    },
    label: { fontSize: font.meta, lineHeight: Math.round(font.meta * 1.5), fontWeight: '800' },
  });
