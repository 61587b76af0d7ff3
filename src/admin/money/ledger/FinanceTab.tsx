import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S, SHARE_COLOURS, tone } from '@/design/theme/admin';
import { financeReport } from '@/lib/api/admin/creditEconomy';
import type { TopUser } from '@/lib/api/admin/peopleInsights';
import { recordOf } from '../../drills/drillRecords';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { Chip } from '../../kit/Chip';
import { KpiCard, KpiGrid } from '../../kit/charts/KpiCard';
import { SegmentedBar } from '../../kit/charts/ShareBars';
import { orDash, shortCredits } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { RuledList } from '../../kit/RuledList';
import { SectionHeader } from '../../kit/SectionHeader';
import { useSteadyReport } from '../../kit/useSteadyReport';
import type { PageProps } from '../../shell/pageProps';
import { EconomyPanel } from './EconomyPanel';
import { runwayDays, runwayHealth, runwayWarning } from './runway';

const FINANCE_WINDOWS = [
  { days: 7, label: '7 days' },
  { days: 30, label: '30 days' },
  { days: 90, label: '90 days' },
  { days: 180, label: '6 mo' },
  { days: 365, label: '1 yr' },
];

export function FinanceTab({ requestDrill }: PageProps) {
  const [days, setDays] = useState(30);
  const report = useSteadyReport(days, () => financeReport(days));
  const held = report.item;
  const runway = held && runwayDays(held.totals.system_balance, held.totals.minted, held.days);
  const warning = runwayWarning(runway);
  const openBalance = () => requestDrill({ kind: 'txlist', direction: 'all' });
  const openLog = () => requestDrill({ kind: 'txlist', direction: 'every' });
  const openUser = (user: TopUser) => requestDrill(recordOf(user));

  return (
    <>
      <SectionHeader
        title="Finance"
        subtitle={`NC economy · ${FINANCE_WINDOWS.find((window) => window.days === days)?.label}`}
        healthScore={held && runwayHealth(runway)}
        rightSlot={<HelpButton metricKey="nc_circulated_window" />}
      />
      <Page onRefresh={report.reload}>
        <Card title="Time window:" helpKey="finance_window">
          <Row wrap gap={S.sm}>
            {FINANCE_WINDOWS.map((window) => (
              <Chip
                key={window.days}
                label={window.label}
                active={window.days === days}
                onPress={() => setDays(window.days)}
              />
            ))}
          </Row>
        </Card>
        <Loaded of={report} title="Finance could not load">
          {({ totals, by_source, earners, spenders }) => (
            <>
              <KpiGrid>
                <KpiCard label="Minted in window" value={shortCredits(totals.minted)} helpKey="nc_minted_window" />
                <KpiCard label="Circulated" value={shortCredits(totals.circulated)} helpKey="nc_circulated_window" />
                <KpiCard
                  label="Net flow"
                  value={shortCredits(totals.minted - totals.spent)}
                  hint="Mints − burns"
                  helpKey="nc_net_flow"
                />
                <KpiCard
                  label="System balance"
                  value={shortCredits(totals.system_balance)}
                  accent={warning ? tone(warning).fg : C.brand}
                  hint={runway === null ? undefined : `~${runway}d runway`}
                  helpKey="system_balance"
                  onPress={openBalance}
                />
              </KpiGrid>
              <Card title="NC by source" sub="The eight largest types of move." helpKey="nc_by_source">
                {by_source.length === 0 ? (
                  <EmptyLine>No NC movement in this window yet.</EmptyLine>
                ) : (
                  <SegmentedBar
                    formatter={(value) => shortCredits(value)}
                    segments={by_source.slice(0, 8).map(({ source, amount }, place) => ({
                      label: source,
                      value: amount,
                      color: SHARE_COLOURS[place % SHARE_COLOURS.length],
                    }))}
                  />
                )}
              </Card>
              <UserList positive title="Top earners" helpKey="top_earners" rows={earners} onUserPress={openUser} />
              <UserList title="Top spenders" helpKey="top_spenders" rows={spenders} onUserPress={openUser} />
            </>
          )}
        </Loaded>
        <EconomyPanel requestDrill={requestDrill} />
        <Button label="Open full transaction log" icon="receipt-outline" iconRight="arrow-forward" onPress={openLog} />
        <AdminText look="meta" align="center">
          The full log has a date range picker, a city filter and every move.
        </AdminText>
      </Page>
    </>
  );
}

type ListProps = {
  title: string;
  helpKey: string;
  rows: TopUser[];
  positive?: boolean;
  onUserPress(user: TopUser): void;
};

function UserList({ rows, positive, onUserPress, ...card }: ListProps) {
  return (
    <Card {...card} sub="Tap a user to see their full NC log." padded={false}>
      <RuledList
        emptyLabel="No data."
        rows={rows.map((user, place) => ({
          id: user.user_id,
          left: <AdminText look="meta">{place + 1}</AdminText>,
          title: `@${user.handle ?? 'anonymous'}`,
          meta: orDash(user.city),
          right: (
            <AdminText look="bodyStrong" color={tone(positive ? 'ok' : 'bad').fg}>
              {(positive ? '+' : '−') + shortCredits(user.amount)}
            </AdminText>
          ),
          onPress: () => onUserPress(user),
        }))}
      />
    </Card>
  );
}
