/*
 * Lets a person choose what may notify them, and collects the changes until Save. The store holds
 * the saved preferences; this screen keeps only the edits on top, and switches and quiet hours
 * show the two merged. Save sends the edits alone and drops them once the store has accepted them.
 * Snoozing goes its own way and is saved at once by its card. While the permission is missing, a
 * banner stands on top and the settings below are dimmed but still work.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/notifications';
import type { Glyph } from '@/design/theme/icons';
import { DEFAULT_NOTIFICATION_PREFS, type NotificationPrefs } from '@/lib/api/notifications';
import { getPermissionState, openNotificationSettings } from '@/lib/notifications/permission';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import { useNotifications } from '@/state/NotificationProvider';
import { NotificationBlockedBanner } from './NotificationBlockedBanner';
import { ALWAYS_ON_ROWS, CATEGORY_ROWS, GENERAL_ROWS } from './preferenceRows';
import { QuietHours } from './QuietHours';
import { SnoozeCard } from './SnoozeCard';

/**
 * The key ties a row to the preference it switches, so a row for an unknown preference does not
 * compile.
 */
type Look = { key: keyof NotificationPrefs; icon: Glyph; color: string };

/** What may reach a person, and when. */
export function NotificationPreferencesScreen() {
  const navigation = useNavigation();
  const t = useText();
  const { preferences, updatePreferences, refresh, permissionState: permission } = useNotifications();
  // Holds only what was changed since the last save, so saving does not send back an old
  // snooze_until or other values untouched here.
  const [edits, setEdits] = useState<Partial<NotificationPrefs>>({});
  const [isSaving, setSaving] = useState(false);
  // The store hears the answer.
  useEffect(() => void getPermissionState(), []);
  // The store holds the defaults themselves until it has read the person's own.
  const isUnread = preferences === DEFAULT_NOTIFICATION_PREFS;
  // Asks for the person's own preferences while the defaults stand in. `void` keeps the result
  // from being returned to React, which would take it for a cleanup.
  useEffect(() => void (isUnread && refresh()), [isUnread, refresh]);
  // Edits win over what is stored, and null counts as an edit: that is how quiet hours show as off
  // before they are saved.
  const shown = { ...preferences, ...edits };
  // The states are named one by one, so any other value shows no banner. The check also narrows
  // the type to what the banner accepts.
  const isBarred = permission === 'blocked' || permission === 'denied' || permission === 'undetermined';
  // Builds on the latest edits, so two changes before the next render are both kept. It makes a
  // new object each time, which save relies on.
  const edit = (change: Partial<NotificationPrefs>) => setEdits((before) => ({ ...before, ...change }));

  // `edits` is the object from the render in which Save was pressed. If the state is another
  // object after the request, something was switched meanwhile; then all edits stay, and the next
  // save sends the earlier ones again along with the new.
  async function save() {
    setSaving(true);
    const isSaved = await updatePreferences(edits);
    setSaving(false);
    // The edits are kept on a failure, so the switches stay as they were set and Save can be
    // pressed again.
    if (!isSaved) return showAlert(t('error'), t('x_notification_prefe_failed_to_save_preferences'));
    // What was switched during the request is still to be saved.
    setEdits((now) => (now === edits ? {} : now));
    showAlert(t('nfp_saved'), t('nfp_notification_settings_updated'));
  }

  // A preference that is missing counts as on, since only false switches it off. A locked row
  // shows on whatever is stored, and cannot be changed.
  const row = ({ key, icon, color }: Look, words: { title: string; body: string }, isLocked = false) => (
    <Row key={key} gap="md" style={isLocked && { opacity: 0.85 }}>
      <Icon name={icon} size={22} color={color} />
      <Stack grow>
        <SwitchRow
          {...words}
          value={isLocked || shown[key] !== false}
          disabled={isLocked}
          onChange={(on) => edit({ [key]: on })}
        />
      </Stack>
    </Row>
  );
  // The texts are found by the preference's key: `chat` reads nfp_row_chat and nfp_about_chat. A
  // new row therefore needs both texts, while the general rows carry their own.
  const wordsOf = ({ key }: (typeof ALWAYS_ON_ROWS | typeof CATEGORY_ROWS)[number]) => ({
    title: t(`nfp_row_${key}`),
    body: t(`nfp_about_${key}`),
  });

  // Save and the snooze wait until the person's own preferences are read.
  return (
    <Screen
      header={<AppHeader />}
      title={t('nfp_notification_settings')}
      right={<Button label={t('nfp_save')} busy={isSaving} disabled={isUnread} onPress={save} />}
    >
      {isBarred && <NotificationBlockedBanner permissionState={permission} />}
      <SnoozeCard disabled={isUnread} />
      <Stack gap="lg" style={isBarred && { opacity: 0.55 }}>
        <Card>
          <ListRow title={t('nfp_general')} />
          {GENERAL_ROWS.map((one) => row(one, { title: t(one.title), body: t(one.body) }))}
          <Text size="meta" tone="muted">
            {t('nfp_only_while_open')}
          </Text>
          <Button
            look="text"
            icon="settings-outline"
            label={t('nfp_blocked_button')}
            onPress={() => openNotificationSettings()}
          />
        </Card>
        <Card>
          <ListRow title={t('nfp_quiet_hours')} subtitle={t('nfp_push_notifications_will_be_muted')} />
          <QuietHours hours={shown} onChange={edit} />
        </Card>
        <Card>
          <ListRow icon="lock-closed" title={t('nfp_always_on')} subtitle={t('nfp_these_cover_account_safety_and')} />
          {ALWAYS_ON_ROWS.map((one) => row(one, wordsOf(one), true))}
        </Card>
        <Card>
          <ListRow title={t('nfp_by_category')} subtitle={t('nfp_enable_notifications_for_categories_you')} />
          {CATEGORY_ROWS.map((one) => row(one, wordsOf(one)))}
        </Card>
      </Stack>
      <ListRow
        icon="pulse-outline"
        title={t('nfp_check_my_notifications')}
        subtitle={t('nfp_not_receiving_alerts_check_and')}
        onPress={() => navigation.navigate('NotificationDiagnostics')}
      />
      <Text size="label" tone="muted" align="center">
        {t('nfp_dpdp_promotional_notifications_stay_off')}
      </Text>
    </Screen>
  );
}
