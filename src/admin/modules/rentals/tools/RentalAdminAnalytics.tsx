/*
 * Lists a fixed set of analytics views, each as a row that unfolds into a table. At most one is
 * unfolded at a time. Every card loads its view even while folded, because the row shows the
 * number of results. Refreshing raises a round number that is passed to all the cards, and each
 * uses it as part of its load key.
 */
import { useState } from 'react';
import { type AnalyticsView, loadAnalyticsView } from '@/lib/api/admin/rentalTools';
import { Card } from '../../../kit/Card';
import { MiniTable } from '../../../kit/charts/MiniTable';
import { Loaded } from '../../../kit/Loaded';
import { RuledRow } from '../../../kit/RuledList';
import { useReport } from '../../../kit/useReport';
import { ToolHeader } from '../toolParts';

/**
 * cols is a list of row keys separated by single spaces. Each key is also the column's heading, so
 * it must match the field name in the loaded rows.
 */
type View = { v: AnalyticsView; label: string; cols: string };

const RENTAL_ANALYTICS_VIEWS: View[] = [
  {
    v: 'v_rental_top_categories_30d',
    label: 'Top categories (30d)',
    cols: 'category impressions taps unlocks requests bookings',
  },
  {
    v: 'v_rental_funnel_per_category_30d',
    label: 'Conversion funnel (30d)',
    cols: 'category imp taps unl req bk imp_to_tap_pct tap_to_unlock_pct unlock_to_request_pct request_to_booking_pct',
  },
  {
    v: 'v_rental_top_searches_no_match_30d',
    label: 'Searches with no match (30d)',
    cols: 'query searches no_match_count no_match_pct',
  },
  {
    v: 'v_rental_repeat_renter_90d',
    label: 'Repeat renters (90d)',
    cols: 'city_id unique_renters repeat_renters repeat_pct',
  },
  { v: 'v_rental_dispute_rate_90d', label: 'Dispute rate (90d)', cols: 'category bookings disputes dispute_rate_pct' },
  {
    v: 'v_rental_time_to_first_msg_30d',
    label: 'Time to first chat msg (30d)',
    cols: 'requests_with_msg requests_no_msg avg_seconds_to_first_msg median_seconds_to_first_msg',
  },
];

export function RentalAdminAnalytics() {
  // Holds the name of the unfolded view; null means that all are folded, which happens when the
  // open one is pressed again.
  const [expanded, expand] = useState<AnalyticsView | null>('v_rental_top_categories_30d');
  // The number has no meaning beyond being different from the one before.
  const [round, setRound] = useState(0);
  return (
    <>
      <ToolHeader title="Rentals analytics" onRefresh={() => setRound(round + 1)} />
      {RENTAL_ANALYTICS_VIEWS.map((view) => (
        <ViewCard
          key={view.v}
          {...view}
          round={round}
          isOpen={expanded === view.v}
          onPress={() => expand(expanded === view.v ? null : view.v)}
        />
      ))}
    </>
  );
}

function ViewCard({
  v,
  label,
  cols,
  round,
  isOpen,
  onPress,
}: View & { round: number; isOpen: boolean; onPress(): void }) {
  // The loader does not use round; it is in the key so that a refresh loads the same view again.
  const table = useReport([v, round], () => loadAnalyticsView(v));
  // The first column holds names, the others numbers.
  const columns = cols
    .split(' ')
    .map((key, nth) => ({ key, label: key, flex: Math.max(nth ? 90 : 150, key.length * 9) }));
  // The row's right side reads "Failed" on an error, "…" until rows arrive and then their count,
  // so an empty view shows 0. A column's width is 9 per character, but at least 150 for the first
  // and 90 for the others: 'request_to_booking_pct' with 22 characters gets 198, 'taps' gets 90.
  // Their sum is the table's minimum width, 609 for the top categories.
  return (
    <Card padded={false}>
      <RuledRow
        first
        row={{ id: v, title: label, right: table.error ? 'Failed' : String(table.item?.length ?? '…'), onPress }}
      />
      {isOpen && (
        <Loaded of={table}>
          {(rows) => (
            <MiniTable
              cols={columns}
              rows={rows}
              minWidth={columns.reduce((width, { flex }) => width + flex, 0)}
              emptyLabel="No data yet — events fire as users use the app."
            />
          )}
        </Loaded>
      )}
    </Card>
  );
}
