/*
 * Draws the three blocks of facts on an employer's card: the hero with its figures, the list of
 * live jobs, and the rating bars. Each takes the same loaded card and picks out the parts it
 * needs, and none of them loads the card or changes it. LiveJobs hands a pressed job's id to its
 * onOpen, so navigation stays with the caller. Missing figures are replaced or left out here, so
 * that a new employer's card still reads well.
 */
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COIN, COLOR } from '@/design/theme/theme';
import type { EmployerCardV3 } from '@/lib/api/jobs/workerCards';
import { payRange } from '@/lib/jobs/payRange';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { formatDate } from '@/lib/values/dates';
import { compact } from '@/lib/values/numbers';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { Avatar } from '../../kit/Avatar';
import { withTap } from '../../kit/jobsKit';
import { Muted, Section, Stats } from '../../people/cardParts';
import { asPercent, oneDecimal, percentText } from '../../people/figures';
import { RatingBar } from '../../people/RatingBar';
import { RoleMark } from '../../people/RoleMark';

/**
 * The number of ratings and the per-aspect ratings sit on employer, while counts of jobs and hires
 * sit on activity.
 */
type Props = { card: EmployerCardV3 };

/**
 * The notes about shared work and about being new address a worker, so both are held back when the
 * employer looks at the card.
 */
export function EmployerHero({ card: { employer, activity, history_with_me, is_me: isMine } }: Props) {
  const t = useText();
  // byCount picks the text key that fits the number, so one finished job and several can be worded
  // differently.
  const together = history_with_me.completed;
  // Without ratings the hero shows a dash in place of a score. The note for a new employer also
  // needs jobs_finished to be zero or missing, so someone with 3 finished jobs and no ratings does
  // not get it.
  const isRated = employer.total_ratings > 0;
  return (
    <Card>
      <Row gap="md">
        <Avatar name={employer.name} uri={employer.avatar_url} size={60} />
        <Stack grow gap="xs">
          <Text size="h3" weight={900} lines={1}>
            {employer.name || t('jrcx_employer')}
          </Text>
          <Row gap={6} wrap>
            {employer.verification_level >= 2 ? (
              <Pill tone="success" icon="shield-checkmark" label={t('wkd_id_verified')} />
            ) : (
              <Pill tone="warn" icon="alert-circle" label={t('emd_not_verified')} />
            )}
            {employer.member_since ? (
              <Pill
                icon="calendar-outline"
                label={t('emd_since', { year: new Date(employer.member_since).getFullYear() })}
              />
            ) : null}
          </Row>
        </Stack>
      </Row>
      {!isMine && together > 0 && (
        <InfoNote tone="good" text={t(byCount('emd_worked_many', together), { n: together })} />
      )}
      {!isMine && !isRated && !activity.jobs_finished && <InfoNote text={t('emd_new')} />}
      <Stats
        stats={[
          { value: compact(activity.people_hired), label: t('emd_hired') },
          { value: compact(activity.jobs_finished), label: t('emd_finished'), color: COLOR.successDark },
          { value: percentText(activity.reply_rate), label: t('emd_replies'), color: C.primaryDark },
          {
            value: isRated ? oneDecimal(employer.rating_overall) : '—',
            label: t('emd_rated', { n: compact(employer.total_ratings) }),
            color: COIN.ink,
          },
        ]}
      />
      {employer.dispute_rate > 0 && (
        <InfoNote tone="warn" text={t('emd_dispute', { pct: asPercent(employer.dispute_rate) ?? 0 })} />
      )}
    </Card>
  );
}

/**
 * Neighbourhood names are looked up once here and passed down as text. The city is that of the
 * first job; with no jobs it is undefined, and the hook still runs.
 */
export function LiveJobs({ card: { activity, live_jobs: jobs }, onOpen }: Props & { onOpen(cardId: string): void }) {
  const t = useText();
  const { lang } = useLanguage();
  // One read for all rows: an employer's cards are nearly always in one city.
  const neighborhoods = useNeighborhoods(jobs[0]?.city_id);
  // Read just by the line for an empty list, where it tells how long ago the employer was active.
  // Without a date it is an empty string.
  const lastPosted = activity.last_posted_at
    ? t('emd_last_posted', { date: formatDate(activity.last_posted_at, lang) })
    : '';
  // The hint sets active jobs against posted ones, so it still says something when the list below
  // is empty.
  return (
    <Section
      icon="megaphone"
      title={t('emd_live')}
      hint={t('emd_live_hint', { n: activity.jobs_active, m: activity.jobs_posted })}
    >
      {jobs.map((job) => (
        <JobRow
          key={job.id}
          job={job}
          neighborhood={neighborhoods.labelOf(job.neighborhood_id)}
          onPress={() => onOpen(job.id)}
        />
      ))}
      {jobs.length === 0 && <Muted text={`${t('emd_no_live')} ${lastPosted}`} />}
    </Section>
  );
}

/**
 * The job type is taken from the card's own list, so a change to the API type reaches the row.
 */
type RowProps = { job: EmployerCardV3['live_jobs'][number]; neighborhood: string; onPress(): void };

/**
 * A row shows title, pay and a line of small facts; the whole row is one tap target.
 */
function JobRow({ job, neighborhood, onPress }: RowProps) {
  const t = useText();
  const { lang } = useLanguage();
  // A role typed by the employer wins over the name looked up from the taxonomy.
  const role = job.custom_role || roleShort(job.role, lang);
  // A job without a title goes by its role.
  const title = job.title || role;
  // Entries that come out false or empty are filtered before joining. A job without a title whose
  // role is Cook has Cook as its title, so the role is dropped here rather than shown twice; zero
  // applications likewise leave no entry.
  const facts = [
    role !== title && role,
    neighborhood,
    formatDate(job.created_at, lang, 'dayMonth'),
    job.total_applications > 0 && t('emd_applied', { n: job.total_applications }),
  ];
  return (
    <Tap
      row
      gap="sm"
      onPress={withTap(onPress)}
      style={{ paddingTop: 10, borderTopWidth: 1, borderTopColor: COLOR.line }}
    >
      <RoleMark role={job.role} color={C.primaryDark} size={36} />
      <Stack grow gap={2}>
        <Text weight={800} lines={2}>
          {title}
        </Text>
        <Row gap="sm" wrap>
          <Text size="meta" weight={800} tone="successDark">
            {payRange(job.pay_min_paise, job.pay_max_paise, job.pay_unit, lang)}
          </Text>
          {job.urgency !== 'normal' && <Pill tone="danger" label={t('emd_urgent')} />}
        </Row>
        <Muted text={facts.filter(Boolean).join(' · ')} />
      </Stack>
      <Icon name="chevron-forward" size={18} tone="muted" />
    </Tap>
  );
}

/**
 * The first word of each pair builds both the field rating_payment and the text key
 * emd_bar_payment, so a new aspect needs both to exist. Without as const the words would widen to
 * string and the two lookups would lose their type check.
 */
const ASPECTS = [
  ['payment', 'cash-outline'],
  ['respect', 'heart-outline'],
  ['clarity', 'chatbubble-outline'],
  ['environment', 'shield-outline'],
] as const;
/**
 * The lowest value that gets the success colour: 7 is drawn in it, 6.9 in the coin colour.
 */
const GOOD = 7;

export function EmployerBars({ card: { employer } }: Props) {
  const t = useText();
  return (
    <Section icon="stats-chart" title={t('emd_like')} hint={t('emd_like_hint', { n: employer.total_ratings })}>
      {ASPECTS.map(([aspect, icon]) => {
        // An aspect without a rating counts as 0, so its bar is still drawn, in the coin colour.
        const value = employer[`rating_${aspect}`] ?? 0;
        return (
          <RatingBar
            key={aspect}
            {...{ icon, value }}
            label={t(`emd_bar_${aspect}`)}
            color={value >= GOOD ? COLOR.success : COIN.edge}
          />
        );
      })}
    </Section>
  );
}
