import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, R } from '@/design/theme/admin';
import { rightDate } from '@/lib/clock';
import { AdminText } from './AdminText';
import { IconButton } from './Button';
import { dateLabel } from './formats';
import { Press } from './Press';
import { Sheet } from './Sheet';

export type MomentSheetProps = {
  visible: boolean;
  title: string;
  value: Date;
  onPick(moment: Date): void;
  onClose(): void;
};

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
const COLUMN = 14.28;

type Props = MomentSheetProps & { past?: boolean };

/** A day from today on, or with `past` one up to today. What is picked keeps the hour and minute of `value`. */
export const DaySheet = (props: Props) => (
  <Sheet visible={props.visible} title={props.title} onClose={props.onClose}>
    <Month {...props} />
  </Sheet>
);

function Month({ value, past, onPick, onClose }: Props) {
  const today = new Date(rightDate().setHours(0, 0, 0, 0));
  const isOut = (day: Date) => (past ? new Date(day).setHours(0, 0, 0, 0) > today.getTime() : day < today);
  const [shown, setShown] = useState(isOut(value) ? today : value);
  const dayOf = (day: number, monthsLater = 0) =>
    new Date(shown.getFullYear(), shown.getMonth() + monthsLater, day, value.getHours(), value.getMinutes());
  const days = Array.from({ length: dayOf(0, 1).getDate() }, (_, place) => dayOf(place + 1));
  return (
    <>
      <Row>
        <IconButton
          icon="chevron-back"
          accessibilityLabel="Previous month"
          onPress={() => !isOut(dayOf(0)) && setShown(dayOf(1, -1))}
        />
        <AdminText grow look="title" align="center">
          {dateLabel(shown, 'monthYear')}
        </AdminText>
        <IconButton
          icon="chevron-forward"
          accessibilityLabel="Next month"
          onPress={() => !isOut(dayOf(1, 1)) && setShown(dayOf(1, 1))}
        />
      </Row>
      <Row wrap>
        {WEEKDAYS.map((name) => (
          <AdminText key={name} look="small" align="center" style={{ width: `${COLUMN}%` }}>
            {name}
          </AdminText>
        ))}
        {days.map((day, place) => {
          const isChosen = day.toDateString() === value.toDateString();
          return (
            <Press
              key={day.getDate()}
              center
              least={0}
              radius={R.md}
              label={`${day.getDate()} ${dateLabel(day, 'monthYear')}`}
              selected={isChosen}
              disabled={isOut(day)}
              background={isChosen ? C.ink : undefined}
              style={{ width: `${COLUMN}%`, height: 44, marginLeft: `${place ? 0 : day.getDay() * COLUMN}%` }}
              onPress={() => {
                onClose();
                onPick(day);
              }}
            >
              <AdminText look="bodyStrong" color={isChosen ? C.onInk : isOut(day) ? C.fainter : C.ink}>
                {day.getDate()}
              </AdminText>
            </Press>
          );
        })}
      </Row>
    </>
  );
}
