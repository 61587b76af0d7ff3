import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { formatDay, formatTime } from '@/lib/events/timeTexts';
import { combine, type DayKey } from './dayKeys';
import { type ScheduleChoice, startingAt, timesOn, toggleDay } from './scheduleValue';
import { TimeSheet } from './TimeSheet';

/** What begins after midnight is named by its date, and a day without a time by its own name. */
const NOON = { h: 12, m: 0 };

type Props = { choice: ScheduleChoice; apply(change: Partial<ScheduleChoice>): void };

/** Several dates, which begin at the same time or each at its own. */
export function DateList({ choice, apply }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { mode, days, sameTime, perDayTimes } = choice;
  // The day stays while its sheet slides away.
  const [sheet, setSheet] = useState({ day: days[0] ?? '', isOpen: false });
  const nameOf = (day: DayKey) => formatDay(combine(day, timesOn(day, choice).start ?? NOON), { short: true, lang });
  function timeOn(day: DayKey) {
    const { start } = timesOn(day, choice);
    return start ? formatTime(combine(day, start), lang) : t('evs_not_set');
  }

  return (
    <>
      <Tap row gap="md" role="checkbox" selected={sameTime} onPress={() => apply({ sameTime: !sameTime })}>
        <Icon name={sameTime ? 'checkbox' : 'square-outline'} size={24} tone={sameTime ? 'brandDeep' : 'muted'} />
        <Text grow weight={600}>
          {t('evs_same_time')}
        </Text>
      </Tap>
      <Stack padX="lg" padY="sm" radius={RADIUS.md} border={COLOR.lineStrong}>
        <Row>
          <Text grow weight={800}>
            {t('evs_n_dates', { n: days.length })}
          </Text>
          {mode === 'custom' && (
            <Button
              look="text"
              color={COLOR.dangerDark}
              label={t('evs_clear')}
              onPress={() => apply({ days: days.slice(0, 1) })}
            />
          )}
        </Row>
        <ScrollView nestedScrollEnabled tabIndex={0} style={{ maxHeight: 220 }}>
          {days.map((day) => (
            <Row key={day}>
              <Text grow>{nameOf(day)}</Text>
              <Tap
                center
                label={`${nameOf(day)}, ${timeOn(day)}`}
                disabled={sameTime}
                onPress={() => setSheet({ day, isOpen: true })}
              >
                <Text
                  weight={700}
                  tone={sameTime ? 'body' : 'brandDeep'}
                  style={!sameTime && { textDecorationLine: 'underline' }}
                >
                  {timeOn(day)}
                </Text>
              </Tap>
              {mode === 'custom' && (
                <Tap center label={a11yLabel('a11y_close')} onPress={() => apply({ days: toggleDay(days, day) })}>
                  <Icon name="close-circle" tone="muted" />
                </Tap>
              )}
            </Row>
          ))}
        </ScrollView>
      </Stack>
      <TimeSheet
        visible={sheet.isOpen}
        title={t('evs_time_on', { day: nameOf(sheet.day) })}
        value={timesOn(sheet.day, choice).start}
        onConfirm={(start) =>
          apply({ perDayTimes: { ...perDayTimes, [sheet.day]: startingAt(start, timesOn(sheet.day, choice)) } })
        }
        onClose={() => setSheet({ ...sheet, isOpen: false })}
      />
    </>
  );
}
