import { useState } from 'react';
import { type PagedList, usePagedList } from '@/lib/loading/usePagedList';

const PAGE_SIZE = 20;

type Page = { limit: number; offset: number };

/** Which of a screen's tabs have been opened. */
export function useOpenedTabs<Tab>(tab: Tab): Tab[] {
  const [opened, setOpened] = useState([tab]);
  if (!opened.includes(tab)) setOpened([...opened, tab]);
  return opened;
}

/** What one tab lists, read once the tab has been opened, and on from there. */
export const useTabList = <Row extends { id: string }>(
  key: unknown,
  isOpened: boolean,
  read: (page: Page) => Promise<Row[]>,
): PagedList<Row> =>
  usePagedList(key, isOpened ? { pageSize: PAGE_SIZE, loadRows: (offset, limit) => read({ offset, limit }) } : null);
