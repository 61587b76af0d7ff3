import type { ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { useTakesTaps } from '@/design/overlays/useTakesTaps';
import { C, E, M, R, S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { IconButton } from './Button';
import { Layer, Scrim } from './Layer';
import { useEntrance } from './motion';

type FrameProps = { visible: boolean; title: string; onClose(): void; busy?: boolean; children?: ReactNode };

const HIGHEST = 0.82;

/** A sheet with nothing on it but its grabber. While it is `busy`, a press beside it does nothing. */
export const SheetFrame = (props: FrameProps) => (
  <Layer visible={props.visible} label={props.title} onClose={props.onClose}>
    <Rising {...props} />
  </Layer>
);

function Rising({ onClose, busy, children }: FrameProps) {
  const { opacity, offset } = useEntrance(M.sheet, 600);
  const { top, bottom } = useSafeAreaInsets();
  const maxHeight = Math.round(useWindowDimensions().height * HIGHEST);
  const paddingBottom = Math.max(bottom, S.lg) + S.md;
  // "Reject" often rises to where the "Reject" that has asked for it stands.
  const pointerEvents = useTakesTaps(true, false) ? 'auto' : 'none';
  return (
    <Stack grow justify="flex-end" style={{ paddingTop: top, overflow: 'hidden' }}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <Scrim color={C.scrim} onPress={busy ? undefined : onClose} />
      </Animated.View>
      <Animated.View
        style={[styles.sheet, { maxHeight, paddingBottom, pointerEvents, transform: [{ translateY: offset }] }]}
      >
        <View style={styles.grabber} />
        {children}
      </Animated.View>
    </Stack>
  );
}

/** What scrolls on a sheet, and below it the buttons that stay. */
export function SheetBody({ footer, children }: { footer?: ReactNode; children?: ReactNode }) {
  return (
    <>
      <Scroll tabIndex={0} style={styles.body} contentContainerStyle={styles.content}>
        {children}
      </Scroll>
      {footer ? (
        <Row gap={S.md} padX={S.xxl} style={{ paddingTop: S.md }}>
          {footer}
        </Row>
      ) : null}
    </>
  );
}

type Props = FrameProps & {
  sub?: string;
  /** Buttons, side by side: give each a `flex`. */
  footer?: ReactNode;
  /** False for content that scrolls by itself and brings its own margins. */
  scroll?: boolean;
};

/** A form or a choice that rises over the page. */
export function Sheet({ sub, footer, scroll = true, children, ...frame }: Props) {
  return (
    <SheetFrame {...frame}>
      <Row align="flex-start" gap={S.md} padX={S.xxl} style={{ paddingBottom: S.md }}>
        <Stack grow gap={S.xs}>
          <AdminText heading look="sheetTitle">
            {frame.title}
          </AdminText>
          {sub ? <AdminText color={C.muted}>{sub}</AdminText> : null}
        </Stack>
        <IconButton
          icon="close"
          size={32}
          accessibilityLabel="Close"
          onPress={frame.busy ? undefined : frame.onClose}
        />
      </Row>
      {scroll ? <SheetBody footer={footer}>{children}</SheetBody> : children}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: R.sheet,
    borderTopRightRadius: R.sheet,
    backgroundColor: C.surface,
    ...E.sheet,
  },
  grabber: {
    alignSelf: 'center',
    width: 38,
    height: 4,
    margin: S.md,
    borderRadius: R.chip,
    backgroundColor: C.fillStrong,
  },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: S.md, paddingHorizontal: S.xxl, paddingBottom: S.lg },
});
