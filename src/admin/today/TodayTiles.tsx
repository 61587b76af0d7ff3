/*
 * Draws the grid of six figures at the top of the day: four daily amounts compared with yesterday,
 * and two about the review queue. The daily tiles push a drill with the records behind them, while
 * the queue tiles go to the review section. The drills are exported because the cards further down
 * open the same ones.
 */
import type { ModQueueRow } from '@/lib/api/admin/modQueue';
import type { AdminPulse, DailyFigure } from '@/lib/api/admin/today';
import type { AdminDrill } from '../drills/drillRecords';
import { type Stat, StatGrid } from '../kit/charts/StatGrid';
import { ageLabel, shortCount } from '../kit/formats';
import type { Go } from '../shell/routeTarget';
import { ageVerdict, delta, lateness, oldestHours, type Verdict } from './todayFigures';

/**
 * `satisfies` checks each entry against AdminDrill yet keeps the exact keys, so a misspelt drill
 * name fails to compile.
 */
export const TODAY_DRILLS = {
  signups: { kind: 'userlist', mode: 'signups', window: 'day', helpKey: 'signups_today', title: 'Signups today' },
  active: { kind: 'userlist', mode: 'active', window: 'day', helpKey: 'dau_today', title: 'Active today' },
  minted: { kind: 'txlist', direction: 'mints', window: 'day', helpKey: 'nc_minted' },
  spent: { kind: 'txlist', direction: 'spends', window: 'day', helpKey: 'nc_spent' },
  wallet: { kind: 'txlist', direction: 'all', window: 'day', helpKey: 'system_balance' },
} satisfies Record<string, AdminDrill>;

type Props = { kpis: AdminPulse['kpis']; queue: ModQueueRow; push(drill: AdminDrill): void; go: Go };

/**
 * Renames a verdict's fields to those a tile expects, ready to be spread into it.
 */
const pill = ({ label, tone }: Verdict) => ({ delta: label, deltaTone: tone });

export function TodayTiles({ kpis, queue, push, go }: Props) {
  // Builds a daily tile. With 12 today and 8 yesterday the pill reads +50% in the good tone.
  const tile = (label: string, { today, yesterday, spark }: DailyFigure, drill: AdminDrill): Stat => ({
    label,
    value: shortCount(today),
    ...pill(delta(today, yesterday)),
    spark,
    onPress: () => push(drill),
  });
  const openReview = () => go({ section: 'REVIEW', sub: 'ALL' });
  // With no rows this is 0; the tile then shows a dash for the age, and its pill still reads
  // "within SLA".
  const oldest = oldestHours(queue.rows);

  // The count in review comes from the queue, and falls back to the pulse's pending figure when
  // the queue's total is 0.
  return (
    <StatGrid
      stats={[
        tile('Signups today', kpis.signups, TODAY_DRILLS.signups),
        tile('Active today', kpis.dau, TODAY_DRILLS.active),
        tile('NC minted', kpis.nc_minted, TODAY_DRILLS.minted),
        tile('NC spent', kpis.nc_spent, TODAY_DRILLS.spent),
        {
          label: 'In review',
          value: shortCount(queue.total || kpis.mod_pending.today),
          ...pill(lateness(Object.values(queue.late_by_kind), 'on time')),
          spark: kpis.mod_pending.spark,
          onPress: openReview,
        },
        {
          label: 'Oldest item',
          value: oldest > 0 ? ageLabel(oldest) : '—',
          ...pill(ageVerdict(oldest)),
          hint: 'Queue age drives the SLA stripe',
          onPress: openReview,
        },
      ]}
    />
  );
}
