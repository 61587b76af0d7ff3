import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { RENTALS } from '@/design/theme/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { formatDate } from '@/lib/values/dates';
import { buildMonthGrid, canPick, type Day, fromDay, type Limits, type Stay } from './calendar';

type Props = { month: Day; stay: Stay; limits: Limits; onPick(day: Day): void };

const DAY = { day: 'numeric', month: 'long', year: 'numeric' } as const;
const WEEKDAY = { weekday: 'long' } as const;
const COLUMN = { width: '14.28%' } as const;

export function MonthGrid({ month, stay, limits, onPick }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { start, end } = stay;

  function cell(day: Day | null, place: number) {
    if (!day) return <Stack key={place} style={COLUMN} />;
    const isEdge = day === start || day === end;
    const isWithin = Boolean(start && end && day >= start && day <= end);
    const disabled = !canPick(stay, day, limits);
    const isBlocked = disabled && day !== end && limits.blocked.includes(day);
    const band = {
      ...(day === start && { borderTopLeftRadius: RADIUS.chip, borderBottomLeftRadius: RADIUS.chip }),
      ...(day === end && { borderTopRightRadius: RADIUS.chip, borderBottomRightRadius: RADIUS.chip }),
    };
    return (
      <Stack key={day} background={isWithin ? RENTALS.range : undefined} style={[COLUMN, band]}>
        <Tap
          center
          least={0}
          radius={RADIUS.chip}
          role="checkbox"
          label={`${formatDate(fromDay(day), lang, DAY)}, ${formatDate(fromDay(day), lang, WEEKDAY)}`}
          selected={isEdge || isWithin}
          disabled={disabled}
          background={isEdge ? COLOR.brandDeep : isBlocked ? COLOR.fill : undefined}
          border={day === limits.today && !isEdge ? COLOR.brand : undefined}
          style={{ aspectRatio: 1 }}
          onPress={() => onPick(day)}
        >
          {isBlocked ? (
            <Icon name="close" size={14} tone="faint" />
          ) : (
            <Text
              numberOfLines={1}
              weight={isEdge ? 900 : 600}
              tone={isEdge ? 'onDark' : disabled ? 'faint' : isWithin ? 'brandDeep' : 'ink'}
            >
              {fromDay(day).getDate()}
            </Text>
          )}
        </Tap>
      </Stack>
    );
  }

  return (
    <Stack gap="xs">
      <Row aria-hidden>
        {t('rcal_weekdays')
          .split(' ')
          .map((name) => (
            <Text key={name} fixed size={12} weight={700} tone="muted" align="center" style={COLUMN}>
              {name}
            </Text>
          ))}
      </Row>
      <Row wrap style={{ rowGap: 4 }}>
        {buildMonthGrid(month).map(cell)}
      </Row>
    </Stack>
  );
}
