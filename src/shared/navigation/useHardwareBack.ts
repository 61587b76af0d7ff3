import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onBack } from '@/platform/back';
import { useEffectEvent } from '@/platform/useEffectEvent';

/** Takes over the back button while the screen is focused. A handler that answers false lets the screen close. */
export function useHardwareBack(handler: () => unknown, enabled = true) {
  const press = useEffectEvent(() => handler() !== false);
  useFocusEffect(useCallback(() => (enabled ? onBack(() => press()) : undefined), [enabled]));
}
