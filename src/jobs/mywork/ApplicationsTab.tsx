import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/jobs';
import { type MyApplication, v2GetMyApplications } from '@/lib/api/jobs/applications';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { formatAge } from '@/lib/values/ages';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useCity } from '@/state/CityProvider';
import { applicationLook } from '../kit/applicationStatus';
import { CardList } from '../kit/CardList';
import { Age, OpeningCard } from '../kit/cardParts';
import { Chip, GhostButton, T, TONES } from '../kit/jobsKit';
import { useMine } from '../kit/useMine';

export function ApplicationsTab() {
  const t = useText();
  const { navigate } = useGatedNavigation();
  return (
    <CardList
      rows={useMine(v2GetMyApplications)}
      keyOf={({ id }) => id}
      card={(row) => <Application row={row} />}
      empty={{
        icon: 'document-text-outline',
        title: t('mjx_no_applications_yet'),
        body: t('mjx_apply_to_a_job_and'),
        ctaLabel: t('mjx_browse_jobs'),
        onCta: () => navigate('Jobs', { mode: 'WORK' }),
      }}
    />
  );
}

const WAITING = ['pending', 'viewed', 'shortlisted'];
const ENDS: Record<string, TextKey> = {
  filled: 'mjx_post_filled',
  expired: 'mjx_post_expired',
  removed: 'mjx_post_removed',
};

function Application({ row }: { row: MyApplication }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const cityId = useCity().selectedCity?.id;
  const card = row.job_cards_v2;
  const { status, ...look } = applicationLook(row.status);
  // Who still waits reads how the post stands. One that was removed isn't there any more.
  const end = WAITING.includes(status) && card?.status !== 'active' && ENDS[card?.status ?? 'removed'];
  const { tone, icon } = end ? applicationLook('rejected') : look;
  const title = card?.title || t('mjx_job');
  const role = card?.role && roleLabel(card.role, lang);
  const state = t(end || `mjx_status_${status}`);
  return (
    <OpeningCard
      accent={TONES[tone].fg}
      spoken={[title, role, state, formatAge(row.applied_at, lang)]}
      onPress={() => navigate('JobCardDetail', { cardId: row.job_card_id })}
      top={
        <>
          <Chip size="sm" tone={tone} icon={icon} label={state} />
          <Age of={row.applied_at} />
        </>
      }
      body={
        <>
          <Text {...T.cardTitle} lines={2}>
            {title}
          </Text>
          {role ? (
            <Text {...T.body} lines={1}>
              {role}
            </Text>
          ) : null}
        </>
      }
    >
      {status === 'rejected' && (
        <GhostButton
          icon="search"
          label={t('mjx_see_similar_jobs')}
          onPress={() => navigate('JobResults', { mode: 'WORK', cityId, role: card?.role })}
        />
      )}
      {status !== 'rejected' && status !== 'withdrawn' && (
        <GhostButton
          icon="chatbubble-outline"
          tone={status === 'hired' ? 'success' : 'neutral'}
          label={t('mjx_message_the_employer')}
          onPress={() => navigate('HireChat', { applicationId: row.id })}
        />
      )}
    </OpeningCard>
  );
}
