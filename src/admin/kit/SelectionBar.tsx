/*
 * Floats a bar over the foot of a page while rows are selected, with their count, a button to
 * clear them and the actions on offer. The exported component only checks `count`; the bar is a
 * component of its own, so it mounts anew, entrance included, each time a selection begins. The
 * selection itself stays with the caller.
 */
import { Animated, StyleSheet } from 'react-native';
import { Row } from '@/design/basics/Stack';
import { C, E, LAYOUT, M, R, S, VEIL } from '@/design/theme/admin';
import { useSheetInset } from '@/design/theme/insets';
import { AdminText } from './AdminText';
import { IconButton } from './Button';
import { useEntrance } from './motion';
import { Press } from './Press';

const KINDS = {
  primary: { fill: C.accent, color: C.onAccent },
  danger: { fill: VEIL.dangerOnInk, color: C.onInk },
  plain: { fill: VEIL.onInk, color: C.onInk },
};

/**
 * Without a `key` the label serves as one, so actions with equal labels need keys.
 */
type Action = { key?: string; label: string; kind?: keyof typeof KINDS; onPress?: () => void };

type Props = {
  count: number;
  noun?: string;
  onClear(): void;
  actions?: readonly Action[];
  /** What else is offered, in a line of its own. */
  more?: Action;
};

/** What can be done with the selected rows. It shows while there are any. */
export const SelectionBar = (props: Props) => (props.count > 0 ? <Bar {...props} /> : null);

function Bar({ count, noun = 'selected', onClear, actions = [], more }: Props) {
  const { opacity, offset } = useEntrance(M.push, 10);
  // Comes from a hook, so it is joined to the static styles at render.
  const bottom = LAYOUT.actionBottom + useSheetInset();
  return (
    <Animated.View style={[styles.bar, { bottom, opacity, transform: [{ translateY: offset }] }]}>
      {more && <ActionButton {...more} />}
      <Row gap={S.md}>
        <IconButton
          icon="close"
          size={32}
          tint={C.onInk}
          bg={VEIL.onInk}
          accessibilityLabel="Clear selection"
          onPress={onClear}
        />
        <AdminText grow look="rowTitle" weight={700} color={C.onInk} numberOfLines={1}>
          {`${count} ${noun}`}
        </AdminText>
        <Row gap={S.sm}>
          {actions.map(({ key, ...action }) => (
            <ActionButton key={key ?? action.label} {...action} />
          ))}
        </Row>
      </Row>
    </Animated.View>
  );
}

/**
 * The `kind` picks ground and text colour as a pair, which keeps the label readable on its fill.
 */
const ActionButton = ({ label, kind = 'plain', onPress }: Action) => (
  <Press center padX={S.lg} radius={R.md} background={KINDS[kind].fill} onPress={onPress} style={{ height: 38 }}>
    <AdminText look="badge" size={12.5} color={KINDS[kind].color} numberOfLines={1}>
      {label}
    </AdminText>
  </Press>
);

/**
 * With `left` and `right` both set, the bar spans its container less the margins. Being absolute,
 * it covers what lies beneath and does not push it up.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: S.xl,
    right: S.xl,
    minHeight: 56,
    justifyContent: 'center',
    gap: S.md,
    padding: S.md,
    borderRadius: R.xl,
    backgroundColor: C.ink,
    ...E.float,
  },
});
