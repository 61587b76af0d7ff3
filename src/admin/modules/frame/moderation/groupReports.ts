export type ReportGroup<Report> = [first: Report, ...others: Report[]];

/** The reports of each item together, in the order in which the items first appear. One without an item stands alone. */
export function groupReports<Report>(
  reports: readonly Report[],
  itemOf: (report: Report) => string | null,
): ReportGroup<Report>[] {
  const groups = new Map<string | Report, ReportGroup<Report>>();
  for (const report of reports) {
    const key = itemOf(report) ?? report;
    groups.set(key, [...(groups.get(key) ?? []), report] as ReportGroup<Report>);
  }
  return [...groups.values()];
}
