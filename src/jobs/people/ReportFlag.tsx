import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { JobReportModal } from '../sheets/JobReportModal';

/** The button in a card's title row that reports it. */
export function ReportFlag(target: { targetType: 'worker_profile' | 'employer'; targetId: string }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Tap
        center
        radius={RADIUS.chip}
        border={COLOR.lineStrong}
        label={a11yLabel('a11y_report')}
        onPress={() => setOpen(true)}
      >
        <Icon name="flag-outline" size={18} />
      </Tap>
      <JobReportModal visible={isOpen} {...target} onClose={close} onReported={close} />
    </>
  );
}
