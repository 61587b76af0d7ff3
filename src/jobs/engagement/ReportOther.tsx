import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import type { HireConversationView } from '@/lib/api/jobs/hireChat';
import { JobReportModal } from '../sheets/JobReportModal';
import { reportTarget } from './workSteps';

/** Asks the staff for help about the other side of some work. */
export function ReportOther({ view }: { view: HireConversationView }) {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  const target = reportTarget(view);
  const hasOpenWork = Boolean(view.work && view.work.status !== 'completed' && view.work.status !== 'cancelled');
  if (!target) return null;
  const close = () => setOpen(false);
  return (
    <>
      <Button
        look="text"
        icon="flag-outline"
        color={COLOR.dangerDark}
        label={t('hdcx_report')}
        onPress={() => setOpen(true)}
      />
      <JobReportModal visible={isOpen} {...target} endsWork={hasOpenWork} onClose={close} onReported={close} />
    </>
  );
}
