import { useState } from 'react';
import { REPORT_REASONS } from '@/constants/events/eventConstants';
import { Button } from '@/design/basics/Button';
import { ActionMenu } from '@/design/overlays/ActionMenu';
import { useText } from '@/design/texts/events';
import { COLOR } from '@/design/theme/theme';
import { hasReportedEvent, reportEvent } from '@/lib/api/events/takingPart';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useAuth } from '@/state/AuthProvider';

/** Brings its sheet along, and is gone once the reader has reported the event. */
export function ReportEventButton({ eventId }: { eventId: string }) {
  const t = useText();
  const [isOpen, setIsOpen] = useState(false);
  const reported = useItem([eventId, useAuth().user?.id], () => hasReportedEvent(eventId));
  const report = useAction(
    async (reason: (typeof REPORT_REASONS)[number]['code']) => {
      orThrow(await reportEvent({ eventId, reason }));
      reported.change(() => true);
      showAlert(t('ed_reported'), t('ed_thank_you'));
    },
    { failed: t('ed_could_not_report') },
  );
  if (reported.item !== false) return null;
  return (
    <>
      <Button
        grow
        look="outlined"
        icon="flag-outline"
        color={COLOR.body}
        label={t('ed_report_btn')}
        busy={report.busy}
        onPress={() => setIsOpen(true)}
      />
      <ActionMenu
        visible={isOpen}
        title={t('ed_report_event')}
        onClose={() => setIsOpen(false)}
        actions={REPORT_REASONS.map(({ code, labelKey, icon }) => ({
          key: code,
          label: t(labelKey),
          icon,
          onPress: () => report.run(code),
        }))}
      />
    </>
  );
}
