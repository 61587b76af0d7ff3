/*
 * Shows where new signups come from and how each city is doing, from a single report that is
 * loaded once for the whole panel. Sources become slices of a chart, while campaigns and cities
 * become ruled lists. Rows keep the order in which the report delivers them, as nothing is sorted
 * here.
 */
import { acquisitionReport } from '@/lib/api/admin/peopleInsights';
import { EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { PieByCity } from '../../kit/charts/ShareBars';
import { shortCount, shortCredits } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';

/**
 * The cards treat missing data differently: without sources the first card stays and explains
 * itself, without campaigns their card is left out, and the city list falls back to its empty
 * label. Only the first 12 cities are shown, so the report's order decides which ones appear.
 */
export function AcquisitionPanel() {
  const report = useReport('acquisition', acquisitionReport);
  return (
    <Loaded of={report} title="Acquisition unavailable">
      {({ attribution: { total_signups, by_source, by_campaign }, cities }) => (
        <>
          <Card
            title="Where signups come from"
            sub={`${shortCount(total_signups)} new users · last 30d`}
            helpKey="attribution_summary"
          >
            {by_source.length ? (
              <PieByCity slices={by_source.map((row) => ({ name: row.source, count: row.count }))} />
            ) : (
              <EmptyLine>No attribution data yet. Wire capture_attribution() at signup.</EmptyLine>
            )}
          </Card>
          {by_campaign.length > 0 && (
            <Card title="Top campaigns" padded={false}>
              <RuledList rows={by_campaign.map((row) => ({ title: row.campaign, right: shortCount(row.count) }))} />
            </Card>
          )}
          <Card title="City P&L (last 30d)" helpKey="city_pnl" padded={false}>
            <RuledList
              emptyLabel="No revenue or active-user data yet."
              rows={cities.rows.slice(0, 12).map((city) => ({
                id: city.city_id,
                title: city.city_name,
                meta: `${shortCount(city.signups)} new · ${shortCount(city.active_users)} active`,
                right: shortCredits(city.revenue_paise),
              }))}
            />
          </Card>
        </>
      )}
    </Loaded>
  );
}
