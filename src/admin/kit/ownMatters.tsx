import { useAuth } from '@/state/AuthProvider';
import { AdminText } from './AdminText';

type Queue<Row> = { item: readonly Row[] | null; hasMore: boolean };

/**
 * Nobody decides what concerns them. Such rows are not in their queue, which says with OwnMatters how many of them wait
 * for another admin.
 */
export function useWithoutOwn<Row, Given extends Queue<Row>>(
  queue: Given & Queue<Row>,
  /** Whom a row concerns: one person, or several. */
  personOf: (row: Row) => unknown,
) {
  const myId = useAuth().user?.id;
  const others = queue.item?.filter((row) => ![personOf(row)].flat().includes(myId)) ?? null;
  return { ...queue, item: others, own: (queue.item?.length ?? 0) - (others?.length ?? 0) };
}

/** Whether something concerns the admin who is signed in. Its card then has OwnMatter where its buttons were. */
export function useIsOwn(...people: unknown[]) {
  const myId = useAuth().user?.id;
  return myId !== undefined && people.includes(myId);
}

export const OwnMatter = () => <AdminText look="meta">This concerns you, so another admin decides it.</AdminText>;

/** `hasMore`: there may be others beyond those that were read. */
export const OwnMatters = ({ count, hasMore }: { count: number; hasMore?: boolean }) =>
  count > 0 && (
    <AdminText look="meta">
      {count === 1 && !hasMore
        ? 'One more concerns you, so another admin decides it.'
        : `${count}${hasMore ? '+' : ''} more concern you, so another admin decides them.`}
    </AdminText>
  );
