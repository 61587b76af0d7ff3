/*
 * Lists the jobs that the signed-in person has posted, with figures on applicants, views and hires
 * and the next step for each. `useTabRows` loads the rows, and `LOOKS` translates a post's status
 * into its chip. `foot` picks the closing part of the card by status and number of applicants:
 * going through applications, a hint, or posting the job again. After a repost, `reload` reads the
 * list and the tab counts anew. A press on the card opens its applications.
 */
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import type { TextKey } from '@/design/texts/jobs';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { v3MyJobPosts } from '@/lib/api/jobs/myWork';
import { v3RepostCard } from '@/lib/api/jobs/posting';
import { payRange } from '@/lib/jobs/payRange';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { formatAge } from '@/lib/values/ages';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { CardList } from '../kit/CardList';
import { Age, Fact, OpeningCard } from '../kit/cardParts';
import { C, Chip, GhostButton, PrimaryButton, R, S, T, TONES, type Tone } from '../kit/jobsKit';
import { type TabProps, useTabRows } from './useTabRows';

/**
 * Taken from what the request returns, so the row type follows the API without being written out
 * twice.
 */
type Post = Awaited<ReturnType<typeof v3MyJobPosts>>[number];
type Look = { text: TextKey; tone: Tone; icon: Glyph };

const REMOVED: Look = { text: 'mjx_removed', tone: 'neutral', icon: 'close-circle-outline' };
/**
 * A status that isn't listed here falls back to `REMOVED`, so a new one needs its own entry to get
 * its own chip.
 */
const LOOKS: Record<string, Look | undefined> = {
  active: { text: 'mjx_live', tone: 'success', icon: 'radio-button-on' },
  filled: { text: 'mjx_filled', tone: 'purple', icon: 'checkmark-done' },
  expired: { text: 'mjx_ended', tone: 'warning', icon: 'time-outline' },
};

export function PostedTab({ onChanged }: TabProps) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { rows, reload } = useTabRows(v3MyJobPosts, onChanged);
  return (
    <CardList
      rows={rows}
      card={(row) => <PostedJob row={row} reload={reload} />}
      empty={{
        icon: 'briefcase-outline',
        title: t('mjx_you_haven_t_posted_a'),
        body: t('mjx_post_a_job_and_every'),
        ctaLabel: t('mjx_post_a_job'),
        onCta: () => navigate('Jobs', { mode: 'HIRE' }),
      }}
    />
  );
}

/**
 * The colour is used only above zero, so a 0 stays in the plain text colour. With `of`, the total
 * follows in small print: a `value` of 2 and an `of` of 3 give 2/3.
 */
function Figure({ value, of, label, color }: { value: number; of?: number; label: string; color?: string }) {
  return (
    <Stack grow center>
      <Text {...T.section} color={value > 0 && color ? color : C.text}>
        {value}
        {of !== undefined && <Text {...T.meta}>{`/${of}`}</Text>}
      </Text>
      <Text {...T.meta}>{label.toUpperCase()}</Text>
    </Stack>
  );
}

function PostedJob({ row, reload }: { row: Post; reload: () => Promise<unknown> }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const open = () => navigate('EmployerApplications', { cardId: row.id });
  // Reposting has its own error title, and the list is read again only after it has succeeded.
  const repost = useAction(() => v3RepostCard(row.id).then(reload), { title: t('mjx_could_not_repost') });
  const { text, tone, icon } = LOOKS[row.status] ?? REMOVED;
  const isLive = row.status === 'active';
  const pay = payRange(row.pay_min_paise, row.pay_max_paise, row.pay_unit, lang);
  const role = roleLabel(row.role, lang);
  // Urgency counts only while the post is live. A missing value or 'normal' gives no chip,
  // 'immediate' reads as now, and any other value as urgent.
  const isUrgent = isLive && row.urgency && row.urgency !== 'normal';
  const urgency = isUrgent ? t(row.urgency === 'immediate' ? 'jrcx_now' : 'jrcx_urgent') : undefined;
  // Missing counts become 0. `openings` uses `||` instead, so that a stored 0 also becomes 1: it
  // is the divisor for the progress bar, and a job has at least one place to fill.
  const [applicants, hired, openings] = [row.total_applications ?? 0, row.hired_count ?? 0, row.openings || 1];

  // The order of the checks matters, as each relies on the ones before it having failed. A live
  // post is dealt with by the first two, so a repost is never offered for it.
  function foot() {
    if (isLive && applicants > 0)
      return (
        <PrimaryButton
          compact
          variant="hire"
          icon="people"
          label={t(byCount('mjx_review', applicants), { n: applicants })}
          onPress={open}
        />
      );
    // Reached only by a live post without applicants.
    if (isLive) return <Fact icon="hourglass-outline" text={t('mjx_no_applicants_yet_it_s')} />;
    // This has to come before the repost button below, which would otherwise be offered for a
    // removed post too.
    if (row.status === 'removed') return <Fact icon="ban-outline" text={t('mjx_removed_no_repost')} />;
    // What is left are posts that have ended, such as filled or expired ones. Their applicants
    // remain within reach through a second button, if there are any.
    return (
      <Row gap={S.sm} align="stretch">
        <GhostButton
          tone="success"
          icon="refresh"
          label={t('mjx_repost')}
          loading={repost.busy}
          onPress={repost.run}
          style={{ flex: 1 }}
        />
        {applicants > 0 && (
          <GhostButton icon="people-outline" label={t('mjsx_applied', { waiting: applicants })} onPress={open} />
        )}
      </Row>
    );
  }

  // More people can be hired than there were openings, so the figure uses the larger number as its
  // total and the bar stops at 100. With 2 openings and 3 hired, the card shows 3/3 and a full
  // bar; with 3 openings and 1 hired, 1/3 and 33 percent. A job with a single opening has no bar.
  return (
    <OpeningCard
      accent={TONES[tone].fg}
      spoken={[row.title, pay, role, t(text), urgency, formatAge(row.created_at, lang)]}
      onPress={open}
      top={
        <>
          <Chip size="sm" tone={tone} icon={icon} label={t(text)} />
          {urgency ? <Chip size="sm" tone="warning" icon="flash" label={urgency} /> : null}
          <Age of={row.created_at} />
        </>
      }
      body={
        <>
          <Text {...T.cardTitle} lines={2}>
            {row.title}
          </Text>
          <Text weight={900}>
            {pay}
            <Text {...T.meta}>{`   ${role}`}</Text>
          </Text>
        </>
      }
    >
      <Row padY={S.sm} radius={R.md} background={C.cardAlt}>
        <Figure value={applicants} label={t(byCount('mjx_applicants', applicants))} color={C.primary} />
        <Figure value={row.view_count ?? 0} label={t('mjx_views')} />
        <Figure value={hired} of={Math.max(openings, hired)} label={t('mjx_hired')} color={C.success} />
      </Row>
      {openings > 1 && <ProgressBar percent={Math.round(Math.min(1, hired / openings) * 100)} label={t('mjx_hired')} />}
      {foot()}
    </OpeningCard>
  );
}
