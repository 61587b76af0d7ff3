/*
 * Shows voting, reporting, access gates and the verification explainer with handlers that answer
 * locally. The vote handler reports failure, which brings out the bar's failing path, while the
 * report handler reports success. `Community` holds whether the report sheet is open and what was
 * last sent.
 */
import { useState } from 'react';
import { SecondaryButton } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { REPORT_REASONS } from '@/lib/api/discover/placeRecords';
import { AccessGate } from '@/shared/gates/AccessGate';
import { VerificationExplainer } from '@/shared/gates/VerificationExplainer';
import { ReportSheet } from '@/shared/items/ReportSheet';
import { ReviewVoteBar } from '@/shared/items/ReviewVoteBar';
import { Sample } from '../Sample';

/** What people may do with the posts of others, and what that takes. */
export default function Community() {
  const { lang } = useLanguage();
  const [isOpen, setOpen] = useState(false);
  // Shown in the name of the report sample, which ends after the dot until a report is sent.
  const [sent, setSent] = useState('');
  return (
    <>
      <Sample name="ReviewVoteBar: nothing is voted on here, so a vote fails">
        <ReviewVoteBar module="discover" castVote={async () => ({ ok: false })} />
      </Sample>
      <Sample name={`ReportSheet · ${sent}`}>
        <SecondaryButton label="शिकायत करें" icon="flag-outline" onPress={() => setOpen(true)} />
        <ReportSheet
          visible={isOpen}
          onClose={() => setOpen(false)}
          title="इस जगह की शिकायत"
          reasons={REPORT_REASONS}
          send={async (reason, details) => {
            // Nothing leaves the page: reason and details go into the sample's name, and `ok:
            // true` tells the sheet that sending worked.
            setSent(`${reason}: ${details}`);
            return { ok: true };
          }}
        />
      </Sample>
      <Sample name="AccessGate, as far as your own account is locked out">
        <AccessGate min="l1" />
        <AccessGate min="l2" inline feature="चैट" />
      </Sample>
      <Sample name="VerificationExplainer">
        <VerificationExplainer lang={lang} myLevel={1} />
      </Sample>
    </>
  );
}
