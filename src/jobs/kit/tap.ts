import { tick } from '@/platform/haptics';

export const tap = tick;

/** A press handler that ticks first. */
export const withTap = (onPress?: () => unknown) => () => {
  tap();
  onPress?.();
};
