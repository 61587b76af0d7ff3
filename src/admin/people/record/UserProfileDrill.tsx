/*
 * Loads one person's record, offer history and quiz answers as three separate reports and lays
 * them out as a column of cards. The record decides whether the page has content. The other two
 * are wrapped in their own Loaded inside it, so trouble with either is confined to its own
 * section.
 */
import { C } from '@/design/theme/admin';
import { type AdminUserRecord, getOfferPreferences, getQuizAnswers, getUserRecord } from '@/lib/api/admin/personRecord';
import { DrillScreen } from '../../drills/DrillScreen';
import type { DrillProps } from '../../drills/drillProps';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { Behaviour, Consents, RecentActions } from './behaviourCards';
import { EkycCard, Level2Card } from './documentCards';
import { displayName, Identity } from './identityCards';
import { OfferHistory, QuizAnswers } from './offersAndQuiz';
import { ThingsPosted, Wallets } from './walletCards';

/** All that the console knows about one person. */
export function UserProfileDrill({ userId, onBack, onOpenNcLog }: DrillProps['userprofile']) {
  // All three hooks sit at the top level because sections runs only when Loaded calls it, and
  // hooks must not be called conditionally. Each report is keyed by userId, so it belongs to one
  // person.
  const report = useReport(userId, () => getUserRecord(userId));
  const offers = useReport(userId, () => getOfferPreferences(userId));
  const quiz = useReport(userId, () => getQuizAnswers(userId));
  const profile = report.item?.profile;

  // Cards receive the whole record by spreading and pick out the fields they need. Identity also
  // gets reload, so that its writes can fetch the record again. The Level 2 and e-KYC cards appear
  // only when the record has such a request.
  const sections = (record: AdminUserRecord) => (
    <>
      <Identity {...record} reload={report.reload} />
      {record.l2_request && <Level2Card request={record.l2_request} />}
      {record.ekyc && <EkycCard ekyc={record.ekyc} />}
      <Wallets {...record} onOpenNcLog={onOpenNcLog} />
      <ThingsPosted {...record} />
      <Behaviour {...record} />
      <Consents {...record} />
      <Loaded of={offers} title="Offer history unavailable" loading={null}>
        {(summary) => <OfferHistory {...summary} />}
      </Loaded>
      <Loaded of={quiz} title="Answers unavailable" loading={null}>
        {(answers) => <QuizAnswers answers={answers} />}
      </Loaded>
      <RecentActions {...record} />
    </>
  );

  return (
    <DrillScreen
      title={profile ? `@${profile.handle || 'user'}` : 'User profile'}
      subtitle={profile && (displayName(profile) || 'User profile')}
      accent={C.info}
      onBack={onBack}
      onRefresh={report.reload}
    >
      <Loaded of={report} title="User profile unavailable" missing="There is no such person.">
        {sections}
      </Loaded>
    </DrillScreen>
  );
}
