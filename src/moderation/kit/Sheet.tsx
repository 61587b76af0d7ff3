/*
 * Draws a panel with a scrolling body and a footer kept outside the scroll, so that the buttons
 * stay in view however long the content is. The height limit follows the window, and `useEntry`
 * supplies the entrance. `SheetButtons` is a footer that the host passes in, as `ReasonSheet`
 * does, so `Sheet` itself knows nothing of busy or ready states.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { IconTile } from '@/design/basics/IconTile';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import type { Glyph } from '@/design/theme/icons';
import { C, E, MOTION, R, S, SCREEN_PAD, T } from '@/design/theme/moderation';
import { ActionButton, type ButtonKind } from './buttons';
import { Twin } from './labels';
import { ModText } from './ModText';
import { useEntry } from './motion';

type Props = {
  title?: string;
  titleHi?: string;
  footer?: ReactNode;
  maxHeightRatio?: number;
  badgeIcon?: Glyph;
  badgeTone?: 'accent' | 'danger';
  children?: ReactNode;
};

/** A panel docked below its host's list. It has no backdrop, so the card that it asks about stays in view. */
export function Sheet({ title, titleHi, footer, maxHeightRatio = 0.54, badgeIcon, badgeTone, children }: Props) {
  // Read through a hook, so a rotated or resized window gets a new limit: a height of 800 at 0.54
  // gives 432. It is a ceiling, not a fixed height.
  const maxHeight = Math.round(useWindowDimensions().height * maxHeightRatio);
  const entry = useEntry(40, MOTION.sheet);
  // Any other tone, a missing one included, gets the accent colours.
  const isDanger = badgeTone === 'danger';
  return (
    <Animated.View testID="moderator-sheet" style={[styles.panel, { maxHeight }, entry]}>
      <Stack radius={R.pill} background={C.hairlineCool} style={styles.grabber} />
      <Scroll tabIndex={0} contentContainerStyle={styles.content}>
        {badgeIcon && (
          <IconTile
            name={badgeIcon}
            size={40}
            radius={20}
            color={isDanger ? C.dangerInk : C.accentInk}
            background={isDanger ? C.dangerTintBorder : C.accentTint}
          />
        )}
        <Stack>
          {title ? (
            <ModText heading style={T.sheetTitle}>
              {title}
            </ModText>
          ) : null}
          <Twin>{titleHi}</Twin>
        </Stack>
        {children}
      </Scroll>
      {footer && (
        <Stack padX={SCREEN_PAD} padY={S.md}>
          {footer}
        </Stack>
      )}
    </Animated.View>
  );
}

type Buttons = {
  label: string;
  kind: ButtonKind;
  busy?: boolean;
  isReady?: boolean;
  onCancel(): void;
  onConfirm(): void;
};

/**
 * While `busy`, both buttons are disabled and the confirm label gives way to `Recording…`, so an
 * action under way can be neither repeated nor cancelled from here. `isReady` holds back the
 * confirm button alone. The handlers are wrapped so that no press event reaches them as an
 * argument.
 */
export function SheetButtons({ label, kind, busy, isReady = true, onCancel, onConfirm }: Buttons) {
  return (
    <Row gap={S.sm}>
      <ActionButton
        label="Cancel"
        kind="secondary"
        flex={0}
        disabled={busy}
        style={styles.button}
        onPress={() => onCancel()}
      />
      <ActionButton
        label={busy ? 'Recording…' : label}
        kind={kind}
        disabled={busy || !isReady}
        style={styles.button}
        onPress={() => onConfirm()}
      />
    </Row>
  );
}

/**
 * `flexShrink` lets the panel give way when the host has less room than `maxHeight`, since React
 * Native views don't shrink by default.
 */
const styles = StyleSheet.create({
  panel: {
    ...E.sheet,
    flexShrink: 1,
    backgroundColor: C.surface,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: C.hairline,
    borderTopLeftRadius: R.sheet,
    borderTopRightRadius: R.sheet,
  },
  grabber: { width: 38, height: 4, alignSelf: 'center', marginVertical: S.sm },
  content: { gap: S.sm, paddingHorizontal: SCREEN_PAD },
  button: { minHeight: 50 },
});
