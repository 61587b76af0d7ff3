/*
 * Moves a chat row with the finger and calls `onReply` while the drag is still going on, as soon
 * as it reaches `REPLY_AT`. One animated offset drives both the row's shift and the arrow's
 * opacity, and letting go or losing the touch springs it back to 0.
 */
import { type ReactNode, useState } from 'react';
import { Animated, PanResponder, Platform, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { useSteadyActions } from '../useSteadyActions';

const REPLY_AT = 52;
const FARTHEST = 76;

type Props = { onReply(): void; enabled?: boolean; children: ReactNode };

/** A row that is answered by dragging it to the right. */
export function SwipeToReply({ onReply, enabled = true, children }: Props) {
  const { reply, isSwipe } = useSteadyActions({
    reply: onReply,
    // The drag has to be clearly sideways, or it would take touches from a vertical scroll. 20
    // across and 10 down is a swipe (20 > 16); 20 across and 15 down isn't (20 < 24).
    isSwipe: (dx: number, dy: number) => enabled && dx > 14 && dx > 1.6 * Math.abs(dy),
  });
  // The initialiser runs once, so a redraw in the middle of a drag keeps the same offset, flag and
  // responder.
  const [{ offset, arrow, panHandlers }] = useState(() => {
    const offset = new Animated.Value(0);
    let hasReplied = false;
    const springBack = () =>
      Animated.spring(offset, { toValue: 0, bounciness: 6, useNativeDriver: Platform.OS !== 'web' }).start();
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => isSwipe(dx, dy),
      onPanResponderGrant() {
        hasReplied = false;
      },
      onPanResponderMove(_, { dx }) {
        offset.setValue(Math.min(Math.max(dx, 0), FARTHEST));
        // One reply for each drag: the flag is cleared only when the next one is granted, so
        // wavering around 52 doesn't reply again. The row still follows the finger, up to 76.
        if (hasReplied || dx < REPLY_AT) return;
        hasReplied = true;
        reply();
      },
      onPanResponderRelease: springBack,
      onPanResponderTerminate: springBack,
    });
    // At 26 the arrow is half visible; from 52 on it is full, which marks the point of the reply.
    const arrow = offset.interpolate({ inputRange: [0, REPLY_AT], outputRange: [0, 1], extrapolate: 'clamp' });
    return { offset, arrow, panHandlers };
  });

  return (
    <View {...panHandlers}>
      <Animated.View style={[styles.arrow, { opacity: arrow }]}>
        <Icon name="arrow-undo" size={18} tone="faint" />
      </Animated.View>
      <Animated.View style={{ transform: [{ translateX: offset }] }}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  arrow: { position: 'absolute', top: 0, bottom: 0, left: 8, justifyContent: 'center', pointerEvents: 'none' },
});
