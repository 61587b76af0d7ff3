/*
 * Draws a large tappable card for one side of the jobs area, work or hire, with a title, a
 * subtitle and a live count. The side picks a set of colours and a glyph, and its fill decides
 * between a light card with dark ink and a dark card with light ink. The count then decides what
 * stands beside the arrow.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { C, Gradient, JOB_MODE, type JobSide, R, S, T, VEIL, withTap } from '../kit/jobsKit';

type Props = {
  side: JobSide;
  title: string;
  subtitle: string /** Undefined while it loads, null when it didn't. */;
  count?: number | null;
  countLabel: string;
  onPress: () => void;
};

export function ChoiceCard({ side, title, subtitle, count, countLabel, onPress }: Props) {
  const { accent, dark, soft, glyph, fill } = JOB_MODE[side];
  const isLight = fill === 'light';
  // One ink serves the title, the count, the spinner and the watermark, so they stay readable
  // together on either fill.
  const ink = isLight ? dark : C.onPrimary;
  // A count of 0 is still printed. While undefined, the pill holds a spinner; on null the pill
  // goes, and the row is justified to its end so the arrow keeps its place on the right. The
  // border adds 33 to the accent as its alpha, which needs a six-digit hex colour.
  return (
    <Tap onPress={withTap(onPress)} pressedStyle={styles.pressed}>
      <Gradient
        colors={isLight ? [soft, C.card] : [accent, dark]}
        style={[styles.card, { borderColor: `${accent}33` }]}
      >
        <Icon name={glyph} size={150} color={ink} style={[styles.watermark, { opacity: isLight ? 0.08 : 0.14 }]} />
        <Row gap={S.md}>
          <IconTile
            name={glyph}
            size={56}
            radius={R.lg}
            color={C.onPrimary}
            background={isLight ? accent : VEIL.onDark}
          />
          <Stack grow>
            <Text {...T.h2} color={ink}>
              {title}
            </Text>
            <Text {...T.body} color={isLight ? C.text2 : VEIL.softWhite}>
              {subtitle}
            </Text>
          </Stack>
        </Row>
        <Row gap={S.sm} justify={count === null ? 'flex-end' : 'space-between'}>
          {count !== null && (
            <Stack
              padX={S.md}
              padY={6}
              radius={R.pill}
              background={isLight ? C.primaryTint : VEIL.onDark}
              style={{ flexShrink: 1 }}
            >
              {count === undefined ? (
                <ActivityIndicator aria-hidden color={ink} />
              ) : (
                <Text size={12.5} weight={800} color={ink}>{`${count} ${countLabel}`}</Text>
              )}
            </Stack>
          )}
          <IconTile
            name="arrow-forward"
            size={36}
            color={isLight ? C.onPrimary : accent}
            background={isLight ? accent : C.onPrimary}
          />
        </Row>
      </Gradient>
    </Tap>
  );
}

/**
 * The watermark hangs 20 past the right edge and 36 past the bottom, and the card's hidden
 * overflow cuts it to the rounded corner.
 */
const styles = StyleSheet.create({
  card: { gap: S.sm, padding: S.lg, borderWidth: 1, borderRadius: R.xxl, overflow: 'hidden' },
  watermark: { position: 'absolute', right: -20, bottom: -36 },
  pressed: { transform: [{ scale: 0.985 }] },
});
