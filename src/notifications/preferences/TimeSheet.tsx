/*
 * Composes a time from an hour and a minute in a sheet. The draft is one string, of which each
 * choice replaces one half, and the parent hears of it only when the button in the footer is
 * pressed.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Choices } from '@/design/basics/Choices';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/notifications';

const twoDigits = (number: number) => String(number).padStart(2, '0');
/**
 * Padded to two digits, so that the "07" of "07:00" finds its choice.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => twoDigits(hour));
/**
 * Steps of five, from "00" to "55". A value such as "22:07" matches none of them, but keeps its
 * minutes when only the hour changes: picking 21 gives "21:07".
 */
const MINUTES = Array.from({ length: 12 }, (_, place) => twoDigits(place * 5));

type Props = { title: string; value: string; onPick(time: string): void; onClose(): void };

/** A time of the day, "22:05", on a clock of 24 hours. */
export function TimeSheet({ title, value, onPick, onClose }: Props) {
  const t = useText();
  // Read once, on mounting. QuietHours removes the sheet after a pick or a close, so the next
  // opening starts from the current value.
  const [time, setTime] = useState(value);
  const [hour = '', minutes = ''] = time.split(':');
  return (
    <Sheet visible title={title} onClose={onClose} footer={<Button label={t('done')} onPress={() => onPick(time)} />}>
      <Stack gap="sm">
        <Text accessibilityLiveRegion="polite" size="h1" weight={900} tone="brandDeep" align="center">
          {time}
        </Text>
        <GroupLabel weight={700} tone="muted">
          {t('nfp_hour')}
        </GroupLabel>
        <Choices
          label={t('nfp_hour')}
          values={HOURS}
          chosen={hour}
          labelOf={String}
          onPick={(picked) => setTime(`${picked}:${minutes}`)}
        />
        <GroupLabel weight={700} tone="muted">
          {t('nfp_minutes')}
        </GroupLabel>
        <Choices
          label={t('nfp_minutes')}
          values={MINUTES}
          chosen={minutes}
          labelOf={String}
          onPick={(picked) => setTime(`${hour}:${picked}`)}
        />
      </Stack>
    </Sheet>
  );
}
