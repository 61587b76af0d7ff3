import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { MODULE, RADIUS } from '@/design/theme/theme';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { formatWholeSchedule, getScheduleRows, type ScheduleRow } from '@/lib/events/scheduleTexts';
import { EditDatesButton } from './EditDatesButton';
import type { EventRights } from './eventRights';

const FEW_ROWS = 4;

type Props = { event: CityEvent; rights: EventRights; reloadEvent(): Promise<boolean> };

export function When({ event, rights, reloadEvent }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [showsAll, setShowsAll] = useState(false);
  const rows = getScheduleRows(event, { lang });
  const coming = rows.filter(({ isPast }) => !isPast);
  const few = (coming.length > 0 ? coming : rows).slice(0, FEW_ROWS);
  return (
    <Section
      title={t('ed_when')}
      right={
        rights.canEditDates && (
          <EditDatesButton event={event} canCallOff={rights.canCallOff} reloadEvent={reloadEvent} />
        )
      }
    >
      <Card gap="xs">
        <Text size="title" weight={800}>
          {formatWholeSchedule(event, { lang })}
        </Text>
        {rows.length > 1 && (showsAll ? rows : few).map((row) => <DateRow key={row.key} row={row} />)}
        {rows.length > few.length && (
          <Button
            look="text"
            color={MODULE.events.dark}
            label={showsAll ? t('ed_show_fewer') : t('ed_show_all_dates', { n: rows.length })}
            iconRight={showsAll ? 'chevron-up' : 'chevron-down'}
            onPress={() => setShowsAll(!showsAll)}
          />
        )}
      </Card>
    </Section>
  );
}

function DateRow({ row: { dayShort, time, isCurrent, isPast } }: { row: ScheduleRow }) {
  const { dark, tint } = MODULE.events;
  const tone = isPast ? 'muted' : 'ink';
  return (
    <Row accessible wrap gap="sm" pad="sm" radius={RADIUS.sm} background={isCurrent ? tint : undefined}>
      <Icon name="ellipse" size={8} color={isCurrent ? dark : 'transparent'} />
      <Text grow weight={isPast ? 400 : 700} tone={tone}>
        {dayShort}
      </Text>
      <Text tone={tone}>{time}</Text>
    </Row>
  );
}
