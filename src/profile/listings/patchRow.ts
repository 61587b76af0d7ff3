type Change<Row> = (changed: (rows: Row[]) => Row[]) => void;

/** Shows a change before the backend has made it. Returns a function that undoes it and leaves the other rows alone. */
export function patchRow<Row extends { id: string }>(change: Change<Row>, row: Row, patch: Partial<Row>) {
  const put = (shown: Row) => change((rows) => rows.map((other) => (other.id === row.id ? shown : other)));
  put({ ...row, ...patch });
  return () => put(row);
}
