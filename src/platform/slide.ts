import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewStyle } from 'react-native';

type Slide = {
  shown: boolean;
  /** How far from its place it hides. */
  away: number;
  fades?: boolean;
  inMs: number;
  outMs: number;
};

/** The style of a view that slides out of sight and back. The phone moves it, however busy the app's own thread is. */
export function useSlide({ shown, away, fades = false, inMs, outMs }: Slide): Animated.WithAnimatedObject<ViewStyle> {
  const [place] = useState(() => new Animated.Value(Number(shown)));
  useEffect(() => {
    Animated.timing(place, {
      toValue: Number(shown),
      duration: shown ? inMs : outMs,
      easing: shown ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver: true,
    }).start();
  }, [place, shown, inMs, outMs]);
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  return { opacity: fades ? place : 1, transform: [{ translateY }] };
}
