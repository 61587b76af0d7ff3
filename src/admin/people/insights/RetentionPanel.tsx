/*
 * Reads one retention report and shows it as headline figures above a cohort grid. RetentionPanel
 * gives the report's state to Loaded, which calls the render function with the data, so the
 * figures are not touched before they exist. The matrix part is spread into Cohorts, which turns
 * its week count into columns and looks up each row's shares by column name. Cell draws headers,
 * figures and gaps alike, told apart by whether it gets words and a strength.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { C } from '@/design/theme/admin';
import { type CohortMatrix, retentionReport } from '@/lib/api/admin/peopleInsights';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { KpiCard, KpiGrid } from '../../kit/charts/KpiCard';
import { count, percent } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';

/**
 * The accents include their limits: a stickiness of 20 or an activation rate of 40 is already
 * success, while 19.9 or 39.9 is a warning.
 */
export function RetentionPanel() {
  const report = useReport('retention', retentionReport);
  return (
    <Loaded of={report} title="Retention unavailable">
      {({ matrix, stickiness, activation, lapsed }) => (
        <>
          <KpiGrid>
            <KpiCard
              label="Stickiness (DAU/MAU)"
              value={`${stickiness.dau_over_mau_pct}%`}
              accent={stickiness.dau_over_mau_pct >= 20 ? C.success : C.warning}
              hint={`DAU ${stickiness.dau} · MAU ${stickiness.mau}`}
              helpKey="stickiness_ratio"
            />
            <KpiCard
              label="Activation rate (24h)"
              value={`${activation.rate_pct}%`}
              accent={activation.rate_pct >= 40 ? C.success : C.warning}
              hint={`${activation.activated} / ${activation.cohort} this week`}
              helpKey="activation_rate"
            />
            <KpiCard
              label="Lapsed (>14d)"
              value={lapsed.total}
              accent={C.danger}
              hint="No event in last 14 days"
              helpKey="lapsed_users"
            />
          </KpiGrid>
          <Card title="Cohort retention" helpKey="cohort_retention">
            <AdminText look="meta">
              Rows = signup week (newest first). Columns = weeks since signup. Darker = better retention.
            </AdminText>
            {matrix.rows.length ? <Cohorts {...matrix} /> : <EmptyLine>Need user_events data to compute.</EmptyLine>}
          </Card>
        </>
      )}
    </Loaded>
  );
}

/** "2025-03-05" reads 5/3. */
const weekLabel = (date: string) => `${Number(date.slice(8, 10))}/${Number(date.slice(5, 7))}`;

/**
 * The week of signup counts as week 0, hence the extra column: weeks = 8 gives nine, w0 to w8.
 * These names are also the keys into a row's retention, so they stay lower case and are raised
 * just for the header.
 */
function Cohorts({ weeks, rows }: CohortMatrix) {
  const columns = Array.from({ length: weeks + 1 }, (_, week) => `w${week}`);
  return (
    <ScrollView horizontal tabIndex={0}>
      <Stack gap={1}>
        <Row gap={1}>
          <Cell words="cohort" width={44} />
          <Cell words="size" />
          {columns.map((column) => (
            <Cell key={column} words={column.toUpperCase()} />
          ))}
        </Row>
        {rows.map(({ cohort_week, cohort_size, retention }) => (
          <Row key={cohort_week} gap={1}>
            <Cell words={weekLabel(cohort_week)} width={44} />
            <Cell words={count(cohort_size)} />
            {columns.map((column) => {
              // A week without a figure is not the same as a week where nobody came back. An
              // undefined share leaves an empty cell, while 0 is still printed; testing for a
              // falsy share would merge the two. A share of 45 gets strength 0.45.
              const share = retention[column];
              return share === undefined ? (
                <Cell key={column} />
              ) : (
                <Cell key={column} words={percent(share, 0)} strength={share / 100} />
              );
            })}
          </Row>
        ))}
      </Stack>
    </ScrollView>
  );
}

/**
 * The colour is a layer of its own behind the text, so that its opacity does not fade the words as
 * well. Words without a strength, as in the headers, get opacity 0 and show no colour; a cell
 * without words shows the sunken colour in full.
 */
const Cell = ({ words, width = 32, strength = 0 }: { words?: string; width?: number; strength?: number }) => (
  <Stack center style={{ width, height: 22 }}>
    <Stack
      radius={4}
      background={words ? C.brand : C.surfaceSunken}
      style={[StyleSheet.absoluteFill, { opacity: words ? strength : 1 }]}
    />
    <AdminText fixed look="badge" size={9.5}>
      {words}
    </AdminText>
  </Stack>
);
