/*
 * Asks for the notification permission where asking can still help, and otherwise opens the
 * phone's settings. The state passed in chooses the texts, the icon and the way the button takes.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { ListRow } from '@/design/basics/ListRow';
import { useText } from '@/design/texts/notifications';
import { COLOR } from '@/design/theme/theme';
import { openNotificationSettings } from '@/lib/notifications/permission';
import { requestNotificationPermission } from '@/lib/notifications/push';

/**
 * The keys are also the states in which a request is made; 'blocked' is missing because it goes
 * straight to the settings.
 */
const SOURCE = { denied: 'settings_banner', undetermined: 'settings_banner_first_ask' };

/** Says that the phone lets no notification through, and leads to the permission. */
export function NotificationBlockedBanner({
  permissionState: state,
}: {
  permissionState: 'blocked' | keyof typeof SOURCE;
}) {
  const t = useText();
  const [busy, setBusy] = useState(false);
  async function allow() {
    setBusy(true);
    try {
      const answer =
        state === 'blocked'
          ? null
          : await requestNotificationPermission({ allowReask: state === 'denied', source: SOURCE[state] });
      // Someone who was just prompted and refused is not sent on to the settings. A null answer,
      // as for 'blocked', is.
      if (!answer?.granted && !answer?.prompted) await openNotificationSettings();
    } finally {
      // Clears the spinner even when a call throws.
      setBusy(false);
    }
  }
  return (
    <Card background={COLOR.warnTint}>
      <ListRow icon="notifications-off" title={t(`nfp_${state}_title`)} subtitle={t(`nfp_${state}_body`)} />
      <Button
        icon={state === 'blocked' ? 'settings-outline' : 'notifications-outline'}
        label={t(`nfp_${state}_button`)}
        busy={busy}
        onPress={allow}
      />
    </Card>
  );
}
