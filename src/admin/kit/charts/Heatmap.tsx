/*
 * Draws a week as a grid of cells in one colour that differ only in opacity. The entries become
 * numbers, and each is set against the peak of the whole week, so shades compare across days too.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { AdminText } from '../AdminText';
import { asNumber } from '../formats';

const DAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
/**
 * Lets a missing matrix still draw the full grid, at its faintest.
 */
const QUIET_WEEK = DAYS.map(() => Array<number>(24).fill(0));
const CELL = 12;

type Props = { matrix?: readonly (readonly unknown[])[] | null; color?: string; title?: string };

/** A week by the hour: a row a day, Sunday first. */
export function Heatmap({ matrix, color = C.brand, title }: Props) {
  // Only the number of rows is checked: six days are replaced by the quiet week, while a short row
  // is drawn with the cells it has.
  const week = (matrix?.length === DAYS.length ? matrix : QUIET_WEEK).map((hours) => hours.map(asNumber));
  // At least 1, so a week of zeros does not divide by zero. With a peak of 40, a 10 gets opacity
  // 0.25, and a 1 is lifted from 0.025 to 0.06.
  const peak = Math.max(1, ...week.flat());
  return (
    <Stack gap={2}>
      {title ? (
        <AdminText look="bodyStrong" style={{ marginBottom: S.sm }}>
          {title}
        </AdminText>
      ) : null}
      {DAYS.map((day, row) => (
        <Row key={day} gap={1}>
          <AdminText fixed look="micro" lineHeight={CELL} align="center" style={{ width: CELL, marginRight: S.sm }}>
            {day[0]}
          </AdminText>
          {[...(week[row] ?? []).entries()].map(([hour, value]) => (
            <Stack
              key={hour}
              grow
              radius={2}
              background={color}
              style={{ height: CELL, opacity: Math.max(0.06, value / peak) }}
            />
          ))}
        </Row>
      ))}
      <Row justify="space-between" style={{ marginLeft: CELL + S.sm, marginTop: S.xxs }}>
        {['0h', '6h', '12h', '18h', '23h'].map((mark) => (
          <AdminText key={mark} look="micro" size={9}>
            {mark}
          </AdminText>
        ))}
      </Row>
    </Stack>
  );
}
