/*
 * Sets the quiet window by a preset or by picking either end. The hours belong to the parent: each
 * choice is reported through onChange and comes back as a prop, and only the question which end is
 * being picked is kept here.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/notifications';
import { COLOR } from '@/design/theme/theme';
import type { NotificationPrefs } from '@/lib/api/notifications';
import { QUIET_PRESETS } from './preferenceRows';
import { TimeSheet } from './TimeSheet';

type Hours = Pick<NotificationPrefs, 'quiet_start' | 'quiet_end'>;

const USUAL = { quiet_start: '22:00', quiet_end: '07:00' };

export function QuietHours({ hours, onChange }: { hours: Hours; onChange(hours: Hours): void }) {
  const t = useText();
  // Names the end whose sheet is open; null means that none is.
  const [picking, setPicking] = useState<keyof Hours | null>(null);
  const { quiet_start: qs, quiet_end: qe } = hours;
  // A window with an end missing counts as off, which has to be the first preset. Hours that match
  // no preset, such as 22:15 to 07:00, leave this undefined; then no chip is active and the window
  // is written out below.
  const preset = qs && qe ? QUIET_PRESETS.find(({ start, end }) => start === qs && end === qe) : QUIET_PRESETS[0];
  function pick(end: keyof Hours, time: string) {
    // Both ends are reported together, so that a window is never half set. With quiet hours off,
    // picking 21:30 as the start gives 21:30 to 07:00. The picked end comes last to replace the
    // old one.
    onChange({ quiet_start: qs ?? USUAL.quiet_start, quiet_end: qe ?? USUAL.quiet_end, [end]: time });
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
          onPress={() => setPicking('quiet_start')}
        />
        <Button
          look="outlined"
          icon="time-outline"
          label={t('nfp_to') + (qe ?? '--:--')}
          onPress={() => setPicking('quiet_end')}
        />
      </Row>
      {!preset && qs && qe && <Text size="meta">{t('npstx_your_own_window', { qs, qe })}</Text>}
      {picking && (
        <TimeSheet
          title={t(picking === 'quiet_start' ? 'nfp_quiet_start' : 'nfp_quiet_end')}
          value={hours[picking] ?? USUAL[picking]}
          onPick={(time) => pick(picking, time)}
          onClose={() => setPicking(null)}
        />
      )}
    </>
  );
}
