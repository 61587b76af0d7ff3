import type { HireConversationView } from '@/lib/api/jobs/hireChat';
import { JobReportModal } from '../sheets/JobReportModal';
import { reportTarget } from './workSteps';

type Props = { view: HireConversationView; visible: boolean; onClose(): void };

/** Asks the staff for help about the other side of some work. */
export function ReportOther({ view, visible, onClose }: Props) {
  const target = reportTarget(view);
  const hasOpenWork = Boolean(view.work && view.work.status !== 'completed' && view.work.status !== 'cancelled');
  return target && <JobReportModal {...{ visible, onClose }} {...target} endsWork={hasOpenWork} onReported={onClose} />;
}
