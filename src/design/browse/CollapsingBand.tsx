/*
 * Lays a band over the top of a list, slides it away and offers a pill to bring it back. The band
 * reports its layout to `qr`, whose `barH` in turn sets how far it slides.
 */
import { type ReactNode, useSyncExternalStore } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSlide } from '@/platform/slide';
import type { Glyph } from '../theme/icons';
import { COLOR, SHADOW } from '../theme/theme';
import { QuickReturnPill } from './QuickReturnPill';
import type { QuickReturnBar } from './useQuickReturnBar';

type Props = {
  /**
   * Must be the object that also handles the list's scrolling.
   */
  qr: QuickReturnBar;
  children?: ReactNode;
  pillText?: string;
  pillIcon?: Glyph;
  pillA11y?: string;
  style?: StyleProp<ViewStyle>;
};

/** Lies over the top of a list. Place it before the list, as it's read first. */
export function CollapsingBand({ qr, children, pillText, pillIcon, pillA11y, style }: Props) {
  // Subscribing here renders the band again when its look changes, without state in the parent.
  const { hidden, elevated, pastBar } = useSyncExternalStore(qr.look.subscribe, qr.look.get);
  const slide = useSlide({ shown: !hidden, away: -qr.barH, inMs: 260, outMs: 220 });
  return (
    <>
      <Animated.View
        aria-hidden={hidden}
        onLayout={qr.onBarLayout}
        style={[styles.band, elevated && styles.elevated, hidden && styles.away, slide, style]}
      >
        {children}
      </Animated.View>
      <QuickReturnPill
        visible={hidden && pastBar}
        onPress={qr.reveal}
        icon={pillIcon}
        text={pillText}
        accessibilityLabel={pillA11y}
      />
    </>
  );
}

/**
 * The band is absolute and takes no room, so the list needs padding of its own. `away` comes after
 * `band` in the style array: its `none` must win over `box-none`.
 */
const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    backgroundColor: COLOR.surface,
    borderBottomWidth: 1,
    borderBottomColor: COLOR.line,
    // A finger between the controls scrolls the list.
    pointerEvents: 'box-none',
  },
  elevated: { borderBottomColor: 'transparent', ...SHADOW.card, elevation: 4 },
  away: { pointerEvents: 'none' },
});
