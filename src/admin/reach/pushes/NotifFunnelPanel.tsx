/*
 * Draws three cards on what happens to pushes after sending: a funnel down to opens, opens by hour
 * of the day, and how many pushes people get. Each card has its own report and its own Loaded, so
 * one failed read leaves the other two standing. The panel takes no props, so nothing chosen on
 * the surrounding page changes what it reads.
 */
import { C, S } from '@/design/theme/admin';
import { getBestSendTime, getNotifFatigue, getNotifFunnel } from '@/lib/api/admin/pushHealth';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Columns } from '../../kit/charts/Columns';
import { Funnel } from '../../kit/charts/Funnel';
import { Facts } from '../../kit/Facts';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';

/**
 * The hours 0 to 23. The chart is built from this list and not from the rows, so an hour without a
 * row still gets a column, with 0 opens, and the axis stays evenly spaced.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => hour);

/** Whether pushes are opened, when, and who gets too many. Its windows are fixed. */
export function NotifFunnelPanel() {
  // The fetchers are handed over uncalled and the keys are constant, since none of these reads
  // depends on state.
  const funnel = useReport('funnel', getNotifFunnel);
  const bestTime = useReport('best time', getBestSendTime);
  // The marks are strict: a p95 of 5 stays plain and 6 turns bad, and a max of 10 stays plain and
  // 11 turns bad. The heading counts everybody over the threshold, but at most eight are listed,
  // so 20 tired users give "20 users" above eight rows.
  const fatigue = useReport('fatigue', getNotifFatigue);
  return (
    <>
      <Card title="Engagement funnel (last 7d)" helpKey="notif_funnel">
        <Loaded of={funnel}>
          {({ sent_to_queue, delivered, opened }) => (
            <Funnel
              color={C.danger}
              steps={[
                { label: 'Queued', value: sent_to_queue },
                { label: 'Delivered', value: delivered },
                { label: 'Opened', value: opened },
              ]}
            />
          )}
        </Loaded>
      </Card>
      <Card title="Best send time (IST opens)" helpKey="notif_best_time">
        <Loaded of={bestTime}>
          {({ rows }) =>
            rows.length ? (
              <Columns
                least={4}
                colors={[C.danger]}
                columns={HOURS.map((hour) => ({
                  key: hour,
                  parts: [rows.find((row) => row.hour === hour)?.opens ?? 0],
                }))}
                axis={['0h', '6h', '12h', '18h', '24h']}
              />
            ) : (
              <EmptyLine>No open events yet. Tap a push to seed data.</EmptyLine>
            )
          }
        </Loaded>
      </Card>
      <Card title="Fatigue (last 7d)" helpKey="notif_fatigue" padded={false}>
        <Loaded of={fatigue}>
          {({ distribution: { p50, p95, max }, over_threshold: tired, threshold }) => (
            <>
              <Facts
                rows={[
                  ['p50/day', p50],
                  ['p95/day', p95, p95 > 5 ? 'bad' : undefined],
                  ['max', max, max > 10 ? 'bad' : undefined],
                ]}
              />
              {tired.length > 0 && (
                <>
                  <AdminText
                    look="bodyStrong"
                    style={{ padding: S.xl }}
                  >{`${tired.length} users above threshold (${threshold}/day)`}</AdminText>
                  <Facts
                    rows={tired
                      .slice(0, 8)
                      .map(({ handle, peak }) => [`@${handle ?? 'anonymous'}`, `${peak} pushes peak`, 'bad'])}
                  />
                </>
              )}
            </>
          )}
        </Loaded>
      </Card>
    </>
  );
}
