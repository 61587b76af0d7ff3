import { useMine } from '../kit/useMine';

export type TabProps = { /** A row has changed, and with it perhaps a tab's count. */ onChanged: () => unknown };

export function useTabRows<Row>(read: () => Promise<Row[]>, onChanged: TabProps['onChanged']) {
  const rows = useMine(read);
  return { rows, reload: () => Promise.all([rows.reload(), onChanged()]) };
}
