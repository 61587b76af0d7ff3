import type { Part } from '@/lib/api/jobs/myWork';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';

/** A list of the signed-in person's, however long, kept current like `useMine`. For a guest it is empty. */
export function useMyRows<Row extends { id: string }>(read: (part: Part) => Promise<Row[]>, key?: unknown) {
  const userId = useAuth().user?.id;
  const loadRows = async (offset: number, limit: number) => (userId ? read({ limit, offset }) : []);
  const rows = usePagedList([userId, key], { pageSize: 50, loadRows });
  useReloadOnReturn(rows);
  useReloadOnArrival(rows);
  return rows;
}
