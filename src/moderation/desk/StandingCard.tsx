/*
 * Draws the dark card with a moderator's counts and salary. The profile supplies the all-time
 * numbers, and the activity, when loaded, adds the month's count, the streak and the bars of the
 * last days. `Tile` and `MonthBars` are used only here and get plain values to show.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { useLanguage } from '@/design/language/language';
import { C, E, ON_INK, R, S, T } from '@/design/theme/moderation';
import type { MyProfile } from '@/lib/api/myProfile';
import { formatDate } from '@/lib/values/dates';
import { formatRupees, plural } from '@/lib/values/numbers';
import { Micro } from '../kit/labels';
import { ModText, useModT } from '../kit/ModText';
import type { Activity } from './consoleStore';

/**
 * Height in pixels of the bar row, and so of its tallest bar.
 */
const BAND = 38;

type Props = { profile: MyProfile; activity: Activity | null; totalOpen: string };

/** How much a moderator has done, and what they are paid. */
export function StandingCard({ profile, activity, totalOpen }: Props) {
  const allTime = profile.moderator_work_count ?? 0;
  // Heading and number both depend on `activity`, so an all-time count isn't shown under 'THIS
  // MONTH'. A month count of 0 is kept, as `??` replaces only null and undefined.
  return (
    <Stack gap={S.base} pad={S.lg} radius={R.cardLarge} background={C.ink} style={E.standing}>
      <Row justify="space-between" align="flex-start">
        <Stack gap={S.xs}>
          <Micro color={ON_INK.label}>{activity ? 'THIS MONTH' : 'ALL TIME'}</Micro>
          <ModText style={[T.hubTitle, { color: C.onAccent }]}>
            {activity?.month_count ?? allTime}
            <ModText style={[T.cardSub, { color: ON_INK.sub }]}>{'  decided'}</ModText>
          </ModText>
        </Stack>
        <Stack gap={S.xs} align="flex-end">
          <Micro color={ON_INK.label}>SALARY</Micro>
          <ModText style={[T.screenTitle, { color: C.accentWarm }]}>
            {formatRupees(profile.moderator_salary_monthly_rupees ?? 0)}
          </ModText>
        </Stack>
      </Row>
      {activity && <MonthBars daily={activity.daily} />}
      <Row align="stretch" gap={S.s}>
        <Tile value={allTime} label="Reviews all-time" />
        <Tile value={totalOpen} label="Waiting on you" color={C.accentWarm} />
        {activity && <Tile value={plural(activity.streak_days, 'day')} label="Review streak" />}
      </Row>
    </Stack>
  );
}

function Tile({ value, label, color = C.onAccent }: { value: string | number; label: string; color?: string }) {
  return (
    <Stack grow pad={9} radius={R.blockSmall} background={ON_INK.tile}>
      <ModText style={[T.cardTitle, { color }]}>{value}</ModText>
      <ModText style={[T.rowMeta, { color: ON_INK.sub }]}>{label}</ModText>
    </Stack>
  );
}

function MonthBars({ daily }: Pick<Activity, 'daily'>) {
  const mt = useModT();
  const { lang } = useLanguage();
  // Takes the end of the list, so `daily` must run from oldest to newest; fewer than seven days
  // give fewer, wider bars.
  const days = daily.slice(-7);
  if (days.length === 0) return null;
  // At least 1, so a week without decisions doesn't divide by zero.
  const top = Math.max(1, ...days.map(({ n }) => n));
  const total = days.reduce((sum, { n }) => sum + n, 0);
  // The added time makes JavaScript read the day as local midnight. A bare date is read as UTC and
  // could name the weekday before.
  const each = days.map(({ d, n }) => `${formatDate(`${d}T00:00:00`, lang, { weekday: 'short' })} ${n}`).join(', ');
  // The last day gets the accent, the day before it the warm accent, and older days the plain
  // colour.
  const colorOf = (daysAgo: number) => [C.accent, C.accentWarm][daysAgo] ?? ON_INK.bar;
  // Screen readers get one sentence for the whole row instead of unnamed bars. With a top of 4, a
  // day with 3 is 3 / 4 * 38 = 28.5, rounded to 29 high; a day with 0 keeps a stub of 4.
  return (
    <Row
      accessible
      role="img"
      aria-label={`${mt(`Last seven days: ${plural(total, 'decision')}.`)} ${each}`}
      align="flex-end"
      gap={5}
      style={{ height: BAND }}
    >
      {days.map(({ d, n }, place) => (
        <Stack
          key={d}
          grow
          radius={4}
          background={n ? colorOf(days.length - 1 - place) : ON_INK.bar}
          style={{ height: Math.max(4, Math.round((n / top) * BAND)) }}
        />
      ))}
    </Row>
  );
}
