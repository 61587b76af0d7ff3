import { useState } from 'react';
import { Animated } from 'react-native';
import { Tap, type TapProps } from '@/design/basics/Tap';
import { C, M, RIPPLE, VEIL } from '@/design/theme/admin';
import { HAS_NATIVE_DRIVER } from './motion';

export type PressProps = TapProps & {
  /** Under a finger it shrinks, is highlighted like a row of a list, or stays as it is. */
  variant?: 'scale' | 'row' | 'none';
  scaleTo?: number;
  pressColor?: string;
  ripple?: boolean;
};

/** Anything of the console that can be pressed. `style` places the frame; the layout properties arrange the content. */
export function Press(props: PressProps) {
  const { variant = 'scale', scaleTo = M.pressScale, pressColor = C.surfaceSunken, ripple = true, ...more } = props;
  const { style, onLayout, grow, ...tap } = more;
  const [pressed] = useState(() => new Animated.Value(0));
  const shrinks = variant === 'scale';
  const glideTo = (toValue: number) => () =>
    Animated.timing(pressed, { toValue, duration: M.press, useNativeDriver: shrinks && HAS_NATIVE_DRIVER }).start();
  const between = (outputRange: number[] | string[]) => pressed.interpolate({ inputRange: [0, 1], outputRange });

  return (
    <Animated.View
      onLayout={onLayout}
      style={[
        grow && { flex: 1 },
        style,
        shrinks && { transform: [{ scale: between([1, scaleTo]) }] },
        variant === 'row' && { backgroundColor: between([VEIL.none, pressColor]) },
      ]}
    >
      <Tap
        least={0}
        pressedStyle={null}
        android_ripple={shrinks && ripple ? { ...RIPPLE, foreground: true } : undefined}
        {...(variant !== 'none' && { onPressIn: glideTo(1), onPressOut: glideTo(0) })}
        {...tap}
        style={{ flexGrow: 1, overflow: tap.radius ? 'hidden' : 'visible' }}
      />
    </Animated.View>
  );
}

/** The same where there is an `onPress`; without one, only its content. */
export function MaybePress({ onPress, children, ...press }: PressProps) {
  if (!onPress) return <Animated.View style={press.style}>{children}</Animated.View>;
  return (
    <Press onPress={onPress} {...press}>
      {children}
    </Press>
  );
}
