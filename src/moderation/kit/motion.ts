import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

export const runTo = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: Platform.OS !== 'web' }).start();

/** The style of something that fades in and rises to its place when it is first drawn. */
export function useEntry(from: number, duration: number) {
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => runTo(shown, 1, duration), [shown, duration]);
  return {
    opacity: shown,
    transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [from, 0] }) }],
  };
}
