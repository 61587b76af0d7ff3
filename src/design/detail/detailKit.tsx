import Ionicons from '@expo/vector-icons/Ionicons';
import { type PropsWithChildren, type ReactNode, useDeferredValue } from 'react';
import {
  ActivityIndicator,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { useLines } from '../basics/useLines';
import type { Glyph } from '../theme/icons';
import { COLOR, type FontTable, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

// What the pages of items are made of, in every module.

/** For what stands below the first screenful: a slow phone answers the tap sooner without it. */
export const Later = ({ children }: PropsWithChildren) => useDeferredValue(true, false) && children;

type SectionProps = { title?: string; right?: ReactNode; style?: StyleProp<ViewStyle>; children?: ReactNode };

export function Section({ title, right, style, children }: SectionProps) {
  const styles = useStyles();
  return (
    <View style={[styles.section, style]}>
      {title ? (
        <View style={styles.sectionHead}>
          <Text accessibilityRole="header" style={styles.sectionTitle}>
            {title}
          </Text>
          {right}
        </View>
      ) : null}
      {children}
    </View>
  );
}

/** A few words on a ground of their own colour. */
export function Badge({ icon, label, color }: { icon: Glyph; label: string; color: string }) {
  const styles = useStyles();
  return (
    <View style={[styles.badge, tinted(color)]}>
      <Ionicons name={icon} size={iconSize(icon, styles.badgeText.fontSize)} color={color} />
      <Text style={[styles.badgeText, { color }]}>{label}</Text>
    </View>
  );
}

export type Fact = { key: string; icon: Glyph; label: string; tone: string };

/** What people want to know first, in one row that scrolls. */
export function FactChips({ facts }: { facts: Fact[] }) {
  const styles = useStyles();
  const lines = useLines();
  if (facts.length === 0) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.facts}>
      {facts.map(({ key, icon, label, tone }) => (
        <View key={key} style={[styles.fact, tinted(tone)]}>
          <Ionicons name={icon} size={iconSize(icon, styles.factText.fontSize)} color={tone} />
          <Text numberOfLines={lines(1)} style={[styles.factText, { color: tone }]}>
            {label}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

/** A dot is drawn smaller than a picture. */
const iconSize = (icon: Glyph, letters: number) => Math.round(letters * (icon === 'ellipse' ? 0.7 : 1.2));
const tinted = (color: string) => ({ backgroundColor: `${color}14`, borderColor: `${color}40` });

export function Words({ words }: { words: string[] }) {
  const styles = useStyles();
  return (
    <View style={styles.words}>
      {words.map((word) => (
        <Text key={word} style={styles.word}>
          {word}
        </Text>
      ))}
    </View>
  );
}

export type Row = { key: string; label: string; text: string; tone?: 'danger'; marked?: boolean };

/** What is asked at the left, the answer at the right. */
export function Rows({ rows }: { rows: Row[] }) {
  const styles = useStyles();
  return (
    <View style={styles.rows}>
      {rows.map(({ key, label, text, tone, marked }, place) => (
        <View key={key} accessible style={[styles.row, place > 0 && styles.ruled, marked && styles.marked]}>
          <Text style={[styles.rowLabel, marked && styles.strong]}>{label}</Text>
          <Text style={[styles.rowText, tone && { color: COLOR.dangerDark }]}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

type LinkLineProps = {
  icon: Glyph;
  label: string;
  /** What it is, where the picture doesn't say it. */
  note?: string;
  color: string;
  onPress?: () => void;
};

/** A number, an address or a page that a press opens. */
export function LinkLine({ icon, label, note, color, onPress }: LinkLineProps) {
  const styles = useStyles();
  return (
    <Pressable accessibilityRole="link" disabled={!onPress} onPress={onPress} style={styles.link}>
      <View style={[styles.linkIcon, tinted(color)]}>
        <Ionicons name={icon} size={18} color={color} />
      </View>
      <View style={styles.linkTexts}>
        {note ? <Text style={styles.linkNote}>{note}</Text> : null}
        <Text style={[styles.linkText, onPress && { color, textDecorationLine: 'underline' }]}>{label}</Text>
      </View>
    </Pressable>
  );
}

type StandingProps = { icon: Glyph; title: string; body: string; tone: 'success' | 'info' };

/** What somebody should know about their own standing with an item. */
export function Standing({ icon, title, body, tone }: StandingProps) {
  const styles = useStyles();
  const color = tone === 'success' ? COLOR.successDark : COLOR.brandDeep;
  return (
    <View
      accessible
      style={[styles.standing, { backgroundColor: tone === 'success' ? COLOR.successTint : COLOR.brandTint }]}
    >
      <Ionicons name={icon} size={22} color={color} />
      <View style={styles.standingTexts}>
        <Text style={[styles.standingTitle, { color }]}>{title}</Text>
        <Text style={styles.standingBody}>{body}</Text>
      </View>
    </View>
  );
}

type BarButtonProps = {
  icon: Glyph;
  label: string;
  /** What a screen reader says in place of the label. */
  a11y?: string;
  color?: string;
  selected?: boolean;
  busy?: boolean;
  onPress: () => void;
};

/** Larger letters would not fit into a fifth of a small phone's width. */
const LARGEST_BAR_LABEL = 12.5;

/** One of several small buttons side by side in the bar below a page. */
export function BarButton({ icon, label, a11y = label, color = COLOR.body, selected, busy, onPress }: BarButtonProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={a11y}
      aria-selected={selected}
      disabled={busy}
      onPress={onPress}
      style={styles.barButton}
    >
      {busy ? <ActivityIndicator size={22} color={color} /> : <Ionicons name={icon} size={22} color={color} />}
      <Text maxFontSizeMultiplier={1} style={styles.barLabel}>
        {label}
      </Text>
    </Pressable>
  );
}

const useStyles = () => useFontStyles(makeStyles);

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    section: { gap: SPACE.md, paddingHorizontal: 16, paddingTop: SPACE.xxl },
    sectionHead: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.md },
    sectionTitle: { flexGrow: 1, flexShrink: 1, fontSize: font.title, fontWeight: '900', color: COLOR.ink },

    badge: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.xs,
      paddingHorizontal: 8,
      paddingVertical: 3,
      borderWidth: 1,
      borderRadius: RADIUS.chip,
    },
    badgeText: { flexShrink: 1, fontSize: font.label, fontWeight: '800' },

    facts: { gap: SPACE.sm, paddingHorizontal: 16 },
    fact: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      maxWidth: Math.max(200, font.meta * 14),
      paddingHorizontal: SPACE.md,
      paddingVertical: SPACE.sm,
      borderWidth: 1,
      borderRadius: RADIUS.chip,
    },
    factText: { flexShrink: 1, fontSize: font.meta, fontWeight: '800' },

    words: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
    word: {
      paddingHorizontal: SPACE.md,
      paddingVertical: SPACE.xs,
      fontSize: font.meta,
      fontWeight: '700',
      color: COLOR.body,
      backgroundColor: COLOR.fill,
      borderRadius: RADIUS.sm,
    },

    rows: {
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.line,
      borderRadius: RADIUS.md,
      overflow: 'hidden',
    },
    // Large words take a line of their own.
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      columnGap: SPACE.md,
      paddingHorizontal: SPACE.lg,
      paddingVertical: SPACE.md,
    },
    ruled: { borderTopWidth: 1, borderTopColor: COLOR.line },
    marked: { backgroundColor: COLOR.fill },
    rowLabel: {
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: font.body * 7,
      fontSize: font.body,
      fontWeight: '600',
      color: COLOR.muted,
    },
    strong: { fontWeight: '800', color: COLOR.ink },
    rowText: {
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: font.body * 9,
      textAlign: 'right',
      fontSize: font.body,
      fontWeight: '700',
      color: COLOR.ink,
    },

    link: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, minHeight: Math.max(48, font.minTap) },
    linkIcon: {
      width: 38,
      height: 38,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 19,
    },
    linkTexts: { flex: 1 },
    linkNote: { fontSize: font.label, fontWeight: '600', color: COLOR.muted },
    linkText: { fontSize: font.title, fontWeight: '700', color: COLOR.ink },

    standing: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.lg, borderRadius: RADIUS.md },
    standingTexts: { flex: 1, gap: 2 },
    standingTitle: { fontSize: font.body, fontWeight: '900' },
    standingBody: { fontSize: font.meta, fontWeight: '600', color: COLOR.body },

    barButton: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', gap: 2 },
    barLabel: {
      textAlign: 'center',
      fontSize: Math.min(font.micro ?? font.label, LARGEST_BAR_LABEL),
      fontWeight: '700',
      color: COLOR.body,
    },
  });
