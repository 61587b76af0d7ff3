import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

export const HAS_NATIVE_DRIVER = Platform.OS !== 'web';
const SETTLING = Easing.bezier(0.2, 0.85, 0.25, 1);

type Glide = { from?: number; duration: number; easing?: (time: number) => number; native?: boolean };

/** A value that glides to `target` whenever that changes. Only opacity and transforms can be `native`. */
export function useGlide(target: number, { from = target, duration, easing = SETTLING, native = false }: Glide) {
  const [value] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const useNativeDriver = native && HAS_NATIVE_DRIVER;
    const glide = Animated.timing(value, { toValue: target, duration, easing, useNativeDriver });
    glide.start();
    return () => glide.stop();
  }, [value, target, duration, easing, native]);
  return value;
}

/** How far something has come in since it was first drawn: as its opacity, and as the way that is left of `distance`. */
export function useEntrance(duration: number, distance: number) {
  const opacity = useGlide(1, { from: 0, duration, native: true });
  return { opacity, offset: opacity.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] }) };
}
