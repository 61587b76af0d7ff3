/*
 * Loads one employer's card and lays it out as hero, live jobs, rating bars and reviews. The id
 * comes from the route, and useItem reads the card under that id and the signed-in user. Until a
 * card is there LoadScreen stands in, so the layout below can rely on one. The card's is_me then
 * picks the side: a worker gets the report flag and the safety note, the employer a preview note
 * and a footer for posting and managing jobs.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { Screen } from '@/design/basics/Screen';
import { useText } from '@/design/texts/jobs';
import { C, JOB_MODE } from '@/design/theme/jobs';
import { useScreenTrack } from '@/lib/analytics';
import { v3EmployerCard } from '@/lib/api/jobs/workerCards';
import { useItem } from '@/lib/loading/useItem';
import { LoadScreen } from '@/shared/detail/LoadScreen';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { JobsModeMark, SafetyNote } from '../../kit/jobsKit';
import { Section } from '../../people/cardParts';
import { DetailFooter } from '../../people/DetailFooter';
import { ReportFlag } from '../../people/ReportFlag';
import { ReviewRow } from '../../people/ReviewRow';
import { unlessGone } from '../../people/unlessGone';
import { EmployerBars, EmployerHero, LiveJobs } from './employerFacts';

/**
 * With 14 reviews the first 10 are drawn, in the order the card holds them.
 */
const MOST_REVIEWS = 10;

/** An employer's card as workers see it. For the employer it is a preview. */
export function EmployerDetailScreen() {
  useScreenTrack('employer_card', 'jobs');
  const t = useText();
  const { navigate } = useNavigation();
  const { params } = useRoute<RouteProp<RootRoutes, 'EmployerDetail'>>();
  // The route may carry the id under one of three names, and the first that is not empty wins.
  const userId = params?.employerUserId || params?.employerId || params?.userId;
  // The viewer's id belongs to the key because is_me and history_with_me depend on who is looking.
  // Without a userId no request is made and the item is null, which leaves the screen at
  // LoadScreen.
  const read = useItem([userId, useAuth().user?.id], async () => (userId ? unlessGone(v3EmployerCard(userId)) : null));
  const card = read.item;
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!card)
    return (
      <LoadScreen
        page={read}
        color={C.primaryDark}
        missing={{ title: t('emd_missing_title'), body: t('emd_missing_body') }}
      />
    );

  // From here card is not null, and isMine decides each difference between the two sides.
  const { employer, reviews, is_me: isMine } = card;
  return (
    <Screen
      header={<AppHeader />}
      title={t('emd_title')}
      subtitle={t('emd_sub')}
      right={
        <>
          <JobsModeMark mode={isMine ? 'hire' : 'work'} size={30} />
          {!isMine && <ReportFlag targetType="employer" targetId={employer.user_id} />}
        </>
      }
      pad="md"
      gap="md"
      // A card without live jobs has nothing else that a browser's keyboard could scroll it by.
      scrollProps={{ tabIndex: 0 }}
      footer={
        isMine && (
          <DetailFooter
            moduleKey="jobs"
            color={JOB_MODE.hire.accent}
            actions={[
              { key: 'post', icon: 'add', label: t('emd_post'), onPress: () => navigate('PostJobCard') },
              {
                key: 'manage',
                primary: true,
                icon: 'briefcase',
                label: t('emd_manage'),
                onPress: () => navigate('MyApplications', { initialTab: 'posted' }),
              },
            ]}
          />
        )
      }
    >
      {isMine && (
        <SafetyNote tone="primary" icon="eye-outline" text={`${t('emd_preview_title')}: ${t('emd_preview_body')}`} />
      )}
      <EmployerHero card={card} />
      <LiveJobs card={card} onOpen={(cardId) => navigate('JobCardDetail', { cardId })} />
      {employer.total_ratings > 0 && <EmployerBars card={card} />}
      <Section icon="chatbox-ellipses" title={t('emd_said')} hint={reviews.length ? undefined : t('emd_no_reviews')}>
        {reviews.slice(0, MOST_REVIEWS).map((review) => (
          <ReviewRow key={review.id} review={review} />
        ))}
      </Section>
      {!isMine && <SafetyNote tone="neutral" text={t('emd_safety')} />}
    </Screen>
  );
}
