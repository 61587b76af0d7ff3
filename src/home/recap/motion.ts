import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

const TICKS = 22;

/** Counts up to the target once; later targets are jumped to. */
export function useCountUp(target: number, durationMs = 900): number {
  const [tick, setTick] = useState(0);
  const ticked = useRef(0);
  useEffect(() => {
    const timer = setInterval(
      () => {
        if (ticked.current < TICKS) setTick(++ticked.current);
        else clearInterval(timer);
      },
      Math.max(16, Math.round(durationMs / TICKS)),
    );
    return () => clearInterval(timer);
  }, [durationMs]);
  return target * (1 - (1 - tick / TICKS) ** 3);
}

/** Goes from 0 to 1 three times, and then rests. */
export function useSheen(): Animated.Value {
  const [sheen] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const crossing = () => [
      Animated.timing(sheen, {
        toValue: 1,
        delay: 600,
        isInteraction: false, // or lists would draw no more rows meanwhile
        duration: 1500,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver,
      }),
      Animated.timing(sheen, { toValue: 0, duration: 0, useNativeDriver }),
    ];
    const crossings = Animated.sequence([...crossing(), ...crossing(), ...crossing()]);
    crossings.start();
    return () => crossings.stop();
  }, [sheen]);
  return sheen;
}
