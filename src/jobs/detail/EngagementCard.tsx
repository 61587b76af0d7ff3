import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { COIN, COLOR } from '@/design/theme/theme';
import { v2ConfirmEngagementComplete } from '@/lib/api/jobs/engagements';
import { useAction } from '@/lib/loading/useAction';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { formatPay } from '../chat/hireWords';
import { Fact } from '../kit/cardParts';
import { DayAndPlace } from '../kit/DayAndPlace';
import { C, GhostButton, S, T } from '../kit/jobsKit';
import { tell } from '../kit/tell';
import { JobRatingModal } from '../sheets/JobRatingModal';
import { engTone, StatusPill } from './StatusPill';
import type { JobPage, PageEngagement } from './useJobPage';

/** After a hire: what was agreed, and each side confirms that the work is done, and then rates the other. */
export function EngagementCard({ page, engagement }: { page: JobPage; engagement: PageEngagement }) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { lang } = useLanguage();
  const [isRating, setRating] = useState(false);
  const confirm = useAction(
    async (engagementId: string) => {
      const question = { title: t('hcx_confirm_completion'), message: t('hcx_is_the_work_completed') };
      if (!(await ask({ ...question, yes: t('hcx_yes_done'), no: t('hcx_no') }))) return;
      const { completed } = await v2ConfirmEngagementComplete(engagementId);
      await Promise.all([page.reload(), tell('', t(completed ? 'jcd_complete_done' : 'jcd_you_confirmed_wait'))]);
      setRating(Boolean(completed));
    },
    { failed: t('jcd_failed') },
  );
  const { id, status, rating, employer_confirmed, worker_confirmed } = engagement;
  const haveConfirmed = page.isOwner ? employer_confirmed : worker_confirmed;
  const applicationId = page.application.item?.id;
  const worker = page.applicants.item?.find(({ applicant_id }) => applicant_id === engagement.worker_id);
  return (
    <Card>
      <Row gap={S.sm}>
        <Icon name="briefcase" color={C.primaryDark} />
        <Text heading grow {...T.cardTitle}>
          {[t('jcd_work_status'), worker?.name].filter(Boolean).join(' · ')}
        </Text>
        <StatusPill tone={engTone(status)} />
      </Row>
      {engagement.agreed_pay_paise ? (
        <Text size="title" weight={900} color={C.primaryDark}>
          {formatPay(engagement.agreed_pay_paise, engagement.pay_unit, lang)}
        </Text>
      ) : null}
      <DayAndPlace day={engagement.start_date} place={engagement.work_place} cityId={page.card.city_id} />
      {status === 'active' && !haveConfirmed && (employer_confirmed || worker_confirmed) && (
        <Text>{t('hdcx_other_side_confirmed')}</Text>
      )}
      {status === 'active' && !haveConfirmed && (
        <Button
          icon="checkmark-circle"
          color={COLOR.successDark}
          label={t('jcd_mark_complete')}
          a11y={worker?.name && `${t('jcd_mark_complete')}: ${worker.name}`}
          busy={confirm.busy}
          onPress={() => confirm.run(id)}
        />
      )}
      {status === 'active' && haveConfirmed && <Fact icon="hourglass-outline" text={t('jcd_you_confirmed_wait')} />}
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
      {applicationId && (
        <GhostButton
          tone="primary"
          icon="chatbubble-outline"
          label={t('jcd_open_chat')}
          onPress={() => navigate('HireChat', { applicationId })}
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
