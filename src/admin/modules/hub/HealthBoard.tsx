/*
 * Compares the modules' health over a chosen time window, with one card for each module. The
 * report is loaded for that window and feeds both the header, which sums it up, and the cards
 * below. Pressing a card asks the shell for a drill into that module. The header is drawn outside
 * `Loaded`, so it has to cope with a report that isn't there yet.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminModuleHealth, type ModuleHealthRow } from '@/lib/api/admin/moduleHealth';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Figures } from '../../kit/Figures';
import { dotted, shortCount, signedPercent } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { HelpedLabel } from '../../kit/help/HelpedLabel';
import { IconTile } from '../../kit/IconTile';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { HealthPill, SectionHeader } from '../../kit/SectionHeader';
import { useSteadyReport } from '../../kit/useSteadyReport';
import { WindowChips } from '../../kit/WindowChips';
import { spanOf, type WindowKey } from '../../kit/windows';
import type { PageProps } from '../../shell/pageProps';
import { moduleByKind } from '../registry';
import { backlogColor, trendOf } from './healthFigures';

/**
 * The labels of the windows for the chips, and also the wording of the subtitle. The window chosen
 * at the start has to be among them, or the subtitle would read "undefined window".
 */
const HEALTH_WINDOWS: Partial<Record<WindowKey, string>> = { week: '7d', month: '30d', '6m': '6mo', '1y': '1y' };
/**
 * Each label with the key of its help text, drawn in this order. The labels are the same as those
 * of the figures in `ModuleRow`, which they explain.
 */
const LEGEND = {
  Volume: 'module_volume',
  Delta: 'module_delta',
  Conversions: 'module_conversions',
  Backlog: 'module_backlog',
};

/** The modules side by side, over all cities. The worst of them sets the overall health. */
export function HealthBoard({ requestDrill }: PageProps) {
  // Within this component the name hides the browser's global `window`.
  const [window, setWindow] = useState<WindowKey>('month');
  // The window is passed on its own and also used by the loader; both have to name the same one,
  // so that the report fits the chip.
  const report = useSteadyReport(window, () => adminModuleHealth(null, spanOf(window)));
  // Undefined until a report is there, and then the header gets no score and no count. Once
  // loaded, the lowest score counts: 82, 64 and 91 give 64. The 100 in `Math.min` is what an empty
  // list gives, where the result would otherwise be Infinity.
  const modules = report.item?.modules;
  return (
    <>
      <SectionHeader
        title="Module health"
        accent={C.info}
        healthScore={modules && Math.min(100, ...modules.map(({ score }) => score))}
        subtitle={dotted(modules && `${modules.length} modules`, `${HEALTH_WINDOWS[window]} window`)}
        rightSlot={<HelpButton metricKey="module_health_score" />}
      />
      <Page onRefresh={report.reload}>
        <Stack>
          <HelpedLabel label="Time window:" helpKey="module_window" />
          <WindowChips bleed labels={HEALTH_WINDOWS} value={window} onChange={setWindow} />
        </Stack>
        <Row wrap gap={S.sm} justify="space-between">
          {Object.entries(LEGEND).map(([label, helpKey]) => (
            <HelpedLabel key={label} label={label} helpKey={helpKey} />
          ))}
        </Row>
        <Loaded of={report} title="Module health unavailable">
          {(loaded) =>
            loaded.modules.length ? (
              loaded.modules.map((health) => (
                <ModuleRow
                  key={health.module}
                  health={health}
                  onPress={() => requestDrill({ kind: 'modulecat', module: health.module })}
                />
              ))
            ) : (
              <EmptyLine>No module activity in this range.</EmptyLine>
            )
          }
        </Loaded>
        <AdminText look="meta" lineHeight={16}>
          Tip: tap any module to see its top categories (e.g. which job categories users post most), top cities, and
          daily trend. Then tap the CTA at the bottom of the drill to jump to the module's full hub in Modules for
          moderation + offers.
        </AdminText>
      </Page>
    </>
  );
}

/**
 * One module's card: its name and score above, and four figures below.
 */
function ModuleRow({ health, onPress }: { health: ModuleHealthRow; onPress(): void }) {
  // A module that the registry doesn't know still gets a card, under its raw id and with a neutral
  // icon and colour. The defaults work field by field, so an entry that lacks only an icon keeps
  // its label. The colour should be a six-digit hex value, as the tile's fill appends `1A` to it
  // as alpha, about a tenth.
  const { label = health.module, icon = 'ellipse', color = C.muted } = moduleByKind(health.module) ?? {};
  return (
    <Card onPress={onPress}>
      <Row gap={S.md}>
        <IconTile icon={icon} color={color} fill={`${color}1A`} />
        <AdminText grow look="cardTitle">
          {label}
        </AdminText>
        <HealthPill score={health.score} />
        <Icon name="chevron-forward" size={16} color={C.chevron} />
      </Row>
      <Figures
        columns={2}
        figures={[
          { label: 'Volume', value: shortCount(health.count) },
          { label: 'Delta', value: signedPercent(health.delta_pct), ...trendOf(health.delta_pct) },
          { label: 'Conversions', value: shortCount(health.conversions) },
          { label: 'Backlog', value: shortCount(health.backlog), color: backlogColor(health.backlog) },
        ]}
      />
    </Card>
  );
}
