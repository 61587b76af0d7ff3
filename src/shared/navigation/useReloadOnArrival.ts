import { useEffect } from 'react';
import { onArrival } from '@/lib/notifications/arrivals';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useIsSeen } from './useIsSeen';

/**
 * Reads lists and items again when a notification comes while somebody looks at them: what others do to a person's own
 * things, such as applying for their job, is told that way.
 */
export function useReloadOnArrival(...loaded: { reload(): unknown }[]) {
  const isSeen = useIsSeen();
  const reloadAll = useEffectEvent(() => {
    for (const { reload } of loaded) void reload();
  });
  useEffect(() => (isSeen ? onArrival(() => reloadAll()) : undefined), [isSeen]);
}
