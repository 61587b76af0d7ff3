/*
 * Draws three cards about the last seven days, each from its own report. App speed goes through
 * SpeedTable, which lays out columns by hand with Cell; the other two cards use the ruled list. It
 * returns the cards without a scrolling container, so whoever shows it has to provide one.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S, tone } from '@/design/theme/admin';
import { adminBotSignups, adminEdgeFnErrors, appPerfPulse, type PerfPulseRow } from '@/lib/api/admin/systemHealth';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { percent, shortCount } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList, RuledRow } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import { fmtMs, toneAbove } from './measures';

/**
 * Names for the event keys that the speed report returns. A key missing here still gets its row,
 * under the raw key, so a new event shows up before it has a label.
 */
const SPEED_LABELS = new Map([
  ['cold_start', 'App start'],
  ['jobs_search', 'Job search'],
  ['workers_search', 'Worker search'],
  ['chat_send', 'Send a chat message'],
  ['upload', 'Photo / file upload'],
  ['feed_first_paint', 'Jobs feed (old metric)'],
]);

/** The last seven days: the speed on people's phones, failures of edge functions, and suspicious sign-ups. */
export function PerformancePanel() {
  // Three reports with a Loaded block each, so one that is slow or fails leaves the other two
  // cards readable.
  const speed = useReport([], appPerfPulse);
  const errors = useReport([], adminEdgeFnErrors);
  const signUps = useReport([], adminBotSignups);
  // The failure rate arrives as a percentage and is printed as it is, unlike the fail share in the
  // speed table, which is a fraction.
  return (
    <>
      <Card title="App speed (last 7d)" helpKey="app_speed">
        <Loaded of={speed}>{(rows) => <SpeedTable rows={rows} />}</Loaded>
      </Card>
      <Card padded={false} title="Edge Function errors (last 7d)" helpKey="edge_fn_errors">
        <Loaded of={errors}>
          {({ failure_rate_pct, failed, total_attempts, top_errors }) => (
            <>
              <RuledRow
                first
                row={{
                  title: 'Failure rate',
                  meta: `${shortCount(failed)} failed of ${shortCount(total_attempts)} total`,
                  tone: toneAbove(failure_rate_pct, 5, 10),
                  right: `${failure_rate_pct}%`,
                }}
              />
              <RuledList
                emptyLabel="No errors recorded."
                rows={top_errors.map(({ error, count }) => ({ title: error, right: `${shortCount(count)} ×` }))}
              />
            </>
          )}
        </Loaded>
      </Card>
      <Card padded={false} title="Suspicious signup IPs (last 7d)" helpKey="bot_signups">
        <Loaded of={signUps}>
          {({ rows }) => (
            <RuledList
              emptyLabel="No suspicious IPs flagged. (Need signup_attempts to populate from client.)"
              rows={rows.map((row) => ({
                title: row.ip,
                meta: `${row.attempts} attempts · ${row.distinct_users} users`,
              }))}
            />
          )}
        </Loaded>
      </Card>
    </>
  );
}

/**
 * One row for each event, with the median, the 90th percentile and the share that failed. Only the
 * last two are coloured by their value: the slow tail through toneAbove with 1500 and 3000
 * milliseconds, the failures by a fixed limit. A fail share of 0.08 is multiplied by 100, reads as
 * 8 percent and is red; 0.05 exactly stays in ink.
 */
function SpeedTable({ rows }: { rows: PerfPulseRow[] }) {
  // An empty report gets an explanation of where timings come from, instead of column heads with
  // nothing below.
  if (rows.length === 0)
    return (
      <EmptyLine>
        No timings yet. They arrive from app versions with src/lib/perf, from people who allowed analytics.
      </EmptyLine>
    );
  // The head row is built like the data rows, a growing first column and three Cells with the same
  // gap, and that keeps the heads above their numbers. A column added to one must be added to the
  // other.
  return (
    <>
      <Row gap={S.xs}>
        <AdminText grow look="micro">
          Moment
        </AdminText>
        {['p50', 'p90', 'Failed'].map((head) => (
          <Cell key={head} text={head} color={C.faint} />
        ))}
      </Row>
      {rows.map(({ event_key, samples, p50_ms, p90_ms, fail_share }) => (
        <Row key={event_key} gap={S.xs}>
          <Stack grow>
            <AdminText look="bodyStrong" lines={2}>
              {SPEED_LABELS.get(event_key) ?? event_key}
            </AdminText>
            <AdminText look="meta">{shortCount(samples)} timings</AdminText>
          </Stack>
          <Cell text={fmtMs(p50_ms)} />
          <Cell text={fmtMs(p90_ms)} color={tone(toneAbove(p90_ms, 1500, 3000)).fg} />
          <Cell text={percent(fail_share * 100, 0)} color={fail_share > 0.05 ? C.danger : C.ink} />
        </Row>
      ))}
    </>
  );
}

/**
 * The fixed width makes the columns line up, since each row is laid out on its own; tabular digits
 * keep the numbers even from row to row. Longer texts than the present ones need a wider cell.
 */
const Cell = ({ text, color = C.ink }: { text: string; color?: string }) => (
  <AdminText tabular weight={600} align="right" color={color} style={{ width: 54 }}>
    {text}
  </AdminText>
);
