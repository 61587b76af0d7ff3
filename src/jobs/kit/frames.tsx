/*
 * Holds the frames that jobs screens are built from: cards, empty and loading states, notes, a
 * bottom bar and a sideways rail. `CardShell` is the base that the loading placeholders also use,
 * so they have the same corners, margin and shadow as real cards. Optional actions are drawn only
 * when there is a handler for them, and where they have a label of their own, that is needed too.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type DimensionValue,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppFooter } from '@/design/basics/AppFooter';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { C, R, S, SHADOW, SHADOW_LG, TAB_BAR_HEIGHT, TONES, type Tone } from '@/design/theme/jobs';
import { withTap } from './tap';

type Style = StyleProp<ViewStyle>;

/** The room after the last row of a list. */
export function useListBottomPadding({ insideTabs = false, extra = 0 } = {}): number {
  return useSafeAreaInsets().bottom + (insideTabs ? TAB_BAR_HEIGHT : 0) + S.xl + extra;
}

type ShellProps = {
  children?: ReactNode;
  onPress?: () => void;
  /** The colour of its left edge. */
  accent?: string;
  /** `none` for a card with buttons of its own, one of which must do what a press on the card does. */
  role?: 'button' | 'none';
  style?: Style;
  disabled?: boolean;
};

/**
 * A disabled card gets no handler at all, but its look doesn't change; a caller who wants it
 * dimmed has to do so through `style`. That comes last and can also override the margin and the
 * accent edge.
 */
export function CardShell({ children, onPress, accent, role, style, disabled }: ShellProps) {
  return (
    <Card
      gap="sm"
      radius={R.xl}
      role={role}
      onPress={onPress && !disabled ? withTap(onPress) : undefined}
      style={[styles.card, accent ? { borderLeftWidth: 3, borderLeftColor: accent } : null, style]}
    >
      {children}
    </Card>
  );
}

type EmptyProps = {
  icon?: Glyph;
  title: string;
  body?: string;
  ctaLabel?: string;
  onCta?: () => void;
  secondaryLabel?: string;
  onSecondary?: () => void;
};

/**
 * The main action goes to `StatePanel` as data, while the secondary one is passed as a child. Each
 * of them needs its label as well as its handler.
 */
export function EmptyState({
  icon = 'search-outline',
  title,
  body,
  ctaLabel,
  onCta,
  secondaryLabel,
  onSecondary,
}: EmptyProps) {
  return (
    <StatePanel
      {...{ icon, title, body }}
      circle={68}
      color={C.text}
      iconColor={C.text3}
      action={ctaLabel && onCta ? { label: ctaLabel, radius: R.md, onPress: withTap(onCta) } : undefined}
    >
      {secondaryLabel && onSecondary ? (
        <Tap center padX="md" onPress={withTap(onSecondary)}>
          <Text size={13} weight={800} align="center" color={C.primary}>
            {secondaryLabel}
          </Text>
        </Tap>
      ) : null}
    </StatePanel>
  );
}

/**
 * A grey block in place of a line of text or a pill. A width in per cent follows the card, a
 * number is fixed.
 */
const Bar = ({ width, height, radius = 6 }: { width: DimensionValue; height: number; radius?: number }) => (
  <Stack background={C.border} radius={radius} style={{ width, height }} />
);

export function SkeletonCard() {
  return (
    <CardShell style={{ opacity: 0.55 }}>
      <Bar width="38%" height={12} />
      <Bar width="82%" height={16} />
      <Bar width="54%" height={12} />
      <Row gap={S.sm}>
        <Bar width={70} height={22} radius={R.pill} />
        <Bar width={90} height={22} radius={R.pill} />
      </Row>
    </CardShell>
  );
}

/** What a list shows until its first page is there. */
export function SkeletonList() {
  const t = useText();
  // `accessible` joins the placeholders into one element, so a screen reader says that the list is
  // loading and doesn't step through empty boxes.
  return (
    <Stack accessible role="progressbar" accessibilityLabel={t('loading')}>
      <SkeletonCard />
      <SkeletonCard />
      <SkeletonCard />
    </Stack>
  );
}

/**
 * The spinner always has a spoken label of its own, so the visible `label` can be left out.
 */
export function InlineLoader({ label }: { label?: string }) {
  const t = useText();
  return (
    <Row center gap={S.sm} padY={S.xl}>
      <ActivityIndicator accessibilityLabel={t('loading')} color={C.primary} />
      {label ? (
        <Text size={12.5} weight={700} color={C.text2}>
          {label}
        </Text>
      ) : null}
    </Row>
  );
}

type NoteProps = { text: string; tone?: Tone; icon?: Glyph; onPress?: () => void };

export function SafetyNote({ text, tone = 'warning', icon = 'shield-checkmark-outline', onPress }: NoteProps) {
  const { bg, fg } = TONES[tone];
  // The same box serves the pressable and the plain note; only the pressable one gets a chevron,
  // to show that it leads somewhere.
  const box = { row: true, gap: S.sm, padX: S.md, padY: 10, radius: R.md, background: bg };
  const content = (
    <>
      <Icon name={icon} size={14} color={fg} />
      <Text grow size={11.5} weight={700} lineHeight={17} color={fg}>
        {text}
      </Text>
      {onPress && <Icon name="chevron-forward" size={13} color={fg} />}
    </>
  );
  return onPress ? (
    <Tap {...box} onPress={onPress}>
      {content}
    </Tap>
  ) : (
    <Stack {...box}>{content}</Stack>
  );
}

/** A screen's main action, below what scrolls. It knows by itself whether the tab bar stands below it. */
export function StickyBar({ children, style }: { children?: ReactNode; style?: Style }) {
  return <AppFooter style={[styles.bar, style]}>{children}</AppFooter>;
}

/** A row that scrolls sideways, from edge to edge of a screen that is padded by `S.lg`. */
export function Rail({ children, contentStyle }: { children?: ReactNode; contentStyle?: Style }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.rail}
      contentContainerStyle={[styles.railContent, contentStyle]}
    >
      {children}
    </ScrollView>
  );
}

/**
 * The negative margin of `rail` cancels the screen's padding, and `railContent` puts the same
 * amount back inside. Items thus start in line with the rest of the screen but scroll to its very
 * edge. Change both together, or the first item shifts. `flexGrow: 0` keeps the rail from taking
 * the free height of a column.
 */
const styles = StyleSheet.create({
  card: { marginBottom: S.md, ...SHADOW },
  bar: { flexDirection: 'column', gap: S.sm, borderTopColor: C.border, ...SHADOW_LG },
  rail: { flexGrow: 0, flexShrink: 0, marginHorizontal: -S.lg },
  railContent: { gap: S.sm, paddingHorizontal: S.lg, paddingVertical: 2 },
});
