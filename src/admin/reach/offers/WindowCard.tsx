/*
 * Edits the period in which an offer is shown. Start and end use the same field, which asks for a
 * day and then a time and reports each choice to the form at once. The start may be null; the end
 * always has a date.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { rightDate } from '@/lib/clock';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { ClockSheet } from '../../kit/ClockSheet';
import { DaySheet } from '../../kit/DaySheet';
import { dateLabel } from '../../kit/formats';
import { PickButton } from '../PickButton';
import type { OfferFormProps } from './offerForm';

/**
 * Only the start can be cleared, as the form's type allows no null for the end.
 */
export const WindowCard = ({ form, change }: OfferFormProps) => (
  <Card title="Active window">
    <AdminText size={12} weight={600}>
      From (blank = immediately on publish)
    </AdminText>
    <MomentField
      name="Start"
      placeholder="Pick start date"
      value={form.validFrom}
      onChange={(validFrom) => change({ validFrom })}
    />
    {form.validFrom && (
      <Button
        kind="ghost"
        size="sm"
        label="Clear start (publish immediately)"
        onPress={() => change({ validFrom: null })}
      />
    )}
    <AdminText size={12} weight={600}>
      Until *
    </AdminText>
    <MomentField name="End" value={form.validUntil} onChange={(validUntil) => change({ validUntil })} />
    <AdminText look="small">Offer auto-hides after this date+time.</AdminText>
  </Card>
);

type Props = { name: string; placeholder?: string; value: Date | null; onChange(moment: Date): void };

/** A day, and right after it the time. */
function MomentField({ name, placeholder, value, onChange }: Props) {
  const [picking, setPicking] = useState<'day' | 'time'>();
  // Both sheets share this value. With no date yet they open on midnight of the current day;
  // setHours returns milliseconds, hence the Date around it.
  const sheet = { value: value ?? new Date(rightDate().setHours(0, 0, 0, 0)), onClose: () => setPicking(undefined) };
  // The time button waits for a day, because a time alone has no date to belong to.
  return (
    <Row gap={S.sm}>
      <PickButton
        flex={6}
        icon="calendar-outline"
        name={`${name} date`}
        value={value && dateLabel(value)}
        placeholder={placeholder}
        onPress={() => setPicking('day')}
      />
      <PickButton
        flex={5}
        icon="time-outline"
        name={`${name} time`}
        value={value && dateLabel(value, { hour: '2-digit', minute: '2-digit', hour12: true })}
        disabled={!value}
        onPress={() => setPicking('time')}
      />
      <DaySheet
        {...sheet}
        visible={picking === 'day'}
        title={`${name} date`}
        onPick={(day) => {
          // The day is stored before the time is asked for, so closing the time sheet keeps the
          // chosen day.
          onChange(day);
          // The day's sheet has to be gone before the next one rises.
          setTimeout(() => setPicking('time'), 200);
        }}
      />
      <ClockSheet {...sheet} visible={picking === 'time'} title={`${name} time`} onPick={onChange} />
    </Row>
  );
}
