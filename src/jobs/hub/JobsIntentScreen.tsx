/*
 * Lets the user choose between finding work and hiring, then opens the jobs hub in that mode. A
 * choice is either carried out at once or parked while the liability notice is open, and agreeing
 * resumes it. The last mode is kept in storage and offered as a shortcut next time. Counts and
 * promotion figures belong to the selected city and hold up neither choice.
 */
import { useState } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { v2MatchCount, v2PromoStats } from '@/lib/api/jobs/hub';
import { useItem } from '@/lib/loading/useItem';
import { formatNumber } from '@/lib/values/numbers';
import { storage } from '@/platform/storage';
import AppHeader from '@/shared/header/AppHeader';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useCity } from '@/state/CityProvider';
import { C, JobsModeMark, S, SafetyNote, T, withTap } from '../kit/jobsKit';
import { LiabilityBanner, LiabilityModal, useLiabilityGate } from '../kit/jobsLiability';
import { type JobMode, modeOf } from '../kit/mode';
import { ChoiceCard } from './ChoiceCard';

/**
 * Read and written under the same key. With a different one, the mode a device remembers would no
 * longer be found.
 */
const LAST_ROLE_KEY = 'nuvato_jobs_last_role_v1';

/** The entrance to the jobs area: work or hire, and the safety notice once. */
export function JobsIntentScreen() {
  useScreenTrack('jobs_intent', 'jobs');
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const city = useCity().selectedCity;
  const cityId = city?.id;
  const gate = useLiabilityGate();
  // The mode chosen but not yet agreed to. It also keeps the notice open, so clearing it closes
  // the notice.
  const [pending, setPending] = useState<JobMode>();
  const lastRole = useItem('last role', () => storage.get(LAST_ROLE_KEY)).item;
  const promotion = useItem([cityId], cityId ? () => v2PromoStats(cityId) : null).item;
  // Jobs come first and workers second, as the destructuring below expects. With no city both are
  // 0, so the cards don't spin forever. If either count fails, Promise.all fails both.
  const counts = useItem([cityId], async () =>
    cityId ? Promise.all([v2MatchCount({ cityId, mode: 'jobs' }), v2MatchCount({ cityId, mode: 'workers' })]) : [0, 0],
  );
  // Keeps the card's three cases apart: null after a failure hides the number, the empty list
  // before arrival yields undefined and a spinner, and a loaded pair yields the numbers.
  const [jobs, workers] = counts.status === 'failed' ? [null, null] : (counts.item ?? []);

  async function enter(mode: JobMode) {
    // A failed write is ignored: it costs the shortcut next time, not the way in now.
    await storage.set(LAST_ROLE_KEY, mode).catch(() => {});
    navigate('Jobs', { mode });
  }
  // The resume card and both choice cards come through here, so a new entrance should too, or it
  // would skip the notice.
  const choose = (mode: JobMode) => (gate.ready && gate.needsAck ? setPending(mode) : enter(mode));

  async function agree() {
    // Awaited first: if it throws, the notice stays open and the hub is not entered.
    await gate.acknowledge();
    setPending(undefined);
    // Clearing the state doesn't alter this call's own copy, so pending still holds the mode that
    // was chosen.
    if (pending) await enter(pending);
  }

  // Worked out even when nothing is remembered, but used only inside the resume card, which needs
  // a stored mode to appear.
  const last = modeOf(lastRole);
  // The promotion needs at least one figure above zero, so a city with neither jobs nor hires
  // shows no boast of noughts.
  return (
    <Screen header={<AppHeader />} title={t('jisx_jobs')} gap={S.md}>
      <Stack gap={2}>
        <Row gap={S.xs}>
          <Icon name="location" size={13} color={C.primary} />
          <Text size={12} weight={900} color={C.primary}>
            {city ? cityName(city, lang).toUpperCase() : t('jisx_your_city')}
          </Text>
        </Row>
        <Text heading {...T.h2}>
          {t('jisx_what_do_you_nwant_to')}
        </Text>
        <Text {...T.body}>{t('jisx_pick_one_you_can_switch')}</Text>
      </Stack>
      {promotion && (promotion.jobs_live_all > 0 || promotion.hires_all > 0) && (
        <SafetyNote
          tone="primary"
          icon="sparkles"
          text={t('jisx_promotion', {
            hires: formatNumber(promotion.hires_all),
            jobs: formatNumber(promotion.jobs_live_all),
            cities: promotion.cities_active || 1,
          })}
        />
      )}
      {lastRole ? (
        <Card row pad="md" onPress={withTap(() => choose(last.mode))}>
          <JobsModeMark mode={last.side} size={34} />
          <Stack grow>
            <Text {...T.meta}>{t('jisx_last_time').toUpperCase()}</Text>
            <Text weight={800}>{t(last.isHire ? 'jisx_you_were_hiring' : 'jisx_you_were_finding_work')}</Text>
          </Stack>
          <Text size="meta" weight={900} color={C.primary}>
            {t('jisx_resume')}
          </Text>
          <Icon name="arrow-forward" size={15} color={C.primary} />
        </Card>
      ) : null}
      <ChoiceCard
        side="work"
        title={t('jisx_i_want_to_work')}
        subtitle={t('jisx_find_jobs_gigs_near_you')}
        count={jobs}
        countLabel={t('jisx_jobs_live')}
        onPress={() => choose('WORK')}
      />
      <ChoiceCard
        side="hire"
        title={t('jisx_i_want_to_hire')}
        subtitle={t('jisx_post_a_job_or_find')}
        count={workers}
        countLabel={t('jisx_workers_near')}
        onPress={() => choose('HIRE')}
      />
      <LiabilityBanner lang={lang} />
      <LiabilityModal
        visible={pending !== undefined}
        lang={lang}
        onAgree={agree}
        onClose={() => setPending(undefined)}
      />
    </Screen>
  );
}
