/*
 * Shows how push delivery went over a window that the operator picks. The preset becomes a number
 * of hours for one health read, and that single result feeds the header score, the delivery cards
 * and the token counts. The delivery cards are drawn through Loaded, while the header and the
 * token card take the same report directly and so have to cope with a result that isn't there yet.
 * The funnel panel between them makes its own reads and doesn't follow the preset.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { getNotifHealth, type NotifHealth } from '@/lib/api/admin/pushHealth';
import { EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { KpiCard, KpiGrid } from '../../kit/charts/KpiCard';
import { SegmentedBar } from '../../kit/charts/ShareBars';
import { Facts } from '../../kit/Facts';
import { percent } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { SectionHeader } from '../../kit/SectionHeader';
import { useReport } from '../../kit/useReport';
import { fmtNum } from '../formats';
import { NotifFunnelPanel } from './NotifFunnelPanel';
import { SeriesChart } from './SeriesChart';

/**
 * The hours sent for a preset, such as 7 × 24 = 168 for '7d'. The keys also type the preset state,
 * so a new window needs an entry here and a chip in PRESETS.
 */
const HOURS = { '24h': 24, '7d': 168, '30d': 720 };
const PRESETS = [
  { value: '24h', label: '24 hours' },
  { value: '7d', label: '7 days' },
  { value: '30d', label: '30 days' },
] as const;

/**
 * A rate that is null counts as 100, so a window without one gets the success colour. The header
 * and the KPI card both go through here and can't disagree.
 */
const successRate = (health: NotifHealth) => health.success_rate_pct ?? 100;

/** Whether pushes went out. */
export function HealthTab() {
  const [preset, setPreset] = useState<keyof typeof HOURS>('24h');
  // The preset is both the key of the report and the index into HOURS, which keeps the shown
  // window and the requested one together.
  const report = useReport(preset, () => getNotifHealth(HOURS[preset]));
  const health = report.item;
  return (
    <>
      <SectionHeader
        title="Push pipeline health"
        subtitle={`${preset} window · bucket ${health?.bucket ?? '—'}`}
        accent={C.danger}
        healthScore={health && !report.error ? successRate(health) : undefined}
      />
      <Page onRefresh={report.reload}>
        <ChoiceChips bleed options={PRESETS} value={preset} onChange={setPreset} />
        <Loaded of={report} title="Push health unavailable">
          {(loaded) => <Deliveries health={loaded} />}
        </Loaded>
        <NotifFunnelPanel />
        {health && (
          <Card title="Push tokens" helpKey="notif_tokens" padded={false}>
            <Facts
              rows={[
                ['Active tokens', fmtNum(health.active_tokens), 'ok'],
                ['Inactive (rotated)', fmtNum(health.inactive_tokens), 'neutral'],
              ]}
            />
          </Card>
        )}
      </Page>
    </>
  );
}

function Deliveries({ health }: { health: NotifHealth }) {
  const { sent, failed, retrying, skipped } = health.totals;
  const rate = successRate(health);
  // Zero attempts means the push went out at once and is drawn in the success colour. One or two
  // attempts get the warning colour, three or more the danger colour.
  const retries = health.retry_distribution.map(({ attempts, count }) => ({
    label: attempts === 0 ? 'Sent first try' : `${attempts} retries`,
    value: count,
    color: attempts === 0 ? C.success : attempts < 3 ? C.warning : C.danger,
  }));
  // The rate's colour bounds are inclusive: 95 is still success and 80 still warning, while 79.9
  // is danger.
  return (
    <>
      <KpiGrid>
        <KpiCard
          label="Success rate"
          value={percent(rate)}
          accent={rate >= 95 ? C.success : rate >= 80 ? C.warning : C.danger}
          helpKey="notif_success_rate"
        />
        <KpiCard label="Sent" value={fmtNum(sent)} accent={C.success} />
        <KpiCard
          label="Failed + retrying"
          value={fmtNum(failed + retrying)}
          accent={C.danger}
          hint={`${retrying} retrying`}
        />
        <KpiCard
          label="Skipped (DPDP)"
          value={fmtNum(skipped)}
          accent={C.neutral}
          hint="Opt-out / no token"
          helpKey="notif_skipped"
        />
      </KpiGrid>
      <Card title="Delivery over time">
        {sent + failed + skipped ? (
          <SeriesChart series={health.series} bucket={health.bucket} />
        ) : (
          <EmptyLine>No traffic in this window.</EmptyLine>
        )}
      </Card>
      <Card title="Retry attempts" helpKey="notif_retry">
        {retries.length ? (
          <SegmentedBar segments={retries} formatter={(value) => fmtNum(value)} />
        ) : (
          <EmptyLine>No queue rows yet.</EmptyLine>
        )}
      </Card>
    </>
  );
}
