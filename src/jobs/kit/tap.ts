import { tick } from '@/platform/haptics';

export const tap = tick;

/** Adds a haptic tick to a press handler. */
export const withTap = (onPress?: () => unknown) => () => {
  tap();
  onPress?.();
};
