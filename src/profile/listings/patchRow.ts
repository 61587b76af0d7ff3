type Change<Row> = (changed: (rows: Row[]) => Row[]) => void;

/** Shows a change before the backend has made it. The answer undoes it, leaving the other rows as they are by then. */
export function patchRow<Row extends { id: string }>(change: Change<Row>, row: Row, patch: Partial<Row>) {
  const put = (shown: Row) => change((rows) => rows.map((other) => (other.id === row.id ? shown : other)));
  put({ ...row, ...patch });
  return () => put(row);
}
