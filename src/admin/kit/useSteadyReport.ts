import { useState } from 'react';
import { type Report, useReport } from './useReport';

/** A report whose former figures stay in view while those for another key load. If that fails they go. */
export function useSteadyReport<Data>(key: unknown, read: () => Promise<Data>): Report<Data> {
  const report = useReport(key, read);
  const [former, setFormer] = useState(report.item);
  if (report.status !== 'loading' && report.item !== former) setFormer(report.item);
  return report.status === 'loading' && former !== null ? { ...report, item: former, status: 'ready' } : report;
}
