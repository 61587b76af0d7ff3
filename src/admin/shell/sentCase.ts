import { createContext, useContext, useState } from 'react';
import { useCases } from '../kit/useCases';
import { useReport } from '../kit/useReport';
import { caseFirst } from './caseFirst';
import type { RouteItem } from './routeTarget';

/** The part of a page that the admin was sent to, and the case from the review queue that it decides. */
export type Sent = { tool: string | null; id: string | null } & Omit<RouteItem, 'id'>;

export const sentTo = (tool: string | null, item: RouteItem | null): Sent | null =>
  tool || item ? { id: null, cityId: null, cityName: null, ...item, tool } : null;

export const SentTo = createContext<Sent | null>(null);
export const useSentCase = () => useContext(SentTo);

/** A list in which cases are decided. `read` gets an id where only that one is asked for. */
export function useCaseList<Row extends { id: string }>(key: unknown, read: (id?: string) => Promise<Row[]>) {
  const caseId = useSentCase()?.id;
  return useCases([key, caseId], () => caseFirst(caseId, read));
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
