/*
 * Shows whether everything is snoozed, and starts or ends a snooze. The end lives in the stored
 * preferences; the card compares it with a moment kept in state, and a timer moves that moment on
 * when the snooze runs out.
 */
import { useEffect, useState } from 'react';
import { Card } from '@/design/basics/Card';
import { Chip } from '@/design/basics/Chip';
import { ListRow } from '@/design/basics/ListRow';
import { Spinner } from '@/design/basics/Spinner';
import { Row } from '@/design/basics/Stack';
import { useText } from '@/design/texts/notifications';
import { COLOR } from '@/design/theme/theme';
import { rightDate, rightNow } from '@/lib/clock';
import { showAlert } from '@/platform/alert';
import { useNotifications } from '@/state/NotificationProvider';
import { SNOOZE_HOURS } from './preferenceRows';

/** Mutes everything for some hours. It is saved at once. */
export function SnoozeCard({ disabled }: { disabled: boolean }) {
  const t = useText();
  const { preferences, updatePreferences } = useNotifications();
  const [busy, setBusy] = useState(false);
  const [now, setNow] = useState(rightNow);
  // A time that cannot be parsed becomes NaN, and NaN > now is false, so it counts as not snoozed.
  const end = Date.parse(preferences.snooze_until ?? '');
  const isSnoozed = end > now;
  useEffect(() => {
    if (!isSnoozed) return;
    // The extra second puts `now` past the end even if the timer fires a little early. Otherwise
    // the card could stay snoozed, because neither dependency would change to start another timer.
    const timer = setTimeout(() => setNow(rightNow()), end - rightNow() + 1000);
    return () => clearTimeout(timer);
  }, [end, isSnoozed]);

  async function snooze(hours: number) {
    setBusy(true);
    // 0 is the chip that resumes, and clears the snooze with null. 4 hours add 14,400,000
    // milliseconds.
    const snooze_until = hours ? new Date(rightNow() + hours * 3_600_000).toISOString() : null;
    if (!(await updatePreferences({ snooze_until }))) showAlert(t('error'), t('x_notification_prefe_failed_to_save'));
    setBusy(false);
  }

  function formatUntil(date: Date) {
    const hour = date.getHours();
    // Hour 0 reads 12 AM, 12 reads 12 PM, and 13:05 reads 1:05 PM.
    const time = `${hour % 12 || 12}:${String(date.getMinutes()).padStart(2, '0')} ${hour < 12 ? 'AM' : 'PM'}`;
    // Any day but today is called tomorrow, which holds as long as no snooze exceeds 24 hours; the
    // longest offered is 12.
    return t(date.toDateString() === rightDate().toDateString() ? 'nfp_until_today' : 'nfp_until_tomorrow', { time });
  }

  return (
    <Card>
      <ListRow
        icon="moon-outline"
        color={isSnoozed ? COLOR.brand : COLOR.muted}
        title={t(isSnoozed ? 'nfp_all_notifications_snoozed' : 'nfp_snooze_everything')}
        subtitle={isSnoozed ? formatUntil(new Date(end)) : t('nfp_mute_every_notification_for_a')}
      />
      {busy ? (
        <Spinner />
      ) : (
        <Row wrap gap="sm">
          {(isSnoozed ? [0] : SNOOZE_HOURS).map((h) => (
            <Chip
              key={h}
              label={h ? t('npstx_h', { h }) : t('nfp_resume')}
              disabled={disabled}
              onPress={() => snooze(h)}
            />
          ))}
        </Row>
      )}
    </Card>
  );
}
