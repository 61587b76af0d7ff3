/*
 * Lets the signed-in user see and change what they have agreed to, and start or follow the
 * deletion of their account. Consents, history and deletion status are separate reads; the
 * consents decide whether the switches show, and the history supplies the dates under them. A
 * changed switch reports to noteChange, which brings the other parts of the screen in line.
 * Deletion runs in a sheet, and closing it decides whether the screen is left as well.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/profile';
import { COLOR } from '@/design/theme/theme';
import { CONSENT_CATEGORIES, type ConsentKey, getMyConsentHistory } from '@/lib/api/consent';
import { getMyConsents, isOlderNotice, NOTICE_VERSION } from '@/lib/api/notice';
import { getDeletionStatus } from '@/lib/api/profile/accountDeletion';
import { orThrow } from '@/lib/api/result';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import { useAuth } from '@/state/AuthProvider';
import { ActionRows } from '../ActionRows';
import { AccountDeletionSheet } from '../deletion/AccountDeletionSheet';
import { PendingDeletion } from '../deletion/PendingDeletion';
import { SectionHead } from '../SectionHead';
import { ConsentHistory } from './ConsentHistory';
import { ConsentRow } from './ConsentRow';
import { LearnedInterests } from './LearnedInterests';
import { readableDate } from './readableDates';

const FINE_PRINT = { size: 'label', tone: 'muted', align: 'center' } as const;

/** The consents and their history, the learned interests, and the ways to recovery and deletion. */
export function PrivacySettingsScreen() {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const t = useText();
  const { user } = useAuth();
  const consents = useItem(user?.id, user ? getMyConsents : null);
  // The limit is high because each consent looks for its own last change in this list. With a
  // short one, a consent changed long ago would read as never changed.
  const history = useItem(user?.id, user ? async () => orThrow(await getMyConsentHistory({ limit: 1000 })) : null);
  const deletion = useItem(user?.id, user ? getDeletionStatus : null);
  // A counter and not a flag, so that each further change is a new value and triggers another read
  // in LearnedInterests.
  const [interestReloads, setInterestReloads] = useState(0);
  const [showsDeletion, setShowsDeletion] = useState(false);
  // A ref because nothing drawn depends on it, and closeDeletion must see the new value at once,
  // without waiting for a render.
  const hasAskedToLeave = useRef(false);
  const changes = history.item?.changes ?? [];
  const given = consents.item;
  // Without a version, neither the line about the agreement nor the hint at a newer notice shows.
  const ver = given?.notice_version;
  // Any other status counts as no deletion. While this is set, PendingDeletion stands at the top
  // and the row for deleting is left out.
  const pending = deletion.item?.status === 'pending' ? deletion.item : null;

  // Called only after the backend has recorded the change. The new value is known and goes
  // straight into the held consents; the history is read again, because the entry's id and time
  // come from the backend.
  function noteChange(key: ConsentKey, isOn: boolean) {
    consents.change((held) => ({ ...held, [key]: isOn }));
    history.reload();
    // The backend forgets what it has learned together with the consent.
    if (key === 'behavior_analytics') setInterestReloads((count) => count + 1);
  }
  // Closing the sheet without a deletion stays on this screen; after one it goes back.
  function closeDeletion() {
    setShowsDeletion(false);
    if (hasAskedToLeave.current) navigation.goBack();
  }

  // Kept apart from the list below so that it can be left out as a whole. `as const` keeps the
  // icon's name a literal type.
  const leave = {
    icon: 'trash-outline',
    iconColor: COLOR.danger,
    label: t('ps_delete'),
    detail: t('ps_delete_sub'),
    onPress: () => setShowsDeletion(true),
  } as const;

  // Only a value of exactly true shows a consent as on, so a missing one is off. Its date is that
  // of the first matching change, which relies on the history coming newest first.
  // LearnedInterests gets undefined until the consents are there, so that it claims neither on nor
  // off.
  return (
    <Screen header={<AppHeader />} title={t('ps_title')} gap="md">
      {pending && <PendingDeletion deletion={pending} onKept={deletion.reload} />}
      <SectionHead title={t('ps_consent_prefs')} />
      <LoadState
        status={consents.status}
        error={consents.error}
        onRetry={() => Promise.all([consents.reload(), history.reload()])}
        failed={{ body: t('ps_load_failed') }}
      >
        <Text size="meta" tone="muted">
          {t('ps_consent_sub')}
        </Text>
        {CONSENT_CATEGORIES.map((category) => (
          <ConsentRow
            key={category.key}
            category={category}
            isOn={given?.[category.key] === true}
            changedAt={changes.find((change) => change.category === category.key)?.changed_at}
            onChanged={(isOn) => noteChange(category.key, isOn)}
          />
        ))}
        <ConsentHistory changes={changes} lastReviewed={history.item?.lastRecordedAt} />
      </LoadState>

      <LearnedInterests isConsented={given ? given.behavior_analytics === true : undefined} reloads={interestReloads} />

      <ActionRows
        title={t('ps_notifications')}
        rows={[
          {
            icon: 'notifications-outline',
            label: t('ps_notif_prefs'),
            detail: t('ps_notif_prefs_sub'),
            onPress: () => navigation.navigate('NotificationPreferences'),
          },
        ]}
      />
      <ActionRows
        title={t('ps_account_recovery')}
        rows={[
          {
            icon: 'help-buoy-outline',
            label: t('ps_locked_out'),
            detail: t('ps_locked_out_sub'),
            onPress: () => navigation.navigate('LostBoth'),
          },
        ]}
      />
      <ActionRows
        title={t('ps_your_data')}
        rows={[
          {
            icon: 'download-outline',
            label: t('ps_download'),
            detail: t('ps_download_sub'),
            onPress: () => showAlert(t('ps_download_soon_title'), t('ps_download_soon_body')),
          },
          // Who has asked already would be promised thirty more days.
          ...(pending ? [] : [leave]),
        ]}
      />

      {ver ? (
        <Text {...FINE_PRINT}>
          {given.accepted_at
            ? t('ps_notice_agreed', { ver, date: readableDate(given.accepted_at, lang) })
            : t('ps_notice_agreed_nodate', { ver })}
        </Text>
      ) : null}
      {ver && isOlderNotice(ver) ? <Note tone="warn" text={t('ps_notice_stale', { cur: NOTICE_VERSION })} /> : null}
      <Text {...FINE_PRINT}>{t('ps_policy_line')}</Text>
      <AccountDeletionSheet
        visible={showsDeletion}
        onClose={closeDeletion}
        onDeleted={() => {
          // Only remembers the deletion. Going back here would take the sheet away while it is
          // still open, so closeDeletion does that.
          hasAskedToLeave.current = true;
        }}
      />
    </Screen>
  );
}
