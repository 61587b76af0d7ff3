/**
 * The rows of a list, the case first to which the review queue has sent the admin. It is also read alone, as it may stand
 * far below the list's last row.
 */
export async function caseFirst<Row extends { id: string }>(
  caseId: string | null | undefined,
  read: (id?: string) => Promise<Row[]>,
) {
  if (!caseId) return read();
  const [found, rows] = await Promise.all([read(caseId), read()]);
  return [...found, ...rows.filter(({ id }) => id !== caseId)];
}
