import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { SheetHead } from '@/design/overlays/SheetHead';
import { useText } from '@/design/texts/rentals';
import { RENTALS } from '@/design/theme/rentals';
import { COLOR } from '@/design/theme/theme';
import { formatDate, indiaDay } from '@/lib/values/dates';
import { type Day, dayAfter, fromDay, monthOf, nightsOf, pickDay, type Stay } from './calendar';
import { MonthGrid } from './MonthGrid';

type Props = {
  initial: Stay;
  blocked: Day[];
  minNights?: number;
  maxNights?: number;
  /** For a day of moving in: the first press is the answer. */
  startOnly?: boolean;
  onConfirm(start: Day, end: Day): void;
  onClose(): void;
};

const LEGEND = [
  { color: COLOR.brandDeep, key: 'x_rental_calendar_pi_check_in_check_out' },
  { color: RENTALS.range, key: 'x_rental_calendar_pi_selected_range' },
  { color: COLOR.lineStrong, key: 'x_rental_calendar_pi_unavailable' },
] as const;

/** Two months to pick a first and a last day from. It covers the sheet that it stands in. */
export function RentalCalendarPicker({ initial, blocked, minNights = 1, maxNights = 90, ...on }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const today = indiaDay();
  const [stay, setStay] = useState(initial);
  const [month, setMonth] = useState(monthOf(initial.start ?? today));
  const { start, end } = stay;
  const nights = nightsOf(stay);
  const isValid = nights >= minNights && nights <= maxNights;
  const counted = (n: number) => t(byCount('rcal_nights', n), { nights: n });
  const shown = (day: Day) => formatDate(fromDay(day), lang);

  function confirm(first: Day, last: Day) {
    on.onConfirm(first, last);
    on.onClose();
  }

  function summary() {
    if (!start || on.startOnly) return t('rcal_pick_start');
    if (!end) return t('rcal_pick_end');
    if (nights < minNights) return t('rcal_minimum', { nights: counted(minNights) });
    if (nights > maxNights) return t('x_rental_calendar_pi_maximum_nights_allowed', { maxNights });
    return `${shown(start)} → ${shown(end)} • ${counted(nights)}`;
  }

  const name = (first: Day) => (
    <Text grow accessibilityLiveRegion="polite" size="title" weight={800} align="center">
      {formatDate(fromDay(first), lang, { month: 'long', year: 'numeric' })}
    </Text>
  );
  const grid = (first: Day) => (
    <MonthGrid
      month={first}
      stay={stay}
      limits={{ today, blocked, minNights, maxNights }}
      onPick={(day) => (on.startOnly ? confirm(day, dayAfter(day)) : setStay(pickDay(stay, day, blocked)))}
    />
  );
  const pager = (by: 1 | -1, disabled: boolean) => (
    <Tap
      center
      label={a11yLabel(by > 0 ? 'a11y_month_after' : 'a11y_month_before')}
      disabled={disabled}
      onPress={() => setMonth(monthOf(month, by))}
    >
      <Icon name={by > 0 ? 'chevron-forward' : 'chevron-back'} tone={disabled ? 'faint' : 'ink'} />
    </Tap>
  );

  return (
    <>
      <SheetHead
        title={t('x_rental_calendar_pi_select_dates')}
        subtitle={summary()}
        onClose={on.onClose}
        action={<Button look="text" label={t('hub_clear')} onPress={() => setStay({ start: null, end: null })} />}
      />
      <Scroll style={{ flexGrow: 0, flexShrink: 1 }} contentContainerStyle={{ gap: 10, paddingBottom: 12 }}>
        <Row>
          {pager(-1, month <= today)}
          {name(month)}
          {pager(1, false)}
        </Row>
        {grid(month)}
        <Row>{name(monthOf(month, 1))}</Row>
        {grid(monthOf(month, 1))}
        <Row wrap center gap="md">
          {LEGEND.map(({ color, key }) => (
            <Row key={key} gap="xs">
              <Icon name="ellipse" size={12} color={color} />
              <Text size="label" tone="muted">
                {t(key)}
              </Text>
            </Row>
          ))}
        </Row>
      </Scroll>
      {!on.startOnly && (
        <Stack style={{ paddingTop: 10 }}>
          <Button
            size="large"
            label={
              isValid
                ? t('x2_rental_calendar_pi_confirm_night', { nights: counted(nights) })
                : t('rcal_pick_to_continue')
            }
            disabled={!isValid}
            onPress={() => start && end && confirm(start, end)}
          />
        </Stack>
      )}
    </>
  );
}
