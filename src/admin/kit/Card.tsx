/*
 * Draws the panel that holds most kinds of content here, with an optional header over a body. The
 * header appears as soon as one of its parts is given, and the space above the body depends on
 * that. The small pieces that go with it, a pill for notes and two forms of thin line, are
 * exported for use elsewhere.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { C, tone as coloursOf, E, R, S, type Tone } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Bubble } from './adminStatus';
import { HelpButton } from './help/HelpButton';
import { MaybePress } from './Press';

type Props = {
  title?: string;
  sub?: string;
  note?: string;
  noteTone?: Tone;
  /** Puts the button that explains this metric into the header. */
  helpKey?: string;
  /**
   * Stands between the note and the help button.
   */
  right?: ReactNode;
  /** Without it, lists and tables reach the card's edges. */
  padded?: boolean;
  raised?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function Card({ title, sub, note, noteTone, helpKey, right, padded = true, raised, ...more }: Props) {
  // Empty strings count as absent. `Boolean` also keeps an empty string from becoming a child of
  // the view, where React Native does not accept text.
  const hasHeader = Boolean(title || sub || note || right || helpKey);
  // The header brings its own space above and below, so a padded body adds `paddingTop` only when
  // there is no header. `style` and `bodyStyle` come last and win over the card's own.
  return (
    <MaybePress radius={R.xl} onPress={more.onPress} style={[styles.card, raised ? E.raised : E.card, more.style]}>
      {hasHeader && (
        <Row align="flex-start" gap={S.md} padX={S.xl} style={styles.header}>
          <Stack grow gap={3}>
            {title ? (
              <AdminText heading look="cardTitle" lines={2}>
                {title}
              </AdminText>
            ) : null}
            {sub ? (
              <AdminText look="meta" lines={2}>
                {sub}
              </AdminText>
            ) : null}
          </Stack>
          {note ? <NotePill label={note} tone={noteTone} /> : null}
          {right}
          {helpKey ? <HelpButton metricKey={helpKey} size={16} /> : null}
        </Row>
      )}
      <View style={[padded && styles.body, padded && !hasHeader && { paddingTop: S.lg }, more.bodyStyle]}>
        {more.children}
      </View>
    </MaybePress>
  );
}

/**
 * The theme's `tone` is imported as `coloursOf` because the prop of the same name would hide it
 * here.
 */
export function NotePill({ label, tone }: { label: string; tone?: Tone }) {
  const { fg, soft } = coloursOf(tone);
  return <Bubble label={label} color={fg} fill={soft} height={22} padX={9} size={11} />;
}

/**
 * `inset` shortens the line from the left only; at 0 it runs the full width.
 */
export const Hairline = ({ inset = 0 }: { inset?: number }) => (
  <View style={{ height: 1, marginLeft: inset, backgroundColor: C.hairline }} />
);

/** The line above every row of a list but the first. */
export const RULE = { borderTopWidth: 1, borderTopColor: C.hairline };

/**
 * `overflow` cuts the content to the round corners, which matters for unpadded bodies whose rows
 * reach the edge. The gap between children belongs to `body`, so an unpadded card has none.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: C.surface, borderRadius: R.xl, overflow: 'hidden' },
  header: { paddingTop: S.lg, paddingBottom: S.md },
  body: { gap: S.md, paddingHorizontal: S.xl, paddingBottom: S.lg },
});
