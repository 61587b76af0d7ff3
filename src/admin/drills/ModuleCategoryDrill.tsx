/*
 * Loads a module's breakdown and funnel for the chosen time window and shows them as three cards.
 * The window drives everything: a chip changes it, the report is keyed by it, and the subtitle
 * repeats it. The button below sits outside `Loaded`, so it doesn't depend on the report.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import { adminModuleCategoryBreakdown, adminModuleFunnel, type ModuleFunnel } from '@/lib/api/admin/moduleBreakdown';
import { AdminText } from '../kit/AdminText';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { Funnel } from '../kit/charts/Funnel';
import { PieByCity } from '../kit/charts/ShareBars';
import { Loaded } from '../kit/Loaded';
import { useSteadyReport } from '../kit/useSteadyReport';
import { WindowChips } from '../kit/WindowChips';
import type { WindowKey } from '../kit/windows';
import { DrillScreen } from './DrillScreen';
import type { DrillProps } from './drillProps';

/**
 * Wording for the chips only. The key is what goes to the calls and the subtitle, so "30d" on the
 * chip reads "month" in the header.
 */
const WINDOWS = { week: '7d', month: '30d', '6m': '6mo', '1y': '1y' };

/** A module's listings in all cities: what became of them, and how they divide. */
export function ModuleCategoryDrill({ moduleKind: kind, onOpenModule, onBack }: DrillProps['modulecat']) {
  const [window, setWindow] = useState<WindowKey>('month');
  // Both calls share one report, so if either fails, both do. Their order matters: the subtitle
  // reads the total from `item[0]`, and the cards unpack the pair by position.
  const report = useSteadyReport([kind, window], () =>
    Promise.all([adminModuleCategoryBreakdown(kind, window), adminModuleFunnel(kind, window)]),
  );
  return (
    <DrillScreen
      title={`${kind} module`}
      subtitle={report.item ? `${report.item[0].total} listings · ${window}` : undefined}
      helpKey={`${kind}_module`}
      onBack={onBack}
      onRefresh={report.reload}
    >
      <WindowChips bleed labels={WINDOWS} value={window} onChange={setWindow} />
      <Loaded of={report}>
        {([{ total, top_categories, by_city }, funnel]) => (
          <>
            <FunnelCard {...funnel} />
            <Card title="Top categories">
              <PieByCity
                total={total}
                slices={top_categories.map(({ category, count }) => ({ name: category, count }))}
              />
            </Card>
            <Card title="Top cities">
              <PieByCity total={total} slices={by_city} />
            </Card>
          </>
        )}
      </Loaded>
      <Button label={`Open ${kind} hub (Modules section)`} onPress={() => onOpenModule(kind)} />
    </DrillScreen>
  );
}

/**
 * `views` of null drops the "Viewed" step, whereas 0 keeps it with a zero. Sell-through turns to
 * the success color at exactly 30, so 29 still shows as a warning. A lifespan of 0 leaves its line
 * out.
 */
const FunnelCard = ({ posted, views, converted, sell_through_pct, avg_lifespan_days }: ModuleFunnel) => (
  <Card title="Conversion funnel" helpKey="module_funnel">
    <Funnel
      steps={[
        { label: 'Posted', value: posted },
        ...(views === null ? [] : [{ label: 'Viewed', value: views }]),
        { label: 'Converted', value: converted },
      ]}
    />
    <AdminText>
      Sell-through:{' '}
      <AdminText weight={700} color={sell_through_pct >= 30 ? C.success : C.warning}>
        {sell_through_pct}%
      </AdminText>
    </AdminText>
    {avg_lifespan_days > 0 && <AdminText>Avg lifespan: {avg_lifespan_days}d</AdminText>}
  </Card>
);
