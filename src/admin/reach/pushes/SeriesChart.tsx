/*
 * Draws the delivery series as columns split into sent, failed and skipped, under a legend and
 * above a sparse time axis. The order of the three parts has to match the order of the colours,
 * and the legend repeats it.
 */
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { NotifHealth } from '@/lib/api/admin/pushHealth';
import { AdminText } from '../../kit/AdminText';
import { StatusDot } from '../../kit/adminStatus';
import { Columns } from '../../kit/charts/Columns';

const LEGEND = [
  ['Sent', 'ok'],
  ['Failed', 'bad'],
  ['Skipped', 'neutral'],
] as const;

/**
 * Hours and dates are in the device's time zone. Months count from 0 in JavaScript, hence the + 1:
 * 5 March becomes "5/3".
 */
function fmtBucket(start: string, bucket: NotifHealth['bucket']) {
  const at = new Date(start);
  return bucket === 'hour' ? `${String(at.getHours()).padStart(2, '0')}h` : `${at.getDate()}/${at.getMonth() + 1}`;
}

export function SeriesChart({ series, bucket }: Pick<NotifHealth, 'series' | 'bucket'>) {
  // First, middle and last step; of 24 steps the middle is index 12. With two steps the middle
  // would be the last again, so it is false and flatMap drops it.
  const labelled = [series[0], series.length > 2 && series[Math.floor(series.length / 2)], series.at(-1)];
  return (
    <>
      <Row gap={S.lg}>
        {LEGEND.map(([label, tone]) => (
          <Row key={label} gap={S.xs}>
            <StatusDot tone={tone} />
            <AdminText look="small">{label}</AdminText>
          </Row>
        ))}
      </Row>
      <Columns
        height={100}
        colors={[C.success, C.danger, C.neutral]}
        columns={series.map((step) => ({ key: step.bucket, parts: [step.sent, step.failed, step.skipped] }))}
        axis={labelled.flatMap((step) => (step ? fmtBucket(step.bucket, bucket) : []))}
      />
    </>
  );
}
