/*
 * Draws the bar that goes with a multiple selection: the number of selected cards, a button to
 * clear them, and a yes and a no. It keeps no selection of its own; the count comes in and presses
 * go out through the callbacks.
 */
import { Animated, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, E, HIT, MOTION, ON_INK, R, S, T, TAP } from '@/design/theme/moderation';
import { ActionButton } from './buttons';
import { ModText } from './ModText';
import { useEntry } from './motion';
import { Press } from './Press';

/**
 * Only a minimum: the bar can grow with its content, so a list that leaves room for it can count
 * on at least this height.
 */
export const BATCH_BAR_MIN_HEIGHT = 2 * TAP;

type Props = {
  count: number;
  yesLabel: string;
  noLabel: string;
  onYes(): void;
  onNo(): void;
  onClear(): void;
  /**
   * Holds back the two answers only; the selection can still be cleared.
   */
  disabled?: boolean;
  bottom?: number;
};

/** Floats over a list, and offers one decision for all selected cards. */
export function BatchBar({ count, yesLabel, noLabel, onYes, onNo, onClear, disabled, bottom = 12 }: Props) {
  // The entry style stands last in the style array, so it wins wherever it sets the same property
  // as the bar.
  const entry = useEntry(24, MOTION.batchBar);
  return (
    <Animated.View style={[styles.bar, { bottom }, entry]}>
      <Row gap={S.sm}>
        <Stack center padX={S.s} radius={R.pill} background={C.accent} style={{ minWidth: 28, height: 28 }}>
          <ModText style={[T.button, { color: C.onAccent }]}>{count}</ModText>
        </Stack>
        <ModText grow numberOfLines={2} style={[T.rowMeta, { color: ON_INK.sub }]}>
          selected · one decision applies to all
        </ModText>
        <Press
          center
          least={30}
          radius={R.pill}
          background={ON_INK.tile}
          hitSlop={HIT}
          label="Clear selection"
          onPress={onClear}
        >
          <Icon name="close" size={16} color={C.onAccent} />
        </Press>
      </Row>
      <Row gap={S.sm}>
        <ActionButton label={yesLabel} icon="checkmark" disabled={disabled} onPress={onYes} />
        <ActionButton label={noLabel} icon="close" kind="solidDanger" disabled={disabled} onPress={onNo} />
      </Row>
    </Animated.View>
  );
}

/**
 * Absolute, so the bar takes no room in its parent's layout and stretches between the 12-point
 * side margins.
 */
const styles = StyleSheet.create({
  bar: {
    ...E.batchBar,
    position: 'absolute',
    left: 12,
    right: 12,
    minHeight: BATCH_BAR_MIN_HEIGHT,
    gap: S.sm,
    padding: S.md,
    borderRadius: R.cardLarge,
    backgroundColor: C.ink,
  },
});
