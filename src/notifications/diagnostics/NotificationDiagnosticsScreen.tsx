/*
 * Examines how notifications stand on this device and shows one verdict with, where something can
 * be done, one button for it. A check loads a fresh record, verdictOf reduces it to a verdict, and
 * that verdict selects the icon, the texts and the remedy. Pressing the button runs the remedy and
 * then the same check, so the screen shows the result and not a guess. Below come the single
 * findings, a test notification, the state of each channel and the raw record for copying.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Screen } from '@/design/basics/Screen';
import { Spinner } from '@/design/basics/Spinner';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { findText, useText } from '@/design/texts/notifications';
import { COLOR } from '@/design/theme/theme';
import { channelDeliveryState } from '@/lib/notifications/categories';
import { getNotificationDiagnostics, sendLocalTestNotification } from '@/lib/notifications/diagnostics';
import { openNotificationSettings } from '@/lib/notifications/permission';
import { requestNotificationPermission, syncPushRegistration } from '@/lib/notifications/push';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { useNotifications } from '@/state/NotificationProvider';
import { isConnected, verdictOf } from './verdictOf';

/**
 * Keyed by verdict and spread into Icon, so name and color must keep these names. The same keys
 * are part of the text names, as in `diag_okTitle`; a new verdict needs its texts as well as its
 * entry here.
 */
const HERO = {
  signedOut: { name: 'person-circle', color: COLOR.warn },
  browser: { name: 'globe-outline', color: COLOR.muted },
  blocked: { name: 'lock-closed', color: COLOR.danger },
  ok: { name: 'checkmark-circle', color: COLOR.success },
  stuck: { name: 'cloud-offline', color: COLOR.warn },
  off: { name: 'notifications-off', color: COLOR.warn },
} as const;
/**
 * The line below a channel's name, for the delivery states other than 'ok'.
 */
const NOTES = { off_phone: 'diag_chOffPhone', off_app: 'diag_chOffApp', partly_app: 'diag_chPartlyApp' } as const;

/**
 * For 'stuck' it forces a new push registration, for 'off' it asks for permission, and for
 * 'blocked' it goes directly to the settings.
 */
async function mend(verdict: 'blocked' | 'off' | 'stuck') {
  if (verdict === 'stuck') return void (await syncPushRegistration({ force: true }));
  const answer =
    verdict === 'off' ? await requestNotificationPermission({ allowReask: true, source: 'notification_check' }) : null;
  // The settings open if permission is missing and no prompt was shown. For 'blocked' the answer
  // is null, so both tests pass. Someone who has just seen the prompt and declined isn't sent on
  // to the settings.
  if (!answer?.granted && !answer?.prompted) await openNotificationSettings();
}

/** Why notifications do or don't reach this phone, and the one thing that helps. */
export function NotificationDiagnosticsScreen() {
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const { preferences } = useNotifications();
  // Undefined only until the first check is done. Later checks leave the old record in place while
  // they run, so the spinner doesn't come back and the buttons show the work instead.
  const [record, setRecord] = useState<Awaited<ReturnType<typeof getNotificationDiagnostics>>>();
  const [busy, setBusy] = useState(false);
  const [showsDetails, setShowsDetails] = useState(false);
  // Takes a promise that is already running, not a function: `check(mend(verdict))` starts the
  // remedy at the press and waits for it here. A remedy that fails is swallowed, and the record is
  // loaded all the same.
  const check = useCallback(async (after?: Promise<void>) => {
    setBusy(true);
    // The check that follows shows whether it has helped.
    await after?.catch(() => {});
    setRecord(await getNotificationDiagnostics());
    setBusy(false);
  }, []);
  // `void` drops the promise, because an effect may return only a cleanup function or nothing.
  useEffect(() => void check(), [check]);

  // Shared by the waiting and the finished screen, so title and back button stay the same when one
  // replaces the other.
  const frame = { title: t('diag_title'), onBack: navigation.goBack };
  if (!record)
    return (
      <Screen {...frame}>
        <Spinner label={t('diag_checking')} />
      </Screen>
    );
  const verdict = verdictOf(record);
  const isAllowed = record.permission === 'granted';
  // One string for both the screen and the clipboard, so what is copied is exactly what is shown.
  const details = JSON.stringify(record, null, 2);

  // On failure the alert's body is the error as it came, untranslated.
  async function onTest() {
    const result = await sendLocalTestNotification();
    if (result.ok) showAlert(t('diag_testSentTitle'), t('diag_testSentBody'));
    else showAlert(t('diag_testFailTitle'), result.error);
  }
  async function onCopy() {
    // The confirmation depends on copyText's answer; when that is falsy, nothing is shown.
    if (await copyText(details)) showAlert(t('diag_copied'), t('diag_copiedBody'));
  }

  // The verdicts 'signedOut', 'browser' and 'ok' have no button in the first card. The test is
  // offered only where the record reports a native module, and the channel card only when there
  // are channels.
  return (
    <Screen {...frame}>
      <Card align="center">
        <Icon {...HERO[verdict]} size={40} />
        <Text heading size="title" weight={900} align="center">
          {t(`diag_${verdict}Title`)}
        </Text>
        <Text align="center" tone="body">
          {t(`diag_${verdict}Body`)}
        </Text>
        {(verdict === 'blocked' || verdict === 'off' || verdict === 'stuck') && (
          <Button label={t(`diag_${verdict}Btn`)} busy={busy} onPress={() => check(mend(verdict))} />
        )}
      </Card>
      <Card>
        <StatusLine
          label={t('diag_permission')}
          good={isAllowed}
          value={t(isAllowed ? 'diag_allowed' : 'diag_notAllowed')}
        />
        <StatusLine
          label={t('diag_service')}
          good={isConnected(record)}
          value={t(isConnected(record) ? 'diag_connected' : 'diag_notConnected')}
        />
        <StatusLine
          label={t('diag_account')}
          good={record.signedIn}
          value={t(record.signedIn ? 'diag_yes' : 'diag_no')}
        />
      </Card>
      {record.nativeModule && (
        <Card>
          <ListRow title={t('diag_testTitle')} subtitle={t('diag_testBody')} />
          <Button icon="notifications" label={t('diag_testBtn')} onPress={onTest} />
        </Card>
      )}
      {record.channels.length > 0 && (
        <Card>
          <ListRow title={t('diag_whatYouGet')} subtitle={t('diag_whatYouGetSub')} />
          {record.channels.map((channel) => {
            // Combines the phone's channel with the preferences in the app, so the line follows a
            // changed preference without a new check.
            const state = channelDeliveryState(channel, preferences);
            const title = findText(`diag_channel_${channel.id}`, lang) ?? channel.id;
            // Returning here leaves only the states that NOTES has a key for, which is what lets
            // it be indexed below.
            if (state === 'ok')
              return <ListRow key={channel.id} title={title} icon="checkmark-circle" color={COLOR.success} />;
            const isPartly = state === 'partly_app';
            // The press leads to where the cause lies: the phone's settings for 'off_phone', the
            // app's own preferences for the other two states. Partly on is a warning, fully off is
            // shown as danger.
            return (
              <ListRow
                key={channel.id}
                title={title}
                subtitle={t(NOTES[state])}
                icon={isPartly ? 'alert-circle' : 'close-circle'}
                color={isPartly ? COLOR.warn : COLOR.danger}
                onPress={() =>
                  state === 'off_phone' ? openNotificationSettings() : navigation.navigate('NotificationPreferences')
                }
              />
            );
          })}
        </Card>
      )}
      <Button look="outlined" icon="reload" label={t('diag_refresh')} disabled={busy} onPress={() => check()} />
      <Button
        look="text"
        iconRight={showsDetails ? 'chevron-down' : 'chevron-forward'}
        label={t('diag_details')}
        expanded={showsDetails}
        onPress={() => setShowsDetails(!showsDetails)}
      />
      {showsDetails && (
        <Card>
          <Text size="meta" tone="muted">
            {t('diag_detailsHint')}
          </Text>
          <Text selectable size="label" style={{ fontFamily: 'monospace' }}>
            {details}
          </Text>
          <Button look="outlined" icon="copy-outline" label={t('diag_copy')} onPress={onCopy} />
        </Card>
      )}
    </Screen>
  );
}

/**
 * `value` must already be translated and agree with `good`, which chooses only the icon and
 * colour. Since the icon's shape changes too, the state can be told without seeing colours.
 */
function StatusLine({ label, value, good }: { label: string; value: string; good: boolean }) {
  const tone = good ? 'successDark' : 'danger';
  return (
    <Row gap="sm">
      <Icon name={good ? 'checkmark-circle' : 'close-circle'} tone={tone} />
      <Text grow>{label}</Text>
      <Text weight={800} tone={tone}>
        {value}
      </Text>
    </Row>
  );
}
