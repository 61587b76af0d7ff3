/*
 * Shows one snapshot of the backend's condition, followed by the performance figures. The snapshot
 * is loaded once and spread into Services, which draws an accordion of three areas, and
 * TroubledJobs, which names the jobs in trouble. PerformancePanel sits outside the Loaded block
 * and fetches its own data, so it does not wait for the snapshot. Stat draws the single figures
 * and decides when one turns red.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { adminSystemHealth, type SystemHealthSnapshot } from '@/lib/api/admin/systemHealth';
import { Accordion } from '../../kit/Accordion';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { dateLabel, shortCount } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { RuledList } from '../../kit/RuledList';
import { SectionHeader } from '../../kit/SectionHeader';
import { useReport } from '../../kit/useReport';
import { statusToScore } from './measures';
import { PerformancePanel } from './PerformancePanel';

export function HealthTab() {
  // The header score needs an item and no error, so a snapshot left over from before a failed
  // reload no longer yields a score. The page's refresh asks for this report again; the
  // performance panel has reports of its own.
  const health = useReport([], adminSystemHealth);
  return (
    <Stack grow>
      <SectionHeader
        title="System health"
        subtitle={`Snapshot · ${dateLabel(health.item?.as_of, 'time')}`}
        healthScore={health.item && !health.error ? statusToScore(health.item.overall_status) : null}
        rightSlot={<HelpButton metricKey="ops_overview" size={16} />}
      />
      <Page onRefresh={health.reload}>
        <Loaded of={health}>
          {(snapshot) => (
            <>
              <Services {...snapshot} />
              <TroubledJobs {...snapshot} />
            </>
          )}
        </Loaded>
        <PerformancePanel />
      </Page>
    </Stack>
  );
}

/**
 * The push queue's colour is decided by dead letters first, then by the backlog: 51 dead letters
 * give danger even with nothing pending, 50 with 201 pending give warning, and 50 with 200 stay
 * green. The push panel is the one open at the start. Limits for the accents and for the figures
 * inside are written separately, so changing one of them, such as the 50 for dead letters, means
 * changing the other to keep both in step.
 */
function Services({ edge_function: edge, push_queue: push, database }: SystemHealthSnapshot) {
  // Feeds the subtitle, the accent and the figure. Both colour checks use more than 30 seconds, so
  // 30 is still fine and 31 is red.
  const longest = database.longest_running_query_seconds;
  return (
    <Accordion
      initialKey="push"
      items={[
        {
          key: 'edge',
          label: 'Edge Function',
          icon: 'flash',
          accent: edge.status === 'warn' ? C.warning : C.success,
          subtitle: `${shortCount(edge.due_in_queue)} due now · ${shortCount(edge.recent_failures_24h)} failures (24h)`,
          badge: edge.status,
          content: (
            <>
              <Help metricKey="ops_edge_function" />
              <Stat label="Due in queue (next-pick)" value={edge.due_in_queue} />
              <Stat label="Failures last 24h" value={edge.recent_failures_24h} badAbove={50} />
              <AdminText look="small">
                The Edge Function runs every minute via pg_cron + on each new queue insert.
              </AdminText>
            </>
          ),
        },
        {
          key: 'push',
          label: 'Push queue',
          icon: 'paper-plane',
          accent: push.dlq > 50 ? C.danger : push.pending > 200 ? C.warning : C.success,
          subtitle: `${shortCount(push.pending)} pending · ${shortCount(push.dlq)} DLQ`,
          badge: shortCount(push.pending),
          content: (
            <>
              <Help metricKey="ops_push_queue" />
              <Stat label="Pending" value={push.pending} />
              <Stat label="Currently retrying" value={push.retry} badAbove={50} />
              <Stat label="Failed (last 7d)" value={push.failed} />
              <Stat label="Dead-letter (DLQ)" value={push.dlq} badAbove={50} />
              <Stat label="Oldest pending age" value={push.oldest_pending_age_h} write={(h) => `${h} h`} badAbove={1} />
            </>
          ),
        },
        {
          key: 'db',
          label: 'Database',
          icon: 'server',
          accent: longest > 30 ? C.danger : C.success,
          subtitle: `${shortCount(database.active_connections)} active · ${longest}s longest`,
          content: (
            <>
              <Help metricKey="ops_db" />
              <Stat label="Active connections" value={database.active_connections} />
              <Stat label="Longest query (s)" value={longest} write={String} badAbove={30} />
              <AdminText look="bodyStrong">Table sizes</AdminText>
              {database.table_sizes.map(({ name, est_rows, size_pretty }) => (
                <Stat
                  key={name}
                  label={name}
                  value={est_rows}
                  write={(rows) => `${shortCount(rows)} rows · ${size_pretty}`}
                />
              ))}
            </>
          ),
        },
      ]}
    />
  );
}

/** Why the status is not "Good", where a job is the cause. */
function TroubledJobs({ troubled_jobs }: SystemHealthSnapshot) {
  // Without troubled jobs there is no card at all, rather than an empty one.
  if (troubled_jobs.length === 0) return null;
  // The note counts every job while the list stops at eight: 12 jobs show a 12 above 8 rows. A job
  // with an error shows its text in the bad tone; one without is taken as overdue and gets the
  // warning tone.
  return (
    <Card padded={false} title="Failed or overdue jobs" note={String(troubled_jobs.length)} noteTone="warn">
      <RuledList
        rows={troubled_jobs
          .slice(0, 8)
          .map(({ name, error }) => ({ title: name, meta: error ?? 'Overdue', tone: error ? 'bad' : 'warn' }))}
      />
    </Card>
  );
}

/**
 * Pushes the help button to the right edge, above the figures of an opened panel.
 */
const Help = ({ metricKey }: { metricKey: string }) => (
  <Row justify="flex-end">
    <HelpButton metricKey={metricKey} />
  </Row>
);

/**
 * A value must exceed badAbove to turn red; reaching it is not enough. The write function replaces
 * the short count where a figure needs a unit or its full digits.
 */
type StatProps = { label: string; value: number; badAbove?: number; write?(value: number): string };

/**
 * With no limit given, Infinity makes the comparison false for any number, so the figure keeps the
 * normal ink. With a limit of 1, as for the oldest pending age, 1 stays in ink and 1.5 turns red
 * and reads "1.5 h".
 */
const Stat = ({ label, value, badAbove = Infinity, write = shortCount }: StatProps) => (
  <Row gap={S.md}>
    <AdminText grow>{label}</AdminText>
    <AdminText tabular look="bodyStrong" color={value > badAbove ? C.danger : C.ink}>
      {write(value)}
    </AdminText>
  </Row>
);
