import { createContext, useContext, useState } from 'react';
import type { QueuePart } from '@/lib/api/queuePart';
import { useCases } from '../kit/useCases';
import { useQueue } from '../kit/useQueue';
import { useReport } from '../kit/useReport';
import type { RouteItem } from './routeTarget';

/** The part of a page that the admin was sent to, and the case from the review queue that it decides. */
export type Sent = { tool: string | null; id: string | null } & Omit<RouteItem, 'id'>;

export const sentTo = (tool: string | null, item: RouteItem | null): Sent | null =>
  tool || item ? { id: null, cityId: null, cityName: null, ...item, tool } : null;

export const SentTo = createContext<Sent | null>(null);
export const useSentCase = () => useContext(SentTo);

/**
 * A queue with the case on top to which the review queue has sent the admin. That one is read alone, as it may wait far
 * below the last row: `read` gets its id then.
 */
export function useCaseList<Row extends { id: string }>(
  key: unknown,
  read: ((part: QueuePart) => Promise<Row[]>) | null,
  pageSize?: number,
) {
  const id = useSentCase()?.id;
  const sent = useCases([key, id], id && read ? () => read({ id }) : null);
  const queue = useQueue(key, read, pageSize);
  if (id && sent.status === 'loading') return { ...queue, status: sent.status, item: null };
  return { ...queue, item: queue.item && [...(sent.item ?? []), ...queue.item.filter((row) => row.id !== id)] };
}

/**
 * The row of a list that is open, as it was when it was opened. At first that is the case, read alone for the same reason;
 * it opens only once.
 */
export function useOpenRow<Row>(read: (id: string) => Promise<Row | null | undefined>) {
  const id = useSentCase()?.id;
  const found = useReport(id, id ? async () => (await read(id)) ?? null : null).item;
  const [open, setOpen] = useState<Row | null>();
  if (open === undefined && found) setOpen(found);
  return [open ?? null, setOpen] as const;
}
