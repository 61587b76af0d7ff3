/*
 * Reports on the queue of unused uploads: what is waiting, deleted, refused or failed, and what
 * holds the deletion up. A single status report drives the whole panel. Warnings come first, when
 * the storage token is missing or a schedule is paused, then the counts, a note on files in
 * Supabase Storage, and the causes of failures if there are some. The button at the end asks for
 * the same report again.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { R, S, type Tone, tone } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { type MediaGcStatus, mediaGcStatus } from '@/lib/api/admin/systemHealth';
import { formatAge } from '@/lib/values/ages';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { count } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import { until } from './measures';

/** How the deletion of unused uploads stands. It only reads. */
export function MediaCleanupPanel() {
  // The token warning needs an explicit false, so a status that leaves the answer open does not
  // raise it. One inactive schedule is enough for the pause warning, and an empty schedule list
  // raises none.
  const report = useReport([], mediaGcStatus);
  return (
    <Loaded of={report} title="Media cleanup" failed="Could not read the cleanup queue">
      {(status) => (
        <>
          {status.r2_secret_present === false && (
            <Warning kind="warn" icon="key-outline" title="Not deleting anything yet — the storage token is missing">
              Files queue up safely and nothing is lost, but none are removed until an edge function secret named
              R2_UPLOAD_SECRET holds the R2 worker's upload token.
            </Warning>
          )}
          {status.cron.some(({ active }) => !active) && (
            <Warning
              kind="bad"
              icon="pause"
              title="A cleanup schedule is paused — the queue will not drain on its own."
            />
          )}
          <Counts {...status} />
          <AdminText look="small">
            {status.pending_supabase > 0
              ? `${status.pending_supabase} file(s) sit in Supabase Storage, which this sweeper does not delete from. Uploads go there while the worker can't be reached.`
              : 'Nothing queued in Supabase Storage.'}
            {status.oldest_pending && ` Oldest item queued ${formatAge(status.oldest_pending, 'en')}.`}
          </AdminText>
          {status.errors.length > 0 && (
            <Card padded={false} title="Why things failed">
              <RuledList rows={status.errors.map(({ n, error }) => ({ title: error, right: `${n}×` }))} />
            </Card>
          )}
          <Button size="md" icon="refresh" label="Refresh" busy={report.refreshing} onPress={report.refresh} />
        </>
      )}
    </Loaded>
  );
}

/**
 * Takes out the fields it prints and leaves the others in status, where r2_secret_present is still
 * needed. Waiting files are a concern only when they cannot be deleted: 12 pending without the
 * token give the warning tone, 12 with it stay neutral. A single failure turns the last row bad.
 * The time of the next deletion is shown only if there is one. Refusals count as ok, since the
 * files are still in use.
 */
const Counts = ({ grace_days, pending_r2, next_eligible, deleted, vetoed, failed, ...status }: MediaGcStatus) => (
  <Card
    padded={false}
    title="Media cleanup"
    sub={`Deleted media is collected after ${grace_days} days`}
    helpKey="media_gc_queue"
  >
    <RuledList
      rows={[
        {
          title: 'Waiting on R2',
          meta: next_eligible && until(next_eligible),
          right: count(pending_r2),
          tone: pending_r2 > 0 && status.r2_secret_present === false ? 'warn' : 'neutral',
        },
        { title: 'Deleted', right: count(deleted), tone: 'ok' },
        { title: 'Refused by the safety net', meta: 'still in use', right: count(vetoed), tone: 'ok' },
        { title: 'Failed', right: count(failed), tone: failed > 0 ? 'bad' : 'neutral' },
      ]}
    />
  </Card>
);

/**
 * The kind sets both colours, a soft one behind the text and a strong one for the icon. The
 * explanation is optional, as in the warning about a paused schedule, where the title says it all;
 * it must be a plain string because it is placed inside a text element.
 */
const Warning = ({ kind, icon, title, children }: { kind: Tone; icon: Glyph; title: string; children?: string }) => (
  <Row align="flex-start" gap={S.md} pad={S.lg} radius={R.lg} background={tone(kind).soft}>
    <Icon name={icon} size={18} color={tone(kind).fg} />
    <Stack grow gap={S.xs}>
      <AdminText look="bodyStrong">{title}</AdminText>
      {children && <AdminText>{children}</AdminText>}
    </Stack>
  </Row>
);
