/*
 * Sums up a city's flows as three figures and, if there are any days, a small bar chart of the
 * daily net. A bar's height gives the size of the net and its colour the direction, so losses also
 * grow upwards.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { CityBreakdown } from '@/lib/api/admin/creditDrills';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { shortCredits } from '../../kit/formats';
import { netColour, signedCredits } from './flowWords';

/** As many days as a narrow phone can tell apart. */
const MOST_BARS = 60;

export function CityTotals({ in_paise, out_paise, net_paise, daily_series }: CityBreakdown) {
  // Takes the end of the series, which is the latest days as long as the series runs from old to
  // new.
  const days = daily_series.slice(-MOST_BARS);
  // At least 1, so that days with no net don't divide by zero. With nets of 400 and -100 the scale
  // is 400 and the bars are 32 and 8 high; a net of 0 still gets 2.
  const scale = Math.max(1, ...days.map((day) => Math.abs(day.net_paise)));
  return (
    <Card>
      <Row gap={S.sm}>
        <Stat label="Received (in)" value={shortCredits(in_paise)} color={C.success} />
        <Stat label="Paid out (out)" value={shortCredits(out_paise)} color={C.danger} />
        <Stat label="Net" value={signedCredits(net_paise)} color={netColour(net_paise)} />
      </Row>
      {days.length > 0 && (
        <>
          <AdminText look="meta">
            Daily net trend{daily_series.length > MOST_BARS && ` · last ${MOST_BARS} days`}
          </AdminText>
          <Row gap={2} style={{ height: 36 }}>
            {days.map(({ day, net_paise: net }) => (
              <Stack
                key={day}
                grow
                radius={2}
                background={netColour(net)}
                style={{ maxWidth: 6, height: Math.max(2, Math.round((Math.abs(net) / scale) * 32)) }}
              />
            ))}
          </Row>
        </>
      )}
    </Card>
  );
}

const Stat = ({ label, value, color }: { label: string; value: string; color: string }) => (
  <Stack grow gap={2}>
    <AdminText look="meta">{label}</AdminText>
    <AdminText look="title" color={color}>
      {value}
    </AdminText>
  </Stack>
);
