/*
 * Gathers the figures of the day in one report and lays them out as cards, from what is urgent
 * down to shortcuts. Tiles and cards either push a drill, which takes the place of the whole page
 * until it is popped, or call `go` to move to another section. All cards draw from the same
 * report, so they appear, fail and reload together.
 */
import { adminModQueue } from '@/lib/api/admin/modQueue';
import { adminSystemHealth } from '@/lib/api/admin/systemHealth';
import { adminPulseToday, adminSystemWalletSummary } from '@/lib/api/admin/today';
import { DrillHost } from '../drills/DrillHost';
import { useDrillStack } from '../drills/useDrillStack';
import { AdminText } from '../kit/AdminText';
import { Skeleton } from '../kit/EmptyState';
import { dateLabel } from '../kit/formats';
import { Loaded } from '../kit/Loaded';
import { Page } from '../kit/Page';
import { useSteadyReport } from '../kit/useSteadyReport';
import type { SectionProps } from '../shell/pageProps';
import { NeedsYouNow } from './NeedsYouNow';
import { TodayTiles } from './TodayTiles';
import { JumpToCard, ModuleHealthCard, RecentActivityCard, SystemWalletCard } from './todayCards';

/**
 * One failed read fails the whole report. The order here must match the destructuring in the
 * screen below. Only the pulse and the queue are asked for by city; the wallet and health reads
 * take none.
 */
const readToday = (cityId: string | null) =>
  Promise.all([adminPulseToday(cityId), adminSystemWalletSummary(), adminModQueue(cityId, 100), adminSystemHealth()]);

/** What waits for a decision, and how today compares with yesterday. Every figure opens what is behind it. */
export function TodayScreen({ cityId, go }: SectionProps) {
  const today = useSteadyReport([cityId], () => readToday(cityId));
  const { top, push, pop } = useDrillStack();
  // Comes after both hooks, which must run on every render. The report is held by this component,
  // so it outlives the page while a drill is open.
  if (top) return <DrillHost drill={top} push={push} pop={pop} go={go} defaultCityId={cityId} />;

  return (
    <Page onRefresh={today.reload}>
      <Loaded of={today} title="Today could not load" failed="Could not load today." loading={<Skeleton rows={4} />}>
        {([pulse, wallet, queue, { troubled_jobs }]) => (
          <>
            <NeedsYouNow queue={queue} troubledJobs={troubled_jobs.length} go={go} />
            <AdminText heading look="cardTitle">
              Today
            </AdminText>
            <TodayTiles kpis={pulse.kpis} queue={queue} push={push} go={go} />
            <ModuleHealthCard modules={pulse.modules} push={push} />
            <SystemWalletCard wallet={wallet} push={push} />
            <RecentActivityCard activity={pulse.activity} push={push} />
            <JumpToCard go={go} />
            <AdminText look="meta" align="center">
              Snapshot {dateLabel(pulse.as_of, 'time')}
            </AdminText>
          </>
        )}
      </Loaded>
    </Page>
  );
}
