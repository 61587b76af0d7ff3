import { useReport } from './useReport';
import { useAfterWrites } from './useWrite';

/**
 * A report of cases, or of their number. It is read again after every write on the page, as a decision often settles more
 * than its own case: a listing that is approved closes its reports.
 */
export function useCases<Data>(...[key, read]: Parameters<typeof useReport<Data>>) {
  const report = useReport(key, read);
  useAfterWrites(report.reload);
  return report;
}
