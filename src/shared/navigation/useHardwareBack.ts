import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { onBack } from '@/platform/back';

/** Takes over the back button while the screen is focused. A handler that answers false lets the screen close. */
export function useHardwareBack(handler: () => unknown, enabled = true) {
  const press = useEffectEvent(() => handler() !== false);
  useFocusEffect(useCallback(() => (enabled ? onBack(() => press()) : undefined), [enabled]));
}
