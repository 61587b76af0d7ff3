import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { fillTemplate, getChatTemplates } from '@/lib/api/jobs/chatTemplates';
import { v3OpenApplicationChat } from '@/lib/api/jobs/hireChat';
import { type ApplicantCardView, v3ApplicantCard } from '@/lib/api/jobs/workerCards';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { LoadScreen } from '@/shared/detail/LoadScreen';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { GhostButton, JobsModeMark, withTap } from '../../kit/jobsKit';
import { Muted, Section } from '../../people/cardParts';
import { ReviewRow } from '../../people/ReviewRow';
import { unlessGone } from '../../people/unlessGone';
import { WorkPhotos } from '../../people/WorkPhotos';
import { type Decision, nextStepOf } from '../applicantStatus';
import { ApplicantHero, ApplicantSkills, AppliedFor, Background } from './applicantFacts';
import { DecisionSheet } from './DecisionSheet';

const MOST_TEMPLATES = 6;

/** One application as its employer sees it, to shortlist, hire or decline. */
export function ApplicantCardScreen() {
  const t = useText();
  const applicationId = useRoute<RouteProp<RootRoutes, 'ApplicantCard'>>().params?.applicationId;
  const card = useItem([applicationId, useAuth().user?.id], () => unlessGone(v3ApplicantCard(applicationId)));
  // A deal accepted in the chat hires the applicant.
  useReloadOnReturn(card);
  useReloadOnArrival(card);
  if (card.item) return <ApplicantPage applicationId={applicationId} card={card.item} reload={card.reload} />;
  return <LoadScreen page={card} color={C.hire} missing={{ title: t('acx_couldn_t_open_this_card') }} />;
}

type Props = { applicationId: string; card: ApplicantCardView; reload(): Promise<unknown> };

function ApplicantPage({ applicationId, card, reload }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useNavigation();
  const { selectedCity } = useCity();
  const {
    worker,
    job,
    reviews,
    application: { status },
  } = card;
  const [decision, setDecision] = useState<Decision>();
  const templates = useItem([job.category_group, lang], () => getChatTemplates(job.category_group, lang)).item ?? [];
  const refresh = useAction(reload);

  const chat = useAction(
    async (prefillText: string) => {
      const door = await v3OpenApplicationChat(applicationId);
      navigate('HireChat', {
        applicationId,
        prefillText,
        conversationId: door.conversation_id,
        workerId: worker.user_id,
        workerProfileId: door.worker_profile_id,
        workerName: door.other_party?.name ?? worker.name ?? undefined,
        categoryGroup: door.category_group,
        role: door.role,
        cityId: door.city_id ?? selectedCity?.id,
      });
    },
    { title: t('acx_could_not_open_chat') },
  );
  const blanks = { name: worker.name, role: roleShort(job.role, lang), when: t('acx_this_week') };

  const nextStep = nextStepOf(status);
  const choose = (chosen: Decision) => ({
    disabled: chat.busy || status === chosen,
    onPress: withTap(() => setDecision(chosen)),
  });
  return (
    <Screen
      header={<AppHeader />}
      title={t('acx_worker_card')}
      subtitle={job.title || roleShort(job.role, lang)}
      right={
        <>
          <JobsModeMark mode="hire" size={30} />
          <Tap center label={a11yLabel('a11y_refresh')} busy={refresh.busy} onPress={() => refresh.run()}>
            <Icon name="refresh" tone={refresh.busy ? 'faint' : 'body'} />
          </Tap>
        </>
      }
      pad="md"
      gap="md"
      footer={
        <Row grow gap="sm" align="stretch">
          <Tap
            center
            radius={RADIUS.md}
            border={COLOR.lineStrong}
            label={a11yLabel('a11y_chat')}
            busy={chat.busy}
            onPress={() => chat.run('')}
          >
            <Icon name="chatbubble-ellipses-outline" size={22} color={C.hire} />
          </Tap>
          {status === 'withdrawn' ? (
            <Stack grow justify="center">
              <Muted text={t('acx_withdrawn_note')} />
            </Stack>
          ) : (
            <>
              <Button padX="md" look="outlined" color={COLOR.danger} label={t('acx_decline')} {...choose('rejected')} />
              <Button
                grow
                padX="sm"
                color={nextStep === 'hired' ? COLOR.successDark : C.info}
                label={t(nextStep === 'shortlisted' ? 'acx_shortlist' : status === 'hired' ? 'acx_hired' : 'acx_hire')}
                {...choose(nextStep)}
              />
            </>
          )}
        </Row>
      }
    >
      <ApplicantHero card={card} />
      <AppliedFor card={card} />
      <ApplicantSkills card={card} />
      <Background card={card} />
      <WorkPhotos title={t('acx_their_work')} photos={worker.work_photos} />
      <Section
        icon="star"
        title={t('acx_what_other_hirers_said')}
        hint={reviews.length ? undefined : t('acx_no_public_reviews_yet')}
      >
        {reviews.map((review) => (
          <ReviewRow key={review.id} review={review} />
        ))}
      </Section>
      <GhostButton
        tone="primary"
        icon="person-outline"
        label={t('acx_see_full_public_profile')}
        onPress={() =>
          navigate('WorkerDetail', { workerProfileId: worker.worker_profile_id, workerUserId: worker.user_id })
        }
      />
      {templates.length > 0 && (
        <Section icon="flash" title={t('acx_quick_reply')}>
          <Row gap="sm" wrap>
            {templates.slice(0, MOST_TEMPLATES).map(({ id, label, body }) => (
              <Chip key={id} label={label} disabled={chat.busy} onPress={() => chat.run(fillTemplate(body, blanks))} />
            ))}
          </Row>
        </Section>
      )}
      {decision && (
        <DecisionSheet
          {...{ applicationId, card, decision }}
          onClose={() => setDecision(undefined)}
          onChanged={reload}
        />
      )}
    </Screen>
  );
}
