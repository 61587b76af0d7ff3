import { useState } from 'react';
import { MONEY_LINE, pick } from '@/constants/jobs/jobsSafety';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { LoadState } from '@/design/basics/LoadState';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import { v2WithdrawApplication } from '@/lib/api/jobs/applications';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { InlineLoader, PrimaryButton, S, SafetyNote, T } from '../kit/jobsKit';
import { ApplySheet } from './ApplySheet';
import { appTone, StatusPill } from './StatusPill';
import { type JobPage, WITHDRAWABLE_STATUSES } from './useJobPage';

/** The reader's application for this job, or the way to one. */
export function ActionCard({ page }: { page: JobPage }) {
  const t = useText();
  const { lang } = useLanguage();
  const [isApplying, setApplying] = useState(false);
  const { card, application } = page;
  // Until the page has read the new application, it would offer to apply once more.
  const [sentOver, setSentOver] = useState<unknown>();
  const isSent = sentOver !== undefined && sentOver === application.item;
  // Until it is known, "Apply" could be offered to somebody who has applied, or who works here.
  const unknown = [application, page.engagements].find(({ status }) => status === 'loading' || status === 'failed');
  if (unknown) return <LoadState {...unknown} onRetry={unknown.reload} skeleton={<InlineLoader />} />;
  if (application.item && !page.mayApplyAgain) return <MyApplication {...application.item} reload={page.reload} />;
  return (
    <Card>
      <SafetyNote text={pick(MONEY_LINE, lang)} />
      {card.status === 'active' ? (
        <PrimaryButton icon="paper-plane" label={t('jcd_apply')} disabled={isSent} onPress={() => setApplying(true)} />
      ) : (
        <Text weight={800} align="center" tone="body">
          {t(card.status === 'filled' ? 'jcd_filled' : 'jcd_ended')}
        </Text>
      )}
      <ApplySheet
        visible={isApplying}
        page={page}
        onOpen={() => setApplying(true)}
        onClose={() => setApplying(false)}
        onSent={() => setSentOver(application.item)}
      />
    </Card>
  );
}

function MyApplication({ id, status, reload }: { id: string; status: string; reload: JobPage['reload'] }) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const withdraw = useAction(
    async () => {
      const question = {
        title: t('jcd_withdraw_q'),
        message: t('jcd_withdraw_body'),
        yes: t('jcd_withdraw'),
        no: t('no'),
      };
      if (!(await ask({ ...question, isDestructive: true }))) return;
      await v2WithdrawApplication(id);
      showAlert('', t('jcd_withdrawn_done'));
      await reload();
    },
    { failed: t('jcd_failed') },
  );
  return (
    <Card>
      <Row gap={S.sm}>
        <Text heading grow {...T.cardTitle}>
          {t('jcd_your_app')}
        </Text>
        <StatusPill tone={appTone(status)} />
      </Row>
      {status !== 'rejected' && status !== 'withdrawn' && (
        <PrimaryButton
          compact
          icon="chatbubble"
          label={t('jcd_message_employer')}
          onPress={() => navigate('HireChat', { applicationId: id })}
        />
      )}
      {WITHDRAWABLE_STATUSES.includes(status) && (
        <Button
          look="text"
          color={COLOR.danger}
          label={t('jcd_withdraw')}
          busy={withdraw.busy}
          onPress={() => withdraw.run()}
        />
      )}
    </Card>
  );
}
