import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Choices } from '@/design/basics/Choices';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { formatDayMonth } from '@/lib/events/timeTexts';
import { DateList } from './DateList';
import { type DayKey, fromKey } from './dayKeys';
import { MonthCalendar } from './MonthCalendar';
import { SharedTimes } from './SharedTimes';
import { scheduleSummary } from './scheduleSummary';
import {
  daysInMode,
  type Edges,
  emptySchedule,
  MODES,
  type Mode,
  pickInRange,
  type ScheduleChoice,
  type ScheduleValue,
  toggleDay,
  weekly,
  withOccurrences,
} from './scheduleValue';

type Props = {
  /** Read once, when the field is created. */
  value?: ScheduleValue;
  onChange(value: ScheduleValue): void;
};

/** When an event takes place: on one date, a run of dates or any dates, with their times. */
export function EventScheduleField({ value, onChange }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [choice, setChoice] = useState<ScheduleChoice>(() => value ?? emptySchedule());
  const { mode, days } = choice;
  const [edges, setEdges] = useState<Edges>(
    mode === 'range' ? { first: days[0], last: days.length > 1 ? days[days.length - 1] : undefined } : {},
  );

  function apply(change: Partial<ScheduleChoice>) {
    const changed = withOccurrences({ ...choice, ...change });
    setChoice(changed);
    onChange(changed);
  }

  function switchTo(other: Mode) {
    setEdges({});
    apply({ mode: other, days: daysInMode(other, days) });
  }

  function pick(day: DayKey) {
    if (mode !== 'range') return apply({ days: mode === 'single' ? [day] : toggleDay(days, day) });
    const range = pickInRange(edges, day);
    setEdges(range.edges);
    apply({ days: range.days });
  }

  return (
    <Stack gap="md">
      <Choices
        label={t('pe_when_q')}
        values={MODES}
        chosen={mode}
        labelOf={(one) => t(`evs_mode_${one}`)}
        onPick={switchTo}
      />
      <MonthCalendar mode={mode} selected={days} rangeStart={edges.first} rangeEnd={edges.last} onPickDay={pick} />
      {mode === 'range' && <RangeEdges {...edges} onReset={() => setEdges({})} />}
      {mode === 'custom' && days.length > 0 && (
        <Row wrap gap="sm">
          <Text size="meta" weight={700} tone="muted">
            {t('evs_quick_add')}
          </Text>
          {[4, 6, 8].map((n) => (
            <Chip key={n} label={t('evs_weekly_n', { n })} onPress={() => apply({ days: weekly(days, n) })} />
          ))}
        </Row>
      )}
      <SharedTimes choice={choice} apply={apply} />
      {days.length > 1 && <DateList choice={choice} apply={apply} />}
      <Row gap="sm" pad="md" radius={RADIUS.sm} background={COLOR.brandTint}>
        <Icon name="calendar" size={18} tone="brandDeep" />
        <Text grow accessibilityLiveRegion="polite" weight={700}>
          {scheduleSummary(choice, lang)}
        </Text>
      </Row>
    </Stack>
  );
}

function RangeEdges({ first, last, onReset }: Edges & { onReset(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  if (!first || !last)
    return (
      <Text accessibilityLiveRegion="polite" weight={700} tone="brandDeep" align="center">
        {t(first ? 'evs_tap_last' : 'evs_tap_first')}
      </Text>
    );
  const box = (label: string, day: DayKey) => (
    <Stack accessible grow pad="sm" radius={RADIUS.sm} background={COLOR.bg}>
      <Text size="label" tone="muted">
        {label}
      </Text>
      <Text weight={800}>{formatDayMonth(fromKey(day), { lang })}</Text>
    </Stack>
  );
  return (
    <Row gap="sm">
      {box(t('evs_range_from'), first)}
      <Icon name="arrow-forward" size={16} tone="muted" />
      {box(t('evs_range_to'), last)}
      <Button look="text" label={t('evs_range_reset')} onPress={onReset} />
    </Row>
  );
}
