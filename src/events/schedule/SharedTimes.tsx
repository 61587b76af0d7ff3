import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { rightDate } from '@/lib/clock';
import { formatTime } from '@/lib/events/timeTexts';
import { combine, keyOf, type TimeOfDay } from './dayKeys';
import { type ScheduleChoice, startingAt } from './scheduleValue';
import { TimeSheet } from './TimeSheet';

const PROPOSED_HOURS = 3;

type Props = { choice: ScheduleChoice; apply(change: Partial<ScheduleChoice>): void };

/** The start and the end of all dates that have none of their own. */
export function SharedTimes({ choice: { mode, days, startTime, endTime, sameTime }, apply }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [sheet, setSheet] = useState<'start' | 'end'>();
  const close = () => setSheet(undefined);
  function setStart(time: TimeOfDay) {
    const { start, end } = startingAt(time, { start: startTime, end: endTime });
    apply({ startTime: start, endTime: end });
  }

  const button = (label: string, time: TimeOfDay | null, opens: typeof sheet) => (
    <Tap grow row gap="sm" pad="md" radius={RADIUS.sm} border={COLOR.lineStrong} onPress={() => setSheet(opens)}>
      <Icon name="time-outline" tone={time ? 'brandDeep' : 'faint'} />
      <Stack grow>
        <Text size="label" tone="muted">
          {label}
        </Text>
        <Text size="title" weight={time ? 800 : 400} tone={time ? 'ink' : 'muted'}>
          {time ? formatTime(combine(days[0] ?? keyOf(rightDate()), time), lang) : t('evs_not_set')}
        </Text>
      </Stack>
    </Tap>
  );

  return (
    <>
      <Row gap="md" align="stretch">
        {button(t('evs_starts'), startTime, 'start')}
        {startTime && (mode === 'single' || sameTime) && button(t('evs_ends_opt'), endTime, 'end')}
      </Row>
      <TimeSheet
        visible={sheet === 'start'}
        title={t('evs_time_start_q')}
        value={startTime}
        onConfirm={setStart}
        onClose={close}
      />
      <TimeSheet
        visible={sheet === 'end'}
        title={t('evs_time_end_q')}
        value={endTime ?? (startTime && { ...startTime, h: (startTime.h + PROPOSED_HOURS) % 24 })}
        onConfirm={(time) => apply({ endTime: time })}
        onClear={() => apply({ endTime: null })}
        onClose={close}
      />
    </>
  );
}
