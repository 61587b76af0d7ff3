import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/notifications';
import { COLOR } from '@/design/theme/theme';
import type { NotificationPrefs } from '@/lib/api/notifications';
import { QUIET_PRESETS } from './preferenceRows';

type Hours = Pick<NotificationPrefs, 'quiet_start' | 'quiet_end'>;

const HALF_HOURS = Array.from(
  { length: 48 },
  (_, i) => `${String(Math.floor(i / 2)).padStart(2, '0')}:${i % 2 ? '30' : '00'}`,
);
/** The backend's times have seconds. */
const hhmm = (time: string | null) => time?.slice(0, 5) ?? null;

export function QuietHours({ hours, onChange }: { hours: Hours; onChange(hours: Hours): void }) {
  const t = useText();
  const [picking, setPicking] = useState<keyof Hours | null>(null);
  const qs = hhmm(hours.quiet_start);
  const qe = hhmm(hours.quiet_end);
  const preset = qs && qe ? QUIET_PRESETS.find(({ start, end }) => start === qs && end === qe) : QUIET_PRESETS[0];
  function pick(end: keyof Hours, time: string) {
    onChange({ quiet_start: qs ?? '22:00', quiet_end: qe ?? '07:00', [end]: time });
    setPicking(null);
  }
  return (
    <>
      <Row wrap gap="sm">
        {QUIET_PRESETS.map((one) => (
          <Chip
            key={one.label}
            label={t(one.label)}
            active={one === preset}
            activeColor={COLOR.brandDeep}
            onPress={() => onChange({ quiet_start: one.start, quiet_end: one.end })}
          />
        ))}
      </Row>
      <Row wrap gap="sm">
        <Button
          look="outlined"
          icon="time-outline"
          label={t('nfp_from') + (qs ?? '--:--')}
          onPress={() => setPicking(picking === 'quiet_start' ? null : 'quiet_start')}
        />
        <Button
          look="outlined"
          icon="time-outline"
          label={t('nfp_to') + (qe ?? '--:--')}
          onPress={() => setPicking(picking === 'quiet_end' ? null : 'quiet_end')}
        />
      </Row>
      {!preset && qs && qe && <Text size="meta">{t('npstx_your_own_window', { qs, qe })}</Text>}
      {picking && (
        <Row wrap gap="sm">
          {HALF_HOURS.map((time) => (
            <Chip key={time} label={time} onPress={() => pick(picking, time)} />
          ))}
        </Row>
      )}
    </>
  );
}
