/*
 * Loads the figures of one offer and lays them out as a summary, four counters, three rates and a
 * table by day. One report supplies everything, so a refresh renews all the cards together.
 * Nothing here writes to the offer.
 */
import { C } from '@/design/theme/admin';
import { adminOfferDashboard } from '@/lib/api/admin/homeOffers';
import { DrillScreen } from '../../drills/DrillScreen';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { KpiCard, KpiGrid } from '../../kit/charts/KpiCard';
import { MiniTable } from '../../kit/charts/MiniTable';
import { Facts } from '../../kit/Facts';
import { percent } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { fmtDate, fmtNum } from '../formats';

/**
 * The order has to match the cells built for each row below: day, views, clicks, redemptions. The
 * const on 'right' keeps it a literal type, where a plain string would be widened.
 */
const DAILY = [{ label: 'day' }, ...['views', 'clicks', 'redeem'].map((label) => ({ label, align: 'right' as const }))];

/** How many people saw, clicked and redeemed an offer. */
export function OfferDashboardView({ offerId, onBack }: { offerId: string; onBack(): void }) {
  // The offer's id is the report's key, and the same id goes into the request.
  const report = useReport(offerId, () => adminOfferDashboard(offerId));
  // The rates arrive as fractions and are multiplied by 100 before formatting, so 0.25 reaches
  // percent as 25. The table takes the first 14 entries in the order received, without sorting,
  // and its card is left out when there are none. Each row is keyed by its day, so a day should
  // occur once.
  return (
    <DrillScreen title="Offer Dashboard" onBack={onBack} onRefresh={report.reload}>
      <Loaded of={report} missing="No data.">
        {({ offer, metrics, daily }) => (
          <>
            <Card title={offer.title} note={offer.status.toUpperCase()}>
              <AdminText lines={3}>{offer.body}</AdminText>
              <AdminText look="small">{`${fmtDate(offer.valid_from)} → ${fmtDate(offer.valid_until)}`}</AdminText>
            </Card>
            <KpiGrid>
              <KpiCard label="Audience" value={fmtNum(metrics.audience_count)} accent={C.info} />
              <KpiCard label="Views" value={fmtNum(metrics.views)} accent={C.purple} />
              <KpiCard label="Clicks" value={fmtNum(metrics.clicks)} accent={C.brand} />
              <KpiCard label="Redemptions" value={fmtNum(metrics.redemptions)} accent={C.success} />
            </KpiGrid>
            <Card title="Conversion rates" padded={false}>
              <Facts
                rows={[
                  ['View → Click', percent(metrics.click_through_rate * 100)],
                  ['Click → Redeem', percent(metrics.redemption_rate * 100)],
                  ['Audience → View', percent(metrics.audience_view_rate * 100)],
                ]}
              />
            </Card>
            {daily.length > 0 && (
              <Card title="Daily activity" padded={false}>
                <MiniTable
                  cols={DAILY}
                  rows={daily.slice(0, 14).map(({ day, views, clicks, redemptions }) => ({
                    key: day,
                    cells: [fmtDate(day), fmtNum(views), fmtNum(clicks), fmtNum(redemptions)],
                  }))}
                />
              </Card>
            )}
          </>
        )}
      </Loaded>
    </DrillScreen>
  );
}
