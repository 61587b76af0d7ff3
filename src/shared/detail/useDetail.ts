import { takePassed } from '@/lib/loading/passToDetail';
import { useItem } from '@/lib/loading/useItem';
import { useAuth } from '@/state/AuthProvider';
import { useReloadOnReturn } from '../navigation/useReloadOnReturn';

/**
 * The item of a detail screen, as the signed-in person may see it. What the list handed over shows at once. `onFound`
 * runs for the backend's own answers only, so that it can count a visit.
 */
export function useDetail<Item extends { id: string }>(
  id: string,
  read: (userId: string | undefined) => Promise<Item | null>,
  onFound?: () => unknown,
) {
  const userId = useAuth().user?.id;
  async function find() {
    const item = await read(userId);
    if (item) onFound?.();
    return item;
  }
  const detail = useItem([id, userId], find, () => takePassed<Item>(id));
  // Somebody who comes back from verifying may see more.
  useReloadOnReturn(detail);
  return detail;
}
