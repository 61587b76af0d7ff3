/*
 * Loads the worker's card and puts together the owner's view of it, from the hero and the skills
 * to ratings, earnings and links. One loaded item feeds the sections, and changes made in them end
 * in a reload of that item instead of local updates. Without an item the screen shows loading,
 * failure or an invitation to create a card. While a skill is being edited, its sheet takes the
 * place of the whole screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AVAILABLE_FOR_OPTIONS, WORK_HOURS_OPTIONS } from '@/constants/jobs/skillVocabulary';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { useScreenTrack } from '@/lib/analytics';
import { v3WorkerCard, type WorkerCardV3 } from '@/lib/api/jobs/workerCards';
import type { WorkerSkill } from '@/lib/api/jobs/workerSkills';
import { useItem } from '@/lib/loading/useItem';
import { money } from '@/lib/values/numbers';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { getQualificationLabel } from '../../catalogue/jobConstants';
import { SkeletonList, withTap } from '../../kit/jobsKit';
import { Fact, Muted, Section } from '../../people/cardParts';
import { ReviewRow } from '../../people/ReviewRow';
import { SkillSheet } from '../skill/SkillSheet';
import { labelOf, languageNames } from '../skill/skillLabels';
import { ForHire } from './ForHire';
import { MyHero } from './MyHero';
import { MySkills } from './MySkills';
import { RatingBars } from './scoreWidgets';
import { WorkPhotosSheet } from './WorkPhotosSheet';

/**
 * The reviews are cut to the first five in the order the reply gives them.
 */
const MOST_REVIEWS = 5;

/** The worker's own view of the card that employers see. */
export function MyWorkerProfileScreen() {
  useScreenTrack('my_worker_card', 'jobs');
  const t = useText();
  const { navigate } = useNavigation();
  const { user } = useAuth();
  // A reply that isn't ok becomes null, so there is no item to draw and the branch with the
  // invitation to create a card takes over. A rejected call isn't turned into null and stays an
  // error.
  const card = useItem(user?.id, async () => {
    const reply = await v3WorkerCard();
    return reply.ok ? reply : null;
  });
  // Traits, profile and applications are changed on other screens, so what was loaded here may be
  // out of date on coming back.
  useReloadOnReturn(card);
  // Null is a new skill.
  const [editing, setEditing] = useState<WorkerSkill | null>();
  // The photo sheet is mounted just while this is true, so each opening starts again from the
  // stored photos and drops an abandoned choice.
  const [choosesPhotos, setChoosesPhotos] = useState(false);

  // This return has to stay below the hooks above: React needs them called in the same order on
  // each render, with or without an item.
  if (!card.item)
    return (
      <Screen header={<AppHeader />}>
        <LoadState
          status={card.status}
          error={card.error}
          onRetry={card.reload}
          color={C.primaryDark}
          skeleton={<SkeletonList />}
          failed={{ title: t('mwp_could_not_load_your_card') }}
          missing={{
            icon: 'id-card-outline',
            title: t('mwp_create_your_worker_card'),
            body: t('mwp_this_is_what_employers_see'),
            action: { label: t('mwp_get_started'), onPress: () => navigate('WorkerProfileCreate') },
          }}
        />
      </Screen>
    );

  const { worker, skills, reviews, mine } = card.item;
  // Has to compare with `undefined`, because null is a valid state here. `undefined` means no
  // sheet, null a sheet for a new skill, and a skill the sheet for changing that one. A plain
  // truth test would keep the add tile from opening anything.
  if (editing !== undefined) {
    const close = () => setEditing(undefined);
    return (
      <SkillSheet
        skill={editing}
        existingSkills={skills}
        onCancel={close}
        onDone={() => {
          // Closes first and doesn't wait for the reload, so the worker is back on the card at
          // once and the new data follows.
          close();
          void card.reload();
        }}
      />
    );
  }

  // `mine` may be absent from the reply. When the result is falsy, the whole earnings section is
  // left out.
  const earned = money(mine?.earnings);
  // Used twice in the earnings text: to pick the singular or plural wording and to fill in the
  // number.
  const finished = worker.total_jobs_completed;
  // Shared by the four link rows at the bottom, so that they keep the same colours.
  const link = { color: C.primaryDark, tint: C.primarySoft };
  // Ratings appear from the first rating on; with `total_ratings` at 0 the section is gone,
  // reviews included. The row for work photos shows their number, such as "3", and the word for
  // adding when there are none, since 0 is falsy.
  return (
    <Screen
      header={<AppHeader />}
      title={t('mwp_my_worker_card')}
      subtitle={t('mwp_this_is_what_employers_see_2')}
      right={
        <Button
          look="tinted"
          padX="md"
          color={C.primaryDark}
          icon="eye-outline"
          label={t('mwp_preview')}
          onPress={() =>
            navigate('WorkerDetail', { workerProfileId: worker.worker_profile_id, workerUserId: worker.user_id })
          }
        />
      }
      onRefresh={card.refresh}
      pad="md"
      gap="md"
    >
      <MyHero worker={worker} skills={skills} />
      <ForHire worker={worker} onChanged={card.reload} />
      <MySkills
        workerProfileId={worker.worker_profile_id}
        skills={skills}
        onEdit={setEditing}
        onChanged={card.reload}
      />
      <AboutMe worker={worker} onChange={() => navigate('WorkerTraits')} />
      {worker.total_ratings > 0 && (
        <Section
          title={t('mwp_how_you_ve_been_rated')}
          hint={t('mwpstx_employers_rated_you', { total_ratings: worker.total_ratings })}
        >
          <RatingBars worker={worker} />
          {reviews.slice(0, MOST_REVIEWS).map((review) => (
            <ReviewRow key={review.id} review={review} />
          ))}
        </Section>
      )}
      {earned && (
        <Section title={t('mwp_earned_so_far')}>
          <Stack>
            <Text size={28} weight={900} tone="successDark">
              {earned}
            </Text>
            <Muted text={t(byCount('mwp_across_jobs', finished), { n: finished })} />
          </Stack>
        </Section>
      )}
      <Card gap={0} padY="xs">
        <ListRow
          {...link}
          divider
          icon="briefcase-outline"
          title={t('mwp_my_work_and_applications')}
          onPress={withTap(() => navigate('MyApplications'))}
        />
        <ListRow
          {...link}
          divider
          icon="search-outline"
          title={t('mwp_find_jobs')}
          onPress={withTap(() => navigate('Jobs', { mode: 'WORK' }))}
        />
        <ListRow
          {...link}
          divider
          icon="create-outline"
          title={t('wpc_edit_profile')}
          onPress={withTap(() => navigate('WorkerProfileCreate', { editMode: true }))}
        />
        <ListRow
          {...link}
          icon="images-outline"
          title={t('mwp_photos_of_my_work')}
          subtitle={String(worker.work_photos.length || t('mwp_add'))}
          onPress={withTap(() => setChoosesPhotos(true))}
        />
      </Card>
      {choosesPhotos && (
        <WorkPhotosSheet
          worker={worker}
          onClose={() => setChoosesPhotos(false)}
          onSaved={() => {
            setChoosesPhotos(false);
            // The sheet has already saved by now; the reload brings the new photos into `worker`,
            // which also feeds the count in the row.
            void card.reload();
          }}
        />
      )}
    </Screen>
  );
}

/**
 * Sums up the traits that hold for all jobs. Each row gets either a readable value or an empty
 * one, together with the shared `unset` text to stand in for it. The button leads to the screen
 * where the traits are changed.
 */
function AboutMe({ worker, onChange }: { worker: WorkerCardV3['worker']; onChange(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  const unset = t('mwp_not_set');
  // A travel distance of 0 is treated like a missing one and gives null. The qualification
  // `not_specified` also becomes null, so it reads as unset and not as an answer.
  const { max_travel_km: km, highest_qualification: qualification } = worker;
  // For `available_for`, `flatMap` with `|| []` drops a kind that has no label. Two kinds of which
  // one is unknown thus give one label, without a stray comma.
  return (
    <Section
      title={t('mwp_about_you')}
      hint={t('mwp_applies_to_every_job_you')}
      action={
        <Button look="tinted" padX="md" color={C.primaryDark} label={t('mwp_change')} onPress={withTap(onChange)} />
      }
    >
      <Fact
        unset={unset}
        icon="language-outline"
        label={t('mwp_languages')}
        value={languageNames(worker.languages).join(', ')}
      />
      <Fact
        unset={unset}
        icon="time-outline"
        label={t('mwp_work_hours')}
        value={labelOf(WORK_HOURS_OPTIONS, worker.work_hours, lang)}
      />
      <Fact
        unset={unset}
        icon="briefcase-outline"
        label={t('mwp_available_for')}
        value={worker.available_for.flatMap((kind) => labelOf(AVAILABLE_FOR_OPTIONS, kind, lang) || []).join(', ')}
      />
      <Fact
        unset={unset}
        icon="navigate-outline"
        label={t('mwp_will_travel')}
        value={km ? t('mwp_km', { km }) : null}
      />
      <Fact
        unset={unset}
        icon="school-outline"
        label={t('mwp_education')}
        value={qualification === 'not_specified' ? null : getQualificationLabel(qualification, lang)}
      />
    </Section>
  );
}
