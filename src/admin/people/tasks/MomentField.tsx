/*
 * Picks a moment through a calendar sheet and, when withTime is set, a clock sheet. The value
 * lives with the caller, and the state here says just which sheet is showing.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';
import { ClockSheet } from '../../kit/ClockSheet';
import { DaySheet } from '../../kit/DaySheet';
import { dateLabel } from '../../kit/formats';
import { Buttons } from './taskWidgets';

type Props = { label: string; value: Date; onChange(moment: Date): void; withTime?: boolean; disabled?: boolean };

/** A day from today on, up to its last second; `withTime`, a day and an hour. */
export function MomentField({ label, value, onChange, withTime, disabled }: Props) {
  // One state for two sheets, so they cannot be open together; undefined means both are closed.
  const [open, setOpen] = useState<'day' | 'time'>();
  const sheet = { title: label, value, onClose: () => setOpen(undefined) };
  const day = dateLabel(value);
  // The inner new Date copies the picked day, so setHours does not alter the sheet's own object.
  // setHours returns milliseconds, hence the outer new Date. In local time, 10 May 14:20 becomes
  // 10 May 23:59:59. With withTime the pick passes through unchanged.
  const pickDay = (picked: Date) => onChange(withTime ? picked : new Date(new Date(picked).setHours(23, 59, 59, 0)));
  return (
    <Stack gap={S.sm}>
      <AdminText look="meta" size={12} weight={600} color={C.inkSoft}>
        {label}
      </AdminText>
      <Buttons
        busy={Boolean(disabled)}
        buttons={[
          {
            label: day,
            accessibilityLabel: `${label}: ${day}`,
            icon: 'calendar-outline',
            onPress: () => setOpen('day'),
          },
          Boolean(withTime) && {
            label: dateLabel(value, 'time'),
            icon: 'time-outline',
            onPress: () => setOpen('time'),
          },
        ]}
      />
      <DaySheet {...sheet} visible={open === 'day'} onPick={pickDay} />
      <ClockSheet {...sheet} visible={open === 'time'} onPick={onChange} />
    </Stack>
  );
}
