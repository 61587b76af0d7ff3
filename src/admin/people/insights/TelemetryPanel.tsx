/*
 * Shows what people search for, filter by and page through, and how far they get in onboarding,
 * from a single report. Loaded passes the report's five parts to the render function, and each
 * part fills one card. Four of them are mapped to rows for RuledList, which is also given the
 * words for an empty list. The funnel has no such label here, so its card checks for rows itself.
 */
import { C } from '@/design/theme/admin';
import { telemetryReport } from '@/lib/api/admin/peopleInsights';
import { EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Funnel } from '../../kit/charts/Funnel';
import { shortCount } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';

/**
 * The part of a row that searches and filters share. The caller passes the title because the rows
 * keep it under different names, query or filter_key. The result is spread into a new object where
 * a list adds more, such as a tag or a tone.
 */
const counted = (title: string, row: { module: string; count: number }) => ({
  title,
  meta: row.module,
  right: `${shortCount(row.count)} ×`,
});

/**
 * A search is marked bad when more than half of its runs found nothing: 50% stays neutral, 51%
 * does not. Paging rows have no count to show, so they are built without counted. The funnel's
 * steps keep the order in which the report lists them.
 */
export function TelemetryPanel() {
  const report = useReport('telemetry', telemetryReport);
  return (
    <Loaded of={report} title="Telemetry unavailable">
      {({ searches, fruitless, filters, paging, onboarding }) => (
        <>
          <Card title="Top searches" helpKey="top_searches" padded={false}>
            <RuledList
              emptyLabel="No search activity tracked yet. Hook trackSearch() into your search bars."
              rows={searches.rows.map((row) => ({
                ...counted(`"${row.query}"`, row),
                tag: `${row.zero_result_pct}% ∅`,
                tagTone: row.zero_result_pct > 50 ? 'bad' : 'neutral',
              }))}
            />
          </Card>
          <Card title="Zero-result searches" helpKey="zero_result_searches" padded={false}>
            <RuledList
              emptyLabel="No zero-result searches recorded. (Or no search data yet.)"
              rows={fruitless.rows.map((row) => ({ ...counted(`"${row.query}"`, row), tone: 'bad' }))}
            />
          </Card>
          <Card title="Top filters used" helpKey="top_filters" padded={false}>
            <RuledList
              emptyLabel="No filter usage tracked yet."
              rows={filters.rows.map((row) => counted(row.filter_key, row))}
            />
          </Card>
          <Card title="Pagination depth" helpKey="pagination_depth" padded={false}>
            <RuledList
              emptyLabel="No pagination tracked yet."
              rows={paging.rows.map((row) => ({
                title: row.module,
                meta: `P2 ${row.p2_pct}% · P3 ${row.p3_pct}% · P5 ${row.p5_pct}%`,
              }))}
            />
          </Card>
          <Card title="Onboarding funnel" helpKey="onboarding_funnel">
            {onboarding.rows.length ? (
              <Funnel
                color={C.info}
                steps={onboarding.rows.map(({ step, users }) => ({ label: step, value: users }))}
              />
            ) : (
              <EmptyLine>No onboarding events tracked yet. Wire trackOnboarding() into the wizard steps.</EmptyLine>
            )}
          </Card>
        </>
      )}
    </Loaded>
  );
}
