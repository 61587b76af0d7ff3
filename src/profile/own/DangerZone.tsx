import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { COLOR } from '@/design/theme/theme';
import { cancelAccountDeletion } from '@/lib/api/profile';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { useAuth } from '@/state/AuthProvider';
import { AccountDeletionSheet } from '../deletion/AccountDeletionSheet';
import { useProfileText } from './profileTexts';
import type { OwnProfile } from './useOwnProfile';

/** Logging out, deleting the account, and cancelling that. */
export function DangerZone({ me: { deletion, loadAll } }: { me: OwnProfile }) {
  const { lang } = useLanguage();
  const t = useProfileText();
  const [showsSheet, setShowsSheet] = useState(false);
  // The shell leads on to the main screen.
  const logOut = useAction(useAuth().signOut, { title: t('errTitle'), failed: t('errLogout') });
  const stay = useAction(
    async () => {
      if (!(await ask({ title: t('cancelDeletion'), message: t('confirmSure'), yes: t('yes'), no: t('no') }))) return;
      orThrow(await cancelAccountDeletion());
      await loadAll();
      showAlert(t('doneTitle'), t('delCancelled'));
    },
    { title: t('errTitle'), failed: t('tryAgain') },
  );

  return (
    <Stack gap="md" padY="md">
      {deletion && (
        <Card row gap="sm" pad="md" background={COLOR.dangerTint} border={COLOR.danger}>
          <Icon name="warning" tone="danger" />
          <Stack grow>
            <Text weight={800} tone="dangerDark">
              {t('deletionPending')}
            </Text>
            <Text size="meta" tone="dangerDark">
              {formatDate(deletion.scheduled_deletion_at, lang)}
            </Text>
          </Stack>
          <Button
            color={COLOR.danger}
            padX="md"
            label={t('cancelDeletion')}
            busy={stay.busy}
            onPress={() => stay.run()}
          />
        </Card>
      )}
      <Button
        look="outlined"
        color={COLOR.ink}
        icon="log-out-outline"
        label={t('logout')}
        busy={logOut.busy}
        onPress={() => logOut.run()}
      />
      {!deletion && (
        <Button
          look="text"
          color={COLOR.danger}
          icon="trash-outline"
          label={t('deleteAccount')}
          text={{ size: 'meta' }}
          onPress={() => setShowsSheet(true)}
        />
      )}
      <AccountDeletionSheet visible={showsSheet} onClose={() => setShowsSheet(false)} onDeleted={loadAll} />
    </Stack>
  );
}
