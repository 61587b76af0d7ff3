import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { MONEY_LINE, pick } from '@/constants/jobs/jobsSafety';
import { Field } from '@/design/basics/Field';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { useScreenTrack } from '@/lib/analytics';
import { v3InviteWorker } from '@/lib/api/jobs/invitations';
import { v3MyJobPosts } from '@/lib/api/jobs/myWork';
import { payRange } from '@/lib/jobs/payRange';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { timeAgo } from '@/lib/values/ages';
import AppHeader from '@/shared/header/AppHeader';
import { C, PrimaryButton, R, S, SafetyNote, withTap } from '../kit/jobsKit';
import { useJobsRoute } from '../kit/mode';
import { tell } from '../kit/tell';
import { useMine } from '../kit/useMine';

/** An employer invites a worker to apply for one of their live jobs. */
export function JobInviteComposeScreen() {
  useScreenTrack('job_invite_compose', 'jobs');
  const t = useText();
  const { lang } = useLanguage();
  const { goBack, dispatch } = useNavigation();
  const { jobCardId, workerUserId, workerProfileId, workerName, role } = useJobsRoute<'JobInviteCompose'>();
  const live = useMine(() => v3MyJobPosts({ includeClosed: false, limit: 1000 }));
  const cards = live.item ?? [];
  const [picked, setPicked] = useState(jobCardId);
  const chosen = cards.length === 1 ? cards[0] : cards.find(({ id }) => id === picked);
  const [message, setMessage] = useState('');

  const send = useAction(
    async () => {
      const invitation = { jobCardId: chosen?.id, workerUserId, workerProfileId, message: message.trim() || null };
      if ((await v3InviteWorker(invitation)).already_invited)
        await tell(t('jesx_invited_before'), t('jesx_one_invitation'));
      else
        await tell(
          t('jesx_invitation_sent'),
          workerName ? t('jesx_notified', { name: workerName }) : t('jesx_notified_nameless'),
        );
      goBack();
    },
    { title: t('jesx_could_not_send') },
  );

  return (
    <Screen
      header={<AppHeader />}
      title={t('jesx_invite_to_apply')}
      subtitle={workerName && [workerName, roleLabel(role, lang)].filter(Boolean).join(' · ')}
      footer={
        cards.length > 0 && (
          <PrimaryButton
            variant="hire"
            icon="mail"
            label={t('jesx_send_invitation')}
            disabled={!chosen}
            loading={send.busy}
            onPress={send.run}
            style={{ flex: 1 }}
          />
        )
      }
    >
      <LoadState
        status={
          live.status === 'loading' || live.status === 'failed' ? live.status : cards.length > 0 ? 'ready' : 'empty'
        }
        error={live.error}
        onRetry={live.reload}
        color={C.hire}
        empty={{
          icon: 'briefcase-outline',
          title: t('jesx_you_have_no_live_jobs'),
          body: t('jesx_post_a_job_first_then'),
          action: { label: t('jesx_post_a_job'), onPress: () => dispatch(StackActions.replace('PostJobCard')) },
        }}
      >
        <Stack role="radiogroup" aria-label={t('jesx_which_job')} gap={S.sm}>
          <GroupLabel>{t('jesx_which_job')}</GroupLabel>
          {cards.map((card) => {
            const isOn = card === chosen;
            const facts = [
              payRange(card.pay_min_paise, card.pay_max_paise, card.pay_unit, lang),
              timeAgo(card.created_at, lang),
              card.total_applications && `${card.total_applications} ${t('jesx_applied')}`,
            ];
            return (
              <ListRow
                key={card.id}
                role="radio"
                selected={isOn}
                title={card.title}
                subtitle={facts.filter(Boolean).join(' · ')}
                left={<Icon name={isOn ? 'radio-button-on' : 'radio-button-off'} color={isOn ? C.hire : C.text3} />}
                right={null}
                padX={S.md}
                radius={R.lg}
                border={isOn ? C.hire : C.borderStrong}
                background={isOn ? C.hireSoft : C.card}
                onPress={withTap(() => setPicked(card.id))}
              />
            );
          })}
        </Stack>
        <Field
          multiline
          label={t('jesx_a_short_message')}
          placeholder={t('jesx_e_g_saw_your_profile')}
          maxLength={300}
          value={message}
          onChangeText={setMessage}
        />
        <SafetyNote text={pick(MONEY_LINE, lang)} />
      </LoadState>
    </Screen>
  );
}
