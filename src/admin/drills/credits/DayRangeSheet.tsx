/*
 * Lets a person choose a range of days from a month's grid. The first tap already reports a
 * changed range, and the second completes it and closes the sheet. The range belongs to the
 * caller, while the calendar keeps the step it is at and the month it shows. Days are compared as
 * strings, so their format has to sort in the order of time.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R } from '@/design/theme/admin';
import type { DayRange } from '@/lib/api/admin/creditDrills';
import { indiaDay } from '@/lib/values/dates';
import { AdminText } from '../../kit/AdminText';
import { IconButton } from '../../kit/Button';
import { dateLabel } from '../../kit/formats';
import { Press } from '../../kit/Press';
import { Sheet } from '../../kit/Sheet';

type Props = { range: DayRange; onChange(range: DayRange): void; onClose(): void };

/** Two taps on a calendar: the first day, then the last. Closed in between, the first day stays chosen. */
export const DayRangeSheet = ({ visible, ...calendar }: Props & { visible: boolean }) => (
  <Sheet visible={visible} title="Date range" onClose={calendar.onClose}>
    <Calendar {...calendar} />
  </Sheet>
);

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
/**
 * Seven cells make 99.96% of the width, so a week fits in one line. The row that holds them has no
 * gap, which would push the seventh cell to the next line.
 */
const CELL = { width: '14.28%' } as const;

function Calendar({ range, onChange, onClose }: Props) {
  const [hasFirst, setHasFirst] = useState(false);
  const [monthsOn, setMonthsOn] = useState(0);
  // Fixed at mount, so the month shown doesn't jump when the first tap changes the range. The
  // arrows count months from here.
  const [opened] = useState(new Date(range.first));
  // Date.UTC carries months over the year's end: month -1 is December of the year before.
  const dateOf = (day: number, later = 0) =>
    new Date(Date.UTC(opened.getUTCFullYear(), opened.getUTCMonth() + monthsOn + later, day));
  // Day 0 of the next month is the last day of this one, which gives the month's length, such as
  // 28 for February 2025. Midnight UTC is 05:30 in India, on the same date.
  const days = Array.from({ length: dateOf(0, 1).getUTCDate() }, (_, place) => indiaDay(dateOf(place + 1)));

  function pick(day: string) {
    if (hasFirst) {
      onChange({ ...range, last: day });
      onClose();
    } else {
      // Keeps the range in order: with the 3rd to the 9th chosen, a tap on the 12th gives the 12th
      // to the 12th, and a tap on the 5th gives the 5th to the 9th.
      onChange({ first: day, last: day > range.last ? day : range.last });
      setHasFirst(true);
    }
  }

  return (
    <>
      <AdminText role="status">{hasFirst ? 'Now tap the last day.' : 'Tap the first day.'}</AdminText>
      <Row>
        <IconButton icon="chevron-back" accessibilityLabel="Earlier month" onPress={() => setMonthsOn(monthsOn - 1)} />
        <AdminText grow look="title" align="center">
          {dateLabel(days[0], 'monthYear')}
        </AdminText>
        <IconButton icon="chevron-forward" accessibilityLabel="Later month" onPress={() => setMonthsOn(monthsOn + 1)} />
      </Row>
      <Row wrap gap={0}>
        {WEEKDAYS.map((name) => (
          <AdminText key={name} look="micro" align="center" style={CELL}>
            {name}
          </AdminText>
        ))}
        {WEEKDAYS.slice(0, dateOf(1).getUTCDay()).map((name) => (
          <Stack key={name} style={CELL} />
        ))}
        {days.map((day, place) => {
          // Future days are off, and in the second step also the days before the first, so the
          // last day can't precede it. The first day itself stays open, for a range of one day.
          const isOff = day > indiaDay() || (hasFirst && day < range.first);
          const isInRange = day >= range.first && day <= range.last;
          return (
            <Press
              key={day}
              center
              radius={R.sm}
              background={isInRange ? C.accentSoft : C.surface}
              label={dateLabel(day, { day: 'numeric', month: 'long' })}
              selected={isInRange}
              disabled={isOff}
              onPress={() => pick(day)}
              style={[CELL, { height: 44 }]}
            >
              <AdminText look="bodyStrong" color={isOff ? C.disabledText : C.ink}>
                {place + 1}
              </AdminText>
            </Press>
          );
        })}
      </Row>
    </>
  );
}
