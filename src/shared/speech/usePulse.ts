import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

/** Goes from 0 to 1 and back, `ms` each way, for as long as it is on; else it rests at 0. */
export function usePulse(isOn: boolean, ms: number): Animated.Value {
  const [pulse] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isOn) return;
    const towards = (toValue: number, easing: (time: number) => number) =>
      Animated.timing(pulse, {
        toValue,
        easing,
        duration: ms,
        isInteraction: false,
        useNativeDriver: Platform.OS !== 'web',
      });
    const loop = Animated.loop(
      Animated.sequence([towards(1, Easing.out(Easing.quad)), towards(0, Easing.in(Easing.quad))]),
    );
    loop.start();
    return () => {
      loop.stop();
      pulse.setValue(0);
    };
  }, [isOn, ms, pulse]);
  return pulse;
}
