/*
 * Lists the modules of the registry with their health in the chosen city, and opens one on a tap.
 * The registry decides which lines exist and in what order; the health report only fills in their
 * figures, matched by kind. A failed report therefore still leaves a full list, with a dash where
 * the score would be. While the report loads, a skeleton stands in for the card.
 */
import { healthTier } from '@/design/theme/admin';
import { adminModuleHealth, type ModuleHealthRow } from '@/lib/api/admin/moduleHealth';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Skeleton } from '../../kit/EmptyState';
import { dotted, shortCount, signedPercent } from '../../kit/formats';
import { LoadError } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import type { PageProps } from '../../shell/pageProps';
import { MODULES } from '../registry';

/**
 * A change of 0 is a real figure, so the test is for a number and not for truthiness. A null
 * change hands dotted a false in its place.
 */
const describe = (health?: ModuleHealthRow) =>
  dotted(
    `${shortCount(health?.count)} in last 30d`,
    typeof health?.delta_pct === 'number' && signedPercent(health.delta_pct),
    health?.backlog ? `${shortCount(health.backlog)} pending` : 'no backlog',
  );

/** A line for each module in the console's city scope. The lines open their modules even when the figures fail. */
export function ModuleList({ cityId, onOpenModule }: PageProps) {
  const report = useReport(cityId, () => adminModuleHealth(cityId));
  const rows = MODULES.map(({ kind, label }) => {
    // Undefined until the report comes, and also for a module the report leaves out. The score
    // below hangs on the row and not on its value, so a score of 0 shows as 0, and 72.6 as 73.
    const health = report.item?.modules.find(({ module }) => module === kind);
    return {
      key: kind,
      tone: healthTier(health?.score).tone,
      title: label,
      meta: report.item && describe(health),
      right: health ? Math.round(health.score) : '—',
      rightSub: 'health',
      onPress: () => onOpenModule(kind),
    };
  });
  return (
    <Page onRefresh={report.reload}>
      <LoadError of={report} title="Module health unavailable" failed="Could not load module health." />
      {report.status === 'loading' ? (
        <Skeleton />
      ) : (
        <Card
          title="Modules"
          sub={`${MODULES.length} modules · tap one for its health, listings, categories and tools`}
          padded={false}
        >
          <RuledList rows={rows} />
        </Card>
      )}
      <AdminText look="meta" lineHeight={16}>
        Pending items are not listed here. Everything awaiting a decision lives in Review, whichever module it came
        from.
      </AdminText>
    </Page>
  );
}
