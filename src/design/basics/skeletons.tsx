/*
 * Draws the grey shapes that stand in for a page while it loads, and the page shown when an item
 * is gone or failed. Each skeleton repeats its shapes by a count from its props and wraps them in
 * `Loading`, which makes one busy element of them for screen readers. `DetailState` draws no
 * shapes: it hands colours, icons and wording to `LoadState`. Nothing here keeps state, so the
 * same props give the same picture.
 */
import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAccessibility } from '../theme/accessibility';
import { glyph } from '../theme/icons';
import { COLOR, moduleTheme, RADIUS, SPACE } from '../theme/theme';
import { LoadState } from './LoadState';
import { Stack } from './Stack';

/**
 * `keys()` walks the holes of an empty array too: 3 gives [0, 1, 2], and 0 gives []. A negative or
 * fractional count makes `Array` throw.
 */
const numbers = (count: number) => [...Array(count).keys()];

/** What screen readers hear of a page whose content is on its way. */
export function Loading({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  // `accessible` joins the children into one element, so a reader doesn't stop at each blank
  // shape.
  return (
    <View accessible accessibilityRole="progressbar" aria-busy aria-label="…" style={style}>
      {children}
    </View>
  );
}

/** Stands for one line of text, or a few words of it. */
export function Bar({ width, height }: { width: DimensionValue; height: number }) {
  // Only the height follows the person's settings. The width is passed on as it is, so a
  // percentage stays a share of the parent.
  const { scale } = useAccessibility();
  return <View style={{ width, height: scale(height), borderRadius: 6, backgroundColor: COLOR.fill }} />;
}

type DetailSkeletonProps = {
  hero?: boolean;
  /** The picture's height for a width of 1. */
  heroRatio?: number;
  /**
   * Counted without the first block, which is always there: 2 draws three cards in all.
   */
  sections?: number;
};

/** An item's own page. */
export function DetailSkeleton({ hero = true, heroRatio = 0.75, sections = 2 }: DetailSkeletonProps) {
  // `aspectRatio` is width over height, so the ratio is turned round: 0.75 becomes 1.33, and a
  // picture 400 wide stands 300 high.
  return (
    <Loading style={styles.detail}>
      {hero && <View style={{ aspectRatio: 1 / heroRatio, backgroundColor: COLOR.fill }} />}
      <View style={styles.section}>
        <Bar width={92} height={22} />
        <Bar width="88%" height={20} />
        <Bar width="60%" height={20} />
        <Bar width="40%" height={26} />
        <Bar width="55%" height={14} />
      </View>
      {numbers(sections).map((number) => (
        <View key={number} style={styles.section}>
          <Bar width="35%" height={16} />
          <Bar width="100%" height={13} />
          <Bar width="92%" height={13} />
          <Bar width="70%" height={13} />
        </View>
      ))}
    </Loading>
  );
}

const BUBBLES = ['62%', '48%', '70%', '40%', '56%', '66%', '44%'] as const;

/** A conversation. */
export function ChatSkeleton({ rows = 6 }: { rows?: number }) {
  // Rows 1, 4, 7 and so on stand on the right, the others on the left. Widths repeat after seven
  // rows, so the two patterns only coincide again after 21.
  return (
    <Loading style={styles.chat}>
      {numbers(rows).map((row) => (
        <View
          key={row}
          style={[styles.bubble, row % 3 === 1 ? styles.mine : styles.theirs, { width: BUBBLES[row % BUBBLES.length] }]}
        />
      ))}
    </Loading>
  );
}

/** A list of people or conversations. */
export function RowSkeleton({ rows = 6 }: { rows?: number }) {
  // The widths are worked out from the row and not drawn at random, so they hold still when
  // rendered again. Row 3 gets 48 + 39 % 30 = 57% and 70 + 21 % 20 = 71%. They stay within 48 to
  // 77% and 70 to 89%.
  return (
    <Loading style={styles.rows}>
      {numbers(rows).map((row) => (
        <View key={row} style={styles.row}>
          <View style={styles.avatar} />
          <View style={styles.lines}>
            <Bar width={`${48 + ((13 * row) % 30)}%`} height={14} />
            <Bar width={`${70 + ((7 * row) % 20)}%`} height={12} />
          </View>
        </View>
      ))}
    </Loading>
  );
}

type DetailStateProps = {
  kind?: 'missing' | 'failed';
  /** A module gives its colours; any other word leaves them to the brand. */
  moduleKey?: string;
  title?: string;
  body?: string;
  onRetry?: () => void;
  onBack?: () => void;
};

/** A whole page for an item that is gone or didn't load. */
export function DetailState({ kind, moduleKey = '', title, body, onRetry, onBack }: DetailStateProps) {
  const { accent, dark, tint } = moduleTheme(moduleKey);
  // An undefined title or body is left out altogether, so that no key with undefined in it reaches
  // `LoadState`.
  const wording = { ...(title !== undefined && { title }), ...(body !== undefined && { body }) };
  return (
    <Stack background={COLOR.bg} style={{ flexGrow: 1 }}>
      <LoadState
        status={kind ?? 'missing'}
        color={dark}
        missing={{ icon: glyph(moduleKey), iconColor: accent, tint, ...wording }}
        failed={{ icon: 'cloud-offline-outline', tint: COLOR.fill, ...wording }}
        onRetry={onRetry}
        onBack={onBack}
      />
    </Stack>
  );
}

const bordered = { backgroundColor: COLOR.surface, borderWidth: 1, borderColor: COLOR.line };

/**
 * A section has no bottom margin because margins add up here: two cards stand 12 apart, not 24.
 */
const styles = StyleSheet.create({
  detail: { flex: 1, backgroundColor: COLOR.bg },
  section: { ...bordered, gap: SPACE.md, margin: 12, marginBottom: 0, padding: SPACE.lg, borderRadius: RADIUS.card },
  chat: { flex: 1, gap: SPACE.md, padding: 14, paddingBottom: 0, backgroundColor: COLOR.bg },
  bubble: { height: 40, borderRadius: 18 },
  mine: { alignSelf: 'flex-end', borderBottomRightRadius: 6, backgroundColor: COLOR.fill },
  theirs: { ...bordered, alignSelf: 'flex-start', borderBottomLeftRadius: 6 },
  rows: { paddingTop: SPACE.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: 16,
    paddingVertical: SPACE.md,
    backgroundColor: COLOR.surface,
    borderBottomWidth: 1,
    borderBottomColor: COLOR.line,
  },
  avatar: { width: 44, height: 44, borderRadius: 22, backgroundColor: COLOR.fill },
  lines: { flex: 1, gap: SPACE.sm },
});
