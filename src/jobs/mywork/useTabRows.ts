import type { Part } from '@/lib/api/jobs/myWork';
import { useMyRows } from '../kit/useMyRows';

export type TabProps = { /** A row has changed, and with it perhaps a tab's count. */ onChanged: () => unknown };

export function useTabRows<Row extends { id: string }>(
  read: (part: Part) => Promise<Row[]>,
  onChanged: TabProps['onChanged'],
) {
  const rows = useMyRows(read);
  return { rows, reload: () => Promise.all([rows.reload(), onChanged()]) };
}
