/*
 * Draws a centred column with an icon on a tinted disc, a heading and, where given, a text and a
 * button. It keeps no state: the props supply the content, and makeStyles sizes the text by the
 * font table.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { ModuleButton } from '../basics/ModuleButton';
import { roundTo } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, type FontTable, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

export type ListPanelProps = {
  icon: Glyph;
  /**
   * Must be a six-digit hex colour, because the disc appends 1A to it as alpha: #336699 becomes
   * #3366991A, about 10 percent opaque. A colour name would give an invalid value there.
   */
  color: string;
  title: string;
  /**
   * An empty string draws nothing, just as a missing one.
   */
  body?: string;
  button?: { icon: Glyph; label: string; onPress: () => void };
};

/** Stands where a list has nothing to show, and says what can be done about it. */
export function ListPanel({ icon, color, title, body, button }: ListPanelProps) {
  const styles = useFontStyles(makeStyles);
  return (
    <View style={styles.panel}>
      <View style={[styles.disc, { backgroundColor: `${color}1A` }]}>
        <Ionicons name={icon} size={30} color={color} />
      </View>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {body ? <Text style={styles.body}>{body}</Text> : null}
      {button && <ModuleButton {...button} color={COLOR.brandDeep} style={styles.button} />}
    </View>
  );
}

/**
 * The line height grows with the font: a body of 16 gives 23.2 before rounding.
 */
const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    panel: { alignItems: 'center', gap: SPACE.sm, paddingHorizontal: SPACE.xxl, paddingVertical: 32 },
    disc: { width: 72, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center' },
    title: { marginTop: SPACE.sm, fontSize: font.title, fontWeight: '900', color: COLOR.ink, textAlign: 'center' },
    body: {
      fontSize: font.body,
      lineHeight: roundTo(1, font.body * 1.45),
      fontWeight: '600',
      color: COLOR.muted,
      textAlign: 'center',
    },
    button: { marginTop: SPACE.md },
  });
