import { type PropsWithChildren, type ReactNode, useDeferredValue } from 'react';
import { ActivityIndicator, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Card } from '../basics/Card';
import { Icon } from '../basics/Icon';
import { IconTile } from '../basics/IconTile';
import { Pill } from '../basics/Pill';
import { Stack } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { withVisible } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS, SPACE } from '../theme/theme';
import { useBarHeight } from './BarStep';

// What the pages of items are made of, in every module.

/** For what stands below the first screenful: a slow phone answers the tap sooner without it. */
export const Later = ({ children }: PropsWithChildren) => useDeferredValue(true, false) && children;

type SectionProps = { title?: string; right?: ReactNode; style?: StyleProp<ViewStyle>; children?: ReactNode };

export function Section({ title, right, style, children }: SectionProps) {
  return (
    <Stack gap="md" padX={16} style={[styles.section, style]}>
      {title ? (
        <Stack row wrap gap="md">
          <Text heading shrink size="title" weight={900} style={styles.wide}>
            {title}
          </Text>
          {right}
        </Stack>
      ) : null}
      {children}
    </Stack>
  );
}

/** A dot is drawn smaller than a picture. */
const iconSize = (icon: Glyph, letters: number) => Math.round(letters * (icon === 'ellipse' ? 0.7 : 1.2));
/** On a stronger tint the words of the paler tones are too faint. */
const tinted = (color: string) => ({ color, background: `${color}0A` });

/** A few words on a ground of their own colour. */
export function Badge({ icon, label, color }: { icon: Glyph; label: string; color: string }) {
  const { font } = useAccessibility();
  return (
    <Pill {...tinted(color)} label={label} icon={icon} iconSize={iconSize(icon, font.label)} style={styles.badge} />
  );
}

export type Fact = { key: string; icon: Glyph; label: string; tone: string };

/** What people want to know first, in one row that scrolls. */
export function FactChips({ facts }: { facts: Fact[] }) {
  const { font } = useAccessibility();
  if (facts.length === 0) return null;
  return (
    // Browsers let the keyboard scroll only what can have the focus.
    <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.facts}>
      {facts.map(({ key, icon, label, tone }) => (
        <Pill
          key={key}
          {...tinted(tone)}
          label={label}
          icon={icon}
          iconSize={iconSize(icon, font.meta)}
          text={{ size: 'meta', lines: 1 }}
          gap={6}
          padX="md"
          padY="sm"
          style={{ alignSelf: 'auto', maxWidth: Math.max(200, font.meta * 14) }}
        />
      ))}
    </ScrollView>
  );
}

export function Words({ words }: { words: string[] }) {
  return (
    <Stack row wrap gap="sm">
      {words.map((word) => (
        <Pill key={word} label={word} text={{ size: 'meta', weight: 700 }} padX="md" padY="xs" radius={RADIUS.sm} />
      ))}
    </Stack>
  );
}

export type Row = { key: string; label: string; text: string; tone?: 'danger'; marked?: boolean };

/** What is asked at the left, the answer at the right. Large words take a line of their own. */
export function Rows({ rows }: { rows: Row[] }) {
  const { font } = useAccessibility();
  const share = (letters: number) => [styles.wide, { flexBasis: font.body * letters }];
  return (
    <Card pad={0} gap={0} radius={RADIUS.md} style={styles.rows}>
      {rows.map(({ key, label, text, tone, marked }, place) => (
        <Stack
          key={key}
          accessible
          row
          wrap
          align="flex-start"
          padX="lg"
          padY="md"
          background={marked ? COLOR.fill : undefined}
          style={[styles.row, place > 0 && styles.ruled]}
        >
          <Text shrink weight={marked ? 800 : 600} tone={marked ? 'ink' : 'muted'} style={share(7)}>
            {label}
          </Text>
          <Text shrink weight={700} tone={tone ? 'dangerDark' : 'ink'} align="right" style={share(9)}>
            {text}
          </Text>
        </Stack>
      ))}
    </Card>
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
  const { tap } = useAccessibility();
  return (
    <Tap role="link" row gap="md" least={Math.max(48, tap)} disabled={!onPress} onPress={onPress}>
      <IconTile
        name={icon}
        size={38}
        iconSize={18}
        color={color}
        style={{ borderWidth: 1, borderColor: `${color}40` }}
      />
      <Stack grow>
        {note ? (
          <Text size="label" weight={600} tone="muted">
            {note}
          </Text>
        ) : null}
        <Text size="title" weight={700} color={onPress && color} style={onPress && styles.link}>
          {label}
        </Text>
      </Stack>
    </Tap>
  );
}

type StandingProps = { icon: Glyph; title: string; body: string; tone: 'success' | 'info'; onPress?(): void };

/** What somebody should know first about an item, or about their own standing with it. */
export function Standing({ icon, title, body, tone, onPress }: StandingProps) {
  const [color, tint] =
    tone === 'success' ? [COLOR.successDark, COLOR.successTint] : [COLOR.brandDeep, COLOR.brandTint];
  const frame = { row: true, gap: 'md', pad: 'lg', radius: RADIUS.md, background: tint } as const;
  const words = (
    <>
      <Icon name={icon} size={22} color={color} />
      <Stack grow gap={2}>
        <Text weight={900} color={color}>
          {title}
        </Text>
        <Text size="meta" weight={600} tone="body">
          {body}
        </Text>
      </Stack>
    </>
  );
  if (!onPress)
    return (
      <Stack accessible {...frame}>
        {words}
      </Stack>
    );
  return (
    <Tap {...frame} onPress={onPress}>
      {words}
      <Icon name="chevron-forward" color={color} />
    </Tap>
  );
}

type BarButtonProps = {
  icon: Glyph;
  label: string;
  /** What a screen reader says, where the label alone is too little. */
  a11y?: string;
  color?: string;
  selected?: boolean;
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** Larger letters would not fit into a fifth of a small phone's width. */
const LARGEST_BAR_LABEL = 12.5;

/** One of several small buttons side by side in the bar below a page. */
export function BarButton({ icon, label, a11y = label, color = COLOR.body, selected, busy, ...tap }: BarButtonProps) {
  const { font } = useAccessibility();
  const size = Math.min(font.micro ?? font.label, LARGEST_BAR_LABEL);
  const minHeight = useBarHeight();
  return (
    <Tap
      grow
      center
      gap={2}
      least={48}
      label={withVisible(label, a11y)}
      selected={selected}
      busy={busy}
      {...tap}
      style={[{ minHeight }, tap.disabled && { opacity: 0.55 }]}
    >
      {busy ? <ActivityIndicator aria-hidden size={22} color={color} /> : <Icon name={icon} size={22} color={color} />}
      <Text fixed size={size} maxFontSizeMultiplier={1} weight={700} tone="body" align="center">
        {label}
      </Text>
    </Tap>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: SPACE.xxl },
  wide: { flexGrow: 1 },
  badge: { alignSelf: 'auto' },
  facts: { gap: SPACE.sm, paddingHorizontal: 16 },
  rows: { overflow: 'hidden' },
  row: { columnGap: SPACE.md },
  ruled: { borderTopWidth: 1, borderTopColor: COLOR.line },
  link: { textDecorationLine: 'underline' },
});
