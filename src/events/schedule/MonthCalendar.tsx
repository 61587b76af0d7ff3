import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { rightDate } from '@/lib/clock';
import { addDays, daysApart } from '@/lib/events/days';
import { formatIndiaDate, indiaClock } from '@/lib/values/dates';
import { type DayKey, fromKey, keyOf, MAX_AHEAD_DAYS } from './dayKeys';
import type { Mode } from './scheduleValue';

const MONTHS = {
  en: 'January February March April May June July August September October November December'.split(' '),
  hi: 'जनवरी फ़रवरी मार्च अप्रैल मई जून जुलाई अगस्त सितंबर अक्तूबर नवंबर दिसंबर'.split(' '),
};
const INITIALS = { en: 'S M T W T F S'.split(' '), hi: 'र सो मं बु गु शु श'.split(' ') };
const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6];
const WEEKDAY = { weekday: 'long' } as const;
const COLUMN_PERCENT = 14.28;

/** Its first day. */
function monthOf(date: Date, later = 0): Date {
  const { year, month } = indiaClock(date);
  return fromKey(new Date(Date.UTC(year, month + later, 1)).toISOString().slice(0, 10));
}

type Props = { mode: Mode; selected: DayKey[]; rangeStart?: DayKey; rangeEnd?: DayKey; onPickDay(day: DayKey): void };

/** One month at a time, from today to the last day that can be chosen. */
export function MonthCalendar({ mode, selected, rangeStart, rangeEnd, onPickDay }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const now = rightDate();
  const [today, lastDay] = [keyOf(now), keyOf(addDays(now, MAX_AHEAD_DAYS))];

  const anchor = rangeEnd ?? rangeStart ?? selected[0];
  const [shown, setShown] = useState({ anchor, month: monthOf(anchor ? fromKey(anchor) : now) });
  if (anchor !== shown.anchor) setShown({ anchor, month: anchor ? monthOf(fromKey(anchor)) : shown.month });
  const { month } = shown;
  const name = MONTHS[lang][indiaClock(month).month];
  const length = daysApart(month, monthOf(month, 1));

  const pager = (step: 1 | -1, isPossible: boolean) => (
    <Tap
      center
      label={a11yLabel(step > 0 ? 'a11y_month_after' : 'a11y_month_before')}
      disabled={!isPossible}
      style={!isPossible && styles.dimmed}
      onPress={() => setShown({ anchor, month: monthOf(month, step) })}
    >
      <Icon name={step > 0 ? 'chevron-forward' : 'chevron-back'} tone={isPossible ? 'ink' : 'faint'} />
    </Tap>
  );

  function cell(number: number) {
    const day = keyOf(addDays(month, number - 1));
    const isChosen = selected.includes(day);
    const isFilled = mode === 'range' ? day === rangeStart || day === rangeEnd : isChosen;
    const disabled = day < today || day > lastDay;
    return (
      <Tap
        key={day}
        center
        least={0}
        role="checkbox"
        label={`${number} ${name}, ${formatIndiaDate(day, lang, WEEKDAY)}`}
        selected={isChosen}
        disabled={disabled}
        radius={isChosen && !isFilled ? 6 : RADIUS.chip}
        background={isFilled ? COLOR.brandDeep : isChosen ? COLOR.brandTint : undefined}
        border={day === today && !isChosen ? COLOR.brandBorder : undefined}
        style={[
          styles.column,
          styles.day,
          number === 1 && { marginLeft: `${indiaClock(month).weekday * COLUMN_PERCENT}%` },
        ]}
        onPress={() => onPickDay(day)}
      >
        <Text
          numberOfLines={1}
          weight={isFilled ? 900 : disabled ? 400 : 700}
          tone={isFilled ? 'onDark' : disabled ? 'faint' : isChosen ? 'brandDeep' : 'ink'}
        >
          {number}
        </Text>
      </Tap>
    );
  }

  return (
    <Stack gap="xs" pad="sm" radius={RADIUS.md} border={COLOR.lineStrong}>
      <Row>
        {pager(-1, month > monthOf(now))}
        <Text grow accessibilityLiveRegion="polite" size="title" weight={800} align="center">
          {`${name} ${indiaClock(month).year}`}
        </Text>
        {pager(1, month < monthOf(fromKey(lastDay)))}
      </Row>
      <Row aria-hidden>
        {WEEKDAYS.map((weekday) => (
          <Text key={weekday} size="label" weight={700} tone="muted" align="center" style={styles.column}>
            {INITIALS[lang][weekday]}
          </Text>
        ))}
      </Row>
      <Row wrap>{Array.from({ length }, (_, place) => cell(place + 1))}</Row>
      <Text size="label" tone="muted" align="center">
        {t('evs_cal_hint')}
      </Text>
    </Stack>
  );
}

const styles = StyleSheet.create({
  column: { width: `${COLUMN_PERCENT}%` },
  day: { aspectRatio: 1 },
  dimmed: { opacity: 0.35 },
});
