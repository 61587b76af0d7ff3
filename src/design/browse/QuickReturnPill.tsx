/*
 * Shows a floating button over a list. It stays mounted while out of sight so that it can slide
 * and fade both ways. `visible` therefore has to switch four things together: the slide, what
 * screen readers find, the keyboard focus and whether touches land on it.
 */
import { Animated, StyleSheet } from 'react-native';
import { useSlide } from '@/platform/slide';
import { Icon } from '../basics/Icon';
import { IconTile } from '../basics/IconTile';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { withVisible } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS, SHADOW, SPACE } from '../theme/theme';

type Props = {
  visible: boolean;
  onPress: () => void;
  icon?: Glyph;
  text?: string;
  accessibilityLabel?: string;
  top?: number;
};

/** Floats over a list and brings its band back. */
export function QuickReturnPill({
  visible,
  onPress,
  icon = 'search',
  text,
  accessibilityLabel = text,
  top = SPACE.sm,
}: Props) {
  const { tap, isEasy } = useAccessibility();
  const slide = useSlide({ shown: visible, away: -12, fades: true, inMs: 220, outMs: 160 });
  const minHeight = isEasy ? 48 : 40;
  // What the pill lacks in height is added to its touch area, half above and half below. With a
  // `tap` of 44 and a height of 40 that is 2 on each side. A pill already high enough gets 0, not
  // a negative reach.
  const reach = Math.max(0, (tap - minHeight) / 2);
  return (
    <Animated.View aria-hidden={!visible} style={[styles.overlay, visible ? styles.here : styles.away, { top }, slide]}>
      <Tap
        row
        gap="sm"
        padY="xs"
        radius={RADIUS.cardLg}
        background={COLOR.surface}
        border={COLOR.lineStrong}
        least={minHeight}
        label={accessibilityLabel && withVisible(text ?? '', accessibilityLabel)}
        tabIndex={visible ? 0 : -1}
        hitSlop={{ top: reach, bottom: reach, left: 6, right: 6 }}
        onPress={onPress}
        style={styles.pill}
      >
        <Icon name={icon} size={isEasy ? 18 : 16} tone="ink" />
        {text ? (
          <Text shrink size="meta" weight={800}>
            {text}
          </Text>
        ) : null}
        <IconTile
          name="chevron-down"
          size={30}
          iconSize={isEasy ? 16 : 14}
          color={COLOR.onDark}
          background={COLOR.brand}
        />
      </Tap>
    </Animated.View>
  );
}

/**
 * The overlay is as wide as the list less its margins, so `box-none` lets touches beside the pill
 * through to the list. Once away, the pill is still mounted, and `none` keeps it from catching
 * presses unseen.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', left: SPACE.lg, right: SPACE.lg, alignItems: 'center', zIndex: 1 },
  here: { pointerEvents: 'box-none' },
  away: { pointerEvents: 'none' },
  pill: { paddingLeft: SPACE.lg, paddingRight: 5, ...SHADOW.lift },
});
