import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { CATCH_ALL_GROUP } from '@/constants/jobs/taxonomy';
import { Screen } from '@/design/basics/Screen';
import { FormAccentProvider } from '@/design/forms/formAccent';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/jobs';
import { C, JOB_MODE } from '@/design/theme/jobs';
import { useScreenTrack } from '@/lib/analytics';
import { hireStartConversation } from '@/lib/api/jobs/hireChat';
import { v3WorkerCard, type WorkerCardV3 } from '@/lib/api/jobs/workerCards';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { LoadScreen } from '@/shared/detail/LoadScreen';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { useCity } from '@/state/CityProvider';
import { BubblePicker } from '../../form/choices';
import { JobsModeMark, SafetyNote } from '../../kit/jobsKit';
import { Muted, Section } from '../../people/cardParts';
import { DetailFooter } from '../../people/DetailFooter';
import { ReportFlag } from '../../people/ReportFlag';
import { ReviewRow } from '../../people/ReviewRow';
import { unlessGone } from '../../people/unlessGone';
import { WorkPhotos } from '../../people/WorkPhotos';
import { SkillCard } from '../card/SkillCard';
import { RatingBars } from '../card/scoreWidgets';
import { WorkerComments } from './WorkerComments';
import { WorkerContact } from './WorkerContact';
import { HowTheyWork, WorkerHero } from './workerFacts';

const MOST_REVIEWS = 8;

/** A worker's card as employers see it. For the worker it is a preview. */
export function WorkerDetailScreen() {
  useScreenTrack('worker_card', 'jobs');
  const t = useText();
  const { workerProfileId, workerUserId, role } = useRoute<RouteProp<RootRoutes, 'WorkerDetail'>>().params ?? {};
  const card = useItem([workerProfileId, workerUserId, useAuth().user?.id], () =>
    unlessGone(v3WorkerCard({ workerProfileId, userId: workerUserId })),
  );
  if (card.item) return <WorkerPage card={card.item} hiringFor={role} reload={card.reload} />;
  return (
    <LoadScreen
      page={card}
      color={C.primaryDark}
      missing={{ title: t('wkd_missing_title'), body: t('wkd_missing_body') }}
    />
  );
}

function WorkerPage({ card, hiringFor, reload }: { card: WorkerCardV3; hiringFor?: string; reload(): unknown }) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const cityId = useCity().selectedCity?.id;
  const { worker, reviews, is_me: isMine } = card;
  // The owner's own read has the skills that are off too, which employers don't see.
  const skills = card.skills.filter((one) => one.is_enabled);
  const [chosenId, choose] = useState<string>();
  const skill =
    skills.find(({ id }) => id === chosenId) ??
    skills.find(({ role }) => role === hiringFor) ??
    skills.find((one) => one.is_primary) ??
    skills[0];
  const canChoose = !isMine && skills.length > 1;
  const who = { workerProfileId: worker.worker_profile_id, workerName: worker.name ?? undefined };

  const message = useAction(
    async () => {
      const work = {
        workerId: worker.user_id,
        workerProfileId: worker.worker_profile_id,
        categoryGroup: skill?.category_group ?? CATCH_ALL_GROUP,
        role: skill?.role ?? '',
        cityId,
      };
      const started = await hireStartConversation({ ...work, scopingData: {} });
      navigation.navigate('HireChat', { ...work, ...who, conversationId: started.conversation_id });
    },
    { title: t('wkd_title'), failed: t('wkd_chat_failed') },
  );

  const neighborhood = useNeighborhoods(worker.city_id).labelOf(worker.neighborhood_id);
  const mode = isMine ? 'work' : 'hire';
  return (
    <Screen
      header={<AppHeader />}
      title={t('wkd_title')}
      subtitle={neighborhood}
      right={
        <>
          <JobsModeMark mode={mode} size={30} />
          {!isMine && <ReportFlag targetType="worker_profile" targetId={worker.worker_profile_id} />}
        </>
      }
      pad="md"
      gap="md"
      scrollProps={{ keyboardDismissMode: 'on-drag' }}
      footer={
        <DetailFooter
          moduleKey="jobs"
          color={JOB_MODE[mode].accent}
          actions={
            isMine
              ? [
                  {
                    key: 'edit',
                    primary: true,
                    icon: 'create-outline',
                    label: t('wkd_edit'),
                    onPress: () => navigation.navigate('MyWorkerProfile', undefined, { pop: true }),
                  },
                ]
              : [
                  {
                    key: 'invite',
                    icon: 'mail-outline',
                    label: t('wkd_invite'),
                    onPress: () =>
                      navigation.navigate('JobInviteCompose', {
                        ...who,
                        workerUserId: worker.user_id,
                        role: skill?.role,
                      }),
                  },
                  {
                    key: 'message',
                    primary: true,
                    icon: 'chatbubble-ellipses',
                    label: t('wkd_message'),
                    busy: message.busy,
                    onPress: message.run,
                  },
                ]
          }
        />
      }
    >
      {isMine && (
        <SafetyNote tone="primary" icon="eye-outline" text={`${t('wkd_preview_title')}: ${t('wkd_preview_body')}`} />
      )}
      <WorkerHero worker={worker} role={skill?.role} />
      <Section icon="construct" title={t('wkd_what_they_do')} hint={t('wkd_what_hint')}>
        {canChoose && (
          <FormAccentProvider value={{ accent: C.hire, tint: C.hireSoft }}>
            <Question label={t('wkd_hiring_for')}>
              <BubblePicker
                compact
                label={t('wkd_hiring_for')}
                options={skills.map(({ id, role }) => ({ value: id, label: roleShort(role, lang) }))}
                value={skill?.id}
                onChange={(id) => choose(id)}
              />
            </Question>
          </FormAccentProvider>
        )}
        {skills.map((one) => (
          <SkillCard key={one.id} skill={one} outlined={canChoose && one === skill} />
        ))}
        {skills.length === 0 && <Muted text={t('wkd_no_skills')} />}
      </Section>
      {!isMine && <WorkerContact card={card} onUnlocked={reload} />}
      <HowTheyWork worker={worker} skills={skills} />
      <WorkPhotos title={t('wkd_photos')} photos={worker.work_photos} />
      {worker.total_ratings > 0 ? (
        <Section icon="star" title={t('wkd_reviews')} hint={t('wkd_reviews_hint', { n: worker.total_ratings })}>
          <RatingBars worker={worker} />
          {reviews.slice(0, MOST_REVIEWS).map((review) => (
            <ReviewRow key={review.id} review={review} />
          ))}
        </Section>
      ) : (
        <Section icon="star" title={t('wkd_reviews')} hint={t('wkd_no_ratings')} />
      )}
      <WorkerComments workerUserId={worker.user_id} isMine={isMine} />
      {!isMine && <SafetyNote tone="neutral" text={t('wkd_safety')} />}
    </Screen>
  );
}
