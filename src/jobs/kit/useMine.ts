import { v2GetMyWorkerProfile } from '@/lib/api/jobs/workerProfiles';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';

/** Something of the signed-in person's, read again when they come back to the screen or are told of news. For a guest it is `missing`. */
export function useMine<Item>(read: () => Promise<Item | null>, key?: unknown) {
  const userId = useAuth().user?.id;
  const mine = useItem([userId, key], async () => (userId ? read() : null));
  useReloadOnReturn(mine);
  useReloadOnArrival(mine);
  return mine;
}

export const useMyWorkerCard = () => useMine(v2GetMyWorkerProfile);
