/*
 * Lets one set the time of day on a given date. Hour, half of the day and minute are held apart
 * and joined into a new `Date` at each render, which the line on top shows. The caller hears of it
 * only when Done is pressed.
 */
import { useState } from 'react';
import { AdminText } from './AdminText';
import { Button } from './Button';
import type { MomentSheetProps } from './DaySheet';
import { FormField } from './FormField';
import { dateLabel } from './formats';
import { Sheet } from './Sheet';

const TWELVE = Array.from({ length: 12 }, (_, place) => place);
/**
 * Hour 0 reads 12, as on a clock face.
 */
const HOURS = TWELVE.map((value) => ({ value, label: String(value || 12) }));
/**
 * Steps of five from :00 to :55, and :59 for the last minute of an hour.
 */
const MINUTES = [...TWELVE.map((step) => step * 5), 59].map((value) => ({
  value,
  label: `:${String(value).padStart(2, '0')}`,
}));
/**
 * The values are hours to add: 3 pm is 12 + 3 = 15, and 12 am is 0 + 0 = 0.
 */
const HALVES = [
  { value: 0, label: 'am' },
  { value: 12, label: 'pm' },
];

/** A time on the day of `value`. */
export const ClockSheet = (props: MomentSheetProps) => (
  <Sheet visible={props.visible} title={props.title} onClose={props.onClose}>
    <Clock {...props} />
  </Sheet>
);

function Clock({ value, onPick, onClose }: MomentSheetProps) {
  const [hour, setHour] = useState(value.getHours() % 12);
  // What remains is 0 or 12: 15 o'clock splits into 3 and 12.
  const [half, setHalf] = useState(value.getHours() - hour);
  // A minute between the steps, such as 37, matches no option but is kept until another is picked.
  const [minute, setMinute] = useState(value.getMinutes());
  // Local time, with seconds and milliseconds set to zero.
  const moment = new Date(value.getFullYear(), value.getMonth(), value.getDate(), half + hour, minute);
  return (
    <>
      <AdminText look="number" align="center" accessibilityLiveRegion="polite">
        {dateLabel(moment, 'time')}
      </AdminText>
      <FormField kind="pick" label="Hour" options={HOURS} value={hour} onChange={setHour} />
      <FormField kind="pick" label="Minute" options={MINUTES} value={minute} onChange={setMinute} />
      <FormField kind="pick" options={HALVES} value={half} onChange={setHalf} />
      <Button
        kind="primary"
        label="Done"
        onPress={() => {
          // Closing comes first, so state that both callbacks set ends up as `onPick` leaves it.
          onClose();
          onPick(moment);
        }}
      />
    </>
  );
}
