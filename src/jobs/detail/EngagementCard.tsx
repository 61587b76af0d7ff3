import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { COIN, COLOR } from '@/design/theme/theme';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { formatPay } from '../chat/hireWords';
import { useWork } from '../engagement/useWork';
import { WorkAnswers } from '../engagement/WorkAnswers';
import { workStanding } from '../engagement/workSteps';
import { Fact } from '../kit/cardParts';
import { DayAndPlace } from '../kit/DayAndPlace';
import { C, GhostButton, S, T } from '../kit/jobsKit';
import { tell } from '../kit/tell';
import { JobRatingModal } from '../sheets/JobRatingModal';
import { engTone, StatusPill } from './StatusPill';
import type { JobPage, PageEngagement } from './useJobPage';

/** After a hire: what was agreed, what each side says of the work, and then the rating. */
export function EngagementCard({ page, engagement }: { page: JobPage; engagement: PageEngagement }) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { lang } = useLanguage();
  const [isRating, setRating] = useState(false);
  const side = page.isOwner ? 'employer' : 'worker';
  const work = useWork(side, async (isComplete) => {
    await Promise.all([page.reload(), isComplete && tell('', t('jcd_complete_done'))]);
    setRating(isComplete);
  });
  const { id, status, rating, worker, conversation_id: conversationId, application_id: applicationId } = engagement;
  // Work that the employer has entered by hand has no chat yet.
  const chat = conversationId ? { conversationId } : applicationId && { applicationId };
  return (
    <Card>
      <Row gap={S.sm}>
        <Icon name="briefcase" color={C.primaryDark} />
        <Text heading grow {...T.cardTitle}>
          {[t('jcd_work_status'), worker].filter(Boolean).join(' · ')}
        </Text>
        {/* Work of which nobody has spoken isn't cancelled: whether it goes on is asked below. */}
        {workStanding(engagement, side) !== 'lapsed' && <StatusPill tone={engTone(status)} />}
      </Row>
      {engagement.agreed_pay_paise ? (
        <Text size="title" weight={900} color={C.primaryDark}>
          {formatPay(engagement.agreed_pay_paise, engagement.pay_unit, lang)}
        </Text>
      ) : null}
      <DayAndPlace day={engagement.start_date} place={engagement.work_place} cityId={page.card.city_id} />
      <WorkAnswers work={engagement} engagementId={id} side={side} actions={work} of={worker} />
      {rating?.window_open && !rating.i_have_rated && (
        <Button
          look="outlined"
          icon="star"
          color={COIN.ink}
          background={COIN.tint}
          border={COIN.border}
          label={t('jcd_rate_now')}
          onPress={() => setRating(true)}
        />
      )}
      {rating?.i_have_rated && (
        <Fact
          icon="checkmark-circle"
          color={COLOR.successDark}
          text={t('jcd_you_rated', { n: rating.my_overall ?? '—' })}
        />
      )}
      {chat && (
        <GhostButton
          tone="primary"
          icon="chatbubble-outline"
          label={t('jcd_open_chat')}
          onPress={() => navigate('HireChat', chat)}
        />
      )}
      <JobRatingModal
        visible={isRating}
        engagementId={id}
        onClose={() => setRating(false)}
        onRated={() => {
          setRating(false);
          page.reload();
        }}
      />
    </Card>
  );
}
