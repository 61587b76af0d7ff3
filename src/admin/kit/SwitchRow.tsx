/*
 * Draws a labelled row that switches something on or off, with the sliding switch at its end. The
 * whole row takes the press and hands the opposite of `value` to `onChange`; the knob glides once
 * the new `value` comes down. Nothing is stored here, so if the caller keeps the old value the
 * switch stays where it is.
 */
import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { C, E, LAYOUT, M, R, S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { RULE } from './Card';
import { useGlide } from './motion';
import { Press } from './Press';

type Props = {
  label: string;
  meta?: string;
  value: boolean;
  /**
   * The result is ignored, so a handler that returns a promise fits too and has to deal with its
   * own failures.
   */
  onChange?(value: boolean): unknown;
  disabled?: boolean;
  /** The first row of a group has no line above it. */
  first?: boolean;
  /** 0 inside a box that has margins of its own. */
  padX?: number;
  style?: StyleProp<ViewStyle>;
};

export function SwitchRow({ label, meta, value, onChange, disabled, first, padX = S.xl, style }: Props) {
  return (
    <Press
      row
      variant="row"
      role="switch"
      gap={S.lg}
      padX={padX}
      padY={S.md}
      selected={value}
      disabled={disabled}
      onPress={() => onChange?.(!value)}
      style={[{ minHeight: LAYOUT.rowMin }, !first && RULE, style]}
    >
      <Stack grow gap={3}>
        <AdminText fixed look="rowTitle" color={disabled ? C.fainter : C.ink} numberOfLines={2}>
          {label}
        </AdminText>
        {meta ? (
          <AdminText fixed look="meta" lineHeight={16} numberOfLines={3}>
            {meta}
          </AdminText>
        ) : null}
      </Stack>
      <Knob on={value} disabled={disabled} />
    </Press>
  );
}

const SLIDING = Easing.bezier(0.4, 0, 0.2, 1);

/** The switch alone. It takes no presses. */
export function Knob({ on, disabled }: { on: boolean; disabled?: boolean }) {
  const position = useGlide(on ? 1 : 0, { duration: M.toggle, easing: SLIDING });
  // Track colour and knob offset are read from the same position and so move together: at 0.5 the
  // knob stands at 3 + 0.5 × 20 = 13.
  const between = (outputRange: number[] | string[]) => position.interpolate({ inputRange: [0, 1], outputRange });
  return (
    <Animated.View
      style={[styles.track, { backgroundColor: between([disabled ? C.disabled : C.fillStrong, C.accent]) }]}
    >
      <Animated.View style={[styles.knob, { transform: [{ translateX: between([3, 23]) }] }]} />
    </Animated.View>
  );
}

/**
 * These widths belong to the offsets 3 and 23 in `Knob`: 23 + 22 = 45 leaves 3 of the 48 free on
 * the right, as on the left.
 */
const styles = StyleSheet.create({
  track: { width: 48, height: 28, justifyContent: 'center', borderRadius: R.chip },
  knob: { width: 22, height: 22, borderRadius: R.chip, backgroundColor: C.surface, ...E.card },
});
