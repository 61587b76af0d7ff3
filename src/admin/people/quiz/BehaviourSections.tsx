/*
 * Draws two sections of the quiz insights: how people connect and message, and how their credits
 * are spread. Both take a report's fields directly as props and pass them to shared charts and
 * tables without loading anything. Finances shows the same kind of table three times, split by
 * income, age and area, so SegmentFinTable does that work and is told which key holds the
 * segment's name.
 */
import { S } from '@/design/theme/admin';
import type { FinancialBehavior, FinSegmentRow, UserInteractionStats } from '@/lib/api/admin/quizInsights';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { MiniTable } from '../../kit/charts/MiniTable';
import { StatGrid } from '../../kit/charts/StatGrid';
import { Facts } from '../../kit/Facts';
import { Bars, TrendBars } from './insightParts';

/**
 * The connectors card is left out when nobody is listed, while the figures and the trend are drawn
 * in any case.
 */
export const Interactions = ({ friendships, messages, messages_trend, top_connectors }: UserInteractionStats) => (
  <>
    <StatGrid
      stats={[
        { label: 'Friend requests', value: friendships.requests, hint: `${friendships.accepted} accepted` },
        { label: 'Active friendships', value: friendships.total_active, hint: 'all time' },
        { label: 'Friend chats', value: messages.friend, hint: 'messages' },
        { label: 'Hire chats', value: messages.hire, hint: 'messages' },
        { label: 'Marketplace', value: messages.marketplace, hint: 'messages' },
        { label: 'Rental chats', value: messages.rental, hint: 'messages' },
      ]}
    />
    <TrendBars title="ALL MESSAGES — TREND" data={messages_trend} valueKey="count" />
    {top_connectors.length > 0 && (
      <Card title="Top connectors" padded={false}>
        <Facts rows={top_connectors.map((one) => [`@${one.handle}`, `${one.accepted_friends} friends`])} />
      </Card>
    )}
  </>
);

export const Finances = (report: FinancialBehavior) => (
  <>
    <Card title="Wallet balance distribution (NC)">
      <Bars bars={report.balance_histogram.map(({ bucket, users }) => ({ label: bucket, value: users }))} />
    </Card>
    <SegmentFinTable title="By income bracket" rows={report.by_income_bracket} labelKey="bracket" />
    <SegmentFinTable title="By age band" rows={report.by_age_band} labelKey="age_band" />
    <SegmentFinTable title="By geo type (urban / semi-urban / rural)" rows={report.by_geo_type} labelKey="geo_type" />
  </>
);

/**
 * The order must match the cells in SegmentFinTable, since they are paired by position: segment,
 * users, then balance, spend and earnings. The const on align keeps its type at 'right' instead of
 * a plain string.
 */
const COLUMNS = [
  { label: 'Segment', flex: 2, wrap: true },
  { label: 'Users', align: 'right' as const },
  { label: 'Avg bal', align: 'right' as const, flex: 1.4 },
  ...['Spend', 'Earn'].map((label) => ({ label, align: 'right' as const })),
];
/**
 * The stored amounts are hundredths of a credit. 12345 becomes 123 and 150 becomes 2, so anything
 * under 50 shows as 0.
 */
const wholeCredits = (hundredths: number) => Math.round(hundredths / 100);

/**
 * Label ties the two props together: with labelKey "age_band" the rows must be of the kind that
 * has an age_band, so a mismatched pair does not compile.
 */
type TableProps<Label extends string> = { title: string; rows: FinSegmentRow<Label>[]; labelKey: Label };

function SegmentFinTable<Label extends string>({ title, rows, labelKey }: TableProps<Label>) {
  // Without rows the whole card goes, title and footnote included, and the other tables close up
  // around it.
  if (rows.length === 0) return null;
  return (
    <Card title={title} padded={false}>
      <MiniTable
        cols={COLUMNS}
        rows={rows.map((row) => ({
          cells: [
            row[labelKey],
            row.users,
            ...[row.avg_balance_paise, row.spend_paise, row.earn_paise].map(wholeCredits),
          ],
        }))}
      />
      <AdminText look="small" style={{ padding: S.xl }}>
        Amounts in NC. "unknown" shrinks as users answer AGE_BAND / GEO_TYPE / income questions.
      </AdminText>
    </Card>
  );
}
