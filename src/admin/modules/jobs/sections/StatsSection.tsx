/*
 * Shows a city's job figures as number tiles, or a prompt to pick a city when none is selected.
 */
import { readJobStats } from '@/lib/api/admin/jobsPage';
import { EmptyLine } from '../../../kit/AdminText';
import { Loaded } from '../../../kit/Loaded';
import { useCases } from '../../../kit/useCases';
import { Tiles } from '../../frame/Tiles';
import { Section } from '../Section';

/**
 * Flags a backlog: 3 gets the 'bad' tone, while 0 gets none. `as const` keeps the tone a literal
 * type, which would otherwise widen to string.
 */
const waiting = (label: string, value: number) => ({ label, value, tone: value > 0 ? ('bad' as const) : undefined });

export function StatsSection({ cityId }: { cityId: string | null }) {
  // Hooks must run on each render, so the missing city is handled by passing null as the loader
  // instead of skipping the call. The city is part of the key because the figures depend on it.
  const report = useCases(['job stats', cityId], cityId ? () => readJobStats(cityId) : null);
  return (
    <Section icon="stats-chart" title="Jobs Stats" onRefresh={report.reload}>
      {cityId ? (
        <Loaded of={report}>
          {(stats) => (
            <Tiles
              look="number"
              tiles={[
                { label: 'Active Workers', value: stats.workers, tone: 'ok' },
                { label: 'Active Job Cards', value: stats.activeCards },
                { label: 'Active Engagements', value: stats.activeEngagements },
                { label: 'Total Unlocks', value: stats.totalUnlocks },
                { label: 'Unlock Revenue (NC)', value: stats.unlockRevenue, tone: 'accent' },
                waiting('Pending Documents', stats.pendingDocs),
                waiting('Pending Reports', stats.pendingReports),
              ]}
            />
          )}
        </Loaded>
      ) : (
        <EmptyLine>Select a city to view stats.</EmptyLine>
      )}
    </Section>
  );
}
