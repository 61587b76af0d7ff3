/*
 * Shows one module's volume, trend, conversions and backlog over a window of 7, 30 or 90 days. The
 * chosen number of days is the shared state: it sets the start of the period asked for and the
 * title of the volume card. The answer covers all modules, so the one wanted is picked out of it
 * before the cards are drawn.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminModuleHealth, type ModuleHealthRow } from '@/lib/api/admin/moduleHealth';
import { rightNow } from '@/lib/clock';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { ChoiceChips } from '../../kit/Chip';
import { Figures } from '../../kit/Figures';
import { percent, shortCount } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { HealthPill } from '../../kit/SectionHeader';
import { useSteadyReport } from '../../kit/useSteadyReport';
import { backlogColor, trendOf } from './healthFigures';

const OVERVIEW_WINDOWS = [7, 30, 90].map((days) => ({ value: days, label: `${days} days` }));
const DAY_MS = 86_400_000;

export function ModuleOverview({ kind }: { kind: string }) {
  const [days, setDays] = useState(30);
  // Both values are in the key because the request depends on both. The start is worked out inside
  // the request, so a later load counts back from its own moment: 7 days is 604,800,000 ms before
  // it. A module that is not in the answer becomes null, the case the missing text is for.
  const report = useSteadyReport([kind, days], async () => {
    const p_from = new Date(rightNow() - days * DAY_MS).toISOString();
    const { modules } = await adminModuleHealth(null, { p_from, p_to: null });
    return modules.find(({ module }) => module === kind) ?? null;
  });
  return (
    <>
      <ChoiceChips bleed value={days} options={OVERVIEW_WINDOWS} onChange={setDays} />
      <Loaded of={report} title="Module health unavailable" missing="No data for this module yet.">
        {(health) => <Health health={health} days={days} />}
      </Loaded>
    </>
  );
}

/**
 * The arrow and its colour carry the direction, so the percentage is shown without a sign: -12
 * gives a red arrow down beside 12. A null change gives the flat icon and 0.
 */
function Health({ health, days }: { health: ModuleHealthRow; days: number }) {
  const { icon, color } = trendOf(health.delta_pct);
  return (
    <>
      <Card title={`Volume in ${days}d`} sub="All cities" right={<HealthPill score={health.score} />}>
        <AdminText look="display1">{shortCount(health.count)}</AdminText>
        <Row gap={S.xs}>
          <Icon name={icon} size={13} color={color} />
          <AdminText look="bodyStrong" color={color}>
            {percent(Math.abs(health.delta_pct ?? 0))}
          </AdminText>
          <AdminText look="meta">vs prev</AdminText>
        </Row>
      </Card>
      <Card>
        <Figures
          figures={[
            { label: 'Conversions', value: shortCount(health.conversions), color: C.accentText },
            { label: 'Pending', value: shortCount(health.backlog), color: backlogColor(health.backlog) },
            { label: 'Prev volume', value: shortCount(health.prev_count), color: C.muted },
          ]}
        />
      </Card>
    </>
  );
}
