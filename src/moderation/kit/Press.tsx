/*
 * Wraps `Tap` so that pressing runs an animated scale down to `scaleTo` and letting go runs it
 * back to 1, with `label` and `hint` translated on the way through.
 */
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Tap, type TapProps } from '@/design/basics/Tap';
import { MOTION, RIPPLE } from '@/design/theme/moderation';
import { useModT } from './ModText';
import { runTo } from './motion';

const ScalingTap = Animated.createAnimatedComponent(Tap);

type Props = Omit<TapProps, 'ref'> & { ripple?: boolean; scaleTo?: number };

/** A `Tap` that shrinks a little under the finger. Its `label` is written in English. */
export function Press({ ripple = true, scaleTo = 0.97, label, hint, style, ...tap }: Props) {
  const mt = useModT();
  const [scale] = useState(() => new Animated.Value(1));
  // `least` and `pressedStyle` stand before the spread, so a caller such as `IconButton` can
  // replace them; `style` stands after it, so the scale and the disabled look are kept.
  return (
    <ScalingTap
      least={0}
      pressedStyle={null}
      label={mt(label)}
      hint={mt(hint)}
      android_ripple={ripple ? RIPPLE : undefined}
      onPressIn={() => runTo(scale, scaleTo, MOTION.press)}
      onPressOut={() => runTo(scale, 1, MOTION.press)}
      {...tap}
      style={{ ...StyleSheet.flatten(style), opacity: tap.disabled ? 0.55 : 1, transform: [{ scale }] }}
    />
  );
}
