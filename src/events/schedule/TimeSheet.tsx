import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Choices } from '@/design/basics/Choices';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/events';
import { rightDate } from '@/lib/clock';
import { formatTime } from '@/lib/events/timeTexts';
import { combine, keyOf, type TimeOfDay, twoDigits } from './dayKeys';

const TWELVE = Array.from({ length: 12 }, (_, place) => place);
const MINUTES = TWELVE.map((place) => place * 5);

const partsOf = (time: TimeOfDay | null) => ({
  hour: time && time.h % 12,
  half: time && (time.h < 12 ? 0 : 12),
  m: time?.m ?? 0,
});

type Props = {
  visible: boolean;
  title: string;
  /** Null where there is none: then the hour and its half of the day are to be chosen. */
  value: TimeOfDay | null;
  onConfirm(time: TimeOfDay): void;
  /** Offers to do without a time, in place of Cancel. */
  onClear?(): void;
  onClose(): void;
};

/** A time of the day on a clock of twelve hours, in steps of five minutes. */
export function TimeSheet({ visible, title, value, onConfirm, onClear, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [time, setTime] = useState(partsOf(value));
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setTime(partsOf(value));
  }
  const { hour, half, m } = time;
  const chosen = hour === null || half === null ? null : { h: half + hour, m };
  const closeAfter = (act?: () => void) => () => {
    act?.();
    onClose();
  };

  return (
    <Sheet
      visible={visible}
      title={title}
      onClose={onClose}
      footer={
        <Row gap="md" align="stretch">
          <Button grow look="outlined" label={t(onClear ? 'evs_no_end' : 'cancel')} onPress={closeAfter(onClear)} />
          <Button grow label={t('done')} disabled={!chosen} onPress={closeAfter(() => chosen && onConfirm(chosen))} />
        </Row>
      }
    >
      <Stack gap="sm">
        <Text accessibilityLiveRegion="polite" size="h1" weight={900} tone="brandDeep" align="center">
          {chosen ? formatTime(combine(keyOf(rightDate()), chosen), lang) : '–'}
        </Text>
        <GroupLabel weight={700} tone="muted">
          {t('evs_hour')}
        </GroupLabel>
        <Choices
          label={t('evs_hour')}
          values={TWELVE}
          chosen={hour}
          labelOf={(one) => String(one || 12)}
          onPick={(one) => setTime({ ...time, hour: one })}
        />
        <GroupLabel weight={700} tone="muted">
          {t('evs_minutes')}
        </GroupLabel>
        <Choices
          label={t('evs_minutes')}
          values={MINUTES}
          chosen={m}
          labelOf={twoDigits}
          onPick={(m) => setTime({ ...time, m })}
        />
        <Choices
          label={title}
          values={[0, 12]}
          chosen={half}
          labelOf={(one) => t(one ? 'evs_pm' : 'evs_am')}
          onPick={(one) => setTime({ ...time, half: one })}
        />
      </Stack>
    </Sheet>
  );
}
