import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S, tone } from '@/design/theme/admin';
import { circulationReport } from '@/lib/api/admin/creditEconomy';
import { recordOf } from '../../drills/drillRecords';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { KpiCard, KpiGrid } from '../../kit/charts/KpiCard';
import { orDash, shortCredits } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { Press } from '../../kit/Press';
import { useReport } from '../../kit/useReport';
import type { PageProps } from '../../shell/pageProps';
import { runwayWarning } from './runway';

/** How credits circulated in the last month, whatever window the page above it shows. */
export function EconomyPanel({ requestDrill }: Pick<PageProps, 'requestDrill'>) {
  const report = useReport('circulation', circulationReport);
  const party = (role: string, id: string, handle: string | null) => (
    <Press grow onPress={() => requestDrill(recordOf({ id, handle }))}>
      <AdminText look="bodyStrong" lines={1}>{`@${orDash(handle)}`}</AdminText>
      <AdminText look="meta">{role}</AdminText>
    </Press>
  );

  return (
    <Loaded of={report} title="The economy could not load">
      {({ velocity_ratio, runway_days, avg_daily_mint_paise, edges }) => (
        <>
          <KpiGrid>
            <KpiCard
              label="NC velocity"
              value={`×${velocity_ratio.toFixed(2)}`}
              accent={tone(velocity_ratio >= 0.5 ? 'ok' : 'warn').fg}
              hint="Circulated ÷ balance"
              helpKey="nc_velocity"
            />
            <KpiCard
              label="Runway (days)"
              value={runway_days ?? '∞'}
              accent={tone(runwayWarning(runway_days) ?? 'ok').fg}
              hint={avg_daily_mint_paise ? `${shortCredits(avg_daily_mint_paise)} / day` : 'no recent mints'}
              helpKey="nc_runway"
            />
          </KpiGrid>
          <Card
            title="Top wallet edges (P2P)"
            sub="Biggest user-to-user flows in the last 30 days. Tap a user to drill in."
            helpKey="nc_top_edges"
          >
            {edges.length === 0 && <EmptyLine>No P2P flows in this window.</EmptyLine>}
            {edges.map((edge, place) => (
              <Row key={edge.from_user_id + edge.to_user_id} gap={S.sm}>
                <AdminText look="meta">{place + 1}</AdminText>
                {party('sender', edge.from_user_id, edge.from_handle)}
                <Icon name="arrow-forward" size={14} color={C.muted} />
                {party('recipient', edge.to_user_id, edge.to_handle)}
                <Stack align="flex-end">
                  <AdminText look="bodyStrong">{shortCredits(edge.amount_paise)}</AdminText>
                  <AdminText look="meta">{`${edge.tx_count} tx`}</AdminText>
                </Stack>
              </Row>
            ))}
          </Card>
        </>
      )}
    </Loaded>
  );
}
