import { Chip } from '@/design/basics/Chip';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { Stepper } from '@/design/forms/Stepper';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import { indiaDay } from '@/lib/values/dates';
import { type Day, dayAfter, monthOf } from './calendar';

const MOST_MONTHS = 24;

type Props = { moveIn: Day; months: number; onMoveIn(day: Day): void; onMonths(n: number): void; onCalendar(): void };

/** Asks for a rental by the month: the first day and the number of months. */
export function MonthlyStay({ moveIn, months, onMoveIn, onMonths, onCalendar }: Props) {
  const t = useText();
  const today = indiaDay();
  const soon = [
    { label: t('rd_today'), day: today },
    { label: t('rd_tomorrow'), day: dayAfter(today) },
    { label: t('rd_next_month'), day: monthOf(today, 1) },
  ];
  return (
    <>
      <FormHeading text={t('rd_moving_in')} />
      <Row wrap gap="sm">
        {soon.map(({ label, day }) => (
          <Chip
            key={label}
            label={label}
            active={day === moveIn}
            activeColor={COLOR.brandDeep}
            onPress={() => onMoveIn(day)}
          />
        ))}
        <Chip
          icon="calendar-outline"
          label={t('rd_another_date')}
          active={soon.every(({ day }) => day !== moveIn)}
          activeColor={COLOR.brandDeep}
          onPress={onCalendar}
        />
      </Row>
      <FormHeading text={t('rd_how_long')} />
      <Stepper value={months} most={MOST_MONTHS} onChange={onMonths}>
        <Text accessibilityLiveRegion="polite" size="h3" weight={900} align="center">
          {t(byCount('rd_months', months), { n: months })}
        </Text>
      </Stepper>
    </>
  );
}
