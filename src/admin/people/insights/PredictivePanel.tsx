/*
 * Shows the predictive side of the user insights: automatic segments as a bar, the people most
 * likely to leave, and those with the highest projected value. One report supplies all three
 * cards, and each handles its own empty case. The two lists of people share a helper for identity
 * and press, then add their own rank and details. Order and scores come from the report; only
 * colours, labels and the age of the last event are worked out here.
 */
import { C, type Tone } from '@/design/theme/admin';
import { predictiveReport } from '@/lib/api/admin/peopleInsights';
import { rightNow } from '@/lib/clock';
import { recordOf } from '../../drills/drillRecords';
import { EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { SegmentedBar } from '../../kit/charts/ShareBars';
import { orDash, shortCount, shortCredits } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import type { PageProps } from '../../shell/pageProps';
import { Rank } from './Rank';

/**
 * Keyed by the segment names in the report. The type accepts any string, so a segment without an
 * entry compiles and gets undefined as its colour; a new segment needs a line here.
 */
const SEGMENT_COLORS: Record<string, string> = {
  champion: C.success,
  engaged: C.info,
  growing: C.brand,
  at_risk: C.warning,
  dormant: C.danger,
};

/**
 * The bounds are exclusive: 41 is bad, 40 and 21 are warn, and 20 is neutral.
 */
function riskTone(score: number): Tone {
  if (score > 40) return 'bad';
  return score > 20 ? 'warn' : 'neutral';
}

/**
 * Counts full spans of 24 hours (86,400,000 ms), not calendar days. An event 47 hours ago gives
 * 1.96, floored to "1d ago", and one 23 hours ago gives "today" even if it fell on yesterday's
 * date. A moment slightly in the future comes out negative and also reads "today".
 */
function daysAgo(moment: string) {
  const days = Math.floor((rightNow() - Date.parse(moment)) / 86_400_000);
  return days > 0 ? `${days}d ago` : 'today';
}

export function PredictivePanel({ requestDrill }: Pick<PageProps, 'requestDrill'>) {
  const report = useReport('predictions', predictiveReport);
  // Holds what both lists have in common. Its parameter asks only for the two fields used here, so
  // churn rows and value rows both fit. The result is spread first in each row, so a field added
  // after it with the same name would win.
  const rowOf = (person: { user_id: string; handle: string | null }) => ({
    id: person.user_id,
    title: `@${person.handle || 'anonymous'}`,
    onPress: () => requestDrill(recordOf(person)),
  });
  // The rank badge means different things in the two lists: under churn it holds the risk score,
  // coloured by riskTone, and under projected LTV it holds the place, starting at 1.
  return (
    <Loaded of={report} title="Predictions unavailable">
      {({ segments, churn, value }) => (
        <>
          <Card title="Auto segments" helpKey="auto_segments">
            {segments.rows.length ? (
              <SegmentedBar
                segments={segments.rows.map((row) => ({
                  label: row.segment,
                  value: row.count,
                  color: SEGMENT_COLORS[row.segment],
                }))}
                formatter={shortCount}
              />
            ) : (
              <EmptyLine>No segment data yet.</EmptyLine>
            )}
          </Card>
          <Card title="Top churn risk" helpKey="churn_risk" padded={false}>
            <RuledList
              emptyLabel="No risk data yet."
              rows={churn.rows.map((person) => ({
                ...rowOf(person),
                left: <Rank value={person.risk_score} tone={riskTone(person.risk_score)} />,
                meta: `${orDash(person.city_name)} · ${person.events_30d} ev/30d · last ${daysAgo(person.last_event)}`,
              }))}
            />
          </Card>
          <Card title="Top projected LTV" helpKey="ltv_top" padded={false}>
            <RuledList
              emptyLabel="No earner data yet."
              rows={value.rows.map((person, index) => ({
                ...rowOf(person),
                left: <Rank value={index + 1} />,
                meta: `${orDash(person.city_name)} · ${person.tenure_days}d tenure`,
                right: shortCredits(person.projected_ltv_paise),
                rightSub: 'per year',
              }))}
            />
          </Card>
        </>
      )}
    </Loaded>
  );
}
